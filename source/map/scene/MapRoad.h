#pragma once

#include "engine/assets/Sprite.h"
#include "engine/drawing/Painter.h"
#include "engine/scene/ComponentClass.h"

// The road of a map. It runs in soft curves through everything that lies in a node, one after the other: who adds a level
// there gets the road to it. It is drawn on its node's canvas, with one picture of a short piece repeated all the way.
class MapRoad final : public Component
{
public:
    static void Describe(Description<MapRoad>& is);

    void Started() override;
    void Draw(Drawing& drawing) override;

private:
    // Where the road is after each few steps of the same length.
    std::vector<Vec2> Walk(float step) const;
    std::vector<Vec2> Bends() const;
    void Pave(std::span<const Vec2> way);

    const Sprite* m_sprite = nullptr;
    Ref<Node> m_through;

    struct Stretch
    {
        Rect box;
        std::vector<Vertex> vertices;
        std::vector<int> indices;
    };
    std::vector<Stretch> m_stretches;
};
