#pragma once

#include "level/engine/run/ZQ_FightManager.h"

// What an upgrade costs: coins of its world, and diamonds for those that are missing.
struct UpgradeCost
{
    int coin = 0, diamond = 0;
    bool operator==(const UpgradeCost&) const = default;

    // All the coins that the player has, up to the price, and a diamond for every 20 beyond.
    static UpgradeCost Of(int price, int worldId);
    bool Pay(int worldId) const; // false, with nothing taken, when the player hasn't got that much
};

// The rules of one kitchen's upgrades: which are open, what they cost, which is recommended, and what a star changes.
class KitchenUpgrades
{
public:
    static constexpr int MaxStars = 3;

    explicit KitchenUpgrades(std::shared_ptr<const ZQ_FightConfig> kitchen) : m_kitchen(std::move(kitchen)) {}

    static bool AreUnlocked(); // from level 1-1-5 on
    // The player has bought the upgrade that the tip asks for.
    static bool IsFollowed(const UpgradeTipOrderCfg& tip, int worldId, int kitchenId);
    // The level asks for an upgrade that the player hasn't bought.
    static bool IsAdvised(const CF2_1& level, int worldId, int kitchenId);

    int WorldId() const { return m_kitchen->WorldId; }
    int KitchenId() const { return m_kitchen->KitchenId; }
    int ProgressLevel() const; // the player's latest level in this kitchen; 999 in one that is left behind

    std::vector<const CF6*> Rows() const;           // the unlocked ones first
    int StoredStars(const CF6& row) const;          // 0 until its first upgrade
    int Stars(const CF6& row) const;                // as shown: 1 to 3, and 0 while it is locked
    int UnlockLevel(const CF6& row) const;          // by the map's numbers
    std::optional<int> Price(const CF6& row) const; // none while it is locked, and at three stars
    int GetRecommendId() const;                     // 0: none

    void Upgrade(const CF6& row) const; // one star, once it is paid for
    void UpdateAllUpgraded() const;

private:
    bool IsUnlocked(const CF6& row) const;

    std::shared_ptr<const ZQ_FightConfig> m_kitchen;
};
