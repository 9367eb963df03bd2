#pragma once

#include "engine/scene/Node.h"

class Image;

// Reads and writes single layout values of a node. Setters return the node, so calls can be nested.
namespace ZQRectTransformExtensions
{
Node& SetAnchoredX(Node& rt, float x);
Node& SetAnchoredY(Node& rt, float y);
Node& SetAnchorMin(Node& rt, float x, float y);
Node& SetAnchorMax(Node& rt, float x, float y);

// The setters write the size delta; the getters return the resulting size, which differs for a stretched node.
Node& SetSize(Node& rt, float width, float height);
inline Node& SetWidth(Node& rt, float width) { return SetSize(rt, width, rt.SizeDelta().y); }
inline Node& SetHeight(Node& rt, float height) { return SetSize(rt, rt.SizeDelta().x, height); }
inline float GetWidth(const Node& rt) { return rt.Size().x; }
inline float GetHeight(const Node& rt) { return rt.Size().y; }

// `min` is the lower left corner's offset from the minimum anchor, `max` the upper right one's from the maximum anchor.
Rect Offsets(const Node& rt);
Node& SetOffsets(Node& rt, const Rect& offsets);

// The inset of one edge from its anchor. The other edges stay.
Node& SetAnchoredTop(Node& rt, float value);
Node& SetAnchoredBottom(Node& rt, float value);
Node& SetAnchoredLeft(Node& rt, float value);
Node& SetAnchoredRight(Node& rt, float value);
inline Node& SetLeft(Node& rt, float left) { return SetAnchoredLeft(rt, left); }
inline Node& SetRight(Node& rt, float right) { return SetAnchoredRight(rt, right); }
// Despite its name this writes the offset of the TOP edge; SetAnchoredBottom moves the bottom one.
inline Node& SetBottom(Node& rt, float bottom) { return SetAnchoredTop(rt, -bottom); }

// The offsets of the left and the top edge. Setting one moves the node and keeps its size.
inline float GetX(const Node& rt) { return Offsets(rt).min.x; }
inline float GetY(const Node& rt) { return Offsets(rt).max.y; }
inline Node& SetX(Node& rt, float x) { return SetAnchoredX(rt, rt.At().x + x - GetX(rt)); }
inline Node& SetY(Node& rt, float y) { return SetAnchoredY(rt, rt.At().y + y - GetY(rt)); }
inline Node& SetTop(Node& rt, float top) { return SetY(rt, top); }

// For a world position. The left and bottom edges are inside, the right and top ones outside.
inline bool IsPositionInRect(const Node& rt, Vec2 position) { return rt.Box().Contains(rt.ToLocal(position)); }

// Sets the size delta to the sprite's size in pixels; does nothing without a sprite.
void UpdateImageSpriteSize(Image& image);
} // namespace ZQRectTransformExtensions
