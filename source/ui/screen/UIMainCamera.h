#pragma once

#include "engine/drawing/Camera.h"

// Marks the camera that shows all screens and dialogs. The one created last wins.
class UIMainCamera final : public Component
{
public:
    static Camera* UICamera();
    // Where a point of the map that is shown lies in this camera's world.
    static Vec2 FromMap(Vec2 place);

    void Created() override;
};

// Renders every canvas on its node and below through the UI camera.
class UIMainCameraAttach final : public Component
{
public:
    void Created() override;
};

// Marks a canvas that stays with its own camera, or in the world.
class UIMainCameraAttachIgnore final : public Component
{
};
