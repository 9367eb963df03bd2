#pragma once

#include "engine/drawing/Camera.h"
#include "framework/core/SingleTon.h"

#include <optional>

// Zooms a map with a pinch or the mouse wheel. A scene that wants it calls UpdateCamera in each frame.
class ZQCameraZoomHandler final : public SingleTon<ZQCameraZoomHandler>
{
public:
    // Limits of the camera scale; a smaller scale shows less of the world.
    static constexpr float MinZoom = 0.7f, MazZoom = 2.2f;
    static bool isValidScale(float scale) { return MinZoom <= scale && scale <= MazZoom; }

    void UpdateCamera(Camera& camera);
    void HandleTouch();
    void HandleMouse();
    void ZoomCamera(float offset);           // by how many pixels two fingers have spread
    void Reset() { m_lastDistance.reset(); } // forgets the current pinch
    void SetEnbale(bool enable) { m_isScaleAble = enable; }

private:
    Ref<Camera> m_camera;
    bool m_isScaleAble = true;
    std::optional<float> m_lastDistance; // between the two touches of a pinch
};
