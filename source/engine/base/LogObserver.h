#pragma once

#include "engine/base/Log.h"

#include <functional>
#include <string_view>

// Sees each line of the log, while it lives. What it logs itself, no observer sees.
class LogObserver
{
public:
    using OnLine = std::function<void(LogLevel, std::string_view)>;

    explicit LogObserver(OnLine onLine);
    ~LogObserver();
    LogObserver(const LogObserver&) = delete;
    LogObserver& operator=(const LogObserver&) = delete;

    static void Notify(LogLevel level, std::string_view text); // for Log::Write

private:
    const OnLine m_onLine;
};
