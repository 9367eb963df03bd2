/*
 * Connects the daily tasks to the rest of the game. Progress comes in through Count, which raises
 * a task's number and then looks for tips to show. The schedule's step deals with a week that has
 * ended, and the step on arrival at the map waits for the tips before it reads the tasks again.
 * The plug-in block at the end only registers tables, stores and callbacks, so the work itself
 * happens later, when those hooks fire.
 */
#include "account/cloud/SaveStores.h"
#include "config/AddressableAssetManager.h"
#include "events/passes/daily_tasks/DailyTaskDataManager.h"
#include "events/passes/daily_tasks/DailyTaskDialog.h"
#include "events/passes/daily_tasks/DailyTaskFloatItem.h"
#include "events/passes/daily_tasks/DailyTaskTips.h"
#include "events/passes/daily_tasks/ZQDailyTaskPopupPolicy.h"
#include "level/popups/upgrades/ZQ_Popup_Upgrade.h"
#include "map/hub/HubHooks.h"
#include "map/hub/MapEntry.h"
#include "player/PlayerHooks.h"
#include "popups/currency/CurrencyHooks.h"
#include "popups/schedule/ActivityStatusManager.h"
#include "ui/registry/Screens.h"

namespace
{
void Count(Enum_DailyTaskConfig_TaskType type, int count)
{
    // The count goes up before the tips are checked, so a task that this very call completes is
    // already seen by them.
    DailyTaskDataManager::Instance().IncreaseNumberOfTaskCompletions(type, count);
    DailyTaskTips::CheckTips();
}

// What was finished before midnight is paid for first.
Task<> ArriveAtMap(MapMainUI&)
{
    DailyTaskTips::CheckTips();
    while (DailyTaskTips::AreShown()) co_await NextFrame();
    PopupDataConfig* row = DailyTaskDataManager::ScheduleRow();
    // Without an available row the tips above have still run; just the new reading of the tasks is
    // left out.
    if (!row || !row->IsAvailable()) co_return;
    DailyTaskDataManager::Instance().ParseData();
    // The icon may be missing from the map, so a null result is an ordinary case and the dot is
    // simply not refreshed.
    if (const auto* icon = Scene::Current().Find<DailyTaskFloatItem>()) icon->UpdateReddot();
}

void CheckDailyTaskStatus(Action<> complete)
{
    DailyTaskDataManager& tasks = DailyTaskDataManager::Instance();
    const PopupDataConfig* row = DailyTaskDataManager::ScheduleRow();
    // Each path has to pass complete on exactly once: the early returns call it themselves, while
    // the dialog receives it at the end.
    if (!row || !row->IsProductInAvailableLevel()) return complete();
    // Settling comes before the two questions below, so that they are answered from the settled
    // state.
    tasks.SettleWeek();
    if (!tasks.IsWeekOver() || !tasks.ExistNotObtainedPhaseAward()) return complete();
    DailyTaskDialog::Show(complete);
}

Node* FindIcon()
{
    const auto* icon = Scene::Current().Find<DailyTaskFloatItem>(Node::Which::All);
    return icon ? &icon->GetNode() : nullptr;
}
} // namespace

PLUG_IN(DailyTasks)
{
    AddToCatalogue<DailyTaskConfig>();
    AddPopupPolicy<ZQDailyTaskPopupPolicy>();
    saveStores.Add("DailyTasks", SaveStore::Of<DailyTaskDataManager>());
    PlayerHooks::countForTask.Add("DailyTasks", Count);
    CurrencyHooks::dailyTaskIcon.Add("DailyTasks", FindIcon);
    ActivityStatusManager::steps.Add("CheckDailyTaskStatus", {.run = CheckDailyTaskStatus});
    MapEntry::steps.Add("DailyTaskTips", {ArriveAtMap, MapEntry::Input::Blocked});
    Screens::Add({.name = "DailyTaskTips",
                  .stage = Screens::Map,
                  .show = DailyTaskTips::ShowSample,
                  .find = Screens::RootWith<DailyTaskTips>,
                  .hide = [] { Scene::Current().Find<DailyTaskTips>()->GetNode().Destroy(); },
                  .secondsToSettle = 1});
    HubHooks::onPageLeft.Add("DailyTaskTips", DailyTaskTips::CheckTips); // its rewards may have finished a task
    ZQ_Popup_Upgrade::onClosedOnMap.Add("DailyTaskTips", [](bool) { DailyTaskTips::CheckTips(); });
}
