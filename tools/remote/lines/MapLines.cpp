// Players who have come some way on the map.

#include "Driver.h"
#include "events/passes/daily_tasks/DailyTaskTips.h"
#include "events/season/decoration/DecorationManager.h"
#include "events/season/state/SeasonActivityDataManager.h"
#include "map/progress/MapDataManager.h"
#include "map/progress/MapProgressHooks.h"
#include "map/root/SceneSwitcher.h"
#include "player/stores/UserSettings.h"
#include "popups/schedule/ScheduleHooks.h"
#include "ui/loading/SceneLoading.h"
#include "ui/registry/Screens.h"

namespace
{
// A map that is shown is entered again, as after a level.
Task<bool> JumpTo(LevelPlace place)
{
    MapDataManager& map = MapDataManager::Instance();
    while (Screens::RootWith<SceneLoading>()) co_await NextFrame();
    // A refused jump returns here, before the user's world, the last fight result or the lessons
    // have been touched, and Reach turns the false into a failure.
    if (!co_await map.JumpToLevle(place, {.updateCurrentWorldInfo = true})) co_return false;
    map.UpdateCurrentUserStayWorldId(place.world);
    map.CurrentUserFightResultData.reset();
    MapProgressHooks::completeLessonsBefore(place);
    TheSettings().SetPlayedStartVideo(true);
    // Comes last, so that the main scene loads with the state set above. The jump isn't over until
    // this load is, so the wait in Reach covers it too. Where SMain isn't found, nothing is loaded
    // here.
    if (SMain::Find()) co_await SceneSwitcher::LoadingMainScene();
    co_return true;
}

// Runs JumpTo to its end from outside, by advancing the game. Any loading under way is finished
// first, so that the jump doesn't start in the middle of it. A world without a config isn't
// refused here: the jump itself decides.
void Reach(LevelPlace place)
{
    Driver& driver = Driver::Current();
    driver.FinishLoading();
    const MapWorldConfig* world = MapDataManager::Instance().GetWorldCfg(place.world);
    // Before the jump, which enters the world that these packs belong to.
    if (world && !world->IsPackReady()) driver.InstallPacks();
    Task<bool> jump = JumpTo(place);
    // The order of the two tests matters: the result is asked for only once the jump is over.
    // Running out of time and a jump that returns false end in the same failure.
    if (!driver.AdvanceUntil([&jump] { return jump.IsOver(); }, Driver::LongestLoading) || !jump.await_resume())
        DriverLine::Fail("this level can't be reached");
}

// The stars may be left out and are then 0: "reach 1 2 3" is world 1, kitchen 2, level 3 without
// stars.
void ReachLevel(DriverLine& line) { Reach({line.Int(0), line.Int(1), line.Int(2), line.Has(3) ? line.Int(3) : 0}); }

// Past the levels before which the save is wiped at every launch.
void MakeReturningPlayer(DriverLine&) { Reach({.level = 2, .stars = 1}); }

// The running season's map: every spot is decorated, and the gifts on the path are collected.
void DecorateSeason(DriverLine&)
{
    SeasonActivityDataManager& season = SeasonActivityDataManager::Instance();
    DecorationManager& decorations = DecorationManager::Instance();
    Driver::Current().FinishLoading();
    // Set before the name is read back below, because the decorations, the gifts and the phase all
    // belong to the current season.
    season.SetCurrentSeasonActivityName(season.GetActiveSeasonNameIgnoreLevel());
    const std::string& name = season.CurrentSeasonActivityName();
    if (name.empty()) DriverLine::Fail("no season runs");
    while (!decorations.IsAllItemDecorated(name))
    {
        // Relies on at least one decoration being available as long as not all are done. Each turn
        // grants the cost of the first one and then does it, so the player needs no stars
        // beforehand.
        const DecorationConfig& task = *decorations.GetCurrentAvailableDecorations(name).front();
        season.IncreaseCurrentUserStar(task.costStar);
        // Without this failure a refused task would come up again in each turn, and the loop would
        // never end.
        if (!season.Decorate(task)) DriverLine::Fail("a task can't be done");
    }
    for (const SeasonActivityRewardConfig* gift : season.GetRewardConfigs()) season.Claim(*gift);
    season.SetCurrentPhase(SeasonActivityDataManager::EndlessPhase);
}

// Without a name, the driver is asked for "all".
void ShowPopups(DriverLine& line) { Driver::Current().ShowPopups(line.Has(0) ? line[0] : "all"); }
} // namespace

PLUG_IN(MapLines)
{
    driverCommands.Add("reach", {"WORLD KITCHEN LEVEL [STARS]", ReachLevel});
    driverCommands.Add("returning-player", {"", MakeReturningPlayer});
    driverCommands.Add("decorate season", {"", DecorateSeason});
    driverCommands.Add("automatic popups", {"[NAME]", ShowPopups});
    driverCommands.Add("automatic tips", {"", [](DriverLine&) { Driver::Current().ShowTips(); }});
    // Here the driver answers the game's questions whether a scheduled popup or the daily tips are
    // off. The commands "automatic popups" and "automatic tips" talk to the same driver.
    ScheduleHooks::isPopupOff.Add("Stories", Driver::IsPopupOff);
    DailyTaskTips::areOff.Add("Stories", Driver::AreTipsOff);
}
