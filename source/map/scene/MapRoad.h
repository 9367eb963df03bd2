#pragma once

#include "engine/assets/Sprite.h"
#include "engine/drawing/Painter.h"
#include "engine/scene/ComponentClass.h"

// The road of a map: a spline through the children of a node, so that a new level gets its road by itself. It is drawn on
// its node's canvas as a strip that repeats one sprite.
class MapRoad final : public Component
{
public:
    static void Describe(Description<MapRoad>& is);

    void Started() override;
    void Draw(Drawing& drawing) override;

private:
    // Points along the spline at equal distances.
    std::vector<Vec2> Resample(float step) const;
    std::vector<Vec2> SampleSpline() const;
    void BuildMesh(std::span<const Vec2> path);

    const Sprite* m_sprite = nullptr;
    Ref<Node> m_through;

    // A part of the mesh that is culled as a whole.
    struct Chunk
    {
        Rect box;
        std::vector<Vertex> vertices;
        std::vector<int> indices;
    };
    std::vector<Chunk> m_chunks;
};
