// What analytics and achievements need of the player, and the events that the economy causes.

#include "platform/achievements/ZQAchievementController.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "platform/analytics/StatisticsTrigger.h"
#include "player/PlayerHooks.h"
#include "player/stores/GUserData.h"
#include "player/stores/GUserLocalData.h"
#include "player/stores/UserWallet.h"

namespace
{
AnalyticsHooks::MapPosition LatestMapPosition()
{
    const LevelPlace latest = PlayerHooks::latestLevel(); // its stars are those of the level before
    // The stars of the level itself are looked up, replacing the ones that came with the position.
    const int stars = PlayerHooks::levelStars(latest.world, latest.kitchen, latest.level);
    return {latest.world, latest.kitchen, latest.level, stars};
}
} // namespace

PLUG_IN(PlayerAnalytics)
{
    using namespace AnalyticsHooks;
    latestLevel.Add("Player", LatestMapPosition);
    // These lambdas reach the wallet and the stores when a value is asked for, not when the
    // plug-in registers.
    diamonds.Add("Player", [] { return TheWallet().Diamonds(); });
    coins.Add("Player", [](int world) { return TheWallet().Coins(world); });
    isUnlimitedEnergyBought.Add("Player", [] { return GUserData::Instance().GetPurchaseuUlimitedThewStatus(); });
    unlimitedEnergySeconds.Add("Player", [] { return GUserData::Instance().GetIthewTimeSeconds(); });
    playerStore.Add("Player", [] { return &GUserData::Instance().GetDataBase(); });
    ZQAchievementController::localStore.Add("Player", [] { return &GUserLocalData::Instance().GetDataBase(); });

    // EnergySystem calls this hook when network time has gone back behind its base.
    PlayerHooks::reportEnergy.Add("Analytics", QTRPro_SGameEvent::SendEvent_LifeErrorInfo);
    // Passes on the amount as a positive number: a balance going from 100 to 70 reports 30.
    // CurrencyEvents raises the hook only for negative changes.
    PlayerHooks::diamondsSpent.Add(
        "Statistics", [](int before, int after) { StatisticsTrigger::ProcessDiamondUserStatistics(before - after); });
}
