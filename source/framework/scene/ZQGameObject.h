#pragma once

#include "engine/scene/Scene.h"

#include <vector>

// Finds components anywhere in the scene, in tree order. Each call walks the whole scene, so cache the result.
namespace ZQGameObject
{
template <class T>
T* GetComponentInScene(Node::Which which = Node::Which::Active)
{
    return Scene::Current().Find<T>(which);
}

template <class T>
std::vector<T*> GetComponentsInScene(Node::Which which = Node::Which::Active)
{
    return Scene::Current().FindAll<T>(which);
}

// Appends to `comList`.
template <class T>
void GetComponentsInScene(std::vector<T*>& comList, Node::Which which = Node::Which::Active)
{
    for (T* component : GetComponentsInScene<T>(which)) comList.push_back(component);
}
} // namespace ZQGameObject
