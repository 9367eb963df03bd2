#pragma once

#include "framework/core/SingleTon.h"
#include "framework/events/GameEvents.h"

struct ShopDataConfig;

// Chances to skip a rewarded ad, which are sold in China only: one is spent in place of each ad. They are the player's count
// of an item.
class SkipAdsPackManager final : public SingleTon<SkipAdsPackManager>
{
public:
    static constexpr const char* KEY_FLAG_PAY_SKIPADSPACK = "KEY_FLAG_PAY_SKIPADSPACK";
    static constexpr const char* FamilyId = "com.velkomarun.skipadspack";
    static constexpr GameEvent<> SkipChanceChangedDelegate{"SkipChanceChangedDelegate"};

    int GetSkipRewardAdsChanceCount() const;

    bool IsUserPurchasedSkipads() const; // ever
    void SetUserPurchasedSkipAds(bool purchased) const;

    // The one pack that is shown: the largest to those who have paid lately. The shop also asks for an earlier purchase.
    const ShopDataConfig* GetShopDisplayPackConfig() const;
    const ShopDataConfig* GetCurrentDisplaySinglePackConfig() const;

    // asleep
    void AddSkipRewardAdsChanceCount(int count) const;
    void ReduceSkipRewardAdsChanceCount(int count) const; // at most to 0
};
