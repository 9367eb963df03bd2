/*
 * Finds products among the rows that Init takes from the config table, and hands out pointers into
 * those rows, so a price stored through one pointer is seen by whoever holds another. List queries
 * filter through Where, which keeps the table's order; the shop's lists are then sorted by
 * priority or position. Before Init has run the span is empty, and lookups give null or an empty
 * list. New store prices are written into the rows and told by one event a frame later, while
 * purchase results go straight to the listeners in m_delegate.
 */
#include "shop/products/ShopDataManager.h"

#include "config/AddressableAssetManager.h"
#include "framework/core/Guarded.h"
#include "framework/core/ZQDebug.h"
#include "framework/events/ZQEventDispatcher.h"
#include "shop/products/ProductHooks.h"

#include <algorithm>

namespace
{
using ProductKind = Enum_ShopDataConfig_ProductType;

bool IsForSaleInShop(const ShopDataConfig& product)
{
    const bool isListed = product.ProductType == ProductKind::Shop || product.ProductType == ProductKind::Both;
    return isListed && product.IsAvailable();
}

// Stable, so rows with equal keys keep the order they came in. GetMainPageProducts relies on this.
ShopDataManager::Products SortedBy(int ShopDataConfig::* key, ShopDataManager::Products products)
{
    std::ranges::stable_sort(products, {}, key);
    return products;
}
} // namespace

void ShopDataManager::Init()
{
    constexpr int LastPriority = 99;
    m_table = AddressableAssetManager::Instance().GetAssets<ShopDataConfig>();
    // The span only views the rows, so m_table has to be held for as long as product pointers are
    // in use. Without a table the span stays empty.
    if (m_table) m_shopDataConfigs = m_table->data;
    // An unset priority would sort first. Priorities 0, 3 and 1 become 99, 3 and 1, so the unset
    // row comes last of the three.
    for (ShopDataConfig& product : m_shopDataConfigs)
        if (product.priority == 0) product.priority = LastPriority;
    remoteCurrencyCode = ZQGameConfigManager::Instance().IsChannelCN() ? "CNY" : "USD";
}

ShopDataConfig* ShopDataManager::GetProductByID(int configID) const
{
    const auto found = std::ranges::find(m_shopDataConfigs, configID, &ShopDataConfig::id);
    return found == m_shopDataConfigs.end() ? nullptr : &*found;
}

ShopDataConfig* ShopDataManager::GetProductByProductID(std::string_view productID) const
{
    if (productID.empty()) return nullptr; // it would match the free offers
    // Three passes, not one with three tests: an internal id further down the table must win over
    // a store id in an earlier row.
    for (ShopDataConfig& product : m_shopDataConfigs)
        if (product.product_id_internal == productID) return &product;
    for (ShopDataConfig& product : m_shopDataConfigs)
        if (product.GetChannelProductID() == productID) return &product;
    for (ShopDataConfig& product : m_shopDataConfigs)
        for (const std::string* storeId :
             {&product.product_id_android_oversea, &product.product_id_ios_oversea, &product.product_id_ios_cn,
              &product.product_id_android_cn, &product.product_id_android_wx})
            if (*storeId == productID) return &product;
    return nullptr;
}

ShopDataManager::Products ShopDataManager::Where(const std::function<bool(const ShopDataConfig&)>& test) const
{
    Products products;
    for (ShopDataConfig& product : m_shopDataConfigs)
        if (test(product)) products.push_back(&product);
    return products;
}

ShopDataManager::Products ShopDataManager::GetProductByProductIDSubstring(std::string_view text) const
{
    return Where([text](const auto& product) { return product.IsOf(text); });
}

ShopDataManager::Products ShopDataManager::GetProductsByType(ProductKind type) const
{
    return Where([type](const auto& product) { return product.ProductType == type; });
}

ShopDataManager::Products ShopDataManager::GetGiftProducts() const
{
    // Two queries, so that the Popup rows all come before the Both rows. Neither asks whether a
    // product is available.
    Products products = GetProductsByType(ProductKind::Popup);
    std::ranges::copy(GetProductsByType(ProductKind::Both), std::back_inserter(products));
    return products;
}

ShopDataManager::Products ShopDataManager::GetAllConfig() const
{
    return Where([](const auto& product) { return !product.product_id_internal.empty(); });
}

// ---- what the shop has on offer

ShopDataManager::Products ShopDataManager::GetAllBigSizeProductConfig() const
{
    return SortedBy(&ShopDataConfig::priority,
                    Where([](const auto& product) { return product.big_size && IsForSaleInShop(product); }));
}

ShopDataManager::Products ShopDataManager::GetAllSmallSizeProductConfig() const
{
    const auto isSmallItem = [](const ShopDataConfig& product) {
        // Activity rows are decided here, because IsForSaleInShop accepts only Shop and Both and
        // would turn them down.
        if (product.ProductType == ProductKind::Activity) return ActivityAvailable(product);
        return !product.big_size && IsForSaleInShop(product);
    };
    return SortedBy(&ShopDataConfig::priority, Where(isSmallItem));
}

ShopDataManager::Products ShopDataManager::GetMainPageProducts() const
{
    Products page;
    const auto addFirst = [&page](int count, Products products) {
        // Position 0 keeps a product off the main page, though it stays in the full lists.
        std::erase_if(products, [](const ShopDataConfig* product) { return product->position == 0; });
        // The products arrive sorted by priority, so those that share a position stay in that
        // order.
        products = SortedBy(&ShopDataConfig::position, products);
        std::ranges::copy(products | std::views::take(count), std::back_inserter(page));
    };
    addFirst(BigSizeProductCount, GetAllBigSizeProductConfig());
    // At most 6 - 2 = 4 small ones. They don't fill up for missing big ones: with one big product
    // the page has at most five.
    addFirst(MainPageProductCount - BigSizeProductCount, GetAllSmallSizeProductConfig());
    return page;
}

bool ShopDataManager::ActivityAvailable(const ShopDataConfig& freeOffer)
{
    // The offer's description is the key under which a feature plugs in its test. With no test
    // plugged in, the offer is unavailable.
    const auto* isAvailable = ProductHooks::freeOffers.Find(freeOffer.description);
    return isAvailable && (*isAvailable)();
}

// ---- prices and results

// The store tells all its prices in one frame.
static Task<> TellOfNewPrices()
{
    co_await NextFrame();
    ZQEventDispatcher::DoEventAction(ShopDataManager::OnCurrencyCodeChanged);
}

void ShopDataManager::UpdateProductRemotePriceAndCurrencyCode(const std::string& productID, float price,
                                                              const std::string& currencyCode)
{
    // Stores the new code and compares it with the old one in one step. If "USD" is held and two
    // prices in "EUR" arrive, only the first counts as a change.
    const bool isOtherCurrency = std::exchange(remoteCurrencyCode, currencyCode) != currencyCode;
    ShopDataConfig* product = GetProductByProductID(productID);
    const bool isOtherPrice = product && product->GetPrice() != price;
    // While a task is still waiting, further changes join its event. The event comes a frame
    // later, so listeners find the price that is stored below.
    if ((isOtherCurrency || isOtherPrice) && m_priceNews.IsOver()) m_priceNews = TellOfNewPrices();
    if (!product) return ZQDebug::Log("商品id错误!");
    product->UpdateRemotePrice(price);
}

void ShopDataManager::AddDelegate(const OnPayResult& listener)
{
    if (std::ranges::count(m_delegate, listener) == 0) m_delegate.push_back(listener);
}

// Listeners added during the round miss this result, and one removed by another listener during
// the round is still called, since the loop runs over the copy.
void ShopDataManager::Delegate(const std::string& page, bool success, const std::string& productID,
                               const std::string& message)
{
    // A copy, because a page that closes removes its listener.
    for (const OnPayResult& listener : std::vector(m_delegate))
        Guarded([&] { // the order must still be confirmed, or it would be granted again
            if (!listener.Call(page, success, productID, message)) RemoveDelegate(listener); // its object is gone
        });
}
