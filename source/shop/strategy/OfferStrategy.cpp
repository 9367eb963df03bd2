/*
 * Connects the offer strategy to the game's hooks and answers features' questions about it. The
 * hooks pass payments, replaced saves and clock corrections to the ZQGiftManagerSDK singleton,
 * which holds the rows and the payment record. The functions at the end take the current time, and
 * the progress where it matters, and hand them on, so callers need to supply neither.
 */
#include "shop/strategy/OfferStrategy.h"

#include "config/ZQGameConfigManager.h"
#include "engine/assets/Assets.h"
#include "engine/tables/Table.h"
#include "framework/time/ZQTimeSystem.h"
#include "platform/BootHooks.h"
#include "player/PlayerHooks.h"
#include "player/stores/ZQGameUserData.h"
#include "popups/schedule/ActivityStatusManager.h"
#include "popups/schedule/ScheduleHooks.h"
#include "shop/purchases/PurchaseHooks.h"
#include "shop/strategy/ZQBlacklistQuery.h"
#include "shop/strategy/ZQGiftManagerSDK.h"

namespace
{
void StartOfferStrategy()
{
    using enum ZQGiftManagerSDK::Decisions;
    ZQGiftManagerSDK::Instance().Init(Assets::LoadText(ZQGiftManagerSDK::ConfigAddress).value_or(""),
                                      ZQTimeSystem::GetCurrentDateTime(),
                                      ZQGameConfigManager::IsDebugMode ? Logged : Silent,
                                      ZQGameUserData::gamePersistentDataPath() + ZQGiftManagerSDK::RecordFileName);
}

void ForgetWrongClock(const Action<>& complete)
{
    ZQGiftManagerSDK::Instance().ForgetWrongClock();
    complete();
}
} // namespace

PLUG_IN(OfferStrategy)
{
    RegisterTables<ZQGiftConfig>();
    BootHooks::startOfferStrategy.Add("OfferStrategy", StartOfferStrategy);
    BootHooks::isInBlacklist.Add("PayCheck", ZQBlacklistQuery::IsInBlacklist);
    // The record in memory belongs to the old save. Dropping it makes the next access read the
    // file again, instead of writing old payments over the new save.
    PlayerHooks::onSaveReplaced.Add("OfferStrategy", [] { ZQGiftManagerSDK::Instance().ForgetRecord(); });
    // Even this yes-or-no question can start an offer's hours and write the record.
    ScheduleHooks::hasLimitedOffer.Add("OfferStrategy", [] { return OfferStrategy::LimitedOffer().has_value(); });
    ActivityStatusManager::steps.Add("OfferStrategy", {.run = ForgetWrongClock, .needsNetworkTime = true});
    PurchaseHooks::recordPayment.Add("OfferStrategy", [](const PurchaseHooks::Payment& payment) {
        ZQGiftManagerSDK::Instance().PaySuccess(payment.latestLevel, payment.usCents, payment.productRowId,
                                                payment.date);
    });
}

int OfferStrategy::PaidInLastWeek()
{
    const DateTime now = ZQTimeSystem::GetCurrentDateTime();
    return ZQGiftManagerSDK::Instance().GetRecordHelper(now).GetLast7DayPayAmount(now);
}

OfferStrategy::PayTier OfferStrategy::CurrentPayTier()
{
    constexpr int LargeFromCents = 499;
    const int cents = PaidInLastWeek();
    // The limits belong to the upper tier: 498 cents are Small and 499 are Large.
    return cents < 1 ? PayTier::None : cents < LargeFromCents ? PayTier::Small : PayTier::Large;
}

std::optional<DGift> OfferStrategy::LimitedOffer()
{
    // Nobody else knows whether it still runs.
    if (!ZQTimeSystem::IsNetworkTimeValid()) return std::nullopt;
    const ZQGiftManagerSDK::Gifts gifts = ZQGiftManagerSDK::Instance().GetActiveGiftConfigList(
        PlayerHooks::latestLevel(), ZQTimeSystem::GetCurrentDateTime(), Enum_ZQGiftConfig_t::LimitedTimeOffer);
    // LimitedOffer answers with one offer or none, so the front is the whole answer.
    return gifts.empty() ? std::nullopt : std::optional(gifts.front());
}
