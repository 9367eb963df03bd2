/*
 * Checks the text forms of particle values, which are constant, change over time or are picked
 * from a range, and the noise function. Each valid text goes through Parsed and is then evaluated
 * at a time and a lerp, the share between the two ends of a range.
 */
#include "SceneTest.h"

#include "ui/particles/Noise.h"
#include "ui/particles/RangeCurve.h"
#include "ui/particles/RangeGradient.h"

class ParticleValuesTest : public SceneTest
{
protected:
    // Read, written and read again, so that both directions are checked.
    template <class T>
    T Parsed(std::string_view text)
    {
        T first, second;
        EXPECT_TRUE(FieldValue<T>::Read(text, first, scene.Root())) << text;
        EXPECT_TRUE(FieldValue<T>::Read(FieldValue<T>::Write(first), second, scene.Root())) << text;
        return second;
    }
};

TEST_F(ParticleValuesTest, NumbersAreConstantsCurvesOrRangesOfEither)
{
    // Text, time, lerp and result. The lerp is clamped, so 1.7 gives the upper end. Keys without
    // slopes ease: 0.25 * 0.25 * (3 - 2 * 0.25) = 0.15625. Outside its keys a curve holds its end
    // value. In the last case the two curves give 1 and 11, and halfway is 6.
    const std::tuple<const char*, float, float, float> cases[] = {
        {"5", 0.3f, 0.3f, 5},
        {"2 to 6", 0, 0.25f, 3},
        {"2 to 6", 0, 1.7f, 6},
        {"2 to 6", 0, -0.2f, 2},
        {"0: 0; 1: 1", 0.25f, 0, 0.15625f}, // eases
        {"0: 0, 2, 2; 2: 4, 2, 2", 0.5f, 0, 1},
        {"0.2: 3; 0.5: 7; 0.8: 1", 0, 0, 3},
        {"0.2: 3; 0.5: 7; 0.8: 1", 0.65f, 0, 4},
        {"0.2: 3; 0.5: 7; 0.8: 1", 9, 0, 1},
        {"0: 0; 1: 2 to 0: 10; 1: 12", 0.5f, 0.5f, 6},
    };
    for (const auto& [text, time, lerp, value] : cases)
        EXPECT_NEAR(Parsed<RangeCurve>(text).Evaluate(time, lerp), value, 1e-4) << text;
    EXPECT_EQ(Parsed<ZQUIParticleSeparatedMinMaxCurve>("1 | 2 to 4 | 5").Evaluate(0, 0.5f), Vec3(1, 3, 5));
    EXPECT_EQ(Parsed<ZQUIParticleSeparatedMinMaxCurve>("7").Evaluate(0, 0), Vec3(7, 7, 7));

    RangeCurve unread;
    // Also refused are a constant mixed with a curve, keys in falling order, and a key with one
    // slope instead of two.
    for (const char* text : {"", "fast", "1 to", "1 to 0: 2", "1: 0; 0: 1", "0: 1, 2"})
        EXPECT_FALSE(FieldValue<RangeCurve>::Read(text, unread, scene.Root())) << text;
}

TEST_F(ParticleValuesTest, ColorsAreConstantsGradientsRangesOrChoices)
{
    // Colours blend linearly between keys. After "any" the lerp chooses instead of the time: 0.4
    // of three colours falls on the second.
    const std::tuple<const char*, float, float, Color> cases[] = {
        {"#f00", 0.5f, 0.5f, {1, 0, 0, 1}},
        {"#000 to #f00", 0, 0.5f, {0.5f, 0, 0, 1}},
        {"0.5: #fff; 1: #ffffff00", 0.75f, 0, {1, 1, 1, 0.5f}},
        {"0: #000; 1: #f00 to 0: #00f; 1: #f0f", 0.5f, 0.25f, {0.5f, 0, 0.25f, 1}},
        {"any 0: #000; 1: #0f0", 0, 0.25f, {0, 0.25f, 0, 1}},
        {"any #f00; #0f0; #00f", 0, 0.4f, {0, 1, 0, 1}},
    };
    for (const auto& [text, time, lerp, color] : cases)
        EXPECT_EQ(Parsed<RangeGradient>(text).Evaluate(time, lerp), color) << text;
}

TEST_F(ParticleValuesTest, NoiseIsSmoothAndUsesItsRange)
{
    const Noise noise{0.01f};
    float lowest = 0, highest = 0, steepest = 0;
    for (float x = -2000; x < 2000; x++)
    {
        const float value = noise.At({x, x * 0.37f});
        lowest = std::min(lowest, value);
        highest = std::max(highest, value);
        steepest = std::max(steepest, std::abs(value - noise.At({x + 1, (x + 1) * 0.37f})));
    }
    EXPECT_LT(lowest, -0.7f);
    EXPECT_GT(highest, 0.7f);
    EXPECT_LT(steepest, 0.1f);
}
