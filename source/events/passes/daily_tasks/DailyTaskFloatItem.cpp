/*
 * Drives the daily tasks' icon on the map. An update settles the week before it reads the time
 * left, then shows either the countdown or the finish text. The red dot is worked out afresh from
 * the task manager on updates, timer ticks and status events, so the icon keeps no copy of the
 * tasks' state.
 */
#include "events/passes/daily_tasks/DailyTaskFloatItem.h"

#include "engine/ui/Text.h"
#include "events/passes/daily_tasks/DailyTaskDataManager.h"
#include "framework/events/ZQEventDispatcher.h"
#include "map/scene/MapGuide.h"
#include "popups/schedule/PopupDataConfig.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(DailyTaskFloatItem);

void DailyTaskFloatItem::Bind(Binder& b)
{
    FloatItem::Bind(b);
    b.Node("time_bg/finishText", m_finishText);
}

void DailyTaskFloatItem::Created()
{
    FloatItem::Created();
    ZQEventDispatcher::AddEventAction(DailyTaskDataManager::DailyTaskStatusChangeDelegate, this,
                                      &DailyTaskFloatItem::OnTaskStatusChanged);
}

void DailyTaskFloatItem::Destroyed()
{
    // Takes the same delegate, object and method as in Created, since the listener was added with
    // these.
    ZQEventDispatcher::RemoveEventAction(DailyTaskDataManager::DailyTaskStatusChangeDelegate, this,
                                         &DailyTaskFloatItem::OnTaskStatusChanged);
    FloatItem::Destroyed();
}

void DailyTaskFloatItem::UpdateItem(PopupDataConfig& config)
{
    DailyTaskDataManager::Instance().SettleWeek(); // a week is only over while its gifts wait
    FloatItem::UpdateItem(config);
    // Zero left already counts as over.
    const bool isOver = config.GetLeftCountDownTime() <= 0;
    m_finishText->SetActive(isOver);
    m_itemCountDownText->GetNode().SetActive(!isOver);
    UpdateReddot();
}

void DailyTaskFloatItem::UpdateReddot() const
{
    DailyTaskDataManager& tasks = DailyTaskDataManager::Instance();
    ShowRedDot(tasks.ExistNotViewedTask() || tasks.NeedReGenerateDailyTasks());
}

bool DailyTaskFloatItem::NeedGuide() { return MapGuide::IsPending(Enum_CD2_1_Guide_gt::DailyTaskScores); }
