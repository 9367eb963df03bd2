#pragma once

#include "engine/drawing/Camera.h"

// Marks the camera that shows all screens and dialogs. The newest one is it.
class UIMainCamera final : public Component
{
public:
    static Camera* UICamera();

    void Created() override;
};

// Shows every canvas on its node and below through the UI camera.
class UIMainCameraAttach final : public Component
{
public:
    void Created() override;
};

// Marks a canvas that stays with its own camera, or in the world.
class UIMainCameraAttachIgnore final : public Component
{
};
