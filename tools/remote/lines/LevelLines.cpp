// Opening and playing levels, and the three views that all other screens open over.

#include "Cook.h"
#include "Driver.h"
#include "Finger.h"
#include "View.h"
#include "boot/SMainStart.h"
#include "engine/time/Clock.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/view/kitchen/ZQ_MonoDeviceTool.h"
#include "level/view/root/ZQ_FightMono.h"
#include "map/progress/MapDataManager.h"
#include "map/progress/MapProgressHooks.h"
#include "map/root/SceneSwitcher.h"
#include "map/scene/GameMapScene.h"
#include "monkey/Monkey.h"
#include "player/stores/GUserGuideData.h"
#include "player/stores/UserSettings.h"
#include "ui/dialogs/ZQUIDialogManager.h"
#include "ui/loading/SceneLoading.h"
#include "ui/registry/Screens.h"

namespace
{
bool IsLevelRunning() { return ZQ_FightManager::Instance().FightState() == ZQ_FightState::Start; }

void LeaveStartScreenAndMap()
{
    if (Node* start = Screens::RootWith<SMainStart>()) start->Destroy();
    if (Node* map = Screens::RootWith<GameMapScene>()) map->SetActive(false);
}

// Ends when the level runs, or has failed to load.
Task<> EnterLevel(ZQ_FightManager::Level place, ZQ_FightChoices choices = {})
{
    while (Screens::RootWith<SceneLoading>()) co_await NextFrame(); // no level starts during a transition
    co_await GUserGuideData::Instance().Init();                     // which the Play button does in the game
    MapDataManager& map = MapDataManager::Instance();
    if (const MapWorldConfig* world = map.GetWorldCfg(place.worldId); world && world->IsPackReady())
        if (co_await map.GetMapWorldInfo(place.worldId)) map.SetCurrentMapWorldConfig(*world);
    ZQ_FightManager& level = ZQ_FightManager::Instance();
    choices.startLoading = [] { LeaveStartScreenAndMap(); };
    if (!co_await level.StartFight(place, choices)) co_return;
    while (level.FightData() && !IsLevelRunning()) co_await NextFrame();
}

// With the asset packs that the player has, so the level may fail to start.
void TryKitchen(DriverLine& line)
{
    Driver& driver = Driver::Current();
    driver.FinishLoading();
    ZQ_FightChoices choices;
    constexpr int FirstEventWorld = 900; // these are numbered like their kind of level
    if (line.Int(0) >= FirstEventWorld) choices.type = static_cast<LevelType>(line.Int(0));
    for (std::size_t i = 3; line.Has(i); i++)
        choices.boosters.push_back(static_cast<Enum_CD0_GConfig_data>(line.Int(i)));
    const Task<> loading =
        EnterLevel({.worldId = line.Int(0), .kitchenId = line.Int(1), .level = line.Int(2)}, choices);
    driver.AdvanceUntil([&loading] { return loading.IsOver(); }, Driver::LongestLoading);
}

void OpenKitchen(DriverLine& line)
{
    Driver::Current().InstallPacks();
    TryKitchen(line);
    if (!IsLevelRunning()) DriverLine::Fail("the level doesn't start");
}

// An offer to play on, which holds a level that still counts as running.
bool IsOfferShown() { return ZQ_FightManager::Instance().IsPause() && ZQUIDialogManager::IsAnyDialogShow(); }

// Stops early when the level ends or pauses.
void CookFor(DriverLine& line)
{
    Driver& driver = Driver::Current();
    const ZQ_FightManager& level = ZQ_FightManager::Instance();
    const double end = Clock::Now() + line.Number(0);
    if (!driver.AdvanceUntil(IsLevelRunning, line.Number(0))) DriverLine::Fail("no level is being played");
    if (line.Has(2) && line[2] != "props") throw DriverLine::Mistake("expected \"props\"");
    Cook cook({.secondsPerTap = line.Has(1) ? static_cast<float>(line.Number(1)) : 1, .usesProps = line.Has(2)});
    for (; Clock::Now() < end && IsLevelRunning() && !IsOfferShown(); driver.Frame())
    {
        if (const Node* prop = cook.NextProp(*level.FightData())) Finger::Tap(View::CenterOnScreen(*prop));
        const Cook::Tap tap = cook.NextTap(*level.FightData());
        if (!tap.slot) continue;
        const Vec2 point = View::CenterOnScreen(tap.slot->ToolObject()->GetNode());
        for (int n = 0; n < tap.times; n++) Finger::Tap(point);
    }
    if (!level.FightData()) return;
    line.answer["reached"] = level.FightData()->GetProgress().Reached;
    line.answer["of"] = level.FightData()->GetProgress().Target;
}

// Random taps win no level, and the monkey would never get to what follows one.
MonkeyMove::Lines CookAWhile(Dice& dice)
{
    if (!IsLevelRunning()) return {};
    return {"cook " + std::to_string(dice.Between(5, 60)) + " 0.5"};
}

// ---- the views as screens

Task<> ShowStartScreen() { co_return; } // the game starts with it, and never returns to it

// A new player becomes one who is a few levels in.
Task<> ShowSampleMap()
{
    constexpr int Stars[] = {3, 3, 2, 3, 1, 2};
    co_await GUserGuideData::Instance().Init(); // which the Play button does in the game
    MapDataManager& map = MapDataManager::Instance();
    constexpr LevelPlace Next{.level = std::size(Stars) + 1};
    if (map.GetLevelStarNum(1, 1, 1) == 0 && co_await map.JumpToLevle(Next, {}))
    {
        for (int level = 1; level < Next.level; level++)
            map.GetLevelCfg(1, 1, level)->UnlockToStarGrade(Stars[level - 1]);
        MapProgressHooks::completeLessonsBefore(Next);
    }
    TheSettings().SetPlayedStartVideo(true);

    ZQ_FightManager& level = ZQ_FightManager::Instance();
    if (level.FightData())
        co_await level.OnQuitFight(ZQ_FightResultState::Pause);
    else
        co_await SceneSwitcher::LoadingMainScene([] { LeaveStartScreenAndMap(); });
}

// In full swing: guests wait, food is cooking, and the goal is partly reached.
Task<> ShowSampleLevel()
{
    constexpr double SecondsPlayed = 22;
    co_await EnterLevel({.level = 6, .star = 2});
    Cook cook({.secondsPerTap = 0.8f, .cooksAhead = true});
    for (const double end = Clock::Now() + SecondsPlayed; Clock::Now() < end && IsLevelRunning(); co_await NextFrame())
        if (ZQ_DeviceTool* slot = cook.NextTap(*ZQ_FightManager::Instance().FightData()).slot)
            slot->Device().OnTouchDown(*slot);
}
} // namespace

PLUG_IN(LevelLines)
{
    driverCommands.Add("kitchen", {"WORLD KITCHEN LEVEL [BOOSTER...]", OpenKitchen});
    driverCommands.Add("try-kitchen", {"WORLD KITCHEN LEVEL [BOOSTER...]", TryKitchen});
    driverCommands.Add("cook", {"SECONDS [SECONDS_PER_TAP] [props]", CookFor});
    monkeyMoves.Add("cook", {3, CookAWhile});

    Screens::Add({.name = Screens::Start, .show = ShowStartScreen, .find = Screens::RootWith<SMainStart>});
    Screens::Add({.name = Screens::Map, .show = ShowSampleMap, .find = Screens::RootWith<GameMapScene>});
    Screens::Add({.name = Screens::Level,
                  .show = ShowSampleLevel,
                  .find = Screens::RootWith<ZQ_FightMono>,
                  .secondsToSettle = 0});
}
