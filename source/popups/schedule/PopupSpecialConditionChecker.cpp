/*
 * Decides, in a chain of early exits, whether a row may join the automatic queue, with its policy
 * asked last; for an icon, the policy decides alone.
 */
#include "popups/schedule/PopupSpecialConditionChecker.h"

#include "popups/schedule/ScheduleHooks.h"
#include "popups/schedule/ZQPopupPolicy.h"

bool PopupSpecialConditionChecker::CheckPopupSpecialCondition(PopupDataConfig& row)
{
    if (!row.IsPackReady()) return false;
    if (row.FloatPosition == Enum_PopupDataConfig_FloatPosition::Bottom && ScheduleHooks::isStarChefMapShown())
        return false;
    if (!row.IsPopupIntervalAvailable()) return false;
    const ZQPopupPolicy& policy = row.Policy();
    // Asking may clear a used-up count, so a row that is held back above keeps its count.
    if (policy.ShouldCheckDailyDisplayCount(row) && !row.IsDailyDisplayCountAvailable()) return false;
    if (policy.ShouldCheckSessionDisplayCount(row) && !row.IsSessionDisplayCountAvailable()) return false;
    return policy.CanShowPopup(row);
}

bool FloatConditionChecker::CheckFloatSpecialCondition(PopupDataConfig& row) { return row.Policy().CanShowFloat(row); }
