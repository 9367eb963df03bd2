#pragma once

#include "engine/time/DateTime.h"
#include "events/passes/daily_tasks/DailyTaskConfig.h"
#include "framework/core/SingleTon.h"
#include "framework/events/ZQEventObserver.h"
#include "player/rewards/RewardReceipt.h"
#include "player/stores/PlayerStore.h"

#include <optional>
#include <span>

struct PopupDataConfig;

// One of today's tasks, as it stands in the store.
struct DailyTaskRecordItem
{
    int Index = 0; // its slot
    int TaskId = 0;
    int NumberOfCompletions = 0;
    bool RewardObtained = false;
    bool TaskViewed = false;                                   // in the dialog
    bool TaskHinted = false;                                   // on the map
    const DailyTaskConfig* ReferenceDailyTaskConfig = nullptr; // null when the table has lost the task

    bool IsTaskCompleted() const;
    bool IsClaimDue() const { return IsTaskCompleted() && !RewardObtained; }
};

// The daily tasks. Four slots get a task at midnight, and a second one when the first is claimed. Claimed tasks add to the
// week's score, which opens seven gift boxes until Monday. The store stays on this device.
class DailyTaskDataManager final : public PlayerStore, public SingleTon<DailyTaskDataManager>
{
public:
    using TaskType = Enum_DailyTaskConfig_TaskType;
    static constexpr int TaskNumPerDay = 4, MaxTaskPerDay = 8;
    static constexpr const char* ResourceName = "DailyTask"; // of the schedule row, whose count-down is the week

    // A task of this slot has got further or was claimed; or (true) another task has taken its place.
    static constexpr GameEvent<int, bool> DailyTaskStatusChangeDelegate{"DailyTaskStatusChanged"};

    DailyTaskDataManager() : PlayerStore("dailytaskdata.ndb") {}
    static PopupDataConfig* ScheduleRow(); // null without one
    static std::span<const DailyTaskConfig> DailyTaskConfigs();

    // ---- today's tasks

    std::vector<DailyTaskRecordItem> RecordData();
    std::optional<DailyTaskRecordItem> GetTaskRecordAtIndex(int slot); // for the dialog: draws new ones on a new day
    std::optional<DailyTaskRecordItem> GetNotObtainedAward();          // the first that is finished and not claimed
    std::optional<DailyTaskRecordItem> GetTaskNotaHinted();            // the first that the map hasn't announced
    bool ExistNotViewedTask();
    void SetTaskViewedAtIndex(int slot);
    bool SetTaskHintedAtIndex(int slot); // false when the store refuses it

    // The player has done something `count` times. The first task of that type counts it, also if it is finished.
    void IncreaseNumberOfTaskCompletions(TaskType type, int count);
    // Also puts the slot's next task in its place. None when it isn't finished, or is claimed already.
    std::optional<RewardReceipt> ClaimTask(int slot);
    // Draws another task for the slot. False when this one waits to be claimed, or the slot has paid for two today.
    bool RefreshTaskAtIndex(int slot, bool taskHinted);
    static constexpr int RefreshPrice = 5;
    bool BuyRefresh(int slot);         // for diamonds
    int GetCurrentTaskCompleteCount(); // claimed today
    int GetCompleteCountAtIndex(int slot);

    // Draws the tasks of a new day, and another one for a task that the table has lost. Yesterday's stay until the player has
    // what they have earned with them.
    void ReGenerateDailyTasks();
    void ParseData(); // the same, on the first arrival at the map alone: afterwards the dialog does it
    bool NeedReGenerateDailyTasks();

    // ---- the week

    int GetCurrentUserScore() { return GetDataBase().ReadInt(ScoreKey); }
    std::vector<const DailyTaskConfig*> GetRewardConfigs() const; // the gift boxes, by id
    bool ExistNotObtainedPhaseAward();
    int GetAvailablePhaseAwardCount(); // gift boxes that the score has reached
    std::optional<RewardReceipt> ClaimGiftBox(const DailyTaskConfig& box);

    DateTime WeekEnd();
    bool IsWeekOver(); // and the next one hasn't begun
    void SettleWeek(); // begins the next one, once all that the player has earned is paid
    void ClearData();  // begins a new week at once

    // ---- what the dialog remembers

    float GetLastUserProgress() { return GetDataBase().ReadFloat(LastProgressKey); } // percent, last drawn on its bar
    void UpdateLastUserProgress(float percent) { GetDataBase().WriteFloat(LastProgressKey, percent); }
    void UpdateDailyTaskLastShowTimestamp();
    float ExchangeFill(int taskId, float fill); // how far a task's bar was filled, while the game runs

    // asleep
    bool NeedShowDailyTaskRedDotTips(); // it wasn't opened today
    static DailyTaskDataManager ReadFromMemory(std::span<const std::uint8_t> bytes)
    {
        return DailyTaskDataManager(bytes);
    }

private:
    static constexpr const char *ScoreKey = "KEY_DAILY_TASK_USER_CURRENT_SCORE",
                                *LastProgressKey = "Key_DailyTask_Last_Progress";

    explicit DailyTaskDataManager(std::span<const std::uint8_t> bytes) : PlayerStore(bytes) {}

    std::optional<DailyTaskRecordItem> Find(int slot);
    void GenerateDailyTasks();
    void Write(const DailyTaskRecordItem& task);
    void WriteList(const std::vector<DailyTaskRecordItem>& tasks);
    bool MarkClaimed(const DailyTaskRecordItem& task);

    bool m_isParsed = false;
    std::map<int, float> m_fills; // by task id
};
