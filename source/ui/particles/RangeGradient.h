#pragma once

#include "engine/scene/FieldValue.h"

#include <vector>

// Colours over a time from 0 to 1, blended between keys in the order of their times. Without keys it is white.
struct ColorGradient
{
    struct Key
    {
        float time = 0;
        Color color;
    };

    std::vector<Key> keys;
    bool isStepped = false; // no blending: each key's colour holds up to its time

    Color Evaluate(float time) const;
};

// A colour of a particle effect: a constant or a gradient, a random blend of two of either, or any colour of a gradient.
struct RangeGradient
{
    enum class Mode { Color, Gradient, TwoColors, TwoGradients, RandomColor };

    Mode mode = Mode::Color;
    ColorGradient gradientMin, gradientMax;
    Color colorMin{0, 0, 0, 1}, colorMax;

    RangeGradient(Color color = {}) : colorMax(color) {}
    RangeGradient(ColorGradient gradient) : mode(Mode::Gradient), gradientMax(std::move(gradient)) {}

    // `lerp`, from 0 to 1, chooses between the lower and the upper value.
    Color Evaluate(float time, float lerp = 1) const { return mode == Mode::Color ? colorMax : Blend(time, lerp); }
    Color AtRandom() const;

private:
    Color Blend(float time, float lerp) const;
};

template <>
struct FieldValue<RangeGradient> : PlainValue<RangeGradient>
{
    static constexpr std::string_view Expected =
        "a colour or keys (0: #fff; 1: #ffffff00), two of a kind joined by \"to\", or \"any\" before keys or colours";
    static bool Read(std::string_view text, RangeGradient& value, const Node&);
    static std::string Write(const RangeGradient& value);
};
