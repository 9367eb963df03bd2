/*
 * Builds a textured strip once, when the component starts, and draws it from then on. The children
 * of the given node become stops of a spline, which is sampled densely and then walked at equal
 * distances, so that the sprite isn't stretched where stops lie far apart. Each step of that path
 * becomes a quad, and runs of quads form chunks that drawing can skip when they are out of view.
 * All points are local to the road's node, and stops that move later don't change the mesh.
 */
#include "map/scene/MapRoad.h"

#include "engine/drawing/Drawing.h"

namespace
{
constexpr int StepsPerSprite = 4; // quads per repeat of the sprite, so that it can bend

// The point at `t` between `b` and `c`; `a` and `d` are their neighbours.
Vec2 CatmullRom(Vec2 a, Vec2 b, Vec2 c, Vec2 d, float t)
{
    // Passes through the stops themselves: t = 0 gives `b` and t = 1 gives `c`.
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
    // A sprite 200 wide gives a step of 200 / 100 / 4 = 0.5. The step must be above 0, or Resample
    // wouldn't advance.
    if (m_sprite && m_through) BuildMesh(Resample(m_sprite->Size().x / 100 / StepsPerSprite));
}

std::vector<Vec2> MapRoad::SampleSpline() const
{
    std::vector<Vec2> stops;
    for (const Node* stop : m_through->Children()) stops.push_back(GetNode().ToLocal(stop->Position().xy()));

    constexpr int Parts = 32;
    std::vector<Vec2> samples;
    // At the ends the outermost stop stands in for its missing neighbour. Each stretch leaves out
    // its end, which the next one begins with, so only the last stop is added afterwards: 3 stops
    // give 2 * 32 + 1 = 65 samples.
    for (std::size_t i = 0; i + 1 < stops.size(); i++)
        for (int part = 0; part < Parts; part++)
            samples.push_back(CatmullRom(stops[i > 0 ? i - 1 : 0], stops[i], stops[i + 1],
                                         stops[std::min(i + 2, stops.size() - 1)], static_cast<float>(part) / Parts));
    if (!stops.empty()) samples.push_back(stops.back());
    return samples;
}

std::vector<Vec2> MapRoad::Resample(float step) const
{
    const std::vector<Vec2> samples = SampleSpline();
    std::vector<Vec2> path;
    // Carried over from one part to the next, which keeps the spacing even across samples. With a
    // step of 0.5 and a part of 0.7, points fall at 0 and 0.5, and the next one lies 1.0 - 0.7 =
    // 0.3 into the following part. Parts of no length add no point and aren't divided by.
    float ahead = 0; // distance to the next point
    for (std::size_t i = 1; i < samples.size(); i++)
    {
        const Vec2 part = samples[i] - samples[i - 1];
        const float length = part.Length();
        for (; ahead < length; ahead += step) path.push_back(samples[i - 1] + part * (ahead / length));
        ahead -= length;
    }
    return path;
}

void MapRoad::BuildMesh(std::span<const Vec2> path)
{
    constexpr std::size_t StepsPerChunk = 16 * StepsPerSprite;
    const Texture* texture = m_sprite->GetTexture();
    if (!texture) return;
    const Rect uv = m_sprite->Uv();
    const float half = m_sprite->Size().y / 200;
    // The two border points at a path point, set across the direction between its neighbours.
    // Adjoining quads ask for the same index and so share an edge, which leaves no gap in bends.
    const auto edges = [&](std::size_t i) {
        const Vec2 along = path[std::min(i + 1, path.size() - 1)] - path[i > 0 ? i - 1 : 0];
        const Vec2 left = Vec2{-along.y, along.x} * (half / along.Length());
        return std::pair(path[i] + left, path[i] - left);
    };

    for (std::size_t i = 0; i + 1 < path.size(); i++)
    {
        // The box starts at a point of the path; an empty one would stretch to the node's origin.
        // Index 0 opens the first chunk, so back() below has something to return.
        if (i % StepsPerChunk == 0) m_chunks.push_back({{path[i], path[i]}, {}, {}});
        Chunk& chunk = m_chunks.back();
        const auto [left, right] = edges(i);
        const auto [nextLeft, nextRight] = edges(i + 1);
        // Repeats the sprite by hand within its own part of the texture: quad 5 covers the range
        // from 1/4 to 2/4 of its width.
        const float u = uv.min.x + uv.Width() * static_cast<float>(i % StepsPerSprite) / StepsPerSprite;
        const float nextU = u + uv.Width() / StepsPerSprite;
        const int first = static_cast<int>(chunk.vertices.size());
        for (const Vertex& corner : {Vertex{left, {}, {u, uv.min.y}}, Vertex{nextLeft, {}, {nextU, uv.min.y}},
                                     Vertex{nextRight, {}, {nextU, uv.max.y}}, Vertex{right, {}, {u, uv.max.y}}})
        {
            chunk.vertices.push_back(corner);
            chunk.box = chunk.box.Around({corner.position, corner.position});
        }
        // Two triangles per quad, counted from the chunk's own first vertex, as each chunk is
        // drawn with its own vertex list.
        for (const int corner : {0, 1, 2, 0, 2, 3}) chunk.indices.push_back(first + corner);
    }
}

void MapRoad::Draw(Drawing& drawing)
{
    for (const Chunk& chunk : m_chunks)
        if (drawing.Shows(GetNode().ToWorld(), chunk.box))
            drawing.Triangles(m_sprite->GetTexture(), GetNode().ToWorld(), chunk.vertices, chunk.indices);
}
