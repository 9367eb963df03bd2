/*
 * Takes a level from the loading screen to play, and from play to its result, a retry or the map.
 * StartFight clears the previous run, resets the manager, builds the data and then the view, and
 * shows the level as the loading screen goes. OnStart leads through WaitStart to the moment when
 * play begins. OnWin and OnFailed book the result and ask for a popup, and fall back to
 * OnQuitFight if none comes. StartFight and OnQuitFight share m_isInTransition, so that neither
 * can begin while the other is still under way.
 */
#include "engine/base/Format.h"
#include "engine/scene/Template.h"
#include "engine/time/Clock.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "framework/core/Guarded.h"
#include "framework/core/RaisedFlag.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/items/ZQ_FightUserData.h"
#include "level/engine/run/ZQ_DynamicDifficulty.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/engine/tables/ZQ_FightDataLoader.h"
#include "map/progress/MapDataManager.h"
#include "map/root/SceneSwitcher.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "player/Enum_DailyTaskConfig_TaskType.h"
#include "player/PlayerHooks.h"
#include "player/UserGameCountManager.h"
#include "player/stores/SGameLevelStats.h"
#include "player/stores/UserEnergy.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/dialogs/ZQUIDialogManager.h"
#include "ui/loading/SceneLoading.h"
#include "ui/tips/FloatTips.h"

using Sound = Enum_CD11_Sounds_gt;

// A map registered under the name of the type goes first; any other type leads to the world map.
// The callback is handed on to the switch, so that a caller can leave its clean-up until then.
static Task<> ReturnToMap(LevelType type, Action<> covered)
{
    if (SceneSwitcher::eventMaps.Find(NameOf(type)))
        co_await SceneSwitcher::LoadingEventScene(std::string(NameOf(type)), covered);
    else if (const LevelHooks::MapSwitch* toWorldMap = LevelHooks::maps.Find("World"))
        co_await (*toWorldMap)(covered);
}

// An event whose listener throws must neither cost the other events their turn, nor keep the player out of the level or in it.
template <class... Args>
static void Report(const Hook<void(Args...)>& hook, std::type_identity_t<Args>... args)
{
    // The arguments are passed on without forwarding, as the first listener could otherwise move
    // them away from the next. Their types come from the hook alone, so a call may pass anything
    // that converts.
    for (const auto& listener : hook.Members()) Guarded([&] { listener(args...); });
}

// The star is not part of the key; the statistics take it as a separate argument.
static int StatisticsKey(const ZQ_FightManager::Level& level)
{
    return SGameLevelStats::LevelKey(level.worldId, level.kitchenId, level.level);
}

// Every level of the star-chef show counts as blue, and so brings drops and takes timed boosters.
static bool IsBlue(const ZQ_FightManager::Level& level, LevelType type)
{
    // Only Main and Pink levels need the lookup below. Other types are decided here: blue for the
    // show, not blue for the rest.
    if (type != LevelType::Main && type != LevelType::Pink) return type == LevelType::StarChefShow;
    const MapWorldConfig* world = MapDataManager::Instance().CurrentMapWorldConfig();
    // The map may stand at another world than the level's. Its blue level then says nothing about
    // this one, and the level is not blue.
    const MapLevelConfig* blue = world && world->world_id == level.worldId ? world->FindBlueLevel() : nullptr;
    return blue && blue->kitchen == level.kitchenId && blue->kitchen_level == level.level;
}

// ---- starting

bool ZQ_FightManager::CostsEnergy(const Level& level)
{
    // Levels 1 and 2 of the first kitchen in world 1 are free at star 1. Level 2 at star 2 costs
    // energy, and so does level 3 at star 1.
    return level.worldId > 1 || level.kitchenId > 1 || level.level > 2 || level.star > 1;
}

// One that opens in the last moment would lie over the level. While it is still pending, it can't be closed.
static Task<> CloseAllDialogs()
{
    // Bounds the wait, so that a dialog that never settles can't hold up the start.
    constexpr int LongestFrames = 30;
    ZQUIDialogManager::OnCloseAllDialog();
    for (int frame = 0; frame < LongestFrames && !ZQUIDialogManager::IsIdle(); frame++)
    {
        co_await NextFrame();
        ZQUIDialogManager::OnCloseAllDialog();
    }
}

Task<bool> ZQ_FightManager::StartFight(Level level, ZQ_FightChoices choices)
{
    // A second tap during a start or a quit gets false at once and leaves the run alone.
    if (m_isInTransition) co_return false;
    const RaisedFlag transition(m_isInTransition);
    Clock::SetTargetFrameRate(FrameRate);
    Stop();
    co_await SceneLoading::ShowAsync();
    choices.startLoading();
    co_await CloseAllDialogs();
    ZQUIDialogManager::SetMaskVisibility(false); // it would go 0.2 s later, and darken a level that loads quickly
    // The old run goes only now that the loading screen hides it. Reset has to come after Stop, as
    // it releases the hold that Stop has added.
    DestroyRun();
    Reset(level, choices);

    // Tells a level that was really revealed from one that failed, whether in Build or in
    // ShowView. Both failures end in AbortStart.
    bool isShown = false;
    const auto reveal = [&] {
        ShowView();
        isShown = true; // not reached if it throws
    };
    if (co_await Build()) co_await SceneLoading::HideAsync(reveal);
    if (!isShown)
    {
        co_await AbortStart();
        co_return false;
    }
    TouchEnable = true;
    ZQKitchenSoundsManager::Play(Sound::LevelStart);
    // Where there is a goal panel, play follows it; without one, the start has to come from here.
    if (!m_FightMono->HasGoalPanel()) OnStart();
    co_return true;
}

// The manager outlives its runs, so what one run leaves behind must be cleared before the next is
// built. m_LevelLoseCount is left alone, because ShowItemTip counts losses across retries.
void ZQ_FightManager::Reset(const Level& level, const ZQ_FightChoices& choices)
{
    m_Level = level;
    m_choices = choices;
    m_holds.ReleaseAll();
    m_Starting = m_TriggerPause = false;
    WatchedVideo = ConditionTriggered = false;
    m_hasPlayBegun = m_isCountedForDifficulty = false;
    SetConditionCount(0);
    m_LoseConditionType = {};
    m_DialogCheckTick = m_WaitFightEnd = m_FightDuration = m_FightStartDuration = 0;
    m_DailyTaskProgress.clear();
    InitScreen();
    SetFightCoinIcon(choices.type);
}

// The type and the two flags are set before CheckAct and the listeners, so that both can go by
// them.
void ZQ_FightManager::PrepareLevelParams()
{
    m_LevelParams.Clear();
    m_LevelParams.type = m_choices.type;
    m_LevelParams.isFlagLevel = m_choices.isFlagLevel;
    m_LevelParams.isBlueLevel = IsBlue(m_Level, m_choices.type);
    m_LevelParams.CheckAct();
    Report(LevelHooks::prepareRun, m_LevelParams);
}

// No exception leaves this: it would keep the loading screen up for good.
Task<bool> ZQ_FightManager::Build()
{
    try
    {
        PrepareLevelParams();
        // The view is built only if the data succeeded, since BuildView hands itself to
        // m_DataManager.
        co_return co_await BuildData() && co_await BuildView();
    }
    catch (const std::exception& error)
    {
        ZQDebug::LogError(error.what());
        co_return false;
    }
}

// Fills m_FightConfig and m_DataManager, which BuildView and ShowView rely on. False sends
// StartFight to AbortStart, which also discards what was made up to then.
Task<bool> ZQ_FightManager::BuildData()
{
    const auto [worldId, kitchenId, level, star] = m_Level;
    m_FightConfig = co_await ZQ_FightDataLoader::Instance().LoadKitchenData(worldId, kitchenId, m_choices.type);
    if (!m_FightConfig->IsComplete())
    {
        ZQDebug::LogError(Format("加载餐厅[{0}]{1}-{2}的数据失败1", NameOf(m_choices.type), worldId, kitchenId));
        co_return false;
    }
    m_DataManager = std::make_unique<ZQ_FightDataManager>();
    if (m_DataManager->Init(m_FightConfig, level, star, m_choices) != ZQ_FightDataStatus::Success)
    {
        ZQDebug::LogError(Format("加载餐厅[{0}]{1}-{2}的数据失败2", NameOf(m_choices.type), worldId, kitchenId));
        co_return false;
    }
    co_await m_LevelParams.CheckFDDD(worldId, kitchenId, level, star, m_choices.type);
    // Comes after Init, which loads the values to adjust, and before InitCustomer, so that the
    // customers are set up from the adjusted data.
    if (DynamicDifficultyConfig()) m_DataManager->ApplyDynamicDifficulty(*DynamicDifficultyConfig());
    m_DataManager->InitCustomer();
    co_return true;
}

Task<bool> ZQ_FightManager::BuildView()
{
    const std::string kitchen = ZQ_FightDataLoader::ParseKitchenAssetPath(m_Level.worldId, m_Level.kitchenId);
    const auto root = co_await ZQAsyncLoader::LoadAssetAsync<Template>("Assets/Duviriz/RidurovOzaze/Fight.prefab");
    const auto scene = co_await ZQAsyncLoader::LoadAssetAsync<Template>(kitchen + "/GameLv.prefab");
    // Checked before anything is instantiated. If Init fails further down, the node already
    // exists, and DestroyRun removes it.
    if (!root || !scene) co_return false;

    Node& node = root->Instantiate();
    node.SetActive(false); // until it is complete
    m_FightMono = LevelHooks::createView(node);
    m_DataManager->SetFightMono(*m_FightMono);
    co_return m_FightMono->Init(*scene);
}

// The costs are booked here and not in Build, so a level that fails to load takes neither boosters
// nor energy. Show comes first for the same reason: if it throws, nothing has been paid yet.
void ZQ_FightManager::ShowView()
{
    m_FightMono->Show();
    m_DataManager->Boosters().PayForUsingItems();
    ZQ_FightUserData::Instance().ClearUserFightLevelBufItems(LevelTypeD(), m_Level.worldId, m_Level.kitchenId,
                                                             m_Level.level);
    if (CostsEnergy(m_Level)) TheEnergy().IncreaseTempThewCostValue();
    QTRPro_SGameEvent::SendEvent_LevelEnter();
    // OnWin reads this count again: during the first run of a level at this star it is already 1,
    // not 0.
    SGameLevelStats::Instance().Add(SGameLevelStats::Stat::LevelStarts, StatisticsKey(m_Level), m_Level.star, 1);
    Report(LevelHooks::levelStarted);
}

Task<> ZQ_FightManager::AbortStart()
{
    constexpr int StartFailedText = 9100026;
    DestroyRun();
    // Must follow DestroyRun, which sets the state to Init.
    SetFightState(ZQ_FightState::ErrorLoadData);
    FloatTips::ShowTips(StartFailedText);
    // The run is already gone, so there is nothing left to do once the map covers the screen.
    co_await ReturnToMap(LevelTypeD(), {});
}

void ZQ_FightManager::OnStart()
{
    // A repeated call in the same run does nothing, until Reset lowers m_Starting. Without a view
    // the flag stays down, as the first check ends the line.
    if (!m_FightMono || std::exchange(m_Starting, true)) return;
    CheckStory();
    Report(LevelHooks::playStarted);
}

// No level has a story scene, so play follows the goal panel directly.
void ZQ_FightManager::CheckStory() { WaitStart().BelongTo(*m_FightMono); }

// The lesson of this level; or else its new dishes, at the first star only. At once, as a tap before it could use up the
// food that the lesson needs.
void ZQ_FightManager::StartLessons()
{
    const bool isMain = LevelTypeD() == LevelType::Main;
    if (isMain && m_Level.worldId == 1) LevelHooks::startLesson();
    // On the main map new dishes are shown at star 1. The three event types show them at any star,
    // and the remaining types, such as Pink, not at all.
    const bool hasNewDishes = isMain ? m_Level.star == 1
                                     : LevelTypeD() == LevelType::Yacht || LevelTypeD() == LevelType::DiningCar ||
                                           LevelTypeD() == LevelType::Season;
    if (!hasNewDishes || m_choices.FoodGuideDisableFlag) return;
    // A lesson begun above takes precedence over the dishes. The warning is written only if there
    // were dishes to skip.
    if (!LevelHooks::isLessonShown())
        LevelHooks::showNewDishes();
    else if (!m_DataManager->FoodGuide1List().empty())
        ZQDebug::LogWarning(Format("餐厅[{0}]跳过菜品强制引导,{1}-{2}-{3}[m_Star]", NameOf(m_choices.type),
                                   m_Level.worldId, m_Level.kitchenId, m_Level.level));
}

// With boosters, the state becomes Start after 1500 + 100 = 1600 ms and the view's StartFight
// follows at 2100 ms. Without them it is 100 and 600 ms. m_hasPlayBegun is raised last, so it
// stays false during the opening.
Task<> ZQ_FightManager::WaitStart()
{
    constexpr int BoostersFlyIn = 1500, BeforePlay = 100, BeforeTheButtons = 500;
    const int boosters = m_FightMono->BuffBar()->ShowItemUse();
    m_FightMono->TargetBar()->OnUpdateIcon();
    m_DataManager->OnCheckUpgradeEffect();
    if (boosters > 0) co_await Delay(BoostersFlyIn);
    co_await Delay(BeforePlay);
    SetFightState(ZQ_FightState::Start);
    ZQDebug::Log(Format("餐厅[{0}]{1}-{2}-{3}-{4}-正式开始战斗...", NameOf(m_choices.type), m_Level.worldId,
                        m_Level.kitchenId, m_Level.level, m_Level.star));
    StartLessons();
    co_await Delay(BeforeTheButtons);
    m_FightMono->StartFight();
    m_hasPlayBegun = true;
}

// ---- results

// Once for each run. Quitting from the pause is a loss.
void ZQ_FightManager::CountForDifficulty(ZQ_FightResultState result)
{
    // After a loss, OnFailed counts first, and the call from OnQuitFight then finds the flag
    // raised. Without a difficulty config nothing is counted and the flag stays as it is.
    if (!DynamicDifficultyConfig() || std::exchange(m_isCountedForDifficulty, true)) return;
    if (result == ZQ_FightResultState::Win)
        ZQ_DynamicDifficulty::Instance().AddWinCount(*DynamicDifficultyConfig());
    else
        ZQ_DynamicDifficulty::Instance().AddLoseCount();
}

void ZQ_FightManager::OnCommitDailyTask()
{
    // The map is emptied before the loop, so a second commit doesn't count the same progress
    // again.
    for (const auto& [task, count] : std::exchange(m_DailyTaskProgress, {})) PlayerHooks::countForTask(task, count);
}

Task<> ZQ_FightManager::OnWin()
{
    IncreaseNumberOfTaskCompletions(Enum_DailyTaskConfig_TaskType::LevelsCompleted);
    const int starts = SGameLevelStats::Instance().Get(
        SGameLevelStats::Stat::LevelStarts, SGameLevelStats::Scope::Total, StatisticsKey(m_Level), m_Level.star);
    // ShowView has already counted this run, so a win at the first try finds 1. Both increases
    // must come before the commit, which hands over what has been collected so far.
    if (starts <= 1) IncreaseNumberOfTaskCompletions(Enum_DailyTaskConfig_TaskType::FirstTryWins);
    OnCommitDailyTask();
    RemoveLevelLoseCount();
    CountForDifficulty(ZQ_FightResultState::Win);
    if (!co_await ShowPopup(&LevelHooks::Popups::win))
        OnQuitFight(ZQ_FightResultState::Win); // the rewards are already saved
}

// An empty name means that OnFailed leaves the missing popup out of the log.
static std::string_view NameInTheLog(LevelType type)
{
    switch (type)
    {
    case LevelType::DiningCar: return "迷你餐车活动关卡";
    case LevelType::Season: return "季节活动关卡";
    case LevelType::StarChefShow: return "星厨秀活动";
    default: return {};
    }
}

// The loss is booked before the delay, so leaving during the wait doesn't lose it.
Task<> ZQ_FightManager::OnFailed(int milliseconds)
{
    CountForDifficulty(ZQ_FightResultState::Fail);
    if (LevelTypeD() != LevelType::DiningCar) AddLevelLoseCount(); // its levels have no tips
    Report(LevelHooks::levelLost);
    co_await Delay(milliseconds);
    // Once the popup is shown, the next step is up to it, be it a retry or the way out.
    if (co_await ShowPopup(&LevelHooks::Popups::lose)) co_return;
    if (const std::string_view name = NameInTheLog(LevelTypeD()); !name.empty())
        ZQDebug::LogWarning(Format("[{0}]弹窗为空", name));
    OnQuitFight(ZQ_FightResultState::Fail);
}

bool ZQ_FightManager::ShowItemTip() const
{
    // Counts of 2 and 4 give the tip, 1 and 3 don't. A level with no entry gives none, although
    // zero would be even.
    const auto losses = m_LevelLoseCount.find(m_Level);
    return losses != m_LevelLoseCount.end() && losses->second % 2 == 0;
}

// ---- leaving

// The run stays visible while the loading screen comes in, but must not end or open a popup any more.
void ZQ_FightManager::Stop()
{
    // Stays in place until Reset releases it at the next start.
    m_holds.Add(LevelHold::Leaving);
    m_losePopup.End();
    m_conditionOffer.End();
    if (m_DataManager) m_DataManager->Visual_StopAll();
}

// Also runs when nothing has been built, as at the first start, so the view is checked before its
// node is used.
void ZQ_FightManager::DestroyRun()
{
    if (m_FightMono) m_FightMono->GetNode().Destroy();
    m_DataManager = nullptr;
    m_FightConfig = nullptr;
    SetFightState(ZQ_FightState::Init);
}

// Plays the same level again with newly chosen boosters. Choices not named here, such as
// FoodGuideDisableFlag, go back to their defaults. The level is passed by value, so Reset can
// safely overwrite m_Level with it.
Task<bool> ZQ_FightManager::OnRetry(std::vector<Item> itemList)
{
    return StartFight(m_Level, {.type = m_choices.type,
                                .isFlagLevel = m_choices.isFlagLevel,
                                .boosters = std::move(itemList),
                                .level = m_choices.level});
}

Task<> ZQ_FightManager::OnQuitFight(ZQ_FightResultState result)
{
    // Without a data manager there is no run to leave, as after DestroyRun.
    if (m_isInTransition || !m_DataManager) co_return;
    const RaisedFlag transition(m_isInTransition);
    Stop();
    CountForDifficulty(result);
    UserGameCountManager& counts = UserGameCountManager::Instance();
    // Each quit counts as an entry. A result other than Win or Fail adds to neither of the two
    // counts below.
    counts.UpdateUserEnterFightCount();
    if (result == ZQ_FightResultState::Win) counts.UpdateUserFightSucceedCount();
    if (result == ZQ_FightResultState::Fail) counts.UpdateUserFightFailedCount();
    ZQUIDialogManager::OnCloseAllDialog();
    Report(LevelHooks::levelLeft, result);
    // The run is destroyed from within the switch, not before it, as it stays visible until the
    // map's loading screen is in.
    co_await ReturnToMap(LevelTypeD(), {this, &ZQ_FightManager::DestroyRun});
}
