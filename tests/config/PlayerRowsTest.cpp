/*
 * Puts hand-made rows for avatars, ad positions and rewards through their rules, with the clock,
 * the levels reached and other game state replaced as each case needs. The rows are mostly const:
 * what the player has unlocked or watched is kept in the player's data, so Content() shows whether
 * a call has written anything. Dates and stored data carry over from one step to the next, so the
 * order of the steps within a test matters.
 */
#include "framework/time/ClockHooks.h"
#include "player/PlayerTest.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "events/passes/daily_bonus/DailyAwardConfig.h"
#include "framework/events/ZQEventDispatcher.h"
#include "offers/endless_party/EndlessPartyRewardConfig.h"
#include "player/rewards/AvatarConfig.h"
#include "player/rewards/CommomRewardData.h"
#include "shop/ads/RewardAdsDataConfig.h"

namespace
{
using UnlockedBy = Enum_AvatarConfig_UnlockType;

class PlayerRowsTest : public PlayerTest
{
protected:
    static void SetDate(DateTime time) { Clock::SetLocalTime(time); }
};
} // namespace

TEST_F(PlayerRowsTest, AvatarsAreEarnedBoughtAndLost)
{
    const AvatarConfig free{.id = 1};
    // Without an unlock type an avatar counts as owned and viewed, and asking saves nothing.
    EXPECT_TRUE(free.IsUnlocked() && free.IsViewed());
    EXPECT_EQ(Content(), "");

    const AvatarConfig earned{.id = 2, .level = "12-3", .UnlockType = UnlockedBy::LevelUnlock};
    // The order matters: 12-2 falls short of 12-3 and 12-3 reaches it. The last case goes back to
    // 1-0, and the avatar stays owned because it was earned before.
    for (const auto& [latest, isOwned] : {std::pair(GlobalLevel{12, 2}, false), {{12, 3}, true}, {{1, 0}, true}})
    {
        Replace(PlayerHooks::latestGlobalLevel, [&, latest = latest] { return latest; });
        EXPECT_EQ(earned.IsUnlocked(), isOwned) << latest.level;
    }

    constexpr auto Monthly = Enum_AvatarConfig_PurchaseResetType::MonthlyReset;
    const AvatarConfig monthly{.id = 3, .UnlockType = UnlockedBy::DiamondUnlock, .PurchaseResetType = Monthly};
    EXPECT_TRUE(monthly.isCurrencyLock());
    SetDate({2026, 1, 31});
    monthly.Unlock();
    EXPECT_TRUE(monthly.IsUnlocked());
    SetDate({2026, 2, 1});
    // Without a valid network time, a new month only hides the avatar, and turning the date back
    // to 31 January shows it again.
    Replace(ClockHooks::networkTimeValid, [] { return false; });
    EXPECT_FALSE(monthly.IsUnlocked());
    SetDate({2026, 1, 31});
    EXPECT_TRUE(monthly.IsUnlocked()) << "the phone's date was wrong";
    // With a valid network time the lapse is final, so the same step back to 31 January no longer
    // helps.
    Replace(ClockHooks::networkTimeValid, [] { return true; });
    SetDate({2026, 2, 1});
    EXPECT_FALSE(monthly.IsUnlocked());
    SetDate({2026, 1, 31});
    EXPECT_FALSE(monthly.IsUnlocked());

    SetDate({2027, 8, 1}); // a wrong clock
    monthly.Unlock();
    SetDate({2026, 1, 31});
    const std::string dated = Content();
    EXPECT_TRUE(monthly.IsUnlocked());
    EXPECT_EQ(Content(), dated) << "a question changes nothing";
    // Until now the purchase is dated August 2027, which lies ahead and still counts as owned.
    // This call ties it to the present month, so it lapses on 1 February like any other.
    monthly.ForgetWrongClock();
    SetDate({2026, 2, 1});
    EXPECT_FALSE(monthly.IsUnlocked()) << "it was of January";

    AvatarConfig offered{
        .id = 4, .UnlockType = UnlockedBy::CoinUnlock, .availableDate = "20260301", .expireDate = "20260310"};
    // The offer opens at midnight on 1 March. The expiry day counts in full, and the very start of
    // the 11th still belongs to it; one second later it is over.
    const std::pair<DateTime, bool> days[] = {
        {{2026, 2, 28, 23}, false}, {{2026, 3, 1}, true}, {{2026, 3, 11}, true}, {{2026, 3, 11, 0, 0, 1}, false}};
    for (const auto& [day, isOffered] : days)
    {
        SetDate(day);
        EXPECT_EQ(offered.IsInAvailableDate(), isOffered) << day.ToText("MM-dd HH:mm:ss");
    }
    offered.Unlock();
    EXPECT_TRUE(offered.IsInAvailableDate()) << "an owned avatar is always available";
}

TEST_F(PlayerRowsTest, AdPositionsHaveCapsAndCoolDowns)
{
    // The duration is in minutes: after 9 of the 10, 60 seconds are left. The second display
    // reaches the cap of 2, so even an hour's wait doesn't help.
    const RewardAdsDataConfig position{
        .id = 7, .maxDisplayCountPerDay = 2, .maxDisplayCountPerDay_Paid = 3, .duration = 10};
    position.UpdateDisplayCountAndTimestamp();
    Wait(9 * 60);
    EXPECT_FALSE(position.IsAvailable());
    EXPECT_EQ(position.GetLeftCoolingTime(), 60);
    Wait(60);
    EXPECT_TRUE(position.IsAvailable());
    position.UpdateDisplayCountAndTimestamp();
    Wait(3600);
    EXPECT_FALSE(position.IsAvailable());
    // This counter marks the player as paying, and the paid cap of 3 leaves room for one more.
    user.GetDataBase().WriteInt("StatisticsCountEvent_8001", 1);
    EXPECT_TRUE(position.IsAvailable()) << "a paying player has another cap";

    SetDate({2026, 1, 6, 0, 0, 5});
    position.UpdateDisplayCountAndTimestamp();
    EXPECT_EQ(position.GetCurrentDayDisplayCount(), 1) << "started before midnight, finished after it";
    SetDate({2026, 1, 6, 23, 55});
    position.UpdateDisplayCountAndTimestamp();
    SetDate({2026, 1, 7});
    // The count alone still gives yesterday's 2. It is IsAvailable that notices the new day and
    // clears it, so the order of these three checks matters.
    EXPECT_EQ(position.GetCurrentDayDisplayCount(), 2);
    EXPECT_TRUE(position.IsAvailable()) << "the cool-down ends at midnight";
    EXPECT_EQ(position.GetCurrentDayDisplayCount(), 0);

    SetDate({2026, 3, 1});
    position.UpdateDisplayCountAndTimestamp();
    SetDate({2026, 1, 7});
    EXPECT_TRUE(position.IsAvailable()) << "the phone's date was wrong";

    position.UpdateDisplayCountAndTimestamp();
    // Local time is now an hour before the display just noted. Counting on from that would give a
    // wait of 70 minutes, so a display that lies ahead doesn't hold the position back.
    Clock::SetSecondsAheadOfUtc(Clock::SecondsAheadOfUtc() - 3600);
    EXPECT_EQ(position.GetLeftCoolingTime(), 0) << "summer time ends, and the hour comes again";

    const RewardAdsDataConfig later{.id = 8, .f = Enum_RewardAdsDataConfig_f::AfterLevel1_1_8};
    EXPECT_FALSE(later.IsAvailable());
    Replace(PlayerHooks::levelStars, [](int, int, int level) { return level == 8 ? 1 : 0; });
    EXPECT_TRUE(later.IsAvailable());
}

TEST_F(PlayerRowsTest, RowsBuildTheirRewards)
{
    Replace(PlayerHooks::isPassRunning, [] { return true; });
    DailyAwardConfig day;
    // A text that isn't a number adds no diamonds and does no other harm. The props text holds an
    // item id and a count, here two cakes.
    day.diamond_string = "a lot";
    day.props = "109121_2";
    EXPECT_EQ(day.GetRewardData(), (CommomRewardData{.PropsDictionary = {{Item::Cake, 2}}}));

    EndlessPartyRewardConfig step;
    step.index = 2, step.goldenTicketScore = 5, step.coin_string = "100";
    EXPECT_EQ(step.GetRewardData(), (CommomRewardData{.coin = 100, .goldenTicketScore = 5}));
    EXPECT_FALSE(step.IsUnlocked());
    Replace(EndlessPartyRewardConfig::partyLevel, [] { return 2; });
    EXPECT_TRUE(step.IsUnlocked());
    // With a product set, reaching the party level is no longer enough: the step opens once the
    // product is bought.
    step.ref_product_id = "com.velkomarun.endlessparty1.099";
    EXPECT_FALSE(step.IsUnlocked());
    step.GetRefShopDataConfig()->Purchase(/*needProcessRemoveAds=*/false);
    EXPECT_TRUE(step.IsUnlocked());
}
