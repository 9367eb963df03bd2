/*
 * Registers the show's camera controller as a component.
 */
#include "events/ladders/star_chef/map/EndlessChallengeCamera.h"

REGISTER_COMPONENT(EndlessChallengeCameraController);
