#include "config/AddressableAssetManager.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Image.h"
#include "player/rewards/RewardClaim.h"
#include "popups/avatar/UserAvatarItem.h"
#include "popups/currency/CurrencyBar.h"
#include "popups/currency/flights/ZQGiftFly.h"
#include "popups/currency/floating/ZQFloatAnimationHelper.h"
#include "popups/schedule/PopupConstructor.h"
#include "popups/schedule/PopupManager.h"

#include <algorithm>

Corner CurrencyBar::CurrencyAlignment() const { return m_Root_Group->alignment; }

void ZQGiftFly::UpdateGiftSprite(const Sprite* sprite)
{
    const Node* gift = GetNode().Find("content/gift");
    if (Image* image = gift ? gift->Get<Image>() : nullptr; image && sprite) image->SetSprite(sprite);
}

Task<> ZQFloatAnimationHelper::ShowFloatAnimationAndProcessReward(Ref<Node> parent, Vec2 itemSize,
                                                                  CommomRewardData reward)
{
    return ShowFloatAnimation(parent, itemSize, RewardClaim::Grant(std::move(reward)));
}

Node& UserAvatarItem::GetAvatarIconObject()
{
    BindOnce();
    return m_avatarIcon->GetNode();
}

void PopupManager::ShowPackPopupWithCfg(Row* row)
{
    if (row) PopupConstructor::ShowPackPopup(*row, /*isAutoPopupAction=*/true);
}
