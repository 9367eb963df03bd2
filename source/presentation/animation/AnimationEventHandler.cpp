/*
 * Registers the unnumbered handler and variant 1 as components.
 */
#include "presentation/animation/AnimationEventHandler.h"

REGISTER_COMPONENT(AnimationEventHandler);
REGISTER_COMPONENT(AnimationEventHandler1);
