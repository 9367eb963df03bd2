/*
 * Registers the star chef event's camera controller as a component.
 */
#include "events/ladders/star_chef/EndlessChallengeCamera.h"

REGISTER_COMPONENT(EndlessChallengeCameraController);
