#pragma once

#include "offers/pack/PackOffer.h"

// Lies beside a PackOffer in the season's double pack, and says which product that sells.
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
};
