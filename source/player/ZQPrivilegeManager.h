#pragma once

#include "engine/base/PlugList.h"
#include "framework/core/SingleTon.h"
#include "player/rewards/RewardReceipt.h"

#include <optional>

// A membership that some app stores grant, with one award a calendar day.
class ZQPrivilegeManager final : public SingleTon<ZQPrivilegeManager>
{
public:
    static constexpr const char* KEY_PRIVILEGE_AWARD_TIME = "KEY_PRIVILEGE_AWARD_TIME"; // in the main store

    bool DailyAwardAvailable() const; // not while the stored time is unreadable
    void UpdatePrivilegeAwardTime();
    static CommomRewardData DailyAward();
    std::optional<RewardReceipt> ClaimDailyAward(); // none for others than members, and once it is taken

    // A store's membership service answers this. This build's native layer has none.
    static inline Hook<bool()> isMember;
    bool UserHasPrivilege() const { return isMember(); }
    void GotoPrivilegePage() {} // nor the page where players join
};
