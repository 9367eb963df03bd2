/*
 * Sells two packs side by side and switches both between a low and a high version by one flag of
 * the season. The assigned data leads to UpdateView, which shows the right version and puts its
 * two cells on sale. A purchase comes back through OnBought, which either refreshes the popup for
 * the remaining pack or closes it and shows the last goods.
 */
#include "events/season/popups/SeasonActivityDoublePackPopup.h"

#include "engine/animation/Animator.h"
#include "events/season/popups/SeasonActivityPurchaseItem.h"
#include "events/season/state/SeasonActivityDataManager.h"
#include "framework/events/ZQEventDispatcher.h"
#include "popups/rewards/CommonRewardDialog.h"

REGISTER_DIALOG(SeasonActivityDoublePackPopup);

Task<> SeasonActivityDoublePackPopup::SetStage()
{
    // The season must be chosen first, since the calls below, Row() among them, work on the
    // current one.
    TheSeason().SetCurrentSeasonActivityName("Season_VelkoFair");
    TheSeason().SetCanShowDoublePack(true);
    TheSeason().Row()->RunNow(); // or its points would be diamonds
    TheSeason().SetShowHighPricePack(true);
    co_return;
}

void SeasonActivityDoublePackPopup::Bind(Binder& b)
{
    PackPopup::Bind(b);
    b.Node("", _animator);
    b.Animation("", "Dual_Pack_in");
    b.Node("Bg/left/low", _leftLowPack);
    b.Node("Bg/left/high", _leftHighPack);
    b.Node("Bg/right/bag/low", _rightLowPack);
    b.Node("Bg/right/bag/high", _rightHighPack);
    b.Node("Bg/left/low/pack", m_leftLow);
    b.Node("Bg/left/high/pack", m_leftHigh);
    b.Node("Bg/right/bag/low/pack", m_rightLow);
    b.Node("Bg/right/bag/high/pack", m_rightHigh);
    b.Node("Bg/eff_note", _particleNode);
    b.Node("Bg/right/head_box", _avatarNode);
    b.Node("Bg/right/head_2", _avatarNode1);
}

void SeasonActivityDoublePackPopup::OnConfig()
{
    OptionsShow = ZQUIDialogOptionsShow::HidePrevious;
    OptionsClose = ZQUIDialogOptionsClose::RestorePrevious;
    OptionsShowAni = ZQUIDialogOptionsShowAni::Custom;
}

void SeasonActivityDoublePackPopup::OnAnimationIn() { ComeIn(_animator, "Dual_Pack_in", "Dual_Pack_wait"); }

void SeasonActivityDoublePackPopup::OnShowed()
{
    PackPopup::OnShowed();
    // The particles are switched on only once the popup has been shown, not while it is still
    // coming in.
    _particleNode->SetActive(true);
}

void SeasonActivityDoublePackPopup::OnDataAssigned()
{
    UpdateView();
    // The popup's life is bound to the offer: it gets the time that its row has left.
    CloseIn(Config()->GetLeftCountDownTime());
}

void SeasonActivityDoublePackPopup::UpdateView()
{
    const bool isHigh = TheSeason().NeedShowHighPricePack();
    for (const Ref<Node>& low : {_leftLowPack, _rightLowPack}) low->SetActive(!isHigh);
    for (const Ref<Node>& high : {_leftHighPack, _rightHighPack}) high->SetActive(isHigh);
    // Only the two cells of the visible version are put on sale. With the high version that is
    // m_leftHigh and m_rightHigh; the low ones stay hidden and unsold.
    for (const auto& cell : {isHigh ? m_leftHigh : m_leftLow, isHigh ? m_rightHigh : m_rightLow})
        Sell(cell->UpdateView(), cell->Config());
    const bool hasAvatar = !TheSeason().GetHighPricePackAvatarReward().empty();
    // The avatar frames need both the high version and an avatar among its rewards; the low
    // version hides them even if there is such a reward.
    for (const Ref<Node>& avatar : {_avatarNode, _avatarNode1}) avatar->SetActive(isHigh && hasAvatar);
}

void SeasonActivityDoublePackPopup::OnBought(const ShopDataConfig&)
{
    // With one pack still to sell, the goods are shown over the popup and UpdateView follows as
    // their callback, to bring the cells up to date. After the last pack the popup itself has to
    // go.
    if (TheSeason().IsDoublePackPurchased())
        CloseBefore(&SeasonActivityDoublePackPopup::ShowLastGoods);
    else
        ShowGoods({this, &SeasonActivityDoublePackPopup::UpdateView});
}

// Afterwards the icon has nothing left to sell.
Task<> SeasonActivityDoublePackPopup::ShowLastGoods()
{
    // The function is static and uses no member, so it doesn't depend on the popup that is being
    // closed. The map's icons are refreshed only after the reward animation has ended.
    co_await CommonRewardDialog::ShowRewardAnimation(ShopDataManager::Instance().TakeReceipt(),
                                                     {.autoCollection = true});
    ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
}
