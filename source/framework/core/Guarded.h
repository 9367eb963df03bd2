#pragma once

#include "engine/time/Task.h"
#include "framework/core/ZQDebug.h"

// These run one step of a flow that must go on: an exception is logged, and the result is false. It is false, too, for a step that is
// cancelled because its owner was destroyed. A plain co_await would then cancel the flow as well.

template <std::invocable Step>
bool Guarded(const Step& step)
{
    try
    {
        step();
        return true;
    }
    catch (const std::exception& error)
    {
        ZQDebug::LogError(error);
        return false;
    }
}

inline Task<bool> Guarded(Task<> step)
{
    while (!step.IsOver()) co_await NextFrame();
    co_return step.await_ready() && Guarded([&] { step.await_resume(); });
}

// For a step that can also fail by its result.
inline Task<bool> Guarded(Task<bool> step)
{
    while (!step.IsOver()) co_await NextFrame();
    bool isDone = false;
    co_return step.await_ready() && Guarded([&] { isDone = step.await_resume(); }) && isDone;
}
