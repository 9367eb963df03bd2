/*
 * Measures the bounds and centre of sprites, delays callbacks, and reads the first touch and the
 * device clock. The two centre functions share MeasureLocalCenter, which changes the parent's
 * transform for the length of the call. TouchDown, TouchMove and CanProcessTouchUp share one flag
 * that tells a tap from a drag.
 */
#include "framework/scene/ZQGameUtil.h"

#include "engine/drawing/Screen.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/input/Input.h"
#include "engine/input/PointerInputModule.h"
#include "engine/system/Device.h"
#include "engine/time/Clock.h"
#include "framework/core/Singletons.h"

namespace
{
// A release doesn't clear the flag: it holds its value until the next press or drag is reported.
struct PressState
{
    bool mCanProcessTouchUp = false;
};

bool IsFirstTouch(Input::Phase phase) { return !Input::Touches().empty() && Input::Touches().front().phase == phase; }

// The centre of the active sprites, measured with the parent at the origin, unrotated and unscaled.
Vec2 MeasureLocalCenter(Node& parent)
{
    // Saved here and put back below, since the callers go on to use the parent's real position.
    const Vec2 at = parent.At(), scale = parent.Scale();
    const Vec3 rotation = parent.Rotation();
    parent.SetPosition(Vec2{});
    parent.SetRotation(Vec3{});
    parent.SetScale(1);
    const Vec2 center = SpriteRenderer::BoundsBelow(parent).value_or(Rect{}).Center();
    parent.SetAt(at);
    parent.SetRotation(rotation);
    parent.SetScale(scale);
    return center;
}
} // namespace

namespace ZQGameUtil
{
Rect GetBoundsOfObject(const Node& targetObject)
{
    return SpriteRenderer::BoundsBelow(targetObject, Node::Which::All).value_or(Rect{});
}

Vec3 GetTransformCenterV3(Node& parent) { return Vec3(MeasureLocalCenter(parent)) + parent.Position(); }

void GetTransformCenter(Node& parent)
{
    const Vec3 center = MeasureLocalCenter(parent);
    // With a centre of x = 3, a child at 5 moves to 2, and the parent's own move by 3 carries it
    // back to 5.
    for (Node* child : parent.Children()) child->SetPosition(child->Position() - center);
    parent.SetPosition(parent.Position() + center);
}

// As the first parameter, the component owns the routine.
Routine DelaySeconds(Component&, float seconds, Action<> callback)
{
    co_await Seconds(seconds);
    callback();
}

bool IsTouchDown() { return IsFirstTouch(Input::Phase::Began) || Input::IsPressed(Input::Button::Left); }
bool IsTouchMove() { return IsFirstTouch(Input::Phase::Moved); }
bool IsTouchUp() { return IsFirstTouch(Input::Phase::Ended) || Input::IsReleased(Input::Button::Left); }
Vec2 FingerPosition() { return Input::Touches().empty() ? Input::MousePosition() : Input::Touches().front().position; }
bool IsPointerOverGameObject() { return PointerInputModule::IsAnyOverCanvas(); }

void TouchDown() { Singletons::The<PressState>().mCanProcessTouchUp = true; }
void TouchMove() { Singletons::The<PressState>().mCanProcessTouchUp = false; }
bool CanProcessTouchUp() { return Singletons::The<PressState>().mCanProcessTouchUp; }

// A screen of 1080 by 2160 just counts, as 2160 is exactly twice 1080.
bool IsScreenAbove18x9() { return Screen::Size().y >= 2 * Screen::Size().x; }

std::int32_t GetTickCountFromSystemStartup()
{
    // Narrowed from 64 bits, so that the count wraps: 2147483648 becomes -2147483648.
    return static_cast<std::int32_t>(static_cast<std::int64_t>(Device::Uptime() * 1000));
}

std::int64_t CurrentTimeStampSeconds() { return static_cast<std::int64_t>(Clock::WallClock()); }
std::int64_t CurrentTimeStamp() { return static_cast<std::int64_t>(Clock::WallClock() * 1000); }

std::int64_t CurrentDayTimeStamp()
{
    constexpr std::int64_t Day = 24 * 60 * 60;
    // The offset serves only to find the local time of day, which is then taken off the UTC time.
    // At 23:30 UTC and one hour ahead it is 00:30 locally, so 1800 seconds come off and the result
    // is 23:00 UTC.
    const std::int64_t sinceMidnight = (CurrentTimeStampSeconds() + Clock::SecondsAheadOfUtc()) % Day;
    return (CurrentTimeStampSeconds() - sinceMidnight) * 1000;
}
} // namespace ZQGameUtil
