/*
 * Keeps the map still under a dragged list: a press inside the list's content sets a flag on each
 * camera controller found in the current scene, and the end of the drag clears it.
 */
#include "map/floats/OverMapScrollRect.h"

#include "engine/scene/Scene.h"
#include "presentation/camera/ZQCameraController.h"
#include "ui/screen/UIMainCamera.h"

REGISTER_COMPONENT(OverMapScrollRect);

static void HoldMaps(bool isHeld)
{
    for (ZQCameraController* camera : Scene::Current().FindAll<ZQCameraController>()) camera->IsScrollDraged = isHeld;
}

void OverMapScrollRect::OnInitializePotentialDrag(PointerEvent& event)
{
    ScrollView::OnInitializePotentialDrag(event);
    const Camera* camera = UIMainCamera::UICamera();
    if (camera && Content() && Content()->WorldBox().Contains(camera->ToWorld(event.position))) HoldMaps(true);
}

void OverMapScrollRect::OnEndDrag(PointerEvent& event)
{
    ScrollView::OnEndDrag(event);
    HoldMaps(false);
}
