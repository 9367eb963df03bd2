/*
 * Converts colours between text and floats from 0 to 1. Names are looked up first and replaced by
 * their hex code, so both kinds of text go through the same digits.
 */
#include "engine/base/Color.h"

#include "engine/base/ReadWhole.h"

#include <array>
#include <cstdio>

namespace
{
struct NamedColor
{
    std::string_view name;
    std::string_view code;
};
// Red marks what is missing, mostly on paper, so it is dark enough to be read there.
constexpr std::array NamedColors{
    NamedColor{"white", "#ffffff"},  NamedColor{"black", "#000000"},   NamedColor{"red", "#c01a12"},
    NamedColor{"green", "#008000"},  NamedColor{"blue", "#0000ff"},    NamedColor{"yellow", "#ffff00"},
    NamedColor{"orange", "#ffa500"}, NamedColor{"clear", "#00000000"},
};
} // namespace

bool Color::Parse(std::string_view text, Color& color)
{
    // Names must match exactly, in lower case. No code is itself a name, so the recursion goes one
    // level deep.
    for (const auto& [name, code] : NamedColors)
        if (text == name) return Parse(code, color);

    const bool isShort = text.size() == 4;
    if (!text.starts_with('#') || (!isShort && text.size() != 7 && text.size() != 9)) return false;

    // Alpha stays 1 unless the text has a fourth part. `color` is written only once all parts are
    // read.
    std::array<float, 4> parts{1, 1, 1, 1};
    const std::size_t width = isShort ? 1 : 2;
    for (std::size_t i = 0; 1 + i * width < text.size(); i++)
    {
        std::uint8_t part = 0;
        if (!ReadWhole(text.substr(1 + i * width, width), part, 16)) return false;
        parts[i] = static_cast<float>(isShort ? part * 0x11 : part) / 255; // #f80 is #ff8800
    }
    color = {parts[0], parts[1], parts[2], parts[3]};
    return true;
}

std::string Color::ToText() const
{
    // Adding a half rounds to the nearest byte: 0.5 gives 128.
    const auto byte = [](float value) { return static_cast<int>(Clamp01(value) * 255 + 0.5f); };
    char text[10];
    // An opaque colour gets the short form, and the unused alpha argument is ignored. The longest
    // text is 9 characters and the final zero.
    std::snprintf(text, sizeof text, a < 1 ? "#%02x%02x%02x%02x" : "#%02x%02x%02x", byte(r), byte(g), byte(b), byte(a));
    return text;
}
