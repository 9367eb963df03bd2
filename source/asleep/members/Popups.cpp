/*
 * Holds small parts of the reward popups, the currency bar and the avatar items. The gift box
 * methods for diamonds, coins and props each build a reward with one field filled and pass it to
 * ShowReward(), which grants it and then animates what Grant() returned. Wherever a reward is both
 * granted and shown here, granting comes first, so it does not depend on the animation reaching
 * its end.
 */
#include "config/AddressableAssetManager.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "player/rewards/RewardClaim.h"
#include "popups/avatar/UserAvatarItem.h"
#include "popups/currency/CurrencyBar.h"
#include "popups/currency/flights/ZQGiftFly.h"
#include "popups/currency/floating/ZQFloatAnimationHelper.h"
#include "popups/rewards/RestoreRewardDialog.h"
#include "popups/rewards/RewardPanel.h"
#include "popups/rewards/RewardQueue.h"
#include "popups/rewards/ZQGiftBoxRewardView.h"
#include "popups/rewards/ZQRewardItem.h"
#include "popups/schedule/PopupConstructor.h"
#include "popups/schedule/PopupManager.h"

#include <algorithm>

Corner CurrencyBar::CurrencyAlignment() const { return m_Root_Group->alignment; }

void ZQGiftFly::UpdateGiftSprite(const Sprite* sprite)
{
    const Node* gift = GetNode().Find("content/gift");
    // Without the node, its image or a new sprite, the present picture stays.
    if (Image* image = gift ? gift->Get<Image>() : nullptr; image && sprite) image->SetSprite(sprite);
}

Task<> ZQFloatAnimationHelper::ShowFloatAnimationAndProcessReward(Ref<Node> parent, Vec2 itemSize,
                                                                  CommomRewardData reward)
{
    // This is a plain function and not a coroutine, so the reward is granted during the call
    // itself, even before the returned task is awaited.
    return ShowFloatAnimation(parent, itemSize, RewardClaim::Grant(std::move(reward)));
}

Node& UserAvatarItem::GetAvatarIconObject()
{
    // Has to come first, since the icon is reached through a member that binding provides.
    BindOnce();
    return m_avatarIcon->GetNode();
}

void PopupManager::ShowPackPopupWithCfg(Row* row)
{
    if (row) PopupConstructor::ShowPackPopup(*row, /*isAutoPopupAction=*/true);
}

void RestoreRewardDialog::DelayAutoCollectReward(float delaySeconds)
{
    RewardPanel::DelayAutoCollectReward(delaySeconds, []() -> RewardPanel* {
        // The dialog is looked up when the callback runs instead of being captured now. If it has
        // gone by then, the result is null and not a dangling pointer.
        const auto* dialog = Scene::Current().Find<RestoreRewardDialog>();
        return dialog ? dialog->GetNode().Get<RewardPanel>() : nullptr;
    });
}

Task<> ZQGiftBoxRewardView::ShowDiamondReward(GiftBoxParam param, int diamond, GiftBoxOptions options)
{
    return ShowReward(param, {.diamond = diamond}, std::move(options));
}

Task<> ZQGiftBoxRewardView::ShowCoinReward(GiftBoxParam param, int coin, GiftBoxOptions options)
{
    return ShowReward(param, {.coin = coin}, std::move(options));
}

Task<> ZQGiftBoxRewardView::ShowPropsReward(GiftBoxParam param, const Props& props, GiftBoxOptions options)
{
    return ShowReward(param, {.PropsDictionary = props}, std::move(options));
}

std::string ZQRewardItem::ToString() const
{
    // The count is the text on the label, not a number, and is empty if there is no label.
    const std::string count = m_propsCountText ? m_propsCountText->GetText() : "";
    // These item types decide the text alone. Only the others go on to the currency type below.
    switch (m_ItemType)
    {
    case RewardItemType::Avatar: return Format("PropsItem:头像->{0}", m_avatarId);
    case RewardItemType::GoldenTicket: return Format("PropsItem:黄金券->{0}积分", count);
    case RewardItemType::DailyTask: return Format("PropsItem:每日任务积分->{0}积分", count);
    case RewardItemType::SeasonPlacementScore: return Format("PropsItem:放置积分->{0}", count);
    default: break;
    }
    switch (m_rewardType)
    {
    case CurrencyType::DIAMOND: return Format("PropsItem:{0}钻石", count);
    case CurrencyType::COIN: return Format("PropsItem:{0}金币", count);
    case CurrencyType::THEW: return Format("PropsItem:{0}无限体力", count);
    // What is no currency is named by count and id: a count of "5" and the id 12 give
    // "PropsItem:5_12道具".
    default: return Format("PropsItem:{0}_{1}道具", count, static_cast<int>(m_propsID));
    }
}

Task<> ZQGiftBoxRewardView::ShowReward(GiftBoxParam param, CommomRewardData reward, GiftBoxOptions options)
{
    // Cleared before the check and the grant, so the gift box never hands out this score. A reward
    // that holds nothing else then has no goods and ends without an animation.
    reward.seasonPlacementScore = 0;
    if (RewardQueue::HasGoods(reward)) co_await ShowRewardAnimation(param, RewardClaim::Grant(reward), options);
}
