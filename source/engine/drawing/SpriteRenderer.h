#pragma once

#include "engine/assets/Sprite.h"
#include "engine/scene/ComponentClass.h"
#include "engine/ui/Canvas.h"

#include <span>

// Draws a sprite in the world: a pan on the stove, a tree on the map.
class SpriteRenderer final : public Component
{
public:
    static void Describe(Description<SpriteRenderer>& is);

    SortingLayer sortingLayer = SortingLayer::Scene;
    int order = 0; // higher ones are drawn in front; ties are sorted by depth
    Color color;
    bool isGrey = false;

    const Sprite* GetSprite() const { return m_sprite; }
    void SetSprite(const Sprite* sprite) { m_sprite = sprite; }
    Rect Box() const; // of its sprite, in the node's local space
    Rect WorldBounds() const;
    // The bounds of the sprites on a node and below it, with exceptions; none when there are no sprites.
    static std::optional<Rect> BoundsBelow(const Node& node, Node::Which which = Node::Which::Active,
                                           std::span<const SpriteRenderer* const> without = {});

    void Paint(Drawing& drawing) const;

    void Enabled() override;
    void Disabled() override;
    static const std::vector<SpriteRenderer*>& Active(); // in the order of their activation

private:
    const Sprite* m_sprite = nullptr;
};
