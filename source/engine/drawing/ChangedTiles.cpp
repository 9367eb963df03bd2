/*
 * Divides a picture into a grid of flagged tiles and turns the flagged ones into pixel boxes.
 * `Reset` comes first, as tile numbers count row by row in the grid that it sets.
 */
#include "engine/drawing/ChangedTiles.h"

#include <algorithm>

void ChangedTiles::Reset(int width, int height)
{
    m_width = width;
    m_height = height;
    // Rounded up, so that an incomplete tile at the edge counts too: a width of 100 gives 163 / 64
    // = 2 columns.
    m_columns = (width + Width - 1) / Width;
    m_rows = (height + Height - 1) / Height;
    m_isMarked.assign(static_cast<std::size_t>(m_columns) * m_rows, 0);
}

PixelBox ChangedTiles::Place(std::size_t tile) const
{
    const int left = static_cast<int>(tile) % m_columns * Width, top = static_cast<int>(tile) / m_columns * Height;
    return {left, top, std::min(left + Width, m_width), std::min(top + Height, m_height)};
}

// A run of tiles joins the box above that is as wide.
void ChangedTiles::Collect(std::vector<PixelBox>& boxes) const
{
    for (int row = 0; row < m_rows; row++)
    {
        const auto tiles = m_isMarked.begin() + row * m_columns;
        for (auto end = tiles; end != tiles + m_columns;)
        {
            const auto first = std::find(end, tiles + m_columns, 1);
            end = std::find(first, tiles + m_columns, 0);
            if (first == end) break;
            const int left = static_cast<int>(first - tiles) * Width, top = row * Height;
            const int right = std::min(static_cast<int>(end - tiles) * Width, m_width);
            const int bottom = std::min(top + Height, m_height);
            // Rows go downwards, so a box that ends at this row's top can still grow. With columns
            // 1 and 2 marked in rows 0 and 1, {64, 0, 192, 16} gets 32 as its bottom.
            const auto above = std::ranges::find_if(boxes, [&](const PixelBox& box) {
                return box.bottom == top && box.left == left && box.right == right;
            });
            if (above != boxes.end())
                above->bottom = bottom;
            else
                boxes.push_back({left, top, right, bottom});
        }
    }
}
