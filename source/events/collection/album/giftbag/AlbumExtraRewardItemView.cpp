/*
 * Draws one extra reward of the gift bag and passes clicks on it to the popup. SetData stores the
 * row and the callback, and UpdateView derives the button, text and animation from the stored
 * purchase, so it can be called whenever that changes. ShowUnlockAnimation and ShowGetAnimation
 * play the passages between those states.
 */
#include "events/collection/album/giftbag/AlbumExtraRewardItemView.h"

#include "events/collection/album/AlbumCollectionManager.h"
#include "events/collection/album/giftbag/AlbumGiftBag.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "player/rewards/ZQRewardHelper.h"
#include "popups/rewards/ZQRewardItem.h"
#include "ui/binding/Binder.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/language/ZQUILangText.h"
#include "ui/tips/FloatTips.h"

REGISTER_COMPONENT(AlbumExtraRewardItemView);

namespace
{
constexpr const char *Claimed = "item_complete", *Open = "item_unlocked", *Opens = "item_unlock_ani",
                     *Taken = "item_get";
}

void AlbumExtraRewardItemView::Bind(Binder& b)
{
    b.Node("", m_animator);
    for (const char* state : {Claimed, Open, Opens, Taken}) b.Animation("", state);
    b.Node("ani/btn_get", m_btnGet);
    b.Button("ani/btn_get", this, &AlbumExtraRewardItemView::OnBenGet);
    b.Node("ani/btn_get/txt", m_btnText);
    b.Node("ani/rewardItem", m_rewardItem);
}

void AlbumExtraRewardItemView::AssignNodes()
{
    // Both Created and SetData come here, and whichever is first does the binding. A second one
    // would bind the button again.
    if (!std::exchange(m_isAssigned, true)) BindNodeAndEvent(*this, GetNode());
}

void AlbumExtraRewardItemView::SetData(const AlbumGiftBagConfig& config, Action<AlbumExtraRewardItemView*> onClick)
{
    AssignNodes();
    m_config = &config;
    m_onItemClick = std::move(onClick);
    UpdateView();
}

void AlbumExtraRewardItemView::UpdateView() const
{
    constexpr int Free = 9100072, Claim = 9100075;
    constexpr float LargeIcon = 100, Icon = 80;
    // There is nothing to draw until SetData has been called.
    if (!m_config) return;
    const bool isBought = TheGiftBag().IsGiftBagPurchased(), isClaimed = m_config->IsRewardObtained();
    m_btnGet->SetEnable(!isClaimed);
    // The button works before the purchase as well; it then reads as free, and a click leads to
    // the tip.
    m_btnText->OnSetLanCfgId(isBought ? Claim : Free);
    // The locks of a bought bag stay until it is shown, and then open.
    if (TheGiftBag().ExtraRewardUnlocked()) m_animator->Play(isClaimed ? Claimed : Open);

    const std::vector<RewardObject> rewards = ZQRewardHelper::BuildRewardList(m_config->GetRewardData());
    // Only the first reward of the row is drawn; an empty row keeps the picture it has.
    if (rewards.empty()) return;
    // Packs and avatars are drawn at 100, other rewards at 80.
    const bool isLarge =
        rewards[0].mItemType == RewardItemType::AlbumPack || rewards[0].mItemType == RewardItemType::Avatar;
    const float size = isLarge ? LargeIcon : Icon;
    m_rewardItem->SetReward(rewards[0], size, size);
}

void AlbumExtraRewardItemView::OnBenGet()
{
    constexpr int BuyTheBagFirst = 9304503;
    if (TheGiftBag().IsGiftBagPurchased())
        m_onItemClick(this);
    else
        FloatTips::ShowTips(BuyTheBagFirst);
}

Task<> AlbumExtraRewardItemView::ShowUnlockAnimation(float delay)
{
    co_await Seconds(delay);
    co_await ZQAnimatorExt::PlayAsync(*m_animator, Opens);
    // Settles the row in its open or claimed state. That works because the popup sets the unlocked
    // flag before it starts this animation.
    UpdateView();
}

void AlbumExtraRewardItemView::ShowGetAnimation() { m_animator->Play(Taken); }
