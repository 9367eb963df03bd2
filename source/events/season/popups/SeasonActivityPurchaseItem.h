#pragma once

#include "offers/pack/PackOffer.h"

// Lies beside the PackOffer of a product in the season's double pack. Once that is bought, it shows a mark in place of the price.
class SeasonActivityPurchaseItem final : public Component, public ZQUIObject
{
public:
    static void Describe(Description<SeasonActivityPurchaseItem>& is)
    {
        is.Field("product", &SeasonActivityPurchaseItem::m_productId);
    }

    const ShopDataConfig* Config() const; // null when there is no such product
    PackOffer& UpdateView();              // returns the offer, to be filled

    void Bind(Binder& b) override;

private:
    int m_productId = 0;
    Ref<PackOffer> m_offer;
    Ref<Node> _btnPurchase, _btnPurchased;
};
