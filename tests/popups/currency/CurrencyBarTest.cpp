/*
 * Checks what the currency bar shows and when: shortened amounts, coins by world, frozen numbers,
 * stacked display states, countdowns, taps and the heart that breaks when energy is lost. The
 * tests change the player's data or raise an event, let time pass with Run and read back the
 * visible texts. Freezes, owed amounts, display states and the touch lock are guards that act for
 * as long as they live, so the inner braces of a test are part of its steps.
 */
#include "CurrencyTest.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "player/stores/GUserGuideData.h"
#include "popups/currency/CurrencyIcons.h"
#include "ui/binding/ZQUIButton.h"

using CurrencyBarTest = CurrencyTest;

TEST(CurrencyNumbers, LargeAmountsAreShortened)
{
    using enum CurrencyType;
    // Amounts are cut, not rounded, so 1'999'999 diamonds read 1m. Diamonds shorten from 10'000
    // and coins from a million, stars not even at two million, and a negative amount reads 0.
    const std::tuple<CurrencyType, int, const char*> cases[] = {
        {DIAMOND, 9'999, "9999"},    {DIAMOND, 10'000, "10k"},       {DIAMOND, 999'999, "999k"},
        {DIAMOND, 1'999'999, "1m"},  {DIAMOND, 999'999'999, "999m"}, {DIAMOND, 1'000'000'000, "1b"},
        {COIN, 999'999, "999999"},   {COIN, 1'000'000, "1m"},        {COIN, -3, "0"},
        {STAR, 2'000'000, "2000000"}};
    for (const auto& [type, value, text] : cases) EXPECT_EQ(CurrencyBar::ParseCurrencyValueString(type, value), text);
}

TEST_F(CurrencyBarTest, FollowsEventsAtOnceAndOtherWritesWithinASecond)
{
    Raise(GameEvents::AddDiamond, -12);
    EXPECT_EQ(Diamonds(), "18");
    user.AddConfigValueIntP2(Key::S_Coin, 1, 70);
    Bar().DisableUpdateUI();
    Run(1.1);
    EXPECT_EQ(Coins(), "0");
    Bar().EnableUpdateUI();
    Run(1.1);
    EXPECT_EQ(Coins(), "70");
}

TEST_F(CurrencyBarTest, ShowsTheCoinsOfTheWorldOnScreen)
{
    Replace(PlayerHooks::latestLevel, [] { return LevelPlace{3, 1, 1, 0}; });
    Replace(CurrencyHooks::worldOnScreen, [] { return 2; });
    Raise(GameEvents::AddCoin, 50); // to world 3
    user.AddCoins(2, 200);
    EXPECT_EQ(Coins(), "200");
    {
        // The withheld amount also decides whose coins are shown. Without a world it is the latest
        // one, where 50 less 50 leave 0; for world 2 it is 200 less 50.
        CurrencyFreeze freeze;
        freeze.Withhold(COIN, 50);
        EXPECT_EQ(Coins(), "0") << "of the world that is paid, until the freeze ends";
        freeze.Withhold(COIN, 50, 2);
        EXPECT_EQ(Coins(), "150");
    }
    // The 50 owed in world 3 don't touch the number of world 2, which is 200 less its own 30.
    const CurrencyOwed latest(COIN, 50), shown(COIN, 30, 2);
    EXPECT_EQ(Coins(), "170");
    EXPECT_EQ(Diamonds(), "30");
    EXPECT_EQ(Field("currency_coin/coin_icon").Get<Image>()->GetSprite()->Name(), "coin_world_2");
    EXPECT_EQ(Bar().GetLatestWorldCoinIcon()->Name(), "coin_world_3");
    EXPECT_EQ(Bar().GetWorldCoinIcon(99), nullptr);
    EXPECT_EQ(Faults(), Story{"找不到世界99的金币icon,请检查!"});
}

TEST_F(CurrencyBarTest, AFrozenNumberStaysUntilItsLastGuardEndsOrItIsReleased)
{
    {
        const CurrencyFreeze outer(COIN | DIAMOND);
        {
            // The inner freeze covers energy as well, the outer one doesn't; at its end only the
            // energy may move on.
            const CurrencyFreeze inner;
            Raise(GameEvents::AddCoin, 5);
            Raise(GameEvents::AddDiamond, 5);
            Raise(GameEvents::AddEnergy, -1);
            EXPECT_EQ(Energy(), "5");
        }
        EXPECT_EQ(Story({Energy(), Coins(), Diamonds()}), Story({"4", "0", "30"}));
        Bar().SetCurrencyUpdateInterrupted(false, COIN | STAR);
        EXPECT_EQ(Story({Coins(), Diamonds()}), Story({"5", "30"}));
    }
    EXPECT_EQ(Diamonds(), "35");
}

TEST_F(CurrencyBarTest, TheTopmostStateHolds)
{
    Replace(CurrencyHooks::seasonStars, [] { return 7; });
    const auto look = [] {
        return Format("{0}|{1}|{2}", TextsOf(Bar().GetNode()), Bar().GetSortingOrder(),
                      static_cast<int>(Bar().CurrencyAlignment()));
    };
    // The stars take over the order 57 that holds when they are pushed, and keep it when the state
    // below moves to 67. The corner isn't taken over: 4 for the stars, 5 for the coins.
    const int coins = Bar().PushState(COIN, 57, Corner::MiddleRight), stars = Bar().PushState(STAR);
    Bar().UpdateSortingOrder(coins, 67);
    EXPECT_EQ(look(), "7|57|4");
    Bar().PopState(stars);
    // A second pop with a used token must not take the coins' state away.
    Bar().PopState(stars);
    EXPECT_EQ(look(), "0|67|5");

    // Setting the default drops the pushed states too, which leaves the coins token without a
    // state.
    Bar().SetDefaultState(NONE);
    EXPECT_EQ(look(), "|-1|4");
    const CurrencyBarState later(STAR);
    Bar().PopState(coins); // a dropped token is never used again
    EXPECT_EQ(look(), "7|-1|4");
}

TEST_F(CurrencyBarTest, AFieldFadesInOnlyIfItWasGoneForAFrame)
{
    for (const bool isGone : {false, true})
    {
        Run(0.5);
        const int token = Bar().PushState(CurrencyType::NONE);
        if (isGone) Run(0.1);
        Bar().PopState(token);
        for (const char* field : {"thew", "currency_coin", "currency_diamond"})
            EXPECT_EQ(Field(field).Get<CanvasGroup>()->opacity, isGone ? 0 : 1) << field;
    }
}

TEST_F(CurrencyBarTest, EnergyCountsDownToItsNextUnitOrToTheEndOfUnlimitedEnergy)
{
    EXPECT_EQ(Shown("thew/thew_bg"), "Full");
    EXPECT_FALSE(Field("thew/btn_plus").IsActive());
    user.IncreaseTempThewCostValue();
    Bar().UpdateUI(CurrencyBar::Countdown::Update);
    EXPECT_EQ(Energy(), "4");
    EXPECT_TRUE(Field("thew/btn_plus").IsActive());
    EXPECT_EQ(Shown("thew/thew_bg"), Bar().GetNextThewTimeString());

    // The spare second passes in Run(1), which leaves 65 seconds, or 01:05. Joining both fields'
    // texts also proves that the ordinary field shows none meanwhile.
    Raise(GameEvents::AddUnlimitedEnergyTime, 65 + 1);
    Run(1);
    EXPECT_EQ(Shown("thew") + Shown("thew_unlimited"), "01:05");
    Wait(70);
    Run(1.1);
    EXPECT_EQ(Energy() + Shown("thew_unlimited"), "5");
}

TEST_F(CurrencyBarTest, TheTimeToTheNextUnitStaysWhileAGiftThatFillsTheEnergyFliesThere)
{
    user.IncreaseTempThewCostValue();
    Bar().UpdateUI(CurrencyBar::Countdown::Update);
    const std::string time = Shown("thew/thew_bg");
    const CurrencyFreeze freeze(CurrencyType::THEW);
    // The energy is full in the data now, but the number still says 4 until the gift lands, and
    // Full beside it would contradict that.
    user.ClearTempThewCostValue();
    Run(1.1);
    EXPECT_EQ(Energy() + " " + Shown("thew/thew_bg"), "4 " + time);
}

TEST_F(CurrencyBarTest, TapsOpenTheirScreensUnlessTouchIsOff)
{
    Story opened;
    bool isOnYacht = false;
    Replace(CurrencyHooks::openEnergyDialog, [&] { opened.push_back("energy"); });
    Replace(CurrencyHooks::openCoinDialog, [&] { opened.push_back("coins"); });
    Replace(CurrencyHooks::openShop, [&] { opened.push_back("shop"); });
    Replace(CurrencyHooks::isCoinTapIgnored, [&] { return isOnYacht; });
    const auto tapAll = [&] {
        for (const char* path : {"thew", "currency_coin", "currency_diamond"})
            Field(path).Get<ZQUIButton>()->OnTouchedCallBack();
        Run(0.5);
        return std::exchange(opened, {});
    };
    {
        const CurrencyTouchOff off;
        EXPECT_EQ(tapAll(), Story{});
    }
    EXPECT_EQ(tapAll(), Story({"energy", "coins", "shop"}));
    isOnYacht = true;
    EXPECT_EQ(tapAll(), Story({"energy", "shop"}));
}

// Lose makes the loss and Check asks for its animation, as two steps, so that a test can change
// the view or the energy in between. Check's callbacks go into calls, whose order tells whether
// the caller went on before or after the heart had broken.
class BrokenHeartTest : public CurrencyTest
{
protected:
    void Lose(int from, int units)
    {
        user.SetCurrentThewValue(from);
        Bar().StopThewUpdateAndAdjustThew();
        Raise(GameEvents::AddEnergy, -units);
    }
    void Check()
    {
        calls.clear();
        Bar().CheckBrokenAnimation([this] { calls.push_back("go on"); }, [this] { calls.push_back("broken"); });
    }
    Story calls;
};

TEST_F(BrokenHeartTest, ShowsTheEnergyBeforeAndThenTheLoss)
{
    // The last case shows how the number before is found: 2 less 10 stops at 0, the loss counts as
    // 5 at most, and 0 plus 5 gives the 5 on screen, not the 2 it was.
    const std::tuple<int, int, const char*, const char*> cases[] = {
        {4, 1, "4 -1", "3"}, {4, 3, "4 -3", "1"}, {2, 10, "5 -5", "0"}};
    for (const auto& [from, lost, during, after] : cases)
    {
        Lose(from, lost);
        Check();
        Run(0.5);
        EXPECT_EQ(Energy() + " " + Shown("thew/thew_icon/BrokenHeart"), during);
        EXPECT_EQ(calls, Story{"go on"});
        Run(1.4);
        EXPECT_EQ(Energy(), after);
        EXPECT_EQ(calls, Story({"go on", "broken"}));
        EXPECT_FALSE(Bar().IsFrozen(THEW));
    }
}

TEST_F(BrokenHeartTest, WaitsForAViewWithEnergyAndForgetsALossThatWasMadeUpFor)
{
    Lose(5, 1);
    Bar().SetDefaultState(COIN);
    Check();
    // Without a field to play in, both callbacks come during the call. The loss isn't used up: the
    // next Check, with energy in view, starts the animation.
    EXPECT_EQ(calls, Story({"broken", "go on"}));
    Bar().SetDefaultState(ALL);
    Check();
    EXPECT_EQ(calls, Story{});
    Run(2);

    Lose(5, 1);
    user.SetFullIthew();
    Check();
    EXPECT_EQ(calls, Story({"broken", "go on"}));
    EXPECT_FALSE(Bar().IsFrozen(THEW));
}

TEST_F(BrokenHeartTest, EndsWhenADialogHidesIt)
{
    Lose(5, 1);
    Check();
    Run(0.4);
    {
        const CurrencyBarState dialog(NONE);
        Run(0.1);
        EXPECT_EQ(calls, Story({"go on", "broken"}));
    }
    EXPECT_EQ(Energy(), "4");
}

TEST_F(BrokenHeartTest, TheFirstTimeTheCallerWaitsForTheTutorial)
{
    Action<bool> endGuide;
    Replace(CurrencyHooks::showGuide, [&](int guide, Node&, Action<bool> complete) {
        // Marked complete at once, so the second loss meets a guide that is done and the caller
        // goes on early again.
        GUserGuideData::Instance().SetGuideComplete(guide, GUserGuideState::Complete);
        endGuide = complete;
        return true;
    });
    Lose(5, 1);
    Check();
    Run(2);
    endGuide(/*isDone=*/false);
    EXPECT_EQ(calls, Story({"broken", "go on"}));
    Lose(4, 1);
    Check();
    Run(0.4);
    EXPECT_EQ(calls, Story{"go on"});
}

TEST_F(BrokenHeartTest, CallsBackOnce)
{
    Node& heart = Node::New("BrokenHeart");
    heart.Add<HeartBroken>().HeartBrokenDelegate = [this] { calls.push_back("broken"); };
    for (int play = 0; play < 2; play++) ComponentClass::Call(heart, "OnHeartBrokened");
    EXPECT_EQ(calls, Story{"broken"});
}
