#pragma once

#include <coroutine>
#include <functional>
#include <memory>
#include <mutex>

// Completes once, on the main thread. Copies share their state.
class MainThreadAwaiter
{
public:
    bool IsCompleted() const;
    void OnCompleted(std::function<void()> continuation);
    void GetResult() const {}
    void Complete() const;

    bool await_ready() const { return false; } // completed or not, it goes on on the main thread
    void await_suspend(std::coroutine_handle<> awaiter) { OnCompleted(awaiter); }
    void await_resume() const { GetResult(); }

private:
    struct State
    {
        std::mutex mutex;
        bool isCompleted = false;
        std::function<void()> continuation;
    };
    std::shared_ptr<State> m_state = std::make_shared<State>();
};

// `co_await ZQWS_WaitForUpdate()` goes on on the main thread, one frame later, whichever thread it was on. For coroutines
// of other threads: a Task is on the main thread already, and awaits NextFrame().
class ZQWS_WaitForUpdate
{
public:
    MainThreadAwaiter GetAwaiter() const;
    MainThreadAwaiter operator co_await() const { return GetAwaiter(); }
};
