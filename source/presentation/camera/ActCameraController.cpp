#include "presentation/camera/ActCameraController.h"

REGISTER_COMPONENT(ActCameraController);
REGISTER_COMPONENT(ActBackground);

void ActCameraController::Created()
{
    SceneInstance<ActCameraController>() = this;
    CachedCamera();
}

void ActCameraController::Started()
{
    if (CachedCamera()) OnUpdateCameraBound();
}

Camera* ActCameraController::CachedCamera()
{
    if (!m_CachedCamera) m_CachedCamera = GetNode().Get<Camera>();
    return m_CachedCamera;
}

void ActCameraController::SetCameraPosition(float x)
{
    if (const Camera* camera = CachedCamera()) camera->GetNode().SetPosition(Vec2{x, camera->GetNode().Position().y});
}

void ActCameraController::LateUpdate()
{
    if (Camera* camera = CachedCamera()) UpdateCamera(camera);
}

Vec2 ActCameraController::GiveWay(Vec2 position) const
{
    constexpr float Longest = 0.8f; // world units
    const auto give = [](float over) { return over / (1 + std::abs(over) / Longest); };
    const Vec2 inside = ClampToBounds(position), over = position - inside;
    return inside + Vec2{give(over.x), give(over.y)};
}
