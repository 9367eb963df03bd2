#pragma once

#include "engine/base/Log.h"

#include <optional>
#include <string>

// Writes the log into a file while it lives, and all else that is printed to standard error, as some drivers do. The log
// of the previous run is kept beside it.
class LogFile
{
public:
    static constexpr std::size_t LargestSize = 2'000'000; // beyond, its older half is dropped

    // Where no file can be written, standard error stays as it is.
    explicit LogFile(const std::string& folder);
    ~LogFile();
    LogFile(const LogFile&) = delete;
    LogFile& operator=(const LogFile&) = delete;

private:
    void Write(LogLevel level, std::string_view text) const;
    void DropOlderHalf() const;

    const std::string m_name;
    int m_terminal = -1;
    std::optional<Log::Listener> m_listener;
};
