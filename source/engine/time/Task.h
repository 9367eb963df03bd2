#pragma once

#include "engine/base/Ref.h"

#include <concepts>
#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <optional>
#include <utility>
#include <vector>

// A coroutine, for work that takes more than a frame:
//
//     Task<> Oven::Bake()
//     {
//         co_await Seconds(3);
//         ShowCake();
//     }
//
// A task starts at once and runs until it first suspends. Its owner decides its lifetime: a component's task is
// cancelled with the component, and its locals are destroyed; a shared object's task keeps the object alive. Cancelling
// a task cancels those that await it. So no coroutine resumes with a dangling `this`, and no call site has to check.

class TaskHolder;

// The state of one coroutine.
class RunningTask
{
public:
    RunningTask(const RunningTask&) = delete;
    RunningTask& operator=(const RunningTask&) = delete;

    // Cancels it at its current wait; if it is running right now, at its next one.
    void End();
    bool IsRoutine() const { return m_isRoutine; }

    // For awaitables: call Suspend last, because the task may be destroyed when it returns.
    void Suspend();
    void Resume();

    // Receives exceptions that no task awaited. Without a handler they are logged.
    static std::function<void(std::exception_ptr)> unseenError;

protected:
    RunningTask() = default;
    ~RunningTask();
    void BelongTo(Object& owner);
    void Keep(std::shared_ptr<const void> object);
    void Finish();

    struct FinalAwaiter
    {
        bool await_ready() noexcept { return false; }
        template <class Promise>
        void await_suspend(std::coroutine_handle<Promise> frame) noexcept
        {
            frame.promise().Finish();
        }
        void await_resume() noexcept {}
    };

    std::coroutine_handle<> m_frame;
    bool m_isRoutine = false;
    std::exception_ptr m_error;

private:
    friend class TaskHolder;
    void LeaveOwner();

    Object* m_owner = nullptr;
    std::shared_ptr<const void> m_kept;
    TaskHolder* m_holder = nullptr;
    RunningTask* m_awaiter = nullptr;
    bool m_isExecuting = true, m_isCancelled = false, m_isDone = false;
};

// The part of a Task that doesn't care about its result.
class TaskHolder
{
public:
    TaskHolder(TaskHolder&& other) noexcept;
    TaskHolder& operator=(TaskHolder&& other) noexcept;
    ~TaskHolder();

    // Finished or cancelled; an empty task counts as cancelled.
    bool IsOver() const { return !m_task || m_task->m_isDone; }
    void End();
    // Makes this object its owner, whichever class's coroutine it is.
    void BelongTo(Object& owner);

    bool await_ready() const { return m_task && m_task->m_isDone; }
    template <std::derived_from<RunningTask> Awaiter>
    void await_suspend(std::coroutine_handle<Awaiter> awaiter)
    {
        Continue(awaiter.promise());
    }

protected:
    TaskHolder() = default;
    explicit TaskHolder(RunningTask& task) : m_task(&task) { task.m_holder = this; }
    void ThrowErrors();
    RunningTask* Running() const { return m_task; }

private:
    friend class RunningTask;
    void Continue(RunningTask& awaiter);

    RunningTask* m_task = nullptr;
};

template <class T>
class TaskResult : public RunningTask
{
public:
    template <std::convertible_to<T> U>
    void return_value(U&& value)
    {
        m_value.emplace(std::forward<U>(value));
    }
    T Take() { return std::move(*m_value); }

private:
    std::optional<T> m_value;
};

template <>
class TaskResult<void> : public RunningTask
{
public:
    void return_void() {}
    void Take() {}
};

template <class T = void>
class Task : public TaskHolder
{
public:
    class promise_type : public TaskResult<T>
    {
    public:
        promise_type() { Start(); }
        template <class Owner, class... Rest>
        promise_type(Owner& owner, Rest&...)
        {
            Start();
            using Kind = std::remove_cvref_t<Owner>;
            if constexpr (std::derived_from<Kind, Object>)
                this->BelongTo(const_cast<Kind&>(owner));
            else if constexpr (requires { owner.weak_from_this(); })
                this->Keep(owner.weak_from_this().lock());
        }

        Task get_return_object() { return Task(*this); }
        std::suspend_never initial_suspend() noexcept { return {}; }
        typename TaskResult<T>::FinalAwaiter final_suspend() noexcept { return {}; }
        void unhandled_exception() { this->m_error = std::current_exception(); }

    private:
        void Start() { this->m_frame = std::coroutine_handle<promise_type>::from_promise(*this); }
        friend class Routine;
    };

    // An empty task, to be assigned later.
    Task() = default;

    T await_resume()
    {
        ThrowErrors();
        return static_cast<promise_type*>(Running())->Take();
    }

protected:
    explicit Task(promise_type& promise) : TaskHolder(promise) {}
};

// A task that is also cancelled when its node is deactivated.
class Routine : public Task<>
{
public:
    class promise_type : public Task<>::promise_type
    {
    public:
        template <class... Arguments>
        promise_type(Arguments&... arguments) : Task<>::promise_type(arguments...)
        {
            m_isRoutine = true;
            m_frame = std::coroutine_handle<promise_type>::from_promise(*this);
        }
        Routine get_return_object() { return Routine(*this); }
    };

private:
    using Task<>::Task;
};

// Completes when all of them have. Like any awaiter, it is cancelled with one of them.
Task<> AllOf(std::vector<Task<>> tasks);

// An awaitable point in time, by the frame clock. Except for EndOfFrame, it resumes in a later frame.
class Wait
{
public:
    enum class Until { RealTime, GameTime, NextFrame, EndOfFrame, Set };

    Wait(Until until, double seconds) : m_until(until), m_due(seconds) {}
    ~Wait();
    Wait(const Wait&) = delete;
    Wait& operator=(const Wait&) = delete;

    bool await_ready() const { return false; }
    template <std::derived_from<RunningTask> Awaiter>
    void await_suspend(std::coroutine_handle<Awaiter> awaiter)
    {
        Start(awaiter.promise());
    }
    void await_resume() const {}

    // For the frame loop.
    static void ResumeDue();
    static void ResumeEndOfFrame();
    static void EndAll(); // cancels every waiting task

    // For Completion.
    void Resume();

private:
    void Start(RunningTask& task);
    static void ResumeAll(bool (*isDue)(const Wait&));

    Until m_until;
    double m_due;
    std::uint64_t m_startFrame = 0;
    RunningTask* m_task = nullptr;
};

inline Wait Delay(int milliseconds) { return {Wait::Until::RealTime, milliseconds / 1000.0}; }
inline Wait Seconds(float gameSeconds) { return {Wait::Until::GameTime, gameSeconds}; }
inline Wait NextFrame() { return {Wait::Until::NextFrame, 0}; }
inline Wait EndOfFrame() { return {Wait::Until::EndOfFrame, 0}; } // after drawing

// A one-shot result that other code sets later. Copies share it; only the first value counts.
template <class T>
class Completion
{
public:
    void Set(T value) const
    {
        const std::shared_ptr<State> state = m_state; // an awaiter may replace this completion, or destroy it
        if (state->value) return;
        state->value = std::move(value);
        // One at a time, because each may cancel others or wait again.
        while (!state->waiting.empty())
        {
            Waiter* next = state->waiting.front();
            state->waiting.erase(state->waiting.begin());
            next->Resume();
        }
    }
    bool IsSet() const { return m_state->value.has_value(); }

    auto operator co_await() const { return Waiter{m_state}; }

private:
    struct Waiter;
    struct State
    {
        std::optional<T> value;
        std::vector<Waiter*> waiting;
    };
    struct Waiter : Wait
    {
        std::shared_ptr<State> state;

        explicit Waiter(std::shared_ptr<State> state) : Wait(Until::Set, 0), state(std::move(state)) {}
        ~Waiter() { std::erase(state->waiting, this); }
        bool await_ready() const { return state->value.has_value(); }
        template <std::derived_from<RunningTask> Awaiter>
        void await_suspend(std::coroutine_handle<Awaiter> awaiter)
        {
            state->waiting.push_back(this);
            Wait::await_suspend(awaiter);
        }
        T await_resume() const { return *state->value; }
    };

    std::shared_ptr<State> m_state = std::make_shared<State>();
};
