#pragma once

#include "engine/base/Action.h"

#include <concepts>
#include <optional>
#include <string>
#include <string_view>

class Node;

// A loggable value: a string, a number or an exception. A null message is ignored.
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
    requires std::is_arithmetic_v<Number>
    LogMessage(Number number) : m_text(std::to_string(number))
    {
    }

    const std::optional<std::string>& Text() const { return m_text; }

private:
    std::optional<std::string> m_text;
};

struct LogOptions
{
    const Node* ctx = nullptr; // its path is appended to the message
    bool output = true;        // whether the output hook gets the message too
};

// The game's log. Warnings and errors also go to the output hook, whatever the switches say; analytics uses the hook to
// send each distinct error as an "error_info" event.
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
