#pragma once

#include "engine/drawing/Camera.h"

// Keeps the camera beside it in one shape; the rest of the screen stays empty.
class CameraAspectRatio final : public Component
{
public:
    static void Describe(Description<CameraAspectRatio>& is);

    float targetAspect = 2;

    void Created() override;
};
