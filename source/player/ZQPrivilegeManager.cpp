#include "player/ZQPrivilegeManager.h"

#include "framework/time/ZQTimeSystem.h"
#include "player/stores/GUserData.h"

constexpr std::string_view AwardTimeFormat = "yyyyMMddHHmmss";

bool ZQPrivilegeManager::DailyAwardAvailable() const
{
    const std::string stored = GUserData::Instance().GetDataBase().ReadString(KEY_PRIVILEGE_AWARD_TIME);
    if (stored.empty()) return true;
    const std::optional<DateTime> last = DateTime::Parse(stored, AwardTimeFormat);
    return last && last->Date() < ZQTimeSystem::GetCurrentDateTime().Date();
}

void ZQPrivilegeManager::UpdatePrivilegeAwardTime()
{
    const std::string now = ZQTimeSystem::GetCurrentDateTime().ToText(AwardTimeFormat);
    GUserData::Instance().GetDataBase().WriteString(KEY_PRIVILEGE_AWARD_TIME, now);
}
