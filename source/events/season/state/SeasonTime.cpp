#include "events/season/state/SeasonTime.h"

#include "framework/time/ZQTimeSystem.h"
#include "player/stores/UserStore.h"

constexpr const char* SeasonTimeFormat = "yyyyMMddHHmmss";

DateTime SeasonTime::Now() { return ZQTimeSystem::GetCurrentDateTime(); }
void SeasonTime::Write(const char* key, DateTime time) { UserStore().WriteString(key, time.ToText(SeasonTimeFormat)); }

std::optional<int> SeasonTime::SecondsSince(const char* key)
{
    if (!UserStore().HasKey(key)) return std::nullopt;
    const std::optional<DateTime> start = DateTime::Parse(UserStore().ReadString(key), SeasonTimeFormat);
    if (start && *start <= Now()) return static_cast<int>((Now() - *start) / std::chrono::seconds(1));
    Write(key, Now());
    return 0;
}
