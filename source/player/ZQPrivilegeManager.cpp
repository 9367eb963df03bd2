#include "player/ZQPrivilegeManager.h"

#include "framework/time/ZQTimeSystem.h"
#include "platform/ZQBaseSDKManager.h"
#include "player/rewards/RewardClaim.h"
#include "player/stores/GUserData.h"

constexpr std::string_view AwardTimeFormat = "yyyyMMddHHmmss";

void ZQPrivilegeManager::GotoPrivilegePage() { ZQBaseSDKManager::Instance().gotoMarket(); }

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

CommomRewardData ZQPrivilegeManager::DailyAward()
{
    constexpr int UnlimitedEnergyMinutes = 15;
    return {
        .PropsDictionary = {{Props::Item::UnlimitedEnergyOneMinute, UnlimitedEnergyMinutes}, {Props::Item::Candy, 1}}};
}

std::optional<RewardReceipt> ZQPrivilegeManager::ClaimDailyAward()
{
    return RewardClaim::Claim(DailyAward(), [this] {
        if (!UserHasPrivilege() || !DailyAwardAvailable()) return false;
        UpdatePrivilegeAwardTime();
        return true;
    });
}
