#pragma once

#include "engine/time/Task.h"
#include "ui/tips/WaitOverlay.h"

#include <chrono>
#include <functional>

// A service's first answer, or `failure` if it gives none in time.
template <class T>
Task<T> AnswerInTime(Completion<T> answer, T failure, std::chrono::seconds longest)
{
    [](Completion<T> late, T value, std::chrono::seconds after) -> Task<> {
        co_await Wait(Wait::Until::RealTime, static_cast<double>(after.count()));
        late.Set(std::move(value));
    }(answer, std::move(failure), longest);
    co_return co_await answer;
}

// The player waits for the answer to the latest request, and no longer for that to an earlier one. A service has half a minute,
// after the time that the player takes on a screen of its own.
inline Task<bool> IsAnsweredInTime(Completion<bool>& latest, std::function<bool()> isPlayerAtWork = {})
{
    constexpr std::chrono::seconds Longest(30);
    latest.Set(true);
    const Completion<bool> answer = latest = {};
    WaitOverlay wait(Longest);
    for (; isPlayerAtWork && isPlayerAtWork(); co_await NextFrame()) wait.StartAgain();
    co_return co_await AnswerInTime(answer, false, Longest);
}
