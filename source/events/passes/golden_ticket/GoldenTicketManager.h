#pragma once

#include "engine/tables/Table.h"
#include "events/passes/golden_ticket/GoldenTicketRewardConfig.h"
#include "framework/core/SingleTon.h"
#include "framework/events/ZQEventObserver.h"
#include "player/rewards/RewardReceipt.h"

#include <map>
#include <optional>

struct PopupDataConfig;

// The monthly pass. Won levels and rewards bring score, which climbs a ladder of 35 levels with a free and a paid track; after
// the last level, each further 100 score opens a gift box. The pass unlocks the paid track, and the super pass doubles it.
//
// What has to last is in the player's main store until the month is settled, however long that takes.
class GoldenTicketManager final : public SingleTon<GoldenTicketManager>
{
public:
    using Row = GoldenTicketRewardConfig;
    using Track = Enum_GoldenTicketRewardConfig_RewardType;
    using Rows = std::vector<const Row*>;

    static constexpr const char* ResourceName = "GoldenTicket";              // of its schedule row
    static constexpr const char* ProductText = "com.velkomarun.velkoticket"; // in the ids of both products
    static constexpr const char* PackId = "com.velkomarun.velkoticket.599";
    static constexpr const char* SuperPackId = "com.velkomarun.velkoticket.1299";
    static constexpr int ActMaxLevel = 35, MAX_GIFT_BOX_COUNT = 20, GIFT_BOX_COST = 100;
    static constexpr int SuperAvatarFrame = 9101, SuperScore = 200; // what the super pass adds to the first paid row

    // ---- the month

    PopupDataConfig* ScheduleRow() const; // null when there is none
    bool IsActAvailable() const;
    bool RemoteResourceDownloadSuccess() const; // or it needs no asset pack
    int CurrentActivityId() const;              // which ladder this month has; fixed when it is first asked for
    void SetActivityFinished() const;
    // A template in this month's look, without its extension.
    std::string MonthAsset(std::string_view name) const;
    // How many months lie between the start of the pass's month and now.
    int MonthsSinceStart() const;

    // The month's introduction. It is due until it has been shown, and levels bring no score before.
    bool IsMainPopupDisplayed() const;
    void SetMainPopupDisplayed(bool displayed) const;
    bool IsRunning() const { return IsActAvailable() && IsMainPopupDisplayed(); }
    bool NeedShowGuidePopup() const; // the how-to-play tips are still to open on the page
    void SetShowGuidePopup(bool needShow) const;

    // Ends the month: everything but the tips' flag and the gift boxes' draw begins anew.
    void ResetAllGoldenTicketData(bool resetCountDown) const;
    void EndMonth() const; // the same, but keeps a purchase that was made in the new month already

    // ---- score and levels

    int GetCurrentUserScore() const;
    int MaxScore() const { return GetTotalScoreByLevel(ActMaxLevel) + MAX_GIFT_BOX_COUNT * GIFT_BOX_COST; }
    int GetTotalScoreByLevel(int level) const;        // from the start of the ladder
    int GetRewardTargetScoreByLevel(int level) const; // from the level before
    int GetNextScoreLevel() const;                    // that the player is working towards
    int GetCurrentActLevel() const;                   // that is reached
    void IncreaseScore(int score, bool isDifficultLevel);

    // Score that was gained since the icon on the map last showed it. Not saved.
    int GetActivityCollectCount() const { return m_collectCount; }
    void CompleteCollectAnimation() { m_collectCount = 0; }

    // What the next level of a kind brings. It falls with each attempt, and any gain of score restores it.
    int GetCurrentLevelScore(bool isDifficultLevel) const;
    int GetReduceCurrentLevelScore(bool isDifficultLevel) const;
    void ReduceCurrentLevelScore(bool isDifficultLevel) const;
    void ResetLevelScore(bool isDifficultLevel) const;

    // ---- rewards

    const Rows& GetCurrentActivityRewardConfigs() const { return CurrentLadder().rows; }         // by id
    const Rows& GetCurrentActivityFreeRewardConfigs() const { return CurrentLadder().freeRows; } // by level
    const Row* GetRewardCfgByLevel(Track track, int level) const;
    bool IsAwardAvailable(const Row& row) const; // its level is reached
    Rows GetAllUnObtainedAwards() const;         // those that the player can claim now
    enum class Tracks { Owned, Both };
    bool ExsitNotObtainedAward(Tracks tracks) const;
    bool IsAllAwardObtained() const;
    bool IsEverythingObtained() const; // the gift boxes too
    // Whether a level was reached since the page was last opened.
    bool ExsitNotDisplayAward() const;
    void UpdateLastDisplayAward() const;

    // The last paid row hides a gift box instead of its avatar if the player has that from an earlier month.
    static bool IsGiftBoxRow(const Row& row);
    // What a claim of this row brings now: doubled on the paid track with the super pass.
    CommomRewardData RewardOf(const Row& row) const;

    // Each marks, grants and reports in one step. None: it isn't due, or was taken before.
    std::optional<RewardReceipt> Claim(const Row& row);
    std::optional<RewardReceipt> ClaimGiftBox() const;
    // Grants all that is left of an ended month, except avatars, and begins a new one.
    std::optional<RewardReceipt> SettleMonth() const;

    int GetFinalRewardObtainedCount() const; // gift boxes claimed this month
    bool IsGiftBoxAvailable() const;

    // ---- the purchase

    static constexpr GameEvent<> OnGoldenTicketPurchasedChanged{"OnGoldenTicketPurchasedChanged"};
    // Either of the two. Writes: a purchase that only the shop remembers is noted, and answers yes from the next question on.
    bool IsGoldenTicketPackPurchased() const;
    bool IsGoldenTicketSuperPackPurchased() const;
    void SetGoldenTicketPackPurchased(const std::string& internalProductId) const;
    // The store's sheet opens. If it is confirmed after midnight, the player has also paid for the old month's golden prizes. Not
    // saved: after a restart, the purchase is for the new month alone.
    void NotePurchaseStarted();
    bool IsBoughtForOldMonth() const;
    // Whether a wrong clock has begun a long-gone month, while the one that was paid for still runs.
    bool IsPaidMonthInterrupted() const;
    void RestorePaidMonth() const; // also if a wrong clock has ended it

    // ---- what the page and the popups remember

    int GetLastLevel() const; // that the score bar has shown
    void UpdateLastLevel(int level) const;
    int GetMainProgressLastLevel() const; // that the track has shown
    void UpdateMainProgressLastLevel(int level) const;
    int GetLatestShowPhasePackLevel() const;
    void UpdateLatestShowPhasePackLevel(int level) const;
    void UpdateUserLevelWhenPhasePackDisplay() const;

    // ---- analytics

    void ProcessGoldResourceGetEvent(Track track, const CommomRewardData& reward) const;
    void ProcessGoldPayQtrEvent(const std::string& productId, const std::string& page) const;

    // asleep
    void ResetAwardStatusAndClearScore() const; // keeps the purchase; for developers
    int GetActMaxLevel() const { return ActMaxLevel; }
    int GetMaxBoxGiftCount() const { return MAX_GIFT_BOX_COUNT; }
    int GetUserLevelCountWhenPhasePackDisplay() const;
    bool IsActivityFinished() const;

private:
    struct Ladder
    {
        Rows rows, freeRows;
        std::map<int, int> totalScores; // by level
    };

    const std::map<int, Ladder>& Ladders() const; // by activity
    const Ladder& CurrentLadder() const;
    const Row* LastReachedRow(int lowestLevel) const;
    void ClearProgress() const;
    void ReportClaim(const Row& row) const;

    // Read on first use, because the player's energy asks for the purchase before the tables are there.
    mutable std::shared_ptr<TableAsset<Row>> m_rows;
    mutable std::map<int, Ladder> m_ladders;
    int m_collectCount = 0;
    int m_monthOfSheet = 0; // in which the store's sheet was last opened in this run
};

inline GoldenTicketManager& ThePass() { return GoldenTicketManager::Instance(); }
