/*
 * Breaks the lose conditions of a level and checks when the player is offered a way to go on, and
 * what accepting or refusing does. The constructor routes the offers to Show, which records them;
 * a test answers later through useItem or giveUp of the recorded entry and then reads the fight
 * state.
 */
#include "engine/time/Clock.h"
#include "level/engine/items/ItemsTest.h"

namespace
{
class LoseConditionsTest : public ItemsTest
{
protected:
    using Condition = Enum_CF2_1_lc;

    LoseConditionsTest() { Replace(LevelHooks::conditionOffers, std::bind_front(&LoseConditionsTest::Show, this)); }

    // The offer is recorded before the delay, so a test sees it at once. The result says whether
    // the offer could be opened, and canShow is read only after the half second.
    Task<bool> Show(BrokenCondition broken)
    {
        offers.push_back(broken);
        co_await Delay(500);
        co_return canShow;
    }

    std::vector<BrokenCondition> offers;
    bool canShow = true;
};

TEST_F(LoseConditionsTest, EachOfTheSevenForbidsItsOwnMistakes)
{
    // The entry for lc is at lc - 1. The values are no bit mask: 3 is Trash alone, and the pairs
    // start at 4.
    const std::vector<Condition> forbidden[] = {{Condition::Angry},
                                                {Condition::Burnt},
                                                {Condition::Trash},
                                                {Condition::Angry, Condition::Burnt},
                                                {Condition::Angry, Condition::Trash},
                                                {Condition::Burnt, Condition::Trash},
                                                {Condition::Angry, Condition::Burnt, Condition::Trash}};
    WriteSeated({"1,40,1006"});
    // This first start only serves to get a valid level row, which is then copied and changed for
    // each condition.
    Open();
    CF2_1 row = Data().LevelCfg();
    for (int lc = 1; lc <= 7; lc++)
    {
        row.lc_Real = static_cast<Condition>(lc);
        Open({.level = row});
        ZQ_Food& food = *Slot(30).GetFood();
        std::vector<Condition> offered;
        // Each offer has to be answered before the next mistake, because an open one holds the
        // level. The list is emptied before the answers are given, so no offer is counted twice.
        const auto goOn = [&] {
            for (const BrokenCondition& offer : std::exchange(offers, {}))
                offered.push_back(offer.type), offer.useItem(false, 0);
        };
        level.OnTriggerCondition_Angry(Guest(0));
        goOn();
        level.OnTriggerCondition_Burnt(food);
        goOn();
        level.OnTriggerCondition_Trash(food);
        goOn();
        EXPECT_EQ(offered, forbidden[lc - 1]) << lc;
        EXPECT_EQ(Data().GetProgress().RetryCount, std::ssize(offered));
    }
}

TEST_F(LoseConditionsTest, OneOfferHoldsTheLevelAndTakingItUndoesTheDamage)
{
    WriteSeated({"1,20,1006", "2,9,1006"});
    WriteRules(R"(,"lc":7)");
    Open();
    Do("10, +8");
    // The food has burnt by now and its offer is open, so the angry guest adds no second one.
    // Accepting still repairs both: the food is 1002 again and the guest's patience is back near
    // 40.
    level.OnTriggerCondition_Angry(Guest(1));
    Run(3);
    ASSERT_EQ(offers.size(), 1u);
    EXPECT_EQ(offers[0].food, Slot(20).GetFood());
    EXPECT_EQ(level.FightState(), ZQ_FightState::Pause) << "although no dialog is open";

    offers[0].useItem(/*watchAd=*/false, 50);
    offers[0].giveUp(); // too late
    Run(0.1);
    EXPECT_EQ(level.FightState(), ZQ_FightState::Start);
    EXPECT_EQ(On(20), "1002 -");
    EXPECT_NEAR(Guest(1).Patience(), 40, 0.5);
    EXPECT_TRUE(Hud("UICanvasUseItemTip").IsActive());

    // Setting the clock back an hour shows that the tip and the burning follow the time played and
    // not the wall clock.
    Clock::SetWallClock(Clock::WallClock() - 3600);
    Run(6);
    EXPECT_FALSE(Hud("UICanvasUseItemTip").IsActive());
    ASSERT_EQ(offers.size(), 2u) << "it burns again, whatever the clock says";
    offers[1].giveUp();
    EXPECT_EQ(level.FightState(), ZQ_FightState::WaitQuit);
    EXPECT_EQ(level.LoseConditionType(), Condition::Burnt);
}

TEST_F(LoseConditionsTest, TheOfferWaitsForATutorialAndGivesUpWhenItCannotOpen)
{
    Action<> explained;
    Replace(LevelHooks::explainCondition,
            [&](const BrokenCondition&, Action<> complete) { return explained = complete, true; });
    canShow = false;
    WriteRules(R"(,"lc":3)");
    Open();
    Do("10, +8, 20, 20, +2");
    EXPECT_EQ(On(20), "1003 -") << "the tutorial points at it";
    EXPECT_TRUE(offers.empty());

    explained();
    // One second is enough for the half second in Show, whose false then counts as giving up.
    Run(1);
    EXPECT_EQ(On(20), "- -");
    EXPECT_EQ(level.FightState(), ZQ_FightState::WaitQuit);
    EXPECT_EQ(level.LoseConditionType(), Condition::Trash);
}
} // namespace
