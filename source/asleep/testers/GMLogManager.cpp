#include "asleep/testers/GMLogManager.h"

#include "engine/system/CallStack.h"

void GMLogManager::InitLogo()
{
    m_observer.emplace([this](LogLevel level, std::string_view text) {
        m_ErrorLogs.push_back({level, Format("{0}\n{1}", text, level == LogLevel::Error ? CallStack() : "")});
        LogAddedDelegate(LogData(m_ErrorLogs.back())); // a copy, because the listener may clear the list
    });
}
