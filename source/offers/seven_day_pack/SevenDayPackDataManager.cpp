/*
 * Keeps a bought pack's week. Only the purchase day, a claimed flag for each day and the mark for
 * missed days are stored; the day's number, the deadline and the missed days are worked out from
 * them and the present time. Rewards are paid through Pay(), either one by one from Claim() or all
 * at once when a pack is settled. A new purchase must settle the old pack before it clears the
 * flags and moves the purchase day.
 */
#include "offers/seven_day_pack/SevenDayPackDataManager.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "framework/time/StoredMoment.h"
#include "framework/time/ZQTimeSystem.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "player/rewards/RewardClaim.h"
#include "player/stores/UserStore.h"
#include "popups/rewards/LateRewards.h"
#include "popups/schedule/PopupManager.h"
#include "shop/products/ShopDataManager.h"

#include <algorithm>

namespace
{
using Row = SevenDayPackRewardData;
using Item = Props::Item;

// Packs of version 1.2 lack this mark: their missed days waited until they were collected.
constexpr const char* EndsWithLastDay = "SevenDayPackEndsWithLastDay";

ZQKVDataBase& Store() { return UserStore(); }
PopupDataConfig* ScheduleRow() { return PopupManager::Instance().GetPopupDataConfigByResourceName("SevenDayPack"); }

void RecordPurchaseDay()
{
    Store().WriteString(SevenDayPackDataManager::KEY_PACK_PURCHASE_TIME,
                        ZQTimeSystem::GetCurrentDateTime().ToText(PopupDataConfig::DATE_FORMAT_STR));
}

// The claim goes by the day's key, the same one that IsAwardObtained() reads. Without a receipt
// nothing was paid, and nothing is reported.
std::optional<RewardReceipt> Pay(const Row& day)
{
    const auto receipt = RewardClaim::Claim(day.Contents(), RewardClaim::Once(day.Key()));
    if (receipt)
        QTRPro_SGameEvent::SendEvent_ResourceGet(
            QTRParam()
                .SetResSourcePosition(QTRParam::Get::InAppPurchase)
                .AddResouce(QTRParam::Type::Diamond, receipt->Reward().diamond)
                .PurchaseID(SevenDayPackDataManager::PackShopDataConfig()->GetChannelProductID()));
    return receipt;
}

// Goes past the check in Claim(), so days that haven't come yet are paid too. Days without a
// receipt add nothing to the late rewards.
void PayAllThatIsLeft()
{
    for (const Row& day : SevenDayPackDataManager::GetRewardDatas())
        if (const auto paid = Pay(day)) LateRewards::Add(*paid);
}

bool IsRunning() { return ZQTimeSystem::GetCurrentDateTime() < SevenDayPackDataManager::GetRewardDeadline(); }
bool KeepsMissedDays() { return SevenDayPackDataManager::GetPackPurchaseTime() && !Store().ReadBool(EndsWithLastDay); }
} // namespace

bool Row::IsAwardObtained() const { return Store().ReadBool(Key()); }
void Row::ResetAwardStatus() const { Store().WriteBool(Key(), false); }

const ShopDataConfig* SevenDayPackDataManager::PackShopDataConfig()
{
    return ShopDataManager::Instance().GetProductByProductID(Product);
}

const std::array<Row, SevenDayPackDataManager::Days>& SevenDayPackDataManager::GetRewardDatas()
{
    // The rows are in day order, and each dayIndex is its place plus 1, which the popup relies on
    // to find a day's item. They are static, so pointers to them stay valid. The diamonds add up
    // to 1000.
    static const std::array<Row, Days> rows = {{{1, 100, {{Item::UltraCooker, 1}}},
                                                {2, 100, {}},
                                                {3, 120, {{Item::InstantCook, 1}}},
                                                {4, 150, {}},
                                                {5, 150, {{Item::AutoServing, 1}}},
                                                {6, 180, {}},
                                                {7, 200, {{Item::DoubleProfit, 1}}}}};
    return rows;
}

// ---- the purchase

bool SevenDayPackDataManager::IsPackPurchased()
{
    const ShopDataConfig* product = PackShopDataConfig();
    return product && product->IsPurchased();
}

// With Keep the week starts again today but the flags stay, so a restored pack doesn't offer a
// claimed day again.
void SevenDayPackDataManager::UpdatePackPurchaseTime(Claimed claimed)
{
    if (PopupDataConfig* row = ScheduleRow())
    {
        row->ResetActivityFinishStatus();
        row->ClearDailyDisplayCount(); // or today's offer would count as today's page
    }
    if (claimed == Claimed::Forget)
    {
        // Both questions read the old purchase day, which is why the new one is recorded last.
        // Paying must also come before the flags are cleared, or days already claimed would be
        // paid once more.
        if (IsRunning() || KeepsMissedDays()) PayAllThatIsLeft(); // the new pack takes its place
        for (const Row& day : GetRewardDatas()) day.ResetAwardStatus();
    }
    // A restored pack with a known purchase day keeps its old rule for missed days, whichever it
    // was.
    if (claimed == Claimed::Forget || !GetPackPurchaseTime()) Store().WriteBool(EndsWithLastDay, true);
    RecordPurchaseDay();
}

void SevenDayPackDataManager::SettleOldPack()
{
    // While the week runs, the player can still collect the days in the popup.
    if (KeepsMissedDays() && !IsRunning()) PayAllThatIsLeft();
}

void SevenDayPackDataManager::ResetPackPurchaseStatus()
{
    if (const ShopDataConfig* product = PackShopDataConfig()) product->UnPurchase();
    for (const Row& day : GetRewardDatas()) day.ResetAwardStatus();
    Store().Delete(KEY_PACK_PURCHASE_TIME);
}

// ---- the days

// A pack that was bought under a wrong clock begins today.
std::optional<DateTime> SevenDayPackDataManager::GetPackPurchaseTime()
{
    const std::string stored = Store().ReadString(KEY_PACK_PURCHASE_TIME);
    const std::optional<DateTime> day = DateTime::Parse(stored, PopupDataConfig::DATE_FORMAT_STR);
    // Nothing stored, or a text that is no date, counts as no purchase.
    if (!day) return day;
    const StoredMoment bought(ZQTimeSystem::TimeStampOf(*day));
    if (!bought.IsFromWrongClock()) return ZQTimeSystem::DateTimeOf(bought.TimeStamp()).Date();
    // Stored at once, so that the following days count on from today. Otherwise each read would
    // find the wrong day again, and the pack would stay on its first day.
    RecordPurchaseDay();
    return ZQTimeSystem::GetCurrentDayStartDateTime();
}

int SevenDayPackDataManager::GetCurrentRewardDayIndex()
{
    const std::optional<DateTime> first = GetPackPurchaseTime();
    if (!first) return 0;
    // Both are starts of days, so the difference is in whole days. Bought on a Monday, the pack is
    // at 2 + 1 = 3 on Wednesday. A clock set back to the Sunday before gives 0.
    return static_cast<int>((ZQTimeSystem::GetCurrentDayStartDateTime() - *first) / std::chrono::days(1)) + 1;
}

DateTime SevenDayPackDataManager::GetRewardDeadline()
{
    // Bought on a Monday, the seventh day is Sunday, and the deadline is the start of the next
    // Monday.
    return GetPackPurchaseTime().value_or(DateTime()) + std::chrono::days(Days);
}

const Row* SevenDayPackDataManager::TodaysReward()
{
    // A number outside 1 to 7, as before a purchase or after the week, matches no row.
    const auto found = std::ranges::find(GetRewardDatas(), GetCurrentRewardDayIndex(), &Row::dayIndex);
    return found == GetRewardDatas().end() ? nullptr : &*found;
}

std::vector<const Row*> SevenDayPackDataManager::GetOverdueRewardDatas()
{
    std::vector<const Row*> missed;
    const int today = GetCurrentRewardDayIndex();
    // Today's reward isn't missed yet, so it is left out until midnight.
    for (const Row& day : GetRewardDatas())
        if (day.dayIndex < today && !day.IsAwardObtained()) missed.push_back(&day);
    return missed;
}

bool SevenDayPackDataManager::IsAllRewardObtained()
{
    return std::ranges::all_of(GetRewardDatas(), &Row::IsAwardObtained);
}

std::optional<RewardReceipt> SevenDayPackDataManager::Claim(const Row& day)
{
    // Days to come are refused, while past ones are allowed, since a missed day is claimed here
    // too.
    if (day.dayIndex > GetCurrentRewardDayIndex()) return std::nullopt;
    const auto receipt = Pay(day);
    // Only a claim that paid can finish the activity, and the schedule may have no row for it.
    if (PopupDataConfig* row = ScheduleRow(); receipt && row && IsAllRewardObtained()) row->SetActivityFinished();
    return receipt;
}
