/*
 * Collects the trail strips of one step into a single triangle list. PrepareMeshData must come
 * first, then BeginStrip before the points of each strip.
 */
#include "ui/particles/ZQUIParticleTrailRenderer.h"

#include "engine/drawing/Drawing.h"

REGISTER_COMPONENT(ZQUIParticleTrailRenderer);

void ZQUIParticleTrailRenderer::PrepareMeshData(int pointCount, int particleCount)
{
    const int points = std::min(pointCount, MostPoints);
    // Two vertices per point, and six indices per joint: 10 points of 2 particles need 20 vertices
    // and 48 indices.
    m_vertexCapacity = 2 * points;
    // Particles that were born before the trails were switched on have no points.
    m_trisCount = 6 * std::max(0, points - particleCount);
    m_vertices.clear();
    m_indices.clear();
}

void ZQUIParticleTrailRenderer::AddToStrip(Vec2 left, Vec2 right, Color color)
{
    if (m_vertices.size() >= m_vertexCapacity) return;
    // The first pair of a strip stays unjoined, or separate trails would be connected.
    const bool isJoined = m_vertices.size() > m_stripStart && m_indices.size() < m_trisCount;
    const int previous = static_cast<int>(m_vertices.size()) - 2;
    m_vertices.push_back({left, PaintColor(color), {}});
    m_vertices.push_back({right, PaintColor(color), {}});
    if (!isJoined) return;
    for (const int corner : {0, 1, 2, 2, 1, 3}) m_indices.push_back(previous + corner);
}

void ZQUIParticleTrailRenderer::Draw(Drawing& drawing)
{
    if (!m_indices.empty()) drawing.Triangles(nullptr, GetNode().ToWorld(), m_vertices, m_indices, material);
}
