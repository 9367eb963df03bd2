#pragma once

#include "engine/scene/FieldValue.h"

#include <vector>

struct CurveKey
{
    float time = 0, value = 0;
    float inTangent = 0, outTangent = 0; // slopes; with both 0 the curve eases in and out
};

// A cubic Hermite spline through keys in the order of their times. It is level before the first and after the last.
struct KeyCurve
{
    std::vector<CurveKey> keys;

    float Evaluate(float time) const;
};

// A number of a particle effect: a constant or a curve, or a random value between two of either.
struct RangeCurve
{
    enum class Mode { Constant, Curve, TwoCurves, TwoConstants };

    Mode mode = Mode::Constant;
    float curveMultiplier = 0;
    KeyCurve curveMin, curveMax;
    float constantMin = 0, constantMax = 0;

    RangeCurve(float constant = 0) : constantMax(constant) {}
    RangeCurve(float multiplier, KeyCurve curve);

    bool IsCurve() const { return mode == Mode::Curve || mode == Mode::TwoCurves; }
    // `lerp`, from 0 to 1, chooses between the lower and the upper value.
    float Evaluate(float time, float lerp) const { return mode == Mode::Constant ? constantMax : Blend(time, lerp); }
    float AtRandom() const;
    float Largest() const; // for times from 0 to 1

private:
    float Blend(float time, float lerp) const;
};

// A RangeCurve for all three axes, or one for each. Of a rotation, z is the turn in the plane of the screen.
struct ZQUIParticleSeparatedMinMaxCurve
{
    bool separated = false;
    RangeCurve mainCurve, xCurve, yCurve, zCurve;

    ZQUIParticleSeparatedMinMaxCurve(const RangeCurve& all = {}, bool isSeparated = false);

    Vec3 Evaluate(float time, float lerp) const;
    Vec2 EvaluateXY(float time, float lerp) const { return Evaluate(time, lerp).xy(); }
    Vec3 EvaluateZ(float time, float lerp) const { return {0, 0, Z().Evaluate(time, lerp)}; }
    const RangeCurve& Z() const { return separated ? zCurve : mainCurve; }
};

template <>
struct FieldValue<KeyCurve> : PlainValue<KeyCurve>
{
    static constexpr std::string_view Expected = "keys in the order of their times: 0: 1; 1: 0";
    static bool Read(std::string_view text, KeyCurve& value, const Node&);
    static std::string Write(const KeyCurve& value);
};

template <>
struct FieldValue<RangeCurve> : PlainValue<RangeCurve>
{
    static constexpr std::string_view Expected = "a number or keys (0: 1; 1: 0), or two of a kind joined by \"to\"";
    static bool Read(std::string_view text, RangeCurve& value, const Node&);
    static std::string Write(const RangeCurve& value);
};

template <>
struct FieldValue<ZQUIParticleSeparatedMinMaxCurve> : PlainValue<ZQUIParticleSeparatedMinMaxCurve>
{
    static constexpr std::string_view Expected = "a number, keys or a range; or one for each axis: x | y | z";
    static bool Read(std::string_view text, ZQUIParticleSeparatedMinMaxCurve& value, const Node&);
    static std::string Write(const ZQUIParticleSeparatedMinMaxCurve& value);
};

// Splits "low to high"; of a single value, both halves are the whole text.
std::pair<std::string_view, std::string_view> SplitRange(std::string_view text);
