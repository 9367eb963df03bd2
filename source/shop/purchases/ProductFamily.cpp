/*
 * Combines what the plugged-in families say about a product. The functions here reach the families
 * through ForEachOf, which matches by idText and catches the exceptions of each family separately,
 * so one that fails leaves the earlier answers in place. If several families match, a later
 * variant, diamond number or avatar list replaces an earlier one, while a trait needs only one of
 * them.
 */
#include "shop/purchases/ProductFamily.h"

#include "engine/base/Format.h"
#include "framework/core/ZQDebug.h"
#include "player/stores/UserStore.h"
#include "shop/products/ShopDataManager.h"

#include <algorithm>

void ProductFamilies::ForEachOf(const ShopDataConfig& product, const std::function<void(const ProductFamily&)>& call)
{
    for (const ProductFamily& family : all.Members())
    {
        if (!product.IsOf(family.idText)) continue;
        try
        {
            call(family);
        }
        catch (const std::exception& error)
        {
            ZQDebug::LogError(Format("The product family {0} failed: {1}", family.idText, error.what()));
        }
    }
}

bool ProductFamilies::Has(bool ProductFamily::* trait, const ShopDataConfig& product)
{
    bool has = false;
    ForEachOf(product, [&](const ProductFamily& family) { has |= family.*trait; });
    return has;
}

const ShopDataConfig* ProductFamilies::VariantOf(const ShopDataConfig& product)
{
    const ShopDataConfig* variant = &product;
    ForEachOf(product, [&](const ProductFamily& family) {
        // Each family is asked about the original row, not about the variant that an earlier
        // family chose.
        if (family.variant) variant = family.variant(product);
    });
    return variant;
}

CommomRewardData ProductFamilies::ContentsOf(const ShopDataConfig& product, const PayOrigin& origin)
{
    CommomRewardData contents = product.Contents();
    if (!origin.isCDKey) contents.PropsDictionary = product.OrderedProps();
    ForEachOf(product, [&](const ProductFamily& family) {
        if (family.diamonds) contents.diamond = family.diamonds(product, origin);
        if (family.avatars) contents.AvatarIds = family.avatars(product);
    });
    return contents;
}

void ProductFamilies::KeepPromise(const char* key, int number)
{
    // With an unclear payment, a stored 300 outlasts a new 200. Without one, the 200 replaces it.
    const int unanswered = ShopDataManager::Instance().IsPaymentUnclear() ? UserStore().ReadInt(key) : 0;
    UserStore().WriteInt(key, std::max(unanswered, number));
}
