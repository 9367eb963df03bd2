#include "orders/PaidTime.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "engine/base/Format.h"
#include "engine/time/Clock.h"
#include "events/passes/golden_ticket/GoldenTicketKeys.h"
#include "events/passes/golden_ticket/GoldenTicketManager.h"
#include "framework/time/ZQTimeSystem.h"
#include "offers/seven_day_pack/SevenDayPackDataManager.h"
#include "player/stores/GUserData.h"
#include "popups/schedule/PopupDataConfig.h"
#include "services/PelmarSDK.h"
#include "shop/products/ShopDataConfig.h"

#include <algorithm>
#include <cmath>
#include <optional>

namespace
{
constexpr double Moment = 120; // an answer may come late, and a pause may end before it
constexpr double Day = 24 * 3600;

std::optional<double> knownAhead; // of the game's run time, when the server's time was last known

double ServersTime() { return Clock::WallClock() + libmediation::PelmarSDK::Instance().ServerAhead(); }
double ServersTimeAhead() { return ServersTime() - Clock::Now(); }
double GamesTime() { return static_cast<double>(ZQTimeSystem::GetTimeStamp() - Clock::SecondsAheadOfUtc()); }

// False for a moment after a story has moved all clocks.
bool IsServersTimeKnown()
{
    return ZQTimeSystem::IsNetworkTimeValid() && std::abs(GamesTime() - ServersTime()) < Moment;
}

bool HasBeenKnown() { return knownAhead && std::abs(*knownAhead - ServersTimeAhead()) < Moment; }

// ---- the seconds that a product brings, and those that the player's store then shows. It is read as it is, because the game's
// own questions write.

double EnergyIn(const ShopDataConfig& product) { return 60.0 * product.GetThewTotalMinutes(); }
double EnergyLeft()
{
    GUserData& player = GUserData::Instance();
    const int zone = player.GetDataBase().ReadInt("SecondsAheadOfUtc", Clock::SecondsAheadOfUtc());
    const double end = player.GetConfigValueIntP1(GUserData::Key::UnlimitedEnergyExpireTimestamp) - zone;
    const auto granted = static_cast<double>(player.GetInfiniteRefreshTimeStamp() - zone);
    return granted > GamesTime() + GUserData::ClockTolerance ? 0 : end - GamesTime();
}

double DaysIn(const ShopDataConfig& product)
{
    return product.IsOf(SevenDayPackDataManager::Product) ? SevenDayPackDataManager::Days * Day : 0;
}
double DaysLeft()
{
    const std::string day =
        GUserData::Instance().GetDataBase().ReadString(SevenDayPackDataManager::KEY_PACK_PURCHASE_TIME);
    const auto begun = DateTime::Parse(day, PopupDataConfig::DATE_FORMAT_STR);
    const TimeSpan length = std::chrono::days(SevenDayPackDataManager::Days);
    return begun ? std::chrono::duration<double>(*begun + length - ZQTimeSystem::GetCurrentDateTime()).count() : 0;
}

DateTime ServersDate()
{
    const std::chrono::duration<double> now(ServersTime() + Clock::SecondsAheadOfUtc());
    return Year1970 + std::chrono::round<TimeSpan>(now);
}
double UntilMonthAfter(DateTime date)
{
    const DateTime next = (date.MonthStart() + std::chrono::days(31)).MonthStart();
    return std::chrono::duration<double>(next - ServersDate()).count();
}
double PassIn(const ShopDataConfig& product)
{
    return product.IsOf(GoldenTicketManager::ProductText) ? UntilMonthAfter(ServersDate()) : 0;
}
// A pass that a wrong clock has ended, or a journey west has put off, comes back on the map in the month for which it was paid.
double PassLeft()
{
    return UntilMonthAfter(ZQTimeSystem::DateTimeOf(GoldenTicketKeys::Store().ReadLong(GoldenTicketKeys::PaidAt)));
}

constexpr struct
{
    const char* name;
    double (*in)(const ShopDataConfig&);
    double (*left)();
    double tolerance; // days may be cut short by a journey
    bool addsUp;
} periods[] = {
    {"unlimited energy", EnergyIn, EnergyLeft, Moment, /*addsUp=*/true},
    {"the seven days' pack", DaysIn, DaysLeft, 2 * Day, /*addsUp=*/false},
    {"the golden ticket", PassIn, PassLeft, 2 * Day, /*addsUp=*/false},
};
} // namespace

void PaidTime::Look()
{
    if (IsServersTimeKnown()) knownAhead = ServersTimeAhead();
}

void PaidTime::Buy(const ShopDataConfig& product, Ends& ends)
{
    for (const auto& period : periods)
    {
        const double seconds = period.in(product);
        if (seconds == 0) continue;
        // By the phone's clock alone, nobody can say how long it will last, nor what was left.
        if (!HasBeenKnown())
        {
            ends.erase(period.name);
            continue;
        }
        const auto before = static_cast<double>(ends[period.name]);
        ends[period.name] = std::llround((period.addsUp ? std::max(before, ServersTime()) : ServersTime()) + seconds);
    }
}

std::string PaidTime::Fault(const Ends& ends)
{
    for (const auto& period : periods)
    {
        const auto end = ends.find(period.name);
        if (end == ends.end() || !IsServersTimeKnown()) continue;
        const double due = static_cast<double>(end->second) - ServersTime();
        if (due > period.tolerance && period.left() < due - period.tolerance)
            return Format("{0} was paid for {1} more seconds, and has {2}", period.name, std::lround(due),
                          std::lround(period.left()));
    }
    return "";
}
