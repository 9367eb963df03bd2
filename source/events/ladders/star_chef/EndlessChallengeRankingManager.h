#pragma once

#include "events/races/ranking/RaceManager.h"
#include "framework/core/SingleTon.h"

// The star-chef show's weekly board, for the badges that are collected in its levels. A cycle lasts from Monday to Sunday, and
// the next one follows it.
class EndlessChallengeRankingManager final : public RaceManager, public SingleTon<EndlessChallengeRankingManager>
{
public:
    static constexpr int RankingRankId = 7001, RankingRankDataID = 70001;
    static constexpr int LeastBadgesPaid = 100;

    EndlessChallengeRankingManager();

    // ---- the cycle

    bool IsRankingOpened() const { return OpenTime().has_value(); }
    void StartLocalRank() override; // as if the player had joined on Monday
    int GetRankingLeftCountDownTime() const;
    // For the settlement, and for the ranking once it has been opened: whether the cycle is over, and the player is to be paid. A show
    // that stops while its week runs pays the rank of that moment. Writes: one that is over without a prize gives way to the next.
    bool NeedProcessLastCycleRewards();
    bool IsPrizeDue() const; // to be asked only when the cycle or the show is over

    bool IncreaseUserBadge(int badgeCount) { return AddScore(badgeCount); } // while the board runs
    int GetUserBadge() const { return GetUserScore(); }

    // ---- what the player has seen

    bool NeedShowGRankingPopup() const; // once, the map opens the ranking by itself
    void SetShowRankingPopup(bool needShow);

private:
    void CloseRow(PopupDataConfig&) const override {} // the show goes on
};

inline EndlessChallengeRankingManager& TheShowRanking() { return EndlessChallengeRankingManager::Instance(); }
