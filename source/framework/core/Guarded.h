#pragma once

#include "engine/time/Task.h"
#include "framework/core/ZQDebug.h"

// Runs one step of a flow that must go on: an exception is logged, and the result is false.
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
    try
    {
        co_await step;
        co_return true;
    }
    catch (const std::exception& error)
    {
        ZQDebug::LogError(error);
        co_return false;
    }
}

// For a step that can also fail by its result.
inline Task<bool> Guarded(Task<bool> step)
{
    try
    {
        co_return co_await step;
    }
    catch (const std::exception& error)
    {
        ZQDebug::LogError(error);
        co_return false;
    }
}
