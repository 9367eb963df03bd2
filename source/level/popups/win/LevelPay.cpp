/*
 * Pays a won level and keeps the record of what has been paid. OnSaveWin grants coins, then
 * diamonds, then stars; PayCoins may run again on the same record, and DoubleByAd grants its sum a
 * second time.
 */
#include "level/popups/win/LevelPay.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "level/engine/analytics/LevelEvents.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/popups/win/ZQ_FightHelper.h"
#include "map/progress/MapLevelConfig.h"
#include "player/rewards/ZQRewardHelper.h"

LevelPay LevelPay::OnSaveWin()
{
    const ZQ_FightManager& level = TheLevel();
    LevelPay pay{.worldId = level.CurrentLevel().worldId, .diamonds = ZQ_FightHelper::MapRewardOfRun().diamonds};
    pay.wonLevel.ParseParamFight();
    pay.PayCoins(*level.FightData());
    ZQRewardHelper::GrantRewards({.diamond = pay.diamonds});
    // Last, because it moves the player on along the map, which opens and closes events.
    if (const MapLevelConfig* row = ZQ_FightHelper::MapLevelOfRun()) row->UnlockToStarGrade(level.CurrentLevel().star);
    return pay;
}

int LevelPay::PayCoins(const ZQ_FightDataManager& run)
{
    // Taken before the fields change, this is the sum already paid, so only the growth is granted:
    // 100 paid and 130 earned by now grants 30.
    const int paid = Coins();
    basicCoins = run.GetProgress().BasicCoin;
    comboCoins = std::max(0, run.GetProgress().CoinCombo);
    isDoubledByBooster = run.IsUsingItem(ZQ_FightDataManager::Item::DoubleProfit);
    ZQRewardHelper::GrantRewards({.coin = Coins() - paid}, worldId);
    return Coins() - paid;
}

bool LevelPay::DoubleByAd()
{
    if (isDoubledByBooster || isDoubledByAd) return false;
    // Granted before the flag is set, because Coins() doubles with it: 219 coins grant 219 here,
    // not 438.
    ZQRewardHelper::GrantRewards({.coin = Coins()}, worldId);
    LevelEvents::ReportAdCoins(wonLevel, worldId, Coins());
    isDoubledByAd = true;
    return true;
}
