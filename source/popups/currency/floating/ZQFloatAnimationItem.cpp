/*
 * Fills in a prop's count and plays the item's short life, from growing out of nothing to
 * destroying its node. SetItemSize must precede FloatAway, which reads the scale when it builds
 * the tween.
 */
#include "popups/currency/floating/ZQFloatAnimationItem.h"

#include "engine/animation/Tween.h"
#include "engine/ui/Text.h"

REGISTER_COMPONENT(ZQFloatAnimationItem);

void ZQFloatAnimationItem::UpdatePropsItem(Props::Item propsID, int count)
{
    UpdatePropItem(propsID, count);
    if (!IsPropsReward() || !m_propsCountText) return; // unlimited energy is shown as a currency
    m_propsCountText->SetText("+" + (IsTimePros() ? GetTimeString(count) : std::to_string(count)));
    SetPropsVisiable();
}

void ZQFloatAnimationItem::SetItemSize(Vec2 size)
{
    constexpr float IconSize = 100;
    // A size of 80 gives a scale of 0.8, which FloatAway overshoots to 0.9.
    itemScale = size / IconSize;
}

// Lasts 0.25 + 0.1 + 0.4 + 0.4 = 1.15 seconds.
void ZQFloatAnimationItem::FloatAway()
{
    constexpr Vec2 Overshoot{0.1f, 0.1f}, Rise{0, 50};
    Node& node = GetNode();
    node.SetScale(0);
    Tween(*this)
        .Then(ScaleTo(node, itemScale + Overshoot), 0.25f, Ease::InQuad)
        .Then(ScaleTo(node, itemScale), 0.1f, Ease::InQuad)
        .Then(SlideTo(node, node.At() + Rise), 0.4f, Ease::InQuad)
        .Then(FadeTo(node, 0), 0.4f)
        .OnEnd([&node] { node.Destroy(); });
}
