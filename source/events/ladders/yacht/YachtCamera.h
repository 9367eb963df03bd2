/*
 * Two distinct component types that add nothing to their bases.
 */
#pragma once

#include "presentation/camera/ActCameraController.h"

class YachtCameraController final : public ActCamera<YachtCameraController>
{
};

class YachtBackground final : public ActBackground
{
};
