/*
 * Passes each line that reaches the lowest level to the observers, then to one place only: the
 * newest listener, or standard error without one.
 */
#include "engine/base/Log.h"

#include "engine/base/LogObserver.h"

#include <cstdio>
#include <utility>

namespace Log
{
namespace
{
LogLevel lowestLevel = LogLevel::Info;
Listener* newestListener = nullptr;
} // namespace

void Write(LogLevel level, std::string_view text)
{
    if (level < lowestLevel) return;
    LogObserver::Notify(level, text);
    if (newestListener) return newestListener->m_onLine(level, text);
    std::fprintf(stderr, "%s\n", Line(level, text).c_str());
}

std::string Line(LogLevel level, std::string_view text)
{
    // Indexed by the level's number, so the order must match LogLevel.
    constexpr const char* Names[] = {"debug: ", "info: ", "warning: ", "error: "};
    return Names[static_cast<int>(level)] + std::string(text);
}

void SetLowestLevel(LogLevel level) { lowestLevel = level; }

Listener::Listener(std::function<void(LogLevel, std::string_view)> onLine)
    : m_onLine(std::move(onLine)), m_before(std::exchange(newestListener, this))
{
}

// Listeners must end in reverse order of their making, as this restores the one that was newest
// before.
Listener::~Listener() { newestListener = m_before; }
} // namespace Log
