/*
 * Connects the race to the popup schedule, the status check, the map and the levels. The manager's
 * opened flag decides in most of these places between the invitation and the race page. Levels
 * feed the race: winning a blue one adds a point, and leaving one during a running race is
 * announced as a loss. The status check settles a race that ended while the player was away.
 * PLUG_IN at the end registers the hooks, while the map and drop components register themselves.
 */
#include "events/races/mini_leader_board/MiniLeaderBoardPages.h"
#include "events/races/screens/RaceFloatItem.h"
#include "events/races/screens/RankDrop.h"
#include "framework/events/GameEvents.h"
#include "framework/events/ZQEventDispatcher.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/popups/drops/DropHooks.h"
#include "level/popups/leave/LeaveChecks.h"
#include "level/popups/win/WinHooks.h"
#include "player/UserGameCountManager.h"
#include "popups/schedule/ActivityStatusManager.h"
#include "popups/schedule/ZQPopupPolicyRegistry.h"

namespace
{
constexpr int ScheduleRowId = 1400024;

void ShowPageOrInvitation()
{
    if (TheMiniBoard().MiniLeaderBoardOpened())
        MiniLeaderBoardMainPage::Show();
    else
        MiniLeaderBoardPopup::Show();
}

// ---- schedule

struct ZQMiniLeaderBoardPopupPolicy final : ZQPopupPolicyBase
{
    void RegisterPolicy(ZQPopupPolicyRegistry& registry) const override
    {
        registry.Register(MiniLeaderBoardManager::RowName, this);
    }
    // The invitation, or the page of a race that has ended.
    bool CanShowPopup(Row&) const override
    {
        if (!TheMiniBoard().IsActAvailable()) return false;
        // A race that is still running doesn't come up by itself; the player reaches it from the
        // map.
        return !TheMiniBoard().MiniLeaderBoardOpened() || TheMiniBoard().IsWon() ||
               TheMiniBoard().GetCurrentRankState() == ZQLocRankState::TimedOut;
    }
    bool CanShowFloat(Row&) const override { return TheMiniBoard().IsActAvailable(); }
    bool CanShowExpiredFloat(Row&) const override
    {
        // A joined race keeps its place on the map after the row has ended, so its result can
        // still be opened. A row whose start is merely still ahead here hasn't expired.
        return TheMiniBoard().MiniLeaderBoardOpened() && !TheMiniBoard().IsStartAheadHere();
    }
    Task<OpenedPopup> CreatePopup(Row&, std::string path, bool) const override
    {
        if (!TheMiniBoard().MiniLeaderBoardOpened())
            co_return co_await OpenDialog<MiniLeaderBoardPopup>(std::move(path));
        // The page opens through its own Show(), which carries the queue's continuation as its
        // closing callback. The queue is therefore told that a page is open instead of being given
        // a dialog.
        MiniLeaderBoardMainPage::Show(QueueContinuation());
        co_return OpenedPopup::Page();
    }
};

// Settles a race from an earlier visit. Each path either calls complete once or hands it to the
// page, which matters because the steps waiting behind this one would otherwise stall or run
// twice.
void CheckMiniLeaderBoardStatus(const Action<>& complete)
{
    MiniLeaderBoardManager& race = TheMiniBoard();
    PopupDataConfig* row = race.Row();
    if (!row || !ActivityStatusManager::RequirePack(*row)) return complete();
    // Read before ForgetEndedOpening(), and still right after it, since that call resets nothing
    // while a board exists.
    const bool hasBoard = race.GetCurrentRankId() != 0;
    if (hasBoard && row->IsAvailable()) race.EnsureBoard(); // the phase is kept, too
    race.ForgetEndedOpening();
    const bool hasPlayed = UserGameCountManager::Instance().GetUserEnterFightCount(row->availableLevel) > 0;
    if (!hasBoard || !hasPlayed) return complete();

    // After a journey west over midnight the row may not have opened yet, which ends nothing.
    const bool isOpen = row->IsAvailable() || race.IsStartAheadHere();
    const ZQLocRankState state = race.GetCurrentRankState();
    // A running race in an open row has nothing to settle. If the row has closed, even a running
    // one goes on to the page below.
    if (isOpen && state == ZQLocRankState::Running) return complete();
    if (state != ZQLocRankState::Invalid && race.MiniLeaderBoardOpened())
    {
        MiniLeaderBoardMainPage::Show(complete);
        return;
    }
    // A board without a valid state can't be shown, so its data is dropped and the event begins
    // again with phase 1. A valid board that isn't opened is left as it is.
    if (state == ZQLocRankState::Invalid) race.ResetData();
    complete();
}

// ---- the map and the levels

class MiniLeaderBoardFloatItem final : public RaceFloatItem
{
public:
    MiniLeaderBoardFloatItem() : RaceFloatItem(TheMiniBoard()) {}

private:
    Look CurrentLook() const override
    {
        const bool isOpened = TheMiniBoard().MiniLeaderBoardOpened(),
                   hasBoard = TheMiniBoard().GetCurrentUserRanking() > 0;
        if (!isOpened) return {Time::NotJoined, /*hasRank=*/false};
        // Over needs both a ranking and a closed row; a joined race without a ranking still shows
        // the time left.
        return {hasBoard && !Config()->IsAvailable() ? Time::Over : Time::Left, hasBoard};
    }
    // The opponents move while the player looks at the map.
    void OnTimerUpdate() override
    {
        constexpr int SecondsBetweenLooks = 5;
        // Four calls pass without work and the fifth redraws, which keeps the ranking fresh
        // without rebuilding the view at each tick.
        if (++m_secondsSinceLook < SecondsBetweenLooks) return;
        m_secondsSinceLook = 0;
        UpdateItemView();
    }
    void OpenRace() override { ShowPageOrInvitation(); }
    bool ShowsCollectedCount() const override { return false; }

    int m_secondsSinceLook = 0;
};
REGISTER_COMPONENT(MiniLeaderBoardFloatItem);

class ZQ_ActDrop_MLB final : public RankDrop
{
public:
    ZQ_ActDrop_MLB() : RankDrop(TheMiniBoard()) {}
    // Unlike the map's item, the drop needs a joined race: before the start button is pressed
    // there is no race to collect for.
    bool Enable() const override { return TheMiniBoard().IsActAvailable() && IsJoined(); }

private:
    bool IsJoined() const override { return TheMiniBoard().MiniLeaderBoardOpened(); }
    std::int64_t SecondsLeft() const override { return m_ActConfig->GetLeftCountDownTime(); }
    void OpenRace() override { ShowPageOrInvitation(); }
};
REGISTER_COMPONENT(ZQ_ActDrop_MLB);

struct ZQ_ActFightConfirmCheck_MLB final : ZQ_ActFightConfirmCheck
{
    using ZQ_ActFightConfirmCheck::ZQ_ActFightConfirmCheck;
    LostItems OnCheckActConfirmLostItem() const override
    {
        const bool isRunning =
            TheMiniBoard().IsActAvailable() && TheMiniBoard().GetCurrentRankState() == ZQLocRankState::Running;
        // Warns just where a win would have counted, on a blue level during a running race. The
        // one item matches the single point the win award gives; an empty list means nothing is
        // lost.
        if (!isRunning || !TheLevel().IsBlueLevel()) return {};
        return {{.Icon = "Assets/Duviriz/Act_MiniLeaderBoard/icon/icon.png", .Count = 1}};
    }
};
} // namespace

PLUG_IN(MiniLeaderBoard)
{
    AddPopupPolicy<ZQMiniLeaderBoardPopupPolicy>();
    // Network time is required because IsOpeningOver() answers false without it, and an ended
    // opening would then be kept.
    ActivityStatusManager::steps.Add("CheckMiniLeaderBoardStatus",
                                     {.run = CheckMiniLeaderBoardStatus, .needsNetworkTime = true});
    DropHooks::startConditions.Add("MLB", {ScheduleRowId, [] { return TheMiniBoard().IsActAvailable(); }});
    LeaveChecks::Add<ZQ_ActFightConfirmCheck_MLB>("MLB", ScheduleRowId);
    // The point is added silently: the empty WinShow gives the win screen nothing to present.
    WinHooks::awards.Add("MiniLeaderBoard", []() -> WinShow {
        if (TheLevel().IsBlueLevel() && TheMiniBoard().IsActAvailable()) TheMiniBoard().IncreaseCurrentUserScore(1);
        return {};
    });
}
