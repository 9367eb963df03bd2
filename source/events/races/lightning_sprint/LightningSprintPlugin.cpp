/*
 * Ties the lightning sprint to the schedule, the map and the levels. The policy decides when the
 * sprint is offered and keeps its row alive while a race runs or a prize waits, and the status
 * step shows a race that needs settling. In the levels, a win adds lightnings and a failure makes
 * the next win worth less. The manager's opened flag and rank state steer nearly all of these
 * choices, such as whether a tap leads to the invitation or to the leaderboard.
 */
#include "events/races/lightning_sprint/LightningSprintPopup.h"
#include "events/races/screens/RaceFloatItem.h"
#include "events/races/screens/RankDrop.h"
#include "framework/time/ZQTimeSystem.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/popups/drops/DropHooks.h"
#include "level/popups/leave/LeaveChecks.h"
#include "level/popups/win/WinHooks.h"
#include "map/progress/MapDataManager.h"
#include "player/UserGameCountManager.h"
#include "popups/schedule/ActivityStatusManager.h"
#include "popups/schedule/PopupManager.h"
#include "popups/schedule/ZQPopupPolicyRegistry.h"

namespace
{
constexpr int ScheduleRowId = 1400039;

// The callback goes to the leaderboard alone; the invitation is opened without one.
void ShowPageOrPopup(Action<> completeCallback = {})
{
    if (TheSprint().LightningSprintOpened())
        LightningSprintMainPage::Show(std::move(completeCallback));
    else
        LightningSprintPopup::Show();
}

// ---- schedule

struct ZQLightningSprintPopupPolicy final : ZQPopupPolicyBase
{
    void RegisterPolicy(ZQPopupPolicyRegistry& registry) const override
    {
        registry.Register(LightningSprintManager::RowName, this);
    }
    bool HasSomethingToLose(Row&) const override { return TheSprint().LightningSprintOpened(); }
    // Only new levels of the world's map bring lightnings.
    bool CanShowPopup(Row&) const override
    {
        // A sprint that has been joined can still be shown after the last level of the world is
        // complete.
        return TheSprint().LightningSprintOpened() || !MapDataManager::Instance().IsAllWorldComplete();
    }
    void OnRefresh(Row&) const override { TheSprint().ResetData(); }
    bool CanShowExpiredFloat(Row&) const override
    {
        return TheSprint().LightningSprintOpened() && !TheSprint().IsActivityInValid();
    }
    Task<OpenedPopup> CreatePopup(Row&, std::string path, bool) const override
    {
        if (!TheSprint().LightningSprintOpened()) co_return co_await OpenDialog<LightningSprintPopup>(std::move(path));
        // The leaderboard opens itself, so the queue gets a plain page marker as the result and
        // its continuation travels as the page's callback.
        LightningSprintMainPage::Show(QueueContinuation());
        co_return OpenedPopup::Page();
    }

    // A sprint that runs outlasts its day, and one that is over stays until it is paid, but not beyond the week.
    std::optional<bool> CheckAvailableWeekDay(Row&) const override
    {
        if (TheSprint().GetCurrentRankState() == ZQLocRankState::Running) return true;
        return std::nullopt;
    }
    std::optional<bool> CheckAvailable(Row& row) const override
    {
        // The order matters: a running sprint counts as available whatever the row says, and one
        // that was never joined gets no verdict here. Only after that do timed-out sprints and
        // unpaid prizes extend the row.
        const ZQLocRankState state = TheSprint().GetCurrentRankState();
        if (state == ZQLocRankState::Running) return true;
        if (!TheSprint().LightningSprintOpened()) return std::nullopt;
        if (state == ZQLocRankState::TimedOut) return true;
        if (!TheSprint().ExsitNotObtainedAward(/*checkRankingReward=*/true) || row.GetCountDownStartTime() <= 0)
            return std::nullopt;
        constexpr int Monday = 1;
        const DateTime start = ZQTimeSystem::DateTimeOf(row.GetCountDownStartTime());
        // An unpaid prize keeps the row until a Monday has passed since the start. A sprint begun
        // on a Wednesday can thus still be paid on the Sunday after it.
        if (ZQActivityRefreshHelper::CheckPassedWeekday(start, Monday)) return std::nullopt;
        return true;
    }
    // Each day has a sprint of its own.
    std::optional<bool> CheckActivityFinished(Row& row) const override
    {
        // On the day of the start the offset is 0 and the finished mark is left alone. From the
        // next day on it is cleared, so the row can be offered again.
        if (ZQActivityRefreshHelper::GetDayOffset(row.GetCountDownStartTime()) < 1) return std::nullopt;
        row.ResetActivityFinishStatus();
        return false;
    }
    std::optional<std::int64_t> GetLeftCountDownSeconds(Row& row) const override
    {
        if (!TheSprint().OpenTime()) return std::nullopt;
        // The start time must not stay 0, because CheckAvailable gives no verdict on prizes
        // without it and CheckActivityFinished counts the days from it.
        if (row.GetCountDownStartTime() == 0) row.UpdateCountDownStartTime(0);
        return TheSprint().SecondsLeft();
    }
};

// On each path complete is either called once or handed to the leaderboard, so that the steps
// after this one can go on.
void CheckLightningSprintStatus(const Action<>& complete)
{
    PopupDataConfig* row = TheSprint().Row();
    if (!row || UserGameCountManager::Instance().GetUserEnterFightCount(row->availableLevel) < 1 ||
        !ActivityStatusManager::RequirePack(*row))
        return complete();
    // Comes before the state is read, so that the decision below rests on a board that has been
    // seen to.
    if (TheSprint().OpenTime() && row->IsAvailable()) TheSprint().EnsureBoard();
    const ZQLocRankState state = TheSprint().GetCurrentRankState();
    if (row->IsAvailable() && state == ZQLocRankState::Running) return complete();
    // The sprint is over or its row has closed, but a board remains, so the player is shown the
    // result first.
    if (state != ZQLocRankState::Invalid)
    {
        LightningSprintMainPage::Show(complete);
        return;
    }
    // No board is left to settle, so leftovers such as the opened flag and the failed count are
    // cleared for the next sprint.
    TheSprint().ResetData();
    complete();
}

// ---- the map and the levels

class LightningSprintFloatItem final : public RaceFloatItem
{
public:
    LightningSprintFloatItem() : RaceFloatItem(TheSprint()) {}

private:
    Look CurrentLook() const override
    {
        if (!TheSprint().LightningSprintOpened()) return {Time::NotJoined, /*hasRank=*/false};
        // Either end is enough: the row may close, or the half hour may run out while the row is
        // still available.
        const bool isOver = !Config()->IsAvailable() || TheSprint().GetCurrentRankState() == ZQLocRankState::TimedOut;
        return {isOver ? Time::Over : Time::Left, !isOver};
    }
    void OpenRace() override
    {
        // Closing the leaderboard reports a dismissed popup to the manager.
        ShowPageOrPopup([] { PopupManager::Instance().OnGiftPackPopupDismissed(); });
    }
};
REGISTER_COMPONENT(LightningSprintFloatItem);

class ZQ_ActDrop_ALS final : public RankDrop
{
public:
    ZQ_ActDrop_ALS() : RankDrop(TheSprint()) {}

private:
    bool IsJoined() const override { return TheSprint().LightningSprintOpened(); }
    // This is the row's countdown, which reads 0 as soon as the row isn't available.
    std::int64_t SecondsLeft() const override { return TheSprint().GetActLeftCountDownSeconds(); }
    void OpenRace() override { ShowPageOrPopup(); }
};
REGISTER_COMPONENT(ZQ_ActDrop_ALS);

// The star-chef show brings no lightnings.
bool IsPlayedFor() { return TheLevel().IsBlueLevel() && TheLevel().LevelTypeD() == LevelType::Main; }

// The lightnings of a blue level. Any failure also makes the next win bring less, and so does a quit in an event's level.
struct ZQ_ActFightConfirmCheck_ALS final : ZQ_ActFightConfirmCheck
{
    using ZQ_ActFightConfirmCheck::ZQ_ActFightConfirmCheck;
    bool LosesSomething() const override
    {
        // Main and pink levels count after any failure, and others only when the player quits.
        // Losing an event's level without quitting therefore costs nothing.
        const bool isOnMap = levelType == LevelType::Main || levelType == LevelType::Pink;
        return (isOnMap || isQuit) && TheSprint().IsActAvailable() &&
               TheSprint().GetCurrentRankState() == ZQLocRankState::Running;
    }
    LostItems OnCheckActConfirmLostItem() const override
    {
        // A pink level can still lower the next reward, but it has no lightnings of its own to
        // list.
        if (!IsPlayedFor()) return {};
        return {{.Icon = "Assets/Duviriz/Act_LightningSprint/icon/lightning.png",
                 .Count = TheSprint().GetCurrentLevelLightningCount()}};
    }
    // From the first failure on, a win brings 5 instead of 10, until one is credited.
    void OnClearActData() const override { TheSprint().IncreaseUserFailedCount(); }
};
} // namespace

PLUG_IN(LightningSprint)
{
    AddPopupPolicy<ZQLightningSprintPopupPolicy>();
    ActivityStatusManager::steps.Add("CheckLightningSprintStatus",
                                     {.run = CheckLightningSprintStatus, .needsNetworkTime = true});
    DropHooks::startConditions.Add("ALS", {ScheduleRowId, [] { return TheSprint().IsActAvailable(); }});
    LeaveChecks::Add<ZQ_ActFightConfirmCheck_ALS>("ALS", ScheduleRowId);

    WinHooks::awards.Add("LightningSprint", []() -> WinShow {
        // The amount is read before the credit clears the failed count: the first win after a loss
        // brings 5, and the one after it 10 again.
        if (IsPlayedFor() && TheSprint().LightningSprintOpened())
            TheSprint().IncreaseUserLightning(TheSprint().GetCurrentLevelLightningCount());
        return {};
    });
}
