#include "engine/base/Log.h"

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
    if (newestListener) return newestListener->m_hear(level, text);

    constexpr const char* Names[] = {"debug", "info", "warning", "error"};
    std::fprintf(stderr, "%s: %.*s\n", Names[static_cast<int>(level)], static_cast<int>(text.size()), text.data());
}

void SetLowestLevel(LogLevel level) { lowestLevel = level; }

Listener::Listener(std::function<void(LogLevel, std::string_view)> hear)
    : m_hear(std::move(hear)), m_before(std::exchange(newestListener, this))
{
}

Listener::~Listener() { newestListener = m_before; }
} // namespace Log
