/*
 * Splits each batch into shapes of up to six indices and gives each a key hashed from what its
 * pixels depend on, plus the pixel box it covers. Add copies the batch's vertices, indices and
 * settings into vectors shared by the frame, and a shape refers to them by position. BatchOf turns
 * such a shape back into a batch that can be drawn alone.
 */
#include "engine/drawing/FrameShapes.h"

#include "engine/drawing/Texture.h"

namespace
{
// Mixes a few words into a key. Two shapes that differ have the same one about never.
class Key
{
public:
    void Add(const auto& value)
    {
        // The value is hashed as raw 32-bit words, so a size that isn't a multiple of four must
        // not compile.
        static_assert(sizeof value % sizeof(std::uint32_t) == 0);
        std::array<std::uint32_t, sizeof value / sizeof(std::uint32_t)> words;
        std::memcpy(words.data(), &value, sizeof value);
        for (const std::uint32_t word : words)
        {
            m_key = (m_key ^ word) * 0x9e3779b97f4a7c15;
            m_key ^= m_key >> 29;
        }
    }
    std::uint64_t Value() const { return m_key; }

private:
    std::uint64_t m_key = 1;
};
} // namespace

void FrameShapes::Clear()
{
    m_batches.clear();
    m_vertices.clear();
    m_indices.clear();
    m_shapes.clear();
}

// A shape is two triangles, which mostly form a rectangle.
void FrameShapes::Add(const Batch& batch)
{
    constexpr std::size_t TwoTriangles = 6;
    constexpr Vec2 Rounding{1, 1};
    // What the whole batch shares is hashed once; each shape then continues from a copy.
    Key whole;
    if (batch.texture) whole.Add(std::array{batch.texture->Id(), batch.texture->Version()});
    whole.Add(std::array{static_cast<float>(batch.blend), batch.clip.min.x, batch.clip.min.y, batch.clip.max.x,
                         batch.clip.max.y});

    const int firstVertex = static_cast<int>(m_vertices.size());
    for (std::size_t first = 0; first < batch.indices.size(); first += TwoTriangles)
    {
        // The last shape may be shorter: nine indices give shapes of six and three.
        const auto indices = batch.indices.subspan(first, std::min(TwoTriangles, batch.indices.size() - first));
        Key key = whole;
        Rect bounds{batch.vertices[indices[0]].position, batch.vertices[indices[0]].position};
        for (const int index : indices)
        {
            const Vertex& vertex = batch.vertices[index];
            key.Add(vertex);
            bounds = bounds.Around({vertex.position, vertex.position});
        }
        // One pixel is added on each side before clipping; a shape that lies outside the clip is
        // dropped.
        const PixelBox box(Rect{bounds.min - Rounding, bounds.max + Rounding}.Common(batch.clip));
        if (box.IsEmpty()) continue;
        // The batch's own entry is pushed after the loop, so the current size is already its
        // index.
        m_shapes.push_back({box, key.Value(), static_cast<std::uint32_t>(m_batches.size()),
                            static_cast<std::uint32_t>(m_indices.size()), static_cast<std::uint32_t>(indices.size())});
        for (const int index : indices) m_indices.push_back(firstVertex + index);
    }
    m_batches.push_back({batch.texture, batch.blend, batch.clip});
    m_vertices.insert(m_vertices.end(), batch.vertices.begin(), batch.vertices.end());
}

// The indices returned are a view into m_indices, valid until the next Add or Clear.
Batch FrameShapes::BatchOf(const Shape& shape) const
{
    const Part& batch = m_batches[shape.batch];
    return {batch.texture, batch.blend, batch.clip, m_vertices,
            std::span(m_indices).subspan(shape.firstIndex, shape.indexCount)};
}
