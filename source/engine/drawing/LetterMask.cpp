#include "engine/drawing/LetterMask.h"

#include <algorithm>
#include <cmath>

namespace
{
constexpr int FullCoverage = 255;

// A square that holds, for each pixel, how far it lies inside a circle, in units of coverage.
std::vector<std::int16_t> RoundStamp(float radius, int reach)
{
    std::vector<std::int16_t> stamp;
    for (int y = -reach; y <= reach; y++)
        for (int x = -reach; x <= reach; x++)
        {
            const float inside = std::clamp(radius - std::hypot(static_cast<float>(x), y * 1.0f), -1.0f, 1.0f);
            stamp.push_back(static_cast<std::int16_t>(inside * FullCoverage));
        }
    return stamp;
}
} // namespace

// Only edge pixels are stamped, so the wide rim of a title costs its perimeter and not its area. A partly covered pixel
// makes its circle smaller by that part, which keeps the result as smooth as the glyphs are.
LetterMask LetterMask::Dilated(float radius) const
{
    const int reach = static_cast<int>(std::ceil(radius)), side = 2 * reach + 1;
    const std::vector<std::int16_t> stamp = RoundStamp(radius, reach);
    LetterMask grown{width + 2 * reach, height + 2 * reach};
    for (int y = 0; y < height; y++) std::copy_n(Row(y), width, grown.Row(y + reach) + reach);

    for (int y = 0; y < height; y++)
        for (int x = 0; x < width; x++)
        {
            if (!IsEdge(x, y)) continue;
            const int covered = Row(y)[x];
            for (int row = 0; row < side; row++)
            {
                const std::int16_t* from = stamp.data() + row * side;
                std::uint8_t* to = grown.Row(y + row) + x;
                for (int i = 0; i < side; i++) to[i] = std::clamp<int>(from[i] + covered, to[i], FullCoverage);
            }
        }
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
            for (int x = 0; x < width; x++) to[x] = std::max(to[x], from[x]);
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
