#pragma once

#include "engine/time/Task.h"

#include <chrono>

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
