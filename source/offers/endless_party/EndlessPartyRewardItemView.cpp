/*
 * Draws one step as a card and plays its animations. UpdateView sets the whole resting state from
 * the step and from whether it is next, but leaves the opening of the lock to DoUnlockAnimation.
 * Contents come from the product for a paid step and from the step's own reward for a free one,
 * both for the icons and for the tips of a closed box.
 */
#include "offers/endless_party/EndlessPartyRewardItemView.h"

#include "engine/animation/Animator.h"
#include "engine/animation/Tween.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "player/rewards/ZQRewardHelper.h"
#include "popups/rewards/ZQCommonRewardTips.h"
#include "popups/rewards/ZQGiftBoxRewardView.h"
#include "popups/rewards/ZQRewardItem.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/binding/Binder.h"
#include "ui/binding/ZQUIButton.h"

REGISTER_COMPONENT(EndlessPartyRewardItemView);

namespace
{
constexpr const char *Resting = "EndlessParty_default", *Taken = "EndlessParty_get", *Unlocking = "EndlessParty_lock";

// A paid step holds what its product does.
CommomRewardData ContentsOf(const EndlessPartyRewardConfig& step)
{
    const ShopDataConfig* product = step.GetRefShopDataConfig();
    return CommomRewardData::BuildRewardData(product ? product->Contents() : step.GetRewardData());
}
} // namespace

void EndlessPartyRewardItemView::Bind(Binder& b)
{
    PackOffer::Bind(b);
    b.Node("", m_animator);
    for (const char* state : {Resting, Taken, Unlocking}) b.Animation("", state);
    b.Node("btn_get", m_btnGet);
    b.Node("btn_get", m_btnGetLook);
    b.Button("btn_get", [this] { onGet(this); });
    b.Node("btn_price", m_btnPrice);
    b.Node("normal", m_bgNormal);
    b.Node("active", m_bgActive);
    b.Node("content", m_content);
    b.Node("giftBox", m_giftBoxButton);
    b.Button("giftBox", this, &EndlessPartyRewardItemView::OnGiftBoxClick);
    b.Node("lock", m_lockNode);
    b.Node("item", m_itemPrefab);
}

void EndlessPartyRewardItemView::UpdateView(const Step& cfg, bool isNext)
{
    AssignNodes();
    // wasShown must be read before the exchange fills m_cfg. A card that only moved up a place
    // keeps its step, so hasChanged is false and its icons aren't built again.
    const bool wasShown = m_cfg != nullptr, hasChanged = std::exchange(m_cfg, &cfg) != &cfg;
    const ShopDataConfig* product = cfg.GetRefShopDataConfig();
    if (product) Show(product);
    m_btnPrice->SetActive(product != nullptr);
    m_btnGet->GetNode().SetActive(!product);
    if (hasChanged) UpdateRewardItems();
    UpdateGiftBox();
    SetUnlocked(isNext);
    const bool isLockOpening = isNext && wasShown; // by DoUnlockAnimation, when the card before it was taken
    // Returning here keeps the lock and the running animation untouched. On a first showing there
    // is no such animation, so the lock is set directly below.
    if (isLockOpening) return;
    m_lockNode->SetActive(!isNext);
    m_animator->Play(Resting);
}

// Background, free button and buying switch together, so a card that looks locked can't be claimed
// or bought.
void EndlessPartyRewardItemView::SetUnlocked(bool isUnlocked)
{
    m_bgActive->SetActive(isUnlocked);
    m_bgNormal->SetActive(!isUnlocked);
    m_btnGet->SetEnable(isUnlocked);
    m_btnGetLook->Play(isUnlocked ? "enabled" : "disabled");
    SetCanBuy(isUnlocked);
}

void EndlessPartyRewardItemView::UpdateRewardItems()
{
    constexpr float IconSize = 80;
    // The old references are dropped together with the nodes they point to, before new cells are
    // copied from the template.
    m_content->DestroyChildren();
    m_rewardItems.clear();
    const std::vector<RewardObject> rewards = ZQRewardHelper::BuildRewardList(ContentsOf(*m_cfg));
    for (const RewardObject& reward : rewards)
    {
        Node& cell = m_itemPrefab->Copy(m_content);
        cell.SetActive(true);
        m_rewardItems.emplace_back(&cell.GetOrAdd<ZQRewardItem>());
        m_rewardItems.back()->SetReward(reward, IconSize, IconSize);
    }
}

void EndlessPartyRewardItemView::UpdateGiftBox()
{
    const std::string look = std::to_string(m_cfg->boxLevel);
    // Level 0 shows the open contents and hides the box. Level 2 does the reverse, and of the
    // box's children only the one named "2" is active.
    m_content->SetActive(m_cfg->boxLevel < 1);
    m_giftBoxButton->GetNode().SetActive(m_cfg->boxLevel > 0);
    for (Node* box : m_giftBoxButton->GetNode().Children()) box->SetActive(box->Name() == look);
}

void EndlessPartyRewardItemView::OnGiftBoxClick()
{
    ZQCommonRewardTips::ShowRewardTips(ZQCommonRewardTips::ArrowPosition::LowerLeft, m_giftBoxButton->GetNode(),
                                       ContentsOf(*m_cfg));
}

void EndlessPartyRewardItemView::ShowGetAnimation()
{
    m_animator->Play(Taken);
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::PackChainFreeReward);
}

Task<> EndlessPartyRewardItemView::ShowCollectAnimation(const RewardReceipt& receipt)
{
    if (const auto* box = m_giftBoxButton->GetNode().GetBelow<ZQRewardGift>())
    {
        // The parameters are taken from the box before its node is hidden. The gift box view then
        // presents the receipt, and no icons fly from the card.
        const GiftBoxParam param = box->Param();
        m_animator->Play(Taken);
        m_giftBoxButton->GetNode().SetActive(false);
        co_return co_await ZQGiftBoxRewardView::ShowRewardAnimation(param, receipt,
                                                                    {.title = GiftBoxOptions::YourReward()});
    }
    // Lives until the coroutine ends, and so through all the flights.
    const InputBlock block;
    ShowGetAnimation();
    // Gathers the flights first and waits for them as a group, so the icons don't leave one after
    // another.
    std::vector<Task<>> flights;
    for (const Ref<ZQRewardItem>& item : m_rewardItems)
        if (item) flights.push_back(FlyCopyOf(*item));
    co_await AllOf(std::move(flights));
}

// The card keeps its own.
Task<> EndlessPartyRewardItemView::FlyCopyOf(const ZQRewardItem& item)
{
    constexpr float Above = 0.8f, IconSize = 60;
    const Node& original = item.GetNode();
    // The copy hangs under the canvas instead of the card, so the card's own animation doesn't
    // carry it along. With a different parent it needs the original's world scale and position set
    // again.
    Node& copy = original.Copy(&GetNode().GetInParents<Canvas>()->GetNode());
    copy.SetWorldScale(original.WorldScale());
    copy.SetPosition(original.Position().xy() + Vec2{0, Above});
    ZQRewardItem& flying = *copy.Get<ZQRewardItem>();
    flying.SetIconSize(IconSize, IconSize);
    co_await flying.ShowFloatCollectionAnimation();
    copy.Destroy();
}

// Runs while the card slides into the first place. The active background fades in over 0.5 s as
// the lock animation plays, and the lock node, which UpdateView leaves alone for this card, is
// hidden once that animation has ended.
Task<> EndlessPartyRewardItemView::DoUnlockAnimation()
{
    constexpr float LightsUp = 0.5f;
    constexpr int InFront = 6;
    constexpr Color White{1, 1, 1, 1}, Unseen{1, 1, 1, 0};
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::PackChainUnlockDrop);
    // Seven cards have the indices 0 to 6, so 6 puts this one after the others.
    GetNode().SetSiblingIndex(InFront);
    // Made transparent before it is switched on, so it doesn't flash up at full strength ahead of
    // the fade.
    m_bgActive->Get<Image>()->SetColor(Unseen);
    m_bgActive->SetActive(true);
    Tween(*this).Then(ColorTo(*m_bgActive, White), LightsUp);
    m_animator->Play(Unlocking);
    co_await m_animator->Ended(Unlocking);
    m_lockNode->SetActive(false);
}
