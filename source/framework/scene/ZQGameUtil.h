#pragma once

#include "engine/base/Action.h"
#include "engine/scene/Scene.h"
#include "engine/time/Task.h"

#include <concepts>
#include <cstdint>

// What scenes ask again and again: who is there, what the first finger does, how late it is on the player's phone.
namespace ZQGameUtil
{
// ---- who is there. Each call walks over the whole scene, so keep what you found.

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
// The first one that `predicate` accepts.
template <class T, std::predicate<T&> Predicate>
T* GetComponentInScene(Predicate predicate, Node::Which which = Node::Which::Active)
{
    for (T* component : GetComponentsInScene<T>(which))
        if (predicate(*component)) return component;
    return nullptr;
}
template <class T>
void DeactiveComponentInScene(Node::Which which = Node::Which::Active)
{
    if (T* component = GetComponentInScene<T>(which)) component->GetNode().SetActive(false);
}

// The box around all pictures in the world that hang below a node, hidden ones too.
Rect GetBoundsOfObject(const Node& targetObject);

// Calls back after some game time, unless the component is switched off or destroyed before.
Routine DelaySeconds(Component& behaviour, float seconds, Action<> callback);

// ---- the first finger, or the mouse

bool IsTouchDown(); // in this frame
bool IsTouchMove(); // of fingers only
bool IsTouchUp();
Vec2 FingerPosition(); // pixels of the screen

// Whoever drags the scene says so, and everyone else can tell a tap from a drag when the finger goes up.
void TouchDown();
void TouchMove();
bool CanProcessTouchUp(); // it is still a tap

bool IsScreenAbove18x9(); // twice as high as wide, or more

// ---- the phone's clock, since 1970 in UTC

std::int64_t CurrentTimeStampSeconds();
std::int64_t CurrentTimeStamp();    // milliseconds
std::int64_t CurrentDayTimeStamp(); // milliseconds, at the last midnight where the player is
} // namespace ZQGameUtil
