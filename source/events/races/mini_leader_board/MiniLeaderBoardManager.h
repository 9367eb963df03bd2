#pragma once

#include "events/races/ranking/RaceManager.h"
#include "framework/core/SingleTon.h"

// The short races of the fast-food delivery. The player races a few opponents to a number of won levels, wins the phase's
// prize, and goes on to a longer one; the fourth phase repeats. An opening lasts three days.
class MiniLeaderBoardManager final : public RaceManager, public SingleTon<MiniLeaderBoardManager>
{
public:
    static constexpr const char* RowName = "MiniLeaderBoard";
    static constexpr int LastPhase = 4, Boards = 3; // phases 3 and 4 share a board, its texts and its picture
    static constexpr int DaysOfAnOpening = 2;       // whole ones that may pass

    MiniLeaderBoardManager();
    void Init() override;

    // ---- the phase

    int GetCurrentPhase() const { return ReadInt("PHASE", 1); }
    int ShownPhase() const { return std::min(GetCurrentPhase(), Boards); }
    void SetCurrentPhase(int phase);
    CommomRewardData GetCurrentPhaseRewardConfig() const;
    // The phase is won. The event goes on to the next one, or ends after its last day, in one step with the prize.
    std::optional<RewardReceipt> ClaimPhase();

    // ---- the race

    void StartLocalRank() override;
    int GetCurrentRankId() const { return ReadInt("ID"); } // 0: none
    void ClearRankId() { Store().Delete(Key("ID")); }
    int GetCurrentRankTargetScore() const;
    std::vector<ZQLocRankDataAI> GetRankData() const override; // the player first, then the opponents in their slots
    float ProgressOf(const ZQLocRankDataAI& row) const;        // on the way to the target, from 0 to 1
    bool IsWon() const;
    bool IsLost() const;
    bool ExsitNotObtainedAward(bool) const override { return IsWon(); }
    void IncreaseCurrentUserScore(int score) { AddScore(score); }

    // ---- the opening

    bool MiniLeaderBoardOpened() const { return IsOpened(); }
    void SetMiniLeaderBoardOpened(bool opened) { SetOpened(opened); }
    void Open(); // the player has pressed start
    DateTime GetMiniLeaderBoardOpenTime() const;
    void UpdateMiniLeaderBoardOpenTime(DateTime time);
    int DaysOpen() const;       // whole days since then
    bool IsOpeningOver() const; // by the server's time alone
    void ResetData() override;
    // For the settlement and the invitation: unless a board is left, the next week's races begin with the first phase.
    void ForgetEndedOpening();

    // Where a row of the page stood when it was last shown; -1: never.
    float GetRankingLastProgress(std::string_view row) const;
    void UpdateRankingLastProgress(std::string_view row, float progress);
    void ClearProgressRecord() { Store().DeleteAll(Key("PROGRESS_PREFIX")); }

private:
    int Board() const override { return GetCurrentRankId(); }
};

inline MiniLeaderBoardManager& TheMiniBoard() { return MiniLeaderBoardManager::Instance(); }
