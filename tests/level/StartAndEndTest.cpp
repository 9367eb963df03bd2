/*
 * Takes a player through starting, winning, losing, pausing and leaving level 7, and checks the
 * popup, stars, coins, reserved energy and the way back to the map. The fixture builds a new
 * player with the UI root and map tables, and its helpers run frames until a state is reached,
 * then earn likes or press dialog buttons. Hooks are replaced to record what features are told or
 * to make them fail. Energy is reserved at the start and settled later on the map, so many checks
 * depend on how far a test has waited.
 */
#include "AssetsTest.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "engine/base/Folders.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/popups/continue/ZQ_Popup_End.h"
#include "level/popups/win/WinHooks.h"
#include "map/MapTables.h"
#include "map/progress/GUserMapData.h"
#include "map/root/SceneSwitcher.h"
#include "map/scene/GameMapScene.h"
#include "player/CurrencyEvents.h"
#include "player/Enum_DailyTaskConfig_TaskType.h"
#include "player/PlayerHooks.h"
#include "player/stores/GUserData.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/input/ZQInputController.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/language/ZQLanguageManager.h"
#include "ui/loading/SceneLoading.h"
#include "ui/tips/MessageTips.h"

// Starting and leaving a level. The player has reached level 7, which costs energy and whose goal is likes.
class StartAndEndTest : public AssetsTest
{
protected:
    StartAndEndTest()
    {
        Folders::SetPlayer(testing::TempDir() + "road"); // a new player
        // Nothing saved by an earlier test may remain, or stars and coins would start from other
        // values. This comes before the stores are used below.
        Files::Remove(testing::TempDir() + "road");
        ZQKitchenSoundsManager::Instance().InitSoundsManager();
        Assets::LoadTemplate("Assets/Duviriz/UI_Pub/Prefab/ui_root.prefab")->Instantiate();
        // Called for its side effect: the instance has to exist before currencies change.
        CurrencyEvents::Instance();
        LoadMapTables();
        MapDataManager::Instance().JumpToLevle(LevelPlace{.level = 7}, {.updateCurrentWorldInfo = true});
        // The last test relies on this amount: 5 less two starts leaves 3.
        GUserData::Instance().SetConfigValueIntP1(GUserData::Key::S_Energy, 5);
    }

    void Open(const ZQ_FightChoices& choices = {})
    {
        // The task isn't kept; the state of the level tells when the start is through.
        level.StartFight(Seven, choices);
        RunUntil([this] { return level.FightState() == ZQ_FightState::Start; });
        Run(3); // pause requests are dropped until then
    }

    void EarnLikes(int missing = 0)
    {
        const int target = level.FightData()->GetProgress().Target;
        // Without a node nothing has to fly, so the like counts directly. With missing = 1 the
        // level ends one like short of its goal.
        for (int like = 0; like < target - missing; like++) level.FightData()->OnTriggerServeFoodGood(nullptr);
        Run(1);
    }

    template <class Condition>
    void RunUntil(Condition isMet)
    {
        // Frames of no length let loading go on while the game's time stands still. After 600 of
        // them the check fails, but the test itself carries on.
        for (int frame = 0; frame < 600 && !isMet(); frame++) Run(0);
        EXPECT_TRUE(isMet());
    }

    // The name of the dialog that is open, or "".
    std::string Dialog()
    {
        const Node* dialogs = scene.Root().Find("UIRoot(Clone)/Dialogs");
        for (const Node* dialog : dialogs->Children())
            if (dialog->IsActive()) return dialog->Name().substr(0, dialog->Name().find('('));
        return "";
    }

    void Press(const std::string& button)
    {
        Run(0.5); // until the dialog has grown
        const Node* dialogs = scene.Root().Find("UIRoot(Clone)/Dialogs");
        // The last child is the dialog on top, so one must be open. The button's path starts below
        // its Bg node.
        dialogs->Children().back()->Find("Bg/" + button)->Get<ZQUIButton>()->SimTouched();
    }

    // The map can exist while the loading screen still covers it, so that has to be gone too.
    bool IsOnMap() const { return scene.Find<GameMapScene>() && !scene.Find<SceneLoading>(); }
    static int Stars() { return GUserMapData::Instance().GetLevelStarNum(1, 1, 7); }
    static int Coins() { return GUserData::Instance().GetConfigValueIntP2(GUserData::Key::S_Coin, 1); }
    // Energy set aside by starts that the map hasn't settled yet. A win gives it back, a loss
    // leaves it.
    static int Reserved() { return GUserData::Instance().GetTempThewCostValue(); }

    // World, kitchen and star keep their defaults.
    static constexpr ZQ_FightManager::Level Seven{.level = 7};
    ZQ_FightManager& level = ZQ_FightManager::Instance();
};

namespace
{
struct End
{
    const char* what;
    // How many likes short of the goal the level ends.
    int missing; // likes
    void (*happens)(ZQ_FightManager& level);
    const char* popup;
    // The stars also stand for the coins paid and the levels counted, since here both come with a
    // win alone.
    int stars, reserved; // afterwards
};
// Found by the test library through the namespace of End; without it a failure would print the
// bytes of the struct.
void PrintTo(const End& one, std::ostream* out) { *out << one.what; }

// Two rows go against the number of likes: the debug panel wins one short of the goal, and giving
// up loses although the goal is reached.
const End Ends[] = {
    {"won", 0, [](ZQ_FightManager& l) { l.OnTriggerFightOver(); }, "ZQ_Popup_Win", 1, 0},
    {"goal missed", 1, [](ZQ_FightManager& l) { l.OnTriggerFightOver(); }, "ZQ_Popup_Lose", 0, 1},
    {"won from the debug panel", 1, [](ZQ_FightManager& l) { l.OnGMTriggerWin(); }, "ZQ_Popup_Win", 1, 0},
    {"given up", 0, [](ZQ_FightManager& l) { l.OnTriggerLose(); }, "ZQ_Popup_Lose", 0, 1},
};

class EndTest : public StartAndEndTest, public testing::WithParamInterface<End>
{
};

TEST_P(EndTest, ShowsItsPopupAndIsSaved)
{
    const End& is = GetParam();
    int levelsCompleted = 0;
    // Adds up the counts instead of noting a call, so a level counted twice would show as 2.
    Replace(PlayerHooks::countForTask, [&](Enum_DailyTaskConfig_TaskType task, int count) {
        if (task == Enum_DailyTaskConfig_TaskType::LevelsCompleted) levelsCompleted += count;
    });
    Open();
    EarnLikes(is.missing);
    // Both are read before the level ends, because ending it pays the coins out.
    const int coins = Coins(), earned = level.FightData()->GetProgress().BasicCoin;
    is.happens(level);
    Run(4);
    EXPECT_EQ(Dialog(), is.popup);
    EXPECT_EQ(Stars(), is.stars);
    // With one star the player gets exactly what was earned, with none nothing.
    EXPECT_EQ(Coins() - coins, is.stars * earned);
    EXPECT_EQ(Reserved(), is.reserved);
    EXPECT_EQ(levelsCompleted, is.stars);
}

INSTANTIATE_TEST_SUITE_P(Levels, EndTest, testing::ValuesIn(Ends));

TEST_F(StartAndEndTest, AnOfferToPlayOnSaysHowLittleIsMissing)
{
    // Up to a point the text names the number, with its own wording for one. Four are too many for
    // that, and a general text takes their place.
    const std::pair<int, const char*> cases[] = {
        {2, "Only 2 likes to go!"}, {1, "Only one like to go!"}, {4, "That was the last guest!"}};
    ZQLanguageManager::Instance().Init();
    for (const auto& [missing, text] : cases)
    {
        Open();
        // One like fewer than needed for the case, as the next line adds it with a node to fly
        // from. For 2 missing, three are left out here and one is in the air, so the offer must
        // count flying likes as reached.
        EarnLikes(missing + 1);
        level.FightData()->OnTriggerServeFoodGood(&level.FightMono()->GetNode()); // this one is still flying
        level.FightData()->ShowEndPopupGuest();
        Run(2);
        const auto offer = ZQUIDialogManager::GetDialog<ZQ_Popup_End_Guest>();
        ASSERT_TRUE(offer);
        EXPECT_EQ(offer->Find("Bg/content/reason")->Get<Text>()->GetText(), text);
        // The dialog would otherwise still be there when the next case looks for its own.
        ZQUIDialogManager::OnCloseAllDialog();
    }
}

TEST_F(StartAndEndTest, AResultThatCantBeShownLeadsToTheMapAsWell)
{
    // An empty prefab makes the win popup fail to load. The result must be saved all the same, and
    // the player must not be stuck in a finished level.
    Write("Assets/Duviriz/RidurovOzaze/UI/Prefab/popup_win.prefab", "");
    Open();
    EarnLikes();
    level.OnTriggerFightOver();
    RunUntil([this] { return IsOnMap(); });
    EXPECT_EQ(Stars(), 1);
    // The win has also opened level 8.
    EXPECT_EQ(GUserMapData::Instance().GetLatestLevel(), (LevelPlace{1, 1, 8, 1}));
}

TEST_F(StartAndEndTest, OnlyAMainLevelPaysDiamondsAndEventsComeBeforeTheStars)
{
    // Tells a hook that wasn't called from one that saw no stars.
    int starsSeen = -1;
    // The comma first notes the stars saved at that moment and then returns an empty show.
    Replace(WinHooks::awards, [&]() -> WinShow { return starsSeen = std::max(starsSeen, Stars()), WinShow(); });
    const auto diamonds = [] { return GUserData::Instance().GetConfigValueIntP1(GUserData::Key::S_Diamond); };
    const int before = diamonds();
    // Main has to come first. Its win pays 8 diamonds and saves three stars, so the second round
    // can show that Pink adds no diamonds and that the hook now sees the 3 from before.
    for (const LevelType type : {LevelType::Main, LevelType::Pink})
    {
        const Task<bool> start = level.StartFight({.level = 7, .star = 3}, {.type = type});
        RunUntil([&] { return start.IsOver(); });
        level.OnGMTriggerWin();
        // Measured from before the loop, so 8 in both rounds means that the second paid nothing.
        EXPECT_EQ(diamonds() - before, 8);
        EXPECT_EQ(starsSeen, type == LevelType::Main ? 0 : 3);

        const Task<> quit = level.OnQuitFight(ZQ_FightResultState::Win);
        // Read before quitting has finished: the result must be there as soon as OnQuitFight
        // returns. value() throws if it isn't.
        const auto result = MapDataManager::Instance().CurrentUserFightResultData.value();
        EXPECT_EQ(result.levelConfig->kitchen_level, 7);
        EXPECT_TRUE(result.success);
        EXPECT_EQ(result.isPinkLevel, type == LevelType::Pink);
        EXPECT_EQ(result.isBlueLevel, type == LevelType::Main);
        // The next round starts a level, so this one must be left completely.
        RunUntil([&] { return quit.IsOver(); });
    }
}

// Throws when its node becomes active.
class ThrowsWhenShown final : public Component
{
public:
    // Lets a start fail late, after the prefab has loaded and its components exist.
    void Enabled() override { throw std::runtime_error("broken view"); }
};
REGISTER_COMPONENT(ThrowsWhenShown);

struct BrokenFile
{
    // The path below the restaurant's folder, what is written there, and the line expected in the
    // log.
    const char *name, *text, *error;
};
void PrintTo(const BrokenFile& one, std::ostream* out) { *out << one.name << ": " << one.error; }

class FailedStartTest : public StartAndEndTest, public testing::WithParamInterface<BrokenFile>
{
};

TEST_P(FailedStartTest, ReturnsToTheMapAndCostsNothing)
{
    const std::string file = std::string("Assets/Duviriz/RidurovOzaze_1_1/") + GetParam().name;
    Write(file, GetParam().text);
    // The second call comes while the first is still loading and has to be turned away at once,
    // without a reservation or an error of its own.
    const Task<bool> first = level.StartFight(Seven), second = level.StartFight(Seven);
    EXPECT_TRUE(second.IsOver()) << "one start is under way";
    RunUntil([&] { return first.IsOver(); });
    EXPECT_TRUE(IsOnMap());
    EXPECT_EQ(level.FightData(), nullptr);
    EXPECT_EQ(Reserved(), 0);
    // Exactly one, so the failure is neither swallowed nor reported by two layers.
    EXPECT_EQ(std::ranges::count(logged, GetParam().error), 1);

    Remove(file);
    // The broken file may still be held in memory, and a new start would then fail again although
    // it is gone from disk.
    Assets::ForgetUnused();
    Run(1); // the map settles what was reserved, and lets no tap through until then
    // A failed start must leave nothing behind that blocks the next one, which reserves its one
    // energy as usual.
    Open();
    EXPECT_EQ(Reserved(), 1);
}

// The three fail at different stages: a prefab without the component the level needs, one whose
// component is there but throws when shown, and data that breaks off in the middle.
INSTANTIATE_TEST_SUITE_P(
    Levels, FailedStartTest,
    testing::Values(BrokenFile{"GameLv.prefab", "<node/>", "ZQ_FightMono.Init m_FightLvMono is null!"},
                    BrokenFile{"GameLv.prefab", R"(<node add="ZQ_FightLvMono ThrowsWhenShown"/>)", "broken view"},
                    BrokenFile{"CD/CF5.json", R"({"data":[{"id":)", "加载餐厅[Main]1-1的数据失败1"}));

TEST_F(StartAndEndTest, ALevelThatIsBeingLeftOpensNoPopup)
{
    Open();
    level.OnTriggerFightOver(); // its lose popup is due in 0.65 s
    // Leaves 0.2 s before the popup is due, so quitting has to cancel something already scheduled.
    Run(0.45);
    level.OnQuitFight(ZQ_FightResultState::Pause);
    Run(3);
    EXPECT_TRUE(IsOnMap());
    EXPECT_EQ(Dialog(), "");

    Open();
    // Here the level is left in the same frame, before even this short delay can pass.
    level.OnTriggerLose(); // due in 50 ms
    level.OnQuitFight(ZQ_FightResultState::Pause);
    Run(3);
    EXPECT_EQ(Dialog(), "");
}

TEST_F(StartAndEndTest, ADialogThatIsAboutToOpenAsTheMapIsLeftDoesNotLieOverTheLevel)
{
    // The message is requested just as loading begins, so it could open after the dialogs of the
    // map have been closed.
    Open({.startLoading = [] { MessageTips::ShowMessage(MessageTips::Data()); }});
    EXPECT_EQ(Dialog(), "");
}

TEST_F(StartAndEndTest, LosingFocusOpensThePausePopup)
{
    level.StartFight(Seven);
    RunUntil([this] { return level.FightState() == ZQ_FightState::Start; });
    // Still within the time in which pause requests are dropped.
    Run(0.5);
    scene.AppFocused(false);
    Run(1);
    EXPECT_EQ(Dialog(), "") << "the level has only just begun";

    Run(2);
    // Going to the background reports both a lost focus and a pause. They must lead to one popup:
    // a second would still be open after btn_play.
    scene.AppFocused(false);
    scene.AppPaused(true);
    scene.AppPaused(false);
    scene.AppFocused(true);
    Run(1);
    EXPECT_EQ(Dialog(), "ZQ_Popup_Pause");
    const int guests = level.FightData()->GetProgress().GuestsToCome;
    Run(30);
    // Half a minute would otherwise bring guests, so an unchanged number shows that the level
    // really stands still.
    EXPECT_EQ(level.FightData()->GetProgress().GuestsToCome, guests) << "nobody comes meanwhile";

    Press("btn_play");
    Run(1);
    EXPECT_EQ(Dialog(), "");
    EXPECT_EQ(level.FightState(), ZQ_FightState::Start);
    // Ads take the focus as well, and the player shouldn't find a pause popup after one.
    level.SetWatchingAd(true);
    scene.AppPaused(true);
    Run(1);
    EXPECT_EQ(Dialog(), "") << "an ad is playing";
}

TEST_F(StartAndEndTest, FeaturesHearOfEachMomentOnceAndEverySecondLossEarnsATip)
{
    std::string heard;
    Replace(LevelHooks::levelStarted, [&] { heard += "start "; });
    Replace(LevelHooks::showNewDishes, [&] { return heard += "dishes ", true; });
    // Asks for the tip inside the hook, so it must be decided before the features are told of the
    // loss.
    Replace(LevelHooks::levelLost, [&] { heard += level.ShowItemTip() ? "tip " : "lost "; });
    Replace(LevelHooks::levelLeft, [&](ZQ_FightResultState how) { heard += Format("left{0}", static_cast<int>(how)); });
    const auto lose = [&](LevelType type) {
        Open({.type = type});
        // Called twice on purpose: the second call must not be heard.
        level.OnTriggerLose();
        level.OnTriggerLose();
        // Returns what was heard and empties it for the next level.
        return std::exchange(heard, {});
    };
    EXPECT_EQ(lose(LevelType::Main), "start dishes lost ");
    // The second loss in a row gives the tip, and the third starts counting again. Pink also
    // leaves out the new dishes.
    EXPECT_EQ(lose(LevelType::Pink), "start tip ");
    EXPECT_EQ(lose(LevelType::Yacht), "start dishes lost ");

    Open();
    level.OnGMTriggerWin();
    Run(2);
    level.OnQuitFight(ZQ_FightResultState::Win);
    // The second call must not report the level as left again, so a single left1 is expected
    // below.
    level.OnQuitFight(ZQ_FightResultState::Win);
    RunUntil([this] { return IsOnMap(); });
    // The Yacht level was a first loss. Without the win in between, this one would be the second
    // and read "tip".
    EXPECT_EQ(lose(LevelType::Main), "start dishes left1start dishes lost ") << "the win has cleared the count";
}

TEST_F(StartAndEndTest, ABrokenEventKeepsThePlayerNeitherOutOfALevelNorInIt)
{
    std::string heard;
    // Takes any arguments, so that it fits hooks of different signatures.
    const auto fail = [](auto&&...) { throw std::runtime_error("broken event"); };
    Replace(LevelHooks::prepareRun, fail);
    Replace(LevelHooks::levelStarted, fail);
    // Removes the real listeners, so that just the two added below are called. The failing one
    // comes first, to show that the one after it is still reached.
    ClearForTest(LevelHooks::levelLost);
    ClearForTest(LevelHooks::levelLeft);
    LevelHooks::levelLost.Add("Yacht", fail);
    LevelHooks::levelLeft.Add("Yacht", fail);
    LevelHooks::levelLost.Add("Season", [&] { heard += "lost "; });
    LevelHooks::levelLeft.Add("Season", [&](ZQ_FightResultState) { heard += "left"; });

    Open();
    level.OnTriggerLose();
    level.OnQuitFight(ZQ_FightResultState::Fail);
    RunUntil([this] { return IsOnMap(); });
    EXPECT_EQ(heard, "lost left");
    // One for each of the four failing hooks.
    EXPECT_EQ(std::ranges::count(logged, "broken event"), 4);
}

TEST_F(StartAndEndTest, AnEventsLevelLeadsBackToItsMap)
{
    Write("Assets/show.prefab", R"(<node name="Show"/>)");
    ClearForTest(SceneSwitcher::eventMaps);
    // Registered under the name of the level type, which is how leaving a Yacht level finds its
    // own map instead of the main one.
    SceneSwitcher::eventMaps.Add("Yacht", {.addresses = [] { return std::vector<std::string>{"Assets/show.prefab"}; }});
    Open({.type = LevelType::Yacht});
    const Task<> quit = level.OnQuitFight(ZQ_FightResultState::Pause);
    RunUntil([&] { return quit.IsOver(); });
    EXPECT_NE(scene.Root().Find("Show(Clone)"), nullptr);
    EXPECT_EQ(level.FightData(), nullptr);
}

TEST_F(StartAndEndTest, AStartClosesOpenDialogs)
{
    Open();
    // Leaves the pause popup open, so the second start begins with a dialog on screen.
    level.OnShowPauseDialog();
    Run(1);
    Open();
    EXPECT_EQ(Dialog(), "");
}

TEST_F(StartAndEndTest, OnlyTheFirstStarsOfTheFirstTwoLevelsAreFree)
{
    EXPECT_FALSE(ZQ_FightManager::CostsEnergy({.level = 2}));
    EXPECT_TRUE(ZQ_FightManager::CostsEnergy({.level = 2, .star = 2}));
    EXPECT_TRUE(ZQ_FightManager::CostsEnergy({.level = 3}));
    // Level and star keep their defaults here, so the free start belongs to the first kitchen and
    // not to low level numbers as such.
    EXPECT_TRUE(ZQ_FightManager::CostsEnergy({.kitchenId = 2}));
}

TEST_F(StartAndEndTest, ARetryStartsAfreshAndReservesMoreEnergy)
{
    Open();
    // Gives the first try some progress, so that the 0 after the retry means something.
    level.FightData()->OnTriggerServeFoodGood(nullptr);
    level.OnTriggerLose();
    Run(1);
    Press("btn_retry/retry");
    RunUntil([this] { return level.FightState() == ZQ_FightState::Start; });
    EXPECT_EQ(level.FightData()->GetProgress().Reached, 0);
    // One from the first start and one from the retry: losing hasn't given the first back.
    EXPECT_EQ(Reserved(), 2);

    level.OnTriggerLose();
    Run(1.5);
    ZQInputController::DispatchEscapePressedEvent(); // closes the popup
    // Taps are blocked until the map has settled the reservation, so this waits for more than the
    // map being visible.
    RunUntil([this] { return IsOnMap() && !GlobalEventInterrupter::IsEventInterrupted(); });
    EXPECT_EQ(Reserved(), 0);
    // Both tries were lost, so the two reserved are now really taken from the 5.
    EXPECT_EQ(GUserData::Instance().GetConfigValueIntP1(GUserData::Key::S_Energy), 3);
}
} // namespace
