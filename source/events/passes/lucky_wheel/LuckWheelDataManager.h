#pragma once

#include "events/passes/lucky_wheel/WheelRewardConfig.h"
#include "framework/core/SingleTon.h"
#include "player/rewards/RewardObject.h"
#include "player/rewards/RewardReceipt.h"

#include <cstdint>
#include <optional>
#include <vector>

// The lucky wheel: one free spin in 24 hours, more for coins, then for diamonds, or for an ad. Slots are drawn like tickets
// from a bag, so that over a whole bag each comes up exactly as often as its weight says.
class LuckWheelDataManager final : public SingleTon<LuckWheelDataManager>
{
public:
    static constexpr int EnableWorld = 1, EnableKitchen = 2, EnableLevel = 20;
    static constexpr const char *LatestFreeObtainKey = "LatestFreeObtainKey", *WheelCountKey = "WheelCountKey";

    struct WheelCost
    {
        CurrencyType type = CurrencyType::NONE; // free
        int cost = 0;
        bool operator==(const WheelCost&) const = default;
    };
    struct Spin
    {
        int slot = 0; // where the wheel stops
        RewardReceipt receipt;
    };

    const std::vector<WheelRewardConfig>& WheelRewardConfigs() const { return m_wheelRewardConfigs; } // by id
    float PercentOf(const WheelRewardConfig& slot) const;

    bool LuckyWheelAvailable() const;
    bool IsFreeChanceAvailable() const;
    WheelCost GetWheelCost() const;
    void RestartPrices() const;                      // once a new free spin is there
    std::int64_t GetFreeChanceCountDownTime() const; // seconds

    // Charges for a spin and grants its reward. None when the player can't pay.
    std::optional<Spin> BuySpin();
    std::optional<Spin> SpinForAd();

private:
    void Init() override;
    void UpdateFreeObtainTime() const;
    void IncreaseWheelSuccessCount() const;
    std::optional<Spin> Draw() const;

    std::vector<WheelRewardConfig> m_wheelRewardConfigs;
};
