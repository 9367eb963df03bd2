/*
 * Changes the drawing state for opacity and clipping, and decides whether touches get in.
 */
#include "engine/ui/CanvasGroup.h"

#include "engine/drawing/Drawing.h"

void CanvasGroup::Describe(Description<CanvasGroup>& is)
{
    is.Field("opacity", &CanvasGroup::opacity);
    is.Field("touch", &CanvasGroup::catchesTouches);
}
REGISTER_COMPONENT(CanvasGroup);

// Multiplies, so an opacity of 0.5 already in the state becomes 0.25 under another 0.5.
void CanvasGroup::Draw(Drawing& drawing) { drawing.state.opacity *= Clamp01(opacity); }

void RectMask::Describe(Description<RectMask>& is) { is.Field("cut", &RectMask::leftAndRight); }
REGISTER_COMPONENT(RectMask);

// Drawing and touches share this rectangle, so both end at the same edges.
Rect RectMask::Opening() const
{
    Rect box = GetNode().Box();
    box.min.x += leftAndRight.x;
    box.max.x -= leftAndRight.y;
    return box;
}

void RectMask::Draw(Drawing& drawing) { drawing.ClipTo(GetNode().ToWorld(), Opening()); }
bool RectMask::LetsTouchIn(Vec2 point) const { return Opening().Contains(GetNode().ToLocal(point)); }
