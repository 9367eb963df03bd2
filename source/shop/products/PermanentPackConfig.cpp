/*
 * Puts a pack on offer while its product is not bought and its adt lists today.
 */
#include "shop/products/PermanentPackConfig.h"

#include "popups/schedule/ScheduleHooks.h"
#include "popups/schedule/ZQActivityRefreshHelper.h"

bool PermanentPackConfig::IsAvailable() const
{
    return !ScheduleHooks::isProductBought(ref_product_id) && IsAvailableWeekDay();
}

bool PermanentPackConfig::IsAvailableWeekDay() const { return ZQActivityRefreshHelper::IsTodayListed(adt); }
