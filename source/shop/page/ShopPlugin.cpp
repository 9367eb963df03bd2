/*
 * Lets other features open the shop and ask for its free-diamonds offer, and registers the page of
 * all products as a screen that can be shown and found.
 */
#include "popups/currency/CurrencyHooks.h"
#include "shop/page/Shop.h"
#include "shop/products/ProductHooks.h"

PLUG_IN(Shop)
{
    CurrencyHooks::openShop.Add("Shop", [] { Shop::Show(); });
    ProductHooks::freeOffers.Add("FreeDiamonds", ShopVisit::IsFreeDiamondsOnOffer);

    ScreenClass allProducts = {.name = "Shop.All", .stage = Screens::Map};
    allProducts.show = [] { return Shop::ShowFromMoreBill(); };
    allProducts.find = []() -> Node* {
        const auto shop = ZQUIDialogManager::GetDialog<Shop>();
        return shop ? shop->GetNode() : nullptr;
    };
    Screens::Add(allProducts);
}
