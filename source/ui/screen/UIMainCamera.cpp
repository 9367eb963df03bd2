/*
 * Keeps track of the one camera for the UI and hands it to canvases, whichever of them is created
 * first.
 */
#include "ui/screen/UIMainCamera.h"

#include "engine/scene/Scene.h"
#include "engine/ui/Canvas.h"

namespace
{
Ref<Camera> uiCamera;
}

REGISTER_COMPONENT(UIMainCamera);
REGISTER_COMPONENT(UIMainCameraAttach);
REGISTER_COMPONENT(UIMainCameraAttachIgnore);

void UIMainCamera::Created()
{
    constexpr float InFrontOfUi = -1;
    Node& node = GetNode();
    uiCamera = node.Get<Camera>();
    // Moves the camera only if it is too far back: z = 0 becomes -1, while -5 stays.
    if (node.Position().z > InFrontOfUi) node.SetPosition({node.Position().xy(), InFrontOfUi});
}

Camera* UIMainCamera::UICamera()
{
    if (uiCamera) return uiCamera;
    // A canvas may be created before the camera is.
    const UIMainCamera* marked = Scene::Current().Find<UIMainCamera>(Node::Which::All);
    if (marked) uiCamera = marked->GetNode().Get<Camera>();
    return uiCamera;
}

Vec2 UIMainCamera::FromMap(Vec2 place)
{
    const Camera *map = Camera::Seeing(Layer::Map), *ui = UICamera();
    // Goes by way of the screen point that both cameras share. If either is absent, the place
    // returns unchanged.
    return map && ui ? ui->ToWorld(map->ToScreen(place)) : place;
}

void UIMainCameraAttach::Created()
{
    GetNode().SetLayer(Layer::UI);
    // An ignore mark spares only the canvas on its own node, not those below it.
    for (Canvas* canvas : GetNode().AllBelow<Canvas>(Node::Which::All))
        if (!canvas->GetNode().Get<UIMainCameraAttachIgnore>()) canvas->SetCamera(UIMainCamera::UICamera());
}
