/*
 * Passes a message to two places that don't depend on each other: the engine's log, if the switch
 * for its kind is on, and the output hook, if the options ask for it.
 */
#include "framework/core/ZQDebug.h"

#include "engine/base/Log.h"
#include "engine/scene/Node.h"
#include "framework/core/Singletons.h"

namespace
{
struct Output
{
    Action<ZQDebug::Kind, const std::string&> m_OnOutputLog;
};

void Write(bool isEnabled, LogLevel level, ZQDebug::Kind kind, const LogMessage& message, LogOptions options)
{
    if (!message.Text()) return;
    const std::string& text = *message.Text();
    // The path goes to the log alone; the hook gets the bare text, so one error reported for two
    // nodes looks the same there.
    if (isEnabled) Log::Write(level, options.ctx ? text + " (" + options.ctx->Path() + ")" : text);
    if (options.output) Singletons::The<Output>().m_OnOutputLog(kind, text);
}
} // namespace

void ZQDebug::Log(const LogMessage& message)
{
    Write(EnableLog, LogLevel::Info, Kind::Info, message, {.output = false});
}

void ZQDebug::LogWarning(const LogMessage& message, LogOptions options)
{
    Write(EnableLogWarning, LogLevel::Warning, Kind::Warning, message, options);
}

void ZQDebug::LogError(const LogMessage& message, LogOptions options)
{
    Write(EnableLogError, LogLevel::Error, Kind::Error, message, options);
}

void ZQDebug::SetOnOutputLog(Action<Kind, const std::string&> onOutputLog)
{
    Singletons::The<Output>().m_OnOutputLog = std::move(onOutputLog);
}
