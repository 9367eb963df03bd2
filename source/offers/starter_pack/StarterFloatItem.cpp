#include "offers/pack/PackFloatItem.h"
#include "shop/products/ShopDataManager.h"

#include <algorithm>

// Shows the largest discount that can still be had.
class StarterFloatItem final : public PackFloatItem
{
    // Looks up the packs by a part of their product id and drops the unavailable ones. Among equal
    // discounts the first pack wins, and with no pack left the result is null.
    const ShopDataConfig* ReducedProduct() override
    {
        ShopDataManager::Products packs =
            ShopDataManager::Instance().GetProductByProductIDSubstring("com.velkomarun.starterpack");
        std::erase_if(packs, [](const ShopDataConfig* pack) { return !pack->IsAvailable(); });
        const auto best = std::ranges::max_element(packs, {}, &ShopDataConfig::discount);
        return best == packs.end() ? nullptr : *best;
    }
};
REGISTER_COMPONENT(StarterFloatItem);
