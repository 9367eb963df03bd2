/*
 * Keeps the day's tasks and the week's score in a key-value store and pays out what they earn.
 * RecordData rebuilds the tasks from the store on each call, so the records are snapshots, and
 * changes go through the store's keys. Game events raise a task's count; a claim marks it, adds
 * its score and draws the slot's next task, and the score opens the gift boxes. The listeners of
 * DailyTaskStatusChangeDelegate read the store again, so a change is stored before it is
 * announced. A new day or week waits until the earned rewards are claimed.
 */
#include "events/passes/daily_tasks/DailyTaskDataManager.h"

#include "config/AddressableAssetManager.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/math/ZQMath.h"
#include "framework/time/StoredMoment.h"
#include "framework/time/ZQTimeSystem.h"
#include "framework/util/ZQStringExtensions.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "player/rewards/RewardClaim.h"
#include "popups/schedule/PopupManager.h"

#include <algorithm>
#include <ranges>

namespace
{
using Record = DailyTaskRecordItem;
using TaskType = DailyTaskDataManager::TaskType;

// These texts name values in players' stores: with a changed key, what was saved under the old one
// is no longer found.
constexpr const char *GeneratedTimeKey = "任务生成的时间", *ListKey = "每日任务记录列表",
                     *ClaimedTodayKey = "KEY_DAILY_TASK_COMPLET_COUNT",
                     *LastShownKey = "KeyLastShowDailyTaskTipsTimestamp";
const std::string ClaimedInSlotPrefix = "KEY_DAILY_TASK_COMPLETE_COUNT_PREFIX";

// After a task's id and "_".
constexpr const char *IndexKey = "任务在当天任务中的索引", *CompletionsKey = "任务的完成次数",
                     *ObtainedKey = "奖励是否已经领取", *ViewedKey = "任务是否已经查看",
                     *HintedKey = "任务是否已经提示过";
// The underscore keeps ids apart when keys are deleted by their beginning: "12_" doesn't match the
// keys of task 123.
std::string KeysOf(int taskId) { return std::to_string(taskId) + "_"; }

// In a random order.
std::vector<const DailyTaskConfig*> Candidates(const std::vector<Record>& except)
{
    // The pointers lead into the table's own rows. Gift boxes, retired tasks and the tasks in
    // `except` are left out, so the list can be empty.
    std::vector<const DailyTaskConfig*> rows;
    for (const DailyTaskConfig& row : DailyTaskDataManager::DailyTaskConfigs())
        if (!row.IsGiftBox() && !row.isRetired && std::ranges::count(except, row.id, &Record::TaskId) == 0)
            rows.push_back(&row);
    Random::Shuffle(rows);
    return rows;
}

// The stage is counted in gift boxes: for a task, how many the score had reached before the claim;
// for a box, its own number.
void Report(const CommomRewardData& reward, int stage)
{
    QTRPro_SGameEvent::SendEvent_ResourceGet(QTRParam::Get::DailyTask, reward);
    QTRPro_SGameEvent::SendEvent_Activity("daily_task", "get_resource", stage);
}
} // namespace

bool DailyTaskRecordItem::IsTaskCompleted() const
{
    // A claimed task stays completed even when its row is gone. An unclaimed one without a row is
    // not completed, so a task whose claim is due has a row, which ClaimTask and MarkClaimed rely
    // on.
    return RewardObtained || (ReferenceDailyTaskConfig && NumberOfCompletions >= ReferenceDailyTaskConfig->taget);
}

PopupDataConfig* DailyTaskDataManager::ScheduleRow()
{
    return PopupManager::Instance().GetPopupDataConfigByResourceName(ResourceName);
}

std::span<const DailyTaskConfig> DailyTaskDataManager::DailyTaskConfigs()
{
    return AddressableAssetManager::Instance().GetRows<DailyTaskConfig>();
}

// ---- records

float DailyTaskDataManager::ExchangeFill(int taskId, float fill) { return std::exchange(m_fills[taskId], fill); }

std::vector<Record> DailyTaskDataManager::RecordData()
{
    const ZQKVDataBase& store = GetDataBase();
    std::vector<Record> tasks;
    for (const int id : ZQStringExtensions::SplitToIntList(store.ReadString(ListKey)))
    {
        const std::string keys = KeysOf(id);
        const auto row = std::ranges::find(DailyTaskConfigs(), id, &DailyTaskConfig::id);
        // The slot is the position in the stored list, whatever index was written with the task.
        // The row is looked up afresh and stays null when the table no longer has the id.
        tasks.push_back({.Index = static_cast<int>(tasks.size()),
                         .TaskId = id,
                         .NumberOfCompletions = store.ReadInt(keys + CompletionsKey),
                         .RewardObtained = store.ReadBool(keys + ObtainedKey),
                         .TaskViewed = store.ReadBool(keys + ViewedKey),
                         .TaskHinted = store.ReadBool(keys + HintedKey),
                         .ReferenceDailyTaskConfig = row == DailyTaskConfigs().end() ? nullptr : &*row});
    }
    return tasks;
}

// Writes all the stored fields, so a freshly drawn record also resets the count and flags that the
// same task had before.
void DailyTaskDataManager::Write(const Record& task)
{
    ZQKVDataBase& store = GetDataBase();
    const std::string keys = KeysOf(task.TaskId);
    store.WriteInt(keys + IndexKey, task.Index);
    store.WriteInt(keys + CompletionsKey, task.NumberOfCompletions);
    store.WriteBool(keys + ObtainedKey, task.RewardObtained);
    store.WriteBool(keys + ViewedKey, task.TaskViewed);
    store.WriteBool(keys + HintedKey, task.TaskHinted);
}

// The list comes after its tasks, so that a kill in between leaves the old ones.
void DailyTaskDataManager::WriteList(const std::vector<Record>& tasks)
{
    // Read before the list is overwritten, as the list alone tells which tasks have keys to clean
    // up. A task that is in both lists keeps its keys, which the caller has just written.
    const std::vector<Record> before = RecordData();
    GetDataBase().WriteString(ListKey, ZQStringExtensions::JoinIntList(tasks, ',', &Record::TaskId));
    for (const Record& old : before)
        if (std::ranges::count(tasks, old.TaskId, &Record::TaskId) == 0)
        {
            GetDataBase().DeleteAll(KeysOf(old.TaskId));
            m_fills.erase(old.TaskId);
        }
}

std::optional<Record> DailyTaskDataManager::Find(int slot)
{
    const std::vector<Record> tasks = RecordData();
    return slot >= 0 && slot < std::ssize(tasks) ? std::optional(tasks[slot]) : std::nullopt;
}

std::optional<Record> DailyTaskDataManager::GetTaskRecordAtIndex(int slot)
{
    ReGenerateDailyTasks();
    return Find(slot);
}

std::optional<Record> DailyTaskDataManager::GetNotObtainedAward()
{
    for (const Record& task : RecordData())
        if (task.IsClaimDue()) return task;
    return std::nullopt;
}

std::optional<Record> DailyTaskDataManager::GetTaskNotaHinted()
{
    for (const Record& task : RecordData())
        if (!task.TaskHinted && task.ReferenceDailyTaskConfig) return task;
    return std::nullopt;
}

bool DailyTaskDataManager::ExistNotViewedTask()
{
    return std::ranges::count(RecordData(), false, &Record::TaskViewed) > 0;
}

void DailyTaskDataManager::SetTaskViewedAtIndex(int slot)
{
    if (const auto task = Find(slot)) GetDataBase().WriteBool(KeysOf(task->TaskId) + ViewedKey, true);
}

bool DailyTaskDataManager::SetTaskHintedAtIndex(int slot)
{
    const std::optional<Record> task = Find(slot);
    return task && GetDataBase().WriteBool(KeysOf(task->TaskId) + HintedKey, true);
}

// ---- playing

void DailyTaskDataManager::IncreaseNumberOfTaskCompletions(TaskType type, int count)
{
    PopupDataConfig* row = ScheduleRow();
    // Counts while the schedule row is available and its time hasn't run out; with exactly 0 left
    // it still counts.
    if (!row || !row->IsAvailable() || row->GetLeftCountDownTime() < 0) return;
    for (const Record& task : RecordData())
    {
        const DailyTaskConfig* config = task.ReferenceDailyTaskConfig;
        if (!config || config->TaskType != type) continue;
        // The sum is made in 64 bits, so a large count can't overflow. With 2 done, a count of 5
        // and a taget of 3, the sum is 7 and 3 is stored.
        const int done = ZQMath::Saturate(std::int64_t{task.NumberOfCompletions} + count);
        GetDataBase().WriteInt(KeysOf(task.TaskId) + CompletionsKey, std::min(done, config->taget));
        return ZQEventDispatcher::DoEventAction(DailyTaskStatusChangeDelegate, task.Index, /*isRefresh=*/false);
    }
}

std::optional<RewardReceipt> DailyTaskDataManager::ClaimTask(int slot)
{
    // This is a copy, so its slot, id and score stay the same while MarkClaimed changes the store.
    const std::optional<Record> task = Find(slot);
    if (!task || !task->IsClaimDue()) return {};
    const int stage = GetAvailablePhaseAwardCount(); // before the task's score counts
    const auto receipt =
        RewardClaim::Claim(task->ReferenceDailyTaskConfig->GetRewardData(), [&] { return MarkClaimed(*task); });
    if (receipt) Report(receipt->Reward(), stage);
    return receipt;
}

bool DailyTaskDataManager::MarkClaimed(const Record& task)
{
    ZQKVDataBase& store = GetDataBase();
    if (!store.WriteBool(KeysOf(task.TaskId) + ObtainedKey, true)) return false; // it would be paid without end
    // The slot's count must go up before RefreshTaskAtIndex reads it. After the first claim it is
    // 1 and another task is drawn; after the second it is 2, and the claimed task stays until the
    // next draw.
    store.WriteInt(ClaimedTodayKey, GetCurrentTaskCompleteCount() + 1);
    store.WriteInt(ClaimedInSlotPrefix + std::to_string(task.Index), GetCompleteCountAtIndex(task.Index) + 1);
    store.WriteInt(ScoreKey, GetCurrentUserScore() + task.ReferenceDailyTaskConfig->score);
    // Tells of the claim while the claimed task still has its slot. If another one replaces it,
    // RefreshTaskAtIndex sends a second event, with true.
    ZQEventDispatcher::DoEventAction(DailyTaskStatusChangeDelegate, task.Index, /*isRefresh=*/false);
    RefreshTaskAtIndex(task.Index, /*taskHinted=*/false);
    return true;
}

bool DailyTaskDataManager::RefreshTaskAtIndex(int slot, bool taskHinted)
{
    std::vector<Record> tasks = RecordData();
    // The range is tested first, as tasks[slot] needs it. A slot that has paid 0 or 1 times today
    // may draw again, one that has paid 2 times may not.
    if (slot < 0 || slot >= std::ssize(tasks) || tasks[slot].IsClaimDue() || GetCompleteCountAtIndex(slot) > 1)
        return false;
    // All of the current tasks are excluded, also the slot's own, so the new task differs from
    // each of them.
    const std::vector<const DailyTaskConfig*> candidates = Candidates(tasks);
    // With nothing left to draw, the slot keeps its task and the store isn't touched.
    if (candidates.empty()) return false;
    // The row pointer can stay null here, since it isn't stored and RecordData looks it up by the
    // id.
    tasks[slot] = {.Index = slot, .TaskId = candidates.front()->id, .TaskHinted = taskHinted};
    Write(tasks[slot]);
    WriteList(tasks);
    ZQEventDispatcher::DoEventAction(DailyTaskStatusChangeDelegate, slot, /*isRefresh=*/true);
    return true;
}

bool DailyTaskDataManager::BuyRefresh(int slot)
{
    // An exchange without goods: the reward is empty, the price is RefreshPrice, and the refresh
    // itself reports whether it could be done.
    const auto replace = [&] { return RefreshTaskAtIndex(slot, /*taskHinted=*/true); };
    return RewardClaim::Claim({}, replace, {.diamond = RefreshPrice}).has_value();
}

int DailyTaskDataManager::GetCurrentTaskCompleteCount() { return GetDataBase().ReadInt(ClaimedTodayKey); }

int DailyTaskDataManager::GetCompleteCountAtIndex(int slot)
{
    return GetDataBase().ReadInt(ClaimedInSlotPrefix + std::to_string(slot));
}

// ---- the day

void DailyTaskDataManager::ReGenerateDailyTasks()
{
    if (NeedReGenerateDailyTasks()) GenerateDailyTasks();
    // The loop runs over a snapshot, so the refreshes may change the store meanwhile. A task
    // without a row is never due, so an unpaid reward doesn't stop its replacement.
    for (const Record& task : RecordData())
        if (!task.ReferenceDailyTaskConfig) RefreshTaskAtIndex(task.Index, /*taskHinted=*/true);
}

void DailyTaskDataManager::ParseData()
{
    // The exchange marks the first call. Later calls go on only if the list of tasks is empty.
    if (!std::exchange(m_isParsed, true) || RecordData().empty()) ReGenerateDailyTasks();
}

bool DailyTaskDataManager::NeedReGenerateDailyTasks()
{
    // A reached gift box that hasn't been taken holds the draw back just as a finished task does,
    // even when the list is empty.
    const std::vector<Record> tasks = RecordData();
    const StoredMoment generated(GetDataBase().ReadLong(GeneratedTimeKey));
    return (tasks.empty() || generated.IsOnEarlierDay()) && std::ranges::none_of(tasks, &Record::IsClaimDue) &&
           !ExistNotObtainedPhaseAward();
}

void DailyTaskDataManager::GenerateDailyTasks()
{
    std::vector<Record> tasks;
    // Takes four rows, or fewer if the table has no more. They count as hinted, so
    // GetTaskNotaHinted passes them over, unlike the task that follows a claim.
    for (const DailyTaskConfig* row : Candidates({}) | std::views::take(TaskNumPerDay))
        tasks.push_back({.Index = static_cast<int>(tasks.size()), .TaskId = row->id, .TaskHinted = true});
    for (const Record& task : tasks) Write(task);
    WriteList(tasks);
    // The counts of claims belong to the day and start again. The score belongs to the week and
    // stays.
    GetDataBase().Delete(ClaimedTodayKey);
    GetDataBase().DeleteAll(ClaimedInSlotPrefix);
    // The time goes last: until it is stored, the earlier day's time still calls for a draw.
    GetDataBase().WriteLong(GeneratedTimeKey, ZQTimeSystem::GetTimeStamp());
}

// ---- the week

std::vector<const DailyTaskConfig*> DailyTaskDataManager::GetRewardConfigs() const
{
    std::vector<const DailyTaskConfig*> boxes;
    for (const DailyTaskConfig& row : DailyTaskConfigs())
        if (row.IsGiftBox()) boxes.push_back(&row);
    // The order matters to the dialog, which takes the last box for the week's highest score and
    // adds up its bar from box to box.
    std::ranges::sort(boxes, {}, &DailyTaskConfig::id);
    return boxes;
}

bool DailyTaskDataManager::ExistNotObtainedPhaseAward()
{
    return std::ranges::any_of(GetRewardConfigs(), &DailyTaskConfig::IsClaimable);
}

int DailyTaskDataManager::GetAvailablePhaseAwardCount()
{
    return static_cast<int>(std::ranges::count_if(GetRewardConfigs(), &DailyTaskConfig::IsRewardAvailable));
}

std::optional<RewardReceipt> DailyTaskDataManager::ClaimGiftBox(const DailyTaskConfig& box)
{
    // Only the score is checked here. Whether the box was paid before is left to Once, with the
    // key that IsAwardObtained reads.
    if (!box.IsGiftBox() || !box.IsRewardAvailable()) return {};
    const auto receipt = RewardClaim::Claim(box.GetRewardData(), RewardClaim::Once(*this, box.ObtainedKey()));
    if (receipt) Report(receipt->Reward(), box.BoxNumber());
    return receipt;
}

// The first Monday after its start. Only the server's time ends a week that has brought points: without it, that goes on.
DateTime DailyTaskDataManager::WeekEnd()
{
    const DateTime now = ZQTimeSystem::GetCurrentDateTime();
    PopupDataConfig* row = ScheduleRow();
    DateTime day = row ? ZQTimeSystem::DateTimeOf(row->GetCountDownStartTime()) : now;
    // Moving the day up to now puts the week's end ahead of the clock, so IsWeekOver stays false.
    if (!ZQTimeSystem::IsNetworkTimeValid() && GetCurrentUserScore() > 0) day = std::max(day, now);
    // With Monday as 1, a start on Wednesday gives 8 - 3 = 5 days, which is the next Monday. A
    // start on Monday gives 7, a whole week.
    return day.Date() + std::chrono::days(8 - day.DayOfWeek());
}

bool DailyTaskDataManager::IsWeekOver() { return ZQTimeSystem::GetCurrentDateTime() >= WeekEnd(); }

void DailyTaskDataManager::SettleWeek()
{
    if (IsWeekOver() && !ExistNotObtainedPhaseAward() && !GetNotObtainedAward()) ClearData();
}

void DailyTaskDataManager::ClearData()
{
    // Clearing comes first, or it would take the newly drawn tasks with it.
    Clear();
    GenerateDailyTasks();
    if (PopupDataConfig* row = ScheduleRow()) row->ClearCountDownStartTime(); // it restarts with this week's Monday
}

// ---- the dialog

void DailyTaskDataManager::UpdateDailyTaskLastShowTimestamp()
{
    GetDataBase().WriteLong(LastShownKey, ZQTimeSystem::GetTimeStamp());
}

bool DailyTaskDataManager::NeedShowDailyTaskRedDotTips()
{
    // The calendar day decides, not 24 hours: opened at 23:50, the dialog is due again after
    // midnight.
    return StoredMoment(GetDataBase().ReadLong(LastShownKey)).IsOnEarlierDay();
}
