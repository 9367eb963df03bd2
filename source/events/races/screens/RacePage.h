#pragma once

#include "events/races/screens/Leaderboard.h"
#include "events/races/screens/RaceGiftBox.h"
#include "platform/analytics/QTRParam.h"
#include "popups/PopupBase.h"

class ZQUILangText;
class ZQProgressBarImage;

// The page of a race with a leaderboard, and perhaps with gifts for milestones on a bar. It shows how the player's rank has
// changed, pays what is reached, and settles the race once its row has closed.
class RacePage : public PopupBase
{
public:
    struct Kind
    {
        const char* activity; // for analytics, as are the next three
        QTRParam::Get source, rankSource = source;
        int map = 0; // of a season's rewards
        // Nodes. A race without milestones has neither bar nor gifts.
        const char *bar = "Bg/content/bar/bar_color", *gifts = "Bg/content/bar/reward",
                   *board = "Bg/content/ScrollView";
        bool reportsVisits = true;
        const char* prizeAction = "get_rank_resource"; // for analytics, as are the next two
        int prizeStage = 0;                            // 0: the rank
        bool countsPaid = false;                       // a milestone's stage: those paid so far, not those reached
        // States of the root's animator: the page comes in with one, and may wait in the other. Without any, it grows.
        const char *comesIn = nullptr, *waits = "";
        bool lonePropFlies = false; // a rank's prize of a single prop needs no gift box
        bool tipsBelow = false;     // what a gift holds is listed below it, not above
    };
    // Play on the page of a race for new levels. It also closes the start popup beside which the race's tag was tapped.
    // `closed` is what the page would run.
    static void LeadToLevel(PopupBase& page, const Action<>& closed);
    // Settles the race, and reports what that has paid. None if nothing was due.
    static std::optional<RewardReceipt> PayRank(RaceManager& race, const Kind& kind);

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnStart() override;
    void OnAnimationIn() override;
    void OnShow() override;
    void OnShowed() override;
    void OnClosed() override;

protected:
    RacePage(RaceManager& race, Kind kind) : m_race(race), m_kind(kind) {}

    void OnDataAssigned() override;
    void OnRemoved() override;
    virtual void ShowTips() = 0;
    virtual void OnRankChange(bool /*isClimb*/) {}
    virtual bool IsOver() const { return !Config()->IsAvailable(); }
    virtual void OnTimeUp() { ShowEnd(); } // while the page is open
    virtual void ShowEnd();
    void ShowWhetherPaid();
    virtual Task<> ProcessUserRankingReward(); // once it is over
    virtual void OnUpdateView() {}             // with each update, before the news
    // The bar moves while the player climbs or falls, and then the gifts that are due fly out together.
    virtual Task<> ShowNews();

    Task<> ShowPhaseProgress();
    Task<> OpenPhaseRewards(); // one after another
    void Report(const char* action, int stage) const;

    RaceManager& m_race;
    Ref<Leaderboard> m_board;

private:
    struct PhaseGift // that was paid
    {
        Ref<RaceGiftBox> box; // as long as the page is open
        GiftBoxParam picture; // before it showed that
        RewardReceipt receipt;
    };

    Task<> UpdateView();
    std::optional<PhaseGift> Claim(RaceGiftBox& box); // none if it isn't due
    std::vector<PhaseGift> ClaimAll();
    Task<> ProcessAvailablePhaseRewards();
    Task<> OpenPhaseGift(PhaseGift gift);
    void OnPhaseGiftBoxClicked(RaceGiftBox* box);
    void ShowTip(const RankingRewardConfig& row, const Node& box) const;
    bool IsWiped() const;
    void SetBoardScrolls(bool scrolls) const;
    void OnServerTimeKnown();
    Task<> ShowRankReward(RewardReceipt receipt);

    const Kind m_kind;
    Task<> m_update;
    bool m_isUpToDate = false;
    std::vector<Ref<RaceGiftBox>> _giftBoxes;

    Ref<ZQUILangText> _countDownText;
    Ref<ZQProgressBarImage> _progress;
    Ref<Node> _rewardContent, _failedText, m_boardNode;
    Ref<Animator> m_animator;
};
