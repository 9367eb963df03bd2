/*
 * Reads balances from UserValues and books coins there, storing the new amount before the cloud
 * save and the event follow.
 */
#include "player/stores/UserWallet.h"

#include "config/Enum_CD0_GConfig_k.h"
#include "framework/events/GameEvents.h"
#include "framework/events/ZQEventDispatcher.h"
#include "player/PlayerHooks.h"
#include "player/stores/UserValues.h"

int UserWallet::Diamonds() { return m_values.GetConfigValueIntP1(UserValues::Key::S_Diamond); }
int UserWallet::Coins(int world) { return m_values.GetConfigValueIntP2(UserValues::Key::S_Coin, world); }

void UserWallet::AddCoins(int world, int value)
{
    m_values.AddConfigValueIntP2(UserValues::Key::S_Coin, world, value);
    PlayerHooks::saveForCloud();
    // Carries the requested change, which exceeds the real one when spending was clamped at 0.
    ZQEventDispatcher::DoEventAction(GameEvents::CurrencyChanged, GameEvents::Id::AddCoin, value);
}
