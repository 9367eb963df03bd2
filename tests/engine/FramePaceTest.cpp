/*
 * Drives a scene through simulated seconds and asks which frame rate is wanted for a given cost
 * per frame. After about ten idle seconds the rate falls, further for dearer frames, until
 * something moves or smoothness is asked for.
 */
#include "engine/time/FramePace.h"

#include "engine/animation/Tween.h"
#include "engine/scene/Scene.h"
#include "engine/time/Clock.h"

#include <gtest/gtest.h>

namespace
{
constexpr double OnACard = 0.002, InSoftware = 0.005, OnASlowMachine = 0.1; // seconds of processor time for a frame

class FramePaceTest : public testing::Test
{
protected:
    FramePaceTest()
    {
        Clock::Start();
        FramePace::StaySmooth();
    }
    ~FramePaceTest() override { Clock::Start(); }

    void Pass(int seconds)
    {
        // Steps of 0.1 s, so 9 seconds are 90 frames and no test really waits.
        for (int i = 0; i < seconds * 10; i++) m_scene.Frame(0.1);
    }

    Scene m_scene;
};

TEST_F(FramePaceTest, SlowsDownWhenNobodyPlaysAsFarAsFramesAreDear)
{
    Pass(9);
    for (const double cost : {OnACard, InSoftware, OnASlowMachine}) EXPECT_EQ(FramePace::Wanted(cost), 60);
    Pass(2);
    EXPECT_EQ(FramePace::Wanted(OnACard), 30);
    EXPECT_EQ(FramePace::Wanted(InSoftware), 20);
    EXPECT_EQ(FramePace::Wanted(OnASlowMachine), 10);

    FramePace::StaySmooth();
    EXPECT_EQ(FramePace::Wanted(OnASlowMachine), 60) << "at once";
    FramePace::Relax();
    EXPECT_EQ(FramePace::Wanted(OnACard), 30);
    Clock::SetTargetFrameRate(20);
    // The lower limit wins: the cost alone would allow 30.
    EXPECT_EQ(FramePace::Wanted(OnACard), 20);
}

TEST_F(FramePaceTest, WhatFliesIsSmooth)
{
    Node& coin = Node::New("coin");
    Pass(20);
    // The flight takes 15 s: it still holds the rate at 60 after 14 s, and 26 s after its start
    // the scene has been idle long enough again.
    Tween(coin).Then(MoveBy(coin, {1, 0}), 15);
    Pass(14);
    EXPECT_EQ(FramePace::Wanted(InSoftware), 60);
    Pass(12);
    EXPECT_EQ(FramePace::Wanted(InSoftware), 20);
}
} // namespace
