#pragma once

#include <functional>
#include <string>
#include <string_view>

// The program's own voice to the people who build it. What players' phones report goes through the game's log, which
// stands on this one.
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

// Hears each line instead of standard error, until it goes out of scope. The newest listener hears first and alone.
class Listener
{
public:
    explicit Listener(std::function<void(LogLevel, std::string_view)> hear);
    ~Listener();
    Listener(const Listener&) = delete;
    Listener& operator=(const Listener&) = delete;

private:
    friend void Write(LogLevel level, std::string_view text);

    std::function<void(LogLevel, std::string_view)> m_hear;
    Listener* m_before;
};
} // namespace Log
