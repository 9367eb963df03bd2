/*
 * Sells energy for diamonds, grants a unit for an ad and limits the cheap pack by day. Energy
 * itself is added through the AddEnergy event, and the pack's limit rests on a count and a day in
 * the user store that are read and written together.
 */
#include "offers/energy/EnergyRefill.h"

#include "framework/events/GameEvents.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/time/StoredMoment.h"
#include "framework/time/ZQTimeSystem.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "platform/analytics/StatisticsManager.h"
#include "player/EnergySystem.h"
#include "player/rewards/RewardClaim.h"
#include "player/stores/UserEnergy.h"
#include "player/stores/UserStore.h"

namespace
{
ZQKVDataBase& Store() { return UserStore(); }
std::int64_t SinceYear1(DateTime date) { return date.SinceYear1() / std::chrono::seconds(1); }

int CheapPacksBoughtToday()
{
    // Shifts the stored seconds from year 1 to 1970: a day stored as SinceYear1(Year1970) + 86400
    // becomes 86400. A count from an earlier day reads as 0.
    const StoredMoment latest(Store().ReadLong(EnergyRefill::ThewPackPurchaseTimeStampKey) - SinceYear1(Year1970));
    return latest.IsOnEarlierDay() ? 0 : Store().ReadInt(EnergyRefill::ThewPackPurchaseCountKey);
}
} // namespace

int EnergyRefill::Price() { return EnergySystem::GetMissingEnergy() * DiamondPerOneThew; }

bool EnergyRefill::Buy()
{
    // Both are read before anything changes, so the units granted are those paid for: 3 missing
    // units cost 30 diamonds. With none missing, nothing is charged.
    const int units = EnergySystem::GetMissingEnergy(), price = Price();
    if (units < 1 || !RewardClaim::Charge({.diamond = price})) return false;
    TheEnergy().ClearTempThewCostValue();
    ZQEventDispatcher::DoEventAction(GameEvents::AddEnergy, units);
    StatisticsManager::IncreaseEventCount(StatisticsManager::Counter::DiamondEnergyBuys);
    QTRPro_SGameEvent::SendEvent_ResourceUse(
        QTRParam().SetResSourcePosition(QTRParam::Use::BuyEnergy).AddResouce(QTRParam::Type::Diamond, price));
    return true;
}

void EnergyRefill::GrantForAd()
{
    StatisticsManager::Send(StatisticsManager::Event::EnergyVideoClicked);
    ZQEventDispatcher::DoEventAction(GameEvents::AddEnergy, 1);
}

bool EnergyRefill::IsCheapPackOnOffer() { return CheapPacksBoughtToday() < ThewMaxPurchaseCount; }

void EnergyRefill::CountCheapPack()
{
    // The count goes first, because it is judged by the stored day. Writing the day first would
    // make yesterday's count pass for today's.
    Store().WriteInt(ThewPackPurchaseCountKey, CheapPacksBoughtToday() + 1);
    Store().WriteLong(ThewPackPurchaseTimeStampKey, SinceYear1(ZQTimeSystem::GetCurrentDayStartDateTime()));
}
