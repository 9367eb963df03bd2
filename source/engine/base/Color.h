#pragma once

#include "engine/base/Geometry.h"

#include <cstdint>
#include <string>
#include <string_view>

// Red, green, blue and straight alpha, each from 0 to 1.
struct Color
{
    float r = 1, g = 1, b = 1, a = 1;

    // "#rgb", "#rrggbb", "#rrggbbaa" or one of a few names; false leaves `color` as it was.
    static bool Parse(std::string_view text, Color& color);
    std::string ToText() const;

    Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }
    friend Color operator*(Color x, Color y) { return {x.r * y.r, x.g * y.g, x.b * y.b, x.a * y.a}; }
    friend bool operator==(const Color&, const Color&) = default;
};

inline Color Lerp(Color from, Color to, float t)
{
    return {Lerp(from.r, to.r, t), Lerp(from.g, to.g, t), Lerp(from.b, to.b, t), Lerp(from.a, to.a, t)};
}

// A colour for painters: bytes with premultiplied alpha, so that soft edges never fringe.
struct PaintColor
{
    std::uint8_t r = 255, g = 255, b = 255, a = 255;

    PaintColor() = default;
    explicit PaintColor(Color c) : r(Byte(c.r * c.a)), g(Byte(c.g * c.a)), b(Byte(c.b * c.a)), a(Byte(c.a)) {}
    friend bool operator==(PaintColor, PaintColor) = default;

private:
    static std::uint8_t Byte(float value) { return static_cast<std::uint8_t>(Clamp01(value) * 255 + 0.5f); }
};
