#pragma once

#include "engine/base/Action.h"
#include "engine/time/Task.h"
#include "framework/scene/ZQGameObject.h"
#include "framework/scene/ZQSnapShotUtil.h"

#include <concepts>
#include <cstdint>

// Scene and device utilities: component search, sprite bounds, the first touch, and the device clock.
namespace ZQGameUtil
{
// ---- component search. Each call walks the whole scene, so cache the result.

using ZQGameObject::GetComponentInScene;
using ZQGameObject::GetComponentsInScene;

// The first one that `predicate` accepts.
template <class T, std::predicate<T&> Predicate>
T* GetComponentInScene(Predicate predicate, Node::Which which = Node::Which::Active)
{
    for (T* component : GetComponentsInScene<T>(which))
        if (predicate(*component)) return component;
    return nullptr;
}

// ---- sprite bounds

// The world bounds of all sprites on and below a node, inactive ones included. Empty when there are none.
Rect GetBoundsOfObject(const Node& targetObject);

// Calls back after some game time, unless the component's node is deactivated or destroyed first.
// `behaviour.EndTasks(Object::Tasks::OnlyRoutines)` cancels all of a component's delayed calls.
Routine DelaySeconds(Component& behaviour, float seconds, Action<> callback);

// ---- the first touch, or the mouse

bool IsTouchDown();    // in this frame
Vec2 FingerPosition(); // in screen pixels

// The camera controllers report a press and a drag, so that others can tell a tap from a drag on release.
void TouchDown();
void TouchMove();

// ---- the device clock. Timestamps count from 1970 in UTC.

std::int64_t CurrentTimeStampSeconds();
std::int64_t CurrentDayTimeStamp(); // milliseconds, at the last local midnight

// asleep
using ZQSnapShotUtil::DesiredHeight;
using ZQSnapShotUtil::ReadFileData;
using ZQSnapShotUtil::SnapShotToFile;
template <class T>
void DeactiveComponentInScene(Node::Which which = Node::Which::Active)
{
    if (T* component = GetComponentInScene<T>(which)) component->GetNode().SetActive(false);
}
// `t` if it is set, else the first T on the node or below it.
template <class T>
T* GetComponentOrInChindrenIfNull(const Node& node, T* t, Node::Which which = Node::Which::All)
{
    return t ? t : node.GetBelow<T>(which);
}
// The centre of the active sprites in world space, ignoring the parent's own rotation and scale.
Vec3 GetTransformCenterV3(Node& parent);
// Moves the parent's pivot to that centre, while its children stay where they are on screen.
void GetTransformCenter(Node& parent);
bool IsTouchMove(); // touches only
bool IsTouchUp();
bool IsPointerOverGameObject();               // whether the mouse or any touch is over a UI element
bool CanProcessTouchUp();                     // the press is still a tap
bool IsScreenAbove18x9();                     // at least twice as high as wide
std::int32_t GetTickCountFromSystemStartup(); // milliseconds; wraps after 24.8 days
std::int64_t CurrentTimeStamp();              // milliseconds
} // namespace ZQGameUtil
