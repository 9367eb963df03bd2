#include "orders/PaidTime.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "engine/base/Format.h"
#include "engine/time/Clock.h"
#include "framework/time/ZQTimeSystem.h"
#include "player/stores/GUserData.h"
#include "player/stores/UserEnergy.h"
#include "player/stores/UserStore.h"
#include "services/PelmarSDK.h"
#include "shop/products/ShopDataConfig.h"

#include <algorithm>
#include <cmath>
#include <optional>

namespace
{
constexpr const char* UnlimitedEnergy = "unlimited energy";
constexpr double Tolerance = 120; // an answer may come late, and a pause may end before it

std::optional<double> knownAhead; // of the game's run time, when the server's time was last known

double ServersTime() { return Clock::WallClock() + libmediation::PelmarSDK::Instance().ServerAhead(); }
double ServersTimeAhead() { return ServersTime() - Clock::Now(); }

double GamesTime() { return static_cast<double>(ZQTimeSystem::GetTimeStamp() - Clock::SecondsAheadOfUtc()); }

// False for a moment after a story has moved all clocks.
bool IsServersTimeKnown()
{
    return ZQTimeSystem::IsNetworkTimeValid() && std::abs(GamesTime() - ServersTime()) < Tolerance;
}

bool HasBeenKnown() { return knownAhead && std::abs(*knownAhead - ServersTimeAhead()) < Tolerance; }

// From the store alone, as the game's own question writes.
double EnergySecondsLeft()
{
    const int zone = UserStore().ReadInt("SecondsAheadOfUtc", Clock::SecondsAheadOfUtc());
    const double end =
        GUserData::Instance().GetConfigValueIntP1(UserValues::Key::UnlimitedEnergyExpireTimestamp) - zone;
    const auto granted = static_cast<double>(TheEnergy().GetInfiniteRefreshTimeStamp() - zone);
    return granted > GamesTime() + UserValues::ClockTolerance ? 0 : end - GamesTime();
}
} // namespace

void PaidTime::Look()
{
    if (IsServersTimeKnown()) knownAhead = ServersTimeAhead();
}

void PaidTime::Buy(const ShopDataConfig& product, Ends& ends)
{
    const int minutes = product.GetThewTotalMinutes();
    if (minutes == 0) return;
    // By the phone's clock alone, nobody can say how long it will last, nor what was left.
    if (!HasBeenKnown())
        ends.erase(UnlimitedEnergy);
    else
        ends[UnlimitedEnergy] =
            std::max(ends[UnlimitedEnergy], std::int64_t{std::llround(ServersTime())}) + std::int64_t{minutes} * 60;
}

std::string PaidTime::Fault(const Ends& ends)
{
    const auto energy = ends.find(UnlimitedEnergy);
    if (energy == ends.end() || !IsServersTimeKnown()) return "";
    const double due = static_cast<double>(energy->second) - ServersTime(), left = EnergySecondsLeft();
    if (due < Tolerance || left > due - Tolerance) return "";
    return Format("{0} was paid for {1} more seconds, and has {2}", UnlimitedEnergy, std::lround(due),
                  std::lround(left));
}
