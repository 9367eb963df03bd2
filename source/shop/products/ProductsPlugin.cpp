#include "config/AddressableAssetManager.h"
#include "popups/schedule/ScheduleHooks.h"
#include "shop/products/PermanentPackConfig.h"
#include "shop/products/ShopDataManager.h"

PLUG_IN(Products)
{
    AddToCatalogue<ShopDataConfig, PermanentPackConfig>();
    ScheduleHooks::isProductBought.Add("Products", [](const std::string& productId) {
        const ShopDataConfig* product = ShopDataManager::Instance().GetProductByProductID(productId);
        return product && product->IsPurchased();
    });
}
