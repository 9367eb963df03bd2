#include "engine/drawing/ChangedTiles.h"

#include <algorithm>

void ChangedTiles::Reset(int width, int height)
{
    m_width = width;
    m_height = height;
    m_columns = (width + Size - 1) / Size;
    m_rows = (height + Size - 1) / Size;
    m_isMarked.assign(static_cast<std::size_t>(m_columns) * m_rows, 0);
}

void ChangedTiles::Mark(const PixelBox& part)
{
    const int left = std::max(part.left, 0) / Size, right = (std::min(part.right, m_width) + Size - 1) / Size;
    const int top = std::max(part.top, 0) / Size, bottom = (std::min(part.bottom, m_height) + Size - 1) / Size;
    if (left < right)
        for (int row = top; row < bottom; row++) std::fill_n(&m_isMarked[row * m_columns + left], right - left, 1);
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
            const int left = static_cast<int>(first - tiles) * Size, top = row * Size;
            const int right = std::min(static_cast<int>(end - tiles) * Size, m_width);
            const int bottom = std::min(top + Size, m_height);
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
