/*
 * Checks the energy before a level and settles the rewards after a win. Both ends ask CostsEnergy,
 * so a level that is free to enter also has no energy settled at the end.
 */
#include "level/popups/ZQ_FightHelper.h"

#include "map/progress/MapDataManager.h"
#include "player/rewards/ZQRewardHelper.h"
#include "player/stores/GUserData.h"
#include "ui/language/ZQLanguageManager.h"
#include "ui/tips/FloatTips.h"

bool ZQ_FightHelper::CheckEnergy(const ZQ_FightManager::Level& level)
{
    constexpr int OutOfEnergy = 9100115;
    if (!ZQ_FightManager::CostsEnergy(level) || GUserData::Instance().HaveEnoughIthewToPlay()) return true;
    FloatTips::ShowTips(ZQLanguageManager::Instance().GetLanString(OutOfEnergy));
    return false;
}

namespace
{
// The item doubles the combo coins too: 100 basic and 20 combo coins give 240.
int Coins(const ZQ_FightDataManager& run)
{
    const int coins = run.GetProgress().BasicCoin + run.GetProgress().CoinCombo;
    return run.IsUsingItem(ZQ_FightDataManager::Item::DoubleProfit) ? 2 * coins : coins;
}

// Each star has its own grade, which isn't added to the lower ones. A star outside 1 to 3 gives
// none.
int Diamonds(const MapLevelConfig& level, int star)
{
    const int grades[] = {level.diamond_lv1, level.diamond_lv2, level.diamond_lv3};
    return star >= 1 && star <= 3 ? grades[star - 1] : 0;
}
} // namespace

CommomRewardData ZQ_FightHelper::OnFightWin(const ZQ_FightManager::Level& level, const ZQ_FightDataManager& run)
{
    CommomRewardData reward{.coin = Coins(run)};
    const MapWorldConfig* world = MapDataManager::Instance().GetMapCachedWorldInfo(level.worldId);
    const bool isMainLevel = world && run.GetLevelType() == LevelType::Main;
    // Stays null outside the main levels or when the map lacks the level; the win then pays coins
    // only.
    if (const MapLevelConfig* place = isMainLevel ? world->GetLevelCfg(level.kitchenId, level.level) : nullptr)
    {
        reward.diamond = Diamonds(*place, level.star);
        place->UnlockToStarGrade(level.star);
    }
    ZQRewardHelper::GrantRewards(reward, level.worldId);
    if (ZQ_FightManager::CostsEnergy(level)) GUserData::Instance().SubtractTempThewCostValue();
    return reward;
}
