/*
 * Zooms the camera by pinch or mouse wheel. UpdateCamera() passes both inputs to ZoomCamera() as
 * offsets in pixels, and that changes the scale within its limits and keeps the camera inside its
 * bounds.
 */
#include "asleep/screens/ZQCameraZoomHandler.h"

#include "engine/drawing/Screen.h"
#include "engine/input/Input.h"
#include "engine/scene/Scene.h"
#include "presentation/camera/ZQCamera2DFit.h"
#include "presentation/camera/ZQCameraController.h"

void ZQCameraZoomHandler::UpdateCamera(Camera& camera)
{
    // No zooming while the scene has a ZQCanvasEvent.
    if (!m_isScaleAble || Scene::Current().Find<ZQCanvasEvent>()) return;
    m_camera = &camera;
    HandleTouch();
    HandleMouse();
}

void ZQCameraZoomHandler::HandleTouch()
{
    const std::vector<Input::Touch>& touches = Input::Touches();
    if (touches.size() < 2) return;
    const float distance = (touches[0].position - touches[1].position).Length();
    if (m_lastDistance) ZoomCamera(distance - *m_lastDistance);
    m_lastDistance = distance;
}

void ZQCameraZoomHandler::HandleMouse()
{
    constexpr float PixelsPerNotch = 10;
    ZoomCamera(Input::Wheel().y * PixelsPerNotch);
}

void ZQCameraZoomHandler::ZoomCamera(float offset)
{
    if (offset == 0) return;
    ZQCameraController* controller = ZQCameraController::Instance();
    ZQCamera2DFit* fit = controller ? controller->GetZQCamera2DFit() : nullptr;
    if (!fit) return;
    const float halfScreen = std::floor(std::min(Screen::Size().x, Screen::Size().y) / 2);
    // Half the shorter screen side spans the whole zoom range: with 540 pixels, an offset of 54
    // changes the scale by a tenth of it. Spreading the fingers gives a positive offset and lowers
    // the scale.
    const float scale = fit->CameraScale() - offset / halfScreen * (MazZoom - MinZoom);
    fit->ScaleCamera(std::clamp(scale, MinZoom, MazZoom), 0);
    // The bounds are updated after the scale and before the position is clamped to them, or the
    // clamp would use those of the former scale.
    controller->OnUpdateCameraBound();
    if (m_camera) m_camera->GetNode().SetPosition(controller->ClampToBounds(m_camera->GetNode().Position().xy()));
}
