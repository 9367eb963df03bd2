/*
 * Checks that a coroutine awaiting Guarded() is resumed whether the guarded step finishes, throws
 * or destroys the node it runs on, and that the awaited bool is true for the finished step only.
 */
#include "SceneTest.h"

#include "framework/core/Guarded.h"

namespace
{
class Widget final : public Component
{
public:
    Task<> Play(std::string how)
    {
        co_await NextFrame();
        if (how == "throws") throw std::runtime_error("torn");
        // The step is cut off before its end here, yet Flow must go on.
        if (how == "destroys itself") GetNode().Destroy();
        co_await NextFrame();
    }
};

Task<> Flow(Story& events, Widget& widget, std::string how)
{
    const bool isDone = co_await Guarded(widget.Play(how));
    events.push_back(how + (isDone ? ", and is done" : ", and the flow goes on"));
}

using GuardedTest = SceneTest;
} // namespace

TEST_F(GuardedTest, TheFlowGoesOnHoweverItsStepEnds)
{
    Story events;
    for (const char* how : {"plays", "throws", "destroys itself"}) Flow(events, Node::New("widget").Add<Widget>(), how);
    Run(1);
    std::ranges::sort(events);
    EXPECT_EQ(events,
              (Story{"destroys itself, and the flow goes on", "plays, and is done", "throws, and the flow goes on"}));
}
