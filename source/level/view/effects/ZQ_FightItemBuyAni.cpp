#include "level/view/effects/ZQ_FightItemBuyAni.h"

#include "engine/animation/Tween.h"
#include "engine/ui/Canvas.h"
#include "framework/core/ZQDebug.h"

Node* ZQ_FightItemBuyAni::Create(const Image& sourceIcon, const Node& target, Action<> onCompleted)
{
    constexpr float Start = 0.6f, Peak = 1.5f, Settled = 1.2f, End = 0.8f;
    constexpr float PeakSeconds = 0.1f, SettleSeconds = 0.08f, HoldSeconds = 0.1f, FloatSeconds = 0.6f;
    constexpr Vec2 FloatUp{0, 160};
    const Canvas* canvas = Canvas::Around(target);
    if (!canvas) ZQDebug::LogError("target 不在任何 Canvas 下");
    if (!canvas) return nullptr;

    const Node& source = sourceIcon.GetNode();
    Node& icon = Node::New("FightItemBuyAni", &canvas->GetNode());
    icon.SetSize(source.Size());
    icon.SetPosition(source.Position());
    auto& image = icon.Add<Image>();
    image.SetSprite(sourceIcon.GetSprite());
    image.SetCatchesTouches(false);

    const Vec2 scale = source.Scale();
    icon.SetScale(scale * Start);
    Tween(icon)
        .Then(ScaleTo(icon, scale * Peak), PeakSeconds)
        .Then(ScaleTo(icon, scale * Settled), SettleSeconds, Ease::InOutQuad)
        .Wait(HoldSeconds)
        .Then(ScaleTo(icon, scale * End), FloatSeconds, Ease::InOutQuad)
        .With(SlideTo(icon, icon.At() + FloatUp), FloatSeconds, Ease::InOutQuad)
        .With(ColorTo(icon, Color{}.WithAlpha(0)), FloatSeconds, Ease::InOutQuad)
        .OnEnd([&icon, onCompleted] {
            icon.Destroy();
            onCompleted();
        });
    return &icon;
}
