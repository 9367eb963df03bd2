#pragma once

#include "engine/base/Action.h"

#include <concepts>
#include <optional>
#include <string>
#include <string_view>

class Node;

// What can be logged: a text, a number, an error; or none, of which nobody hears.
class LogMessage
{
public:
    LogMessage(std::nullptr_t) {}
    LogMessage(const char* text)
    {
        if (text) m_text = text;
    }
    LogMessage(std::string_view text) : m_text(text) {}
    LogMessage(std::string text) : m_text(std::move(text)) {}
    LogMessage(const std::exception& error) : m_text(error.what()) {}
    template <class Number>
    requires std::is_arithmetic_v<Number> LogMessage(Number number) : m_text(std::to_string(number)) {}

    const std::optional<std::string>& Text() const { return m_text; }

private:
    std::optional<std::string> m_text;
};

struct LogOptions
{
    const Node* ctx = nullptr; // where in the scene it went wrong
    bool output = true;        // whether the makers of the game hear of it too
};

// The game's log. Warnings and errors also go out to the makers of the game, whether or not they are written here.
class ZQDebug
{
public:
    enum class Kind { Error, Assert, Warning, Info, Exception };

    static void Log(const LogMessage& message);
    static void LogWarning(const LogMessage& message, LogOptions options = {});
    static void LogError(const LogMessage& message, LogOptions options = {});

    static void SetOnOutputLog(Action<Kind, const std::string&> onOutputLog);

    static inline bool EnableLog = true, EnableLogWarning = true, EnableLogError = true;
};
