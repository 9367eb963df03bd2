#pragma once

#include "events/passes/golden_ticket/GoldenTicketManager.h"
#include "framework/time/ZQTimeSystem.h"
#include "map/hub/EventPage.h"
#include "ui/lists/ZQRecyclableScrollRect.h"
#include "ui/screen/DrawnPlace.h"

class GoldenTicketRewardItem;
class GoldenTicketScoreBar;
class GoldenTicketTextTipView;
class ScrollView;
class Text;
class ZQRewardGift;
class ZQTweenProgressBar;
class ZQUIButton;
class ZQUILangText;

// The pass's page, over the world map. At each visit it first shows the progress since the last one: the score bar catches up
// level by level, and then the track, which lights the levels that it passes.
class GoldenTicketPage final : public EventPage, public ZQRecyclableScrollRectDataSource
{
public:
    GoldenTicketPage();
    static Task<> Show(Action<> completeCallback = {}); // which runs when the page has closed, or couldn't open

    void Bind(Binder& b) override;
    void Created() override;
    void Started() override;
    void RectResized() override { FillHeight(); }

    int NumberOfItems(ZQRecyclableScrollRect& list) override;
    float HeightForItem(ZQRecyclableScrollRect& list, int index) override;
    Node* ItemForIndex(ZQRecyclableScrollRect& list, int index) override;
    void UpdateItemForIndex(ZQRecyclableScrollRect& list, Node& row, int index) override;

private:
    void FillHeight();
    enum class Progress { Keep, Animate };
    Task<> ShowNews();
    Task<> ShowLesson();
    Task<> ShowFirstPrize();
    Task<> UpdateView(Progress track);
    void Refresh(Progress track);
    void ShowTicket();
    void UpdateSteps() const;
    void UpdatePrize() const;

    // ---- the track (GoldenTicketPageTrack.cpp)
    static constexpr float PercentPerLevel = 100.0f / GoldenTicketManager::ActMaxLevel;
    void PlaceTrack() const;
    void ScrollTo(float contentX) const;
    Task<> UpdateMainProgress();
    void OnTrackMoved(float percent);
    Task<> SlideInAtFirstVisit();
    float Pitch() const; // between two levels
    float MiddleOf(int level) const;
    float ContentXAt(int level) const;
    static float ReachedPercent();

    void HideHints() const;
    void OnRewardItemClicked(GoldenTicketRewardItem& item);
    void OnAwardCollected();
    void OnPurchase();
    void OnAlbumCompleted() { UpdateSteps(); } // card packs have become coins and diamonds, or packs again
    Task<> OnGiftBox();
    void Complete();
    void OnBack() override { Close(); }
    void Close();
    static Task<> AfterClosing(Action<> complete, bool offersPhasePack);

    Countdown m_countdown;
    Task<> m_progress;    // of the bars
    int m_shownScore = 0; // which a claimed card pack can raise, by filling a set

    Ref<ZQRecyclableScrollRect> m_list;
    Ref<ScrollView> m_scrollRect;
    Ref<Node> m_content, m_stepTemplate;
    DrawnPlace m_drawnContent;
    Ref<ZQTweenProgressBar> m_track;
    Ref<GoldenTicketScoreBar> m_scoreBar;
    Ref<GoldenTicketTextTipView> m_textTipView;
    Ref<Text> m_countDownText;
    Ref<ZQUILangText> m_goldenTicketName, m_giftBoxObtainCountText;
    Ref<ZQUIButton> m_ticket; // sells the pass
    Ref<Node> m_btnPurchaseLeft, m_btnPurchaseRight, m_superTicket, m_payGuideNode;
    Ref<Node> m_boxLockNode, m_boxGet, m_textFinalPurchase, m_textFinalCollect, m_superFlag;
    Ref<ZQRewardGift> m_rewardGiftBox;
};
