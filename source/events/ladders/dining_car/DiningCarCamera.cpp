/*
 * Registers the dining car's camera controller and background as components.
 */
#include "events/ladders/dining_car/DiningCarCamera.h"

REGISTER_COMPONENT(DiningCarCameraController);
REGISTER_COMPONENT(DiningCarBackground);
