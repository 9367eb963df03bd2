/*
 * Plays short levels with boosters and checks which of them become active, what they cost, when
 * they end and how they change serving and coins. They come from the picks passed to Open, buffs
 * recorded by WinFromAd, unlimited or timed ones held in GUserData, and the items handed over at a
 * continue. The first three have to be arranged before the level starts, because the start
 * collects them; the tests then compare Active() with the stock and the icons.
 */
#include "config/Enum_CD0_GConfig_data.h"
#include "level/engine/items/ItemsTest.h"
#include "level/engine/items/ZQ_FightUserData.h"
#include "map/MapTables.h"
#include "player/Enum_DailyTaskConfig_TaskType.h"

namespace
{
class BoostersTest : public ItemsTest
{
protected:
    using Items = std::vector<Item>;

    Items Active() const
    {
        Items active;
        for (const ZQ_FightUsingItemData& entry : Data().Boosters().ItemUsingList()) active.push_back(entry.item);
        return active;
    }
    // The place 9, 1, 1 must match the level that is opened, or the start would not find the buff.
    static void WinFromAd(Item buff) { ZQ_FightUserData::Instance().AddUserFightLevelItem({}, 9, 1, 1, buff, 30); }
};

TEST_F(BoostersTest, AreSpentOnceAtTheStartUnlessUnlimited)
{
    std::vector<Enum_DailyTaskConfig_TaskType> tasks;
    Replace(PlayerHooks::countForTask, [&](auto task, int) { tasks.push_back(task); });
    GUserData::Instance().AddItemUnlimited(Item::InstantCook, 600);
    WinFromAd(Item::UltraCookerTimed);
    WinFromAd(Item::AutoServingTimed);
    // UltraCooker is picked twice and also won from an ad, yet it is active once and costs one of
    // five. InstantCook costs nothing, because the unlimited one takes its place.
    Open({.boosters = {Item::UltraCooker, Item::InstantCook, Item::UltraCooker}});
    EXPECT_EQ(Active(), (Items{Item::UltraCooker, Item::InstantCookUnlimited, Item::AutoServingTimed}));
    EXPECT_EQ(Stock(Item::UltraCooker), 4);
    EXPECT_EQ(Stock(Item::InstantCook), 5);
    EXPECT_EQ(tasks, std::vector{Enum_DailyTaskConfig_TaskType::UltraCookerUses});
    EXPECT_FALSE(Data().Boosters().IsSelectUsingItem(Item::AutoServing));

    Run(3);
    EXPECT_TRUE(Hud("UseItemGroup/icon3/ani/unlimited").IsActive());
    EXPECT_FALSE(Hud("UseItemGroup/icon2").IsActive());
    // Icons belong to a kind, but their positions follow the order of arrival, so the third active
    // booster stands at -140 although its icon is the fourth.
    EXPECT_EQ(Hud("UseItemGroup/icon4").At().x, -140);
    // The unlimited InstantCook still has most of its 600 seconds, but it joins only a run that
    // picks it.
    Open();
    EXPECT_EQ(Active(), Items{}) << "an ad's buff is for one run, also if its kind was there already";
}

TEST_F(BoostersTest, AFailedStartCostsNone)
{
    WinFromAd(Item::AutoServingTimed);
    Write(Folder + "GameLv.prefab", "<node/>");
    Build({.boosters = {Item::UltraCooker}});
    EXPECT_EQ(level.FightState(), ZQ_FightState::ErrorLoadData);
    EXPECT_EQ(Stock(Item::UltraCooker), 5);
    EXPECT_EQ(ZQ_FightUserData::Instance().GetUserFightLevelItems({}, 9, 1, 1).size(), 1u);
    logged.clear();
}

TEST_F(BoostersTest, HeldBuffsAreUsedUpOnTheBlueLevelOnly)
{
    LoadMapTables();
    MapDataManager::Instance().JumpToLevle(LevelPlace(), {.updateCurrentWorldInfo = true});
    GUserData::Instance().AddItemBuf(Item::InstantCookTimed, 25);
    // Level 2 has to come first, because level 1 takes all 25 seconds at once and leaves 25 - 25 =
    // 0 for a later run.
    for (const auto& [lv, seconds] : {std::pair{2, 0}, {1, 25}})
    {
        level.StartFight({.level = lv});
        Run(6);
        EXPECT_EQ(Data().Boosters().GetUsingItemBufSeconds(Item::InstantCook), seconds);
        EXPECT_EQ(GUserData::Instance().GetItemBufSeconds(Item::InstantCookTimed), 25 - seconds);
    }
}

TEST_F(BoostersTest, ATimedOneRunsOutDuringPlayOnlyAndFreesItsPlace)
{
    WinFromAd(Item::UltraCookerTimed);
    Open({.boosters = {Item::AutoServing}});
    Run(16.7);
    EXPECT_NEAR(Hud("UseItemGroup/icon1/ani/TimeLimit/Slider/Mask").Size().x, 100, 5);
    // The 16 paused seconds must not count. Without them 16.7 + 14 = 30.7 seconds have passed and
    // the buff of 30 is still active, since its time starts with play and not with the intro; 2
    // more end it.
    level.OnGuideTriggerPause();
    Run(16);
    level.OnGuideTriggerContinue();
    Run(14);
    EXPECT_TRUE(Data().IsUsingItem(Item::UltraCooker));
    Run(2);
    EXPECT_EQ(Active(), Items{Item::AutoServing});
    EXPECT_FALSE(Hud("UseItemGroup/icon1").IsActive());

    // AutoServing keeps the middle position. DoubleProfit therefore gets the freed one at 0 and
    // InstantCook the next free one at -140.
    level.OnTriggerContinue({Item::DoubleProfit, Item::InstantCook});
    EXPECT_EQ(Hud("UseItemGroup/icon2").At().x, 0);
    EXPECT_EQ(Hud("UseItemGroup/icon3").At().x, -140);
}

TEST_F(BoostersTest, LeaveTheFoodToThePlayerDuringALesson)
{
    bool isLessonShown = true;
    Replace(LevelHooks::isLessonShown, [&] { return isLessonShown; });
    WriteSeated({"1,40,1004"});
    Open({.boosters = {Item::AutoServing}});
    Run(3);
    EXPECT_EQ(Data().CurrentTargetValue(), 0);
    isLessonShown = false;
    Run(3);
    EXPECT_EQ(Data().CurrentTargetValue(), 10);
}

TEST_F(BoostersTest, FoodThatHasServedItselfCannotBurn)
{
    bool isLessonShown = true;
    Replace(LevelHooks::isLessonShown, [&] { return isLessonShown; });
    WriteRows("CF4", R"({"id":1001}, {"id":1002,"s":1,"us":1,"p1":10,"d":1003}, {"id":1003,"t":1}, {"id":1004})");
    WriteSeated({"1,40,1002"});
    Open({.boosters = {Item::AutoServing}});
    Do("10, +3");
    isLessonShown = false;
    // A single long update covers both the serving and the time in which 1002 would turn into
    // 1003, so the result depends on serving being handled before burning.
    Slot(20).OnUpdate(/*seconds=*/60);
    EXPECT_EQ(On(20), "1002 -");
}

TEST_F(BoostersTest, DoubleProfitDoublesACombosCoinsToo)
{
    WriteSeated({"1,40,1004,1004,1008"});
    Open({.boosters = {Item::DoubleProfit}});
    Do("+1.2, 30, 30.2, 70, +1");
    // The combo is stored undoubled. The dishes earn 10 + 10 + 5 = 25, and doubling is applied to
    // the sum: 2 * 35 = 70.
    EXPECT_EQ(Data().GetProgress().CoinCombo, 10);
    EXPECT_EQ(Data().CurrentTargetValue(), 2 * (25 + 10));
}

TEST_F(BoostersTest, AContinueReplacesTimedOnesAndDoublesTheCoinsOnce)
{
    WinFromAd(Item::InstantCookTimed);
    WriteSeated({"1,40,1004"});
    Open({.boosters = {Item::AutoServing, Item::UltraCookerUnlimited}});
    Run(3);
    ASSERT_EQ(Data().CurrentTargetValue(), 10) << "served by itself";

    // The second pass must change nothing: coins go from 10 to 20 and not on to 40, and no item is
    // spent again. UltraCooker is skipped because its unlimited form is active.
    for (int twice = 0; twice < 2; twice++)
        level.OnTriggerContinue({Item::InstantCook, Item::UltraCooker, Item::AutoServing, Item::DoubleProfit});
    EXPECT_EQ(Active(), (Items{Item::AutoServing, Item::UltraCookerUnlimited, Item::InstantCook, Item::DoubleProfit}));
    for (const Item spent : {Item::InstantCook, Item::AutoServing, Item::DoubleProfit}) EXPECT_EQ(Stock(spent), 4);
    EXPECT_EQ(Stock(Item::UltraCooker), 5);
    EXPECT_EQ(Data().CurrentTargetValue(), 20);
    EXPECT_TRUE(Hud("topbar/ani/ProgressBarG/iconAni/price_2").IsActive());
    Run(31);
    EXPECT_TRUE(Data().IsUsingItem(Item::InstantCook)) << "it no longer runs out";

    Open({.boosters = {Item::DoubleProfitUnlimited}});
    level.OnTriggerContinue({Item::DoubleProfit});
    EXPECT_EQ(Active(), (Items{Item::DoubleProfitUnlimited, Item::DoubleProfit})) << "only these run side by side";
}
} // namespace
