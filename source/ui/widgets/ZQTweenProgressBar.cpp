/*
 * Makes the bar's width a share of this node's width, directly or by a tween. Apart from that,
 * LateUpdate measures the width that the bar really has and reports it, so a listener also follows
 * the tween.
 */
#include "ui/widgets/ZQTweenProgressBar.h"

#include "engine/animation/Tween.h"

void ZQTweenProgressBar::Describe(Description<ZQTweenProgressBar>& is)
{
    is.Field("bar", &ZQTweenProgressBar::m_BarImage);
}
REGISTER_COMPONENT(ZQTweenProgressBar);

Node* ZQTweenProgressBar::Bar()
{
    if (!m_BarImage) m_BarImage = GetNode().Get<Image>();
    return m_BarImage ? &m_BarImage->GetNode() : nullptr;
}

void ZQTweenProgressBar::SetPercent(float percent)
{
    m_percent = percent;
    if (Node* bar = Bar()) bar->SetSizeDelta({WidthAt(percent), bar->SizeDelta().y});
}

void ZQTweenProgressBar::SetPercentWithDuration(float percent, float duration, Action<> complete, Ease ease)
{
    m_percent = percent;
    m_animationCompleteCallback = std::move(complete);
    Node* bar = Bar();
    if (!bar) return;
    // The callback is read from the member when the tween ends, not captured now.
    Tween(*this).Then(ResizeTo(*bar, {WidthAt(percent), bar->Size().y}), duration, ease).OnEnd([this] {
        m_animationCompleteCallback();
    });
}

void ZQTweenProgressBar::LateUpdate()
{
    const Node* bar = OnPercentChangedDelegate ? Bar() : nullptr;
    // A node without width would mean a division by zero. A bar of 50 in a node of 200 reports 25.
    if (bar && GetNode().Size().x > 0) OnPercentChangedDelegate(bar->Size().x / GetNode().Size().x * 100);
}
