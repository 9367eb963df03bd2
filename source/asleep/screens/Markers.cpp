#include "asleep/screens/Markers.h"

#include "engine/scene/ComponentClass.h"

REGISTER_COMPONENT(ZQ_UIAnimation);
REGISTER_COMPONENT(ZQKitchenChannel);
