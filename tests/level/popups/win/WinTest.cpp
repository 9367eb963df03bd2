/*
 * Plays a level to its win and follows the money and awards through the celebration. The win books
 * coins and event awards at once, while the popup only counts up to them afterwards, so the tests
 * read the saved values and the shown texts separately. Dishes that land during the win effect are
 * booked later as a difference. Hooks are replaced to record calls, to throw errors and to put
 * another popup on the shared base.
 */
#include "config/Enum_CD0_GConfig_data.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "engine/base/Format.h"
#include "level/popups/win/LevelWin.h"
#include "level/popups/win/ZQ_Popup_Win.h"
#include "level/view/LevelViewTest.h"
#include "level/view/events/ZQ_FightTopActBar.h"
#include "player/stores/GUserData.h"
#include "ui/binding/ZQUIButton.h"

namespace
{
constexpr const char* AnyIcon = "Assets/Duviriz/UI_Pub/Sprites/icon/gift.png";

class WinTest : public LevelViewTest
{
protected:
    // The dialogs hang below this root; without it the lookup in Shown would find no node to take
    // the children from.
    WinTest() { Assets::LoadTemplate("Assets/Duviriz/UI_Pub/Prefab/ui_root.prefab")->Instantiate(); }

    void Earn(int dishes)
    {
        for (; dishes > 0; dishes--) level.FightData()->OnTriggerServeFood(1004, nullptr); // 10 coins each
    }
    // Looks only in the topmost dialog and gives null if there is none, if the path is missing or
    // if the node is inactive. TextAt, Rows and Continue use the result unchecked, so they need
    // their node to be shown.
    Node* Shown(const std::string& path) const
    {
        const auto& dialogs = Scene::Current().Root().Find("UIRoot(Clone)/Dialogs")->Children();
        Node* node = dialogs.empty() ? nullptr : dialogs.back()->Find(path);
        return node && node->IsActive() ? node : nullptr;
    }
    std::string TextAt(const std::string& path) const { return Shown(path)->Get<Text>()->GetText(); }
    std::string Rows() const
    {
        std::string counts;
        for (const Node* row : Shown("Bg/content")->Children())
            counts += (counts.empty() ? "" : " ") + row->Find("ani/text")->Get<Text>()->GetText();
        return counts;
    }
    void Continue() const { Shown(ContinueButton)->Get<ZQUIButton>()->SimTouched(); }
    static int Coins() { return GUserData::Instance().GetConfigValueIntP2(GUserData::Key::S_Coin, 9); }

    const std::string ContinueButton = "Bg/btn_group/btn_continue/btn";
    Story calls;
};

TEST_F(WinTest, PaysAtOnceAndCountsUpToWhatItPaid)
{
    ZQ_Popup_Win* explained = nullptr;
    // The assignment makes the comparison true, which tells the popup that the combo is being
    // explained; it then holds its count until the guide is played.
    Replace(WinHooks::explainCombo, [&](ZQ_Popup_Win& popup) { return (explained = &popup) != nullptr; });
    Open({.boosters = {Enum_CD0_GConfig_data::DoubleProfit}});
    Earn(9);
    level.FightData()->OnTriggerComboCoin(45);
    level.OnGMTriggerWin();
    EXPECT_EQ(Coins(), 2 * (90 + 45));
    EXPECT_EQ(GUserData::Instance().GetTempThewCostValue(), 0);
    Earn(1); // it lands during the win effect
    Run(5);
    // Ten dishes make 100, the combo adds 45 and the booster doubles the sum: 2 * 145 = 290. The
    // late dish has thus added 20 to the 270 booked before.
    EXPECT_EQ(Coins(), 290);
    EXPECT_EQ(TextAt("Bg/ele/txt_number"), "100") << "the tutorial holds the count";

    explained->PlayComboAnimationGuide();
    Run(0.6);
    EXPECT_EQ(TextAt("Bg/ele/txt_number"), "145");
    Run(2);
    EXPECT_EQ(TextAt("Bg/ele/txt_number"), "290");
    EXPECT_FALSE(Shown("Bg/btn_group/btn_adDouble"));
    explained->OnAdsRewarded(AdPosition::ResultDouble);
    EXPECT_EQ(Coins(), 290) << "no ad doubles the booster's coins";
}

TEST_F(WinTest, AnAdThatEndsDuringTheCountPaysTheWholeAmountOnce)
{
    Open();
    Earn(9);
    level.FightData()->OnTriggerComboCoin(45);
    level.OnGMTriggerWin();
    while (!Shown(ContinueButton)) Run(0);
    // The count stands at the 90 from the dishes, before the combo's 45, so the ads below end in
    // the middle of it.
    ASSERT_EQ(TextAt("Bg/ele/txt_number"), "90");
    const auto popup = ZQUIDialogManager::GetDialog<ZQ_Popup_Win>();
    // A reward for another ad position must leave the coins alone.
    popup->OnAdsRewarded(AdPosition::FreeCoins);
    EXPECT_EQ(Coins(), 135);
    // The first reward adds the whole 135, not just the 90 shown so far; the second adds nothing.
    for (int times = 0; times < 2; times++) popup->OnAdsRewarded(AdPosition::ResultDouble);
    EXPECT_EQ(Coins(), 270);
    Run(4);
    EXPECT_EQ(TextAt("Bg/ele/txt_number"), "270");
}

TEST_F(WinTest, EventsAreCreditedAtOnceAndAnErrorCostsOnlyItsRow)
{
    Write("Assets/Duviriz/counter.prefab",
          R"(<use template="Assets/Duviriz/RidurovOzaze/UI/Prefab/act_counter.prefab"/>)");
    Replace(LevelHooks::prepareRun, [](ZQ_FightLevelParams& params) {
        // No badges are collected in this run, so they are neither credited nor given a row. The
        // true on the plates doubles them: 7 dishes are credited as 14.
        params.m_ActDataList = {{ZQ_FightActType::StarChefShow, ZQEnum_ActCollectType::StarChefBadge},
                                {ZQ_FightActType::CookingCompetition, ZQEnum_ActCollectType::Plate, true},
                                {.ActType = ZQ_FightActType::CandyFactory, .RealCount = 6}};
    });
    ClearForTest(LevelHooks::collections);
    for (const auto& [name, type] :
         {std::pair{"plates", ZQ_FightActType::CookingCompetition}, std::pair{"badges", ZQ_FightActType::StarChefShow}})
    {
        const auto credit = [this, name](int count) {
            calls.push_back(Format("{0} {1}", count, name));
            return true;
        };
        LevelHooks::collections.Add(name, {.actType = type,
                                           .isAvailable = [] { return false; }, // the run has its entries already
                                           .counter = "Assets/Duviriz/counter.prefab",
                                           .icon = AnyIcon,
                                           .credit = credit});
    }
    LevelHooks::collections.Add("over", {.actType = ZQ_FightActType::CandyFactory,
                                         .isAvailable = [] { return false; },
                                         .counter = "Assets/Duviriz/counter.prefab",
                                         .icon = AnyIcon,
                                         .credit = [](int) { return false; }}); // so it has no row
    // Copied before the registry is cleared, as the real collections award is put back between the
    // test's own ones.
    const auto collections = *WinHooks::awards.Find("Collections");
    ClearForTest(WinHooks::awards);
    // An award has two stages: the outer function runs when the win is booked, and the WinShow it
    // returns makes the rows once the popup is there. DrinkMixer below fails in the second stage,
    // TennisMatch already in the first.
    const auto addRow = [](const char* name, const WinShow::RowMaker& row) {
        WinHooks::awards.Add(name, [row] { return WinShow(row); });
    };
    addRow("TreasureQuest", [](WinAwards& awards) { awards.Add("gone.png", 3); });
    WinHooks::awards.Add("Collections", collections);
    addRow("DrinkMixer", [](WinAwards&) { throw std::runtime_error("broken row"); });
    WinHooks::awards.Add("TennisMatch", []() -> WinShow { throw std::runtime_error("broken event"); });
    addRow("Season", [](WinAwards& awards) { awards.Add<ZQ_Popup_Win_Key>(1).Multiplier = 5; });

    Open();
    Earn(7);
    level.OnGMTriggerWin();
    EXPECT_EQ(calls, Story{"14 plates"});
    Earn(1); // it lands during the win effect
    while (!Shown("Bg/content") || Rows().empty()) Run(0);
    // These are the season's key, the plates and the treasure, though they were added in the
    // opposite order. The rows start without their multipliers, then the key goes from 1 to 5 and
    // the plates from 8 to 16.
    EXPECT_EQ(Rows(), "1 8 3");
    // Only the late dish's plates are credited now, 16 - 14 = 2, so nothing is paid twice.
    EXPECT_EQ(calls, (Story{"14 plates", "2 plates"}));
    Run(3);
    EXPECT_EQ(Rows(), "5 16 3");
    EXPECT_TRUE(Shown(ContinueButton));
    for (const char* error : {"broken row", "broken event"}) EXPECT_EQ(std::ranges::count(logged, error), 1) << error;
}

// What an event with levels of its own brings: here without award rows, as the yacht.
class LadderWinPopup final : public ZQ_Popup_WinBase
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/ladder_win.prefab";
    struct Data
    {
        // Starts at -1 so that a 0 proves that OnSaveWin has filled it.
        int reservedEnergy = -1;
    } data;
    static Data OnSaveWin() { return {GUserData::Instance().GetTempThewCostValue()}; }

private:
    bool HasAwardRows() const override { return false; }
};

// Plays for 3 s and then fails, to show that a broken widget delays the continue button but does
// not keep it away. The pointer to the story must be set before Leave is called.
class NotingWidget final : public WinWidget
{
public:
    Task<> Play() override
    {
        co_await Seconds(3);
        throw std::runtime_error("broken widget");
    }
    void Leave() override { calls->push_back("widget leaves"); }

    Story* calls = nullptr;
};

TEST_F(WinTest, AnEventsPopupStandsOnTheBase)
{
    Write(LadderWinPopup::Prefab, R"(<use template="Assets/Duviriz/RidurovOzaze/UI/Win/win_frame.prefab">
        <change path="Bg/ele"><animation name="popup_win_yacht"><track scale="0: 0; 0.2: 1"/></animation></change></use>)");
    const LevelHooks::Popups main = *LevelHooks::popups.Find("Main");
    ClearForTest(LevelHooks::popups);
    // Only the win popup is exchanged; pause and lose stay those of the main levels.
    LevelHooks::popups.Add("Main", {main.pause, LevelWin::BookAndShow<LadderWinPopup>, main.lose});
    Replace(LevelHooks::levelLeft, [this](ZQ_FightResultState result) {
        calls.push_back(result == ZQ_FightResultState::Win ? "left as won" : "left");
    });
    Replace(WinHooks::awards, [this]() -> WinShow {
        calls.push_back("credit");
        // This must not be called, because the popup has no award rows; the award itself is
        // credited all the same.
        return [this](WinAwards&) { calls.push_back("row"); };
    });
    WinHooks::awards.Add("PiggyBank", [this]() -> WinShow {
        calls.push_back("deposit");
        return [this](Node& place) {
            place.Add<NotingWidget>().calls = &calls;
            return place.Get<NotingWidget>();
        };
    });
    Open();
    Earn(9);
    level.OnGMTriggerWin();
    // The deposit comes first although its award was added last.
    EXPECT_EQ(calls, (Story{"deposit", "credit"}));
    Run(4);
    EXPECT_EQ(ZQUIDialogManager::GetDialog<LadderWinPopup>()->data.reservedEnergy, 0);
    EXPECT_FALSE(Shown(ContinueButton)) << "the widget comes first";
    Run(3);
    Continue();
    EXPECT_EQ(calls, (Story{"deposit", "credit", "widget leaves", "left as won"}));
    // The base pays no coins for the nine dishes; that is left to the popup that stands on it.
    EXPECT_EQ(Coins(), 0);
}

TEST_F(WinTest, ALevelMayBeLeftAtAnyMomentOfItsCelebration)
{
    // The moments range from the win effect to the popup. Where the button is already shown, the
    // level is left twice in a row, and the 90 + 45 coins must still be paid exactly once.
    for (const double seconds : {0.5, 1.5, 2.3, 3.2})
    {
        const int before = Coins();
        Open();
        Earn(9);
        level.FightData()->OnTriggerComboCoin(45);
        level.OnGMTriggerWin();
        Run(seconds);
        if (Shown(ContinueButton)) Continue();
        level.OnQuitFight(ZQ_FightResultState::Win);
        Run(2);
        EXPECT_FALSE(ZQUIDialogManager::GetDialog<ZQ_Popup_Win>()) << seconds;
        EXPECT_EQ(Coins() - before, 135) << seconds;
    }
}
} // namespace
