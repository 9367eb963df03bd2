#pragma once

#include "presentation/camera/ActCameraController.h"

class SeasonActivityCameraController final : public ActCamera<SeasonActivityCameraController>
{
};

class SeasonActivityBackground final : public ActBackground
{
};
