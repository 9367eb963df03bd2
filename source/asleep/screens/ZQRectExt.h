/*
 * Offers short calls for the layout of a node. The getters read one component of At or SizeDelta,
 * and the setters of a single coordinate pass on to ZQRectTransformExtensions.
 */
#pragma once

#include "asleep/framework/ZQRectTransformExtensions.h"

// Reads and writes one coordinate of a node's anchored position or size delta.
namespace ZQRectExt
{
inline float GetUI_X(const Node& go) { return go.At().x; }
inline float GetUI_Y(const Node& go) { return go.At().y; }
inline void SetUI_X(Node& go, float x) { ZQRectTransformExtensions::SetAnchoredX(go, x); }
inline void SetUI_Y(Node& go, float y) { ZQRectTransformExtensions::SetAnchoredY(go, y); }
inline void SetUI_Pos(Node& go, float x, float y) { go.SetAt({x, y}); }
// This is the size delta, not the size: a node stretched between its anchors can report 0 here and
// still be wide.
inline float GetUI_Width(const Node& go) { return go.SizeDelta().x; }
inline float GetUI_Height(const Node& go) { return go.SizeDelta().y; }
inline void SetUI_Width(Node& go, float width) { ZQRectTransformExtensions::SetWidth(go, width); }
inline void SetUI_Height(Node& go, float height) { ZQRectTransformExtensions::SetHeight(go, height); }
} // namespace ZQRectExt

namespace ZQUITransformExtension
{
inline void SetGlobalScale(Node& trans, Vec2 globalScale) { trans.SetWorldScale(globalScale); }
} // namespace ZQUITransformExtension
