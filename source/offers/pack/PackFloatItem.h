#pragma once

#include "map/floats/FloatItem.h"

class DiscountText;
struct ShopDataConfig;

// The icon of a pack at the map's edge, with how much is off.
class PackFloatItem : public FloatItem
{
public:
    void Bind(Binder& b) override;
    void UpdateItem(PopupDataConfig& config) override;

protected:
    virtual const ShopDataConfig* ReducedProduct(); // the row's own; null hides the badge

private:
    Ref<Node> m_discountNode;
    Ref<DiscountText> m_discountText;
};
