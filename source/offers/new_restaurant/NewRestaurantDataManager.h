#pragma once

#include "framework/core/SingleTon.h"
#include "shop/products/ShopDataConfig.h"

#include <array>

// The opening pack: offered for two days when the player reaches a new kitchen. What they have paid lately decides which of
// three products they see, and the kitchen what is in it.
class NewRestaurantDataManager final : public SingleTon<NewRestaurantDataManager>
{
public:
    static constexpr const char* FamilyId = "com.velkomarun.newrestaurantspecial";

    // ---- the pack

    const ShopDataConfig* GetCurrentNewRestaurantPackConfig() const;
    // What this product grants: the variant that was on sale when its last purchase began, unless that was paid for already.
    // Otherwise it is today's.
    const ShopDataConfig* GetCurrentNewRestaurantPackConfigByProductId(const std::string& productId) const;
    void RememberVariantInSale() const; // until ForgetVariantInSale
    void ForgetVariantInSale() const;
    void UpdateProductRemotePrice(const std::string& productId, float price);

    // ---- the offer, which ends when the player moves on to a later kitchen

    static std::int64_t GetCountDownStartTime(); // 0: none runs
    // Makes room for the next kitchen's. An offer that a wrong clock has begun begins now.
    void Settle() const;
    void UpdateCountDownStartTime() const;
    void ResetData() const;

    void SetNewRestaurantPackDisplayed(bool displayed) const;
    bool IsNewRestaurantPackDisplayed() const;
    void SetNewRestaurantPackPurchased(bool purchased) const;
    bool IsNewRestaurantPackPurchased() const;

private:
    static constexpr int Tiers = 3, Variants = 3;

    void Init() override;
    static bool HasMovedOn();
    const ShopDataConfig* PackOf(int tier, int variant) const;

    std::array<std::array<ShopDataConfig, Variants>, Tiers> m_newRestaurantPacks;
};
