#pragma once

#include "shop/page/items/ShopBaseItem.h"

class DiscountText;
class Image;
class ZQUILangText;

// A product with its picture, its diamonds and energy, a badge, and a price that may be reduced.
class ShopItem : public ShopBaseItem
{
public:
    void Bind(Binder& b) override;

protected:
    void UpdateComponents() override;

private:
    void UpdatePrice();
    void UpdateProductIcon();

    Ref<Node> m_priceRoot, m_discountContainer, m_thewContainer, m_pennant;
    Ref<ZQUILangText> m_priceText, m_discountPriceText, m_orignalPriceText;
    Ref<ZQUILangText> m_diamondCountText, m_thewCountText, m_badgeText;
    Ref<DiscountText> m_discountFlagText;
    Ref<Image> m_productImage;
};

// A heap of diamonds or coins.
class ShopSmallItem final : public ShopItem
{
public:
    void Bind(Binder& b) override;

private:
    void UpdateComponents() override;

    Ref<Node> m_diamondNode, m_coinNode;
    Ref<ZQUILangText> m_coinCountText;
};
