/*
 * Keeps the player's payments, the dates when offers were shown and the limited offer's state, and
 * converts them to and from JSON text. Reading is lenient: a bad member is replaced or dropped,
 * and only text that isn't a JSON object is refused. The other methods sum payments, look up show
 * dates and repair dates taken from a wrong clock. Writing to disk is the caller's part.
 */
#include "shop/strategy/ZQRecordHelper.h"

#include "engine/time/Clock.h"
#include "framework/math/ZQMath.h"
#include "framework/time/StoredMoment.h"
#include "framework/time/ZQTimeSystem.h"

#include <nlohmann/json.hpp>

#include <algorithm>

namespace
{
constexpr const char* RecordDatePattern = "yyyy-MM-dd HH:mm:ss";

// A member of a JSON object, or `otherwise` when it is missing or has another type.
template <class T>
T JsonMember(const nlohmann::json& object, const char* name, T otherwise = {})
{
    try
    {
        return object.value(name, otherwise);
    }
    catch (const nlohmann::json::exception&)
    {
        return otherwise;
    }
}

std::optional<DateTime> DateMember(const nlohmann::json& object, const char* name)
{
    return DateTime::Parse(JsonMember<std::string>(object, name), RecordDatePattern);
}

std::string RecordedDate(std::optional<DateTime> date) { return date ? date->ToText(RecordDatePattern) : ""; }
} // namespace

std::optional<ZQRecordHelper> ZQRecordHelper::Parse(const std::string& json, DateTime date)
{
    using List = std::vector<nlohmann::json>;
    constexpr std::chrono::days Year(365);
    // Without exceptions, broken text gives a discarded value, which isn't an object either, so
    // one check covers both.
    const nlohmann::json file = nlohmann::json::parse(json, nullptr, /*allow_exceptions=*/false);
    if (!file.is_object()) return std::nullopt;

    ZQRecordHelper record;
    // A payment without a readable date can't be placed in time and is dropped, as is one a year
    // old or older, which keeps the list from growing without end.
    for (const nlohmann::json& payment : JsonMember<List>(file, "pdata"))
        if (const auto paid = DateMember(payment, "datetime"); paid && *paid > date - Year)
            record.pdata.push_back({JsonMember<int>(payment, "amount"), *paid, JsonMember<int>(payment, "giftid")});
    // A show without a readable date counts as starting now, so its offer gets its hours from this
    // load on.
    for (const nlohmann::json& show : JsonMember<List>(file, "giftstates"))
        record.giftstates.push_back(
            {JsonMember<int>(show, "giftid"), DateMember(show, "datetime").value_or(Clock::LocalTime())});
    record.adday = DateMember(file, "adday");
    record.gift20lv = JsonMember<int>(file, "gift20lv");
    record.gift20id = JsonMember<int>(file, "gift20id");
    record.gift20date = DateMember(file, "gift20date");
    record.gift20buydate = DateMember(file, "gift20buydate");
    record.gift20nextdate = JsonMember<std::string>(file, "gift20nextdate");
    record.gift20needupdate = JsonMember<bool>(file, "gift20needupdate");
    return record;
}

std::string ZQRecordHelper::ToJson() const
{
    using Json = nlohmann::ordered_json;
    // Set up as arrays, so that an empty list is written as [] and not as null.
    Json payments = Json::array(), shows = Json::array();
    for (const ZQPayRecord& payment : pdata)
        payments.push_back(
            {{"amount", payment.amount}, {"datetime", RecordedDate(payment.datetime)}, {"giftid", payment.giftid}});
    for (const ZQGiftState& show : giftstates)
        shows.push_back({{"giftid", show.giftid}, {"datetime", RecordedDate(show.datetime)}});
    return Json{{"pdata", payments},
                {"giftstates", shows},
                {"adday", RecordedDate(adday)},
                {"gift20lv", gift20lv},
                {"gift20id", gift20id},
                {"gift20date", RecordedDate(gift20date)},
                {"gift20buydate", RecordedDate(gift20buydate)},
                {"gift20nextdate", gift20nextdate},
                {"gift20needupdate", gift20needupdate}}
        .dump();
}

bool ZQRecordHelper::ForgetWrongClock()
{
    const auto isWrong = [](std::optional<DateTime> date) {
        return date && StoredMoment(ZQTimeSystem::TimeStampOf(*date)).IsFromWrongClock();
    };
    // A show is removed outright, so that the offer starts afresh when it is next asked for.
    bool hasFound = std::erase_if(giftstates, [&](const ZQGiftState& show) { return isWrong(show.datetime); }) > 0;
    for (ZQPayRecord& payment : pdata)
        if (isWrong(payment.datetime))
        {
            // The payment itself is real, so it moves to the present, where it counts in the last
            // week's sum.
            payment.datetime = ZQTimeSystem::GetCurrentDateTime();
            hasFound = true;
        }
    // Pointers, so that reset() clears the record's own members and not copies.
    for (std::optional<DateTime>* date : {&adday, &gift20date, &gift20buydate})
        if (isWrong(*date))
        {
            date->reset();
            hasFound = true;
        }
    return hasFound;
}

int ZQRecordHelper::GetLast7DayPayAmount(DateTime date) const
{
    // Summed in 64 bits, so that large amounts don't overflow before the result is narrowed to
    // int. A payment exactly a week old still counts: asked on the 15th at 12:00, one from the 8th
    // at 12:00 is in.
    std::int64_t sum = 0;
    for (const ZQPayRecord& payment : pdata)
        if (payment.datetime >= date - std::chrono::weeks(1)) sum += payment.amount;
    return ZQMath::Saturate(sum);
}

std::optional<DateTime> ZQRecordHelper::GetGiftShowDate(int id) const
{
    const auto show = std::ranges::find(giftstates, id, &ZQGiftState::giftid);
    return show == giftstates.end() ? std::nullopt : std::optional(show->datetime);
}

void ZQRecordHelper::UpdateGiftShowDate(int id, DateTime date)
{
    // A repeated show changes its entry in place, as GetGiftShowDate takes the first match and
    // would miss a second one.
    const auto show = std::ranges::find(giftstates, id, &ZQGiftState::giftid);
    if (show == giftstates.end())
        giftstates.push_back({id, date});
    else
        show->datetime = date;
}
