#pragma once

#include "engine/time/Task.h"

// How long the player waits for the account service, behind the overlay.
constexpr int AccountTimeoutSeconds = 10;

// The service's first answer, or `failure` if it gives none in time.
template <class T>
Task<T> AnswerInTime(Completion<T> answer, T failure, int seconds = AccountTimeoutSeconds)
{
    [](Completion<T> late, T value, int after) -> Task<> {
        co_await Wait(Wait::Until::RealTime, after);
        late.Set(std::move(value));
    }(answer, std::move(failure), seconds);
    co_return co_await answer;
}
