#pragma once

#include "engine/drawing/ChangedTiles.h"
#include "engine/drawing/FrameShapes.h"

// The software rasteriser. The same frame gives the same bytes on every machine. It paints only what differs from
// the frame before, in tiles.
class PicturePainter final : public Painter
{
public:
    void Begin(int width, int height, Color background) override;
    void Draw(const Batch& batch) override { m_frame.Add(batch); }
    void End() override;

    int Width() const { return m_width; }
    int Height() const { return m_height; }
    // RGBA bytes, rows from the top.
    std::span<const std::uint32_t> Pixels() const
    {
        return {m_pixels.data(), static_cast<std::size_t>(m_width * m_height)};
    }
    std::span<const PixelBox> Changed() const { return m_changed; } // the parts that the last frame has painted
    bool SavePng(const std::string& file) const;

private:
    // What a tile has shown in the last frame.
    struct Tile
    {
        std::vector<const FrameShapes::Shape*> shapes; // of this frame, from the back
        std::vector<std::uint64_t> seen{0};            // their keys in the last frame; at first, no shape has this one
        std::uint64_t cover = 0;                       // the shape that hides all below it
        std::size_t groundCount = 0;                   // how many of the lowest shapes `ground` shows
        std::vector<std::uint32_t> ground;
    };

    void FindChanges();
    void PaintChanges();
    void Paint(Tile& tile, const PixelBox& place);

    int m_width = 0, m_height = 0;
    PaintColor m_background;
    std::vector<std::uint32_t> m_pixels;
    FrameShapes m_frame;
    std::vector<Tile> m_tiles;
    std::vector<std::size_t> m_changedTiles;
    ChangedTiles m_grid;
    std::vector<PixelBox> m_changed;
};
