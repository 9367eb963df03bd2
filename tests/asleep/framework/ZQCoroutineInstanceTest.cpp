/*
 * Checks when delayed callbacks and coroutines run, and that a change of scene drops those still
 * waiting.
 */
#include "SceneTest.h"

#include "asleep/framework/ZQCoroutineInstance.h"
#include "engine/scene/Template.h"

namespace
{
// The list is held by reference across the wait, so it has to outlive the task.
Task<> Knock(Story& calls)
{
    calls.push_back("knocks");
    co_await Seconds(1);
    calls.push_back("knocks again");
}

class ZQCoroutineInstanceTest : public SceneTest
{
protected:
    Action<> Record(std::string what)
    {
        return [this, what] { calls.push_back(what); };
    }
    Story calls;
};
} // namespace

TEST_F(ZQCoroutineInstanceTest, CallsBackInGameTimeOrWhenTheFrameIsDrawn)
{
    ZQCoroutineInstance::Delay(1, Record("later"));
    ZQCoroutineInstance::DelayFrame(Record("drawn"));
    scene.Frame(0.01);
    EXPECT_EQ(calls, Story{"drawn"});
    // Such a long frame counts for less than a second, so "later" is still waiting.
    scene.Frame(30);
    EXPECT_EQ(calls, Story{"drawn"}) << "the phone was put away";
    Run(0.8);
    EXPECT_EQ(calls, (Story{"drawn", "later"}));
}

TEST_F(ZQCoroutineInstanceTest, PendingCallbacksEndWithTheScene)
{
    ZQCoroutineInstance::Delay(1, Record("too late"));
    ZQCoroutineInstance::OnStartCoroutine(Knock(calls));
    scene.Change("map", Template("map", std::make_unique<Node>("map")));
    Run(2);
    // Two seconds would have been enough for both, had they survived the change.
    EXPECT_EQ(calls, Story{"knocks"});
    EXPECT_EQ(ZQCoroutineInstance::Instance().GetNode().Name(), "__ZQCoroutineInstance__");
}
