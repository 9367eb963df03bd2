/*
 * Decides whether the daily membership award is due and hands it out. The only state is the time
 * of the last claim, kept as text in the player's store.
 */
#include "player/ZQPrivilegeManager.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "framework/time/ZQTimeSystem.h"
#include "player/rewards/RewardClaim.h"
#include "player/stores/UserStore.h"

constexpr std::string_view AwardTimeFormat = "yyyyMMddHHmmss";

bool ZQPrivilegeManager::DailyAwardAvailable() const
{
    const std::string stored = UserStore().ReadString(KEY_PRIVILEGE_AWARD_TIME);
    if (stored.empty()) return true;
    const std::optional<DateTime> last = DateTime::Parse(stored, AwardTimeFormat);
    // Compares calendar dates, not elapsed hours: an award taken at 23:50 is due again at 00:10. A
    // stored date that lies ahead blocks it until that day has passed.
    return last && last->Date() < ZQTimeSystem::GetCurrentDateTime().Date();
}

void ZQPrivilegeManager::UpdatePrivilegeAwardTime()
{
    const std::string now = ZQTimeSystem::GetCurrentDateTime().ToText(AwardTimeFormat);
    UserStore().WriteString(KEY_PRIVILEGE_AWARD_TIME, now);
}

CommomRewardData ZQPrivilegeManager::DailyAward()
{
    constexpr int UnlimitedEnergyMinutes = 15;
    return {
        .PropsDictionary = {{Props::Item::UnlimitedEnergyOneMinute, UnlimitedEnergyMinutes}, {Props::Item::Candy, 1}}};
}

std::optional<RewardReceipt> ZQPrivilegeManager::ClaimDailyAward()
{
    // Membership and date are checked before the time is written, so a refusal leaves the stored
    // time unchanged.
    return RewardClaim::Claim(DailyAward(), [this] {
        if (!UserHasPrivilege() || !DailyAwardAvailable()) return false;
        UpdatePrivilegeAwardTime();
        return true;
    });
}
