/*
 * Keeps the living observers in the order they were made and hands each of them the log's lines.
 */
#include "engine/base/LogObserver.h"

#include <utility>

namespace
{
std::vector<const LogObserver*> observers;
bool isNotifying = false;
} // namespace

LogObserver::LogObserver(OnLine onLine) : m_onLine(std::move(onLine)) { observers.push_back(this); }
LogObserver::~LogObserver() { std::erase(observers, this); }

void LogObserver::Notify(LogLevel level, std::string_view text)
{
    // Emptiness is tested first, because returning after the exchange had set the flag would leave
    // it set.
    if (observers.empty() || std::exchange(isNotifying, true)) return;
    for (std::size_t i = 0; i < observers.size(); i++) observers[i]->m_onLine(level, text); // one may end another
    isNotifying = false;
}
