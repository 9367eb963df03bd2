/*
 * Registers the two product tables and answers two hooks for them: one corrects purchase times,
 * the other tells whether a product is bought.
 */
#include "config/AddressableAssetManager.h"
#include "framework/time/ClockHooks.h"
#include "popups/schedule/ScheduleHooks.h"
#include "shop/products/PermanentPackConfig.h"
#include "shop/products/ShopDataManager.h"

PLUG_IN(Products)
{
    AddToCatalogue<ShopDataConfig, PermanentPackConfig>();
    ClockHooks::onServerTime.Add("Products", [] {
        for (const ShopDataConfig& product : AddressableAssetManager::Instance().GetRows<ShopDataConfig>())
            product.ForgetWrongClock();
    });
    ScheduleHooks::isProductBought.Add("Products", [](const std::string& productId) {
        const ShopDataConfig* product = ShopDataManager::Instance().GetProductByProductID(productId);
        // An unknown id counts as not bought. Asking can write, since IsPurchased releases a
        // consumable that is due.
        return product && product->IsPurchased();
    });
}
