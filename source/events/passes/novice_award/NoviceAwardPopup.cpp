/*
 * Lays out the milestones as a row of cards with a progress bar beneath, and closes itself when
 * the last reward has been collected. OnStart builds the cards first, because the bar takes its
 * length from their places, and then notes in NoviceAwardManager what has been displayed. Claims
 * run inside the cards; the popup watches their tasks to lock its buttons and the back key
 * meanwhile. When a card reports its reward as shown, the popup decides whether the event is over.
 */
#include "events/passes/novice_award/NoviceAwardPopup.h"

#include "engine/ui/Layout.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "events/passes/novice_award/NoviceAwardItemView.h"
#include "events/passes/novice_award/NoviceAwardManager.h"
#include "framework/events/ZQEventDispatcher.h"
#include "popups/rewards/ZQCommonRewardTips.h"
#include "popups/schedule/PopupDataConfig.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/language/ZQUILangText.h"
#include "ui/widgets/ZQProgressBarImage.h"

#include <algorithm>

REGISTER_DIALOG(NoviceAwardPopup);

namespace
{
NoviceAwardManager& Awards() { return NoviceAwardManager::Instance(); }
} // namespace

void NoviceAwardPopup::Bind(Binder& b)
{
    PopupBase::Bind(b);
    b.Node("Bg/content/ScrollView", m_scrollRect);
    b.Node("Bg/content/ScrollView/Viewport/Content/awards", m_awardContent);
    b.Node("Bg/content/ScrollView/Viewport/Content/bar", m_progress);
    b.Node("Bg/content/ScrollView/Viewport/Content/track", m_track);
    b.Node("Bg/btn_go", m_btnGo);
    b.Node("Bg/timeLimited/time_text", m_countDownText);
    b.Node("Bg/desk/Text", m_finalLevelText);
    b.Node("Bg/desk/btn_box", m_btnBox);
    b.Node("NoviceAwardItemView", m_prefabObj);
    b.Node("NoviceFinalAwardItemView", m_finalPrefabObj);
    b.Button("Bg/btn_go", this, &NoviceAwardPopup::OpenActivityLevelPopup);
    b.Button("Bg/desk/btn_box", this, &NoviceAwardPopup::OnBoxBtnClicked);
    // The empty path binds the popup's own node, so a touch there puts away the tips of the box.
    b.TouchMask("", [] { ZQCommonRewardTips::HideTips(); });
}

void NoviceAwardPopup::OnConfig()
{
    PopupBase::OnConfig();
    OptionsCloseAni = ZQUIDialogOptionsCloseAni::Default;
}

void NoviceAwardPopup::OnStart()
{
    PopupBase::OnStart();
    m_scrollRect->SetEnabled(false); // until it is shown
    GenerateAwards();
    ShowProgress();
    Awards().UpdateLastDisplayAward();
    Awards().SetNoviceAwardDisplayed(true);
}

void NoviceAwardPopup::OnDataAssigned() { CountDownOn(*m_countDownText); }

void NoviceAwardPopup::OnShowed()
{
    PopupBase::OnShowed();
    // The popup may already have been destroyed by the time the base call returns.
    if (!IsDestory()) m_scrollRect->SetEnabled(true);
}

void NoviceAwardPopup::OnUpdateDialog(float seconds)
{
    PopupBase::OnUpdateDialog(seconds);
    const bool isFree = !IsAnimationStatus();
    // The go button's state stands for both buttons, so they are touched just when a collection
    // begins or ends.
    if (m_btnGo->Enable() == isFree) return;
    m_btnGo->SetEnable(isFree);
    m_BtnClose->SetEnable(isFree);
}

// True means the key has been dealt with: during a collection the base class isn't asked and the
// popup stays open.
bool NoviceAwardPopup::OnEscapePressed() { return IsAnimationStatus() || PopupBase::OnEscapePressed(); }

// ---- the cards

void NoviceAwardPopup::GenerateAwards()
{
    for (const NoviceAwardConfig& row : Awards().GetAwardDatas())
    {
        // A reward of several kinds gets the gift box card, wherever it stands in the row.
        NoviceAwardItemView& card = Instantiate(row.IsMultiAward() ? *m_finalPrefabObj : *m_prefabObj, m_awardContent);
        card.GetNode().SetActive(true);
        card.SetData(row);
        card.OnAwardCollected = {this, &NoviceAwardPopup::OnAwardCollected};
        m_cards.emplace_back(&card);
    }
    if (m_cards.empty()) return;
    // The cards follow the ids, so the last one is the final milestone. The desk shows its level,
    // and the box can be pressed until it is claimed.
    m_finalLevelText->OnSetText(m_cards.back()->Config().GetGlobalLevel());
    m_btnBox->SetEnable(!m_cards.back()->Config().IsAwardObtained());
    // The sizes and places read below and in ShowProgress hold only after the layout has been
    // rebuilt.
    m_awardContent->Get<Layout>()->Rebuild();
    m_scrollRect->Content()->SetSize({m_awardContent->Size().x, m_scrollRect->Content()->Size().y});
    ScrollToLastCollectable();
}

// The bar leads from the first card to the last.
void NoviceAwardPopup::ShowProgress()
{
    constexpr float Whole = 100, SmallestChange = 0.1f, GrooveEnds = 16;
    const int reached = Awards().GetReachedAwardCount(), steps = static_cast<int>(m_cards.size()) - 1;
    // With a single card there is no way to measure, so the bar is full or empty. Without cards it
    // is empty.
    if (steps < 1) return m_progress->SetPercent(reached > 0 ? Whole : 0);
    // The bar's full length is the distance between the first and last card; the groove is 16
    // longer.
    m_progress->Max = m_cards.back()->GetNode().At().x - m_cards.front()->GetNode().At().x;
    m_track->SetSize({m_progress->Max + GrooveEnds, m_track->Size().y});
    // The first card is the bar's start and adds nothing. With five cards and three reached: 100 *
    // 2 / 4 = 50. None or one reached gives 0.
    const float percent = Whole * static_cast<float>(std::max(reached - 1, 0)) / static_cast<float>(steps);
    const float before = Awards().LastProgress();
    // The bar gets the percent of the last visit before the new one, so that the advance starts
    // from there. A change of at most 0.1 is set at once.
    m_progress->SetPercent(before);
    m_progress->SetPercent(percent, {.atOnce = std::abs(percent - before) <= SmallestChange});
    Awards().SetLastProgress(percent);
}

void NoviceAwardPopup::ScrollToLastCollectable()
{
    const auto isCollectable = [](const Ref<NoviceAwardItemView>& card) { return card->Config().IsClaimable(); };
    // The search runs from the end: if cards 2 and 4 can be claimed, 4 is centred. If none can,
    // the view stays where it is.
    const auto last = std::find_if(m_cards.rbegin(), m_cards.rend(), isCollectable);
    if (last != m_cards.rend()) m_scrollRect->CenterOn((*last)->GetNode());
}

bool NoviceAwardPopup::IsAnimationStatus() const
{
    return std::ranges::any_of(m_cards, &NoviceAwardItemView::IsAnimationStatus);
}

void NoviceAwardPopup::OnAwardCollected()
{
    // The reporting card still counts as running. With two rewards in flight the first to end sees
    // 2 and leaves the popup open; the second sees 1.
    const bool isLastFlight = std::ranges::count_if(m_cards, &NoviceAwardItemView::IsAnimationStatus) <= 1;
    if (!isLastFlight || !Awards().IsAllAwardObtained()) return;
    OnClose();
    // The listeners of the map's icons are told after the close has begun.
    ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
}

void NoviceAwardPopup::OnBoxBtnClicked()
{
    constexpr Vec2 AboveBox{0, 1.6f};
    // Without cards there is no final reward to show.
    if (m_cards.empty()) return;
    ZQCommonRewardTips::ShowRewardTips(ZQCommonRewardTips::ArrowPosition::LowerCenter,
                                       m_btnBox->GetNode().Position().xy() + AboveBox,
                                       m_cards.back()->Config().GetRewardData());
}
