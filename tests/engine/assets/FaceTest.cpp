/*
 * Samples faces at a steady frame rate over ten minutes and measures how often each look shows. A
 * habit must take its share of the time, pass through the look in between whenever it changes, and
 * not run in step with a friend's.
 */
#include "engine/assets/Face.h"

#include <gtest/gtest.h>

namespace
{
constexpr Face::Look Between{{{0, 0}, {0.5f, 0.5f}}, {}}, Other{{{0, 0}, {1, 1}}, {}};
constexpr int Seconds = 600, FramesPerSecond = 60;

// The share of the time for which `isWanted` holds.
double ShareOf(const auto& isWanted)
{
    int frames = 0;
    for (int i = 0; i < Seconds * FramesPerSecond; i++) frames += isWanted(double(i) / FramesPerSecond);
    return double(frames) / (Seconds * FramesPerSecond);
}
} // namespace

TEST(FaceTest, ItsOtherLookComesAndGoesByWayOfLidsThatMove)
{
    const struct
    {
        const char* habit;
        double least, most; // of the time
    } cases[] = {{"blinks", 0.02, 0.05}, {"laughs", 0.3, 0.5}, {"winks", 0.7, 0.9}};
    for (const auto& [habit, least, most] : cases)
    {
        const Face face(habit, 3, Between, Other);
        // No value means that neither look shows, so that has to be ruled out before the place is
        // compared.
        const auto isOther = [&](double now) { return face.LookAt(now) && face.LookAt(now)->place == Other.place; };
        const double share = ShareOf(isOther);
        EXPECT_GT(share, least) << habit;
        EXPECT_LT(share, most) << habit;
        // Looks at neighbouring frames: the other look must not follow directly on none, nor, in
        // the check below, give way directly to none.
        EXPECT_EQ(ShareOf([&](double now) { return !face.LookAt(now) && isOther(now + 1.0 / FramesPerSecond); }), 0)
            << habit;
        EXPECT_EQ(ShareOf([&](double now) { return isOther(now) && !face.LookAt(now + 1.0 / FramesPerSecond); }), 0)
            << habit;
    }
    EXPECT_THROW(Face("sleeps", 0, Between, Other), std::invalid_argument);
}

TEST(FaceTest, FriendsDontBlinkTogether)
{
    // Only the numbers 4 and 5 differ, so they alone must keep the two apart.
    const Face one("blinks", 4, Between, Other), friendOfHers("blinks", 5, Between, Other);
    EXPECT_LT(ShareOf([&](double now) { return one.LookAt(now) && friendOfHers.LookAt(now); }), 0.01);
}
