/*
 * Draws the map icon of the limited offer. Its countdown, product and tap rely on the offer that
 * OfferStrategy reports at that moment, which may have ended since the icon was last updated.
 */
#include "offers/limited_time/LimitedTimeFloatItem.h"

#include "config/ZQGameConfigManager.h"
#include "framework/events/ZQEventDispatcher.h"
#include "shop/products/ShopDataManager.h"
#include "shop/strategy/OfferStrategy.h"
#include "ui/binding/Binder.h"

REGISTER_COMPONENT(LimitedTimeFloatItem);

void LimitedTimeFloatItem::Bind(Binder& b)
{
    PackFloatItem::Bind(b);
    b.Node("bg/txt_cn", m_titleInChina);
    b.Node("bg/txt_en", m_title);
}

void LimitedTimeFloatItem::UpdateItem(PopupDataConfig& config)
{
    PackFloatItem::UpdateItem(config);
    const bool isChina = ZQGameConfigManager::Instance().IsChannelCN();
    m_titleInChina->SetActive(isChina);
    m_title->SetActive(!isChina);
    const std::optional<DGift> gift = OfferStrategy::LimitedOffer();
    // The time display is optional in the layout. It is hidden without an offer, and no countdown
    // is started then.
    if (m_timeRoot) m_timeRoot->SetActive(gift.has_value());
    if (gift) StartCountdown(ZQTimeSystem::TimeStampOf(gift->exp) - ZQTimeSystem::GetTimeStamp());
}

const ShopDataConfig* LimitedTimeFloatItem::ReducedProduct()
{
    const std::optional<DGift> gift = OfferStrategy::LimitedOffer();
    return gift ? ShopDataManager::Instance().GetProductByID(gift->id) : nullptr;
}

void LimitedTimeFloatItem::OnButtonClicked()
{
    if (OfferStrategy::LimitedOffer()) return PackFloatItem::OnButtonClicked();
    // The offer has run out, so the tap opens nothing and has the map bring its icons up to date.
    ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
}
