#pragma once

#include "engine/drawing/ChangedTiles.h"
#include "engine/drawing/FrameShapes.h"

// The software rasteriser. The same frame gives the same bytes on every machine. It paints only what differs from the frame before.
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
    void FindChanges();
    void Paint(const PixelBox& part);

    int m_width = 0, m_height = 0;
    bool m_isBlank = true;
    PaintColor m_background, m_lastBackground;
    std::vector<std::uint32_t> m_pixels; // with a few spare pixels at the end, for vector writes
    FrameShapes m_frame, m_lastFrame;
    ChangedTiles m_tiles;
    std::vector<PixelBox> m_changed;
};
