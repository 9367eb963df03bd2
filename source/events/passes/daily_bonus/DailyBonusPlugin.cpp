/*
 * Puts the daily bonus into the popup queue: its table goes into the catalogue, and its policy
 * lets the popup through only while a bonus is due.
 */
#include "config/AddressableAssetManager.h"
#include "events/passes/daily_bonus/DailyBonus.h"
#include "events/passes/daily_bonus/DailyBonusPopup.h"
#include "popups/schedule/ZQPopupPolicyRegistry.h"

namespace
{
class ZQDailyBonusPopupPolicy final : public ZQPopupPolicyBase
{
    void RegisterPolicy(ZQPopupPolicyRegistry& registry) const override
    {
        // The popup is registered under its resource name, by which the queue finds this policy.
        registry.Register(DailyBonus::ResourceName, this);
    }
    bool CanShowPopup(Row&) const override { return DailyBonus::IsDue(); }
    Task<OpenedPopup> CreatePopup(Row&, std::string resourcePath, bool) const override
    {
        return OpenDialog<DailyBonusPopup>(std::move(resourcePath));
    }
};
} // namespace

PLUG_IN(DailyBonus)
{
    AddToCatalogue<DailyAwardConfig>();
    AddPopupPolicy<ZQDailyBonusPopupPolicy>();
}
