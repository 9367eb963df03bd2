/*
 * Answers what state a kitchen's upgrades are in, and records a bought star. Stored stars and the
 * player's progress give the shown stars, and the price follows from those; the tips compare the
 * stored stars instead. Paying is separate: Upgrade takes no money, so a caller must have
 * UpgradeCost::Pay succeed first. No answer is cached here, so each call reflects the stores as
 * they are.
 */
#include "level/popups/upgrades/KitchenUpgrades.h"

#include "framework/events/GameEvents.h"
#include "framework/events/ZQEventDispatcher.h"
#include "level/engine/tables/ZQ_FightDataLoader.h"
#include "map/progress/MapDataManager.h"
#include "player/Enum_DailyTaskConfig_TaskType.h"
#include "player/PlayerHooks.h"
#include "player/stores/GUserFightData.h"
#include "player/stores/UserWallet.h"

UpgradeCost UpgradeCost::Of(int price, int worldId)
{
    constexpr int CoinsPerDiamond = 20;
    const int coins = std::min(price, TheWallet().Coins(worldId));
    // Rounds up, so a remainder costs a whole diamond: a price of 130 with 85 coins leaves 45, and
    // (45 + 19) / 20 = 3. With enough coins it is 19 / 20 = 0.
    return {coins, (price - coins + CoinsPerDiamond - 1) / CoinsPerDiamond};
}

bool UpgradeCost::Pay(int worldId) const
{
    // Both balances are checked before either is touched, so a refusal takes nothing.
    if (TheWallet().Diamonds() < diamond) return false;
    if (TheWallet().Coins(worldId) < coin) return false;
    if (diamond > 0) ZQEventDispatcher::DoEventAction(GameEvents::AddDiamond, -diamond);
    TheWallet().AddCoins(worldId, -coin);
    return true;
}

bool KitchenUpgrades::AreUnlocked() { return PlayerHooks::latestLevel() >= LevelPlace{1, 1, 5}; }

bool KitchenUpgrades::IsFollowed(const UpgradeTipOrderCfg& tip, int worldId, int kitchenId)
{
    // A tip with Star 1 is still due at 0 or 1 stored stars and is followed from 2 on.
    return GUserFightData::Instance().GetUpgradeStar(worldId, kitchenId, tip.Id) > tip.Star;
}

bool KitchenUpgrades::IsAdvised(const CF2_1& level, int worldId, int kitchenId)
{
    const auto isDue = [&](const UpgradeTipOrderCfg& tip) { return !IsFollowed(tip, worldId, kitchenId); };
    return level.showsTips == Enum_CF2_1_up::Tip && std::ranges::any_of(level.UpgradeOrderList(), isDue);
}

int KitchenUpgrades::ProgressLevel() const
{
    constexpr int AllLevels = 999;
    const LevelPlace latest = PlayerHooks::latestLevel();
    // Worlds are compared before kitchens: with the latest level in 2-1, kitchen 1-5 is left
    // behind and gets 999.
    return std::pair(WorldId(), KitchenId()) < std::pair(latest.world, latest.kitchen) ? AllLevels : latest.level;
}

bool KitchenUpgrades::IsUnlocked(const CF6& row) const
{
    return m_kitchen->IsDeviceUnlock(row.device, WorldId(), KitchenId(), ProgressLevel());
}

std::vector<const CF6*> KitchenUpgrades::Rows() const
{
    std::vector<const CF6*> rows;
    for (const CF6& row : m_kitchen->GetUpgradeConfigList()) rows.push_back(&row);
    // False sorts before true, which puts the unlocked rows first, and each group goes by id.
    std::ranges::sort(rows, {}, [this](const CF6* row) { return std::pair(!IsUnlocked(*row), row->id); });
    return rows;
}

int KitchenUpgrades::StoredStars(const CF6& row) const
{
    return GUserFightData::Instance().GetUpgradeStar(WorldId(), KitchenId(), row.id);
}

int KitchenUpgrades::Stars(const CF6& row) const
{
    const int stored = StoredStars(row);
    // Stored stars count even if the device is locked. With none stored, an unlocked upgrade
    // already has its first star.
    return stored > 0 ? std::min(stored, MaxStars) : IsUnlocked(row) ? 1 : 0;
}

int KitchenUpgrades::UnlockLevel(const CF6& row) const
{
    const int level = m_kitchen->GetUpgradeUnlockLevel(row.device);
    const MapWorldConfig* world = MapDataManager::Instance().GetMapCachedWorldInfo(WorldId());
    const MapLevelConfig* onMap = world ? world->GetLevelCfg(KitchenId(), level) : nullptr;
    // Falls back to the number within the kitchen when the world isn't cached or the level isn't
    // on its map.
    return onMap ? onMap->level : level;
}

std::optional<int> KitchenUpgrades::Price(const CF6& row) const
{
    switch (Stars(row))
    {
    case 1: return row.priceOfSecondStar;
    case 2: return row.priceOfThirdStar;
    default: return std::nullopt;
    }
}

// The first tip of the levels reached so far that the player hasn't followed.
int KitchenUpgrades::GetRecommendId() const
{
    const int reached = ProgressLevel();
    for (const UpgradeTipOrderCfg& tip : m_kitchen->m_CF2_1_Level.UpgradeTipOrderCfgList)
    {
        // Relies on the list being sorted by Lv, as the first tip beyond the progress ends the
        // search.
        if (tip.Lv > reached) break;
        if (!IsFollowed(tip, WorldId(), KitchenId())) return tip.Id;
    }
    return 0;
}

void KitchenUpgrades::Upgrade(const CF6& row) const
{
    GUserFightData& store = GUserFightData::Instance();
    // The first purchase has to store 2, because an unlocked upgrade shows one star with 0 stored.
    // So 0 and 1 become 2, 2 becomes 3, and 3 stays.
    const int stars = std::clamp(StoredStars(row) + 1, 2, MaxStars);
    store.SetUpgradeStar(WorldId(), KitchenId(), row.id, stars);
    for (const int id : row.UpgradeIdList())
        store.SetUpgradeTargetStar(WorldId(), KitchenId(), id, stars, /*effect*/ true);
    // Follows the writes above, so that the new star is included; the cloud save comes last to
    // take in all of it.
    UpdateAllUpgraded();
    PlayerHooks::countForTask(Enum_DailyTaskConfig_TaskType::KitchenUpgrades, 1);
    PlayerHooks::saveForCloud();
}

void KitchenUpgrades::UpdateAllUpgraded() const
{
    GUserFightData::Instance().SetKitchenUpgradeAll(WorldId(), KitchenId(), m_kitchen->IsAllUpgrade());
}
