#include "map/scene/MapRoad.h"

#include "engine/drawing/Drawing.h"

namespace
{
constexpr int StepsPerPiece = 4; // of the road's picture, so that it bends

// A point on the way from `b` to `c`, when the road comes from `a` and goes on to `d`.
Vec2 Between(Vec2 a, Vec2 b, Vec2 c, Vec2 d, float t)
{
    return (b * 2 + (c - a) * t + (a * 2 - b * 5 + c * 4 - d) * (t * t) + (b * 3 - a - c * 3 + d) * (t * t * t)) / 2;
}
} // namespace

void MapRoad::Describe(Description<MapRoad>& is)
{
    is.Field("sprite", &MapRoad::m_sprite);
    is.Field("through", &MapRoad::m_through);
}
REGISTER_COMPONENT(MapRoad);

void MapRoad::Started()
{
    if (m_sprite && m_through) Pave(Walk(m_sprite->Size().x / 100 / StepsPerPiece));
}

std::vector<Vec2> MapRoad::Bends() const
{
    std::vector<Vec2> stops;
    for (const Node* stop : m_through->Children()) stops.push_back(GetNode().ToLocal(stop->Position().xy()));

    constexpr int Parts = 32;
    std::vector<Vec2> bends;
    for (std::size_t i = 0; i + 1 < stops.size(); i++)
        for (int part = 0; part < Parts; part++)
            bends.push_back(Between(stops[i > 0 ? i - 1 : 0], stops[i], stops[i + 1],
                                    stops[std::min(i + 2, stops.size() - 1)], static_cast<float>(part) / Parts));
    if (!stops.empty()) bends.push_back(stops.back());
    return bends;
}

std::vector<Vec2> MapRoad::Walk(float step) const
{
    const std::vector<Vec2> bends = Bends();
    std::vector<Vec2> way;
    float ahead = 0; // to the next step
    for (std::size_t i = 1; i < bends.size(); i++)
    {
        const Vec2 part = bends[i] - bends[i - 1];
        const float length = part.Length();
        for (; ahead < length; ahead += step) way.push_back(bends[i - 1] + part * (ahead / length));
        ahead -= length;
    }
    return way;
}

void MapRoad::Pave(std::span<const Vec2> way)
{
    constexpr std::size_t StepsPerStretch = 16 * StepsPerPiece;
    const Texture* texture = m_sprite->GetTexture();
    if (!texture) return;
    const Rect uv = m_sprite->Uv();
    const float half = m_sprite->Size().y / 200;
    const auto edges = [&](std::size_t i) {
        const Vec2 along = way[std::min(i + 1, way.size() - 1)] - way[i > 0 ? i - 1 : 0];
        const Vec2 left = Vec2{-along.y, along.x} * (half / along.Length());
        return std::pair(way[i] + left, way[i] - left);
    };

    for (std::size_t i = 0; i + 1 < way.size(); i++)
    {
        if (i % StepsPerStretch == 0) m_stretches.push_back({{way[i], way[i]}, {}, {}});
        Stretch& stretch = m_stretches.back();
        const auto [left, right] = edges(i);
        const auto [nextLeft, nextRight] = edges(i + 1);
        const float u = uv.min.x + uv.Width() * static_cast<float>(i % StepsPerPiece) / StepsPerPiece;
        const float nextU = u + uv.Width() / StepsPerPiece;
        const int first = static_cast<int>(stretch.vertices.size());
        for (const Vertex& corner : {Vertex{left, {}, {u, uv.min.y}}, Vertex{nextLeft, {}, {nextU, uv.min.y}},
                                     Vertex{nextRight, {}, {nextU, uv.max.y}}, Vertex{right, {}, {u, uv.max.y}}})
        {
            stretch.vertices.push_back(corner);
            stretch.box = stretch.box.Around({corner.position, corner.position});
        }
        for (const int corner : {0, 1, 2, 0, 2, 3}) stretch.indices.push_back(first + corner);
    }
}

void MapRoad::Draw(Drawing& drawing)
{
    for (const Stretch& stretch : m_stretches)
        if (drawing.Shows(GetNode().ToWorld(), stretch.box))
            drawing.Triangles(m_sprite->GetTexture(), GetNode().ToWorld(), stretch.vertices, stretch.indices);
}
