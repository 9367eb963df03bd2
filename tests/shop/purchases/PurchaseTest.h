/*
 * Gives purchase tests a product table of their own and a store that answers through phone
 * messages. Buy takes the whole path from the request through the payment to the answer, while
 * Receive and ReceiveRestore put in a message that the test has written itself. TakeToast and
 * TakeErrors return what has appeared since the last call and clear it, so a test can check step
 * by step.
 */
#pragma once

#include "framework/time/ClockHooks.h"
#include "platform/ZQBaseSDKManager.h"
#include "player/rewards/AvatarConfig.h"
#include "popups/currency/CurrencyTest.h"
#include "services/InAppBillingManager.h"
#include "services/Phone.h"
#include "shop/products/ShopDataManager.h"
#include "shop/purchases/ProductFamily.h"
#include "shop/purchases/PurchaseHooks.h"
#include "shop/purchases/ZQIAPManager.h"
#include "ui/sprites/ZQResourceLoader.h"
#include "ui/tips/FloatTips.h"
#include "ui/tips/OperationLoading.h"

// A player with 30 diamonds, the currency bar, the test store, and a few products of the test's own.
class PurchaseTest : public CurrencyTest
{
protected:
    static constexpr const char* NoAds = "com.velkomarun.noadspack4.299";
    static constexpr const char* SevenDays = "com.velkomarun.holidaydiamodpack.999";
    static constexpr const char* SeasonPack = "com.velkomarun.holidayoffer2.1299";

    PurchaseTest()
    {
        Replace(ClockHooks::currentTime, [] { return std::optional<DateTime>(); });
        // Read at each call, so a test can take network time away halfway.
        Replace(ClockHooks::networkTimeValid, [this] { return std::optional(hasNetworkTime); });
        std::string table;
        // Appends a row and numbers it from 1 in the order of the calls. The internal, overseas
        // and Chinese ids are all the same text, so a product is found by one name on either
        // channel.
        auto add = [&table, id = 0](const char* name, const char* columns) mutable {
            table += Format(R"({0}{{"id":{1},"product_id_internal":"{2}","product_id_android_oversea":"{2}",
                "product_id_android_cn":"{2}","description":"{2}",{3}}})",
                            table.empty() ? "" : ",", ++id, name, columns);
        };
        add("heap", R"("is_consume_product":true,"price_us":0.99,"price_cn":6,"diamond":60)");
        add("daily", R"("is_consume_product":true,"PurchaseRefreshType":2002,"price_us":1.99,"diamond":10)");
        // One product with every kind of content. A prop is written as id_amount, and 109121
        // without an amount counts as one.
        add("starter", R"("price_us":4.99,"diamond":200,"coin":1500,"avatars":"8011",
            "props":"109101_3,109121,109201_600,109140_30")");
        // Its contents have changed: props holds what is sold now, formerProps what was sold
        // before.
        add("revised", R"("is_consume_product":true,"price_us":0.99,"props":"109101_1","formerProps":"109121_2")");
        add("gift", R"("price_us":2.99,"diamond":7)");
        add(NoAds, R"("price_us":2.99,"remove_ads":true,"props":"109140_60")");
        // Has no contents of its own, so a purchase or restore of it adds nothing at once.
        add(SevenDays, R"("is_consume_product":true,"PurchaseRefreshType":2003,"price_us":9.99)");
        add(SeasonPack, R"("is_consume_product":true,"price_us":12.99,"diamond":400)");
        WriteTable("ShopDataConfig", table);
        LoadTables({"ShopDataConfig"});
        ZQResourceLoader::Instance().LoadResourceAsync();
        ZQBaseSDKManager::Instance();
        Run(0.05);
    }

    static ShopDataManager& Products() { return ShopDataManager::Instance(); }
    // The id must be in the table, as the result is used without a null check. The row can be
    // changed, which lets a test alter a product while its order is open.
    static ShopDataConfig& Product(const char* id) { return *Products().GetProductByProductID(id); }
    static libmediation::InAppBillingManager& Store() { return libmediation::InAppBillingManager::Instance(); }

    // The answer arrives within the 0.3 seconds unless the test has made the store silent or late.
    // A request that was refused leaves nothing to confirm.
    void Buy(const char* id)
    {
        Products().PurchaseItem(&Product(id), "Page");
        Store().ConfirmPayment();
        Run(0.3);
    }
    void Receive(const char* message, const std::string& text)
    {
        Phone::SendMessage(message, text);
        Run(0.1);
    }
    // The mark freeRestore makes this the automatic restore, which the player hasn't asked for and
    // which therefore shows no toast.
    void ReceiveRestore(const std::string& ids)
    {
        Receive("HandleIABPositive", nlohmann::json{{"msg", ids}, {"freeRestore", "yes"}}.dump());
    }

    // The text of the toast on screen, which is then removed.
    std::string TakeToast()
    {
        // Either kind of toast may be on screen. Its text is read before the node is destroyed,
        // and an empty string means that there was none.
        Component* toast = scene.Find<FloatTips>();
        if (!toast) toast = scene.Find<ZQFloatTipsColor>();
        if (!toast) return "";
        const std::string text = TextsOf(toast->GetNode());
        toast->GetNode().Destroy();
        return text;
    }
    Story TakeErrors()
    {
        Story errors = Faults();
        // The loading prefab and the audio clips can't be loaded in these tests, so their errors
        // are dropped. Tests that count errors rely on this.
        std::erase(errors, "Instantiate LoadingPrefab");
        std::erase_if(errors, [](const std::string& error) { return error.starts_with("LoadAudioClip"); });
        logged.clear();
        return errors;
    }

    bool hasNetworkTime = true;
};
