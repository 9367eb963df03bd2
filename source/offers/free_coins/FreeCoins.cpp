/*
 * Decides when an ad for coins may be offered, remembers when that last happened, and pays the
 * coins. The conditions build on one another: an offer is due if the ad is ready and enough time
 * has passed, and the ad is ready if the feature is unlocked and the position is available.
 */
#include "offers/free_coins/FreeCoins.h"

#include "framework/time/StoredMoment.h"
#include "framework/time/ZQTimeSystem.h"
#include "platform/analytics/StatisticsManager.h"
#include "player/PlayerHooks.h"
#include "player/stores/UserStore.h"
#include "player/stores/UserWallet.h"
#include "popups/currency/CurrencyHooks.h"
#include "shop/ads/AdReports.h"
#include "shop/ads/ZQRewardAdsManager.h"

#include <algorithm>

namespace
{
// In the player's main store.
constexpr const char *LAST_KEY_SHOW_TIMESTAMP = "LAST_KEY_SHOW_TIMESTAMP",
                     *LAST_KEY_CLICK_AD_TIMESTAMP = "LAST_KEY_CLICK_AD_TIMESTAMP";

ZQKVDataBase& Store() { return UserStore(); }
} // namespace

bool FreeCoins::IsUnlocked() { return PlayerHooks::levelStars(1, 1, 5) > 0; }

bool FreeCoins::IsAdReady()
{
    return IsUnlocked() && ZQRewardAdsManager::Instance().IsRewardPositionAvailable(AdPosition::FreeCoins);
}

bool FreeCoins::IsOfferDue()
{
    // With an offer recorded at second 1000 and a wait of 300, the next one isn't due before
    // second 1300.
    return IsAdReady() && StoredMoment(Store().ReadLong(LAST_KEY_SHOW_TIMESTAMP)).IsLongerAgoThan(durationShowFreeCoin);
}

void FreeCoins::RecordOffer() { Store().WriteLong(LAST_KEY_SHOW_TIMESTAMP, ZQTimeSystem::GetTimeStamp()); }
void FreeCoins::RecordRequest() { Store().WriteLong(LAST_KEY_CLICK_AD_TIMESTAMP, ZQTimeSystem::GetTimeStamp()); }

int FreeCoins::Amount()
{
    constexpr int CoinsByKitchen[] = {200, 300, 400}; // and as many as the last from there on
    // Kitchen 2 gives index 1 and so 300 coins; kitchen 7 is clamped to 3 and gives 400. The lower
    // bound keeps the index from going below 0.
    return CoinsByKitchen[std::clamp(PlayerHooks::latestLevel().kitchen, 1, 3) - 1];
}

int FreeCoins::World() { return PlayerHooks::WorldOrLatest(CurrencyHooks::worldOnScreen()); }

RewardReceipt FreeCoins::Grant()
{
    // Read once, so that the wallet, the report and the receipt hold the same number.
    const int coins = Amount();
    TheWallet().AddCoins(World(), coins);
    StatisticsManager::Send(StatisticsManager::Event::FreeCoinsVideoClicked);
    AdReports::ReportReward(AdPosition::FreeCoins, {.coin = coins});
    // The coins are in the wallet by now; the receipt tells the caller what to show.
    return RewardReceipt::AlreadyGranted({.coin = coins});
}
