/*
 * Turns the parting of two fingers and the turn of the wheel into one offset in pixels, which
 * lowers the target scale of the ZQCamera2DFit beside the camera controller. The fit then eases
 * the camera's size in its own Update.
 */
#include "presentation/camera/ZQCameraZoomHandler.h"

#include "engine/drawing/Screen.h"
#include "engine/input/Input.h"
#include "engine/scene/Scene.h"
#include "presentation/camera/ZQCamera2DFit.h"
#include "presentation/camera/ZQCameraController.h"

void ZQCameraZoomHandler::UpdateCamera(Camera& camera)
{
    constexpr float PixelsPerNotch = 10;
    if (!m_isScaleAble || Scene::Current().Find<ZQCanvasEvent>()) return;
    const float offset = FingersParted() + Input::Wheel().y * PixelsPerNotch;
    if (offset != 0) ZoomCamera(camera, offset);
}

// By how many pixels since the last frame.
float ZQCameraZoomHandler::FingersParted()
{
    const std::vector<Input::Touch>& touches = Input::Touches();
    if (touches.size() < 2) return 0;
    const float distance = (touches[0].position - touches[1].position).Length();
    // A finger that has just touched down has no earlier distance to compare with, so this frame
    // only stores one.
    const bool isNew = touches[0].phase == Input::Phase::Began || touches[1].phase == Input::Phase::Began;
    const float before = std::exchange(m_lastDistance, distance);
    return isNew ? 0 : distance - before;
}

void ZQCameraZoomHandler::ZoomCamera(Camera& camera, float offset)
{
    ZQCameraController* controller = ZQCameraController::Instance();
    ZQCamera2DFit* fit = controller ? controller->GetZQCamera2DFit() : nullptr;
    if (!fit) return;
    const float halfScreen = std::min(Screen::Size().x, Screen::Size().y) / 2;
    // Starts from the target scale, so quick steps add up during the easing. On a 1440 by 720
    // screen, parting the fingers by 36 pixels takes off 36 / 360 * 1.5 = 0.15.
    fit->SetCameraScale(std::clamp(fit->CameraScale() - offset / halfScreen * (MazZoom - MinZoom), MinZoom, MazZoom));
    controller->OnUpdateCameraBound();
    camera.GetNode().SetPosition(controller->Inside(camera.GetNode().Position().xy()));
}
