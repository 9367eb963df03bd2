/*
 * Ties the seven-day pack to the schedule and the shop. A purchase, a restore and a redeemed code
 * all start the week in the data manager and redraw the popup if it is open. The policy has two
 * modes: before the purchase the pack is an offer with the limits of its row, and afterwards its
 * display and its dates follow the seven days. The switch between them is IsPackPurchased(), asked
 * anew at each call.
 */
#include "framework/database/ZQKVDataBase.h"
#include "framework/time/StoredMoment.h"
#include "offers/pack/PackFloatItem.h"
#include "offers/seven_day_pack/SevenDayPackPopup.h"
#include "popups/schedule/ActivityStatusManager.h"
#include "popups/schedule/ZQPopupPolicyRegistry.h"
#include "shop/purchases/ProductFamily.h"
#include "shop/purchases/PurchaseTexts.h"
#include "ui/tips/FloatTips.h"

namespace
{
using Pack = SevenDayPackDataManager;

void BeginWeek(const ShopDataConfig&, const PayOrigin& origin)
{
    // Only a restore keeps the claimed flags. A new payment brings seven new rewards, so the old
    // flags must go.
    Pack::UpdatePackPurchaseTime(origin.isRestore ? Pack::Claimed::Keep : Pack::Claimed::Forget);
}

void BeginRedeemedWeek(const ShopDataConfig&)
{
    // The week must begin before the popup is redrawn, as the popup reads the purchase day and the
    // flags.
    Pack::UpdatePackPurchaseTime(Pack::Claimed::Forget);
    SevenDayPackPopup::ShowPurchase();
}

// The pack has no goods to show yet, but a week to collect them.
void ShowPurchase(const ShopDataConfig&, const PayOrigin& origin)
{
    SevenDayPackPopup::ShowPurchase();
    if (origin.isRestore)
        FloatTips::ShowTips(PurchaseTexts::Translated(PurchaseTexts::Restored),
                            {.iconPath = "Assets/Duviriz/Offers/icons/SevenDayPack.png"});
}

void SettleOldPack(const Action<>& complete)
{
    Pack::SettleOldPack();
    complete();
}
} // namespace

// Until the pack is bought, its popup rests for some days after each display. Then it comes on each of the seven days whose gift
// isn't collected, as that would be lost, and its row stays for them, beyond the offer's own end.
class ZQSevenDayPackPopupPolicy final : public ZQPopupPolicyBase
{
public:
    void RegisterPolicy(ZQPopupPolicyRegistry& registry) const override { registry.Register("SevenDayPack", this); }
    bool CanShowPopup(Row& row) const override
    {
        constexpr int DaysOfRest = 5;
        // After the seventh day there is no reward for today, so the popup stays away even if days
        // were missed.
        if (Pack::IsPackPurchased()) return Pack::TodaysReward() && !Pack::TodaysReward()->IsAwardObtained();
        // A display on Monday noon keeps the offer back until Saturday noon.
        const StoredMoment lastDisplay(row.Store().ReadLong(row.KeyOf(Row::KeyDailyDisplayTimestampPrefix)));
        return lastDisplay.IsLongerAgoThan(DaysOfRest * ZQTimeSystem::SecondsPerDay);
    }
    // These limits are meant for the offer. On a bought pack they could hold back the popup on a
    // day whose gift is still to be claimed.
    bool ShouldCheckSessionDisplayCount(Row&) const override { return !Pack::IsPackPurchased(); }
    bool ShouldCheckEnterFightCount(Row&) const override { return !Pack::IsPackPurchased(); }
    Task<OpenedPopup> CreatePopup(Row&, std::string resourcePath, bool) const override
    {
        return OpenDialog<SevenDayPackPopup>(std::move(resourcePath));
    }
    std::optional<std::string> GetPopupResourcePath(Row&) const override
    {
        return "Assets/Duviriz/UI_Pub/Prefab/PeripheryPopup/" + Pack::GetCurrentPackName();
    }
    std::optional<std::string> GetFloatResourcePath(Row&) const override
    {
        return "Assets/Duviriz/UI_Float/Prefab/items/" + Pack::GetCurrentPackName();
    }
    std::optional<bool> CheckActivityDate(Row&) const override
    {
        // No answer before the purchase, since the deadline has no meaning without a purchase day.
        if (!Pack::IsPackPurchased()) return std::nullopt;
        return ZQTimeSystem::GetCurrentDateTime() < Pack::GetRewardDeadline();
    }
    std::optional<int> GetCountDownHours(Row& row) const override
    {
        const bool hasDates = !row.availableDate.empty() && !row.expireDate.empty();
        // Answers only for a bought pack whose row has both dates and no count-down of its own.
        if (row.count_down != 0 || !hasDates || !Pack::IsPackPurchased()) return {};
        // Counted from the row's first day, not from the purchase. If the row opens at midnight on
        // the 1st and the pack is bought on the 4th, the deadline is the start of the 11th, which
        // gives 10 days or 240 hours. A row that opens after the deadline would give a negative
        // number, hence the 0.
        const auto hours = (Pack::GetRewardDeadline() - row.GetAvailableDateTime()) / std::chrono::hours(1);
        return std::max(static_cast<int>(hours), 0);
    }
    // The flag and the count-down may be of an earlier run.
    std::optional<bool> CheckActivityFinished(Row& row) const override
    {
        const std::int64_t start = row.GetCountDownStartTime();
        // A start of 0 means that no count-down has begun, and one within the present run is left
        // alone. Only a start before the row's opening is cleared, together with the finished
        // flag, so that the new run isn't taken for a finished one.
        if (start == 0 || ZQTimeSystem::DateTimeOf(start) >= row.GetAvailableDateTime()) return {};
        row.ResetActivityFinishStatus();
        row.ClearCountDownStartTime();
        return false;
    }
};

class SevenDayPackFloatItem final : public PackFloatItem
{
};
REGISTER_COMPONENT(SevenDayPackFloatItem);

PLUG_IN(SevenDayPack)
{
    AddPopupPolicy<ZQSevenDayPackPopupPolicy>();
    // Settling compares the present time with the deadline, so a device clock that runs ahead
    // could end a week too early.
    ActivityStatusManager::steps.Add("SevenDayPack", {.run = SettleOldPack, .needsNetworkTime = true});
    ProductFamilies::all.Add("SevenDayPack", {.idText = Pack::Product,
                                              .afterContents = BeginWeek,
                                              .afterListeners = ShowPurchase,
                                              .afterRedeemed = BeginRedeemedWeek});
}
