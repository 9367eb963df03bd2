/*
 * Keeps a slot's won state as a bool in UserStore, under a key that depends on the slot's id
 * alone.
 */
#include "events/season/wheel/SeasonWheelConfig.h"

#include "player/stores/UserStore.h"

bool SeasonWheelConfig::IsAwardObtained() const { return UserStore().ReadBool(ObtainedKey()); }
void SeasonWheelConfig::SetAwardObtained(bool obtained) const { UserStore().WriteBool(ObtainedKey(), obtained); }
