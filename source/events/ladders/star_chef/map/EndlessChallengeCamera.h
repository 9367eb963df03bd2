/*
 * Gives the show its own camera type, with ActCamera's behaviour unchanged.
 */
#pragma once

#include "presentation/camera/ActCameraController.h"

class EndlessChallengeCameraController final : public ActCamera<EndlessChallengeCameraController>
{
};
