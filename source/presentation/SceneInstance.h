#pragma once

#include "engine/scene/Scene.h"
#include "framework/core/Singletons.h"

// The current component of a class that scenes place, such as a camera controller. It reads as null once that component
// is destroyed.
template <class T>
Ref<T>& SceneInstance()
{
    return Singletons::The<Ref<T>>();
}

// The same, but while there is none it is searched for in the scene, inactive nodes included.
template <class T>
T* FindSceneInstance()
{
    Ref<T>& instance = SceneInstance<T>();
    if (!instance) instance = Scene::Current().Find<T>(Node::Which::All);
    return instance;
}
