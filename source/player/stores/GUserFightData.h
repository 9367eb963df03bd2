#pragma once

#include "framework/core/ZQSingleton.h"
#include "player/stores/PlayerStore.h"

// The player's kitchen upgrades, keyed by world, kitchen, and the id of a device or a food.
class GUserFightData final : public PlayerStore, public ZQSingleton<GUserFightData>
{
public:
    static constexpr const char* DBFileName = "ud_fight.ndb";
    static constexpr int CurrentVersion = 1;

    GUserFightData() : PlayerStore(DBFileName) {}
    static GUserFightData ReadFromMemory(std::span<const std::uint8_t> bytes) { return GUserFightData(bytes); }

    int GetUpgradeStar(int worldId, int kitchenId, int upgradeId);
    void SetUpgradeStar(int worldId, int kitchenId, int upgradeId, int star);

    // The stars that an upgrade aims at. `effect` marks that the kitchen has yet to play its upgrade effect.
    int GetUpgradeTargetStar(int worldId, int kitchenId, int targetId);
    void SetUpgradeTargetStar(int worldId, int kitchenId, int targetId, int star, bool effect);
    bool IfUpgradeEffect(int worldId, int kitchenId, int deviceId);
    void SetUpgradeEffect(int worldId, int kitchenId, int deviceId);
    void ClearUpgradeEffect(int worldId, int kitchenId, int deviceId);

    bool GetKitchenUpgradeAll(int worldId, int kitchenId);
    void SetKitchenUpgradeAll(int worldId, int kitchenId, bool upgradeAll);
    void ClearAllUpgradeStar(int worldId, int kitchenId);

private:
    explicit GUserFightData(std::span<const std::uint8_t> bytes) : PlayerStore(bytes) {}

    void Opened() override;
};
