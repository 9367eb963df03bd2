/*
 * Tests what happens when a player comes back to the map: a sequence of steps, then one ending
 * such as a lesson, a rating or an automatic popup, with input blocked in between where a step
 * asks for it. The fixture boots the whole game with one event, and Enter sets the result of the
 * last fight, announces the entry and returns what was noted. Icon, steps and popup write to one
 * shared list through Note, which also tells whether input was blocked. Separate tests cover the
 * rating's conditions, the folding menu and a chooser with a missing picture.
 */
#include "boot/StartTest.h"
#include "framework/events/ZQEventDispatcher.h"
#include "map/chooser/WorldChoosePage.h"
#include "map/event/EventMapScene.h"
#include "map/floats/FloatItem.h"
#include "map/hub/FoldedMenu.h"
#include "map/hub/MapMainUI.h"
#include "map/progress/MapDataManager.h"
#include "map/rating/RateUsManager.h"
#include "map/rating/RateUsPopup.h"
#include "map/scene/GameMapScene.h"
#include "map/scene/MapSceneHooks.h"
#include "popups/currency/CurrencyHooks.h"
#include "popups/schedule/ActivityStatusManager.h"
#include "popups/schedule/ZQPopupPolicyRegistry.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "ui/tips/MessageTips.h"

namespace
{
struct EntryScript
{
    std::vector<std::string> happened;
    bool iconNeedsGuide = false;
};
EntryScript& Script() { return Singletons::The<EntryScript>(); }
bool IsBlocked() { return GlobalEventInterrupter::IsEventInterrupted(); }
void Note(const std::string& what) { Script().happened.push_back(what + (IsBlocked() ? " blocked" : "")); }

class EntryTestIcon final : public FloatItem, public FloatItemCollectAnimationInterface
{
    bool NeedGuide() override { return Script().iconNeedsGuide; }
    Task<> ShowGuide() override { co_return Note("guide"); }
    Task<> CheckCollectionAnimation() override
    {
        // Longer than the 0.1 seconds some tests run, so they can step in while the animation is
        // still going.
        co_await Seconds(0.3f);
        Note("collected");
    }
};
REGISTER_COMPONENT(EntryTestIcon);

// An event's map, which settles like the world's.
class EntryTestMap final : public EventMapScene
{
    void Bind(Binder&) override {}
    void OnTipsClicked() override {}
    void OpenLevelPopup() override {}
    Task<> Arrive() override
    {
        co_await RunStep([] { return ActivityStatusManager::Instance().CheckActivityStatus(); });
    }
};

struct NotedPopupPolicy final : ZQPopupPolicy
{
    Task<OpenedPopup> CreatePopup(Row&, std::string, bool) const override
    {
        Note("popup");
        co_return OpenedPopup();
    }
};

// A player on the map, with one event that has an icon and an automatic popup.
class MapEntryTest : public StartTest
{
protected:
    using Notes = std::vector<std::string>;
    using Result = MapDataManager::UserFightResultData;

    MapEntryTest()
    {
        // Registered by its address, so it has to outlive the constructor.
        static const NotedPopupPolicy policy;
        // The table and the icon are in place before Boot starts the game with them.
        Break("Assets/Duviriz/CD/Assets/PopupDataConfig.asset",
              R"({"data":[{"id":1,"resourceName":"Fair","FloatPosition":3001,"priority":1,"needAutoPopup":true}]})");
        Break("Assets/Duviriz/UI_Float/Prefab/items/Fair.prefab", R"(<node add="EntryTestIcon"/>)");
        Boot();
        ZQPopupPolicyRegistry::Instance().Register("Fair", &policy);
        Jump({.level = 4});
        GUserData::Instance().SetPlayedStartVideo(true);
        FindPlayButton()->SimTouched();
        Run(2.5);
    }
    // The list of steps outlives the test, so the copy taken at its start is put back.
    ~MapEntryTest() override { MapEntry::steps = m_steps; }

    static void Jump(LevelPlace place) { MapDataManager::Instance().JumpToLevle(place, {}); }
    static const MapLevelConfig* Level(int kitchen, int level)
    {
        return MapDataManager::Instance().GetLevelCfg(1, kitchen, level);
    }
    // Notes and result are set anew before the entry is announced, so what it returns doesn't
    // include earlier entries.
    Notes Enter(std::optional<Result> result = {}, double seconds = 1.5)
    {
        Script().happened.clear();
        MapDataManager::Instance().CurrentUserFightResultData = result;
        SMain::onMapEntered();
        Run(seconds);
        return Script().happened;
    }
    // A feature's step, in the place of the daily tasks'.
    void PlugIn(Task<> (*run)(MapMainUI&))
    {
        MapEntry::steps.Clear();
        for (const char* name : {"MainUI", "Collections", "Energy", "Settlement", "Floats", "KitchenUnlock"})
            MapEntry::steps.Add(name, *m_steps.Find(name));
        // Added last, yet it runs before the settlement, as the first test shows: the order of
        // adding isn't the order of running.
        MapEntry::steps.Add("DailyTaskTips", {run, MapEntry::Input::Blocked});
    }

private:
    const PlugList<MapEntry::Step> m_steps = MapEntry::steps;
};

TEST_F(MapEntryTest, StepsRunInTheirOrderAndABrokenOneNeitherStopsThemNorKeepsInputBlocked)
{
    Replace(ActivityStatusManager::steps, SettlementStep{[](Action<> complete) {
                Note("settled");
                complete();
            }});
    PlugIn([](MapMainUI&) -> Task<> {
        co_await Seconds(0.1f);
        Note("tips");
    });
    EXPECT_EQ(Enter(), (Notes{"collected blocked", "tips blocked", "settled", "popup"}));

    const Notes withoutTips{"collected blocked", "settled", "popup"};
    // No coroutine: this throws while the step is being started, the next one only after a frame,
    // from inside its task.
    PlugIn([](MapMainUI&) -> Task<> { throw std::runtime_error("at once"); });
    EXPECT_EQ(Enter(), withoutTips);
    PlugIn([](MapMainUI&) -> Task<> {
        co_await NextFrame();
        throw std::runtime_error("later");
    });
    EXPECT_EQ(Enter(), withoutTips);
    // Nobody completes this, so the step would last forever; after LongestBlock the sequence goes
    // on without it.
    PlugIn([](MapMainUI&) -> Task<> { co_await Completion<bool>(); });
    EXPECT_EQ(Enter({}, MapEntry::LongestBlock + 1), withoutTips);

    // Stops inside the icon's animation of 0.3 seconds, before anything is noted.
    EXPECT_EQ(Enter({}, 0.1), Notes{});
    PlugIn([](MapMainUI&) -> Task<> { co_return; });
    ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData); // cancels the icon's animation
    Run(1);
    // The cancelled animation notes nothing, and the steps after it still run.
    EXPECT_EQ(Script().happened, (Notes{"settled", "popup"}));
}

TEST_F(MapEntryTest, AStepThatOpensADialogGetsTapsAndLeavingTheMapEndsTheSequence)
{
    PlugIn([](MapMainUI&) { return ZQUIDialogManager::ShowUntilClosed<MessageTips>(MessageTips::Sample()); });
    EXPECT_EQ(Enter(), Notes{"collected blocked"});
    // The step asked for blocked input, but an open dialog lifts the block, or nobody could close
    // it.
    EXPECT_FALSE(IsBlocked());
    ZQUIDialogManager::OnCloseAllDialog();
    Run(0.5);
    EXPECT_EQ(Script().happened.back(), "popup");

    // Leaves the map while the icon's animation holds the input blocked; the block must end with
    // the sequence.
    Enter({}, 0.1);
    ASSERT_TRUE(IsBlocked());
    SMain::Find()->GetNode().SetActive(false);
    Run(1);
    EXPECT_FALSE(IsBlocked());
    EXPECT_TRUE(ZQUIDialogManager::IsIdle());
}

TEST_F(MapEntryTest, NoPageOfAMapsSettlementOpensOnceTheMapIsLeft)
{
    ClearForTest(ActivityStatusManager::steps);
    ActivityStatusManager::steps.Add("1", {[](const Action<>&) { Note("first"); }}); // the next one waits for a second
    ActivityStatusManager::steps.Add("2", {[](const Action<>&) { Note("second"); }});
    Enter({}, 1);
    // Between the first step and the second, which would come within the next 2 seconds if the map
    // were still there.
    SMain::Find()->GetNode().SetActive(false);
    Run(2);
    EXPECT_EQ(Script().happened, (Notes{"collected blocked", "first"}));

    Script().happened.clear();
    Node::New("map").Add<EntryTestMap>();
    Run(0.1);
    // Sets off the event map's arrival, as if its loading screen had gone.
    ZQEventDispatcher::DoEventAction(GameEvents::MainSceneLoadingRemoved);
    Run(0.1);
    EventMapScene::Leave();
    Run(2);
    EXPECT_EQ(Script().happened, Notes{"first"});
}

TEST_F(MapEntryTest, OnlyTheFirstEndingThatIsDueRunsAndOnlyTheQueueBringsTheOfferToQuit)
{
    bool areLessonsOn = true;
    Replace(MapSceneHooks::areLessonsOn, [&] { return areLessonsOn; });
    Replace(CurrencyHooks::showGuide, [](int, Node&, Action<bool>) {
        Note("lesson");
        return false;
    });
    // Latest level 15 and a won level 14 make a rating due, so lesson, guide, rating and popup
    // compete, and each round takes away the one that won before.
    Jump({.level = 15});
    GameMapScene::Find()->RefresMapScene(GameMapScene::StageBox::Refresh);
    Script().iconNeedsGuide = true;
    const auto ending = [this] {
        std::string last = Enter(Result{Level(1, 14), /*success=*/true}).back();
        // The rating popup writes no note, so it is looked up.
        if (ZQUIDialogManager::GetDialog<RateUsPopup>()) last = "rating";
        ZQUIDialogManager::OnCloseAllDialog();
        EXPECT_FALSE(MapDataManager::Instance().CurrentUserFightResultData);
        return last + (GameMapScene::Find()->EnableEscapePress ? ", back key" : "");
    };
    EXPECT_EQ(ending(), "lesson");
    areLessonsOn = false;
    EXPECT_EQ(ending(), "guide");
    Script().iconNeedsGuide = false;
    EXPECT_EQ(ending(), "rating");
    EXPECT_EQ(ending(), "popup, back key");
}

TEST_F(MapEntryTest, OnlyAWonBlueLevelOfTheLatestKitchenLeadsOnToTheNextLevel)
{
    Jump({.kitchen = 2, .level = 3});
    GameMapScene::Find()->RefresMapScene(GameMapScene::StageBox::Refresh);
    // The first three cases each miss one condition: the win, the blue level, the latest kitchen,
    // which is 2.
    const std::pair<Result, bool> cases[] = {
        {{.levelConfig = Level(2, 2), .success = false, .isBlueLevel = true}, false},
        {{.levelConfig = Level(2, 1), .success = true, .isBlueLevel = false}, false},
        {{.levelConfig = Level(1, 9), .success = true, .isBlueLevel = true}, false},
        {{.levelConfig = Level(2, 2), .success = true, .isBlueLevel = true}, true}};
    for (const auto& [result, leadsOn] : cases)
    {
        Enter(result, leadsOn ? 5 : 1.5);
        EXPECT_EQ(!ZQUIDialogManager::IsIdle(), leadsOn);
        // The result stays only where it leads on; in the other cases it is used up by the entry.
        EXPECT_EQ(MapDataManager::Instance().CurrentUserFightResultData.has_value(), leadsOn);
    }
}

TEST_F(MapEntryTest, ARatingIsAskedForAfterAWinPastAKitchensMilestone)
{
    const RateUsManager& rating = RateUsManager::Instance();
    const Result won{Level(1, 2), /*success=*/true};
    // Latest level 15 is the mark of kitchen 1, 12 that of kitchens 3 and 4, and kitchen 2 has
    // none at 20. Besides, the fight must be won, and a win on level 1 doesn't count.
    const struct
    {
        LevelPlace latest;
        std::optional<Result> result;
        bool isDue;
    } cases[] = {{{1, 1, 14}, won, false},
                 {{1, 1, 15}, {}, false},
                 {{1, 1, 15}, Result{Level(1, 15)}, false},
                 {{1, 1, 15}, Result{Level(1, 1), /*success=*/true}, false},
                 {{1, 1, 15}, won, true},
                 {{1, 2, 20}, won, false},
                 {{1, 3, 11}, won, false},
                 {{1, 3, 12}, won, true},
                 {{1, 4, 12}, won, true}};
    rating.SetRateDialogDisplayed(2); // another kitchen's mark changes nothing
    for (const auto& one : cases)
    {
        Jump(one.latest);
        MapDataManager::Instance().CurrentUserFightResultData = one.result;
        EXPECT_EQ(rating.NeedShowRating(), one.isDue) << one.latest.kitchen << "-" << one.latest.level;
    }
    rating.SetRated();
    EXPECT_FALSE(rating.NeedShowRating());
}

TEST_F(MapEntryTest, TheHudLeavesTheScreenForAPageAndItsMenuReportsEachFold)
{
    MapMainUI& hub = *MapMainUI::Instance();
    const Node& shop = *hub.GetNode().Find("content/btn_shop");
    const auto isOnScreen = [&] { return hub.GetNode().WorldBox().Contains(shop.Position().xy()); };
    hub.HideMainUI();
    Run(0.5);
    EXPECT_FALSE(isOnScreen());
    const Task<> showing = hub.ShowMainUI();
    // The task lasts until the HUD is back in place, half a second at the most.
    EXPECT_FALSE(showing.IsOver());
    Run(0.5);
    EXPECT_TRUE(showing.await_ready() && isOnScreen());

    FoldedMenu& menu = *hub.GetNode().GetBelow<FoldedMenu>();
    std::string events;
    menu.Delegate = [&](bool folded, FoldedMenu::FoldEvent event) {
        events += Format("{0}{1} ", folded ? "fold" : "expand", static_cast<int>(event));
    };
    // The menu is folded already, so this reports nothing.
    menu.Fold();
    menu.GetNode().Find("btn_more")->Get<ZQUIButton>()->SimTouched();
    Run(0.5);
    menu.Fold();
    Run(0.5);
    // Event 1 comes with the tap on the button; the Fold called from code has only 2 and 3.
    EXPECT_EQ(events, "expand1 expand2 expand3 fold2 fold3 ");
}

TEST_F(MapEntryTest, AChooserThatLacksAWorldsPictureClosesAndFreesInput)
{
    std::string page = *Assets::LoadText(WorldChoosePage::Prefab);
    // The name has to be in the prefab: find would return npos otherwise, and erase would throw.
    page.erase(page.find("; world_card_3"), std::string("; world_card_3").size());
    Break(WorldChoosePage::Prefab, page);
    Notes errors;
    const Log::Listener listener([&](LogLevel level, std::string_view text) {
        if (level == LogLevel::Error) errors.emplace_back(text);
    });
    WorldChoosePage::Show();
    Run(0.5);
    // Just one error, in which 3 is the number of the world whose card was cut out.
    EXPECT_EQ(errors, Notes{"世界 3 的图片未配置"});
    EXPECT_TRUE(ZQUIDialogManager::IsIdle());
    EXPECT_FALSE(IsBlocked());
}
} // namespace
