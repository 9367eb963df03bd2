// ZQGiftManagerSDK: the limited offer. One is shown, then none for a while, then another of the player's tier. Paying
// moves the player towards tier 1, and each week without a new rating one step towards tier 4.

#include "engine/base/Format.h"
#include "engine/base/Random.h"
#include "framework/core/ZQDebug.h"
#include "framework/time/ZQTimeSystem.h"
#include "shop/strategy/ZQGiftManagerSDK.h"

#include <algorithm>

namespace
{
using std::chrono::hours;

// Lower numbers are the better tiers: std::min moves a player up, and adding one moves them down.
// Zero stands for a player without a tier yet.
constexpr int NotRated = 0, FirstTier = 3, LowestTier = 4;

std::string LoggedTime(DateTime time) { return time.ToText("yyyy-MM-dd HH:mm:ss"); }
} // namespace

ZQGiftManagerSDK::Gifts ZQGiftManagerSDK::LimitedOffer(const Query& query)
{
    ZQRecordHelper& record = Record(query.date);
    constexpr hours PauseAfterPurchase(12);
    if (const DateTime next = record.GetGift20BuyDate() + PauseAfterPurchase; query.date < next)
    {
        LogDecision("[限时特惠] 购买礼包后12小时不会有新的礼包，下次展示时间：" + LoggedTime(next));
        return {};
    }
    // PaySuccess leaves this flag after a payment for anything but a limited offer. Clearing it
    // while reading makes the new rating happen once, and both ways out save the record, so a
    // restart doesn't repeat it.
    if (std::exchange(record.gift20needupdate, false))
    {
        RateTier(query.date);
        if (const ZQGiftConfig* row = GetGift_LimitedTimeOffer_Lv(query))
        {
            record.gift20date = query.date;
            return StartLimitedOffer(*row, query.date);
        }
        LogDecision(Format("[限时特惠] [购买过非特惠礼包]当前第{0}档礼包，未随机到可展示的礼包", record.gift20lv));
        SaveData();
        return {};
    }

    const ZQGiftConfig* current = record.gift20id > 0 && record.gift20lv > 0 ? FindRow(record.gift20id) : nullptr;
    if (!current) return NextLimitedOffer(query);
    // With cd1 = 24 and cd2 = 48, an offer first shown on Monday at 10:00 runs up to and including
    // Tuesday 10:00. Questions until Thursday 10:00 get nothing, and the first one after that
    // looks for the next offer.
    const DateTime end = GetOrUpdateGiftShowDate(current->id, query.date) + hours(current->cd1);
    if (query.date <= end) return {{current->id, current->l, end}};
    const DateTime next = end + hours(current->cd2);
    if (query.date > next) return NextLimitedOffer(query);
    LogDecision(Format("[限时特惠] 礼包展示结束，需要等待{0}小时，下次展示时间：{1}", current->cd2, LoggedTime(next)));
    return {};
}

void ZQGiftManagerSDK::ForgetWrongClock()
{
    if (Record(ZQTimeSystem::GetCurrentDateTime()).ForgetWrongClock()) SaveData();
}

ZQGiftManagerSDK::Gifts ZQGiftManagerSDK::NextLimitedOffer(const Query& query)
{
    ZQRecordHelper& record = Record(query.date);
    const int before = record.gift20lv;
    const bool isFirst = before == NotRated;
    // With an offer id on record, the tier stays for a week from gift20date. After that tier 2
    // becomes 3, while tier 4 stays at 4. A new player starts at tier 3.
    const bool keepsTier =
        !isFirst && record.gift20id > 0 && record.GetGift20Date() >= query.date - std::chrono::weeks(1);
    if (!keepsTier) record.gift20lv = isFirst ? FirstTier : std::min(before + 1, LowestTier);

    if (const ZQGiftConfig* row = GetGift_LimitedTimeOffer_Lv(query))
    {
        if (!keepsTier) record.gift20date = query.date;
        return StartLimitedOffer(*row, query.date);
    }
    LogDecision(Format(isFirst     ? "[限时特惠] 第一次刷新礼包，第{0}档礼包，未随机到可展示的礼包"
                       : keepsTier ? "[限时特惠] [7日内]当前第{0}档礼包，未随机到可展示的礼包"
                                   : "[限时特惠] [连续7日无付费，降档]当前第{0}档礼包，未随机到可展示的礼包",
                       record.gift20lv));
    // The map asks often, so a question that changes nothing writes nothing.
    if (isFirst) record.gift20lv = NotRated;
    // At tier 4 there is no further step down, so the tier is unchanged and this returns too.
    // After a real step the date moves, and the week counts from there.
    if (record.gift20lv == before) return {};
    record.gift20date = query.date;
    SaveData();
    return {};
}

ZQGiftManagerSDK::Gifts ZQGiftManagerSDK::StartLimitedOffer(const ZQGiftConfig& row, DateTime date)
{
    // The row may have been shown before, so its old date is overwritten; otherwise the end would
    // be counted from the earlier show.
    Record(date).gift20id = row.id;
    Record(date).UpdateGiftShowDate(row.id, date);
    SaveData();
    return {{row.id, row.l, date + hours(row.cd1)}};
}

// Nobody moves down by paying.
void ZQGiftManagerSDK::RateTier(DateTime date)
{
    constexpr int LargeSum = 999, MiddleSum = 499;
    ZQRecordHelper& record = Record(date);
    const int cents = record.GetLast7DayPayAmount(date);
    const int rating = cents >= LargeSum ? 1 : 2;
    const int cap = cents >= LargeSum ? 1 : cents >= MiddleSum ? 2 : cents > 0 ? 3 : LowestTier;
    // The cap applies to tiers 1 to 3: at tier 3, 600 cents in the week lead to tier 2, and 299
    // leave the player at 3. A player at tier 4 or without a tier takes the rating instead, so
    // there the same 299 cents lead to tier 2.
    record.gift20lv =
        record.gift20lv == NotRated || record.gift20lv == LowestTier ? rating : std::min(record.gift20lv, cap);
}

// A random row of the player's tier, other than the last one if there is a choice. Null when none can be offered.
const ZQGiftConfig* ZQGiftManagerSDK::GetGift_LimitedTimeOffer_Lv(const Query& query)
{
    const ZQRecordHelper& record = Record(query.date);
    const int tier = record.gift20lv;
    std::vector<const ZQGiftConfig*> rows = UnlockedRows(Type::LimitedTimeOffer, query.progress);
    std::erase_if(rows, [tier](const ZQGiftConfig* row) { return row->l != tier; });
    if (rows.empty())
    {
        const auto isOfTier = [tier](const ZQGiftConfig& row) {
            return row.t == Type::LimitedTimeOffer && row.l == tier;
        };
        LogDecision(Format(std::ranges::any_of(m_GiftConfigData, isOfTier)
                               ? "[限时特惠] 第{0}档礼包，当前{1}-{2}-{3}，没有可展示的礼包"
                               : "[限时特惠] 第{0}档礼包，没有配置数据",
                           tier, query.progress.world, query.progress.kitchen, query.progress.level));
        return nullptr;
    }
    // With cd3 = 7, a row paid for three days ago is left out, and one paid for exactly seven days
    // ago is back. Zero means no cooldown.
    std::erase_if(rows, [&](const ZQGiftConfig* row) {
        return row->cd3 > 0 && std::ranges::any_of(record.pdata, [&](const ZQRecordHelper::ZQPayRecord& payment) {
                   return payment.giftid == row->id && payment.datetime > query.date - std::chrono::days(row->cd3);
               });
    });
    if (rows.empty())
    {
        LogDecision(Format("[限时特惠] 第{0}档礼包，当前档位礼包都被购买处于冷却时间内", tier));
        return nullptr;
    }
    // Kept before the last offer's row is removed, so that a tier with a single row can repeat it
    // rather than offer nothing.
    const ZQGiftConfig* onlyChoice = rows.front();
    std::erase_if(rows, [&](const ZQGiftConfig* row) { return row->id == record.gift20id; });
    return rows.empty() ? onlyChoice : *Random::rules.Item(rows);
}

void ZQGiftManagerSDK::PaySuccess(LevelPlace progress, int cents, int giftId, DateTime date)
{
    ZQRecordHelper& record = Record(date);
    // Added first, because both the rating and the cooldown check below read it from pdata.
    record.pdata.push_back({cents, date, giftId});
    const ZQGiftConfig* bought = giftId > 0 ? FindRow(giftId) : nullptr;
    record.gift20needupdate = !bought || bought->t != Type::LimitedTimeOffer;
    if (!record.gift20needupdate)
    {
        RateTier(date);
        // The choice needs the new tier, so it follows RateTier. gift20id still holds the earlier
        // offer here, which is avoided if there is another. A zero stored afterwards makes
        // LimitedOffer search again once the pause is over.
        const ZQGiftConfig* next = GetGift_LimitedTimeOffer_Lv({progress, date});
        record.gift20id = next ? next->id : 0;
        if (next) record.gift20date = date;
        record.gift20buydate = date;
    }
    SaveData();
}
