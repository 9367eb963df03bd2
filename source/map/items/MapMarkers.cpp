/*
 * Registers four small marker components that map templates use.
 */
#include "map/items/MapMarkers.h"

REGISTER_COMPONENT(MapTouchAbleGameObject);
REGISTER_COMPONENT(MapKitchenUnlockPosition);
REGISTER_COMPONENT(ButtonToChoosePage);
REGISTER_COMPONENT(MapLevelLabel);
