#pragma once

#include "popups/schedule/ZQPopupPolicyRegistry.h"

// The schedule's rules for the pass, which runs by the calendar month, and for the two popups that sell it meanwhile.
class ZQGoldenTicketPopupPolicy final : public ZQPopupPolicyBase
{
public:
    void RegisterPolicy(ZQPopupPolicyRegistry& registry) const override;
    bool CanShowPopup(Row& row) const override;
    bool CanShowFloat(Row& row) const override;
    void OnRefresh(Row& row) const override;
    Task<OpenedPopup> CreatePopup(Row& row, std::string resourcePath, bool isAutoPopupAction) const override;
    std::optional<std::string> GetPopupResourcePath(Row& row) const override;
    std::optional<std::string> GetFloatResourcePath(Row& row) const override;
    std::optional<bool> CheckAvailable(Row& row) const override;
    bool HasSomethingToLose(Row& row) const override;
    std::optional<int> GetCountDownHours(Row& row) const override;
    std::optional<std::int64_t> GetLeftCountDownSeconds(Row& row) const override;
};
