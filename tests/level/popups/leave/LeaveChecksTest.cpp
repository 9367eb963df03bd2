/*
 * Quits levels through the pause popup, or gives up after a broken rule, and compares what the
 * warning shows with what is then taken. The registry LeaveChecks::checks holds, by name, a
 * schedule row and a factory that makes a check for the way the level ends. The fixture empties it
 * down to the energy check and adds FixedCheck objects with a given stake, which write their name
 * into taken when they clear their progress. Most tests go from Open over PauseAndQuit to a second
 * press that confirms.
 */
#include "level/popups/leave/LeaveChecks.h"
#include "config/Enum_CD0_GConfig_data.h"
#include "engine/scene/ComponentClass.h"
#include "level/popups/leave/ConfirmProgress_Act.h"
#include "level/popups/lose/LosingTest.h"
#include "ui/language/ZQUILangText.h"

namespace
{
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
        bool isUntold; // the player loses something all the same
    };

    struct FixedCheck final : ZQ_ActFightConfirmCheck
    {
        FixedCheck(Stake stake, Action<> take) : ZQ_ActFightConfirmCheck(nullptr, {}, {}), stake(stake), take(take) {}
        bool LosesSomething() const override { return stake.isUntold || !stake.items.empty(); }
        LostItems OnCheckActConfirmLostItem() const override { return stake.items; }
        std::string OnGetActConfirmLostProgressPrefab() const override { return stake.panel; }
        void OnClearActData() const override { take(); }
        Stake stake;
        Action<> take;
    };

    LeaveChecksTest()
    {
        // Copied by value, because the registry it comes from is emptied on the next line.
        const LeaveChecks::Member energy = *LeaveChecks::checks.Find("Thew");
        ClearForTest(LeaveChecks::checks);
        LeaveChecks::checks.Add("Thew", energy);
        Write(Panel, R"(<text add="StreakPanel"/>)");
    }

    void Add(const char* name, int rowId, Stake quit, Stake loss = {})
    {
        // The end of the level picks the stake: Pause means the player quits, and any other result
        // uses the loss, which is empty unless given.
        LeaveChecks::checks.Add(name, {rowId, [=, this](auto, auto, ZQ_FightResultState end) {
                                           const Stake& stake = end == ZQ_FightResultState::Pause ? quit : loss;
                                           return std::make_shared<FixedCheck>(stake, [=, this] { taken += name; });
                                       }});
    }

    void PauseAndQuit()
    {
        level.OnShowPauseDialog();
        Run(0.5);
        Press("btn_quit");
    }

    const std::string Panel = "Assets/streak.prefab";
    std::string taken;
};

TEST_F(LeaveChecksTest, AQuitTakesAllOfWhichTheWarningShowsFourThings)
{
    // Season has no schedule row and still takes part, while ALS is left out because row 3 is
    // locked. The warning has room for four things: GoldenTicket's 6 x2, Season's 7 and 8, and one
    // without a number, which fits Icecream's count of 0. The 9 is dropped from the view, yet
    // Season is taken in full.
    Add("Season", LeaveChecks::NoRow, {{{.Count = 7}, {.Count = 8}, {.Count = 9}}});
    Add("GoldenTicket", 1, {{{.Count = 6, .MutipleCount = 2, .MutipleIcon = true}}});
    Add("MLB", 2, {}); // has nothing to lose
    Add("DrinkMixer", 2, {.items = {}, .panel = "", .isUntold = true});
    Add("ALS", 3, {{{.Count = 5}}}); // isn't open yet
    Add("Icecream", 2, {{{.Count = 0}}});
    Open();
    PauseAndQuit();
    EXPECT_EQ(TextsOf(Part("in/Content")), "6 x2 7 8 ");
    EXPECT_EQ(Part("in/Content").Children().size(), 4u);
    EXPECT_EQ(Part("in/Detail").Get<ZQUILangText>()->LanCfgId(), 9301046);
    EXPECT_EQ(ButtonsOf(*Part("in").Parent()), "quit continue ");

    Press("btn_continue");
    EXPECT_EQ(PopupName(), "ZQ_Popup_Pause");
    EXPECT_EQ(taken, "");
    // The first press opens the warning again and the second confirms it. The direct call of Quit
    // that follows must take nothing twice and must not leave a second time.
    Press("btn_quit");
    Press("btn_quit");
    LeaveChecks::Quit(LeaveChecks::OnCheckActConfirmItem(ZQ_FightResultState::Pause));
    EXPECT_EQ(taken, "IcecreamDrinkMixerGoldenTicketSeason");
    EXPECT_EQ(left, std::vector{ZQ_FightResultState::Pause});
}

TEST_F(LeaveChecksTest, ProgressIsShownAlone)
{
    const Stake streak{{{.Count = 3}}, Panel};
    // Cake stakes its streak on a quit and on a loss, Yacht on a quit alone. Giving up after the
    // broken rule is a loss, so just Cake is taken.
    Add("Cake", 1, streak, streak);
    Add("Yacht", 2, {{{.Count = 4}}, Panel});
    Open();
    BreakARule();
    Press("btn_close");
    EXPECT_EQ(TextsOf(*Part("confirm/bg/Progress").Children().back()), "3 wins ");
    EXPECT_FALSE(Part("confirm/bg/Content").IsActive());
    Press("btn_close");
    EXPECT_EQ(taken, "Cake");

    Open({.type = LevelType::Yacht});
    PauseAndQuit();
    EXPECT_EQ(TextsOf(*Part("in/Progress").Children().back()), "3 wins ");
    EXPECT_FALSE(Part("in/Content").IsActive());
    EXPECT_EQ(ButtonsOf(*Part("in").Parent()), "close quit continue_ad ");
}

TEST_F(LeaveChecksTest, ARestartKeepsTheProgressAndCostsEnergyLikeEveryStart)
{
    const auto reserved = [] { return GUserData::Instance().GetTempThewCostValue(); };
    Add("Yacht", 1, {{{.Count = 4}}});
    SetDiamonds(35);
    for (const bool hasAd : {true, false})
    {
        Open({.type = LevelType::Yacht});
        // Set after Open, on the run that is about to be paused. With the video already watched,
        // the second round has to pay its restart with the 35 diamonds.
        level.WatchedVideo = !hasAd;
        PauseAndQuit();
        const int startsBefore = starts, reservedBefore = reserved();
        Press(hasAd ? "btn_continue_ad" : "btn_replay", 8);
        EXPECT_EQ(starts, startsBefore + 1);
        EXPECT_EQ(reserved(), reservedBefore + 1);
    }
    EXPECT_EQ(Diamonds(), 0);
    EXPECT_EQ(taken, "");
}

TEST_F(LeaveChecksTest, ABrokenEventDoesNotKeepThePlayerInTheLevel)
{
    struct BrokenQuestion final : ZQ_ActFightConfirmCheck
    {
        using ZQ_ActFightConfirmCheck::ZQ_ActFightConfirmCheck;
        LostItems OnCheckActConfirmLostItem() const override { throw std::runtime_error("broken event"); }
    };
    struct BrokenTaking final : ZQ_ActFightConfirmCheck
    {
        using ZQ_ActFightConfirmCheck::ZQ_ActFightConfirmCheck;
        // One default item, so that there is something to lose and the quit gets as far as
        // OnClearActData, which throws.
        LostItems OnCheckActConfirmLostItem() const override { return {{}}; }
        void OnClearActData() const override { throw std::runtime_error("broken event"); }
    };
    LeaveChecks::Add<BrokenQuestion>("Cake", 1);
    LeaveChecks::Add<BrokenTaking>("Music", 1);
    Add("Icecream", 2, {{{}}});
    Open();
    PauseAndQuit();
    Press("btn_quit");
    // Both exceptions are logged and the quit goes on: the healthy event is still taken and the
    // level is left once.
    EXPECT_EQ(taken, "Icecream");
    EXPECT_EQ(left, std::vector{ZQ_FightResultState::Pause});
    EXPECT_EQ(std::ranges::count(logged, "broken event"), 2);
}

TEST_F(LeaveChecksTest, WithNothingAtStakeTheQuitIsImmediate)
{
    GUserData::Instance().AddIthewTime(600);
    for (const int reserved : {0, 1}) // 1: as a wrong clock had suspended the unlimited energy at the start
    {
        left.clear();
        Open();
        // Written after Open, so that no further start changes the reserved energy before the
        // quit. The quit needs no second press with either value.
        GUserData::Instance().GetDataBase().WriteInt("KEY_TEMP_THEW_COST_VALUE", reserved);
        PauseAndQuit();
        EXPECT_EQ(left, std::vector{ZQ_FightResultState::Pause}) << reserved;
    }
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
    // UltraCooker was paid at the start, and tapping it again neither pays nor unpicks it.
    // DoubleProfit stays at 5 because its unlimited time covers it, and InstantCook is paid now.
    EXPECT_EQ((std::array{Stock(Item::UltraCooker), Stock(Item::DoubleProfit), Stock(Item::InstantCook)}),
              (std::array{4, 5, 4}));
}
} // namespace
