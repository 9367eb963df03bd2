/*
 * Turns the currency events into changes of the player's store. Init subscribes one handler to the
 * five events, and OnCurrencyStatusChanged tells them apart by id. Coins are left wholly to
 * AddCoins; after the others come the cloud save and then CurrencyChanged.
 */
#include "player/CurrencyEvents.h"

#include "config/Enum_CD0_GConfig_k.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/math/ZQMath.h"
#include "player/PlayerHooks.h"
#include "player/stores/GUserData.h"
#include "player/stores/UserEnergy.h"

#include <algorithm>

void CurrencyEvents::Init()
{
    using namespace GameEvents;
    for (const GameEvent<int> event : {AddCoin, AddDiamond, AddEnergy, AddUnlimitedEnergyTime, AddBanknote})
        ZQEventDispatcher::AddEventAction(event, this, &CurrencyEvents::OnCurrencyStatusChanged);
}

namespace
{
void ChangeDiamonds(GUserData& user, int value)
{
    // Read before the write, because the hook takes the balance on both sides of the spending.
    const int before = user.Diamonds();
    user.AddConfigValueIntP1(GUserData::Key::S_Diamond, value);
    if (value < 0) PlayerHooks::diamondsSpent(before, user.Diamonds());
}

// Reserved units are part of the stored value, so that may exceed the maximum by their number.
void ChangeEnergy(GUserData& user, int value)
{
    if (value > 0) user.ForgetUncoveredCost(); // else what comes in would pay for that, unseen
    // With a maximum of 5 and 2 reserved units the limit is 7: a stored 6 plus 3 is held at 7, and
    // 6 minus 9 at 0.
    const int limit = UserEnergy::MaxThewValue() + user.GetTempThewCostValue();
    const int energy = ZQMath::Saturate(std::int64_t{user.GetThewValue()} + value);
    user.SetConfigValueIntP1(GUserData::Key::S_Energy, std::clamp(energy, 0, limit));
}
} // namespace

void CurrencyEvents::OnCurrencyStatusChanged(EventKey event, int value)
{
    using Event = Enum_CD0_GConfig_event;
    GUserData& user = GUserData::Instance();
    switch (event.id)
    {
    case Event::AddCoin: return user.AddCoins(PlayerHooks::latestLevel().world, value); // it does the rest itself
    case Event::AddDiamond: ChangeDiamonds(user, value); break;
    case Event::AddEnergy: ChangeEnergy(user, value); break;
    case Event::AddUnlimitedEnergyTime: user.AddIthewTime(value); break;
    case Event::AddBanknote: user.AddConfigValueIntP1(GUserData::Key::S_Banknote, value); break;
    default: break;
    }
    PlayerHooks::saveForCloud();
    // Listeners get the change that was asked for, even where ChangeEnergy clamped it.
    ZQEventDispatcher::DoEventAction(GameEvents::CurrencyChanged, event.id, value);
}
