/*
 * Hit-tests areas in the world. Enabled areas keep themselves in one list, which At searches for
 * those that the camera sees and the point touches; the nearest by sprite order and depth wins.
 */
#include "engine/input/TouchArea.h"

#include "engine/drawing/Camera.h"
#include "engine/drawing/SpriteRenderer.h"

#include <tuple>

namespace
{
std::vector<TouchArea*> active;

// The sort key for hits: a sprite's order, then depth.
auto Nearness(const TouchArea& area)
{
    const SpriteRenderer* picture = area.GetNode().Get<SpriteRenderer>();
    // Compared from left to right, so depth only decides between equal layers and orders. An area
    // without a sprite counts as layer 0, order 0; a smaller z is nearer.
    return std::tuple(picture ? static_cast<int>(picture->sortingLayer) : 0, picture ? picture->order : 0,
                      -area.GetNode().Position().z);
}
} // namespace

void TouchArea::Describe(Description<TouchArea>& is)
{
    is.Field("size", &TouchArea::size);
    is.Field("offset", &TouchArea::offset);
    is.Field("round", &TouchArea::isRound);
}
REGISTER_COMPONENT(TouchArea);

void TouchArea::Enabled() { active.push_back(this); }
void TouchArea::Disabled() { std::erase(active, this); }

Rect TouchArea::Box() const
{
    // An explicit size is centred on the offset and ignores the sprite.
    if (size != Vec2{}) return Rect::FromCenter(offset, size);
    const SpriteRenderer* picture = GetNode().Get<SpriteRenderer>();
    const Rect box = picture ? picture->Box() : Rect{};
    return {box.min + offset, box.max + offset};
}

bool TouchArea::IsTouched(Vec2 point) const
{
    if (GetNode().HasShrunkAway()) return false;
    const Rect box = Box();
    const Vec2 local = GetNode().ToLocal(point);
    if (!isRound) return box.Contains(local);
    const Vec2 out = local - box.Center();
    const Vec2 radius = box.Size() / 2;
    // An ellipse that fills the box: with radii 2 and 1, the point (1, 0.5) gives 0.25 + 0.25 and
    // hits, while the corner (2, 1) gives 2 and misses. The test for an empty box comes first, as
    // it keeps the radii from being zero in the division.
    return !box.IsEmpty() && Vec2{out.x / radius.x, out.y / radius.y}.LengthSquared() <= 1;
}

TouchArea* TouchArea::At(const Camera& camera, Vec2 point)
{
    TouchArea* nearest = nullptr;
    // On a tie the area enabled later wins, because of the >=.
    for (TouchArea* area : active)
        if (camera.Sees(area->GetNode().GetLayer()) && area->IsTouched(point))
            if (!nearest || Nearness(*area) >= Nearness(*nearest)) nearest = area;
    return nearest;
}
