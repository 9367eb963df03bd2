#pragma once

#include "engine/time/Task.h"

#include <string>

// One question and its answer over UDP, without blocking.
namespace Datagram
{
struct Answer
{
    std::string bytes;
    std::string error; // empty when an answer came
};

Task<Answer> Ask(std::string host, int port, std::string question, double seconds = 3);
} // namespace Datagram
