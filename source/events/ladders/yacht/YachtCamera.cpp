/*
 * Registers the camera controller and the background as components.
 */
#include "events/ladders/yacht/YachtCamera.h"

REGISTER_COMPONENT(YachtCameraController);
REGISTER_COMPONENT(YachtBackground);
