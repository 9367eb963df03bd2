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
} // namespace

Rect ScrollView::ContentBox() const
{
    const Affine toWindow = Viewport()->ToWorld().Inverse() * m_content->ToWorld();
    return toWindow.BoundsOf(m_content->Box());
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

void ScrollView::SetNormalizedPosition(Vec2 position)
{
    if (!m_content) return;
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

Vec2 ScrollView::PointOf(const PointerEvent& event) const
{
    const Canvas* canvas = Canvas::Around(GetNode());
    const Camera* camera = canvas ? canvas->SeenBy() : nullptr;
    return camera ? Viewport()->ToLocal(camera->ToWorld(event.position)) : event.position;
}

void ScrollView::OnInitializePotentialDrag(PointerEvent&) { m_velocity = {}; }

void ScrollView::OnBeginDrag(PointerEvent& event)
{
    if (!m_content) return;
    m_isDragging = true;
    m_dragStart = PointOf(event);
    m_contentStart = m_lastAt = m_content->At();
}

void ScrollView::OnDrag(PointerEvent& event)
{
    if (!m_isDragging || !m_content) return;
    const Vec2 wanted = m_contentStart + PointOf(event) - m_dragStart;
    const Vec2 over = Overshoot(wanted - m_content->At());
    const Vec2 window = Viewport()->Size();
    Vec2 at = wanted + over;
    if (over.x != 0) at.x -= Rubber(over.x, window.x);
    if (over.y != 0) at.y -= Rubber(over.y, window.y);
    MoveTo(at);
}

void ScrollView::OnEndDrag(PointerEvent&) { m_isDragging = false; }
void ScrollView::Disabled()
{
    m_isDragging = false;
    m_velocity = {};
}

void ScrollView::OnScroll(PointerEvent& event)
{
    constexpr float WheelStep = 60;
    if (!m_content) return;
    Vec2 move = event.scrollDelta * -WheelStep;
    if (!isVertical) move = {move.y, 0}; // a vertical wheel also scrolls rows
    MoveTo(m_content->At() + move + Overshoot(move));
}

void ScrollView::LateUpdate()
{
    if (!m_content) return;
    const float seconds = Clock::UnscaledDelta();
    const Vec2 at = m_content->At();
    if (m_isDragging && hasInertia && seconds > 0)
        m_velocity = Lerp(m_velocity, (at - m_lastAt) / seconds, Clamp01(seconds * 10));
    else if (!m_isDragging)
    {
        constexpr float SwingTime = 0.1f, Crawl = 1;
        const Vec2 over = Overshoot();
        const auto glide = [&](float place, float& speed, float missing) {
            if (std::abs(missing) > 0.5f) return SmoothDamp(place, place + missing, speed, SwingTime, seconds);
            speed = hasInertia ? speed * std::pow(deceleration, seconds) : 0;
            if (std::abs(speed) < Crawl) speed = 0;
            return place + speed * seconds + (speed == 0 ? missing : 0);
        };
        const Vec2 next{glide(at.x, m_velocity.x, over.x), glide(at.y, m_velocity.y, over.y)};
        if (next != at) MoveTo(next);
    }
    m_lastAt = m_content->At();

    const Vec2 position = NormalizedPosition();
    if (std::exchange(m_lastNotified, position) != position) onValueChanged(position);
}
