/*
 * Sets the node's visibility from the settings on creation and again after each successful
 * payment.
 */
#include "asleep/screens/RemoveAdsNode.h"

#include "player/stores/UserSettings.h"
#include "shop/products/ShopDataManager.h"

REGISTER_COMPONENT(RemoveAdsNode);

void RemoveAdsNode::Created()
{
    ShopDataManager::Instance().AddDelegate({this, &RemoveAdsNode::OnPayResult});
    Refresh();
}

void RemoveAdsNode::OnPayResult(const std::string&, bool success, const std::string&, const std::string&)
{
    // The product does not matter, because Refresh() asks the settings and not the payment.
    if (success) Refresh();
}

void RemoveAdsNode::Refresh() { GetNode().SetActive(!TheSettings().IsInterstitialRemoved()); }
