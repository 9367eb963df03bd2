#pragma once

#include "popups/schedule/ZQPopupPolicyRegistry.h"

// The daily tasks' week: their row's count-down always begins on a Monday, and lasts until the settlement has ended it.
class ZQDailyTaskPopupPolicy final : public ZQPopupPolicyBase
{
    void RegisterPolicy(ZQPopupPolicyRegistry& registry) const override;
    bool CanShowPopup(Row&) const override; // to hand out a gift box
    std::optional<bool> CheckAvailable(Row& row) const override;
    std::optional<std::int64_t> GetCountDownStartTime(Row& row) const override; // writes: the week begins on its Monday
    std::optional<std::int64_t> GetLeftCountDownSeconds(Row&) const override;
    Task<OpenedPopup> CreatePopup(Row&, std::string resourcePath, bool) const override;
};
