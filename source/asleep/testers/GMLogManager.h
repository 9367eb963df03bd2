#pragma once

#include "engine/base/Action.h"
#include "engine/base/LogObserver.h"
#include "framework/core/SingleTon.h"

#include <optional>
#include <string>
#include <vector>

// A line of the log, for GM_LogPanel.
struct LogData
{
    LogLevel logType;
    std::string msg; // with the call stack of an error
};

// Collects the log for testers. Nothing calls InitLogo in the released game.
class GMLogManager final : public SingleTon<GMLogManager>
{
public:
    void InitLogo();
    const std::vector<LogData>& GetLogs() const { return m_ErrorLogs; }
    void ClearLog() { m_ErrorLogs.clear(); }

    Action<const LogData&> LogAddedDelegate;

private:
    std::vector<LogData> m_ErrorLogs;
    std::optional<LogObserver> m_observer;
};
