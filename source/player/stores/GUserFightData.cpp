#include "player/stores/GUserFightData.h"

#include "engine/base/Format.h"

namespace
{
std::string Star(int world, int kitchen, int upgrade) { return Format("up_{0}_{1}_{2}", world, kitchen, upgrade); }
std::string Target(int world, int kitchen, int target) { return Format("upd_{0}_{1}_{2}", world, kitchen, target); }
std::string Effect(int world, int kitchen, int device) { return Format("upde_{0}_{1}_{2}", world, kitchen, device); }
std::string All(int world, int kitchen) { return Format("upall_{0}_{1}", world, kitchen); }
} // namespace

int GUserFightData::GetUpgradeStar(int worldId, int kitchenId, int upgradeId)
{
    return GetDataBase().ReadByte(Star(worldId, kitchenId, upgradeId));
}

void GUserFightData::SetUpgradeStar(int worldId, int kitchenId, int upgradeId, int star)
{
    GetDataBase().WriteByte(Star(worldId, kitchenId, upgradeId), static_cast<std::uint8_t>(star));
}

void GUserFightData::ClearAllUpgradeStar(int worldId, int kitchenId)
{
    GetDataBase().DeleteAll(Format("up_{0}_{1}_", worldId, kitchenId));
}

int GUserFightData::GetUpgradeTargetStar(int worldId, int kitchenId, int targetId)
{
    return GetDataBase().ReadByte(Target(worldId, kitchenId, targetId));
}

void GUserFightData::SetUpgradeTargetStar(int worldId, int kitchenId, int targetId, int star, bool effect)
{
    GetDataBase().WriteByte(Target(worldId, kitchenId, targetId), static_cast<std::uint8_t>(star));
    if (effect) SetUpgradeEffect(worldId, kitchenId, targetId);
}

bool GUserFightData::IfUpgradeEffect(int worldId, int kitchenId, int deviceId)
{
    return GetDataBase().ReadByte(Effect(worldId, kitchenId, deviceId)) != 0;
}

void GUserFightData::SetUpgradeEffect(int worldId, int kitchenId, int deviceId)
{
    GetDataBase().WriteByte(Effect(worldId, kitchenId, deviceId), 1);
}

void GUserFightData::ClearUpgradeEffect(int worldId, int kitchenId, int deviceId)
{
    GetDataBase().Delete(Effect(worldId, kitchenId, deviceId));
}

bool GUserFightData::GetKitchenUpgradeAll(int worldId, int kitchenId)
{
    return GetDataBase().ReadByte(All(worldId, kitchenId)) != 0;
}

void GUserFightData::SetKitchenUpgradeAll(int worldId, int kitchenId, bool upgradeAll)
{
    GetDataBase().WriteByte(All(worldId, kitchenId), upgradeAll);
}
