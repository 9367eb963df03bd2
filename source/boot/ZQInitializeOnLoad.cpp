/*
 * Looks at the name of the open scene and, unless it is one of two that may stay, changes to the
 * start scene; if the template is missing, it logs an error and leaves the scene as it is.
 */
#include "boot/ZQInitializeOnLoad.h"

#include "engine/assets/Assets.h"
#include "engine/base/Log.h"
#include "engine/scene/Scene.h"

void ZQInitializeOnLoad::Initialize()
{
    constexpr const char* StartScene = "Assets/Duviriz/MainLoading/MainLoading.prefab";
    Scene& scene = Scene::Current();
    if (scene.Name() == "MainLoading" || scene.Name() == "Effect") return;
    if (const auto start = Assets::LoadTemplate(StartScene))
        scene.Change("MainLoading", *start);
    else
        Log::Error("The game can't start without its start scene");
}
