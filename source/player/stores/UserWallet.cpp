#include "player/stores/UserWallet.h"

#include "config/Enum_CD0_GConfig_k.h"
#include "player/stores/UserValues.h"

int UserWallet::Diamonds() { return m_values.GetConfigValueIntP1(UserValues::Key::S_Diamond); }
int UserWallet::Coins(int world) { return m_values.GetConfigValueIntP2(UserValues::Key::S_Coin, world); }
void UserWallet::AddCoins(int world, int value) { m_values.AddConfigValueIntP2(UserValues::Key::S_Coin, world, value); }
