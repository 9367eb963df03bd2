#pragma once

#include "engine/drawing/Camera.h"

// Fits a scene's camera to the phone: the whole design stays in view on every screen, and screens that are nearly as high
// as wide get bars above and below. It also holds how close the player looks, and glides there.
class ZQCamera2DFit final : public Component
{
public:
    static void Describe(Description<ZQCamera2DFit>& is);

    // 1 shows the design; larger numbers show more of the world. It takes a moment until the camera is there.
    float CameraScale() const { return m_CameraScale_Target; }
    void SetCameraScale(float scale) { m_CameraScale_Target = scale; }
    float CurrentCameraScale() const { return m_CameraScale; }
    float DefaultCameraOrthographicSize() const { return m_defaultCameraOrthographicSize; }

    CameraFitType GetCameraFitType() const { return m_CameraFitType; }
    void SetCameraFitType(CameraFitType type);
    Camera* GetCamera() const { return m_Camera; }

    void UpdateCamera();
    void UpdateCameraViewport();

    void Created() override;
    void Update() override;

private:
    void FitToScreen();

    Vec2 m_DesignResolution{1440, 720};
    int m_DesiredHeight = 100; // pixels for each unit of the world
    CameraFitType m_CameraFitType = CameraFitType::FitAuto;

    float m_CameraScale = 1, m_CameraScale_Target = 1;
    float m_CameraScaleVelocity = 0;
    float m_defaultCameraOrthographicSize = 3.6f;
    Vec2 m_resolution; // of the screen that was fitted last
    Ref<Camera> m_Camera;
};
