#pragma once

#include "engine/drawing/Camera.h"

// Sizes a scene's camera so that the design resolution stays in view, letterboxes screens narrower than 4:3, and smooths
// changes of the zoom.
class ZQCamera2DFit final : public Component
{
public:
    static void Describe(Description<ZQCamera2DFit>& is);

    static constexpr float DefaultCameraScale = 1;

    // The target zoom, which the camera eases towards. 1 shows the design; larger values show more of the world.
    float CameraScale() const { return m_CameraScale_Target; }
    float CurrentCameraScale() const { return m_CameraScale; }
    void ScaleCamera(float /*scale*/, float /*duration*/ = 0.3f) {} // has no effect: this game doesn't zoom

    float DefaultCameraOrthographicSize() const { return m_defaultCameraOrthographicSize; } // at a scale of 1
    Camera* GetCamera() const { return m_Camera; }

    void UpdateCamera();
    void UpdateCameraViewport();

    void Created() override;
    void Update() override;

    // asleep
    void SetCameraScale(float scale) { m_CameraScale_Target = scale; }
    void ScaleToDefault(float /*duration*/ = 0.3f) {} // likewise
    CameraFitType GetCameraFitType() const { return m_CameraFitType; }
    void SetCameraFitType(CameraFitType type);

private:
    void FitToScreen();

    Vec2 m_DesignResolution{1440, 720};
    int m_DesiredHeight = 100; // design pixels per world unit
    CameraFitType m_CameraFitType = CameraFitType::FitAuto;

    float m_CameraScale = DefaultCameraScale, m_CameraScale_Target = DefaultCameraScale;
    float m_CameraScaleVelocity = 0;
    float m_defaultCameraOrthographicSize = 3.6f;
    Vec2 m_resolution; // the screen size last fitted
    Ref<Camera> m_Camera;
};
