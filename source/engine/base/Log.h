#pragma once

#include <functional>
#include <string>
#include <string_view>

// The engine's log, written to standard error. Game code uses ZQDebug, which is built on this and also reports errors
// to analytics.
enum class LogLevel { Debug, Info, Warning, Error };

namespace Log
{
void Write(LogLevel level, std::string_view text);
std::string Line(LogLevel level, std::string_view text); // as it is printed: "error: …"
inline void Debug(std::string_view text) { Write(LogLevel::Debug, text); }
inline void Info(std::string_view text) { Write(LogLevel::Info, text); }
inline void Warning(std::string_view text) { Write(LogLevel::Warning, text); }
inline void Error(std::string_view text) { Write(LogLevel::Error, text); }

// Lines below this level are dropped; Info at first.
void SetLowestLevel(LogLevel level);

// Receives each line instead of standard error, while it lives. Only the newest listener receives.
class Listener
{
public:
    explicit Listener(std::function<void(LogLevel, std::string_view)> onLine);
    ~Listener();
    Listener(const Listener&) = delete;
    Listener& operator=(const Listener&) = delete;

private:
    friend void Write(LogLevel level, std::string_view text);

    std::function<void(LogLevel, std::string_view)> m_onLine;
    Listener* m_before;
};
} // namespace Log
