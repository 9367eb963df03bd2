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

void UIMainCamera::Created() { uiCamera = GetNode().Get<Camera>(); }

Camera* UIMainCamera::UICamera()
{
    if (uiCamera) return uiCamera;
    // A canvas may come to life before the camera does.
    const UIMainCamera* marked = Scene::Current().Find<UIMainCamera>(Node::Which::All);
    if (marked) uiCamera = marked->GetNode().Get<Camera>();
    return uiCamera;
}

void UIMainCameraAttach::Created()
{
    GetNode().SetLayer(Layer::UI);
    for (Canvas* canvas : GetNode().AllBelow<Canvas>(Node::Which::All))
        if (!canvas->GetNode().Get<UIMainCameraAttachIgnore>()) canvas->SetCamera(UIMainCamera::UICamera());
}
