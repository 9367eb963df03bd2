/*
 * Changes one part of a node's layout and keeps the rest, by reading the current values and
 * writing them back. The edge setters go through Offsets and SetOffsets, which convert between
 * position plus size delta and the two corners.
 */
#include "asleep/framework/ZQRectTransformExtensions.h"

#include "engine/assets/Sprite.h"
#include "engine/ui/Image.h"

namespace ZQRectTransformExtensions
{
Node& SetAnchoredX(Node& rt, float x)
{
    rt.SetAt({x, rt.At().y});
    return rt;
}

Node& SetAnchoredY(Node& rt, float y)
{
    rt.SetAt({rt.At().x, y});
    return rt;
}

Node& SetAnchorMin(Node& rt, float x, float y)
{
    rt.SetAnchors({{x, y}, rt.GetAnchors().max});
    return rt;
}

Node& SetAnchorMax(Node& rt, float x, float y)
{
    rt.SetAnchors({rt.GetAnchors().min, {x, y}});
    return rt;
}

Node& SetSize(Node& rt, float width, float height)
{
    rt.SetSizeDelta({width, height});
    return rt;
}

Rect Offsets(const Node& rt)
{
    // At (10, 0) with size delta (100, 40) and pivot (0.5, 0.5), min is (-40, -20) and max is (60,
    // 20).
    return {rt.At() - rt.SizeDelta() * rt.Pivot(), rt.At() + rt.SizeDelta() * (Vec2{1, 1} - rt.Pivot())};
}

Node& SetOffsets(Node& rt, const Rect& offsets)
{
    rt.SetSizeDelta(offsets.Size());
    // Undoes Offsets: -40 + 100 * 0.5 is 10 again.
    rt.SetAt(offsets.min + offsets.Size() * rt.Pivot());
    return rt;
}

// Top and right insets are negated, so a positive value moves the edge inwards.
Node& SetAnchoredTop(Node& rt, float value) { return SetOffsets(rt, {Offsets(rt).min, {Offsets(rt).max.x, -value}}); }
Node& SetAnchoredBottom(Node& rt, float value) { return SetOffsets(rt, {{Offsets(rt).min.x, value}, Offsets(rt).max}); }
Node& SetAnchoredLeft(Node& rt, float value) { return SetOffsets(rt, {{value, Offsets(rt).min.y}, Offsets(rt).max}); }
Node& SetAnchoredRight(Node& rt, float value) { return SetOffsets(rt, {Offsets(rt).min, {-value, Offsets(rt).max.y}}); }

void UpdateImageSpriteSize(Image& image)
{
    if (const Sprite* sprite = image.GetSprite()) image.GetNode().SetSizeDelta(sprite->Size());
}
} // namespace ZQRectTransformExtensions
