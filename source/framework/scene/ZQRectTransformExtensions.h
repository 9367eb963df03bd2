#pragma once

#include "engine/scene/Node.h"

// One number of a node's box at a time.
namespace ZQRectTransformExtensions
{
inline void SetAnchoredX(Node& rt, float x) { rt.SetAt({x, rt.At().y}); }
inline void SetAnchoredY(Node& rt, float y) { rt.SetAt({rt.At().x, y}); }
inline void SetAnchorMin(Node& rt, float x, float y) { rt.SetAnchors({{x, y}, rt.GetAnchors().max}); }
inline void SetAnchorMax(Node& rt, float x, float y) { rt.SetAnchors({rt.GetAnchors().min, {x, y}}); }
inline void SetSize(Node& rt, float width, float height) { rt.SetSizeDelta({width, height}); }
inline void SetWidth(Node& rt, float width) { rt.SetSizeDelta({width, rt.SizeDelta().y}); }
inline void SetHeight(Node& rt, float height) { rt.SetSizeDelta({rt.SizeDelta().x, height}); }

// How far the lower left corner lies from the first anchor, and the upper right one from the second.
inline Rect Offsets(const Node& rt)
{
    return {rt.At() - rt.SizeDelta() * rt.Pivot(), rt.At() + rt.SizeDelta() * (Vec2{1, 1} - rt.Pivot())};
}
inline void SetOffsets(Node& rt, const Rect& offsets)
{
    rt.SetSizeDelta(offsets.Size());
    rt.SetAt(offsets.min + offsets.Size() * rt.Pivot());
}

// How far a side keeps away from its anchor, inwards. The other sides stay.
inline void SetAnchoredTop(Node& rt, float value) { SetOffsets(rt, {Offsets(rt).min, {Offsets(rt).max.x, -value}}); }
inline void SetAnchoredBottom(Node& rt, float value) { SetOffsets(rt, {{Offsets(rt).min.x, value}, Offsets(rt).max}); }
inline void SetAnchoredLeft(Node& rt, float value) { SetOffsets(rt, {{value, Offsets(rt).min.y}, Offsets(rt).max}); }
inline void SetAnchoredRight(Node& rt, float value) { SetOffsets(rt, {Offsets(rt).min, {-value, Offsets(rt).max.y}}); }

// Where the left and the upper side are. The box moves and keeps its size.
inline float GetX(const Node& rt) { return Offsets(rt).min.x; }
inline float GetY(const Node& rt) { return Offsets(rt).max.y; }
inline void SetX(Node& rt, float x) { SetAnchoredX(rt, rt.At().x + x - GetX(rt)); }
inline void SetY(Node& rt, float y) { SetAnchoredY(rt, rt.At().y + y - GetY(rt)); }

inline bool IsPositionInRect(const Node& rt, Vec2 position) { return rt.Box().Contains(rt.ToLocal(position)); }
} // namespace ZQRectTransformExtensions
