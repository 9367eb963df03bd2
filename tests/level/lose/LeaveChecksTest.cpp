/*
 * Checks what the game says a player would lose by leaving a level, and what is cleared once they
 * really quit. Add registers events with a fixed stake in LeaveChecks::checks before a level
 * opens; the dialog shows their items or a panel. Quitting calls their clearing, which appends
 * their names to `cleared`, without separators, so that one string proves both order and number of
 * calls.
 */
#include "level/popups/leave/LeaveChecks.h"
#include "engine/scene/ComponentClass.h"
#include "level/lose/LosingTest.h"
#include "level/popups/leave/ConfirmProgress_Act.h"
#include "ui/language/ZQUILangText.h"

namespace
{
// The prefab written by the fixture names this class in its `add`, so "3 wins" appears only if the
// panel was really made and initialized.
class StreakPanel final : public ConfirmProgress_Act
{
public:
    void Init() override { GetNode().Get<Text>()->SetText("3 wins"); }
};
REGISTER_COMPONENT(StreakPanel);

class LeaveChecksTest : public LosingTest
{
protected:
    struct Stake
    {
        LostItems items;
        std::string panel;
    };

    struct FixedCheck final : ZQ_ActFightConfirmCheck
    {
        FixedCheck(Stake stake, Action<> clear) : ZQ_ActFightConfirmCheck(nullptr, {}), stake(stake), clear(clear) {}
        LostItems OnCheckActConfirmLostItem() const override { return stake.items; }
        std::string OnGetActConfirmLostProgressPrefab() const override { return stake.panel; }
        void OnClearActData() const override { clear(); }
        Stake stake;
        Action<> clear;
    };

    LeaveChecksTest()
    {
        // Copied before the registry is emptied, since the entry goes with it. It is put back as
        // the only check from the game itself, so the outcomes don't depend on the events
        // registered elsewhere.
        const LeaveChecks::Member energy = *LeaveChecks::checks.Find("Thew");
        ClearForTest(LeaveChecks::checks);
        LeaveChecks::checks.Add("Thew", energy);
        Replace(LevelHooks::attemptFailed, [this] { cleared += "attempt"; });
        Write(Panel, R"(<text add="StreakPanel"/>)");
    }

    void Add(const char* name, int rowId, Stake stake)
    {
        // The captures are copies, but `name` is a bare pointer, so it has to be a literal or
        // otherwise outlive the registry entry.
        LeaveChecks::checks.Add(name, {rowId, [=, this](auto, auto) {
                                           return std::make_unique<FixedCheck>(stake, [=, this] { cleared += name; });
                                       }});
    }

    void PauseAndQuit()
    {
        level.OnShowPauseDialog();
        Run(0.5);
        Press("btn_quit");
    }

    const std::string Panel = "Assets/streak.prefab";
    std::string cleared;
};

TEST_F(LeaveChecksTest, TheFirstFourItemsOfTheRunningEventsAreShownInOrder)
{
    // Season is added first but comes last. ALS isn't running, so it is neither shown nor cleared;
    // Icecream has a count of 0 and isn't shown, but is cleared all the same. The energy check
    // takes one of the four places, 6, 7 and 8 take the others, and 9 is dropped.
    Add("Season", LeaveChecks::NoRow, {{{.Count = 7}, {.Count = 8}, {.Count = 9}}});
    Add("GoldenTicket", 1, {{{.Count = 6, .MutipleCount = 2, .MutipleIcon = true}}});
    Add("ALS", 3, {{{.Count = 5}}});
    Add("Icecream", 2, {{{.Count = 0}}});
    Open();
    PauseAndQuit();
    EXPECT_EQ(Part("in/Content").Children().size(), 4u);
    EXPECT_EQ(TextsOf(Part("in/Content")), "6 x2 7 8 ");
    EXPECT_EQ(Part("in/Detail").Get<ZQUILangText>()->LanCfgId(), 9301046);
    EXPECT_EQ(ButtonsOf(*Part("in").Parent()), "quit continue ");

    Press("btn_continue");
    EXPECT_EQ(PopupName(), "ZQ_Popup_Pause");
    EXPECT_EQ(cleared, "");
    Press("btn_quit");
    Press("btn_quit");
    // Another quit must change nothing: each name is in `cleared` once, and the level was left
    // once.
    LeaveChecks::Quit();
    EXPECT_EQ(cleared, "IcecreamGoldenTicketSeasonattempt");
    EXPECT_EQ(left, std::vector{ZQ_FightResultState::Pause});
}

TEST_F(LeaveChecksTest, TheFirstPanelReplacesTheItems)
{
    // A panel whose prefab doesn't exist is passed over for the next event's.
    Add("Music", 1, {.panel = "Assets/missing.prefab"});
    Add("Cake", 2, {.panel = Panel});
    Open();
    BreakARule();
    Press("btn_close");
    EXPECT_EQ(TextsOf(Part("confirm/bg")), "3 wins ");

    Open({.type = LevelType::Yacht});
    PauseAndQuit();
    EXPECT_EQ(TextsOf(Part("in")), "3 wins ");
    EXPECT_EQ(ButtonsOf(*Part("in").Parent()), "close quit continue_ad ");
    Press("btn_continue_ad", 8);
    // Two calls of Open and the restart by the ad button make three.
    EXPECT_EQ(starts, 3);
    EXPECT_EQ(cleared, "") << "a restart keeps the progress";
}

TEST_F(LeaveChecksTest, ABrokenEventDoesNotKeepThePlayerInTheLevel)
{
    // Both overrides throw, and each exception is caught and logged by itself, hence the count of
    // 2. The other event and the attempt are still cleared.
    struct BrokenCheck final : ZQ_ActFightConfirmCheck
    {
        using ZQ_ActFightConfirmCheck::ZQ_ActFightConfirmCheck;
        std::string OnGetActConfirmLostProgressPrefab() const override { throw std::runtime_error("broken event"); }
        void OnClearActData() const override { throw std::runtime_error("broken event"); }
    };
    LeaveChecks::Add<BrokenCheck>("Cake", 1);
    Add("Icecream", 2, {});
    Open();
    PauseAndQuit();
    Press("btn_quit");
    EXPECT_EQ(cleared, "Icecreamattempt");
    EXPECT_EQ(left, std::vector{ZQ_FightResultState::Pause});
    EXPECT_EQ(std::ranges::count(logged, "broken event"), 2);
}

TEST_F(LeaveChecksTest, WithNothingAtStakeTheQuitIsImmediate)
{
    // Unlimited energy takes away the last stake, so the quit button of the pause dialog leaves at
    // once, without a confirmation.
    GUserData::Instance().AddIthewTime(600);
    Open();
    PauseAndQuit();
    EXPECT_EQ(left, std::vector{ZQ_FightResultState::Pause});
}

TEST_F(LeaveChecksTest, PlayingOnPaysOnlyForNewlyPickedBoosters)
{
    GUserData::Instance().AddItemUnlimited(Item::DoubleProfit, 600);
    Open({.boosters = {Item::UltraCooker, Item::DoubleProfit}});
    level.OnShowPauseDialog();
    Run(0.5);
    Press("PropsGroup/props1/normal");
    Press("PropsGroup/props3/normal");
    Press("btn_play");
    EXPECT_EQ(level.FightState(), ZQ_FightState::Start);
    EXPECT_TRUE(Data().IsUsingItem(Item::UltraCooker) && Data().IsUsingItem(Item::InstantCook));
    // UltraCooker is in use from the start, and a second charge for it would leave 3. DoubleProfit
    // keeps its 5, because its unlimited time covers it.
    EXPECT_EQ((std::array{Stock(Item::UltraCooker), Stock(Item::DoubleProfit), Stock(Item::InstantCook)}),
              (std::array{4, 5, 4}));
}
} // namespace
