#pragma once

#include <cstdint>
#include <optional>
#include <string_view>
#include <vector>

// A decoded PNG file of the one kind that the art build and the painter write: 8-bit RGBA, not interlaced. Decoding atlas
// pages is most of the work of opening a screen, and this takes a third of the time of a general decoder.
struct Png
{
    int width = 0, height = 0;
    std::vector<std::uint32_t> pixels; // RGBA bytes, rows from the top

    static std::optional<Png> Decode(std::string_view file); // none when it is broken, or of another kind
};
