/*
 * Evaluates the numbers of particle effects and converts them from and to text. Reading splits the
 * text into axes, then into the two ends of a range, then into keys; writing goes the other way. A
 * range whose two ends are the same text is read as a single value. The caller supplies the time
 * and the place in the range, except in AtRandom, which draws both.
 */
#include "ui/particles/RangeCurve.h"

#include "engine/base/Random.h"
#include "engine/base/Trim.h"

namespace
{
// "time: value", or with both slopes, "time: value, in, out".
bool ReadCurveKey(std::string_view text, CurveKey& key)
{
    const std::vector<std::string_view> halves = SplitList(text, ':');
    if (halves.size() != 2) return false;
    std::vector<std::string_view> words = SplitList(halves[1], ',');
    if (words.size() != 1 && words.size() != 3) return false;
    // Puts the time in front, so the numbers line up with the fields of CurveKey. Slopes that
    // weren't written stay 0.
    words.insert(words.begin(), halves[0]);

    std::array<double, 4> numbers{};
    for (std::size_t i = 0; i < words.size(); i++)
        if (!ReadNumber(words[i], numbers[i])) return false;
    key = {static_cast<float>(numbers[0]), static_cast<float>(numbers[1]), static_cast<float>(numbers[2]),
           static_cast<float>(numbers[3])};
    return true;
}

// Appends to the curve, and on failure leaves the keys read so far. Equal times are accepted and
// make a jump.
bool ReadKeyCurve(std::string_view text, KeyCurve& curve)
{
    for (const std::string_view key : SplitList(text, ';'))
        if (!ReadCurveKey(key, curve.keys.emplace_back())) return false;
    return !curve.keys.empty() && std::ranges::is_sorted(curve.keys, {}, &CurveKey::time);
}

std::string WriteKeyCurve(const KeyCurve& curve, float multiplier)
{
    std::string text;
    for (const CurveKey& key : curve.keys)
    {
        text += (text.empty() ? "" : "; ") + WriteNumber(key.time) + ": " + WriteNumber(key.value * multiplier);
        if (key.inTangent == 0 && key.outTangent == 0) continue;
        // Slopes scale with the values; otherwise the curve would change its form when read back
        // with a multiplier of 1.
        text += ", " + WriteNumber(key.inTangent * multiplier) + ", " + WriteNumber(key.outTangent * multiplier);
    }
    return text;
}
} // namespace

float KeyCurve::Evaluate(float time) const
{
    if (keys.empty()) return 0;
    // Written as a negation so that a time that is not a number also ends here.
    if (!(time > keys.front().time)) return keys.front().value;
    if (time >= keys.back().time) return keys.back().value;

    // Finds the first key at or after the time. The key before it is strictly earlier, so the span
    // is above zero even among keys with equal times.
    const auto to = std::ranges::lower_bound(keys, time, {}, &CurveKey::time);
    const CurveKey& from = *std::prev(to);
    const float span = to->time - from.time, t = (time - from.time) / span;
    // The slopes' share of the spline, which is 0 at both keys. From 0 to 1 with both slopes 1, t
    // = 0.25 gives 0.09375 here and 0.15625 from the easing, together 0.25: a straight line.
    const float slopes = t * (1 - t) * span * (from.outTangent * (1 - t) - to->inTangent * t);
    return Lerp(from.value, to->value, t * t * (3 - 2 * t)) + slopes;
}

RangeCurve::RangeCurve(float multiplier, KeyCurve curve)
    : mode(Mode::Curve), curveMultiplier(multiplier), curveMax(std::move(curve))
{
}

float RangeCurve::Blend(float time, float lerp) const
{
    // Evaluate has dealt with the constant already, so what remains after the next line is two
    // curves.
    if (mode == Mode::Curve) return curveMax.Evaluate(time) * curveMultiplier;
    if (mode == Mode::TwoConstants) return Lerp(constantMin, constantMax, Clamp01(lerp));
    return Lerp(curveMin.Evaluate(time), curveMax.Evaluate(time), Clamp01(lerp)) * curveMultiplier;
}

float RangeCurve::AtRandom() const
{
    // Drawn in a statement of its own, because the order in which arguments are evaluated isn't
    // fixed.
    const float time = Random::visuals.Float();
    return Evaluate(time, Random::visuals.Float());
}

// Samples a curve at 33 times, so a narrow peak between two of them can be missed. The two ends of
// the range are enough, as a blend never exceeds both. Starting from a real value keeps a wholly
// negative curve negative.
float RangeCurve::Largest() const
{
    const int steps = IsCurve() ? 32 : 1;
    float largest = Evaluate(0, 0);
    for (int step = 0; step <= steps; step++)
    {
        const float time = static_cast<float>(step) / static_cast<float>(steps);
        largest = std::max({largest, Evaluate(time, 0), Evaluate(time, 1)});
    }
    return largest;
}

ZQUIParticleSeparatedMinMaxCurve::ZQUIParticleSeparatedMinMaxCurve(const RangeCurve& all, bool isSeparated)
    : separated(isSeparated), mainCurve(all), xCurve(all), yCurve(all), zCurve(all)
{
}

Vec3 ZQUIParticleSeparatedMinMaxCurve::Evaluate(float time, float lerp) const
{
    if (separated) return {xCurve.Evaluate(time, lerp), yCurve.Evaluate(time, lerp), zCurve.Evaluate(time, lerp)};
    const float all = mainCurve.Evaluate(time, lerp);
    return {all, all, all};
}

// The halves are views into `text`, which must outlive them. Only the first joint splits.
std::pair<std::string_view, std::string_view> SplitRange(std::string_view text)
{
    constexpr std::string_view Joint = " to ";
    const std::size_t joint = text.find(Joint);
    if (joint == text.npos) return {Trim(text), Trim(text)};
    return {Trim(text.substr(0, joint)), Trim(text.substr(joint + Joint.size()))};
}

bool FieldValue<KeyCurve>::Read(std::string_view text, KeyCurve& value, const Node&)
{
    // ReadKeyCurve appends, so old keys must go first. A failed read therefore doesn't keep the
    // old curve.
    value.keys.clear();
    return ReadKeyCurve(text, value);
}

std::string FieldValue<KeyCurve>::Write(const KeyCurve& value) { return WriteKeyCurve(value, 1); }

bool FieldValue<RangeCurve>::Read(std::string_view text, RangeCurve& value, const Node& root)
{
    const auto [low, high] = SplitRange(text);
    // Filled apart from `value`, which stays as it was when reading fails.
    RangeCurve read;
    if (text.find(':') == text.npos)
    {
        if (!FieldValue<float>::Read(low, read.constantMin, root)) return false;
        if (!FieldValue<float>::Read(high, read.constantMax, root)) return false;
        // Compares the texts, not the numbers: "1 to 1" is a constant, "1 to 1.0" a range.
        read.mode = low == high ? RangeCurve::Mode::Constant : RangeCurve::Mode::TwoConstants;
    }
    else
    {
        if (!ReadKeyCurve(low, read.curveMin) || !ReadKeyCurve(high, read.curveMax)) return false;
        read.mode = low == high ? RangeCurve::Mode::Curve : RangeCurve::Mode::TwoCurves;
        // The default of 0 would flatten the curve.
        read.curveMultiplier = 1;
    }
    value = std::move(read);
    return true;
}

std::string FieldValue<RangeCurve>::Write(const RangeCurve& value)
{
    // The multiplier goes into the keys: "0: 1; 1: 0" with 2 is written as "0: 2; 1: 0".
    const std::string high =
        value.IsCurve() ? WriteKeyCurve(value.curveMax, value.curveMultiplier) : WriteNumber(value.constantMax);
    if (value.mode == RangeCurve::Mode::TwoConstants) return WriteNumber(value.constantMin) + " to " + high;
    if (value.mode != RangeCurve::Mode::TwoCurves) return high;
    return WriteKeyCurve(value.curveMin, value.curveMultiplier) + " to " + high;
}

bool FieldValue<ZQUIParticleSeparatedMinMaxCurve>::Read(std::string_view text, ZQUIParticleSeparatedMinMaxCurve& value,
                                                        const Node& root)
{
    const std::vector<std::string_view> axes = SplitList(text, '|');
    std::array<RangeCurve, 3> curves;
    if (axes.empty() || axes.size() > curves.size()) return false;
    for (std::size_t axis = 0; axis < axes.size(); axis++)
        if (!FieldValue<RangeCurve>::Read(axes[axis], curves[axis], root)) return false;

    // The first curve goes to all axes, so x is done and y and z are replaced below. With just two
    // texts z is the constant 0.
    value = {curves[0], axes.size() > 1};
    if (!value.separated) return true;
    value.yCurve = curves[1];
    value.zCurve = curves[2];
    return true;
}

std::string FieldValue<ZQUIParticleSeparatedMinMaxCurve>::Write(const ZQUIParticleSeparatedMinMaxCurve& value)
{
    const auto write = FieldValue<RangeCurve>::Write;
    if (!value.separated) return write(value.mainCurve);
    return write(value.xCurve) + " | " + write(value.yCurve) + " | " + write(value.zCurve);
}
