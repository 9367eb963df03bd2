/*
 * Decides whether the no-ads discount runs from two stored numbers: the calendar day of the last
 * start and the device's uptime at that start. Asking writes nothing; the half hour begins when
 * RecordDiscountStartTime is called.
 */
#include "shop/purchases/ZQNoAdsDiscountChecker.h"

#include "framework/time/StoredMoment.h"
#include "framework/time/ZQTimeSystem.h"
#include "platform/ZQBaseSDKManager.h"
#include "player/PlayerHooks.h"
#include "player/stores/UserStore.h"

bool ZQNoAdsDiscountChecker::IsProgressQualified()
{
    constexpr LevelPlace ThirdKitchen{.world = 1, .kitchen = 3};
    return PlayerHooks::latestLevel() >= ThirdKitchen;
}

std::optional<ZQNoAdsDiscountChecker::Discount> ZQNoAdsDiscountChecker::IsDiscountActive()
{
    if (!IsProgressQualified()) return std::nullopt;
    ZQKVDataBase& store = UserStore();
    if (StoredMoment(store.ReadLong(KeyDiscountDate) * ZQTimeSystem::SecondsPerDay).IsOnEarlierDay())
        return Discount{.isFirstDiscount = true, .remainingSeconds = DiscountDurationSeconds};

    const std::int64_t start = store.ReadLong(KeyDiscountStartTime);
    const std::int64_t now = ZQBaseSDKManager::Instance().GetSystemRuntimeSecond();
    // Uptime begins again at boot, so a stored start can lie above now. With a start at 1000, an
    // uptime of 1600 leaves 1200 seconds, and at 2800 the discount is over.
    if (start > now || start <= now - DiscountDurationSeconds) return std::nullopt; // a reboot ends it too
    return Discount{.remainingSeconds = start + DiscountDurationSeconds - now};
}

void ZQNoAdsDiscountChecker::RecordDiscountStartTime()
{
    UserStore().WriteLong(KeyDiscountDate, ZQTimeSystem::GetTimeStamp() / ZQTimeSystem::SecondsPerDay);
    UserStore().WriteLong(KeyDiscountStartTime, ZQBaseSDKManager::Instance().GetSystemRuntimeSecond());
}
