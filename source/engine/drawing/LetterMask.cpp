#include "engine/drawing/LetterMask.h"

#include <algorithm>
#include <cmath>
#include <cstring>

namespace
{
constexpr int FullCoverage = 255;

// Eight 16-bit values that the processor handles at once.
constexpr int Lanes = 8;
using Group = std::int16_t __attribute__((vector_size(2 * Lanes)));

// For each pixel of a rectangle, how far it lies inside a circle, in units of coverage.
std::vector<std::int16_t> RoundStamp(float radius, int reach, int width)
{
    std::vector<std::int16_t> stamp;
    for (int y = -reach; y <= reach; y++)
        for (int x = -reach; x < width - reach; x++)
        {
            const float inside = radius - static_cast<float>(std::hypot(x, y));
            stamp.push_back(static_cast<std::int16_t>(std::clamp(inside, -1.0f, 1.0f) * FullCoverage));
        }
    return stamp;
}

// to = max(to, stamp + coverage), for a whole number of groups.
void StampRow(std::int16_t* to, const std::int16_t* stamp, int width, std::int16_t coverage)
{
    for (int x = 0; x < width; x += Lanes)
    {
        Group below, above;
        std::memcpy(&below, to + x, sizeof below);
        std::memcpy(&above, stamp + x, sizeof above);
        above = __builtin_elementwise_max(below, above + coverage);
        std::memcpy(to + x, &above, sizeof above);
    }
}
} // namespace

// Only edge pixels are stamped, so the wide rim of a title costs its perimeter and not its area. A partly covered pixel
// makes its circle smaller by that part, which keeps the result as smooth as the glyphs are.
LetterMask LetterMask::Dilated(float radius) const
{
    const int reach = static_cast<int>(std::ceil(radius)), side = 2 * reach + 1;
    const int stampWidth = (side + Lanes - 1) / Lanes * Lanes;
    const std::vector<std::int16_t> stamp = RoundStamp(radius, reach, stampWidth);
    LetterMask grown{width + 2 * reach, height + 2 * reach};
    std::vector<std::int16_t> depths(grown.coverage.size() + Lanes); // the stamp's padding may overhang the last row
    const auto at = [&](int x, int y) { return depths.data() + y * grown.width + x; };
    for (int y = 0; y < height; y++) std::copy_n(Row(y), width, at(reach, y + reach));

    for (int y = 0; y < height; y++)
        for (int x = 0; x < width; x++)
            if (IsEdge(x, y))
                for (int row = 0; row < side; row++)
                    StampRow(at(x, y + row), stamp.data() + row * stampWidth, stampWidth, Row(y)[x]);

    std::transform(depths.begin(), depths.end() - Lanes, grown.coverage.begin(),
                   [](int depth) { return std::min(depth, FullCoverage); });
    return grown;
}

LetterMask LetterMask::Extruded(int depth) const
{
    LetterMask swept{width, height + depth};
    std::ranges::copy(coverage, swept.coverage.begin());
    // Each pass doubles the depth that has been swept.
    for (int done = 0; done < depth;)
    {
        const int step = std::min(done + 1, depth - done);
        for (int y = swept.height - 1; y >= step; y--)
        {
            const std::uint8_t* from = swept.Row(y - step);
            std::uint8_t* to = swept.Row(y);
            std::transform(from, from + width, to, to, [](auto above, auto below) { return std::max(above, below); });
        }
        done += step;
    }
    return swept;
}

bool LetterMask::IsEdge(int x, int y) const
{
    if (Row(y)[x] == 0) return false;
    if (x == 0 || y == 0 || x == width - 1 || y == height - 1) return true;
    return std::min({Row(y)[x - 1], Row(y)[x + 1], Row(y - 1)[x], Row(y + 1)[x]}) < FullCoverage;
}
