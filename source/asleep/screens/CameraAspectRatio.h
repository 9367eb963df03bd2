#pragma once

#include "engine/drawing/Camera.h"

// Letterboxes or pillarboxes the camera on its node to a fixed aspect ratio.
class CameraAspectRatio final : public Component
{
public:
    static void Describe(Description<CameraAspectRatio>& is);

    float targetAspect = 2;

    void Created() override;
};
