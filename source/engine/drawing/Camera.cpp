/*
 * Keeps the enabled cameras sorted and converts between world units and screen pixels. The
 * conversions build on ScreenPart, the viewport scaled to the screen, and on the node's position.
 * Both are read anew on each call, so a result holds only until the camera or the screen changes.
 */
#include "engine/drawing/Camera.h"

#include "engine/drawing/Screen.h"

namespace
{
std::vector<Camera*> active; // by order
}

void Camera::Describe(Description<Camera>& is)
{
    is.Field("half-height", &Camera::size);
    is.Field("order", &Camera::order);
    is.Field("sees", &Camera::layers);
    is.Field("background", &Camera::background);
}
REGISTER_COMPONENT(Camera, "camera");

void Camera::Enabled()
{
    // Cameras of equal order stay in the order they were enabled. The place is chosen only here,
    // so a later change of `order` doesn't move an enabled camera.
    const auto later = [this](const Camera* other) { return other->order > order; };
    active.insert(std::find_if(active.begin(), active.end(), later), this);
}

void Camera::Disabled() { std::erase(active, this); }

std::vector<Camera*> Camera::InOrder() { return active; }

Camera* Camera::Seeing(Layer layer)
{
    for (Camera* camera : active)
        if (camera->Sees(layer)) return camera;
    return nullptr;
}

float Camera::SizeFor(Vec2 design, int pixelsPerUnit, CameraFitType fit)
{
    // A 1280 by 720 design at 100 pixels per unit gives 3.6. On a 4:3 screen, FitAuto fits the
    // width: 3.6 * 1.778 / 1.333 = 4.8, which shows all 12.8 units across.
    const float base = design.y / 2 / static_cast<float>(pixelsPerUnit);
    const float designAspect = design.x / design.y;
    const bool fitsHeight =
        fit == CameraFitType::FitHeight || (fit == CameraFitType::FitAuto && Screen::Aspect() >= designAspect);
    return fitsHeight ? base : base * designAspect / Screen::Aspect();
}

bool Camera::Sees(Layer layer) const { return std::find(layers.begin(), layers.end(), layer) != layers.end(); }

Rect Camera::ScreenPart() const { return {viewport.min * Screen::Size(), viewport.max * Screen::Size()}; }
float Camera::Aspect() const { return ScreenPart().Width() / ScreenPart().Height(); }

Rect Camera::WorldPart() const
{
    return Rect::FromCenter(GetNode().Position().xy(), Vec2{2 * size * Aspect(), 2 * size});
}

Affine Camera::WorldToScreen() const
{
    const Rect part = ScreenPart();
    // Pixels per world unit, the same on both axes: a part 720 pixels high with size 3.6 gives
    // 100.
    const float scale = part.Height() / (2 * size);
    const Vec2 eye = GetNode().Position().xy();
    const Vec2 middle = part.Center();
    return {scale, 0, 0, scale, middle.x - eye.x * scale, middle.y - eye.y * scale};
}

Vec2 Camera::ToViewport(Vec2 world) const
{
    const Rect part = ScreenPart();
    const Vec2 point = ToScreen(world) - part.min;
    return {point.x / part.Width(), point.y / part.Height()};
}
