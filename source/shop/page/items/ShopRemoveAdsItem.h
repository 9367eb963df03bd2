#pragma once

#include "framework/time/ZQTimeSystem.h"
#include "shop/page/items/ShopBaseItem.h"

class Layout;
class ZQUILangText;

// The no-ads pack. During the day's discount it shows and sells the cheaper product.
class ShopRemoveAdsItem final : public ShopBaseItem
{
public:
    void Bind(Binder& b) override;

private:
    void UpdateComponents() override;
    void Sell(const ShopDataConfig& product);
    void EndDiscount() { Sell(*m_normalConfig); }

    Ref<Layout> m_price;
    Ref<ZQUILangText> m_priceText, m_timeText, m_normalPriceText;
    Ref<Node> m_symbol, m_discount;
    const ShopDataConfig* m_normalConfig = nullptr;
    Countdown m_countDownTimerId;
};
