#pragma once

#include "presentation/camera/ActCameraController.h"

// Pans the camera of a season's map, in both directions.
class SeasonActivityCameraController final : public ActCamera<SeasonActivityCameraController>
{
public:
    // At once, and within the bounds. It no longer follows anything.
    void SetCameraPosition(Vec2 position);
    // Glides there, also beyond the bounds, and completes on arrival.
    Task<> MoveToLocation(Vec2 position, float duration);
};

class SeasonActivityBackground final : public ActBackground
{
};
