#pragma once

#include <cstdint>
#include <vector>

// The alpha mask of a run of glyphs: coverage from 0 to 255 for each pixel, rows from the top.
struct LetterMask
{
    int width = 0, height = 0;
    std::vector<std::uint8_t> coverage = std::vector<std::uint8_t>(width * height);

    std::uint8_t* Row(int y) { return coverage.data() + y * width; }
    const std::uint8_t* Row(int y) const { return coverage.data() + y * width; }

    // Grown by `radius` pixels in all directions, with round corners. The mask gains ceil(radius) pixels on each side.
    LetterMask Dilated(float radius) const;
    // Swept downwards by `depth` pixels, which the mask gains at the bottom.
    LetterMask Extruded(int depth) const;

private:
    bool IsEdge(int x, int y) const;
};
