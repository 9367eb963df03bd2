#pragma once

#include "engine/base/Ref.h"

#include <cassert>
#include <concepts>
#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <optional>
#include <utility>
#include <vector>

// Work that takes more than a frame, written as if it didn't:
//
//     Task<> Oven::Bake()
//     {
//         co_await Seconds(3);
//         ShowCake();
//     }
//
// A task starts at once and runs until its first real wait. Whose member function it is decides how long it lives: a
// component's task ends with the component, and all its locals are let go; a shared object's task keeps the object. Who
// awaits a task that was ended ends with it. So nothing ever goes on with a dead `this`, and nobody has to look.
//
// One thing g++ 12 gets wrong: a plain struct that is made inside the awaited expression, `co_await Send({.url = url})`, is
// freed twice. Make it in the line before.

class TaskHolder;

// The life of one coroutine.
class RunningTask
{
public:
    RunningTask(const RunningTask&) = delete;
    RunningTask& operator=(const RunningTask&) = delete;

    // Stops for good where it waits now. If it is at work this very moment, it stops at its next wait.
    void End();
    bool IsRoutine() const { return m_isRoutine; }

    // For what can be awaited: Suspend comes last, because the task may be gone when it returns.
    void Suspend();
    void Resume();

    // Hears of errors that nobody awaited. They are logged when nobody is set.
    static std::function<void(std::exception_ptr)> unseenError;

protected:
    RunningTask() = default;
    ~RunningTask();
    void BelongTo(Object& owner);
    void Keep(std::shared_ptr<const void> object) { m_kept = std::move(object); }
    void Finish();

    // g++ 12 lays out a coroutine wrongly that awaits in a condition, `if (co_await …)`, and has no variable of its own.
    struct TheBeginning
    {
        std::coroutine_handle<> frame;

        bool await_ready() noexcept { return false; }
        bool await_suspend([[maybe_unused]] std::coroutine_handle<> real) noexcept
        {
            assert(frame == real && "keep what this coroutine awaits in a variable before you look at it");
            return false;
        }
        void await_resume() noexcept {}
    };

    struct TheEnd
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
    bool m_isWorking = true, m_isEnded = false, m_isDone = false;
};

// The part of a Task that doesn't care about its result.
class TaskHolder
{
public:
    TaskHolder(TaskHolder&& other) noexcept;
    TaskHolder& operator=(TaskHolder&& other) noexcept;
    ~TaskHolder();

    // Done or ended; a task that nobody started counts as ended.
    bool IsOver() const { return !m_task || m_task->m_isDone; }
    void End();
    // From now on it ends with this object, whosever function it is.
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
            using Kind = std::remove_cvref_t<Owner>; // g++ 12 takes a member function's owner for a reference
            if constexpr (std::derived_from<Kind, Object>)
                this->BelongTo(const_cast<Kind&>(owner));
            else if constexpr (requires { owner.weak_from_this(); })
                this->Keep(owner.weak_from_this().lock());
        }

        Task get_return_object() { return Task(*this); }
        typename TaskResult<T>::TheBeginning initial_suspend() noexcept { return {this->m_frame}; }
        typename TaskResult<T>::TheEnd final_suspend() noexcept { return {}; }
        void unhandled_exception() { this->m_error = std::current_exception(); }

    private:
        void Start() { this->m_frame = std::coroutine_handle<promise_type>::from_promise(*this); }
        friend class Routine;
    };

    // A task that nobody started; for members that are filled later.
    Task() = default;

    T await_resume()
    {
        ThrowErrors();
        return static_cast<promise_type*>(Running())->Take();
    }

protected:
    explicit Task(promise_type& promise) : TaskHolder(promise) {}
};

// A task that also ends when its node is switched off, as delays that belong to something visible do.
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

// Waits for a moment. All follow the driven clock, and each ends in a later frame than it began (but for EndOfFrame).
class Wait
{
public:
    enum class Until { RealTime, GameTime, NextFrame, EndOfFrame };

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

    // For the one who drives the frame.
    static void ResumeDue();
    static void ResumeEndOfFrame();
    static void EndAll(); // nobody waits any longer, and what they wanted to do is never done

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

// An answer that somebody else gives later, once. Copies share it; what comes after the first answer is ignored.
template <class T>
class Completion
{
public:
    void Set(T value) const
    {
        if (m_state->value) return;
        m_state->value = std::move(value);
        // One after the other, because each may end others or start to wait anew.
        while (!m_state->waiting.empty())
        {
            Waiter* next = m_state->waiting.front();
            m_state->waiting.erase(m_state->waiting.begin());
            std::exchange(next->task, nullptr)->Resume();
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
    struct Waiter
    {
        std::shared_ptr<State> state;
        RunningTask* task = nullptr;

        ~Waiter()
        {
            if (task) std::erase(state->waiting, this);
        }
        bool await_ready() const { return state->value.has_value(); }
        template <std::derived_from<RunningTask> Awaiter>
        void await_suspend(std::coroutine_handle<Awaiter> awaiter)
        {
            task = &awaiter.promise();
            state->waiting.push_back(this);
            task->Suspend();
        }
        T await_resume() const { return *state->value; }
    };

    std::shared_ptr<State> m_state = std::make_shared<State>();
};
