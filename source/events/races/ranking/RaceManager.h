#pragma once

#include "engine/tables/Table.h"
#include "events/races/ranking/RankingRewardConfig.h"
#include "events/races/ranking/ZQLocRank.h"
#include "player/rewards/RewardReceipt.h"

#include <optional>

struct PopupDataConfig;

// The rules that the races against simulated players share: the board, the rewards for milestones and for the final rank, and
// what the player has last seen. A race is a subclass and a singleton:
//
//     class CookingCompetitionManager final : public RaceManager, public SingleTon<CookingCompetitionManager>
//     {
//     public:
//         CookingCompetitionManager() : RaceManager({.board = 3001, .row = "CookingCompetition", …}) {}
//     };
class RaceManager
{
public:
    struct Race
    {
        int board;                 // a row of CDRank, and the group of its rewards; 0 if it changes
        const char* row;           // of the schedule
        std::string keys;          // what the race keeps in the main store begins with this
        const char* soundKey = ""; // after `keys`, as are the next four
        const char *openTimeKey = "REAL_OPEN_TIME", *lastRankKey = "LAST_USER_RANK", *guideKey = "ACTIVITY_GUIDE",
                   *progressKey = "PROGRESS";
        ZQLocRank::Begins begins = ZQLocRank::Begins::AtStartTime;
    };
    using Rows = std::vector<const RankingRewardConfig*>;

    RaceManager(const RaceManager&) = delete;
    RaceManager& operator=(const RaceManager&) = delete;

    // ---- the schedule

    virtual PopupDataConfig* Row() const; // null when there is none
    bool RemoteResourceDownloadSuccess() const;
    bool IsActAvailable() const;
    // For sample screens: open on any day, for a newcomer too; and with all seen and claimed.
    void OpenToAll() const;
    void CatchUp();

    std::optional<DateTime> OpenTime() const; // when the player joined; none before
    bool IsActivityInValid() const;           // the race's clock stands before the moment at which the player joined
    bool IsStartAheadHere() const;            // the same by the local time, as after a journey west

    // ---- the board

    virtual void StartLocalRank();
    // For the settlement, while the race is open: a board that is lost, or that a wrong clock has started, begins now. The
    // player's points stay.
    void EnsureBoard();
    // For a win, while the race is open. The game may have slept since an earlier race: this wipes that one, unless it still owes
    // something, and tells whether it has.
    bool ForgetEndedRace();
    ZQLocRankState GetCurrentRankState() const;
    virtual std::vector<ZQLocRankDataAI> GetRankData() const; // by rank; empty without a board
    std::optional<ZQLocRankDataAI> GetPlayerRankData() const;
    int GetCurrentUserRanking() const; // 0 without a board
    int GetUserScore() const;
    std::string NameOf(const ZQLocRankDataAI& row) const;
    virtual void ResetData(); // the race is over, and may begin anew

    // ---- rewards

    Rows RankingRewardConfigs() const { return RewardsOf(Enum_RankingRewardConfig_RewardType::RankReward); }
    Rows PhaseRewardConfigs() const { return RewardsOf(Enum_RankingRewardConfig_RewardType::StageReward); } // by target
    int RankingRewardThreshold() const; // the worst rank that is paid; 0: none is
    const RankingRewardConfig* RewardOf(int rank) const;
    int GetCurrentPhase() const;        // milestones reached
    int GetObtainedRewardStage() const; // milestones paid
    float PhaseProgress() const;        // of the bar, in percent: each milestone has an equal share
    virtual bool ExsitNotObtainedAward(bool checkRankingReward) const;
    std::optional<RewardReceipt> Claim(const RankingRewardConfig& phase);
    Rows DueAtEnd() const; // milestones that no page has paid, and then the prize of the final rank
    // The end of a race whose row has closed: pays what is due, and wipes the event, in one step. None if nothing is due.
    std::optional<RewardReceipt> Settle();

    // ---- what the player has seen

    int GetLastUserRank() const { return ReadInt(m_race.lastRankKey); } // 0: never
    // All rows, with the player's at the place where they saw it last, and those in between off by one: before the climb.
    std::vector<ZQLocRankDataAI> RowsAsLastSeen();
    void UpdateLastUserRank(int rank) { Store().WriteInt(Key(m_race.lastRankKey), rank); }
    float GetRankingLastProgress() const { return Store().ReadFloat(Key(m_race.progressKey), -1); }
    void UpdateRankingLastProgress(float progress) { Store().WriteFloat(Key(m_race.progressKey), progress); }
    bool HasAchieveSoundPlayed(int rewardId) const { return Store().ReadBool(SoundKey(rewardId)); }
    void SetAchieveSoundPlayed(int rewardId) { Store().WriteBool(SoundKey(rewardId), true); }
    bool NeedShowGuidePopup() const { return Store().ReadBool(Key(m_race.guideKey), true); }
    void SetShowGuidePopup(bool needShow) { Store().WriteBool(Key(m_race.guideKey), needShow); }

    // ---- the icon at the map's edge

    // The last points that were added, until the icon has shown them.
    virtual int GetActivityCollectCount() const { return ActivityCollectCount; }
    virtual void SetActivityCollectCount(int count) { ActivityCollectCount = count; }
    // A red dot from the launch, and from each end of the race, until its page has been opened.
    bool NeedRedDot();
    void ClearRedDot() { m_showRedDot = false; }

protected:
    explicit RaceManager(Race race);
    ~RaceManager() = default;

    static ZQKVDataBase& Store();
    std::string Key(std::string_view name) const { return m_race.keys + std::string(name); }
    int ReadInt(std::string_view name, int defaultValue = 0) const { return Store().ReadInt(Key(name), defaultValue); }
    bool IsOpened() const { return Store().ReadBool(Key("OPENED")); } // the player has joined
    void SetOpened(bool isOpened) { Store().WriteBool(Key("OPENED"), isOpened); }

    void SetOpenTime(DateTime time);
    DateTime RowStart() const;  // when the row's present count-down began
    DateTime RaceClock() const; // now; a race that doesn't follow the calendar keeps the time zone in which it began
    DateTime RaceTime() const;  // the same, but never before the start, where a journey west may lead
    // With which the board is asked. Without the server's time it rests at its start: a wrong clock neither ends the race nor lets
    // the opponents run ahead.
    DateTime BoardTime() const;
    ZQLocRank::Field Opponents() const;
    // Adds points to a running race, and tells whether it took them. The total doesn't fall below 0.
    bool AddScore(int score);

    virtual int Board() const { return m_race.board; } // 0: none
    virtual TimeSpan Length() const { return {}; }     // zero: that of the board
    virtual bool IsOwnReward(const RankingRewardConfig& row) const { return row.rankID == m_race.board; }
    virtual bool IsWipedWith(const RankingRewardConfig& row) const { return IsOwnReward(row); } // by ResetData
    virtual void CloseRow(PopupDataConfig& row) const; // when the race is settled

    const Race m_race;

private:
    const ZQLocRankData* BoardData() const;
    Rows RewardsOf(Enum_RankingRewardConfig_RewardType type) const;
    std::string SoundKey(int rewardId) const { return Key(m_race.soundKey) + std::to_string(rewardId); }

    int ActivityCollectCount = 0;
    bool m_showRedDot = true;
    ZQLocRankState m_previousRankState = ZQLocRankState::Invalid;

    std::vector<std::string> AiNameList; // of the opponents
    std::shared_ptr<TableAsset<RankingRewardConfig>> m_table;
};
