#pragma once

#include "shop/page/items/ShopBaseItem.h"

class ZQUILangText;

// A pack of chances to skip a rewarded ad.
class ShopSkipAdsItem final : public ShopBaseItem
{
public:
    void Bind(Binder& b) override;

private:
    void UpdateComponents() override;

    Ref<ZQUILangText> m_priceText, m_countText;
};
