/*
 * Feeds a camera chosen by the scene, in place of the main one, to the camera driver that the base
 * class holds. The SceneCamera is looked up at the first late update that needs it and then kept
 * until its Ref turns empty.
 */
#include "presentation/input/SceneInputController.h"

#include "engine/base/Log.h"
#include "presentation/SceneInstance.h"

void SceneCamera::Describe(Description<SceneCamera>& is) { is.Field("camera", &SceneCamera::m_CurrentCamera); }
REGISTER_COMPONENT(SceneCamera);

void SceneCamera::Created()
{
    if (!m_CurrentCamera) m_CurrentCamera = GetNode().Get<Camera>();
}

REGISTER_COMPONENT(NormalModeInputController);
REGISTER_COMPONENT(BuildModeInputController);

// Replaces the base version without calling it, so EscapeEventUpdate doesn't run from here.
void SceneInputController::LateUpdate()
{
    if (!m_SceneCamera) m_SceneCamera = Scene::Current().Find<SceneCamera>();
    if (!m_SceneCamera) return Log::Info("m_SceneCamera");
    if (!m_SceneCamera->m_CurrentCamera) return Log::Error("Not found Camera in ZQInputController!");
    UpdateInputControl(m_SceneCamera->m_CurrentCamera);
}

NormalModeInputController* NormalModeInputController::Instance()
{
    return FindSceneInstance<NormalModeInputController>();
}

BuildModeInputController* BuildModeInputController::Instance() { return FindSceneInstance<BuildModeInputController>(); }
