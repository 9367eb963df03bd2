/*
 * Registers the tags and the named variants of icon animations and event handlers, so that
 * templates can use them as components.
 */
#include "asleep/screens/Markers.h"

REGISTER_COMPONENT(ZQ_UIAnimation);
REGISTER_COMPONENT(ZQKitchenChannel);
REGISTER_COMPONENT(ZQ_MonoDeviceCom);
REGISTER_COMPONENT(ZQ_FightMonoBackgroundLoader);
REGISTER_COMPONENT(CurrencyPointsActivityIcon);
REGISTER_COMPONENT(CurrencyBar_PointsActivityAni);
REGISTER_COMPONENT(ZQLevelPassParticleAni);
REGISTER_COMPONENT(ZQPointActivityAni);
REGISTER_COMPONENT(AnimationEventHandler2);
