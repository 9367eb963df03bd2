/*
 * Keeps the race's progress in the store and derives its state from that. Open() starts the board
 * that belongs to the phase, won levels raise the score until the rank state says won or lost, and
 * ClaimPhase() pays and moves on to a phase that has no board yet. A board id of 0 means no race
 * is under way. The stored opening day decides when the whole event falls back to phase 1.
 */
#include "events/races/mini_leader_board/MiniLeaderBoardManager.h"

#include "config/AddressableAssetManager.h"
#include "config/Enum_CD0_GConfig_data.h"
#include "framework/time/ZQTimeSystem.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "player/rewards/RewardClaim.h"
#include "popups/schedule/PopupDataConfig.h"

namespace
{
constexpr int FirstBoard = 1001, DataResetFlag = 1;
constexpr const char* DayFormat = "yyyyMMdd";
} // namespace

MiniLeaderBoardManager::MiniLeaderBoardManager()
    : RaceManager({.board = 0, .row = RowName, .keys = "KEY_MINI_LEADER_BOARD_", .begins = ZQLocRank::Begins::Now})
{
}

void MiniLeaderBoardManager::Init()
{
    // Clears old data once per store; a higher DataResetFlag would make the next Init() clear it
    // again.
    if (ReadInt("RESET_FLAG") >= DataResetFlag) return;
    Store().WriteInt(Key("RESET_FLAG"), DataResetFlag);
    ResetData();
}

void MiniLeaderBoardManager::ResetData()
{
    for (const char* name : {"PHASE", "OPENED", "ID", "REAL_OPEN_TIME"}) Store().Delete(Key(name));
    ClearProgressRecord();
}

// ---- the phase

void MiniLeaderBoardManager::SetCurrentPhase(int phase)
{
    Store().WriteInt(Key("PHASE"), phase);
    // The new phase has no board until StartLocalRank() writes its id, and its cars enter from
    // before the start again.
    ClearProgressRecord();
    ClearRankId();
}

CommomRewardData MiniLeaderBoardManager::GetCurrentPhaseRewardConfig() const
{
    using enum Props::Item;
    const Props prizes[] = {
        {{CardPack1Star, 1}, {TreasureCopperTicket, 1}, {Cake, 1}, {UnlimitedEnergyOneMinute, 15}},
        {{CardPack2Star, 1}, {TreasureSilverTicket, 1}, {UltraCookerUnlimited, 600}, {UnlimitedEnergyOneMinute, 15}},
        {{CardPack3Star, 1}, {UltraCooker, 1}, {InstantCook, 1}, {UnlimitedEnergyOneMinute, 15}},
        {{CardPack3Star, 1}, {Candy, 1}, {MagicWand, 1}, {UnlimitedEnergyOneMinute, 15}}};
    // Keeps the index inside the four rows: a stored 0 reads the first prize, a 7 the fourth.
    const int phase = std::clamp(GetCurrentPhase(), 1, LastPhase);
    return CommomRewardData::BuildRewardData({.PropsDictionary = prizes[phase - 1]});
}

std::optional<RewardReceipt> MiniLeaderBoardManager::ClaimPhase()
{
    if (!IsWon()) return std::nullopt;
    // The prize is built from the old phase before the callback advances it. Phase 3 becomes 4,
    // and 4 stays 4. The reset comes last, or the phase just written would outlive the ended
    // opening.
    return RewardClaim::Claim(GetCurrentPhaseRewardConfig(), [this] {
        SetOpened(false);
        SetCurrentPhase(std::min(GetCurrentPhase() + 1, LastPhase));
        if (IsOpeningOver()) ResetData();
        return true;
    });
}

// ---- the race

void MiniLeaderBoardManager::StartLocalRank()
{
    UpdateMiniLeaderBoardOpenTime(RowStart());
    // Board() returns this id, so it is stored before the base starts the race. Phases 1 and 2 get
    // 1001 and 1002, phases 3 and 4 both 1003.
    Store().WriteInt(Key("ID"), FirstBoard + ShownPhase() - 1);
    RaceManager::StartLocalRank();
    QTRPro_SGameEvent::SendEvent_Activity("fast_food", "start", GetCurrentPhase());
}

int MiniLeaderBoardManager::GetCurrentRankTargetScore() const
{
    for (const CDRank& row : AddressableAssetManager::Instance().GetRows<CDRank>())
        if (row.id == GetCurrentRankId()) return row.t;
    return 0;
}

std::vector<ZQLocRankDataAI> MiniLeaderBoardManager::GetRankData() const
{
    std::vector<ZQLocRankDataAI> rows = RaceManager::GetRankData();
    // False sorts before true, which puts the player first; opponents follow by falling Sort, and
    // equal ones keep their order.
    std::ranges::stable_sort(rows, {}, [](const auto& row) { return std::pair(!row.IsPlayer, -row.Sort); });
    return rows;
}

float MiniLeaderBoardManager::ProgressOf(const ZQLocRankDataAI& row) const
{
    const int target = GetCurrentRankTargetScore();
    // Without a target a row counts as arrived. A score of 3 against 5 gives 0.6, and 6 against 5
    // stays at 1.
    return target <= 0 ? 1 : Clamp01(static_cast<float>(row.Score) / static_cast<float>(target));
}

bool MiniLeaderBoardManager::IsWon() const
{
    const ZQLocRankState state = GetCurrentRankState();
    // Having the target score when the time runs out is a win too; IsLost() builds on this.
    return state == ZQLocRankState::PlayerReachedTarget ||
           (state == ZQLocRankState::TimedOut && GetUserScore() >= GetCurrentRankTargetScore());
}
bool MiniLeaderBoardManager::IsLost() const { return GetCurrentRankState() > ZQLocRankState::Running && !IsWon(); }

// ---- the opening

void MiniLeaderBoardManager::Open()
{
    SetOpened(true);
    StartLocalRank();
}

// Stored in the clock's since-1970 form.
DateTime MiniLeaderBoardManager::GetMiniLeaderBoardOpenTime() const
{
    const auto day = DateTime::Parse(Store().ReadString(Key("OPEN_TIME")), DayFormat);
    return day ? ZQTimeSystem::OrignalDateTime(*day) : DateTime();
}
void MiniLeaderBoardManager::UpdateMiniLeaderBoardOpenTime(DateTime time)
{
    // Keeps the day alone, so DaysOpen() counts from the start of that day, not from the hour.
    Store().WriteString(Key("OPEN_TIME"), ZQTimeSystem::TimeSince1970(time).ToText(DayFormat));
}
int MiniLeaderBoardManager::DaysOpen() const
{
    return static_cast<int>((ZQTimeSystem::GetCurrentDateTime() - GetMiniLeaderBoardOpenTime()) / std::chrono::days(1));
}
bool MiniLeaderBoardManager::IsOpeningOver() const
{
    // With a limit of 2 this turns true once three whole days have passed. Without network time
    // the opening doesn't end.
    return ZQTimeSystem::IsNetworkTimeValid() && DaysOpen() > DaysOfAnOpening;
}

void MiniLeaderBoardManager::ForgetEndedOpening()
{
    if (GetCurrentRankId() == 0 && IsOpeningOver()) ResetData();
}

// ---- what the player has seen

float MiniLeaderBoardManager::GetRankingLastProgress(std::string_view row) const
{
    return Store().ReadFloat(Key("PROGRESS_PREFIX") + std::string(row), -1);
}
void MiniLeaderBoardManager::UpdateRankingLastProgress(std::string_view row, float progress)
{
    Store().WriteFloat(Key("PROGRESS_PREFIX") + std::string(row), progress);
}
