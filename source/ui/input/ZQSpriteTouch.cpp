/*
 * Registers the press-swallowing component, whose handlers are all empty, inline overrides.
 */
#include "ui/input/ZQSpriteTouch.h"

REGISTER_COMPONENT(ZQSpriteTouch);
