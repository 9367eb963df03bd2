/*
 * Checks how coroutines live and die with the objects whose methods they are. Cooks are components
 * whose tasks wait for simulated time, frames, completions or each other; waiters are plain shared
 * objects. Guards inside the coroutines write to the trace when they are destroyed, which shows
 * the exact moment a task ends, whether it finished or was cancelled. The last tests cover
 * actions, which call such methods later, and the end of the scene.
 */
#include "SceneTest.h"

#include "engine/base/Action.h"
#include "engine/time/Task.h"

namespace
{
// A guard that records its destruction.
struct Guard
{
    std::vector<std::string>& trace;
    std::string name;
    // As a local of a coroutine the guard goes when the body ends or when a suspended task is
    // cancelled, so this line appears in both cases.
    ~Guard() { trace.push_back(name + " let go"); }
};

class Cook final : public Component
{
public:
    std::vector<std::string>* trace = nullptr;
    Completion<int> order;

    Task<int> Bake()
    {
        // Goes before the awaiter resumes, so "oven let go" comes before "serves 7".
        const Guard guard{*trace, "oven"};
        co_await Seconds(1);
        trace->push_back("baked");
        co_return 7;
    }
    Task<> Serve(Cook& baker)
    {
        const Guard guard{*trace, "plate"};
        trace->push_back("serves " + std::to_string(co_await baker.Bake()));
    }
    Task<> TakeOrder() { trace->push_back("order " + std::to_string(co_await order)); }
    Task<> TakeOrders()
    {
        while (true)
        {
            // A completion stays complete. Without a new one the next wait would return the old
            // value at once and the loop would never pause.
            order = {};
            co_await TakeOrder();
        }
    }
    Task<> Burn()
    {
        // Puts the throw behind a wait, so the exception arises when the task is resumed and not
        // within the call that began it.
        co_await NextFrame();
        throw std::runtime_error("burnt");
    }
    Task<> Rescue()
    {
        try
        {
            co_await Burn();
        }
        catch (const std::runtime_error& error)
        {
            trace->push_back(std::string("saved the ") + error.what());
        }
    }
    // Unlike a Task, a Routine also ends when its node is switched off.
    Routine Whistle()
    {
        const Guard guard{*trace, "whistle"};
        co_await Seconds(1);
        trace->push_back("whistled");
    }
    Task<> LeaveKitchen()
    {
        const Guard guard{*trace, "apron"};
        // Cancels the task that is just running. A coroutine can't be removed in the middle of a
        // step, so it goes on to its next wait and ends there.
        GetNode().Destroy();
        trace->push_back("still talking");
        co_await NextFrame();
        trace->push_back("must not be reached");
    }
};

// Not a component: its tasks find their owner through the shared pointer and keep it alive while
// they wait.
class Waiter : public std::enable_shared_from_this<Waiter>
{
public:
    explicit Waiter(std::vector<std::string>& trace) : trace(trace) {}
    ~Waiter() { trace.push_back("waiter goes home"); }
    Task<> Walk()
    {
        co_await Delay(500);
        trace.push_back("arrives");
    }
    // Takes the completion by value, so the coroutine has its own handle to the shared state for
    // as long as it waits.
    Task<> TakeOrder(Completion<int> order) { trace.push_back("order " + std::to_string(co_await order)); }
    std::vector<std::string>& trace;
};

// Still works while it goes home.
class RestlessWaiter final : public Waiter
{
public:
    using Waiter::Waiter;
    // By now the last shared pointer is gone, so the new task can't hold the object and has to end
    // at its first wait, before the base class is destroyed.
    ~RestlessWaiter() { Walk(); }
};

class Apprentice final : public Component
{
public:
    Task<> Learn()
    {
        const Guard guard{*trace, "book"};
        co_await Seconds(1);
    }
    // Writes to the same trace as the guard, to show whether tasks end before or after this
    // callback.
    void Destroyed() override { trace->push_back("leaves"); }
    std::vector<std::string>* trace = nullptr;
};

class TaskTest : public SceneTest
{
protected:
    Cook& NewCook(const char* name)
    {
        Cook& cook = Node::New(name).Add<Cook>();
        cook.trace = &trace;
        return cook;
    }
    Story TakeTrace() { return std::exchange(trace, {}); }
    Story trace;
};
} // namespace

TEST_F(TaskTest, ATaskRunsAtOnceToItsFirstWaitAndGivesItsResult)
{
    Cook& cook = NewCook("cook");
    // The task isn't kept anywhere; dropping what the call returns doesn't cancel it.
    cook.Serve(cook);
    Run(0.9);
    EXPECT_EQ(TakeTrace(), Story{});
    Run(0.2);
    EXPECT_EQ(TakeTrace(), (Story{"baked", "oven let go", "serves 7", "plate let go"}));
}

TEST_F(TaskTest, IsCancelledWithItsComponentAndCancelsItsAwaiter)
{
    Cook& baker = NewCook("baker");
    Cook& server = NewCook("server");
    server.Serve(baker);
    baker.GetNode().Destroy();
    // The baker's end cancels its own task first and then the server's, which could never get a
    // result. Both happen within Destroy, without a frame.
    EXPECT_EQ(TakeTrace(), (Story{"oven let go", "plate let go"}));

    Cook& slowBaker = NewCook("slow baker");
    server.Serve(slowBaker);
    // The other way round nothing spreads: the awaited task runs to its end with nobody left to
    // take the 7.
    server.GetNode().Destroy();
    EXPECT_EQ(TakeTrace(), (Story{"plate let go"})) << "the baker isn't kept from baking";
    Run(1.1);
    EXPECT_EQ(TakeTrace(), (Story{"baked", "oven let go"}));
}

TEST_F(TaskTest, ATaskThatCancelsItselfStopsAtItsNextWait)
{
    NewCook("cook").LeaveKitchen();
    EXPECT_EQ(TakeTrace(), (Story{"still talking", "apron let go"}));
    Run(0.1);
    EXPECT_EQ(TakeTrace(), Story{});
}

TEST_F(TaskTest, ATaskOfADestroyedComponentStopsAtItsFirstWait)
{
    // Destroying the node and destroying just the component must have the same effect.
    const std::pair<const char*, void (*)(Cook&)> ends[] = {{"its node", [](Cook& cook) { cook.GetNode().Destroy(); }},
                                                            {"itself", [](Cook& cook) { cook.Destroy(); }}};
    for (const auto& [what, destroy] : ends)
    {
        SCOPED_TRACE(what);
        Cook& cook = NewCook("cook");
        Cook& server = NewCook("server");
        destroy(cook);
        cook.Bake(); // somebody still calls it in this frame
        EXPECT_EQ(TakeTrace(), Story{"oven let go"});
        // The server is alive, but the task it awaits ends at its first wait, and that cancels the
        // server's too.
        server.Serve(cook);
        EXPECT_EQ(TakeTrace(), (Story{"oven let go", "plate let go"}));
        // Here the task already waits and belongs to a living cook. Handing it to the destroyed
        // one ends it on the spot.
        server.Bake().BelongTo(cook);
        EXPECT_EQ(TakeTrace(), Story{"oven let go"});
        Run(1.1);
        EXPECT_EQ(TakeTrace(), Story{});
    }
}

TEST_F(TaskTest, WhatComesToADestroyedNodeEndsItsTasksBeforeItGoes)
{
    Node& kitchen = Node::New("kitchen");
    // Happens before anything is put inside, so the apprentice arrives at a node that is already
    // on its way out.
    kitchen.Destroy();
    Apprentice& late = Node::New("late", &kitchen).Add<Apprentice>();
    late.trace = &trace;
    late.Learn();
    Run(0.1);
    // The task may begin, but it must be gone before Destroyed runs, so that it can't outlast its
    // component.
    EXPECT_EQ(TakeTrace(), (Story{"book let go", "leaves"}));
}

TEST_F(TaskTest, ARoutineAlsoEndsWhenItsNodeIsSwitchedOff)
{
    Cook& cook = NewCook("cook");
    cook.Whistle();
    cook.Bake();
    cook.GetNode().SetActive(false);
    // Only the routine ends; the task goes on baking while its node is inactive.
    EXPECT_EQ(TakeTrace(), (Story{"whistle let go"}));
    Run(1.1);
    EXPECT_EQ(TakeTrace(), (Story{"baked", "oven let go"}));
}

TEST_F(TaskTest, ATaskKeepsItsSharedObject)
{
    // The temporary pointer is gone after this statement. From then on only the waiting task holds
    // the waiter, who therefore goes home after arriving.
    std::make_shared<Waiter>(trace)->Walk();
    EXPECT_EQ(TakeTrace(), Story{});
    Run(0.6);
    EXPECT_EQ(TakeTrace(), (Story{"arrives", "waiter goes home"}));

    std::make_shared<RestlessWaiter>(trace);
    Run(0.6);
    EXPECT_EQ(TakeTrace(), Story{"waiter goes home"}) << "nothing can keep it any more";
}

TEST_F(TaskTest, WaitsFollowTheDrivenClock)
{
    Cook& cook = NewCook("cook");
    cook.Bake();
    const auto waiter = std::make_shared<Waiter>(trace);
    waiter->Walk();
    // A single frame of 5 s ends the Delay of 500 ms but not the Seconds(1), which count just a
    // part of so long a frame. Another 0.75 s complete them.
    scene.Frame(5);
    EXPECT_EQ(TakeTrace(), Story{"arrives"}) << "real time goes on while the phone is put away";
    Run(0.75);
    EXPECT_EQ(TakeTrace(), (Story{"baked", "oven let go"}));
}

TEST_F(TaskTest, ACompletionResumesEachAwaiterOnce)
{
    Cook& first = NewCook("first");
    Cook& second = NewCook("second");
    // Copies of a completion share one state, so setting the first also resumes whoever waits for
    // the second.
    second.order = first.order;
    first.TakeOrder();
    second.TakeOrder();
    first.order.Set(3);
    first.order.Set(4);
    // Asks after the value was set, so it gets the 3 at once. The 4 came too late to count.
    first.TakeOrder();
    EXPECT_EQ(TakeTrace(), (Story{"order 3", "order 3", "order 3"}));
}

TEST_F(TaskTest, AnAwaiterMayReplaceTheCompletionThatHasResumedIt)
{
    Cook& cook = NewCook("cook");
    cook.TakeOrders();
    const Completion<int> first = cook.order;
    // Set resumes the loop before it returns, and the loop then puts a new completion into the
    // member on which Set is still at work. The 3 must not slip into that new one.
    cook.order.Set(3);
    EXPECT_EQ(TakeTrace(), Story{"order 3"}) << "the next order hasn't come yet";
    cook.order.Set(4);
    // Reaches the old state, which already has its value, so the order now awaited isn't touched.
    first.Set(5);
    EXPECT_EQ(TakeTrace(), Story{"order 4"});
}

TEST_F(TaskTest, ExceptionsReachTheAwaiterOrElseTheLog)
{
    Cook& cook = NewCook("cook");
    cook.Rescue();
    Run(0.1);
    EXPECT_EQ(TakeTrace(), Story{"saved the burnt"});
    // An exception that an awaiter has caught isn't logged; the second Burn has no awaiter and is.
    EXPECT_TRUE(logged.empty());
    cook.Burn();
    Run(0.1);
    EXPECT_EQ(logged, Story{"A task failed: burnt"});
}

TEST_F(TaskTest, ActionsCompareByObjectAndMethod)
{
    struct Bell
    {
        int rings = 0;
        void Ring() { rings++; }
        void Stop() {}
    } bell, other;
    Action<> ring(&bell, &Bell::Ring);
    EXPECT_EQ(ring, Action<>(&bell, &Bell::Ring));
    EXPECT_NE(ring, Action<>(&bell, &Bell::Stop));
    EXPECT_NE(ring, Action<>(&other, &Bell::Ring));
    ring();
    EXPECT_EQ(bell.rings, 1);

    auto waiter = std::make_shared<Waiter>(trace);
    // Made from a bare pointer, yet the action notices that the shared object is gone.
    const Action<> walk(waiter.get(), &Waiter::Walk);
    waiter.reset();
    // Drops the line the waiter wrote when the reset destroyed him.
    TakeTrace();
    walk();
    Run(1);
    EXPECT_EQ(TakeTrace(), Story{}) << "a destroyed object isn't called";
}

TEST_F(TaskTest, AnActionMayReassignItself)
{
    std::string said;
    Action<> press;
    press = [&, first = std::string("only the first time")] {
        // Replaces the function that is just running. Its captured text is read in the next line,
        // so the call has to keep the old function alive until it returns.
        press = [&said] { said += ", then something else"; };
        said = first;
    };
    press();
    press();
    EXPECT_EQ(said, "only the first time, then something else");
}

// Uses no fixture, because the scene must end while the trace and the completion live on.
TEST(TaskEndTest, NothingGoesOnAfterTheLastScene)
{
    std::vector<std::string> trace;
    const Completion<int> order;
    {
        const Scene scene;
        std::make_shared<Waiter>(trace)->Walk();
        std::make_shared<Waiter>(trace)->TakeOrder(order);
    }
    // The waiter's task went with the scene, so nobody is left to resume and no order is recorded.
    order.Set(3);
    EXPECT_EQ(trace, (std::vector<std::string>{"waiter goes home", "waiter goes home"}));
}
