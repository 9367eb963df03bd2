/*
 * Stores a moment as wall-clock text in whole seconds, with the zone's offset under a second key,
 * so that elapsed time can be measured after the offset changes.
 */
#include "events/season/state/SeasonTime.h"

#include "framework/time/ZQTimeSystem.h"
#include "player/stores/UserStore.h"

constexpr const char* SeasonTimeFormat = "yyyyMMddHHmmss";

static std::string ZoneKey(const char* key) { return std::string(key) + "_ZONE"; }

DateTime SeasonTime::Now() { return ZQTimeSystem::GetCurrentDateTime(); }

void SeasonTime::Write(const char* key, DateTime time)
{
    UserStore().WriteString(key, time.ToText(SeasonTimeFormat));
    UserStore().WriteInt(ZoneKey(key), Clock::SecondsAheadOfUtc());
}

void SeasonTime::Delete(const char* key)
{
    UserStore().Delete(key);
    UserStore().Delete(ZoneKey(key));
}

std::optional<int> SeasonTime::SecondsSince(const char* key)
{
    if (!UserStore().HasKey(key)) return std::nullopt;
    const std::optional<DateTime> start = DateTime::Parse(UserStore().ReadString(key), SeasonTimeFormat);
    const int here = Clock::SecondsAheadOfUtc(), there = UserStore().ReadInt(ZoneKey(key), here);
    // Moves now into the zone of the stored moment. Written at 10:00 with offset 7200 and read at
    // 12:00 with 3600, now becomes 13:00 and three hours have passed.
    const DateTime now = Now() + std::chrono::seconds(there - here);
    if (start && *start <= now) return static_cast<int>((now - *start) / std::chrono::seconds(1));
    Write(key, Now());
    return 0;
}
