#pragma once

#include <cstdint>
#include <optional>

// The daily half hour in which the no-ads pack costs less. It runs on the device's uptime, which the player can't set.
class ZQNoAdsDiscountChecker
{
public:
    static constexpr const char* ProductIdNormal = "com.velkomarun.noadspack4.299";
    static constexpr const char* ProductIdDiscount = "com.velkomarun.noadspack1.099";
    static constexpr const char* KeyDiscountDate = "KEY_NOADS_DISCOUNT_DATE";
    static constexpr const char* KeyDiscountStartTime = "KEY_NOADS_DISCOUNT_START_TIME";
    static constexpr std::int64_t DiscountDurationSeconds = 1800;

    struct Discount
    {
        bool isFirstDiscount = false; // the day's, which is still to begin
        std::int64_t remainingSeconds = 0;
        bool operator==(const Discount&) const = default;
    };

    static bool IsProgressQualified(); // from kitchen 1-3 on
    static std::optional<Discount> IsDiscountActive();
    static void RecordDiscountStartTime(); // by whoever shows the day's first
};
