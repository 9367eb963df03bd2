/*
 * Checks that ZQWS_WaitForUpdate carries a coroutine from another thread over to the main one. The
 * coroutine notes its thread before and after the wait, and the test runs frames by hand to see
 * when it goes on.
 */
#include "SceneTest.h"

#include "asleep/framework/ZQWS_WaitForUpdate.h"
#include "asleep/framework/ZQWebSocketRunner.h"

#include <thread>

namespace
{
// A coroutine of a thread that isn't the game's.
struct Work
{
    struct promise_type
    {
        Work get_return_object() { return {}; }
        // Neither end suspends: the body starts inside the call, and the coroutine frees its own
        // frame when it finishes, so Work needs no handle.
        std::suspend_never initial_suspend() noexcept { return {}; }
        std::suspend_never final_suspend() noexcept { return {}; }
        void return_void() {}
        void unhandled_exception() { std::terminate(); }
    };
};

Work NoteThreads(std::vector<std::thread::id>& threads)
{
    threads.push_back(std::this_thread::get_id());
    co_await ZQWS_WaitForUpdate();
    threads.push_back(std::this_thread::get_id());
}
} // namespace

using ZQWebSocketRunnerTest = SceneTest;

TEST_F(ZQWebSocketRunnerTest, BringsOtherThreadsToTheMainOne)
{
    ZQWebSocketRunner::Setup();
    std::vector<std::thread::id> threads;
    std::thread other([&] { NoteThreads(threads); });
    const std::thread::id otherId = other.get_id();
    // Once joined, the other thread can't touch the vector, which makes it fit to be read here
    // without a lock.
    other.join();
    scene.Frame(0.02);
    EXPECT_EQ(threads, std::vector{otherId}) << "it takes a frame";
    scene.Frame(0.02);
    EXPECT_EQ(threads, (std::vector{otherId, std::this_thread::get_id()}));
}
