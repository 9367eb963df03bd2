#pragma once

#include "framework/core/SingleTon.h"

// A membership that some app stores grant, with one award a calendar day.
class ZQPrivilegeManager final : public SingleTon<ZQPrivilegeManager>
{
public:
    static constexpr const char* KEY_PRIVILEGE_AWARD_TIME = "KEY_PRIVILEGE_AWARD_TIME"; // in the main store

    bool DailyAwardAvailable() const; // not while the stored time is unreadable
    void UpdatePrivilegeAwardTime();

    // This build's native layer has no membership service.
    bool UserHasPrivilege() const { return false; }
    void GotoPrivilegePage() {}
};
