#pragma once

#include "engine/base/PlugList.h"
#include "shop/products/PayResult.h"
#include "shop/products/ShopDataConfig.h"

// What a feature adds to the purchase of its products. Every member but `idText` is optional.
//
//     PLUG_IN(PiggyBank)
//     {
//         ProductFamilies::all.Add("PiggyBank", {.idText = "com.velkomarun.piggybank", .diamonds = DiamondsInBank,
//                                                .afterListeners = EmptyBank});
//     }
//
// The steps from `variant` to `afterListeners` run in this order and in one frame, whether or not a page is open. From
// `diamonds` on they run only for a product that is really granted, so a repeated answer doesn't repeat them.
struct ProductFamily
{
    using Product = const ShopDataConfig&;
    using Step = std::function<void(Product, const PayOrigin&)>;

    std::string_view idText; // its products have this in their `product_id_internal`

    std::function<void(Product, float price)> onStorePrice;
    std::function<void(Product)> onPurchaseStarted;

    // ---- the grant

    // The row to grant in its place. Null: it can't be delivered now, and its order stays open.
    std::function<const ShopDataConfig*(Product)> variant;
    std::function<int(Product, const PayOrigin&)> diamonds; // in place of the row's
    std::function<std::vector<int>(Product)> avatars;       // the same
    bool isRestoredWithoutContents = false;
    Step afterContents; // before the offer record and the purchase mark
    Step afterMark;
    Step afterListeners;

    // ---- what the player sees

    std::function<CommomRewardData(Product)> restoredExtras; // granted by the family itself; the summary lists them too
    bool hasOwnThanks = false;                               // no closing toast

    // A redeem code grants by `variant` and `diamonds`, but no avatars. It marks the product, and then runs only this.
    std::function<void(Product)> afterRedeemed;
};

// The families of products, and the calls that purchases make on those of a product. An exception from a family is
// logged, and the purchase goes on.
namespace ProductFamilies
{
inline PlugList<ProductFamily> all{"PiggyBank", "GoldenTicket", "AlbumCollection", "NewRestaurantPack",
                                   "NoAdsPack", "SkipAdsPack",  "RevivePack",      "EndlessParty"};

void ForEachOf(const ShopDataConfig& product, const std::function<void(const ProductFamily&)>& call);

// `Run(&ProductFamily::afterMark, product, origin)`
template <class Step, class... Args>
void Run(Step ProductFamily::* step, const ShopDataConfig& product, const Args&... args)
{
    ForEachOf(product, [&](const ProductFamily& family) {
        if (family.*step) (family.*step)(product, args...);
    });
}

bool Has(bool ProductFamily::* trait, const ShopDataConfig& product);
const ShopDataConfig* VariantOf(const ShopDataConfig& product); // itself, unless its family has variants
CommomRewardData ContentsOf(const ShopDataConfig& product, const PayOrigin& origin);

// For `onPurchaseStarted`: keeps in the player's store what the tap has promised, such as a number of diamonds. While an earlier order
// is unanswered, the store may deliver that one, so the larger number stays.
void KeepPromise(const char* key, int number);
} // namespace ProductFamilies
