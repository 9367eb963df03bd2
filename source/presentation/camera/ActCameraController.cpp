/*
 * Passes the camera on its own node to the base class's pan step in LateUpdate, keeps that camera
 * once it is found, and computes the pan bounds when it starts.
 */
#include "presentation/camera/ActCameraController.h"

REGISTER_COMPONENT(ActCameraController);
REGISTER_COMPONENT(ActBackground);

void ActCameraController::Created() { SceneInstance<ActCameraController>() = this; }
void ActCameraController::Started() { OnUpdateCameraBound(); }

Camera* ActCameraController::CachedCamera()
{
    if (!m_CachedCamera) m_CachedCamera = GetNode().Get<Camera>();
    return m_CachedCamera;
}

void ActCameraController::SetCameraPosition(float x)
{
    if (const Camera* camera = CachedCamera()) camera->GetNode().SetPosition(Vec2{x, camera->GetNode().Position().y});
}

void ActCameraController::LateUpdate() { UpdateCamera(CachedCamera()); }
