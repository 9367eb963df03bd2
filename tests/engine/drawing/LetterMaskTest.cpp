/*
 * Checks the two ways a mask of letter coverage is grown: dilation to all sides and extrusion
 * downwards. Both are compared with a result that can be worked out without the code under test.
 */
#include "engine/drawing/LetterMask.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>

TEST(LetterMask, ADilatedDiscIsALargerSmoothDisc)
{
    // Coverage falls from full to none across one pixel at the rim. The centre lies off the grid,
    // so that symmetry cannot hide an error.
    const auto coverageOfDisc = [](int x, int y, float radius) {
        return std::clamp(radius + 0.5f - std::hypot(x - 10.3f, y - 9.6f), 0.0f, 1.0f) * 255;
    };
    LetterMask disc{21, 21};
    for (int y = 0; y < disc.height; y++)
        for (int x = 0; x < disc.width; x++) disc.Row(y)[x] = coverageOfDisc(x, y, 8);

    for (const float radius : {1.0f, 3.5f, 13.0f})
    {
        const LetterMask grown = disc.Dilated(radius);
        // The grown mask is larger by this margin on each side, 4 for a radius of 3.5, so its
        // coordinates are shifted back by it.
        const int margin = std::ceil(radius);
        float worst = 0;
        for (int y = 0; y < grown.height; y++)
            for (int x = 0; x < grown.width; x++)
                worst = std::max(worst, std::abs(grown.Row(y)[x] - coverageOfDisc(x - margin, y - margin, 8 + radius)));
        EXPECT_LT(worst, 255 * 0.4f) << "the edge is off by less than 0.4 pixels at radius " << radius;
    }
}

TEST(LetterMask, ExtrusionLeavesNoGapsBelowAThinStroke)
{
    for (const int depth : {1, 2, 5, 7, 12})
    {
        // One covered row extruded by 2 becomes three, between the two empty ones: 0, 200, 200,
        // 200, 0.
        std::vector<std::uint8_t> expected(depth + 3, 200);
        expected.front() = expected.back() = 0;
        EXPECT_EQ((LetterMask{1, 3, {0, 200, 0}}.Extruded(depth).coverage), expected) << depth;
    }
}
