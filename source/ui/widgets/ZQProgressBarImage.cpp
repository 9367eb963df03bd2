/*
 * Turns a percentage into a size in pixels along one axis. SetPercent either applies it at once or
 * raises a flag, on which Update moves the image by a constant step per frame until Finish clears
 * the flag and calls back.
 */
#include "ui/widgets/ZQProgressBarImage.h"

#include "engine/time/Clock.h"

void ZQProgressBarImage::Describe(Description<ZQProgressBarImage>& is)
{
    is.Field("min", &ZQProgressBarImage::Min);
    is.Field("max", &ZQProgressBarImage::Max);
    is.Field("horizontal", &ZQProgressBarImage::Horizontal);
    is.Field("bar", &ZQProgressBarImage::m_BarImage);
}
REGISTER_COMPONENT(ZQProgressBarImage);

Image* ZQProgressBarImage::BarImage()
{
    if (!m_BarImage) m_BarImage = GetNode().Get<Image>();
    return m_BarImage;
}

float ZQProgressBarImage::SizeOf(const Image& bar) const
{
    const Vec2 size = bar.GetNode().Size();
    return Horizontal ? size.x : size.y;
}

void ZQProgressBarImage::SetSizeOf(Image& bar, float size) const
{
    const Vec2 before = bar.GetNode().Size();
    bar.GetNode().SetSize(Horizontal ? Vec2{size, before.y} : Vec2{before.x, size});
}

void ZQProgressBarImage::SetPercent(float percent, const Growth& growth)
{
    m_percent = percent;
    m_animationSpeed = growth.speed;
    m_animationCompleteCallback = growth.complete;
    // With Min 10 and Max 110, 50 % gives 60 pixels. Nothing clamps the percentage.
    m_ProgressTarget = TargetFor(percent);
    m_UpdateProgress = !growth.atOnce;
    if (!growth.atOnce) return;
    m_animationStep = -1;
    if (Image* bar = BarImage()) SetSizeOf(*bar, m_ProgressTarget);
}

void ZQProgressBarImage::Update()
{
    Image* bar = m_UpdateProgress ? BarImage() : nullptr;
    if (!bar) return;
    const float size = SizeOf(*bar);
    const float distance = m_ProgressTarget - size;
    // A bar that is already in place still gets its callback.
    if (distance == 0) return Finish();

    constexpr float SmallestStep = 0.01f;
    // Worked out once per run: 60 pixels at speed 1 and 60 frames per second give 1 pixel per
    // frame.
    if (m_animationStep < 0)
        m_animationStep = std::max(SmallestStep, std::abs(distance) * Clock::Delta() * m_animationSpeed);
    // The last stretch, of a step or less, is set exactly, so the bar can't overshoot.
    if (std::abs(distance) > m_animationStep) return SetSizeOf(*bar, size + std::copysign(m_animationStep, distance));
    SetSizeOf(*bar, m_ProgressTarget);
    Finish();
}

void ZQProgressBarImage::Finish()
{
    m_UpdateProgress = false;
    m_animationStep = -1;
    // The member is emptied before the call, so the callback can start another animation with its
    // own callback.
    std::exchange(m_animationCompleteCallback, {})();
}
