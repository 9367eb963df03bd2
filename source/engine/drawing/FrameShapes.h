#pragma once

#include "engine/drawing/Painter.h"

#include <cstdint>

// What a frame is made of, shape by shape. Where two frames have the same shapes, they have the same pixels.
class FrameShapes
{
public:
    struct Shape
    {
        PixelBox bounds;
        std::uint64_t key; // of all that makes its pixels
        std::uint32_t batch, firstIndex, indexCount;
    };

    void Clear();
    void Add(const Batch& batch);

    std::span<const Shape> Shapes() const { return m_shapes; }
    Batch BatchOf(const Shape& shape) const; // that shape alone

private:
    struct Part
    {
        const Texture* texture;
        Blend blend;
        Rect clip;
    };

    std::vector<Part> m_batches;
    std::vector<Vertex> m_vertices;
    std::vector<int> m_indices;
    std::vector<Shape> m_shapes;
};
