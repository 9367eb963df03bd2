/*
 * Reports that the free-diamonds card has appeared and starts its ad on a click.
 */
#include "shop/page/items/ShopFreeDiamondItem.h"

#include "platform/analytics/StatisticsManager.h"
#include "shop/ads/AdReports.h"
#include "shop/ads/ZQRewardAdsManager.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(ShopFreeDiamondItem);

void ShopFreeDiamondItem::Bind(Binder& b)
{
    ShopBaseItem::Bind(b);
    b.Button("btn_ad", this, &ShopFreeDiamondItem::OnAdBtnClicked);
}

void ShopFreeDiamondItem::Started()
{
    StatisticsManager::Send(StatisticsManager::Event::FreeDiamondsVideoShown);
    AdReports::ReportButtonShown(AdPosition::FreeDiamonds);
}

// No grant is passed, so the reward goes to the listeners. If no ad can start, the click has no
// further effect here.
void ShopFreeDiamondItem::OnAdBtnClicked() { ZQRewardAdsManager::Instance().ShowRewardAds(AdPosition::FreeDiamonds); }
