/*
 * Keeps the race of the season that the player has entered: its name, its board number and the
 * multiplier of the win streak, all in the store. To start, the opened name is set first;
 * StartLocalRank then finds that season's rewards, takes the board number from them, notes the
 * opening time and lets RaceManager do the rest. Board() reports a board only while name, row and
 * opening time are all there. ResetData removes the name, after which Row() falls back to the
 * season in use.
 */
#include "events/season/ranking/SeasonRankingManager.h"

#include "config/AddressableAssetManager.h"
#include "events/season/state/SeasonActivityDataManager.h"
#include "framework/core/ZQDebug.h"
#include "framework/time/ZQTimeSystem.h"
#include "popups/schedule/PopupManager.h"

namespace
{
bool IsOfSeasons(const RankingRewardConfig& row)
{
    return row.rankID >= SeasonRankingManager::FirstBoard && row.rankID <= SeasonRankingManager::LastBoard;
}
} // namespace

SeasonRankingManager::SeasonRankingManager()
    : RaceManager({.board = 0,
                   .row = "",
                   .keys = "KEY_",
                   .soundKey = "RANKING_SOUND_PLAYED",
                   .openTimeKey = "RANKING_REAL_OPEN_TIME",
                   .lastRankKey = "RANKING_LAST_USER_RANK",
                   .guideKey = "RANKING_ACTIVITY_GUIDE",
                   .progressKey = "SEASON_RK_PROGRESS"})
{
}

PopupDataConfig* SeasonRankingManager::Row() const
{
    const std::string name = GetOpenedRankingName();
    return name.empty() ? TheSeason().Row() : PopupManager::Instance().GetPopupDataConfigByResourceName(name);
}

bool SeasonRankingManager::IsOfEarlierRun() const
{
    constexpr auto LeastPause = std::chrono::days(30);
    const std::optional<DateTime> joined = OpenTime();
    const PopupDataConfig* row = joined ? Row() : nullptr;
    // Joining 40 days before the row's present start means an earlier run; joining 10 days before
    // it doesn't, nor does joining after it. Without an opening time or a row there is nothing to
    // compare, and the answer is false.
    return row && *joined + LeastPause < row->GetAvailableDateTime();
}

// ---- the board

void SeasonRankingManager::StartLocalRank()
{
    const Rows rewards = RankingRewardConfigs();
    // Leaves before anything is written, so a season without rewards gets neither a board number
    // nor an opening time.
    if (rewards.empty()) return ZQDebug::LogError("找不到对应的排行榜数据");
    UpdateCurrentRankID(rewards.front()->rankID);
    SetOpenTime(ZQTimeSystem::GetCurrentDateTime()); // before it there is no board
    RaceManager::StartLocalRank();
}

// Boards that were started by an early version have no number.
int SeasonRankingManager::GetCurrentRankID() const
{
    const int board = Store().ReadInt(BoardKey);
    // A stored 0 becomes 5001 when a season is entered, and stays 0, meaning no board, when none
    // is.
    return board == 0 && !GetOpenedRankingName().empty() ? FirstBoard : board;
}

int SeasonRankingManager::Board() const
{
    return !GetOpenedRankingName().empty() && Row() && OpenTime() ? GetCurrentRankID() : 0;
}

TimeSpan SeasonRankingManager::Length() const { return std::chrono::hours(Row() ? Row()->CountDown() : 0); }

bool SeasonRankingManager::IsOwnReward(const RankingRewardConfig& row) const
{
    return IsOfSeasons(row) && row.rankName == GetOpenedRankingName();
}

bool SeasonRankingManager::IsWipedWith(const RankingRewardConfig& row) const { return IsOfSeasons(row); }

void SeasonRankingManager::ResetData()
{
    RaceManager::ResetData();
    for (const char* key : {OpenedNameKey, AutoPopupKey}) Store().Delete(key);
    ResetMultipleLevel();
    if (const int board = GetCurrentRankID()) ZQLocRank::Instance().CloseRank(board);
}

// ---- the win streak

bool SeasonRankingManager::IsWinstreakMode(const std::string& season) const
{
    const std::string& name = season.empty() ? TheSeason().CurrentSeasonActivityName() : season;
    // A single row is enough, but it must be a stage reward, carry the season's name and have a
    // board from 5001 to 5003.
    const auto isMilestone = [&](const RankingRewardConfig& row) {
        return row.RewardType == Enum_RankingRewardConfig_RewardType::StageReward && row.rankName == name &&
               IsOfSeasons(row);
    };
    return std::ranges::any_of(AddressableAssetManager::Instance().GetRows<RankingRewardConfig>(), isMilestone);
}

void SeasonRankingManager::IncreaseUserMultipleLevel()
{
    // Starts from 1 and stops at 5: four wins in a row reach the top, and a fifth changes nothing.
    Store().WriteInt(Key(MultipleKey), std::min(GetUserMultipleLevel() + 1, MostMultiple));
}
