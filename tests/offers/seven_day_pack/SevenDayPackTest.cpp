#include "offers/seven_day_pack/SevenDayPackDataManager.h"

#include "framework/time/ClockHooks.h"
#include "player/PlayerTest.h"
#include "player/stores/UserStore.h"

namespace
{
using Pack = SevenDayPackDataManager;
constexpr double Day = 86400;

class SevenDayPackTest : public PlayerTest
{
protected:
    SevenDayPackTest()
    {
        Replace(ClockHooks::currentTime, [] { return std::optional<DateTime>(); });
        Replace(ClockHooks::networkTimeValid, [this] { return std::optional(isOnline); });
    }
    // "today 4, missed 1 3"
    static std::string State()
    {
        std::string state = "today " + std::to_string(Pack::GetCurrentRewardDayIndex()) + ", missed";
        for (const auto* day : Pack::GetOverdueRewardDatas()) state += " " + std::to_string(day->dayIndex);
        return state;
    }
    static bool Claim(int day) { return Pack::Claim(Pack::GetRewardDatas()[day - 1]).has_value(); }

    bool isOnline = true;
};
} // namespace

TEST_F(SevenDayPackTest, EachDayIsClaimedOnceAndMissedDaysStayDue)
{
    EXPECT_EQ(State(), "today 0, missed");
    EXPECT_FALSE(Claim(1)) << "it isn't bought";
    Pack::UpdatePackPurchaseTime(Pack::Claimed::Forget);
    Wait(Day);
    EXPECT_TRUE(Claim(2));
    EXPECT_FALSE(Claim(2));
    EXPECT_FALSE(Claim(3)) << "tomorrow's";
    Wait(2 * Day);
    EXPECT_EQ(State(), "today 4, missed 1 3");
    EXPECT_EQ(OwnedDiamonds(), 130);

    Pack::UpdatePackPurchaseTime(Pack::Claimed::Keep);
    Wait(Day);
    EXPECT_FALSE(Claim(2)) << "a restore doesn't pay again";
    Pack::UpdatePackPurchaseTime(Pack::Claimed::Forget);
    EXPECT_EQ(OwnedDiamonds(), 1030) << "what was left of the old pack";
    EXPECT_TRUE(Claim(1)) << "a new pack";

    Wait(7 * Day);
    Pack::SettleOldPack();
    Pack::UpdatePackPurchaseTime(Pack::Claimed::Forget);
    EXPECT_EQ(OwnedDiamonds(), 1130) << "missed days end with the seventh";
}

TEST_F(SevenDayPackTest, WhatWaitsInAPackOfVersion12IsPaidOnceItsDaysAreOver)
{
    const auto save = [] {
        UserStore().WriteString("KEY_PACK_PURCHASE_TIME", ZQTimeSystem::GetCurrentDateTime().ToText("yyyyMMdd"));
        for (int day = 1; day <= Pack::Days; day++)
            UserStore().WriteBool("SevenDayPackRewardObtainPrefix_" + std::to_string(day), day < 3);
    };
    save();
    Wait(6 * Day);
    Pack::SettleOldPack();
    EXPECT_EQ(State(), "today 7, missed 3 4 5 6") << "it still runs";
    Wait(Day);
    for (int visit = 0; visit < 2; visit++) Pack::SettleOldPack();
    EXPECT_EQ(OwnedDiamonds(), 830);

    save();
    Wait(7 * Day);
    Pack::UpdatePackPurchaseTime(Pack::Claimed::Forget);
    EXPECT_EQ(OwnedDiamonds(), 1630) << "a new pack was bought before the map was reached";
}

TEST_F(SevenDayPackTest, APackBoughtUnderAClockThatWasAheadBeginsToday)
{
    isOnline = false;
    Wait(300 * Day);
    Pack::UpdatePackPurchaseTime(Pack::Claimed::Forget);
    Wait(-300 * Day);
    EXPECT_EQ(State(), "today -299, missed");
    isOnline = true;
    EXPECT_EQ(State(), "today 1, missed");
}
