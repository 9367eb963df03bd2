/*
 * Checks the pack that pays a reward on each of seven days, and the popup that offers it. Its
 * state lies in the player's save and is counted from the day of purchase, so the tests buy, move
 * the clock and then read the day, the missed days and the diamonds. Forget begins a new pack and
 * pays what a running one still owed, while Keep moves the purchase date but leaves claimed days
 * claimed. The later tests cover clocks that were wrong and how long the popup rests between
 * displays.
 */
#include "offers/seven_day_pack/SevenDayPackDataManager.h"

#include "player/stores/UserStore.h"
#include "popups/schedule/PopupSpecialConditionChecker.h"
#include "popups/schedule/ScheduleTest.h"
#include "shop/products/ShopDataManager.h"

namespace
{
using Pack = SevenDayPackDataManager;
constexpr double Day = 86400;

class SevenDayPackTest : public ScheduleFixture
{
protected:
    // "today 4, missed 1 3"
    static std::string State()
    {
        std::string state = "today " + std::to_string(Pack::GetCurrentRewardDayIndex()) + ", missed";
        for (const auto* day : Pack::GetOverdueRewardDatas()) state += " " + std::to_string(day->dayIndex);
        return state;
    }
    // Days count from 1 and the list from 0. The result is empty when nothing could be claimed.
    static bool Claim(int day) { return Pack::Claim(Pack::GetRewardDatas()[day - 1]).has_value(); }
    static void Buy()
    {
        ShopDataManager::Instance().GetProductByProductID(Pack::Product)->Purchase(false);
        Pack::UpdatePackPurchaseTime(Pack::Claimed::Forget);
    }

    // Whether its popup comes by itself, on the first arrival at the map or after some levels.
    static bool IsDue(bool hasPlayed)
    {
        // Both checks have to pass. Entering a level is demanded only when the caller says that
        // the player hasn't played.
        PopupDataConfig& row = Row("SevenDayPack");
        return PopupSpecialConditionChecker::CheckPopupSpecialCondition(row) &&
               row.IsAvailable({.needCheckEnterFightCount = !hasPlayed}); // the test starts none
    }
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
    // The player starts with 30 diamonds, and day 2 brought 100.
    EXPECT_EQ(OwnedDiamonds(), 130);

    Pack::UpdatePackPurchaseTime(Pack::Claimed::Keep);
    Wait(Day);
    EXPECT_FALSE(Claim(2)) << "a restore doesn't pay again";
    // The old pack is still running, so its unclaimed days are paid at once: 100 for day 1 and 800
    // for days 3 to 7.
    Pack::UpdatePackPurchaseTime(Pack::Claimed::Forget);
    EXPECT_EQ(OwnedDiamonds(), 1030) << "what was left of the old pack";
    EXPECT_TRUE(Claim(1)) << "a new pack";

    Wait(7 * Day);
    // Seven days after its purchase the pack is over. The diamonds grow only by the 100 of day 1
    // claimed above, and neither settling nor buying again pays for days 2 to 7.
    Pack::SettleOldPack();
    Pack::UpdatePackPurchaseTime(Pack::Claimed::Forget);
    EXPECT_EQ(OwnedDiamonds(), 1130) << "missed days end with the seventh";
}

TEST_F(SevenDayPackTest, WhatWaitsInAPackOfVersion12IsPaidOnceItsDaysAreOver)
{
    // Writes the save in the older form, with a purchase date and a flag for each day. Days 1 and
    // 2 are claimed, which leaves 800 diamonds for days 3 to 7.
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
    // The second visit must add nothing: 30 + 800 is 830, while paying twice would give 1630.
    for (int visit = 0; visit < 2; visit++) Pack::SettleOldPack();
    EXPECT_EQ(OwnedDiamonds(), 830);

    save();
    Wait(7 * Day);
    // SettleOldPack isn't called this time, so the purchase itself has to pay the 800 before it
    // overwrites the old pack.
    Pack::UpdatePackPurchaseTime(Pack::Claimed::Forget);
    EXPECT_EQ(OwnedDiamonds(), 1630) << "a new pack was bought before the map was reached";
}

TEST_F(SevenDayPackTest, APackBoughtUnderAClockThatWasAheadBeginsToday)
{
    hasNetworkTime = false;
    Wait(300 * Day);
    Pack::UpdatePackPurchaseTime(Pack::Claimed::Forget);
    Wait(-300 * Day);
    // The day of purchase is day 1, so 300 days before it is day -299. The date is corrected only
    // once network time is there.
    EXPECT_EQ(State(), "today -299, missed");
    hasNetworkTime = true;
    EXPECT_EQ(State(), "today 1, missed");
}

TEST_F(SevenDayPackTest, ItsPopupRestsForFiveDaysUntilItIsBoughtAndThenComesEachDay)
{
    // The days below count from 1, so 0 never matches one.
    constexpr int Never = 0;
    const struct
    {
        const char* february;
        int purchase;
        // The third case shows the popup twice on day 6: once as an offer, and again at the second
        // arrival because the pack has just been bought. It then comes daily until day 12, the
        // seventh day of the pack. In the fourth case the purchase alone brings the popup,
        // although no level was played.
        bool startsTheGame, hasPlayed; // each evening
        const char* shownOn;
    } cases[] = {
        {"2027-02-01 20:00", Never, true, true, " 1 6 11 16 21 26"},
        {"2028-02-01 20:00", Never, true, false, ""},
        {"2029-02-01 20:00", 6, true, true, " 1 6 6 7 8 9 10 11 12"},    // soon after he has been offered it
        {"2030-02-01 20:00", 25, false, false, " 25 26 27 28 29 30 31"}, // in March, too
    };
    Replace(PlayerHooks::levelStars, [](int, int, int) { return 1; });
    PopupDataConfig& row = Row("SevenDayPack");
    const PopupDataConfig atLaunch = row;
    for (const auto& [february, purchase, startsTheGame, hasPlayed, shownOn] : cases)
    {
        std::string shown;
        for (int day = 1; day <= 35; day++)
        {
            Clock::SetLocalTime(Time(february) + std::chrono::days(day - 1));
            // Putting back the copy from launch drops what the row holds in memory. The days of
            // rest must then come from the save.
            if (startsTheGame) row = atLaunch;
            for (int arrival = 1; arrival <= 3; arrival++)
            {
                if (day == purchase && arrival == 2) Buy();
                if (!IsDue(hasPlayed)) continue;
                row.UpdateDailyDisplayTimestamp();
                shown += " " + std::to_string(day);
            }
        }
        EXPECT_EQ(shown, shownOn) << "from " << february;
    }
    Buy();
    EXPECT_TRUE(IsDue(/*hasPlayed=*/false));
    // The popup wasn't recorded as shown after this purchase, so it is the claim that ends it for
    // today.
    EXPECT_TRUE(Claim(1));
    EXPECT_FALSE(IsDue(/*hasPlayed=*/false));
}

TEST_F(SevenDayPackTest, TheRestOutlivesAJourneyAndForgetsAWrongClock)
{
    const struct
    {
        const char *shown, *now;
        // The first case goes back 23 hours, across a date line of the calendar but little enough
        // for a journey, and the rest holds. In the others the display lies 20 days ahead; that is
        // forgotten only when the time is the server's.
        bool isServersTime, isDue;
    } cases[] = {{"2027-02-06 01:00", "2027-02-05 02:00", true, false},
                 {"2027-02-26 20:00", "2027-02-06 20:00", true, true},
                 {"2027-02-26 20:00", "2027-02-06 20:00", false, false}};
    Replace(PlayerHooks::levelStars, [](int, int, int) { return 1; });
    PopupDataConfig& row = Row("SevenDayPack");
    const PopupDataConfig atLaunch = row;
    for (const auto& [shown, now, isServersTime, isDue] : cases)
    {
        At(shown);
        row.UpdateDailyDisplayTimestamp();
        // The row starts afresh, so the display just recorded can only be known from the save.
        row = atLaunch;
        At(now);
        hasNetworkTime = isServersTime;
        if (isServersTime) PopupManager::Instance().ForgetWrongClock();
        EXPECT_EQ(IsDue(/*hasPlayed=*/true), isDue) << "at " << now << " after " << shown;
    }
}
