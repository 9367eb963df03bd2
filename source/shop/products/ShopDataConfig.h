#pragma once

#include "config/Rules.h"
#include "config/ZQGameConfigManager.h"
#include "player/rewards/CommomRewardData.h"

NAMED_ENUM(Enum_ShopDataConfig_ProductType, Shop = 101, Popup = 102, Both = 103, PiggyBank = 104, Activity = 105)

// When a product that was bought may be bought again. RefreshMonday behaves like RefreshNever.
NAMED_ENUM(Enum_ShopDataConfig_PurchaseRefreshType, RefreshSaturday = 2001, RefreshDaily = 2002, Refresh30Days = 2003,
           Refresh14Days = 2004, Refresh7Days = 2005, RefreshNever = 2006, RefreshMonthly = 2007, RefreshMonday = 2008)

struct PermanentPackConfig;
struct PopupDataConfig;

// A product that is sold for real money: its contents, its prices, and whether the player has bought it.
struct ShopDataConfig
{
    int id = 0;
    Enum_ShopDataConfig_ProductType ProductType{};
    int name_id = 0;
    bool is_consume_product = false; // may be bought again
    std::string description;         // for analytics; of free offers the key "LuckyWheel" or "FreeDiamonds"
    float price_cn = 0, price_us = 0;
    int badge_id = 0;
    float discount = 0; // percent
    Enum_ShopDataConfig_PurchaseRefreshType PurchaseRefreshType{};
    std::string props;
    std::string formerProps; // what version 1.4.0 sold in their place, if it was something else
    int diamond = 0, coin = 0, season_placement_score = 0;
    std::string avatars;
    bool remove_ads = false;
    int position = 0; // on the shop's main page
    bool big_size = false;
    int priority = 0; // 0 comes last
    std::string product_id_internal;
    std::string product_id_android_oversea, product_id_ios_oversea;
    std::string product_id_ios_cn, product_id_android_cn, product_id_android_wx;

    float remotePrice = 0; // from the store, in its currency; 0 until it has answered

    ShopDataConfig Clone() const; // without the store's price

    // ---- contents

    Props PropsDictionary() const; // unlimited energy in minutes, boosters in seconds
    std::vector<int> AvatarsList() const;
    int GetThewTotalMinutes() const;
    CommomRewardData Contents() const; // all of it, as authored
    // An order brings the items that its buyer was shown, also if an update has changed them since.
    void KeepPropsForOrder() const;
    Props OrderedProps() const;
    // Whether its internal id has this in it, as that of all products of a family.
    bool IsOf(std::string_view family) const { return product_id_internal.find(family) != std::string::npos; }

    // ---- prices. The texts have no currency sign

    std::string GetChannelProductID(CHANNEL channel = ZQGameConfigManager::Instance().Channel()) const;
    float GetPrice() const;
    static int Cents(float price); // rounded, halves to even
    void UpdateRemotePrice(float price) { remotePrice = price; }
    static std::string GetPriceFormatString(); // "f0" or "f2": the decimals of the store's currency
    std::string GetPriceString() const;
    std::string GetOrignalPriceString() const; // before the discount, rounded up to a whole number
    bool IsDiscountProduct() const { return discount > 0; }
    // For a DiscountText: the percent taken off; in Chinese the tenths of the price that are left to pay.
    static std::string DiscountFigure(double percentOff);

    // ---- purchase state, in the player's main store

    static constexpr std::string_view PurchaseRecordPrefix = "PurchaseRecordPrefix";

    bool IsPurchased() const;                       // writes: releases a consumable whose time has come
    void Purchase(bool needProcessRemoveAds) const; // records the purchase; grants none of the contents
    void UnPurchase() const;
    bool NeedResetPurchaseStatus() const; // releases a consumable whose time has come
    void ForgetWrongClock() const;        // once the server's time is known
    std::int64_t GetPurchaseTimestamp() const;
    void UpdatePurchaseTimestamp(std::int64_t timestamp) const;

    // ---- when it is on offer

    bool IsAvailable() const;
    bool IsCountDownProduct() const;
    PopupDataConfig* RefPopupDataConfig() const;               // the schedule row that sells it, or null
    const PermanentPackConfig* RefPermanentPackConfig() const; // null when it is no permanent pack

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("ProductType", ProductType);
        has.Column("name_id", name_id, TextId);
        has.Column("is_consume_product", is_consume_product);
        has.Column("description", description);
        has.Column("price_cn", price_cn, Between(0, 10000));
        has.Column("price_us", price_us, Between(0, 1000));
        has.Optional("badge_id", badge_id, TextId);
        has.Column("discount", discount, Between(0, 99));
        has.Optional("PurchaseRefreshType", PurchaseRefreshType);
        has.Optional("props", props, ItemList);
        has.Optional("formerProps", formerProps, ItemList);
        has.Column("diamond", diamond);
        has.Column("coin", coin);
        has.Column("season_placement_score", season_placement_score);
        has.Optional("avatars", avatars, AvatarList);
        has.Column("remove_ads", remove_ads);
        has.Column("position", position);
        has.Column("big_size", big_size);
        has.Column("priority", priority);
        has.Key("product_id_internal", product_id_internal,
                product_id_internal.empty() ? id : 0); // free offers have none
        has.Column("product_id_android_oversea", product_id_android_oversea);
        has.Column("product_id_ios_oversea", product_id_ios_oversea);
        has.Column("product_id_ios_cn", product_id_ios_cn);
        has.Column("product_id_android_cn", product_id_android_cn);
        has.Column("product_id_android_wx", product_id_android_wx);
    }

    // asleep
    float GetPriceUS() const { return price_us; }
};
