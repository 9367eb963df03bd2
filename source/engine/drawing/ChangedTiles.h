#pragma once

#include "engine/drawing/Painter.h"

#include <vector>

// The parts of a picture that need new pixels, in tiles.
class ChangedTiles
{
public:
    void Reset(int width, int height); // none are marked
    void Mark(const PixelBox& part);
    void MarkAll() { std::ranges::fill(m_isMarked, 1); }
    // The marked tiles as a few boxes, which don't overlap.
    void Collect(std::vector<PixelBox>& boxes) const;

private:
    static constexpr int Size = 32; // pixels

    int m_width = 0, m_height = 0, m_columns = 0, m_rows = 0;
    std::vector<char> m_isMarked;
};
