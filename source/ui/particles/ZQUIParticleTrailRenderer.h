#pragma once

#include "engine/drawing/Painter.h"
#include "engine/ui/Graphic.h"

#include <vector>

// Draws all trails of the ZQUIParticle above it as one mesh, which the particles fill in each step.
class ZQUIParticleTrailRenderer final : public Graphic
{
public:
    static constexpr int MostPoints = 1024; // in one step; the strips beyond are cut off

    ZQUIParticleTrailRenderer() { m_catchesTouches = false; }

    Blend material = Blend::Normal;

    // Starts a step's mesh, for so many trail points of so many particles.
    void PrepareMeshData(int pointCount, int particleCount);
    void BeginStrip() { m_stripStart = m_vertices.size(); }
    void AddToStrip(Vec2 left, Vec2 right, Color color);
    void Clear() { PrepareMeshData(0, 0); }

    void Draw(Drawing& drawing) override;

private:
    std::vector<Vertex> m_vertices;
    std::vector<int> m_indices;
    std::size_t m_stripStart = 0, m_vertexCapacity = 0, m_trisCount = 0;
};
