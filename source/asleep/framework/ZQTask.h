#pragma once

#include "engine/time/Task.h"

// `co_await ZQTask::Delay(500)` waits real milliseconds. It is the engine's own Delay.
namespace ZQTask
{
using ::Delay;
}
