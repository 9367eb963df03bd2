/*
 * Keeps the badge board's week on top of RaceManager. The stored open time is what the rest hangs
 * on: the countdown, the end of the week and the age of an unpaid prize are all worked out from
 * it. NeedProcessLastCycleRewards moves from one cycle to the next, and IsPrizeDue tells it
 * whether the old one must be kept for payment first.
 */
#include "events/ladders/star_chef/EndlessChallengeRankingManager.h"

#include "events/ladders/star_chef/EndlessChallengeDataManager.h"

using std::chrono::days, std::chrono::seconds;

EndlessChallengeRankingManager::EndlessChallengeRankingManager()
    : RaceManager({.board = RankingRankId,
                   .row = EndlessChallengeDataManager::RowName,
                   .keys = "KEY_ENDLESS_RK_",
                   .openTimeKey = "OPEN_TIME",
                   .lastRankKey = "LAST_RANK",
                   .guideKey = "GUIDE"})
{
}

void EndlessChallengeRankingManager::StartLocalRank()
{
    // Goes back to the Monday of the current week: on a Wednesday DayOfWeek is 3, so two days are
    // taken off.
    const DateTime now = ZQTimeSystem::GetCurrentDateTime(), monday = now.Date() - days(now.DayOfWeek() - 1);
    ZQLocRank::Instance().StartRank(RankingRankId, Opponents(), ZQLocRank::Begins::AtStartTime, now, monday);
    SetOpenTime(monday);
}

int EndlessChallengeRankingManager::GetRankingLeftCountDownTime() const
{
    if (!IsRankingOpened() || IsActivityInValid()) return 0;
    // Rounded up, so that half a second left still counts as 1, and 0 is reached only at the very
    // end.
    const auto left = ceil<seconds>(*OpenTime() + days(7) - ZQTimeSystem::GetCurrentDateTime());
    return static_cast<int>(std::max(left, seconds(0)).count()); // 0: it is over
}

bool EndlessChallengeRankingManager::NeedProcessLastCycleRewards()
{
    // The phone's clock alone ends no week, and no show.
    if (!IsRankingOpened() || !ZQTimeSystem::IsNetworkTimeValid()) return false;
    const bool isShowRunning = TheShow().IsActAvailable(/*checkRemoteResource=*/true);
    if (isShowRunning) EnsureBoard();
    if (IsActivityInValid()) return false; // a journey west has led back to the week before
    const bool isWeekOver = GetRankingLeftCountDownTime() < 1;
    if (isShowRunning && !isWeekOver) return false;
    // Returns before ResetData, because the rank and the badges are still needed to pay the prize.
    if (IsPrizeDue()) return true;
    ResetData();
    if (isShowRunning) StartLocalRank();
    return false;
}

bool EndlessChallengeRankingManager::IsPrizeDue() const
{
    constexpr days LongestWait(30);
    const bool isWeekOver = GetRankingLeftCountDownTime() < 1;
    if (!isWeekOver && GetPlayerRankData()) return true; // a show that stops early leaves no time for more badges
    // Counted from the opening, not from the end: a week that is over can be paid for another 23
    // days.
    const bool isStale = ZQTimeSystem::GetCurrentDateTime() > *OpenTime() + LongestWait;
    return !isStale && GetUserBadge() >= LeastBadgesPaid && RewardOf(GetCurrentUserRanking());
}

bool EndlessChallengeRankingManager::NeedShowGRankingPopup() const { return Store().ReadBool(Key("AUTO_POP"), true); }
void EndlessChallengeRankingManager::SetShowRankingPopup(bool needShow)
{
    Store().WriteBool(Key("AUTO_POP"), needShow);
}
