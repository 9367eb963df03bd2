/*
 * Checks the rules of single products: when a purchase lapses, what it stores, when a product is
 * on offer, and how its price is written. Most tests set the clock with At, buy directly on a
 * ShopDataConfig without any store, and then ask IsPurchased or IsAvailable. What has been bought
 * lives in the player's saved data, not in the product, so the order of clock changes, purchases
 * and questions matters.
 */
#include "popups/schedule/ScheduleTest.h"

#include "shop/products/PermanentPackConfig.h"
#include "shop/products/ProductHooks.h"
#include "shop/products/ShopDataManager.h"

using ProductsTest = ScheduleFixture;

// Rule 2001 runs for exactly 72 hours, from the 7th at 15:00 to the 10th at 15:00. The other rules
// that lapse do so at midnight: 2002 after one minute for a purchase at 23:59, 2003 on the 30th
// day after January 5, which is February 4, and 2004 on the 14th, January 19.
TEST_F(ProductsTest, WhenAConsumableCanBeBoughtAgain)
{
    const struct
    {
        int rule;
        const char *bought, *released; // null: never
    } cases[] = {
        {2001, "2026-01-07 15:00", "2026-01-10 15:00"}, // a Wednesday
        {2002, "2026-12-31 23:59", "2027-01-01"},
        {2003, "2026-01-05 10:00", "2026-02-04"},
        {2004, "2026-01-05 10:00", "2026-01-19"},
        {2005, "2026-01-05 10:00", "2026-01-12"},
        {2007, "2026-12-01", "2027-01-01"},
        {2006, "2026-01-05", nullptr},
        {2008, "2026-01-05", nullptr},
    };
    for (const auto& [rule, bought, released] : cases)
    {
        // The rule number doubles as the id, so no case meets the record of another.
        const ShopDataConfig product{.id = rule,
                                     .is_consume_product = true,
                                     .PurchaseRefreshType = static_cast<Enum_ShopDataConfig_PurchaseRefreshType>(rule)};
        At(bought);
        product.Purchase(false);
        // The last second before the release must still count as bought. A rule without a release
        // is asked just before 2030 instead.
        Clock::SetLocalTime(Time(released ? released : "2030-01-01") - std::chrono::seconds(1));
        EXPECT_TRUE(product.IsPurchased()) << rule;
        if (!released) continue;
        At(released);
        EXPECT_FALSE(product.IsPurchased()) << rule;
        // Turning the clock back to the time of purchase must not bring the purchase back.
        At(bought);
        EXPECT_FALSE(product.IsPurchased()) << rule << ": a release is stored";
    }
}

TEST_F(ProductsTest, AWrongClockNeitherReleasesAPurchaseNorKeepsItForMonths)
{
    const ShopDataConfig pack{.id = 1,
                              .is_consume_product = true,
                              .PurchaseRefreshType = Enum_ShopDataConfig_PurchaseRefreshType::RefreshDaily};
    At("2026-01-05");
    pack.Purchase(false);
    // Without network time the phone's date of September can't release a pack bought in January.
    hasNetworkTime = false;
    At("2026-09-05");
    EXPECT_TRUE(pack.IsPurchased());
    // This purchase is made under the wrong date. Once the right time is back, its record lies
    // months ahead and would block the pack until September.
    pack.Purchase(false);
    hasNetworkTime = true;
    At("2026-01-06");
    const std::string dated = Content();
    EXPECT_TRUE(pack.IsPurchased());
    EXPECT_EQ(Content(), dated) << "a question changes nothing";
    // The record is moved to January 6, so the daily rule frees the pack on the 7th.
    pack.ForgetWrongClock(); // it counts from today
    At("2026-01-07");
    EXPECT_FALSE(pack.IsPurchased());
}

// A consumable without a refresh rule leaves no entry, a lasting product stores its flag, and a
// daily one stores its flag and a record. Ads go only if the argument asks for it and the price is
// high enough: 4.98 isn't, 4.99 is, and 9.99 with false changes nothing.
TEST_F(ProductsTest, WhatAPurchaseStores)
{
    using Rule = Enum_ShopDataConfig_PurchaseRefreshType;
    ShopDataConfig{.id = 1, .is_consume_product = true, .price_us = 4.98f}.Purchase(true);
    ShopDataConfig{.id = 2, .price_us = 9.99f}.Purchase(false);
    ShopDataConfig{.id = 3, .is_consume_product = true, .PurchaseRefreshType = Rule::RefreshDaily}.Purchase(true);
    EXPECT_EQ(Content(), "2=true 3=true PurchaseRecordPrefix3=1767607200");
    ShopDataConfig{.id = 1, .is_consume_product = true, .price_us = 4.99f}.Purchase(true);
    EXPECT_TRUE(user.IsInterstitialRemoved());
}

TEST_F(ProductsTest, ThePassStaysBoughtUntilItsRewardsAreClaimed)
{
    const ShopDataConfig& pass = *ShopDataManager::Instance().GetProductByProductID("com.velkomarun.velkoticket.599");
    EXPECT_FALSE(pass.IsAvailable());
    Replace(PlayerHooks::isPassRunning, [] { return true; });
    // This stays false throughout, so what later blocks the pass is its own purchase together with
    // the unclaimed reward.
    Replace(PlayerHooks::isPassBought, [] { return false; });
    EXPECT_TRUE(pass.IsAvailable());

    bool hasReward = true;
    Replace(ProductHooks::passHasUnclaimedReward, [&] { return hasReward; });
    pass.Purchase(false);
    // Weeks later the pass is still blocked, because the claim frees it and not the date.
    At("2026-02-02");
    EXPECT_FALSE(pass.IsAvailable());
    hasReward = false;
    EXPECT_TRUE(pass.IsAvailable());
}

// January 5, 2026 is a Monday and January 11 a Sunday. Product 1 follows its popup row for day 1,
// and product 2 its weekday list 6,7. Product 3 is in neither table and is offered on both days.
TEST_F(ProductsTest, AProductIsOfferedByItsScheduleRowOrItsWeekdays)
{
    Load("ShopDataConfig", R"({"id":1,"product_id_internal":"scheduled"}, {"id":2,"product_id_internal":"weekend"},
        {"id":3,"description":"LuckyWheel"})");
    Load("PopupDataConfig", R"({"id":1,"resourceName":"A","adt":"5"},
        {"id":2,"resourceName":"B","ref_product_id":"scheduled","adt":"1"})");
    Load("PermanentPackConfig", R"({"id":1,"ref_product_id":"weekend","adt":"6,7"})");
    const auto offeredAt = [](const char* time) {
        At(time);
        std::string ids;
        for (const ShopDataConfig& product : ShopDataManager::Instance().ShopDataConfigs())
            if (product.IsAvailable()) ids += std::to_string(product.id);
        return ids;
    };
    EXPECT_EQ(offeredAt("2026-01-05"), "13");
    EXPECT_EQ(offeredAt("2026-01-11"), "23");
    // Product 2 isn't consumable, so once bought it is gone even on its own weekday.
    ShopDataManager::Instance().GetProductByID(2)->Purchase(false);
    EXPECT_EQ(offeredAt("2026-01-11"), "3");
}

TEST_F(ProductsTest, FindsAProductByAnyOfItsIds)
{
    Load("ShopDataConfig",
         R"({"id":1}, {"id":2,"product_id_internal":"a","product_id_android_wx":"b","product_id_ios_cn":"c"},
        {"id":3,"product_id_internal":"d","product_id_android_oversea":"b"})");
    // Both products 2 and 3 carry "b", and the overseas column of product 3 wins. An empty id
    // finds nothing, although product 1 has no ids at all; 0 stands for not found.
    const std::pair<const char*, int> cases[] = {{"a", 2}, {"b", 3}, {"c", 2}, {"", 0}, {"e", 0}};
    for (const auto& [productId, id] : cases)
    {
        const ShopDataConfig* product = ShopDataManager::Instance().GetProductByProductID(productId);
        EXPECT_EQ(product ? product->id : 0, id) << productId;
    }
}

TEST_F(ProductsTest, PriceTexts)
{
    const struct
    {
        const char* currency;
        float storePrice, discount;
        const char *price, *before;
    } cases[] = {
        {"USD", 0, 50, "4.99", "10.00"},    {"JPY", 600, 40, "600", "1000"},   {"EUR", 0.6f, 40, "0.60", "1.00"},
        {"KRW", 3300, 70, "3300", "11000"}, {"EUR", 1.2f, 70, "1.20", "4.00"}, {"USD", 0, 0, "4.99", "5.00"},
    };
    for (const auto& [currency, storePrice, discount, price, before] : cases)
    {
        ShopDataManager::Instance().remoteCurrencyCode = currency;
        ShopDataConfig product{.price_cn = 30, .price_us = 4.99f, .discount = discount};
        product.UpdateRemotePrice(storePrice);
        EXPECT_EQ(product.GetPriceString(), price);
        EXPECT_EQ(product.GetOrignalPriceString(), before);
    }
    // On the Chinese channel the price comes from price_cn.
    ZQGameConfigManager::Instance().SetChannel(CHANNEL::ZQ_Android_CN);
    EXPECT_EQ((ShopDataConfig{.price_cn = 30, .price_us = 4.99f}.GetPrice()), 30);
}
