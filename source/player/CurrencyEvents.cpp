#include "player/CurrencyEvents.h"

#include "framework/ZQEventDispatcher.h"
#include "framework/ZQMath.h"
#include "player/GUserData.h"
#include "player/PlayerSources.h"

#include <algorithm>

using Event = Enum_CD0_GConfig_event;

void CurrencyEvents::Init()
{
    for (const Event event :
         {Event::AddCoin, Event::AddDiamond, Event::AddEnergy, Event::AddUnlimitedEnergyTime, Event::AddBanknote})
        ZQEventDispatcher::AddEventAction(event, this, &CurrencyEvents::OnCurrencyStatusChanged);
}

namespace
{
void ChangeDiamonds(GUserData& user, int value)
{
    const int before = user.GetConfigValueIntP1(GUserData::Key::S_Diamond);
    user.AddConfigValueIntP1(GUserData::Key::S_Diamond, value);
    if (value < 0) PlayerSources::Instance().diamondsSpent(before, user.GetConfigValueIntP1(GUserData::Key::S_Diamond));
}

// A unit may come back while a level holds one.
void ChangeEnergy(GUserData& user, int value)
{
    const int most = GUserData::MaxThewValue() + user.GetTempThewCostValue();
    const int energy = ZQMath::Saturate(std::int64_t{user.GetConfigValueIntP1(GUserData::Key::S_Energy)} + value);
    user.SetConfigValueIntP1(GUserData::Key::S_Energy, std::clamp(energy, 0, most));
}
} // namespace

void CurrencyEvents::OnCurrencyStatusChanged(EventKey event, int value)
{
    GUserData& user = GUserData::Instance();
    PlayerSources& sources = PlayerSources::Instance();
    switch (event.id)
    {
    case Event::AddCoin: user.AddConfigValueIntP2(GUserData::Key::S_Coin, sources.latestLevel().world, value); break;
    case Event::AddDiamond: ChangeDiamonds(user, value); break;
    case Event::AddEnergy: ChangeEnergy(user, value); break;
    case Event::AddUnlimitedEnergyTime: user.AddIthewTime(value); break;
    case Event::AddBanknote: user.AddConfigValueIntP1(GUserData::Key::S_Banknote, value); break;
    default: break;
    }
    sources.saveForCloud();
    ZQEventDispatcher::DoEventAction("CurrencyChanged", event.id, value);
}
