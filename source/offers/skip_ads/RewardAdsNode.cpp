/*
 * Switches the sign on a rewarded ad's button between the look outside the CN channel, the one
 * inside it without chances, and the one with chances. Created draws it once and then redraws on
 * each SkipChanceChangedDelegate event, so that the sign follows the count.
 */
#include "offers/skip_ads/RewardAdsNode.h"

#include "config/ZQGameConfigManager.h"
#include "engine/ui/Text.h"
#include "framework/events/ZQEventDispatcher.h"
#include "offers/skip_ads/SkipAdsPackManager.h"
#include "ui/binding/Binder.h"
#include "ui/binding/ZQUIButton.h"

void RewardAdsNode::Describe(Description<RewardAdsNode>& is)
{
    is.Field("shows-number", &RewardAdsNode::m_ShowChanceNum);
}
REGISTER_COMPONENT(RewardAdsNode);

void RewardAdsNode::Bind(Binder& b)
{
    b.Node("normal", m_normalINode);
    b.Node("oversea", m_overseaNode);
    b.Node("skipChance", m_skipChanceNode);
    b.Node("skipChance/txt_bg", m_skipChanceCountRoot);
    b.Node("skipChance/txt_bg/num", m_skipChanceCountText);
}

void RewardAdsNode::Created()
{
    // The nodes must be bound first, since UpdateView uses them without a check.
    BindNodeAndEvent(*this, GetNode());
    UpdateView();
    ZQEventDispatcher::AddEventAction(SkipAdsPackManager::SkipChanceChangedDelegate, this, &RewardAdsNode::UpdateView);
}

void RewardAdsNode::UpdateView()
{
    const bool isChina = ZQGameConfigManager::Instance().IsChannelCN();
    // Outside the CN channel the count is taken as 0, so chances the player still holds show no
    // sign there.
    const int chances = isChina ? SkipAdsPackManager::Instance().GetSkipRewardAdsChanceCount() : 0;
    m_overseaNode->SetActive(!isChina);
    m_normalINode->SetActive(isChina && chances < 1);
    m_skipChanceNode->SetActive(chances > 0);
    m_skipChanceCountRoot->SetActive(m_ShowChanceNum);
    m_skipChanceCountText->SetText(std::to_string(chances));
    auto* button = GetNode().GetInParents<ZQUIButton>();
    if (button && chances > 0) button->SetCosts(true); // a tap uses one up
}
