/*
 * Shrinks the camera's viewport around the centre, once, when the component is created.
 */
#include "asleep/screens/CameraAspectRatio.h"

#include "engine/drawing/Screen.h"

void CameraAspectRatio::Describe(Description<CameraAspectRatio>& is)
{
    is.Field("aspect", &CameraAspectRatio::targetAspect);
}
REGISTER_COMPONENT(CameraAspectRatio);

void CameraAspectRatio::Created()
{
    Camera* camera = GetNode().Get<Camera>();
    if (!camera) return;
    // Above 1 the screen is too wide: an aspect of 2.5 for a target of 2 gives 1.25, so the width
    // becomes 0.8. An aspect of 1.6 gives 0.8, which becomes the height.
    const float ratio = Screen::Aspect() / targetAspect;
    camera->viewport = Rect::FromCenter({0.5f, 0.5f}, {std::min(1.0f, 1 / ratio), std::min(1.0f, ratio)});
}
