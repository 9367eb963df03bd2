/*
 * Follows the candies of a run from IncreaseCandy through the milestones that ProcessRewards pays
 * to its end, which comes either with Finish or when a later run begins. What a player has earned
 * but not taken must survive that change, and it must not be lost to a clock that can't be relied
 * on. State puts the counts and the diamonds, which start at 30, into one string, so a single
 * comparison shows that nothing else has moved.
 */
#include "events/collection/candy_factory/CDFDataManager.h"
#include "popups/rewards/LateRewards.h"
#include "popups/schedule/ScheduleTest.h"

namespace
{
class CandyFactoryTest : public ScheduleFixture
{
protected:
    CandyFactoryTest()
    {
        Load("PopupDataConfig", R"({"id":1400046,"resourceName":"CDF","count_down":72,"autoTime":true,
            "DisplayRefreshType":1011,"adt":"5,6,7"})");
        // The rows come as 3, 1, 2, so their order has to be made by id. Each "heart" is added to
        // those before it: the milestones are reached at 10, 30 and 60 candies.
        Load("CDFRewardConfig", R"({"id":3,"level":3,"heart":30,"props":"109121_2","diamond_string":"7"},
            {"id":1,"level":1,"heart":10,"diamond_string":"1"}, {"id":2,"level":2,"heart":20,"coin_string":"50"})");
        At("2026-01-09 10:00"); // a Friday
    }

    // "candies/shown, paid milestones, diamonds"
    static std::string State()
    {
        const auto paid = std::ranges::count_if(The().RewardConfigs(), &CDFRewardConfig::IsAwardObtained);
        return Format("{0}/{1}, {2}, {3}", The().GetUserCurrentCandy(), The().GetLastAnimatedCandyCount(), paid,
                      OwnedDiamonds());
    }
    static CDFDataManager& The() { return TheCandies(); }
};

TEST_F(CandyFactoryTest, MilestonesArePaidOnceInTheOrderOfTheirIds)
{
    // A negative amount can't push the count below zero, or the next line would give 20.
    The().IncreaseCandy(-5);
    The().IncreaseCandy(25);
    EXPECT_EQ(The().GetActivityCollectCount(), 25);
    const auto& rows = The().RewardConfigs();
    EXPECT_EQ(The().GetCurrentTargetRewardConfig(), &rows[0]);
    EXPECT_EQ(The().GetTotalCandyBeforeCfg(rows[2]), 30);

    // The second milestone needs 30 candies, and there are 25.
    EXPECT_FALSE(The().ProcessRewards(rows[1]));
    EXPECT_EQ(The().ProcessRewards(rows[0])->Reward().diamond, 1);
    EXPECT_FALSE(The().ProcessRewards(rows[0]));
    // Paying the first milestone also moves the shown count to its 10 candies, which leaves 15 to
    // be counted up.
    EXPECT_EQ(State(), "25/10, 1, 31");
    EXPECT_EQ(The().GetCurrentTargetRewardConfig(), &rows[1]);
    EXPECT_TRUE(The().IsProgressDue()) << "15 candies are to be counted";
    The().UpdateLastAnimatedCandyCount(25);
    EXPECT_FALSE(The().IsProgressDue());
    EXPECT_FALSE(The().ExsitNotObtainedAward());
}

TEST_F(CandyFactoryTest, OnlyWhoHasJoinedTakesPartAndTheLastMilestoneEndsTheRun)
{
    EXPECT_FALSE(The().IsActAvailable());
    The().SetCDFPopupDisplayed(true);
    The().SetShowGuidePopup(false);
    EXPECT_TRUE(The().IsActAvailable());

    // One more than the 60 that all three milestones take. They bring 1 + 7 diamonds, hence 38
    // below.
    The().IncreaseCandy(61);
    for (const CDFRewardConfig& row : The().RewardConfigs()) EXPECT_TRUE(The().ProcessRewards(row));
    EXPECT_TRUE(The().IsProgressDue()) << "the run is to be ended, also after a restart";
    The().Finish();
    EXPECT_FALSE(Row("CDF").IsAvailable());
    EXPECT_EQ(State(), "0/0, 0, 38");
    // Finish clears the candies and the paid milestones, but the guide has been seen and isn't
    // shown again.
    EXPECT_FALSE(The().NeedShowGuidePopup());

    At("2026-01-16 10:00");
    EXPECT_TRUE(Row("CDF").IsAvailable());
    EXPECT_FALSE(The().IsActAvailable()) << "each run is joined anew";
}

TEST_F(CandyFactoryTest, ANewRunStartsAtZeroButPaysWhatTheLastOneOwes)
{
    EXPECT_TRUE(Row("CDF").IsAvailable());
    The().SetCDFPopupDisplayed(true);
    The().IncreaseCandy(31);
    hasNetworkTime = false;
    At("2026-01-16 10:00");
    EXPECT_FALSE(Row("CDF").IsAvailable()) << "the phone's clock alone ends no run";
    EXPECT_EQ(State(), "31/0, 0, 30");
    hasNetworkTime = true;
    // Without a start time the new run can't tell whether the candies are from the last one, so
    // they are kept.
    Row("CDF").ClearCountDownStartTime();
    EXPECT_TRUE(Row("CDF").IsAvailable());
    EXPECT_EQ(State(), "31/0, 0, 30") << "a clock that was set back doesn't tell how old they are";

    At("2026-01-23 10:00");
    EXPECT_TRUE(Row("CDF").IsAvailable());
    // Now the age of the candies is known. 31 of them cover the first two milestones, so 1 diamond
    // and 50 coins are owed; the diamond is already credited here, and LateRewards holds both to
    // be shown once.
    EXPECT_EQ(State(), "0/0, 0, 31");
    const auto late = LateRewards::Take();
    EXPECT_EQ(late->Reward().diamond, 1);
    EXPECT_EQ(late->Reward().coin, 50);
    EXPECT_FALSE(LateRewards::Take());
}
} // namespace
