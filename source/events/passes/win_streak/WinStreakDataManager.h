#pragma once

#include "engine/tables/Table.h"
#include "events/passes/win_streak/WinStreakConfig.h"
#include "framework/core/SingleTon.h"
#include "player/rewards/RewardReceipt.h"

#include <optional>

struct PopupDataConfig;

// The rules of the three events that reward blue levels won in a row. A win adds to an event's count, and a loss clears it.
//
// - The cake has rows in phases. The highest row of a phase leads to the next one, where the count begins again.
// - The ice cream has one phase, and every win pays the highest row that the streak has reached.
// - The music festival has a row for each phase.
class WinStreakDataManager final : public SingleTon<WinStreakDataManager>
{
public:
    using Type = Enum_WinStreakConfig_ActivityType;
    using Rows = std::vector<const WinStreakConfig*>;
    static constexpr Type Cake = Type::叠蛋糕, IceCream = Type::冰激凌挑战, Music = Type::音乐节;
    static constexpr int CurrentPhase = 0; // as the argument `phase`

    // ---- rows

    const Rows& GetActivityData(Type type) const;              // by phase
    Rows GetPhaseActivityData(Type type, int phase) const;     // by level
    const WinStreakConfig* GetAvailableAward(Type type) const; // the lowest one that isn't claimed
    int GetRewardUnObtainedLowestPhase(Type type) const;
    bool IsAllAwardObtained(Type type) const;
    bool ExsitNotObtainedAward(Type type) const; // one can be claimed. Also true for an event without rows

    // ---- the streak

    int WinCount(Type type) const; // in the current phase
    int GetCurrentActivityPhase(Type type) const;
    int GetTotalWinCountBeforePhase(Type type, int phase) const;
    int GetCurrentActivityLevelOfPhase(Type type, int phase) const; // rows reached
    int GetCurrentActivityLevel(Type type, int phase) const;        // and those of the phase before it
    void CountWin(Type type);                                       // pays the ice cream at once
    void ClearWinCount(Type type);                                  // what it has reached can still be claimed

    // What the last level has changed, for the drops' animations. It is told once: then nothing has changed.
    struct Result
    {
        int phase = 1, before = 0, after = 0; // wins in that phase
    };
    Result TakeLastResult(Type type);
    void RememberLoss(Type type); // before the count is cleared

    void StartCycle(Type type); // from phase 1 with nothing claimed

    // ---- rewards

    // Pays a row that is reached. The last one ends the event until its next cycle; the claimed marks stay until then, or
    // until ResetAwardStatus.
    std::optional<RewardReceipt> Claim(const WinStreakConfig& row);
    void PayRemaining(Type type);                             // at the end of a run, which no page has paid
    const WinStreakConfig* GetCurrentIceCreamRewards() const; // what the next call would pay
    void procressIceCreamRewards();
    static void processReward(const WinStreakConfig& row); // marks nothing, and leaves out the score
    void ResetAwardStatus(Type type, bool includeDisplayStatus);

    // ---- what the popups have shown in this cycle

    bool DisplayedInCurrentLoop(Type type) const;
    void SetDisplayedInCurrentLoop(Type type, bool displayed);
    float GetWinstreakActicityProgress(Type type) const; // of its bar, in percent
    void SetWinstreakActicityProgress(Type type, float progress);
    bool NeedShowProgressRefreshAnimation(Type type) const;
    void SetNeedShowProgressRefreshAnimation(Type type, bool show);
    float GetMusicMainBarProgress() const; // from 1 down to 0
    void SetMusicMainBarProgress(float progress);

    static PopupDataConfig* ScheduleRow(Type type); // null when there is none

    // asleep
    Rows GetUnObtainedLowestPhaseData(Type type) const
    {
        return GetPhaseActivityData(type, GetRewardUnObtainedLowestPhase(type));
    }
    void ResetPhaseData(Type type); // begins the current phase again

private:
    void Init() override;
    void CheckWinPhase(Type type);
    static std::optional<RewardReceipt> Pay(const WinStreakConfig& row);

    std::shared_ptr<TableAsset<WinStreakConfig>> m_table;
    std::map<Type, Rows> WinStreakConfigs;
    std::map<Type, Result> m_results;
};
