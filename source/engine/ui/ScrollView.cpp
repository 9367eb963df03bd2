#include "engine/ui/ScrollView.h"

#include "engine/base/SmoothDamp.h"
#include "engine/time/Clock.h"
#include "engine/ui/Canvas.h"

void ScrollView::Describe(Description<ScrollView>& is)
{
    is.Field("content", &ScrollView::m_content);
    is.Field("viewport", &ScrollView::m_viewport);
    is.Field("horizontal", &ScrollView::isHorizontal);
    is.Field("vertical", &ScrollView::isVertical);
    is.Field("inertia", &ScrollView::hasInertia);
    is.Field("deceleration", &ScrollView::deceleration);
}
REGISTER_COMPONENT(ScrollView);

namespace
{
// Rubber banding: a pull beyond the end has less and less effect, never more than the viewport's size.
float Rubber(float over, float window)
{
    return std::copysign((1 - 1 / (std::abs(over) * 0.55f / std::max(1.0f, window) + 1)) * window, over);
}

float Missing(float low, float high, float windowLow, float windowHigh)
{
    if (high - low <= windowHigh - windowLow) return windowHigh - high; // all of it fits: it rests at its beginning
    return low > windowLow ? windowLow - low : high < windowHigh ? windowHigh - high : 0;
}

constexpr float Settled = 0.5f; // pixels beyond the end

// The content stops dead on arrival: what is left of the spring's speed would carry it on as inertia.
float SpringBack(float place, float end, float& speed, float seconds)
{
    constexpr float SwingTime = 0.1f;
    const float next = SmoothDamp(place, end, speed, SwingTime, seconds);
    if (std::abs(next - end) > Settled) return next;
    speed = 0;
    return end;
}
} // namespace

// Not by way of the world, which has no way back while a dialog pops up from a scale of 0.
Rect ScrollView::ContentBox() const
{
    Rect box = m_content->Box();
    for (const Node* node = m_content; node && node != Viewport(); node = node->Parent())
    {
        const Vec2 scale = node->Scale(), at = node->LocalPosition().xy();
        box = Affine{scale.x, 0, 0, scale.y, at.x, at.y}.BoundsOf(box);
    }
    return box;
}

Vec2 ScrollView::Overshoot(Vec2 moved) const
{
    const Rect box = ContentBox(), window = Viewport()->Box();
    Vec2 over;
    if (isVertical) over.y = Missing(box.min.y + moved.y, box.max.y + moved.y, window.min.y, window.max.y);
    // Rows begin at the left, columns at the top.
    if (isHorizontal) over.x = -Missing(-box.max.x - moved.x, -box.min.x - moved.x, -window.max.x, -window.min.x);
    return over;
}

Vec2 ScrollView::NormalizedPosition() const
{
    if (!m_content) return {};
    const Rect box = ContentBox(), window = Viewport()->Box();
    const Vec2 hidden = box.Size() - window.Size();
    return {hidden.x > 0 ? (window.min.x - box.min.x) / hidden.x : 0,
            hidden.y > 0 ? (window.min.y - box.min.y) / hidden.y : 1};
}

void ScrollView::CenterOn(const Node& node)
{
    if (!m_content) return;
    const Vec2 view = Viewport()->Size(), beyond = m_content->Size() - view;
    const Vec2 start = m_content->ToLocal(node.Position().xy()) - m_content->Box().min - view / 2;
    const auto part = [](float way, float length) { return length > 0 ? Clamp01(way / length) : 0; };
    SetNormalizedPosition({part(start.x, beyond.x), part(start.y, beyond.y)});
}

void ScrollView::SetNormalizedPosition(Vec2 position)
{
    if (!m_content) return;
    StopMovement(); // or a swipe, or the way back from beyond an end, would go on from there
    const Rect box = ContentBox(), window = Viewport()->Box();
    const Vec2 hidden = box.Size() - window.Size();
    const Vec2 wanted = window.min - position * hidden;
    Vec2 move = wanted - box.min;
    if (!isHorizontal || hidden.x <= 0) move.x = 0;
    if (!isVertical || hidden.y <= 0) move.y = 0;
    MoveTo(m_content->At() + move);
}

void ScrollView::MoveTo(Vec2 at)
{
    const Vec2 before = m_content->At();
    m_content->SetAt({isHorizontal ? at.x : before.x, isVertical ? at.y : before.y});
}

Vec2 ScrollView::ToViewport(Vec2 screenPoint) const
{
    const Canvas* canvas = Canvas::Around(GetNode());
    const Camera* camera = canvas ? canvas->SeenBy() : nullptr;
    return camera ? Viewport()->ToLocal(camera->ToWorld(screenPoint)) : screenPoint;
}

void ScrollView::OnInitializePotentialDrag(PointerEvent& event)
{
    // A touch that stops the list isn't meant for the row that happens to pass under it.
    constexpr float FastestTappable = 200;
    if (m_velocity.Length() > FastestTappable) event.isEligibleForClick = false;
    m_velocity = {};
}

void ScrollView::OnBeginDrag(PointerEvent& event)
{
    if (!AcceptsInput()) return;
    m_isDragging = true;
    m_pointerId = event.id;
    m_dragStart = ToViewport(event.pressPosition); // on a slow phone, a whole swipe may lie between the press and now
    m_contentStart = m_lastAt = m_content->At();
}

void ScrollView::OnDrag(PointerEvent& event)
{
    if (!m_isDragging || event.id != m_pointerId || !m_content) return;
    const Vec2 wanted = m_contentStart + ToViewport(event.position) - m_dragStart;
    const Vec2 over = Overshoot(wanted - m_content->At());
    const Vec2 window = Viewport()->Size();
    Vec2 at = wanted + over;
    if (over.x != 0) at.x -= Rubber(over.x, window.x);
    if (over.y != 0) at.y -= Rubber(over.y, window.y);
    MoveTo(at);
}

void ScrollView::OnEndDrag(PointerEvent& event)
{
    if (event.id == m_pointerId) m_isDragging = false;
}

void ScrollView::Disabled()
{
    m_isDragging = false;
    m_velocity = {};
}

void ScrollView::OnScroll(PointerEvent& event)
{
    if (!m_content || m_isDragging || wheelStep == 0) return;
    Vec2 move = event.scrollDelta * -wheelStep;
    if (!isVertical) move = {move.x - move.y, 0}; // a vertical wheel also scrolls rows
    m_velocity = {};
    MoveTo(m_content->At() + move + Overshoot(move));
}

void ScrollView::LateUpdate()
{
    if (!m_content) return;
    const float seconds = Clock::UnscaledDelta();
    if (!m_isDragging)
        Glide(seconds);
    else if (hasInertia && seconds > 0)
        FollowFinger(seconds);
    m_lastAt = m_content->At();

    const Vec2 position = NormalizedPosition();
    if (std::exchange(m_lastNotified, position) != position) onValueChanged(position);
}

void ScrollView::FollowFinger(float seconds)
{
    constexpr float LongFrame = 0.2f, QuickSwipe = 0.1f;
    const Vec2 way = m_content->At() - m_lastAt;
    if (seconds < LongFrame) m_velocity = Lerp(m_velocity, way / seconds, Clamp01(seconds * 10));
    // How much of a long frame the finger has moved for isn't known. As a rule it was swift, and no slower than before.
    else if (const Vec2 speed = way / QuickSwipe; speed.Length() > m_velocity.Length())
        m_velocity = speed;
}

// Let go, it slows down, and springs back from beyond its end.
void ScrollView::Glide(float seconds)
{
    constexpr float Crawl = 1, SlowEnoughToRest = 400;
    const auto next = [&](float place, float& speed, float missing) {
        if (missing == 0 && restStep > 0 && std::abs(speed) < SlowEnoughToRest)
            missing = std::round(place / restStep) * restStep - place;
        if (std::abs(missing) > Settled) return SpringBack(place, place + missing, speed, seconds);
        speed = hasInertia ? speed * std::pow(deceleration, seconds) : 0;
        if (std::abs(speed) < Crawl) speed = 0;
        return place + speed * seconds + (speed == 0 ? missing : 0);
    };
    if (!isHorizontal) m_velocity.x = 0;
    if (!isVertical) m_velocity.y = 0;
    const Vec2 at = m_content->At(), over = Overshoot();
    const Vec2 to{next(at.x, m_velocity.x, over.x), next(at.y, m_velocity.y, over.y)};
    if (to != at) MoveTo(to);
}
