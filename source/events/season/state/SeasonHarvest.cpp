/*
 * Grows the crop from one stored start time: an hour after it a placement is pending, and
 * collecting it pays points and moves the start to now. No growth is saved between calls; it is
 * worked out anew from the time that has passed. The score and its consumed flag are stored
 * separately, and the timer only reports through events.
 */
#include "events/season/state/SeasonHarvest.h"

#include "events/season/state/SeasonTime.h"
#include "framework/events/ZQEventDispatcher.h"
#include "player/stores/UserStore.h"

namespace
{
constexpr const char *PlacementScoreKey = "KEY_SEASON_ACTIVITY_PLACEMENT_SCORE",
                     *PlacementBaseKey = "KEY_SEASON_PLACEMENT_BASE_TIME",
                     *PlacementConsumedKey = "season_placement_score_consumed";
} // namespace

void SeasonHarvest::InitPlacementBaseTimestamp()
{
    if (!UserStore().HasKey(PlacementBaseKey)) SeasonTime::Write(PlacementBaseKey, SeasonTime::Now());
}

bool SeasonHarvest::HasPendingPlacement()
{
    // Without a stored start nothing has grown, so the answer is no.
    return SeasonTime::SecondsSince(PlacementBaseKey).value_or(0) >= PlacementCycleSeconds;
}

int SeasonHarvest::GetSecondsUntilNextPlacement()
{
    const std::optional<int> elapsed = SeasonTime::SecondsSince(PlacementBaseKey);
    // With a start the result runs from 1 to 3600. It counts on through further hours even while a
    // crop waits: 4000 seconds after the start it gives 3600 - 400 = 3200.
    return elapsed ? PlacementCycleSeconds - *elapsed % PlacementCycleSeconds : 0;
}

int SeasonHarvest::GetPlacementLevelFromSeconds(std::int64_t seconds)
{
    // Takes the seconds left, not those passed, so a larger number is a younger crop: 3570 or more
    // is level 0, 1800 to 3569 level 1, less is level 2.
    if (seconds >= PlacementLevel0MaxSeconds) return 0;
    return seconds >= PlacementLevel1MaxSeconds ? 1 : 2;
}

int SeasonHarvest::GetCurrentPlacementLevel()
{
    return HasPendingPlacement() ? PlacementRipe : GetPlacementLevelFromSeconds(GetSecondsUntilNextPlacement());
}

// The countdown may end a little early. An hour that is over stays as it is: after a pause only the phone's clock is known, and a wrong
// one would begin it anew.
void SeasonHarvest::MarkPlacementPending()
{
    if (HasPendingPlacement()) return;
    SeasonTime::Write(PlacementBaseKey, SeasonTime::Now() - std::chrono::seconds(PlacementCycleSeconds));
}

bool SeasonHarvest::CollectPlacement()
{
    if (!HasPendingPlacement()) return false;
    // The new hour starts at the collection, so three hours of waiting still pay 5 points once.
    SeasonTime::Write(PlacementBaseKey, SeasonTime::Now());
    IncreaseCurrentPlacementScore(PlacementScorePerUnit);
    return true;
}

void SeasonHarvest::StartPlacementTimer()
{
    m_timer = ZQTimeSystem::OpenCountdown(
        GetSecondsUntilNextPlacement(), [] { ZQEventDispatcher::DoEventAction(OnPlacementReady); },
        [](std::int64_t left) { ZQEventDispatcher::DoEventAction(OnPlacementTick, static_cast<int>(left)); });
}

int SeasonHarvest::GetCurrentPlacementScore() const { return UserStore().ReadInt(PlacementScoreKey); }

void SeasonHarvest::IncreaseCurrentPlacementScore(int score)
{
    // Spending 5 of 3 points leaves 0 and reports no failure, so a caller that must be paid in
    // full checks the score first.
    UserStore().WriteInt(PlacementScoreKey, std::max(0, GetCurrentPlacementScore() + score));
    ZQEventDispatcher::DoEventAction(OnPlacementScoreChanged);
}

void SeasonHarvest::ClearPlacementScore() { UserStore().Delete(PlacementScoreKey); }
bool SeasonHarvest::IsPlacementScoreConsumed() const { return UserStore().ReadBool(PlacementConsumedKey); }
void SeasonHarvest::SetPlacementScoreConsumed() { UserStore().WriteBool(PlacementConsumedKey, true); }
void SeasonHarvest::ClearPlacementScoreConsumedStatus() { UserStore().Delete(PlacementConsumedKey); }

void SeasonHarvest::ResetAllPlacementData()
{
    ClearPlacementScore();
    ClearPlacementScoreConsumedStatus();
    // Until a start is written again, HasPendingPlacement stays false.
    SeasonTime::Delete(PlacementBaseKey);
    ZQEventDispatcher::DoEventAction(OnPlacementScoreChanged);
}
