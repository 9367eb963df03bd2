/*
 * Stores kitchen upgrades as single values under text keys made of a prefix, the world, the
 * kitchen and mostly a further id. Stars reached, stars aimed at, pending effects and the mark for
 * a whole kitchen have separate prefixes, so the same ids can be used in each without a clash.
 */
#include "player/stores/GUserFightData.h"

#include "engine/base/Format.h"

namespace
{
std::string StarKey(int world, int kitchen, int upgrade) { return Format("up_{0}_{1}_{2}", world, kitchen, upgrade); }
std::string TargetKey(int world, int kitchen, int target) { return Format("upd_{0}_{1}_{2}", world, kitchen, target); }
std::string EffectKey(int world, int kitchen, int device) { return Format("upde_{0}_{1}_{2}", world, kitchen, device); }
std::string AllKey(int world, int kitchen) { return Format("upall_{0}_{1}", world, kitchen); }
} // namespace

void GUserFightData::Opened()
{
    // A file without a version counts as current. Any other version is only stamped anew; its
    // values are not converted.
    if (GetDataBase().ReadInt("version", CurrentVersion) != CurrentVersion)
        GetDataBase().WriteInt("version", CurrentVersion);
}

int GUserFightData::GetUpgradeStar(int worldId, int kitchenId, int upgradeId)
{
    return GetDataBase().ReadByte(StarKey(worldId, kitchenId, upgradeId));
}

void GUserFightData::SetUpgradeStar(int worldId, int kitchenId, int upgradeId, int star)
{
    // The value is kept in one byte, so stars must lie within 0 to 255; 256 would be stored as 0.
    GetDataBase().WriteByte(StarKey(worldId, kitchenId, upgradeId), static_cast<std::uint8_t>(star));
}

void GUserFightData::ClearAllUpgradeStar(int worldId, int kitchenId)
{
    // The closing underscore matters: "up_1_2_" leaves out kitchen 21, and the other prefixes
    // don't begin with "up_".
    GetDataBase().DeleteAll(Format("up_{0}_{1}_", worldId, kitchenId));
}

int GUserFightData::GetUpgradeTargetStar(int worldId, int kitchenId, int targetId)
{
    return GetDataBase().ReadByte(TargetKey(worldId, kitchenId, targetId));
}

void GUserFightData::SetUpgradeTargetStar(int worldId, int kitchenId, int targetId, int star, bool effect)
{
    GetDataBase().WriteByte(TargetKey(worldId, kitchenId, targetId), static_cast<std::uint8_t>(star));
    // The target's id serves as the device's id here. Passing false leaves an earlier mark in
    // place.
    if (effect) SetUpgradeEffect(worldId, kitchenId, targetId);
}

bool GUserFightData::IfUpgradeEffect(int worldId, int kitchenId, int deviceId)
{
    return GetDataBase().ReadByte(EffectKey(worldId, kitchenId, deviceId)) != 0;
}

void GUserFightData::SetUpgradeEffect(int worldId, int kitchenId, int deviceId)
{
    GetDataBase().WriteByte(EffectKey(worldId, kitchenId, deviceId), 1);
}

void GUserFightData::ClearUpgradeEffect(int worldId, int kitchenId, int deviceId)
{
    GetDataBase().Delete(EffectKey(worldId, kitchenId, deviceId));
}

bool GUserFightData::GetKitchenUpgradeAll(int worldId, int kitchenId)
{
    return GetDataBase().ReadByte(AllKey(worldId, kitchenId)) != 0;
}

void GUserFightData::SetKitchenUpgradeAll(int worldId, int kitchenId, bool upgradeAll)
{
    GetDataBase().WriteByte(AllKey(worldId, kitchenId), upgradeAll);
}
