/*
 * Checks when a mystery gift is offered and what it pays. The policy weighs the number of wins
 * since the last display against whether an ad is ready, so the first test raises the win count,
 * makes an ad available and records a display by hand.
 */
#include "offers/mystery_gift/MysteryGift.h"

#include "offers/mystery_gift/MysteryGiftPopup.h"
#include "offers/pack/LastDisplay.h"
#include "platform/ZQBaseSDKManager.h"
#include "player/UserGameCountManager.h"
#include "popups/schedule/ScheduleTest.h"
#include "shop/ads/ZQAdsManager.h"

#include <set>

TEST_F(ScheduleFixture, AMysteryGiftComesAfterEveryThirdWinWhileThereIsAnAd)
{
    Load("RewardAdsDataConfig", R"({"id":1,"PositionType":111})");
    Load("PopupDataConfig", R"({"id":1,"resourceName":"MysteryGift","availableLevel":"1-1-1-1"})");
    Replace(PlayerHooks::latestLevel, [] { return LevelPlace{1, 2, 1, 0}; });
    Replace(PlayerHooks::unlockLevels, [] { return std::vector<std::string>{"1-1-1-1"}; });
    PopupDataConfig& row = Row("MysteryGift");
    const ZQMysteryGiftPopupPolicy policy;
    // The win is counted before the question, as the answer depends on the new total.
    const auto winAndAsk = [&] {
        UserGameCountManager::Instance().UpdateUserFightSucceedCount();
        return policy.CanShowPopup(row);
    };
    for (int win = 0; win < 3; win++) EXPECT_FALSE(winAndAsk()) << "no ad is ready";

    ZQBaseSDKManager::Instance();
    ZQAdsManager::Instance().onPrivacyAccepted();
    Run(0.5);
    // No win is added here. The three from before the ad was ready still count, so the gift is due
    // at once.
    EXPECT_TRUE(policy.CanShowPopup(row));
    // Stands in for showing the popup at the third win. Wins 4 and 5 are then too early, and win 6
    // is three after the display.
    LastDisplay<MysteryGiftPopup>::Levels() = 3;
    EXPECT_FALSE(winAndAsk());
    EXPECT_FALSE(winAndAsk());
    EXPECT_TRUE(winAndAsk());
}

TEST_F(ScheduleFixture, AMysteryGiftGivesWhatItShows)
{
    std::set<std::pair<int, int>> gifts;
    // Many openings are needed because the set must hold each of the three gifts at the end. A
    // gift that never turned up would fail the test just like an unexpected one.
    for (int i = 0; i < 200; i++)
    {
        const int before = OwnedDiamonds();
        const CommomRewardData gift = MysteryGift::Open().Reward();
        EXPECT_EQ(OwnedDiamonds(), before + gift.diamond);
        gifts.emplace(gift.coin, gift.diamond);
    }
    EXPECT_EQ(gifts, (std::set<std::pair<int, int>>{{100, 2}, {150, 0}, {200, 4}}));
}
