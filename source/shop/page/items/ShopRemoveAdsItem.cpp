/*
 * Draws one product at its usual price, or a cheaper one in its place with a countdown.
 * UpdateComponents notes the usual product, then Sell puts one of the two into m_config and
 * arranges the price for it. When the countdown ends, EndDiscount calls Sell once more with the
 * usual one.
 */
#include "shop/page/items/ShopRemoveAdsItem.h"

#include "engine/ui/Layout.h"
#include "shop/products/CurrencyCodeUpdater.h"
#include "shop/products/ShopDataManager.h"
#include "shop/purchases/ZQNoAdsDiscountChecker.h"
#include "ui/binding/Binder.h"
#include "ui/language/ZQUILangText.h"

REGISTER_COMPONENT(ShopRemoveAdsItem);

void ShopRemoveAdsItem::Bind(Binder& b)
{
    ShopBaseItem::Bind(b);
    b.Button("bg/btn_price", this, &ShopRemoveAdsItem::OnBuyBtnClicked);
    b.Node("bg/btn_price/price", m_price);
    b.Node("bg/btn_price/price/symbol", m_symbol);
    b.Node("bg/btn_price/price/Text", m_priceText);
    b.Node("bg/discount", m_discount);
    b.Node("bg/discount/timeLimited/time_text", m_timeText);
    b.Node("bg/discount/price_before/priceBefore_text", m_normalPriceText);
}

void ShopRemoveAdsItem::UpdateComponents()
{
    // Noted before Sell overwrites m_config: EndDiscount needs it to go back to the usual price.
    m_normalConfig = m_config;
    m_normalPriceText->SetText(CurrencyCodeUpdater::WithSymbol(m_normalConfig->GetPriceString()));
    const auto discount = ZQNoAdsDiscountChecker::IsDiscountActive();
    const ShopDataConfig* cheaper =
        ShopDataManager::Instance().GetProductByProductID(ZQNoAdsDiscountChecker::ProductIdDiscount);
    // If the cheaper product has no row, the usual one is sold even during a discount, and no
    // countdown is opened.
    if (!discount || !cheaper) return Sell(*m_normalConfig);
    Sell(*cheaper);
    // The time that the player sees here must be true when the page is built again.
    if (discount->isFirstDiscount) ZQNoAdsDiscountChecker::RecordDiscountStartTime();
    m_countDownTimerId =
        ZQTimeSystem::OpenCountdown(discount->remainingSeconds, {this, &ShopRemoveAdsItem::EndDiscount},
                                    ZQTimeSystem::WriteTo(*m_timeText), &GetNode());
}

void ShopRemoveAdsItem::Sell(const ShopDataConfig& product)
{
    m_config = &product;
    constexpr float HeightOfOldPrice = 20;
    // Compares addresses, not prices: the row noted in m_normalConfig is the usual one, and
    // another row counts as cheaper.
    const bool isCheaper = &product != m_normalConfig;
    // Below the old price there is little room: as one text, the amount and its symbol shrink to it.
    const std::string price = product.GetPriceString();
    m_symbol->SetActive(!isCheaper);
    m_priceText->SetText(isCheaper ? CurrencyCodeUpdater::WithSymbol(price) : price);
    m_price->top = isCheaper ? HeightOfOldPrice : 0;
    m_discount->SetActive(isCheaper);
}
