/*
 * Plays a short animation on a copy of an icon and then calls back. Create builds the copy on the
 * target's canvas and records its base scale and local position; Update derives each frame from
 * these and the elapsed time. The icon pops for 0.1 seconds, settles until 0.18, holds until 0.28,
 * then floats up and fades until 0.88.
 */
#include "level/view/effects/ZQ_FightItemBuyAni.h"

#include "engine/base/Ease.h"
#include "engine/time/Clock.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "framework/math/ZQMath.h"

#include <stdexcept>

ZQ_FightItemBuyAni& ZQ_FightItemBuyAni::Create(const Image& sourceIcon, const Node& target, Action<> onCompleted)
{
    const Canvas* canvas = Canvas::Around(target);
    if (!canvas) throw std::logic_error("target 不在任何 Canvas 下");

    const Node& source = sourceIcon.GetNode();
    Node& icon = Node::New("FightItemBuyAni", &canvas->GetNode());
    icon.SetSize(source.Size());
    icon.SetScale(source.Scale());
    icon.SetPosition(source.Position());
    auto& image = icon.Add<Image>();
    image.SetSprite(sourceIcon.GetSprite());
    image.SetCatchesTouches(false);

    auto& animation = icon.Add<ZQ_FightItemBuyAni>();
    animation.m_OnCompleted = std::move(onCompleted);
    animation.m_BaseScale = icon.Scale().x;
    // Read after SetPosition, so the animation starts where the source icon is.
    animation.m_StartLocalPos = icon.At();
    return animation;
}

void ZQ_FightItemBuyAni::Update()
{
    constexpr float SCALE_START = 0.6f, SCALE_PEAK = 1.5f, SCALE_TARGET = 1.2f, SCALE_END = 0.8f;
    constexpr float SCALE_PEAK_DURATION = 0.1f, SCALE_SETTLE_DURATION = 0.08f, HOLD_DURATION = 0.1f;
    constexpr float FLOAT_DURATION = 0.6f, FLOAT_UP_DISTANCE = 160;
    constexpr float SettleEnd = SCALE_PEAK_DURATION + SCALE_SETTLE_DURATION, FloatStart = SettleEnd + HOLD_DURATION;

    m_Tick += Clock::Delta();
    const float popped = Eased(Ease::OutQuad, Clamp01(m_Tick / SCALE_PEAK_DURATION));
    const float settled = ZQMath::SmoothStep(SCALE_PEAK_DURATION, SettleEnd, m_Tick);
    const float floated = ZQMath::SmoothStep(FloatStart, FloatStart + FLOAT_DURATION, m_Tick);

    Node& icon = GetNode();
    // Each factor is 0 until its phase starts and 1 after it, so the nested steps take turns: at
    // 0.14 seconds `settled` is 0.5, and the scale is halfway from 1.5 to 1.2, at 1.35.
    const float scale = Lerp(Lerp(Lerp(SCALE_START, SCALE_PEAK, popped), SCALE_TARGET, settled), SCALE_END, floated);
    icon.SetScale(m_BaseScale * scale);
    icon.SetAt(m_StartLocalPos + Vec2{0, FLOAT_UP_DISTANCE * floated});
    icon.GetOrAdd<CanvasGroup>().opacity = 1 - floated;
    if (floated < 1) return;
    icon.Destroy();
    std::exchange(m_OnCompleted, {})();
}
