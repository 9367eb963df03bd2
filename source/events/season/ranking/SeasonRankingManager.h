#pragma once

#include "events/races/ranking/RaceManager.h"
#include "framework/core/SingleTon.h"

// The race of a whole season. Its board follows the season's schedule row, whenever the player joins.
//
// A won level brings the points that it has earned. In a season whose prizes include milestones it is worth its place in the
// win streak instead: 1 to 5 points.
class SeasonRankingManager final : public RaceManager, public SingleTon<SeasonRankingManager>
{
public:
    static constexpr int FirstBoard = 5001, LastBoard = 5003; // a season's rank rewards say which one is its own
    static constexpr int MostMultiple = 5;

    SeasonRankingManager();

    // The season whose board was started; empty: none. Set it before StartLocalRank.
    std::string GetOpenedRankingName() const { return Store().ReadString(OpenedNameKey); }
    void SetOpenedRankingName(const std::string& name) { Store().WriteString(OpenedNameKey, name); }
    PopupDataConfig* Row() const override; // of that season, or else of the one in use
    // The season was last year's, and has come again before it was settled.
    bool IsOfEarlierRun() const;

    void StartLocalRank() override;
    int GetCurrentRankID() const; // 0: none
    void UpdateCurrentRankID(int board) { Store().WriteInt(BoardKey, board); }
    void IncreaseUserScore(int amount) { AddScore(amount); }
    void ResetData() override;

    bool IsWinstreakMode(const std::string& season = {}) const; // empty: the one in use
    int GetUserMultipleLevel() const { return ReadInt(MultipleKey, 1); }
    void IncreaseUserMultipleLevel();
    void ResetMultipleLevel() { Store().WriteInt(Key(MultipleKey), 1); }

    bool NeedShowGRankingPopup() const { return Store().ReadBool(AutoPopupKey, true); } // by itself, once a season
    void SetShowRankingPopup(bool needShow) { Store().WriteBool(AutoPopupKey, needShow); }

private:
    static constexpr const char *OpenedNameKey = "KEY_OPENED_RANKING_NAME", *BoardKey = "KEY_SEASON_RK_ID",
                                *AutoPopupKey = "KEY_AUTO_POP_ACTIVITY_POPUP", *MultipleKey = "RANKING_MULTIPLE_LEVEL";

    int Board() const override;
    TimeSpan Length() const override;
    bool IsOwnReward(const RankingRewardConfig& row) const override;
    bool IsWipedWith(const RankingRewardConfig& row) const override; // those of all seasons
};

inline SeasonRankingManager& TheSeasonRace() { return SeasonRankingManager::Instance(); }
