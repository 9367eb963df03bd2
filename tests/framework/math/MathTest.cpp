/*
 * Checks Bezier curves, interpolation, smoothing and rotation against values that can be worked
 * out by hand. The cases centre on the edges: t outside 0 to 1, rounding of negative integers,
 * steps that would pass their target and ranges of zero width.
 */
#include "framework/math/ZQMath.h"

#include <gtest/gtest.h>

TEST(MathTest, CurvesMayOvershootButClampT)
{
    // At 0.5 the curve gives 0.25 * 0.75 + 0.5 * 1.15 + 0.25 * 1 = 1.0125, which is above its end
    // value. A t of 1.7 or -0.3 gives the end or the start.
    const std::pair<float, float> growing[] = {{0, 0.75f}, {0.5f, 1.0125f}, {1, 1}, {1.7f, 1}, {-0.3f, 0.75f}};
    for (const auto& [t, size] : growing) EXPECT_FLOAT_EQ(ZQBezier::Bezier3(0.75f, 1.15f, 1, t), size) << t;

    EXPECT_FLOAT_EQ(ZQBezier::Bezier4(0, 0, 0, 1, 0.5f), 0.125f);
    EXPECT_EQ(ZQBezier::BezierCurve({0, 0}, {0, 4}, {8, 4}, {8, 0}, 0.5f), (Vec2{4, 3}));
    EXPECT_EQ(ZQBezier::NOrderBezier_R({{0, 0}, {0, 4}, {8, 4}, {8, 0}}, 0.5f), (Vec2{4, 3}));
    // A single point makes no curve and gives the zero vector, not the point itself.
    EXPECT_EQ(ZQBezier::NOrderBezier_R({{8, 8}}, 0.5f), Vec2{});
    // Unlike the curves, LineLerp doesn't clamp t and runs on past the end.
    EXPECT_EQ(ZQBezier::LineLerp({1, 0}, {3, 1}, 2), (Vec2{5, 2}));

    Node a("a"), b("b"), c("c"), d("d");
    b.SetAt({0, 4});
    c.SetAt({8, 4});
    d.SetAt({8, 0});
    EXPECT_EQ(ZQBezier::QuadraticBezierInterp(a, b, c, 0.5f), (Vec2{2, 3}));
    EXPECT_EQ(ZQBezier::CubicBezierInterp(a, b, c, d, 0.5f), (Vec2{4, 3}));
}

TEST(MathTest, IntegersAreFlooredOnCurvesAndTruncatedElsewhere)
{
    EXPECT_EQ(ZQBezier::Bezier2<int>(0, 10, 0.55f), 5);
    // The exact value is -5.5: floored it is -6, truncated as in Lerp below -5.
    EXPECT_EQ(ZQBezier::Bezier2<int>(0, -10, 0.55f), -6);
    EXPECT_EQ(ZQMath::Lerp<int>(0, -10, 0.55f), -5);
}

TEST(MathTest, SmoothMoveStepsAtLeastOneAndNeverOvershoots)
{
    struct Step
    {
        float start, end, dt, next;
    };
    // The step is the distance times dt, but at least 1 and at most what is left: 10 * 0.05 = 0.5
    // becomes 1, and from 9.5 it is cut to 0.5. Downwards the same holds with the sign turned.
    const Step steps[] = {{0, 10, 0.05f, 1}, {0, 10, 0.25f, 2.5f}, {0, 10, 2, 10},
                          {5, 5, 0.3f, 5},   {9.5f, 10, 0.1f, 10}, {10, 0, 0.05f, 9}};
    for (const Step& step : steps)
        EXPECT_EQ(ZQMath::SmoothMove(step.start, step.end, step.dt), step.next) << step.start;
}

TEST(MathTest, SmoothStepAndRotation)
{
    EXPECT_FLOAT_EQ(ZQMath::SmoothStep(0, 10, 2.5f), 0.15625f);
    // Equal edges would divide by zero, so they give 0.
    EXPECT_EQ(ZQMath::SmoothStep(3, 3, 3), 0);
    const auto [x, y] = ZQMath::RotatePoint(2, 1, 1, 1, 90);
    EXPECT_FLOAT_EQ(x, 1);
    EXPECT_FLOAT_EQ(y, 2);
}
