/*
 * Checks the helpers that fly icons to their counters. Whatever happens to the icons, the awaited
 * task must complete once, a frozen number must be released, and touch and the escape key must
 * come back. EveryKind puts ten kinds of flight into one table, so that a loop can hold them to
 * the same rules; the other tests look at single moments, such as which coin releases the number.
 */
#include "CurrencyTest.h"
#include "popups/currency/CurrencyIcons.h"
#include "popups/currency/flights/ZQIconAni.h"
#include "popups/currency/flights/ZQIconAnimationHelper.h"
#include "presentation/input/ZQInputController.h"

using namespace ZQIconAnimationHelper;

class IconFlightsTest : public CurrencyTest
{
protected:
    struct Kind
    {
        const char* name;
        // Starts the flight when called, so building the table launches nothing.
        std::function<Task<>()> start;
        const Node* target; // none: it goes nowhere
    };

    IconFlightsTest()
    {
        // ALL doesn't include the stars, whose icon is one of the targets.
        Bar().SetDefaultState(ALL | STAR);
        goal.SetPosition(Vec2{4, 2});
        Replace(CurrencyHooks::dailyTaskIcon, [this] { return &goal; });
    }

    std::vector<Kind> EveryKind()
    {
        const Sprite* sprite = Bar().GetWorldCoinIcon(1);
        const Vec2 to = goal.Position().xy();
        return {{"coins", [=] { return ShowCoinFlyAnimation(sprite, {}, 5); }, &Field("currency_coin/coin_icon")},
                {"diamonds", [] { return ShowDiamondFlyAnimation({}, 2); }, &Field("currency_diamond/diamond_icon")},
                {"tasks", [] { return ShowDailyTaskScoreFlyAnimation({}, 5); }, &goal},
                {"star", [this] { return ShowStarFlyAnimation({}, &page); }, &Field("currency_star/star_icon")},
                {"prop", [=] { return ShowPropsFlyAnimation({}, sprite, {}, PropTarget::Pack); }, Bar().pacIcon},
                {"energy", [=] { return ShowPropsFlyAnimation({}, sprite, {}, PropTarget::Energy); },
                 &Field("thew/thew_icon")},
                {"timed", [=] { return ShowTimePropsFlyAnimation({}, sprite, TimeFlag::Infinite, {}); }, nullptr},
                {"key", [=, this] { return ShowKeyFlyAnimation(&page, {}, to, 0.5f); }, &goal},
                {"node", [=, this] { return ShowNodeFlyAnimation(&page, &card, to, 0.5f); }, &goal},
                {"sprites", [=, this] { return ShowSpriteFlyAnimation(&page, sprite, {}, to, {3}); }, &goal}};
    }

    std::vector<ZQIconAni*> Icons() const { return scene.FindAll<ZQIconAni>(Node::Which::All); }
    static bool IsPlayerHeld() { return !Bar().TouchEnable() || !ZQInputController::EscapeEventEnable(); }
    void ExpectNothingLeft()
    {
        EXPECT_EQ(Icons().size(), 0u);
        EXPECT_FALSE(IsPlayerHeld());
        EXPECT_FALSE(Bar().pacIcon->IsActive());
    }

    Node &page = Node::New("page"), &goal = Node::New("goal"), &card = Node::New("card");
};

TEST_F(IconFlightsTest, EveryKindReachesItsTargetAndCompletesOnce)
{
    for (const Kind& kind : EveryKind())
    {
        SCOPED_TRACE(kind.name);
        int completions = 0;
        Await(kind.start(), completions);
        Vec2 last;
        // The Ref turns null when the icon is destroyed, which ends the loop; last then holds the
        // final place it was seen at.
        for (const Ref<ZQIconAni> icon = Icons().front(); icon; Run(0))
        {
            EXPECT_EQ(completions, 0);
            last = icon->GetNode().Position().xy();
        }
        if (kind.target) EXPECT_LT((last - kind.target->Position().xy()).Length(), 0.01f);
        Run(0.6);
        EXPECT_EQ(completions, 1);
        ExpectNothingLeft();
    }
}

TEST_F(IconFlightsTest, EveryKindCompletesWhenItsIconsAreDestroyedOrHidden)
{
    for (const bool destroys : {true, false})
    {
        int completions = 0;
        // The ten flights run at the same time, so their holds on touch and escape overlap and
        // still have to leave nothing behind.
        for (const Kind& kind : EveryKind()) Await(kind.start(), completions);
        Run(0.1);
        EXPECT_TRUE(IsPlayerHeld());
        for (ZQIconAni* icon : Icons()) destroys ? icon->GetNode().Destroy() : icon->GetNode().SetActive(false);
        Run(0.7);
        EXPECT_EQ(completions, std::ssize(EveryKind()));
        ExpectNothingLeft();
    }
}

TEST_F(IconFlightsTest, TheLastCoinButOneReleasesTheNumber)
{
    const CurrencyFreeze freeze;
    Raise(GameEvents::AddCoin, 100);
    Raise(GameEvents::AddDiamond, 5);
    const Task<> flight = ShowCoinFlyAnimation(Bar().GetWorldCoinIcon(2), {}, 5);
    Story numbers{Coins()};
    // Notes the number after each frame; without repeats just 0 and 100 remain, so it changed
    // once.
    for (; !flight.IsOver(); numbers.push_back(Coins())) Run(0);
    numbers.erase(std::unique(numbers.begin(), numbers.end()), numbers.end());
    EXPECT_EQ(numbers, Story({"0", "100"}));
    // One of the five coins is still in the air when the task is over: the fourth landing releases
    // the number. The diamonds stay frozen.
    EXPECT_EQ(Icons().size(), 1u);
    EXPECT_GT(Field("currency_coin/coin_icon").Scale().x, 1.1f);
    EXPECT_EQ(Diamonds(), "30");
    Run(0.6);
    EXPECT_EQ(Field("currency_coin/coin_icon").Scale().x, 1);
}

TEST_F(IconFlightsTest, AnyCountOfIconsReleasesTheBar)
{
    // Even a flight of no icons has to release the freeze, and 12 are cut to 10.
    for (const auto& [asked, flown] : {std::pair{0, 0u}, {1, 1u}, {12, 10u}})
    {
        const CurrencyFreeze freeze;
        int completions = 0;
        Await(ShowDiamondFlyAnimation({}, asked), completions);
        EXPECT_EQ(Icons().size(), flown);
        Run(1.8);
        EXPECT_EQ(completions, 1);
        EXPECT_FALSE(Bar().IsFrozen(DIAMOND));
        ExpectNothingLeft();
    }
}

TEST_F(IconFlightsTest, AMissingTemplateOrTargetIsLoggedAndTheFlowGoesOn)
{
    Write("Assets/Duviriz/UI_Pub/Prefab/Diamond_ani.prefab", "");
    Field("currency_coin/coin_icon").Get<CurrencyCoinIcon>()->Destroy();
    Replace(CurrencyHooks::dailyTaskIcon, []() -> Node* { return nullptr; });
    Run(0);
    const CurrencyFreeze freeze;
    int completions = 0;
    // The first three kinds are coins, diamonds and tasks, which lack their icon, template and
    // target in this setup.
    for (const Kind& kind : EveryKind() | std::views::take(3)) Await(kind.start(), completions);
    Run(0.4);
    EXPECT_EQ(completions, 3);
    EXPECT_FALSE(Bar().IsFrozen(COIN | DIAMOND));
    EXPECT_EQ(Faults().size(), 3u);
    ExpectNothingLeft();
}

TEST_F(IconFlightsTest, LandingLeavesTouchOffThatAScreenSwitchedOff)
{
    // The landing may give up its own hold only, not the one set here.
    Bar().SetTouchEnable(false);
    ShowStarFlyAnimation({}, &page);
    Run(1);
    EXPECT_FALSE(Bar().TouchEnable());
}

TEST_F(IconFlightsTest, UnlimitedEnergyAppearsWhenItsHeartLands)
{
    user.AddIthewTime(1800);
    CurrencyFreeze freeze;
    // Holds back the 1800 seconds already added, so the unlimited field stays blank until the
    // heart lands.
    freeze.Withhold(THEW, 1800);
    const Task<> flight = ShowPropsFlyAnimation({}, nullptr, {}, PropTarget::Energy);
    Run(0.5);
    EXPECT_EQ(Shown("thew_unlimited"), "");
    while (!flight.IsOver()) Run(0);
    EXPECT_NE(Shown("thew_unlimited"), "");
}
