#pragma once

#include "engine/drawing/Painter.h"

#include <vector>

// The parts of a picture that need new pixels, in tiles.
class ChangedTiles
{
public:
    static constexpr int Width = 64, Height = 16; // of a tile; wide ones read textures in longer rows

    void Reset(int width, int height); // none are marked
    void Mark(std::size_t tile) { m_isMarked[tile] = 1; }
    std::size_t Count() const { return m_isMarked.size(); }
    PixelBox Place(std::size_t tile) const;
    // Calls `visit(tile)` for those that a part of the picture touches.
    void ForEachIn(const PixelBox& part, const auto& visit) const
    {
        const int right = std::min(part.right, m_width), bottom = std::min(part.bottom, m_height);
        for (int row = std::max(part.top, 0) / Height; row * Height < bottom; row++)
            for (int column = std::max(part.left, 0) / Width; column * Width < right; column++)
                visit(static_cast<std::size_t>(row) * m_columns + column);
    }
    // The marked tiles as a few boxes, which don't overlap.
    void Collect(std::vector<PixelBox>& boxes) const;

private:
    int m_width = 0, m_height = 0, m_columns = 0, m_rows = 0;
    std::vector<char> m_isMarked;
};
