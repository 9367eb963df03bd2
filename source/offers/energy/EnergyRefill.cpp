#include "offers/energy/EnergyRefill.h"

#include "framework/events/GameEvents.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/time/ZQTimeSystem.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "platform/analytics/StatisticsManager.h"
#include "player/EnergySystem.h"
#include "player/rewards/RewardClaim.h"
#include "player/stores/GUserData.h"

namespace
{
ZQKVDataBase& Store() { return GUserData::Instance().GetDataBase(); }
std::int64_t Today() { return ZQTimeSystem::GetCurrentDayStartDateTime().SinceYear1() / std::chrono::seconds(1); }
} // namespace

int EnergyRefill::Price() { return EnergySystem::GetMissingEnergy() * DiamondPerOneThew; }

bool EnergyRefill::Buy()
{
    const int units = EnergySystem::GetMissingEnergy(), price = Price();
    if (units < 1 || !RewardClaim::Charge({.diamond = price})) return false;
    GUserData::Instance().ClearTempThewCostValue();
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

// A purchase under a clock that was ahead doesn't hide the pack until that day.
bool EnergyRefill::IsCheapPackOnOffer()
{
    const std::int64_t boughtOn = Store().ReadLong(ThewPackPurchaseTimeStampKey);
    const bool isOver = Today() > boughtOn || (Today() < boughtOn && ZQTimeSystem::IsNetworkTimeValid());
    if (isOver && boughtOn != 0)
    {
        Store().Delete(ThewPackPurchaseTimeStampKey);
        Store().Delete(ThewPackPurchaseCountKey);
    }
    return Store().ReadInt(ThewPackPurchaseCountKey) < ThewMaxPurchaseCount;
}

void EnergyRefill::CountCheapPack()
{
    const int count = IsCheapPackOnOffer() ? Store().ReadInt(ThewPackPurchaseCountKey) : ThewMaxPurchaseCount;
    Store().WriteLong(ThewPackPurchaseTimeStampKey, Today());
    Store().WriteInt(ThewPackPurchaseCountKey, count + 1);
}
