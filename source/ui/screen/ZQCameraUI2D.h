#pragma once

#include "engine/drawing/Camera.h"

using ZQCameraUI2DFitType = CameraFitType;

// Makes the camera beside it see the whole design on every screen: more of the world on screens of another shape, never
// less of the design.
class ZQCameraUI2D final : public Component
{
public:
    static void Describe(Description<ZQCameraUI2D>& is);

    ZQCameraUI2DFitType GetFitType() const { return m_CameraFitType; }
    void SetFitType(ZQCameraUI2DFitType type);

    void Created() override { UpdateCamera(); }
    void Update() override;

private:
    void UpdateCamera();

    Vec2 m_DesignResolution{720, 1440};
    int m_DesiredHeight = 100; // pixels for each unit of the world
    ZQCameraUI2DFitType m_CameraFitType = ZQCameraUI2DFitType::FitAuto;
    Vec2 m_resolution; // of the screen that was fitted last
};
