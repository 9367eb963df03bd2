#pragma once

#include "engine/assets/Sprite.h"
#include "engine/scene/ComponentClass.h"
#include "engine/ui/Canvas.h"

#include <span>

// Shows a picture in the world: a pan on the stove, a tree of the map.
class SpriteRenderer final : public Component
{
public:
    static void Describe(Description<SpriteRenderer>& is);

    SortingLayer sortingLayer = SortingLayer::Scene;
    int order = 0; // later ones are drawn in front; where they are equal, what stands nearer
    Color color;
    bool isGrey = false;

    const Sprite* GetSprite() const { return m_sprite; }
    void SetSprite(const Sprite* sprite) { m_sprite = sprite; }
    Rect Box() const; // of its picture, in the node's own measure
    Rect WorldBounds() const;
    // Around all pictures on a node and below, but for some; none where there aren't any.
    static std::optional<Rect> BoundsBelow(const Node& node, Node::Which which = Node::Which::Active,
                                           std::span<const SpriteRenderer* const> without = {});

    void Paint(Drawing& drawing) const;

    void Enabled() override;
    void Disabled() override;
    static const std::vector<SpriteRenderer*>& Active(); // in the order in which they appeared

private:
    const Sprite* m_sprite = nullptr;
};
