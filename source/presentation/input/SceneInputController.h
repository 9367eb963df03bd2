#pragma once

#include "engine/drawing/Camera.h"
#include "presentation/input/ZQInputController.h"

// Names the camera that the world map's input controllers drive.
class SceneCamera final : public Component
{
public:
    static void Describe(Description<SceneCamera>& is);

    Ref<Camera> m_CurrentCamera; // by default the one on this node

    void Created() override;
};

// Base of the world map's input controllers. They drive the SceneCamera instead of the main camera, and leave the back key
// to the plain controller in the UI root.
class SceneInputController : public ZQInputController
{
public:
    template <class Mode>
    static void Describe(Description<Mode>& is)
    {
        is.Field("camera", &SceneInputController::m_SceneCamera);
    }

    Ref<SceneCamera> m_SceneCamera; // by default the first active one in the scene

    void LateUpdate() override;
};

// Drives the camera while the player browses the map.
class NormalModeInputController final : public SceneInputController
{
public:
    static NormalModeInputController* Instance();
};

// Drives it in building mode. A scene with both keeps one of them active at a time.
class BuildModeInputController final : public SceneInputController
{
public:
    static BuildModeInputController* Instance();
};
