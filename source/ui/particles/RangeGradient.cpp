/*
 * Evaluates the colours of particle effects and converts them from and to text. SplitRange parts
 * the two ends of a range, and ReadGradient and WriteGradient handle the keys of each. Evaluate
 * answers a constant colour itself and leaves the other modes to Blend, which looks up one or both
 * gradients.
 */
#include "ui/particles/RangeGradient.h"

#include "engine/base/Random.h"
#include "ui/particles/RangeCurve.h"

namespace
{
constexpr std::string_view AnyColor = "any ";

// Colours without times are steps of equal length.
bool ReadGradient(std::string_view text, ColorGradient& gradient, const Node& root)
{
    const std::vector<std::string_view> keys = SplitList(text, ';');
    gradient.isStepped = text.find(':') == text.npos;
    for (const std::string_view written : keys)
    {
        const std::vector<std::string_view> words = SplitList(written, ':');
        // The time for colours without one: four colours end at 0.25, 0.5, 0.75 and 1. A written
        // time replaces it below.
        ColorGradient::Key key{static_cast<float>(gradient.keys.size() + 1) / static_cast<float>(keys.size())};
        if (words.size() != (gradient.isStepped ? 1 : 2) || !Color::Parse(words.back(), key.color)) return false;
        if (!gradient.isStepped && !FieldValue<float>::Read(words.front(), key.time, root)) return false;
        gradient.keys.push_back(key);
    }
    return !keys.empty() && std::ranges::is_sorted(gradient.keys, {}, &ColorGradient::Key::time);
}

// Steps are written without times, since reading spaces them evenly again.
std::string WriteGradient(const ColorGradient& gradient)
{
    std::string text;
    for (const ColorGradient::Key& key : gradient.keys)
        text +=
            (text.empty() ? "" : "; ") + (gradient.isStepped ? "" : WriteNumber(key.time) + ": ") + key.color.ToText();
    return text;
}
} // namespace

Color ColorGradient::Evaluate(float time) const
{
    if (keys.empty()) return {};
    // A time that is not a number also gets the first colour.
    if (!(time > keys.front().time)) return keys.front().color;
    if (time >= keys.back().time) return keys.back().color;

    const auto to = std::ranges::lower_bound(keys, time, {}, &Key::time);
    const Key& from = *std::prev(to);
    // With steps ending at 0.5 and 1, a time of 0.5 still has the first colour and 0.6 the second.
    // When blending, the earlier key lies strictly before the time, so the divisor isn't 0.
    return isStepped ? to->color : Lerp(from.color, to->color, (time - from.time) / (to->time - from.time));
}

Color RangeGradient::Blend(float time, float lerp) const
{
    lerp = Clamp01(lerp);
    if (mode == Mode::TwoColors) return Lerp(colorMin, colorMax, lerp);
    if (mode == Mode::TwoGradients) return Lerp(gradientMin.Evaluate(time), gradientMax.Evaluate(time), lerp);
    // For a random colour `lerp` takes the place of the time, so a particle that keeps its `lerp`
    // keeps its colour.
    return gradientMax.Evaluate(mode == Mode::RandomColor ? lerp : time);
}

Color RangeGradient::AtRandom() const
{
    const float time = Random::visuals.Float();
    return Evaluate(time, Random::visuals.Float());
}

bool FieldValue<RangeGradient>::Read(std::string_view text, RangeGradient& value, const Node& root)
{
    const auto [low, high] = SplitRange(text);
    RangeGradient read;
    // Tested first, because the colours after the prefix may have colons or semicolons of their
    // own.
    if (text.starts_with(AnyColor))
    {
        if (!ReadGradient(text.substr(AnyColor.size()), read.gradientMax, root)) return false;
        read.mode = RangeGradient::Mode::RandomColor;
    }
    else if (text.find_first_of(":;") == text.npos)
    {
        if (!Color::Parse(low, read.colorMin) || !Color::Parse(high, read.colorMax)) return false;
        read.mode = low == high ? RangeGradient::Mode::Color : RangeGradient::Mode::TwoColors;
    }
    else
    {
        if (!ReadGradient(low, read.gradientMin, root) || !ReadGradient(high, read.gradientMax, root)) return false;
        // Both gradients were read from the same text if there was no range; Blend then uses
        // gradientMax alone.
        read.mode = low == high ? RangeGradient::Mode::Gradient : RangeGradient::Mode::TwoGradients;
    }
    value = std::move(read);
    return true;
}

std::string FieldValue<RangeGradient>::Write(const RangeGradient& value)
{
    using enum RangeGradient::Mode;
    if (value.mode == Color) return value.colorMax.ToText();
    if (value.mode == TwoColors) return value.colorMin.ToText() + " to " + value.colorMax.ToText();
    if (value.mode == TwoGradients) return WriteGradient(value.gradientMin) + " to " + WriteGradient(value.gradientMax);
    // The prefix is what tells Read to choose a random colour instead of following the time.
    return std::string(value.mode == RandomColor ? AnyColor : "") + WriteGradient(value.gradientMax);
}
