#include "offers/endless_party/EndlessPartyRewardItemView.h"

#include "engine/animation/Animator.h"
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
    const bool hasChanged = std::exchange(m_cfg, &cfg) != &cfg;
    const ShopDataConfig* product = cfg.GetRefShopDataConfig();
    if (product) Show(product);
    m_btnPrice->SetActive(product != nullptr);
    m_btnGet->GetNode().SetActive(!product);
    if (hasChanged) UpdateRewardItems();
    UpdateGiftBox();
    SetUnlocked(isNext);
    m_lockNode->SetActive(!isNext);
    m_animator->Play(Resting);
}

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
    constexpr float Small = 0.62f, Large = 0.95f; // two fit in a row
    m_content->DestroyChildren();
    m_rewardItems.clear();
    const std::vector<RewardObject> rewards = ZQRewardHelper::BuildRewardList(ContentsOf(*m_cfg));
    for (const RewardObject& reward : rewards)
    {
        Node& cell = m_itemPrefab->Copy(m_content);
        cell.SetScale(rewards.size() == 1 ? Large : Small);
        cell.SetActive(true);
        m_rewardItems.emplace_back(&cell.GetOrAdd<ZQRewardItem>());
        m_rewardItems.back()->SetReward(reward);
    }
}

void EndlessPartyRewardItemView::UpdateGiftBox()
{
    const std::string look = std::to_string(m_cfg->boxLevel);
    m_content->SetActive(m_cfg->boxLevel < 1);
    m_giftBoxButton->GetNode().SetActive(m_cfg->boxLevel > 0);
    for (Node* box : m_giftBoxButton->GetNode().Children()) box->SetActive(box->Name() == look);
}

void EndlessPartyRewardItemView::OnGiftBoxClick()
{
    ZQCommonRewardTips::ShowRewardTips(ZQCommonRewardTips::ArrowPosition::LowerLeft, m_giftBoxButton->GetNode(),
                                       ContentsOf(*m_cfg));
}

Task<> EndlessPartyRewardItemView::ShowCollectAnimation(const RewardReceipt& receipt)
{
    m_animator->Play(Taken);
    if (const auto* box = m_giftBoxButton->GetNode().GetBelow<ZQRewardGift>())
    {
        const GiftBoxParam param = box->Param();
        m_giftBoxButton->GetNode().SetActive(false);
        co_return co_await ZQGiftBoxRewardView::ShowRewardAnimation(param, receipt,
                                                                    {.title = GiftBoxOptions::YourReward()});
    }
    const InputBlock block;
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::PackChainFreeReward);
    std::vector<Task<>> flights;
    for (const Ref<ZQRewardItem>& item : m_rewardItems)
        if (item) flights.push_back(item->ShowFloatCollectionAnimation());
    for (Task<>& flight : flights) co_await flight;
}

Task<> EndlessPartyRewardItemView::DoUnlockAnimation()
{
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::PackChainUnlockDrop);
    m_lockNode->SetActive(true);
    m_animator->Play(Unlocking);
    co_await m_animator->Ended(Unlocking);
    m_lockNode->SetActive(false);
}
