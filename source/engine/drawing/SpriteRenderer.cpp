/*
 * Paints a node's sprite and computes its bounds. Enabled and Disabled keep a shared list of the
 * active renderers, which Active hands out. Box gives the sprite's rectangle around the node's
 * pivot, and both WorldBounds and Paint carry it into the world with the node's transform.
 */
#include "engine/drawing/SpriteRenderer.h"

#include "engine/drawing/Drawing.h"
#include "engine/drawing/Texture.h"

namespace
{
std::vector<SpriteRenderer*> activeRenderers;
}

void SpriteRenderer::Describe(Description<SpriteRenderer>& is)
{
    is.Field("sprite", &SpriteRenderer::m_sprite);
    is.Field("color", &SpriteRenderer::color);
    is.Field("sorting", &SpriteRenderer::sortingLayer);
    is.Field("order", &SpriteRenderer::order);
    is.Field("grey", &SpriteRenderer::isGrey);
}
REGISTER_COMPONENT(SpriteRenderer, "sprite");

void SpriteRenderer::Enabled() { activeRenderers.push_back(this); }
// Needs an earlier Enabled, because erasing what isn't in the list is undefined.
void SpriteRenderer::Disabled() { activeRenderers.erase(std::ranges::find(activeRenderers, this)); }
const std::vector<SpriteRenderer*>& SpriteRenderer::Active() { return activeRenderers; }

Rect SpriteRenderer::Box() const
{
    // 100 sprite pixels are one unit: 200 x 100 pixels with the pivot at (0.5, 0.5) give a box
    // from (-1, -0.5) to (1, 0.5).
    const Vec2 size = m_sprite ? m_sprite->Size() / 100 : Vec2{};
    return {-GetNode().Pivot() * size, (Vec2{1, 1} - GetNode().Pivot()) * size};
}

Rect SpriteRenderer::WorldBounds() const { return GetNode().ToWorld().BoundsOf(Box()); }

std::optional<Rect> SpriteRenderer::BoundsBelow(const Node& node, Node::Which which,
                                                std::span<const SpriteRenderer* const> without)
{
    std::optional<Rect> bounds;
    for (const SpriteRenderer* sprite : node.AllBelow<SpriteRenderer>(which))
        if (std::find(without.begin(), without.end(), sprite) == without.end())
            bounds = bounds ? bounds->Around(sprite->WorldBounds()) : sprite->WorldBounds();
    return bounds;
}

void SpriteRenderer::Paint(Drawing& drawing) const
{
    const Texture* texture = m_sprite ? m_sprite->GetTexture() : nullptr;
    if (!texture) return;
    // The grey copy is a texture of its own, so its uv has to be used with it.
    const TexturePart part = isGrey ? texture->Grey(m_sprite->Uv()) : TexturePart{texture, m_sprite->Uv()};
    drawing.Picture(part.texture, GetNode().ToWorld(), Box(), part.uv, color);
    if (!isGrey) drawing.Blink(*m_sprite, GetNode().ToWorld(), Box(), color);
}
