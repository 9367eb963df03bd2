/*
 * Runs the pass's page: a sideways list with a free and a paid track, the score bar, the ticket
 * and the final gift box. Created connects the list and the events, Started lays the page out and
 * fills it, and ShowNews then plays the progress and any lesson or tips. Later changes come back
 * through Refresh, ShowTicket or UpdatePrize, depending on how much has to be redrawn. ThePass()
 * holds the state, and the page keeps the score last shown to notice when a claim has changed it.
 * Leaving goes through Close, which also decides on an offer.
 */
#include "events/passes/golden_ticket/page/GoldenTicketPage.h"

#include "config/Enum_CD2_1_Guide_gt.h"
#include "engine/scene/Scene.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "events/collection/album/AlbumCollectionManager.h"
#include "events/passes/golden_ticket/GoldenTicketFloatItem.h"
#include "events/passes/golden_ticket/page/GoldenTicketScoreBar.h"
#include "events/passes/golden_ticket/page/GoldenTicketStep.h"
#include "events/passes/golden_ticket/page/GoldenTicketTextTipView.h"
#include "events/passes/golden_ticket/popups/GoldenTicketFinishedPopup.h"
#include "events/passes/golden_ticket/popups/GoldenTicketMainPackPopup.h"
#include "events/passes/golden_ticket/popups/GoldenTicketPhasePackPopup.h"
#include "events/passes/golden_ticket/popups/GoldenTicketTips.h"
#include "framework/events/ZQEventDispatcher.h"
#include "map/scene/MapGuide.h"
#include "popups/rewards/ZQCommonRewardTips.h"
#include "popups/rewards/ZQGiftBoxRewardView.h"
#include "popups/schedule/PopupDataConfig.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "tutorial/screens/ZQ_GuideMap.h"
#include "ui/binding/Binder.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/language/ZQUILangText.h"
#include "ui/widgets/ZQTweenProgressBar.h"

REGISTER_COMPONENT(GoldenTicketPage);

namespace
{
using Guide = Enum_CD2_1_Guide_gt;
constexpr int PassName = 9304001, SuperPassName = 9304051;
constexpr int NeedsPass = 9304013, NotReached = 9304014, AlreadyClaimed = 9304015, GiftBoxHint = 9408010;
} // namespace

// ---- opening

Task<> GoldenTicketPage::Show(Action<> completeCallback)
{
    co_await Open<GoldenTicketPage>(ThePass().MonthAsset("GoldenTicketPage") + ".prefab", std::move(completeCallback));
}

GoldenTicketPage::GoldenTicketPage() : EventPage(Takes::Map) { m_currencyBar.emplace(CurrencyType{}); }

void GoldenTicketPage::Bind(Binder& b)
{
    b.TouchMask("Bg", [this] { HideHints(); });
    b.Node("Bg/content", m_content);
    b.Node("Bg/content/ScrollView", m_scrollRect);
    b.Node("Bg/content/ScrollView", m_list);
    b.Node("Bg/content/step", m_stepTemplate);
    b.Node("Bg/content/ScrollView/Viewport/Content/bar", m_track);
    b.Node("Bg/integral", m_scoreBar);
    b.Node("Bg/timeLimited/time_text", m_countDownText);
    b.Node("Bg/taskTextTipView", m_textTipView);
    b.Node("Bg/content/payGuideNode", m_payGuideNode);

    b.Node("Bg/content/ticket_frame/gold_ticket", m_ticket);
    b.Node("Bg/content/ticket_frame/gold_ticket_super", m_superTicket);
    b.Node("Bg/content/ticket_frame/txt_title_1", m_goldenTicketName);
    b.Node("Bg/btn_activate", m_btnPurchaseLeft);

    b.Node("Bg/content/ScrollView/Viewport/Content/prize/btn_activate", m_btnPurchaseRight);
    b.Node("Bg/content/ScrollView/Viewport/Content/prize/lock", m_boxLockNode);
    b.Node("Bg/content/ScrollView/Viewport/Content/prize/ultimate_award", m_rewardGiftBox);
    b.Node("Bg/content/ScrollView/Viewport/Content/prize/btn_get", m_boxGet);
    b.Node("Bg/content/ScrollView/Viewport/Content/prize/txt_plan", m_giftBoxObtainCountText);
    b.Node("Bg/content/ScrollView/Viewport/Content/prize/txt_purchase", m_textFinalPurchase);
    b.Node("Bg/content/ScrollView/Viewport/Content/prize/txt_collect", m_textFinalCollect);
    b.Node("Bg/content/ScrollView/Viewport/Content/prize/super_flag", m_superFlag);

    b.Button("Bg/btn_close", this, &GoldenTicketPage::Close);
    b.Button("Bg/btn_info", [] { GoldenTicketTips::ShowTips(); });
    b.Button("Bg/btn_activate", this, &GoldenTicketPage::OnPurchase);
    b.Button("Bg/content/ticket_frame/gold_ticket", this, &GoldenTicketPage::OnPurchase);
    b.Button("Bg/content/ScrollView/Viewport/Content/prize/btn_activate", this, &GoldenTicketPage::OnPurchase);
    b.Button("Bg/content/ScrollView/Viewport/Content/prize/btn_get", this, &GoldenTicketPage::OnGiftBox);
    // A tap on the box itself only explains it. Claiming is left to the separate button, which
    // UpdatePrize shows when a box is available.
    b.Button("Bg/content/ScrollView/Viewport/Content/prize/ultimate_award",
             [this] { m_textTipView->ShowTips(m_rewardGiftBox->GetNode().Position().xy(), GiftBoxHint); });
}

void GoldenTicketPage::Created()
{
    EventPage::Created();
    // The list asks its source for the number of steps and for their nodes, so this has to be set
    // before Started reloads it.
    m_list->DataSource = this;
    ZQEventDispatcher::AddEventAction(AlbumCollectionManager::AlbumCollectionCompleteDelegate, this,
                                      &GoldenTicketPage::OnAlbumCompleted);
    // An order can complete while the page is open, by whatever way it came, so the ticket follows
    // the event and not just the dialog's callback.
    ZQEventDispatcher::AddEventAction(GoldenTicketManager::OnGoldenTicketPurchasedChanged, this,
                                      &GoldenTicketPage::ShowTicket);
}

void GoldenTicketPage::Started()
{
    EventPage::Started();
    // Changes the size of the content, so it comes before the list is filled and the track is
    // placed in it.
    FillHeight();
    m_list->ReloadData();
    PlaceTrack();
    ThePass().UpdateLastDisplayAward();
    // When the time runs out, the page closes itself in the usual way. Without a schedule row
    // there is no countdown.
    if (PopupDataConfig* row = ThePass().ScheduleRow())
        m_countdown = ZQTimeSystem::OpenCountdown(row->GetLeftCountDownTime(), {this, &GoldenTicketPage::Close},
                                                  ZQTimeSystem::WriteTo(*m_countDownText));
    // Kept so that Refresh can end it if a claim or a purchase comes while it is still playing.
    m_progress = ShowNews();
}

// The tracks are drawn for a phone. On a tablet, which is taller, they are larger.
void GoldenTicketPage::FillHeight()
{
    constexpr float PhoneHeight = 432, LargestScale = 1.45f;
    // Goes back to the drawn layout before measuring, or a second call would scale what is already
    // scaled.
    m_drawnContent.Restore(*m_content);
    const Vec2 room = m_content->Size();
    // A room 540 high gives 540 / 432 = 1.25. One of 432 or less stays at 1, and from about 626 on
    // the scale is held at 1.45.
    const float scale = std::clamp(room.y / PhoneHeight, 1.0f, LargestScale);
    m_content->SetScale(scale);
    // Dividing by the scale keeps the area on screen as it was: 540 / 1.25 = 432, drawn 1.25 times
    // as large, fills 540 again.
    m_content->SetSize(room / scale);
}

// Leads to the player's first prize.
Task<> GoldenTicketPage::ShowLesson()
{
    // Brings the start of the track into view, because ShowFirstPrize looks for the step of level
    // 0 among those in the list.
    ScrollTo(0);
    co_await MapGuide::Show(Guide::PassScoreBar, &m_scoreBar->GetNode(), Guide::PassFreeReward);
    // The lesson isn't over when this returns. It goes on in ShowFirstPrize, through the callback.
    ZQ_GuideGolden_960::Show(&m_ticket->GetNode(), m_payGuideNode, {this, &GoldenTicketPage::ShowFirstPrize});
}

Task<> GoldenTicketPage::ShowFirstPrize()
{
    const auto steps = m_scrollRect->Content()->AllBelow<GoldenTicketStep>();
    const auto first = std::ranges::find(steps, 0, &GoldenTicketStep::Level);
    // The list holds only the steps that it has made, so the one for level 0 may not be there. The
    // lesson then ends quietly.
    if (first == steps.end()) co_return;
    const Ref<GoldenTicketRewardItem> prize = (*first)->free;
    // The cell may be gone after the wait, hence the Ref and the second test. If the guide wasn't
    // shown through, the tips stay due and nothing is claimed.
    if (!co_await MapGuide::Show(Guide::PassFreeReward, prize->GetGuideNode()) || !prize) co_return;
    ThePass().SetShowGuidePopup(false); // the tips would say the same
    // Takes the same way as a tap on the button, so the claim and its callbacks work as usual.
    prize->OnGetBtnClicked();
}

// Only one update may drive the bars at a time, so the running one, ShowNews included, is ended
// before the next starts.
void GoldenTicketPage::Refresh(Progress track)
{
    m_progress.End(); // its bars are about to move elsewhere
    m_progress = UpdateView(track);
}

Task<> GoldenTicketPage::ShowNews()
{
    // The order matters: progress is played first, then a finished pass closes the page, then a
    // pending lesson goes before the tips. With a lesson pending this returns without clearing the
    // flag for the tips, which ShowFirstPrize does later.
    co_await UpdateView(Progress::Animate);
    if (ThePass().IsEverythingObtained()) co_return Complete(); // the game was killed before it could say so
    if (MapGuide::IsPending(Guide::PassFreeReward)) co_return co_await ShowLesson();
    if (!ThePass().NeedShowGuidePopup()) co_return;
    // Cleared before the tips open, so that they don't come again at the next visit.
    ThePass().SetShowGuidePopup(false);
    GoldenTicketTips::ShowTips();
}

// ---- what it shows

Task<> GoldenTicketPage::UpdateView(Progress track)
{
    // Remembers the score that the bars are about to show. OnAwardCollected compares it with the
    // current one.
    m_shownScore = ThePass().GetCurrentUserScore();
    ShowTicket();
    co_await m_scoreBar->UpdateScoreView();
    // The track moves only after the score bar has finished. With Keep it isn't animated at all.
    if (track == Progress::Animate) co_await UpdateMainProgress();
}

// An order may also come when the dialog that sells the tickets has closed.
void GoldenTicketPage::ShowTicket()
{
    const bool isBought = ThePass().IsGoldenTicketPackPurchased(),
               isSuper = ThePass().IsGoldenTicketSuperPackPurchased();
    m_btnPurchaseLeft->SetActive(!isBought);
    // OnPurchase ignores taps once the pass is bought, so the ticket stops reacting to touch as
    // well.
    m_ticket->SetEnableTouchScaleAni(!isBought);
    m_ticket->GetNode().SetActive(!isSuper);
    m_superTicket->SetActive(isSuper);
    m_goldenTicketName->OnSetLanCfgId(isSuper ? SuperPassName : PassName);
    // The lock on the box and the cells of the paid track depend on the purchase, too, so both are
    // redrawn along with the ticket.
    UpdatePrize();
    UpdateSteps();
}

void GoldenTicketPage::UpdatePrize() const
{
    const bool isBought = ThePass().IsGoldenTicketPackPurchased();
    m_btnPurchaseRight->SetActive(!isBought);
    m_boxLockNode->SetActive(!isBought);
    m_superFlag->SetActive(ThePass().IsGoldenTicketSuperPackPurchased());
    // Depends on whether a box can be claimed now, not just on the purchase, so this has to run
    // again after each claim.
    m_boxGet->SetActive(ThePass().IsGiftBoxAvailable());
    m_textFinalPurchase->SetActive(!isBought);
    m_textFinalCollect->SetActive(isBought);
    m_giftBoxObtainCountText->GetNode().SetActive(isBought);
    m_giftBoxObtainCountText->OnSetText(ThePass().GetFinalRewardObtainedCount());
}

void GoldenTicketPage::UpdateSteps() const
{
    for (GoldenTicketStep* step : m_scrollRect->Content()->AllBelow<GoldenTicketStep>()) step->UpdateView();
}

int GoldenTicketPage::NumberOfItems(ZQRecyclableScrollRect&)
{
    // One step holds a free and a paid cell for the same level, so the free rows alone give the
    // number of steps.
    return static_cast<int>(ThePass().GetCurrentActivityFreeRewardConfigs().size());
}

// The list runs sideways, so the "height" it asks for is the width of a step.
float GoldenTicketPage::HeightForItem(ZQRecyclableScrollRect&, int) { return m_stepTemplate->Size().x; }

// Makes a bare step and connects its callbacks once. The level is set in UpdateItemForIndex,
// because the list may use the same node again for another index.
Node* GoldenTicketPage::ItemForIndex(ZQRecyclableScrollRect&, int)
{
    auto& step = m_stepTemplate->Copy(m_scrollRect->Content()).GetOrAdd<GoldenTicketStep>();
    step.GetNode().SetActive(true);
    for (GoldenTicketRewardItem* cell : step.Cells())
    {
        cell->OnItemClickCallback = {this, &GoldenTicketPage::OnRewardItemClicked};
        cell->OnAwardCollected = {this, &GoldenTicketPage::OnAwardCollected};
    }
    return &step.GetNode();
}

void GoldenTicketPage::UpdateItemForIndex(ZQRecyclableScrollRect&, Node& row, int index)
{
    // The level is read from the row at this index. The paid cell is found by level, so the index
    // itself wouldn't do.
    row.Get<GoldenTicketStep>()->SetLevel(ThePass().GetCurrentActivityFreeRewardConfigs()[index]->level);
}

// ---- taps

void GoldenTicketPage::HideHints() const
{
    m_textTipView->RemoveTips();
    ZQCommonRewardTips::HideTips();
}

void GoldenTicketPage::OnRewardItemClicked(GoldenTicketRewardItem& item)
{
    const GoldenTicketRewardConfig& row = *item.Config();
    const Vec2 position = item.GetNode().Position().xy();
    const bool needsPass = row.IsPaid() && !ThePass().IsGoldenTicketPackPurchased();
    // Comes first, so that the contents of a gift box can be looked at whether or not it is locked
    // or claimed.
    if (item.IsShowingGiftBox())
        return ZQCommonRewardTips::ShowRewardTips(ZQCommonRewardTips::ArrowPosition::LowerCenter,
                                                  position + Vec2{0, 0.5f}, row.GetRewardData());
    // The ticket's own cell leads to the purchase instead of a hint, as long as there is no pass.
    if (needsPass && row.IsActivation()) return OnPurchase();
    // A claimed row says so before anything else. A paid row without the pass asks for the pass
    // even if its level isn't reached, and what remains is short of score.
    m_textTipView->ShowTips(position, row.IsAwardObtained() ? AlreadyClaimed : needsPass ? NeedsPass : NotReached);
}

void GoldenTicketPage::OnPurchase()
{
    if (ThePass().IsGoldenTicketPackPurchased()) return;
    // The page may close while the dialog is open, so it is held by a Ref. If it is still there,
    // it is refreshed whether or not the pass was bought.
    GoldenTicketMainPackPopup::ShowMainPack(GoldenTicketMainPackPopup::FromPage, [page = Ref<GoldenTicketPage>(this)] {
        if (page) page->Refresh(Progress::Animate);
    });
}

void GoldenTicketPage::OnAwardCollected()
{
    if (ThePass().IsEverythingObtained()) return Complete();
    // Most rewards leave the score alone, and then only the prize can have changed. If 465 was
    // shown and a claim has made it 480, the bars have to move as well.
    if (m_shownScore == ThePass().GetCurrentUserScore()) return UpdatePrize();
    // At the last level the track has nowhere left to go, so only the score bar and the ticket are
    // updated.
    const bool hasLevelsLeft = ThePass().GetCurrentActLevel() < GoldenTicketManager::ActMaxLevel;
    Refresh(hasLevelsLeft ? Progress::Animate : Progress::Keep);
}

Task<> GoldenTicketPage::OnGiftBox()
{
    // The claim is made before the animation, so the reward doesn't depend on the page staying
    // open. Without a receipt nothing was claimed, and the box stays as it is.
    const auto receipt = ThePass().ClaimGiftBox();
    if (!receipt) co_return;
    const GiftBoxParam box = m_rewardGiftBox->Param();
    m_rewardGiftBox->GetNode().SetActive(false);
    // Run while the box is hidden, so that the button and the count already match the claim during
    // the animation.
    UpdatePrize();
    co_await ZQGiftBoxRewardView::ShowRewardAnimation(box, *receipt);
    if (ThePass().IsEverythingObtained()) co_return Complete();
    // Put back for the next box, since the pass isn't finished yet.
    m_rewardGiftBox->GetNode().SetActive(true);
    Refresh(Progress::Keep);
}

// Nothing is left to win this month.
void GoldenTicketPage::Complete()
{
    // Marked as finished before the page closes, so that whatever runs on closing already sees the
    // final state.
    ThePass().SetActivityFinished();
    Close();
    GoldenTicketFinishedPopup::Show([] { ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData); });
}

// ---- closing

void GoldenTicketPage::Close()
{
    constexpr int LevelsPerOffer = 5;
    const int level = ThePass().GetCurrentActLevel();
    // At level 10 without the pass, the offer is made if it was last made at 5, but not again at
    // 10. The lower bound is there for level 0, which the remainder alone would let through.
    const bool offersPhasePack = level >= LevelsPerOffer && level % LevelsPerOffer == 0 &&
                                 !ThePass().IsGoldenTicketPackPurchased() &&
                                 level != ThePass().GetLatestShowPhasePackLevel();
    // Noted before the offer opens, so that coming back at the same level doesn't bring it again.
    if (offersPhasePack) ThePass().UpdateLatestShowPhasePackLevel(level);
    HideHints();
    // The callback is taken before Leave and passed on, so that AfterClosing can call it once the
    // offer is done.
    const Action<> closed = TakeClosedCallback();
    Leave();
    AfterClosing(closed, offersPhasePack);
}

Task<> GoldenTicketPage::AfterClosing(Action<> complete, bool offersPhasePack)
{
    // Claims on the page may have changed what the icon's dot should show. The icon isn't in every
    // scene, so it may not be found.
    if (auto* icon = Scene::Current().Find<GoldenTicketFloatItem>()) icon->UpdateDotTips();
    if (offersPhasePack)
        co_await GoldenTicketPhasePackPopup::ShowPhasePack(complete);
    else
        complete();
}
