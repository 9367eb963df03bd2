/*
 * Points standard error at a new log file, so that log lines and other output share one file in
 * the order they arrive. The constructor first moves the previous log aside, then redirects and
 * starts to listen; the destructor gives the old standard error back. Each line written is
 * followed by a check of the size.
 */
#include "engine/system/LogFile.h"

#include "engine/system/Files.h"
#include "engine/system/OpenFile.h"

#include <fcntl.h>
#include <unistd.h>

#include <cstdio>
#include <ctime>

namespace
{
std::string TimeOfDay()
{
    const std::time_t now = std::time(nullptr);
    std::tm local{};
    localtime_r(&now, &local);
    char text[32];
    return {text, std::strftime(text, sizeof text, "%F %T ", &local)};
}
} // namespace

LogFile::LogFile(const std::string& folder) : m_name(folder + "/log.txt")
{
    if (Files::Exists(m_name)) Files::Rename(m_name, folder + "/log.before.txt");
    // DropOlderHalf depends on these flags: it reads through the same descriptor, and after it has
    // emptied the file, O_APPEND puts the next write at the new end instead of the old offset.
    const OpenFile file(m_name, O_CREAT | O_TRUNC | O_RDWR | O_APPEND, OpenFile::ForOwner);
    if (!file.IsOpen()) return;
    m_terminal = fcntl(STDERR_FILENO, F_DUPFD_CLOEXEC, 0);
    dup2(file.Number(), STDERR_FILENO);
    m_listener.emplace([this](LogLevel level, std::string_view text) { Write(level, text); });
}

LogFile::~LogFile()
{
    // Still -1 when no file could be opened, so there is nothing to restore.
    if (m_terminal < 0) return;
    dup2(m_terminal, STDERR_FILENO);
    close(m_terminal);
}

void LogFile::Write(LogLevel level, std::string_view text) const
{
    std::fprintf(stderr, "%s%s\n", TimeOfDay().c_str(), Log::Line(level, text).c_str());
    if (lseek(STDERR_FILENO, 0, SEEK_END) > static_cast<off_t>(LargestSize)) DropOlderHalf();
}

void LogFile::DropOlderHalf() const
{
    // Once past 2,000,000 bytes, the last 1,000,000 are kept.
    std::string newer(LargestSize / 2, '\0');
    const off_t start = lseek(STDERR_FILENO, 0, SEEK_END) - static_cast<off_t>(newer.size());
    const ssize_t count = pread(STDERR_FILENO, newer.data(), newer.size(), start);
    if (count < 0 || ftruncate(STDERR_FILENO, 0) != 0) return;
    newer.resize(static_cast<std::size_t>(count));
    // The first line is probably cut, so writing starts after its end. Without a line break npos +
    // 1 is 0, and everything is kept.
    std::fwrite(newer.data() + newer.find('\n') + 1, 1, newer.size() - newer.find('\n') - 1, stderr);
}
