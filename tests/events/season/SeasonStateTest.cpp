/*
 * Tests the stored state of a season without its map: stars, score, gifts, decorations, hen,
 * harvest, wheel and packs. Stars won pay for decorations, stars spent become score, and score
 * opens gifts, while the harvest earns the points that the wheel costs. The parts are shared
 * managers over saved data, so the steps of a test build on each other until ResetData clears
 * them. The tests set the clock, as much of this state depends on the hour or the day.
 */
#include "config/Enum_CD0_GConfig_data.h"
#include "events/season/decoration/DecorationManager.h"
#include "events/season/state/SeasonActivityDataManager.h"
#include "events/season/state/SeasonHarvest.h"
#include "events/season/state/SeasonHen.h"
#include "events/season/state/SeasonWheel.h"
#include "popups/schedule/ScheduleTest.h"
#include "shop/products/ShopDataManager.h"

#include <set>

namespace
{
class SeasonStateTest : public ScheduleFixture
{
protected:
    SeasonStateTest()
    {
        Load("PopupDataConfig", R"({"id":1,"resourceName":"Fair","availableDate":"20260101","expireDate":"20260131"})");
        Load("SeasonActivityRewardConfig", R"(
            {"id":1,"index":1,"score":5,"activityName":"Fair","diamond_string":"7"},
            {"id":2,"index":2,"score":30,"activityName":"Fair","props":"109101_2"},
            {"id":3,"index":1,"score":2,"activityName":"Market"})");
        // The first row of a place is its cleaning, and later rows are the decorations to choose
        // from. The priorities differ from the order of the rows, so the tests can tell which of
        // the two sorts the offers.
        Load("DecorationConfig", R"(
            {"id":700,"decorateTypeID":7,"decorateType":"gate","activityName":"Fair","costStar":1,"priority":1},
            {"id":701,"decorateTypeID":7,"decorateType":"gate","activityName":"Fair","costStar":2,"priority":3,"ref_role":"clown"},
            {"id":702,"decorateTypeID":7,"decorateType":"gate","activityName":"Fair","costStar":2,"priority":2},
            {"id":801,"decorateTypeID":8,"decorateType":"tent","activityName":"Fair","costStar":3,"priority":9},
            {"id":900,"decorateTypeID":9,"decorateType":"swing","activityName":"Fair","priority":4,"ref_decorationId":701})");
        // Level 1 has two equal slots and then a single one that raises the level; levels 2 and 3
        // have one slot each.
        Load("SeasonWheelConfig", R"(
            {"id":1,"wheelLevel":1,"phase":1,"diamond_string":"10","probability":50},
            {"id":2,"wheelLevel":1,"phase":1,"diamond_string":"11","probability":50},
            {"id":3,"wheelLevel":1,"phase":2,"diamond_string":"20","props":"109101_9","upgrade":true,"probability":1},
            {"id":4,"wheelLevel":2,"phase":1,"diamond_string":"30","probability":1},
            {"id":5,"wheelLevel":3,"phase":1,"diamond_string":"40","probability":1})");
        Load("ShopDataConfig", R"(
            {"id":1200058,"is_consume_product":true,"PurchaseRefreshType":2006,"discount":20,"product_id_internal":"com.velkomarun.holidayoffer1.299"},
            {"id":1200059,"is_consume_product":true,"PurchaseRefreshType":2006,"discount":50,"product_id_internal":"com.velkomarun.holidayoffer3.599"},
            {"id":1200060,"is_consume_product":true,"PurchaseRefreshType":2006,"product_id_internal":"com.velkomarun.holidayoffer2.1299"})");
        TheSeason().SetCurrentSeasonActivityName("Fair");
    }

    static std::string OnOffer()
    {
        std::string ids;
        for (const DecorationConfig* task : TheSpots().GetCurrentAvailableDecorations("Fair"))
            ids += std::to_string(task->id) + " ";
        return ids;
    }
    static const DecorationConfig& Task(int id) { return *TheSpots().GetDecorationConfigById(id); }
    static DecorationManager& TheSpots() { return DecorationManager::Instance(); }
    // "2 stars, 13 score"
    static std::string Progress()
    {
        return Format("{0} stars, {1} score", TheSeason().GetCurrentUserStar(), TheSeason().GetCurrentUserScore());
    }
};

TEST_F(SeasonStateTest, WonLevelsBringStarsOrScoreAndLeadToTheEndlessLevels)
{
    // Winning stars adds no score here, but spending them does: 10 given directly and 3 for the
    // stars paid make 13.
    TheSeason().IncreaseCurrentUserStar(5);
    TheSeason().IncreaseCurrentUserScore(10);
    TheSeason().IncreaseCurrentUserStar(-3);
    EXPECT_EQ(Progress(), "2 stars, 13 score");
    EXPECT_FALSE(TheSeason().NeedCollectAnimation());

    struct
    {
        int won, next;
        bool isEndless;
    } const cases[] = {{0, 1, false}, {29, 30, false}, {30, 1, true}, {60, 31, true}};
    // The next level follows from the stars won. After 30 the endless levels begin and the count
    // starts over, so 60 wins lead to 60 - 30 + 1 = 31.
    for (const auto& [won, next, isEndless] : cases)
    {
        // This clears the count of won levels too, or the cases would add up.
        TheSeason().ClearUserScore();
        TheSeason().IncreaseCurrentUserStar(won);
        EXPECT_EQ(TheSeason().GetUserFightLevel(), next) << won;
        EXPECT_EQ(TheSeason().IsEndlessMode(), isEndless) << won;
    }

    TheSeason().SetCurrentSeasonActivityName("Market");
    TheSeason().ClearUserScore();
    // The Market has no decorations to spend stars on, so each star turns into score. The third
    // brings it to 3, past the only gift at 2, and the animation counts no further than 2.
    for (int level = 0; level < 3; level++)
    {
        TheSeason().IncreaseCurrentUserStar(1);
        if (TheSeason().ExsitNotObtainedAward()) TheSeason().Claim(*TheSeason().GetRewardConfigs().at(0));
    }
    EXPECT_EQ(Progress(), "0 stars, 3 score");
    EXPECT_EQ(TheSeason().ActivityCollectAnimationScore(), 2) << "nothing is left to count up for";
}

TEST_F(SeasonStateTest, AGiftIsPaidOnceAndOnlyWhenItsScoreIsReached)
{
    const SeasonActivityRewardConfig& gift = *TheSeason().GetRewardConfigs().at(0);
    EXPECT_FALSE(TheSeason().Claim(gift));
    TheSeason().IncreaseCurrentUserScore(5);
    EXPECT_TRUE(TheSeason().Claim(gift));
    EXPECT_FALSE(TheSeason().Claim(gift));
    EXPECT_EQ(OwnedDiamonds(), 30 + 7);
    EXPECT_FALSE(TheSeason().ExsitNotObtainedAward());
    EXPECT_FALSE(TheSeason().IsAllAwardObtained());

    // Gift 2 is marked although the score is 5 of its 30, so the mark can't come from this season
    // and has to go. Gift 1 keeps its mark and can't be claimed again.
    TheSeason().GetRewardConfigs().at(1)->SetAwardObtained(true); // a year ago
    TheSeason().ForgetEarlierGifts();
    EXPECT_EQ(TheSeason().GetObtainedReward(), 1);
    EXPECT_FALSE(TheSeason().Claim(gift));
}

TEST_F(SeasonStateTest, ASpotIsCleanedAndThenTakesOneDecoration)
{
    // The gate offers its cleaning alone, and its decorations wait for that. The swing is held
    // back by its reference to 701.
    EXPECT_EQ(OnOffer(), "700 801 ");
    EXPECT_FALSE(TheSpots().CanShowMapRoleItem("Fair", "clown"));
    EXPECT_FALSE(TheSeason().Decorate(Task(700))) << "without a star";

    TheSeason().IncreaseCurrentUserStar(4);
    EXPECT_TRUE(TheSeason().Decorate(Task(700)));
    // There are 3 stars left, so what refuses this is that the place is clean already.
    EXPECT_FALSE(TheSeason().Decorate(Task(700)));
    EXPECT_EQ(OnOffer(), "702 701 801 ");
    EXPECT_TRUE(TheSeason().Decorate(Task(702)));
    // Of 4 stars, 1 went to the cleaning and 2 to the decoration, which makes 3 score.
    EXPECT_EQ(Progress(), "1 stars, 3 score");
    EXPECT_EQ(OnOffer(), "900 801 ") << "any decoration of the gate opens the swing";
    // Row 701 names the clown and 702 was chosen, so a decorated place is enough to bring him.
    EXPECT_TRUE(TheSpots().CanShowMapRoleItem("Fair", "clown"));
    EXPECT_EQ(Content("decoration_record_data.ndb"), "Fair_7_是否已经清理过=true Fair_7_选中的装饰品id=702");
}

// A pack may be paid long after it was bought.
TEST_F(SeasonStateTest, PointsBecomeDiamondsWhereTheyAreWorthNothing)
{
    struct
    {
        const char* what;
        const char* day;
        const char* entered;
        int diamonds;
    } const cases[] = {
        {"while it runs", "2026-01-20", "20260110120000", 0},
        {"before the first visit, which starts clean", "2026-01-20", "", 20},
        {"before last year's season is settled", "2026-01-20", "20250110120000", 20},
        {"after the end", "2026-02-02", "20260110120000", 20},
    };
    // The points keep their use only in a running season that the player has entered this year.
    // Otherwise 5 points make a diamond, so 100 give 20.
    for (const auto& [what, day, entered, diamonds] : cases)
    {
        At(day);
        user.GetDataBase().WriteString("KEY_RANKING_REAL_OPEN_TIME", entered);
        Run(0); // the answer is cached for the frame
        TheSeason().SetCanShowDoublePack(*entered != 0);
        EXPECT_EQ(CommomRewardData::BuildRewardData({.seasonPlacementScore = 100}).diamond, diamonds) << what;
    }
}

TEST_F(SeasonStateTest, ARestoredSaveReplacesTheDecorationsAndADamagedOneDoesNot)
{
    TheSpots().CleanDecoration("Fair", 7);
    // The copy is taken between the two changes: it holds the cleaning but not 701, which shows
    // later whether it was loaded.
    const std::vector<std::uint8_t> cleaned = TheSpots().GetDataBase().GetBytes();
    TheSpots().UpdateDecorationRecord("Fair", 7, 701);

    // A save cut off after 100 bytes has to be refused before anything is replaced, so 701 is
    // still there afterwards.
    EXPECT_FALSE(TheSpots().WriteFileFromMemory(std::span(cleaned).first(100)));
    EXPECT_EQ(TheSpots().GetDecorationRecord("Fair", 7), (DecoData{701, true}));
    EXPECT_TRUE(TheSpots().WriteFileFromMemory(cleaned));
    EXPECT_EQ(TheSpots().GetDecorationRecord("Fair", 7), (DecoData{0, true}));
}

TEST_F(SeasonStateTest, TheHenLaysThreeEggsADay)
{
    // The first egg of a day takes 3 hours and each later one 4, which gives 09:00, 13:00 and
    // 17:00. At 21:00 the wait is over again, but the three of the day are used up.
    At("2026-01-05 06:00");
    EXPECT_EQ(TheHen().GetHenEggCDSeconds(), 10800);
    Wait(10799);
    EXPECT_FALSE(TheHen().CollectHenEgg());
    for (int egg = 1; egg <= 3; egg++)
    {
        Wait(egg == 1 ? 1 : 14400);
        EXPECT_TRUE(TheHen().CollectHenEgg()) << egg;
        EXPECT_EQ(TheHen().GetHenEggCDSeconds(), 14400);
    }
    Wait(14400);
    EXPECT_FALSE(TheHen().CollectHenEgg());
    At("2026-01-06");
    EXPECT_EQ(TheHen().GetHenCollectCount(), 0);
    EXPECT_EQ(TheHen().GetHenEggCDSeconds(), 10800);

    At("2026-01-06 12:00");
    TheHen().MarkHenEggReady();
    EXPECT_TRUE(TheHen().CollectHenEgg());
    // The next egg was due at 16:00, which from 09:00 would be 7 hours or 25200 seconds. The wait
    // is held to its full length of 4 hours.
    At("2026-01-06 09:00");
    EXPECT_EQ(TheHen().GetHenEggCDSeconds(), 14400) << "a clock that was set back doesn't add to the wait";
}

TEST_F(SeasonStateTest, AnEggHoldsADiamondOrTwoOrCoins)
{
    // The set keeps one of each kind, so the 200 draws must show all three and nothing else, such
    // as coins together with a diamond.
    std::set<std::pair<int, int>> eggs;
    for (int i = 0; i < 200; i++)
    {
        const CommomRewardData egg = SeasonHen::GenerateHenEggReward();
        eggs.emplace(egg.coin, egg.diamond);
    }
    EXPECT_EQ(eggs, (std::set<std::pair<int, int>>{{0, 1}, {0, 2}, {100, 0}}));
}

TEST_F(SeasonStateTest, AnHourBringsIncomeAndASingleUnitWaits)
{
    EXPECT_EQ(TheHarvest().GetSecondsUntilNextPlacement(), 0);
    TheHarvest().InitPlacementBaseTimestamp();
    struct
    {
        // At 3600 seconds a harvest is ready and the countdown already runs towards the next hour.
        int elapsed, left, level;
    } const cases[] = {{30, 3570, 0}, {31, 3569, 1}, {1801, 1799, 2}, {3599, 1, 2}, {3600, 3600, 3}};
    for (const auto& [elapsed, left, level] : cases)
    {
        // Each case goes back to the start of the hour, so the waits don't add up.
        At("2026-01-05 10:00");
        Wait(elapsed);
        EXPECT_EQ(TheHarvest().GetSecondsUntilNextPlacement(), left) << elapsed;
        EXPECT_EQ(TheHarvest().GetCurrentPlacementLevel(), level) << elapsed;
    }
    // Ten hours have passed, yet a single harvest is waiting, so the second call gets nothing and
    // the score is 5.
    At("2026-01-05 20:00");
    EXPECT_TRUE(TheHarvest().CollectPlacement());
    EXPECT_FALSE(TheHarvest().CollectPlacement());
    EXPECT_EQ(TheHarvest().GetCurrentPlacementScore(), 5);

    // The last harvest now lies 8 hours ahead. Counting from it would mean a wait of 9 hours;
    // instead a full hour runs from the present.
    At("2026-01-05 12:00"); // the clock was hours ahead
    EXPECT_EQ(TheHarvest().GetSecondsUntilNextPlacement(), 3600);
    At("2026-01-05 13:00");
    EXPECT_TRUE(TheHarvest().HasPendingPlacement());
    Clock::SetSecondsAheadOfUtc(Clock::SecondsAheadOfUtc() - 3600);
    EXPECT_TRUE(TheHarvest().HasPendingPlacement()) << "the end of summer time takes nothing back";

    TheHarvest().IncreaseCurrentPlacementScore(-500);
    EXPECT_EQ(TheHarvest().GetCurrentPlacementScore(), 0);
}

TEST_F(SeasonStateTest, TheWheelGivesEachSlotOnceAndItsBallRaisesTheLevel)
{
    const auto wheel = [] {
        return Format("{0}-{1}", TheSeasonWheel().GetWheelLevel(), TheSeasonWheel().GetWheelPhase());
    };
    // The sum covers three spins at 100 on level 1 and one at 220 on level 2, and leaves 329 of
    // the 330 that level 3 costs.
    TheHarvest().IncreaseCurrentPlacementScore(100 + 100 + 100 + 220 + 329);
    TheSeasonWheel().SetWheelSlotOrder({3, 2, 1});
    for (int spin = 0; spin < 2; spin++)
    {
        // Slots that have been claimed aren't drawn again, so two spins bring both 10 and 11
        // diamonds, in either order.
        const SeasonWheelConfig* slot = TheSeasonWheel().DrawWheelReward(1, 1);
        ASSERT_TRUE(slot);
        EXPECT_TRUE(TheSeasonWheel().ClaimWheel(*slot));
        EXPECT_FALSE(TheSeasonWheel().ClaimWheel(*slot));
        // The phase changes only when its slots are used up, which is after the second spin.
        TheSeasonWheel().AdvanceWheel();
    }
    EXPECT_EQ(wheel(), "1-2");
    EXPECT_EQ(TheSeasonWheel().GetWheelSlotOrder(), (std::vector{3, 2, 1}));

    const int boosters = user.GetItemCount(Item::UltraCooker);
    // Claiming the slot with the upgrade raises the level without a call of AdvanceWheel, and
    // drops the slot order of the old level.
    EXPECT_TRUE(TheSeasonWheel().ClaimWheel(*TheSeasonWheel().DrawWheelReward(1, 2)));
    EXPECT_EQ(user.GetItemCount(Item::UltraCooker), boosters) << "the ball pays its diamonds alone";
    EXPECT_EQ(wheel(), "2-1");
    EXPECT_TRUE(TheSeasonWheel().GetWheelSlotOrder().empty());

    EXPECT_TRUE(TheSeasonWheel().ClaimWheel(*TheSeasonWheel().DrawWheelReward(2, 1)));
    TheSeasonWheel().AdvanceWheel();
    EXPECT_EQ(wheel(), "3-1");
    EXPECT_FALSE(TheSeasonWheel().ClaimWheel(*TheSeasonWheel().DrawWheelReward(3, 1))) << "a point is missing";
    EXPECT_EQ(TheHarvest().GetCurrentPlacementScore(), 329);
    // 329 + 1 + 5000 less the price of 330 leaves 5000 points, which become 1000 diamonds at 5 to
    // 1.
    TheHarvest().IncreaseCurrentPlacementScore(1 + 5000);
    const auto last = TheSeasonWheel().ClaimWheel(*TheSeasonWheel().DrawWheelReward(3, 1));
    EXPECT_TRUE(TheSeasonWheel().IsWheelCompleted());
    EXPECT_EQ(last->Reward().diamond, 40 + 1000) << "what is left could buy nothing more";
    EXPECT_EQ(TheHarvest().GetCurrentPlacementScore(), 0);
    EXPECT_EQ(OwnedDiamonds(), 30 + 10 + 11 + 20 + 30 + 40 + 1000);
}

TEST_F(SeasonStateTest, ThePacksOnOfferAreChosenOnceASeason)
{
    const auto packs = [] {
        std::string ids;
        for (const ShopDataConfig* pack : TheSeason().GetDisplayedDoublePacks()) ids += std::to_string(pack->id) + " ";
        return ids;
    };
    EXPECT_EQ(packs(), "1200059 1200058 ");
    // A recent purchase leads to the other offer, as the end of the test shows. The choice made by
    // the first call must stand until ResetData.
    user.UpdateLastPurchaseTime(Time("2026-01-05"));
    EXPECT_EQ(packs(), "1200059 1200058 ");
    for (const ShopDataConfig* pack : TheSeason().GetDisplayedDoublePacks())
        pack->Purchase(/*needProcessRemoveAds=*/false);
    EXPECT_TRUE(TheSeason().IsDoublePackPurchased());

    TheSeason().ResetData();
    // This is 6 days and 23 hours after the purchase time set above, which still counts as recent.
    At("2026-01-11 23:00");
    EXPECT_EQ(packs(), "1200060 ");
}

TEST_F(SeasonStateTest, TheNextSeasonStartsClean)
{
    TheSeason().ResetData(); // which leaves marks of its own on the products
    const std::string newcomer = Content();
    // State that stays at its start value can't show that ResetData clears it, so these lines move
    // it away first. New saved state needs a line here too.
    TheSeason().IncreaseCurrentUserStar(30);
    TheSeason().Decorate(Task(700));
    TheSeason().IncreaseCurrentUserScore(30);
    for (const SeasonActivityRewardConfig* gift : TheSeason().GetRewardConfigs()) gift->SetAwardObtained(true);
    TheSeason().SetCurrentPhase(2);
    TheSeason().SetSeasonActivityPopupDisplayed(true);
    TheSeason().SetSeasonChatCompleted(true);
    TheSeason().SetCanShowDoublePack(true);
    TheSeason().SetShowHighPricePack(true);
    TheHarvest().InitPlacementBaseTimestamp();
    TheHarvest().IncreaseCurrentPlacementScore(500);
    TheHarvest().SetPlacementScoreConsumed();
    TheHen().GetHenCollectCount();
    TheSeasonWheel().GetWheelConfigs()[0].SetAwardObtained(true);
    TheSeasonWheel().SetWheelLevel(2);
    TheSeasonWheel().SetWheelPhase(2);
    TheSeasonWheel().SetWheelSlotOrder({1, 2});

    TheSeason().ResetData();
    EXPECT_EQ(Content(), newcomer);
    EXPECT_EQ(Content("decoration_record_data.ndb"), "");
}

TEST_F(SeasonStateTest, TheSeasonIsFoundWhateverThePlayersLevel)
{
    // With 0 stars on each level the seasons' availableLevel isn't met, so the dates alone can
    // pick the season.
    Replace(PlayerHooks::levelStars, [](int, int, int) { return 0; });
    Load("PopupDataConfig", R"(
        {"id":1,"resourceName":"Season_Trailer","availableLevel":"1-1-1-0"},
        {"id":2,"resourceName":"Season_Fair","availableLevel":"1-3-14-1","availableDate":"20260101","expireDate":"20260131"},
        {"id":3,"resourceName":"Season_Market","availableLevel":"1-3-14-1","availableDate":"20260201","expireDate":"20260228"})");
    // The trailer's row has no dates but must not pass for a season, so December gives an empty
    // name. The Fair still counts in the last minute of its expire date.
    for (const auto& [date, season] :
         {std::pair("2025-12-31", ""), {"2026-01-31 23:59", "Season_Fair"}, {"2026-02-01", "Season_Market"}})
    {
        At(date);
        EXPECT_EQ(TheSeason().GetActiveSeasonNameIgnoreLevel(), season) << date;
    }
    EXPECT_TRUE(TheSeason().IsTrailerMode());
}
} // namespace
