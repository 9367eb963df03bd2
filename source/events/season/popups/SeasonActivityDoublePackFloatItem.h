#pragma once

#include "offers/pack/PackFloatItem.h"

// The icon of a season's double pack, with the highest discount that is still on sale.
class SeasonActivityDoublePackFloatItem final : public PackFloatItem
{
    const ShopDataConfig* ReducedProduct() override;
};
