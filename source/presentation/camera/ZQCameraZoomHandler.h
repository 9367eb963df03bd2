#pragma once

#include "engine/drawing/Camera.h"
#include "framework/core/SingleTon.h"

// Brings a map nearer with two fingers or the mouse wheel. A scene that wants it calls UpdateCamera in each frame.
class ZQCameraZoomHandler final : public SingleTon<ZQCameraZoomHandler>
{
public:
    // Scales of the camera: how much of the map may be seen.
    static constexpr float MinZoom = 0.7f, MazZoom = 2.2f;

    void UpdateCamera(Camera& camera);
    void SetEnbale(bool enable) { m_isScaleAble = enable; }

private:
    float FingersParted();
    void ZoomCamera(Camera& camera, float offset);

    bool m_isScaleAble = true;
    float m_lastDistance = 0; // between two fingers
};
