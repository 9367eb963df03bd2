#include "shop/page/items/ShopFreeDiamondItem.h"

#include "platform/analytics/QTRPro_SGameEvent.h"
#include "platform/analytics/StatisticsManager.h"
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
    QTRPro_SGameEvent::SendEvent_VideoAd(
        QTRParam().AddParam("event_page", "vadgem").AddParam("ads_status", "show_button"));
}

void ShopFreeDiamondItem::OnAdBtnClicked() { ZQRewardAdsManager::Instance().ShowRewardAds(AdPosition::FreeDiamonds); }
