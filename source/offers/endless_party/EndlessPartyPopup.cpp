/*
 * Shows a window of seven steps that slides along the ladder. UpdateView fills the cards from the
 * stored level; taking a step, free or bought, moves that level first and then plays an animation
 * in which the cards catch up. Until they have, m_isTaking keeps RefreshOpen away from them. When
 * no step is left, the popup closes instead.
 */
#include "offers/endless_party/EndlessPartyPopup.h"

#include "engine/animation/Tween.h"
#include "framework/events/ZQEventDispatcher.h"
#include "offers/endless_party/EndlessPartyDataManager.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "popups/rewards/ZQCommonRewardTips.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "ui/language/ZQUILangText.h"

REGISTER_DIALOG(EndlessPartyPopup);

namespace
{
const EndlessPartyDataManager& Party() { return EndlessPartyDataManager::Instance(); }
} // namespace

void EndlessPartyPopup::RefreshOpen()
{
    const auto open = ZQUIDialogManager::GetDialog<EndlessPartyPopup>();
    // A running animation ends in UpdateView or in closing, so it picks up the new level by
    // itself.
    if (!open || open->m_isTaking) return;
    if (Party().NextStep()) return open->UpdateView();
    open->OnClose();
}

void EndlessPartyPopup::Bind(Binder& b)
{
    PackPopup::Bind(b);
    b.Node("Bg/tips", m_tipsText);
    b.Node("Bg/path", m_path);
    m_items.resize(Cards);
    for (int i = 0; i < Cards; i++) b.Node("Bg/content/" + std::to_string(i + 1), m_items[i]);
    b.TouchMask("", [] { ZQCommonRewardTips::HideTips(); });
}

void EndlessPartyPopup::OnDataAssigned()
{
    PackPopup::OnDataAssigned();
    // Recorded before any card moves. Places stay fixed from left to right of the vector, while
    // m_items is rotated against them.
    for (const Ref<Card>& card : m_items) m_places.push_back(card->GetNode().At());
    UpdateView();
}

void EndlessPartyPopup::OnShowed()
{
    PackPopup::OnShowed();
    QTRPro_SGameEvent::SendEvent_Activity("consecutive_gift_pack", "expo", Party().GetCurrentUserLevel());
}

void EndlessPartyPopup::UpdateView()
{
    constexpr int TipsText = 9303231, LastStepText = 9303232, LevelBeforeLast = 14;
    const int level = Party().GetCurrentUserLevel();
    for (int i = 0; i < Cards; i++)
    {
        Card& card = *m_items[i];
        // At level 3 the cards stand for steps 4 to 10. Near the end of the ladder the lookup
        // returns null and the surplus cards are hidden.
        const EndlessPartyRewardConfig* step = Party().GetRewardCfgByLevel(level + i + 1);
        card.GetNode().SetActive(step != nullptr);
        // The arrow that leads to it. The card that was taken last is unseen until the others move again.
        if (i > 0) m_path->Children()[i - 1]->SetActive(step && card.GetNode().Scale().x > 0);
        if (!step) continue;
        card.UpdateView(*step, /*isNext=*/i == 0);
        card.onGet = {this, &EndlessPartyPopup::OnItemGetBtnClicked};
        card.onBuy = {this, &EndlessPartyPopup::Buy};
    }
    m_tipsText->OnSetLanCfgId(level == LevelBeforeLast ? LastStepText : TipsText);
}

// ---- taking a step

Task<> EndlessPartyPopup::TakeFree(Ref<Card> card)
{
    // Claim stores the new level before anything is shown, so the step stays taken even if the
    // popup goes away during the animation.
    const std::optional<RewardReceipt> receipt = Party().Claim(*card->Cfg());
    if (!receipt) co_return; // a second tap
    m_isTaking = true;
    co_await card->ShowCollectAnimation(*receipt);
    co_await OnItemRewardAnimationComplete();
}

void EndlessPartyPopup::OnBought(const ShopDataConfig&)
{
    m_isTaking = true;
    ShowGoods({this, &EndlessPartyPopup::LeaveBoughtStep}, ZQUIDialogOptionsShow::Default);
}

// The goods were shown already.
void EndlessPartyPopup::LeaveBoughtStep()
{
    Card& card = *m_items[0];
    // Cfg is still the step just bought, whereas the ladder already points to the one after it.
    // Drawing it as not next disables its buttons.
    card.UpdateView(*card.Cfg(), /*isNext=*/false);
    card.ShowGetAnimation();
    OnItemRewardAnimationComplete();
}

// The taken card shrinks, and the others move to the place before theirs. It comes back as the last one the next time.
Task<> EndlessPartyPopup::OnItemRewardAnimationComplete()
{
    constexpr float Scales = 0.4f, Moves = 0.5f, Apart = 0.1f;
    if (IsDestory()) co_return;
    if (!Party().NextStep())
    {
        OnClose();
        co_return ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
    }
    Tween(*m_items[0]).Then(ScaleTo(m_items[0]->GetNode(), 0), Scales);
    for (int i = 1; i < Cards; i++)
    {
        Node& card = m_items[i]->GetNode();
        Tween move(*m_items[i]);
        // Each card starts 0.1 s after the one before it, so card 1 waits 0.1 s and card 6 waits
        // 0.6 s. The last one arrives after 0.6 + 0.5 = 1.1 s, which is the wait below.
        move.Wait(Apart * static_cast<float>(i)).Then(SlideTo(card, m_places[i - 1]), Moves, Ease::InQuad);
        if (i == 1) move.OnEnd([next = m_items[i]] { next->DoUnlockAnimation(); });
        // The last card was shrunk to nothing when its former step was taken, so it has to grow
        // back while it moves.
        if (i == Cards - 1) move.With(ScaleTo(card, 1), Scales);
    }
    co_await Seconds(Apart * (Cards - 1) + Moves);
    if (IsDestory()) co_return;

    // Rotating puts each card at the index of the place it has just reached, and the taken one at
    // the end. There it gets a new step from UpdateView but keeps scale 0 until the next move.
    std::ranges::rotate(m_items, m_items.begin() + 1);
    m_items.back()->GetNode().SetAt(m_places.back());
    m_isTaking = false;
    UpdateView();
}
