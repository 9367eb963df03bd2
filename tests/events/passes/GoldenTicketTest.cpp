/*
 * Checks the monthly pass: how tickets climb its ladder, which prizes are due on the free and the
 * paid track, and what becomes of score, claims and purchase when the month ends. The tests set
 * the score directly, buy through the manager or through the shop's product steps, and move the
 * clock. An ended month stays open while something is owed or the time is unsure; SettleMonth()
 * pays the rest and begins the new one. Several tests depend on the order in which clock, purchase
 * and settlement come.
 */
#include "popups/schedule/ScheduleTest.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "events/passes/golden_ticket/GoldenTicketKeys.h"
#include "events/passes/golden_ticket/GoldenTicketManager.h"
#include "framework/events/ZQEventDispatcher.h"
#include "platform/ZQBaseSDKManager.h"
#include "player/profile/AvatarDataManager.h"
#include "popups/schedule/ActivityStatusManager.h"
#include "services/PelmarSDK.h"
#include "shop/products/ShopDataManager.h"
#include "shop/purchases/ProductFamily.h"

namespace
{
using Track = GoldenTicketManager::Track;
using Tracks = GoldenTicketManager::Tracks;

// A ladder with four levels: 0, 1, 2 and 35, which need 0, 40, 100 and 200 tickets.
class GoldenTicketTest : public ScheduleFixture
{
protected:
    GoldenTicketTest()
    {
        Load("PopupDataConfig", R"({"id":1400018,"resourceName":"GoldenTicket","count_down":744,"autoTime":true,
            "DisplayRefreshType":1003})");
        Load("ShopDataConfig", R"({"id":1,"is_consume_product":true,"PurchaseRefreshType":2007,
            "product_id_internal":"com.velkomarun.velkoticket.599"})");
        Load("AvatarConfig", R"({"id":8011,"Type":1001,"UnlockType":20005}, {"id":9101,"Type":1002,"UnlockType":20004},
            {"id":9102,"Type":1002,"UnlockType":20004})");
        Load("GoldenTicketActivityConfig",
             R"({"id":1,"month":1,"acitivtyId":1001}, {"id":2,"month":2,"acitivtyId":1002})");
        // The prize of a gift box: 7 diamonds.
        Load("GoldenTicketFinalRewardConfig", R"({"id":1,"diamond_string":"7","count":1})");
        // The score of a row is the step from the level before, so 40, 60 and 100 put the levels
        // at 40, 100 and 200. The rows of level 2 are empty, yet they have to be claimed like
        // others before everything counts as obtained.
        Load("GoldenTicketRewardConfig", R"(
            {"id":10,"acitivtyId":1001,"RewardType":101,"level":0,"diamond_string":"1"},
            {"id":11,"acitivtyId":1001,"RewardType":102,"level":0,"props":"109133_1","avatarId":"9102"},
            {"id":12,"acitivtyId":1001,"RewardType":101,"level":1,"score":40,"diamond_string":"2"},
            {"id":13,"acitivtyId":1001,"RewardType":102,"level":1,"score":40,"diamond_string":"100","props":"109121_3"},
            {"id":14,"acitivtyId":1001,"RewardType":101,"level":2,"score":60},
            {"id":15,"acitivtyId":1001,"RewardType":102,"level":2,"score":60},
            {"id":16,"acitivtyId":1001,"RewardType":101,"level":35,"score":100},
            {"id":17,"acitivtyId":1001,"RewardType":102,"level":35,"score":100,"avatarId":"8011"},
            {"id":20,"acitivtyId":1002,"RewardType":101,"level":0},
            {"id":21,"acitivtyId":1002,"RewardType":102,"level":0,"props":"109133_1"})");
    }

    // Writes past IncreaseScore(), so neither its upper limit nor its effect on the next level's
    // tickets applies.
    void SetScore(int score) { user.GetDataBase().WriteInt(GoldenTicketKeys::Score, score); }
    void Buy(const char* product = GoldenTicketManager::PackId) { pass.SetGoldenTicketPackPurchased(product); }
    // Tells whether a prize was paid. The level must have a row on that track, as the row is used
    // without a check.
    bool Claim(int level, Track track) { return pass.Claim(*pass.GetRewardCfgByLevel(track, level)).has_value(); }

    GoldenTicketManager& pass = ThePass();
};
} // namespace

TEST_F(GoldenTicketTest, TicketsClimbTheLadder)
{
    const struct
    {
        // The next level after 35 is 35 itself, because the ladder ends there.
        int score, reached, next;
    } cases[] = {{0, 0, 1}, {39, 0, 1}, {40, 1, 2}, {99, 1, 2}, {200, 35, 35}, {900, 35, 35}};
    for (const auto& [score, reached, next] : cases)
    {
        SetScore(score);
        EXPECT_EQ(pass.GetCurrentActLevel(), reached) << score;
        EXPECT_EQ(pass.GetNextScoreLevel(), next) << score;
    }
    // The ladder's 200 and twenty gift boxes of 100 make 2200. The score stops there, while the
    // count of collected tickets still takes the full 30.
    SetScore(2190);
    pass.IncreaseScore(30, false);
    EXPECT_EQ(pass.GetCurrentUserScore(), 2200) << "twenty gift boxes are all there is";
    EXPECT_EQ(pass.GetActivityCollectCount(), 30);
}

TEST_F(GoldenTicketTest, WhoHasReachedALevelKeepsItWhenAnUpdateRaisesTheSteps)
{
    // Level 1 needs 40: a score of 30 is lifted to it, and 50 stays.
    for (const auto& [score, kept] : {std::pair(30, 40), {50, 50}})
    {
        SetScore(score);
        pass.UpdateMainProgressLastLevel(1);
        EXPECT_EQ(pass.GetCurrentUserScore(), kept);
    }
}

TEST_F(GoldenTicketTest, ALevelBringsLessAtEachAttemptUntilTicketsAreGained)
{
    const auto attempts = [this](bool isDifficult) {
        std::vector<int> scores;
        for (int attempt = 0; attempt < 6; attempt++)
        {
            // The score is noted before it is reduced, so the first entry is what a fresh level
            // brings. It never falls below 1.
            scores.push_back(pass.GetCurrentLevelScore(isDifficult));
            pass.ReduceCurrentLevelScore(isDifficult);
        }
        return scores;
    };
    EXPECT_EQ(attempts(false), (std::vector{10, 5, 3, 1, 1, 1}));
    EXPECT_EQ(attempts(true), (std::vector{30, 15, 7, 3, 1, 1}));
    // Easy and difficult levels are counted apart. Tickets from an easy one bring back its 10 and
    // leave the difficult one at 1.
    pass.IncreaseScore(1, false);
    EXPECT_EQ(pass.GetCurrentLevelScore(false), 10);
    EXPECT_EQ(pass.GetCurrentLevelScore(true), 1);
}

TEST_F(GoldenTicketTest, APrizeIsPaidOnceAndOnlyWhenItIsDue)
{
    EXPECT_TRUE(Claim(0, Track::Free));
    EXPECT_FALSE(Claim(0, Track::Free));
    EXPECT_FALSE(Claim(1, Track::Free)) << "not reached";
    SetScore(40);
    EXPECT_TRUE(Claim(1, Track::Free));
    EXPECT_FALSE(Claim(1, Track::Paid)) << "without the pass";
    // The free prizes of levels 0 and 1 are 1 and 2 diamonds, on top of 30.
    EXPECT_EQ(OwnedDiamonds(), 33);
    Buy();
    EXPECT_TRUE(Claim(1, Track::Paid));
    EXPECT_EQ(OwnedDiamonds(), 133);
    EXPECT_EQ(user.GetItemCount(Item::Cake), 3);
}

TEST_F(GoldenTicketTest, TheSuperPassDoublesTheGoldenPrizesAndBringsItsOwnFirst)
{
    SetScore(40);
    Buy(GoldenTicketManager::SuperPackId);
    EXPECT_TRUE(Claim(1, Track::Paid) && Claim(1, Track::Free));
    // The paid 100 diamonds and 3 cakes are doubled, the free 2 diamonds aren't: 30 + 200 + 2.
    EXPECT_EQ(OwnedDiamonds(), 232);
    EXPECT_EQ(user.GetItemCount(Item::Cake), 6);

    // Starts with little energy, so that the value of 8 afterwards must come from the claim.
    user.SetCurrentThewValue(2);
    const auto first = pass.Claim(*pass.GetRewardCfgByLevel(Track::Paid, 0));
    // The super pass brings avatar 9101 in place of the 9102 in the row, and 200 tickets on top of
    // the 40. The item of this first level isn't doubled here.
    EXPECT_EQ(first->Reward().AvatarIds, std::vector{9101});
    EXPECT_EQ(user.GetItemCount(Item::ThirtySeconds), 1);
    EXPECT_EQ(pass.GetCurrentUserScore(), 240);
    EXPECT_EQ(user.GetConfigValueIntP1(Key::S_Energy), 8);
}

TEST_F(GoldenTicketTest, AnAvatarOfAnEarlierMonthIsAGiftBoxAndReportedAsOne)
{
    // The manager has to exist before the claims, or there would be nothing to count in the log.
    ZQBaseSDKManager::Instance(); // which sends the reports
    const auto reports = [] {
        const auto log = libmediation::PelmarSDK::Instance().ReadLog();
        return std::ranges::count(log, "resget", &libmediation::Analytics::Entry::event);
    };
    SetScore(200);
    Buy();
    // An avatar unlocked in December gives one report with the claim, one unlocked in the running
    // month gives two.
    for (const auto& [won, expected] : {std::pair("2025-12-20", 1), {"2026-01-02", 2}})
    {
        At(won);
        AvatarDataManager::Instance().UnlockItemById(8011);
        At("2026-01-05");
        const auto before = reports();
        EXPECT_TRUE(Claim(35, Track::Paid));
        EXPECT_EQ(reports() - before, expected) << won;
        // Takes back the claim, so the next case can claim level 35 again.
        user.GetDataBase().DeleteAll(GoldenTicketRewardConfig::GoldenTicketAwardObtainPrefix);
    }
}

TEST_F(GoldenTicketTest, TwentyGiftBoxesFollowTheLadder)
{
    const auto openAll = [this] {
        int boxes = 0;
        while (pass.ClaimGiftBox()) boxes++;
        return boxes;
    };
    // 299 tickets lie beyond the ladder's 200, which is enough for two boxes of 100, so 14
    // diamonds.
    SetScore(499);
    EXPECT_EQ(openAll(), 0) << "without the pass";
    Buy();
    EXPECT_EQ(openAll(), 2);
    EXPECT_EQ(OwnedDiamonds(), 44);
    SetScore(pass.MaxScore());
    for (const int level : {0, 1, 2, 35}) EXPECT_TRUE(Claim(level, Track::Free) && Claim(level, Track::Paid));
    // The whole ladder is claimed, but 18 of the twenty boxes are still closed.
    EXPECT_FALSE(pass.IsEverythingObtained());
    EXPECT_EQ(openAll(), 18);
    EXPECT_TRUE(pass.IsEverythingObtained());
}

TEST_F(GoldenTicketTest, AnEndedMonthPaysWhatIsLeftAndEndsThePurchase)
{
    ASSERT_TRUE(pass.IsActAvailable());
    SetScore(200);
    Buy(GoldenTicketManager::SuperPackId);
    EXPECT_TRUE(Claim(0, Track::Free));
    At("2026-02-03");
    EXPECT_FALSE(pass.IsActAvailable()) << "until it is settled";
    EXPECT_EQ(pass.MonthsSinceStart(), 1);

    // Pays the open prizes of both tracks, with the super pass's doubling: the 1 diamond claimed
    // before, 2 from the free track and 200 from the paid one, on top of 30. Avatar 8011 isn't
    // unlocked by it.
    EXPECT_TRUE(pass.SettleMonth());
    EXPECT_EQ(OwnedDiamonds(), 233);
    EXPECT_EQ(user.GetItemCount(Item::Cake), 6);
    EXPECT_EQ(user.GetItemCount(Item::ThirtySeconds), 2);
    EXPECT_FALSE(AvatarDataManager::Instance().IsAvatarUnlocked(8011));
    EXPECT_TRUE(pass.IsActAvailable());
    EXPECT_EQ(pass.CurrentActivityId(), 1002);
    // Tickets gained with the old month's prizes must not reach the new month.
    EXPECT_EQ(pass.GetCurrentUserScore(), 0);
    EXPECT_EQ(GUserData::MaxThewValue(), 5);
}

TEST_F(GoldenTicketTest, OnlyTheServersTimeEndsAMonthThatWasPaidFor)
{
    ASSERT_TRUE(pass.IsActAvailable());
    Buy();
    // With a score of 0, level 0 is the one that is due. Both its prizes are taken, so nothing is
    // owed when the month ends.
    EXPECT_TRUE(Claim(0, Track::Free) && Claim(0, Track::Paid));
    hasNetworkTime = false;
    At("2026-03-01");
    // An unsure clock may close the month for the moment but must not end the purchase; back in
    // January, the pass goes on.
    EXPECT_FALSE(pass.IsActAvailable());
    EXPECT_TRUE(pass.IsGoldenTicketPackPurchased());
    At("2026-01-06");
    EXPECT_TRUE(pass.IsActAvailable());
    hasNetworkTime = true;
    At("2026-03-01");
    EXPECT_TRUE(pass.IsActAvailable()) << "nothing is owed, so a new month begins by itself";
    EXPECT_FALSE(pass.IsGoldenTicketPackPurchased());
}

TEST_F(GoldenTicketTest, AnOrderThatIsDeliveredInTheNextMonthCountsForThatOne)
{
    ASSERT_TRUE(pass.IsActAvailable());
    SetScore(40);
    ShopDataConfig product;
    product.product_id_internal = GoldenTicketManager::SuperPackId;
    // The same delivery twice. While the time is unsure, the old month keeps its 40 tickets; once
    // it is sure, that month is ended and the order counts for February.
    for (const bool isSure : {false, true})
    {
        hasNetworkTime = isSure;
        At("2026-02-01");
        ProductFamilies::Run(&ProductFamily::afterContents, product, PayOrigin());
        EXPECT_EQ(pass.GetCurrentUserScore(), isSure ? 0 : 40);
    }
    EXPECT_TRUE(Claim(0, Track::Paid));
    // The 200 tickets of the super pass go to the new month, which started at 0.
    EXPECT_EQ(pass.GetCurrentUserScore(), 200) << "in the frame that has ended the old month";
}

TEST_F(GoldenTicketTest, WhoConfirmsTheStoresSheetAfterMidnightGetsWhatThePageShowed)
{
    ShopDataConfig product;
    product.product_id_internal = GoldenTicketManager::PackId;
    ASSERT_TRUE(pass.IsActAvailable());
    SetScore(40);
    ASSERT_EQ(pass.GetCurrentActLevel(), 1);
    // Takes the free prizes, so that nothing is owed without the pass. What keeps January open
    // after midnight is then the purchase that has been started.
    EXPECT_TRUE(Claim(0, Track::Free) && Claim(1, Track::Free));
    ProductFamilies::Run(&ProductFamily::onPurchaseStarted, product);
    At("2026-02-01 00:05");
    EXPECT_FALSE(pass.IsActAvailable()) << "the icon asks behind the sheet";
    ProductFamilies::Run(&ProductFamily::afterContents, product, PayOrigin());
    // The pass now covers January as well, but its prizes wait for the settlement: 33 diamonds
    // until then, 133 after it.
    EXPECT_EQ(OwnedDiamonds(), 33);
    EXPECT_TRUE(pass.ExsitNotObtainedAward(Tracks::Owned)) << "so the next arrival shows the month's last popup";
    EXPECT_TRUE(pass.SettleMonth());
    EXPECT_EQ(OwnedDiamonds(), 133);
    EXPECT_EQ(user.GetItemCount(Item::Cake), 3);
    EXPECT_EQ(pass.CurrentActivityId(), 1002);
    EXPECT_TRUE(pass.IsGoldenTicketPackPurchased()) << "it holds for the new month, too";
}

TEST_F(GoldenTicketTest, APurchaseBeforeTheOldMonthIsSettledIsForTheNewOne)
{
    ASSERT_TRUE(pass.IsActAvailable());
    SetScore(40);
    hasNetworkTime = false;
    At("2026-02-01");
    // Bought in February while the clock can't be trusted and January isn't settled yet.
    Buy();
    hasNetworkTime = true;
    // Restoring must not pull the purchase back to January: the month still counts as one behind,
    // and the pass outlives the settlement.
    pass.RestorePaidMonth();
    EXPECT_EQ(pass.MonthsSinceStart(), 1);
    EXPECT_TRUE(pass.SettleMonth());
    EXPECT_TRUE(pass.IsGoldenTicketPackPurchased());
    EXPECT_EQ(pass.GetCurrentUserScore(), 0);
}

TEST_F(GoldenTicketTest, AMonthThatAWrongClockHasBegunBecomesThisOne)
{
    hasNetworkTime = false;
    At("2026-09-05");
    ASSERT_TRUE(pass.IsActAvailable());
    SetScore(40);
    hasNetworkTime = true;
    At("2026-01-20");
    PopupManager::Instance().ForgetWrongClock();
    EXPECT_TRUE(pass.IsActAvailable());
    // The month begun in September is moved to January with its score, and ends with January,
    // twelve days later.
    EXPECT_EQ(pass.ScheduleRow()->GetLeftCountDownTime(), 12 * 86400);
    EXPECT_EQ(pass.GetCurrentUserScore(), 40);
}

TEST_F(GoldenTicketTest, APurchaseHoldsForItsMonthThoughAllClocksWereWrong)
{
    // Goes through what an arrival on the map does, in its order: correct a wrong clock, ask for
    // the icon, then check the schedule. The pass must be available at the end of it.
    const auto arriveOn = [&](const char* time) {
        At(time);
        PopupManager::Instance().ForgetWrongClock();
        (void)pass.IsActAvailable(); // for its icon
        ActivityStatusManager::Instance().CheckActivityStatus();
        EXPECT_TRUE(pass.IsActAvailable()) << time;
    };
    arriveOn("2026-01-05");
    Buy();
    EXPECT_TRUE(Claim(0, Track::Free) && Claim(0, Track::Paid));
    // Here the time counts as sure and is wrong all the same. A clock far behind leaves the
    // purchase in force; one far ahead hides it, and it has to return with the right date.
    for (const auto& [wrong, isKeptThen] : {std::pair("2015-01-01", true), {"2026-09-05", false}})
    {
        arriveOn(wrong);
        EXPECT_EQ(pass.IsGoldenTicketPackPurchased(), isKeptThen) << wrong;
        arriveOn("2026-01-06");
        EXPECT_TRUE(pass.IsGoldenTicketPackPurchased()) << wrong;
    }
    // The level's prizes can be claimed again, since the jumps of the clock have begun the month
    // anew.
    EXPECT_TRUE(Claim(0, Track::Free) && Claim(0, Track::Paid));
    arriveOn("2026-02-01 00:30");
    EXPECT_FALSE(pass.IsGoldenTicketPackPurchased());
    // Once February has ended the purchase, a few hours back into January don't revive it.
    arriveOn("2026-01-31 20:00");
    EXPECT_FALSE(pass.IsGoldenTicketPackPurchased()) << "a flight to the west";
}

TEST_F(GoldenTicketTest, AMonthLastsToItsLastDay)
{
    // The time left runs to the first of the next month, whatever the row's fixed count_down says.
    // February 2028 has 29 days, so from the 10th there are 20 left; an hour before the new year,
    // there is one hour.
    for (const auto& [start, left] :
         {std::pair("2026-01-20 12:00", 11.5), {"2028-02-10", 20.0}, {"2027-12-31 23:00", 1 / 24.0}})
    {
        pass.ResetAllGoldenTicketData(true);
        At(start);
        EXPECT_TRUE(pass.IsActAvailable());
        EXPECT_EQ(pass.ScheduleRow()->GetLeftCountDownTime(), std::lround(left * 86400)) << start;
    }
}
