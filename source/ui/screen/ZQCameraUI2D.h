#pragma once

#include "engine/drawing/Camera.h"

using ZQCameraUI2DFitType = CameraFitType;

// Sizes the UI camera on its node so that the whole design resolution is visible on every screen shape.
class ZQCameraUI2D final : public Component
{
public:
    static void Describe(Description<ZQCameraUI2D>& is);

    Camera* GetCamera() const { return GetNode().Get<Camera>(); }

    void Created() override { UpdateCamera(); }
    void Update() override;

    // asleep
    ZQCameraUI2DFitType GetCameraFitType() const { return m_CameraFitType; }
    void SetCameraFitType(ZQCameraUI2DFitType type);

private:
    void UpdateCamera();

    Vec2 m_DesignResolution{720, 1440};
    int m_DesiredHeight = 100; // design pixels per world unit
    ZQCameraUI2DFitType m_CameraFitType = ZQCameraUI2DFitType::FitAuto;
    Vec2 m_resolution; // of the screen that was fitted last
};
