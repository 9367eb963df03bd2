#include "framework/scene/ZQGameUtil.h"

#include "engine/drawing/Screen.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/input/Input.h"
#include "engine/time/Clock.h"

namespace
{
bool isTap = false;

bool IsFirstTouch(Input::Phase phase) { return !Input::Touches().empty() && Input::Touches().front().phase == phase; }
} // namespace

namespace ZQGameUtil
{
Rect GetBoundsOfObject(const Node& targetObject)
{
    return SpriteRenderer::BoundsBelow(targetObject, Node::Which::All).value_or(Rect{});
}

// A routine of its first parameter.
Routine DelaySeconds(Component&, float seconds, Action<> callback)
{
    co_await Seconds(seconds);
    callback();
}

bool IsTouchDown() { return IsFirstTouch(Input::Phase::Began) || Input::IsPressed(Input::Button::Left); }
bool IsTouchMove() { return IsFirstTouch(Input::Phase::Moved); }
bool IsTouchUp() { return IsFirstTouch(Input::Phase::Ended) || Input::IsReleased(Input::Button::Left); }
Vec2 FingerPosition() { return Input::Touches().empty() ? Input::MousePosition() : Input::Touches().front().position; }

void TouchDown() { isTap = true; }
void TouchMove() { isTap = false; }
bool CanProcessTouchUp() { return isTap; }

bool IsScreenAbove18x9() { return Screen::Size().y >= 2 * Screen::Size().x; }

std::int64_t CurrentTimeStampSeconds() { return static_cast<std::int64_t>(Clock::WallClock()); }
std::int64_t CurrentTimeStamp() { return static_cast<std::int64_t>(Clock::WallClock() * 1000); }

std::int64_t CurrentDayTimeStamp()
{
    constexpr std::int64_t Day = 24 * 60 * 60;
    const std::int64_t sinceMidnight = (CurrentTimeStampSeconds() + Clock::SecondsAheadOfUtc()) % Day;
    return (CurrentTimeStampSeconds() - sinceMidnight) * 1000;
}
} // namespace ZQGameUtil
