/*
 * Checks callbacks and coroutines started through ZQCoroutineInstance: delays count game time,
 * frame callbacks come with the next frame drawn, and a scene change ends whatever still waits.
 */
#include "SceneTest.h"

#include "engine/scene/Template.h"
#include "framework/core/ZQCoroutineInstance.h"

namespace
{
Task<> Knock(Story& told)
{
    told.push_back("knocks");
    co_await Seconds(1);
    told.push_back("knocks again");
}

class ZQCoroutineInstanceTest : public SceneTest
{
protected:
    Action<> Tells(std::string what)
    {
        return [this, what] { told.push_back(what); };
    }
    Story told;
};
} // namespace

TEST_F(ZQCoroutineInstanceTest, CallsBackInGameTimeOrWhenTheFrameIsDrawn)
{
    ZQCoroutineInstance::Delay(1, Tells("later"));
    ZQCoroutineInstance::DelayFrame(Tells("drawn"));
    scene.Frame(0.01);
    EXPECT_EQ(told, Story{"drawn"});
    // At scale 0 game time stands still, so two seconds of running bring the delay no nearer; it
    // needs the 1.1 seconds after the scale is back.
    Clock::SetScale(0);
    Run(2);
    EXPECT_EQ(told, Story{"drawn"});
    Clock::SetScale(1);
    Run(1.1);
    EXPECT_EQ(told, (Story{"drawn", "later"}));
}

TEST_F(ZQCoroutineInstanceTest, WhatWaitsEndsWithTheScene)
{
    ZQCoroutineInstance::Delay(1, Tells("too late"));
    ZQCoroutineInstance::OnStartCoroutine(Knock(told));
    scene.Change("map", Template("map", std::make_unique<Node>("map")));
    Run(2);
    EXPECT_EQ(told, Story{"knocks"});
    // After the change Instance() must still yield an object with its node.
    EXPECT_EQ(ZQCoroutineInstance::Instance().GetNode().Name(), "__ZQCoroutineInstance__");
}
