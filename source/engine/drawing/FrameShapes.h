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

    // Calls `mark(bounds)` for each shape that only one of the two frames has at its place in the order.
    static void Compare(const FrameShapes& before, const FrameShapes& now, const auto& mark)
    {
        std::span<const Shape> a = before.m_shapes, b = now.m_shapes;
        while (!a.empty() || !b.empty())
        {
            const auto [skippedA, skippedB] = ToNextPair(a, b);
            for (const Shape& shape : a.first(skippedA)) mark(shape.bounds);
            for (const Shape& shape : b.first(skippedB)) mark(shape.bounds);
            a = a.subspan(skippedA);
            b = b.subspan(skippedB);
            while (!a.empty() && !b.empty() && a.front().key == b.front().key) a = a.subspan(1), b = b.subspan(1);
        }
    }

private:
    struct Part
    {
        const Texture* texture;
        Blend blend;
        Rect clip;
    };
    // How many shapes of each to pass over until both go on alike.
    static std::pair<std::size_t, std::size_t> ToNextPair(std::span<const Shape> a, std::span<const Shape> b);

    std::vector<Part> m_batches;
    std::vector<Vertex> m_vertices;
    std::vector<int> m_indices;
    std::vector<Shape> m_shapes;
};
