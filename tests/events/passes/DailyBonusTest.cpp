/*
 * Claims the daily bonus under a moving clock: one claim a day, and only with a time from the
 * network.
 */
#include "events/passes/daily_bonus/DailyBonus.h"
#include "popups/schedule/ScheduleTest.h"

namespace
{
class DailyBonusTest : public ScheduleFixture
{
};

TEST_F(DailyBonusTest, EachClaimLeadsToTheNextDayOfSeven)
{
    Load("DailyAwardConfig", R"({"dayIndex":1,"diamond_string":"1"}, {"dayIndex":2,"diamond_string":"2"},
        {"dayIndex":7,"diamond_string":"7"})");
    EXPECT_EQ(DailyBonus::ClaimBonus()->Reward().diamond, 1);
    EXPECT_FALSE(DailyBonus::ClaimBonus());
    At("2026-01-05 23:59");
    EXPECT_FALSE(DailyBonus::IsDue());
    At("2026-01-06");
    EXPECT_TRUE(DailyBonus::IsDue());
    hasNetworkTime = false;
    EXPECT_FALSE(DailyBonus::ClaimBonus());
    hasNetworkTime = true;
    // The second claim comes weeks after the first and still pays day 2.
    At("2026-02-01"); // days without a claim don't count
    EXPECT_EQ(DailyBonus::ClaimBonus()->Reward().diamond, 2);
    At("2026-01-20");
    EXPECT_TRUE(DailyBonus::IsDue()) << "the clock was ahead";

    // The day is set directly, as the table has no rows for 3 to 6. After day 7, the count starts
    // again at 1.
    user.GetDataBase().WriteInt(DailyBonus::KEY_DAILY_AWARD_DAY, 7);
    EXPECT_EQ(DailyBonus::ClaimBonus()->Reward().diamond, 7);
    EXPECT_EQ(DailyBonus::CurrentDay(), 1);
}
} // namespace
