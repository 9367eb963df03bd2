/*
 * Collects the sprites of a background and gives the camera controller a callback that grows a box
 * around them. The controller calls it whenever it recomputes its pan bounds.
 */
#include "presentation/camera/SBackground.h"

#include "presentation/camera/ZQCameraController.h"

void SBackground::Describe(Description<SBackground>& is) { is.Field("renderers", &SBackground::m_Renderers); }
REGISTER_COMPONENT(SBackground);

void SBackground::Created()
{
    if (!m_Renderers.empty()) return;
    for (SpriteRenderer* renderer : GetNode().AllBelow<SpriteRenderer>()) m_Renderers.emplace_back(renderer);
}

ZQCameraController* SBackground::Controller() const { return SceneCameraController::Instance(); }

void SBackground::Started()
{
    ZQCameraController* controller = Controller();
    if (!controller) return;
    // Has to come before the update, which calls the action at once to get the map's extent.
    controller->SetUpdateBoundsAction({this, &SBackground::Enclose});
    controller->OnUpdateCameraBound({.immediately = true});
}

void SBackground::Enclose(Rect& box)
{
    for (const Ref<SpriteRenderer>& renderer : m_Renderers)
        if (renderer) box = box.Around(renderer->WorldBounds());
}
