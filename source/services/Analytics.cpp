/*
 * Appends events as lines of text to a log and can read them back as entries. Write puts the line
 * into the stream and tells onEvent at once, while FlushLater flushes the stream when the frame
 * ends. ReadLog relies on the layout that Write gives a line.
 */
#include "services/Analytics.h"

#include "engine/time/Clock.h"
#include "services/Phone.h"

#include <filesystem>

namespace libmediation
{
constexpr const char* AnalyticsFile = "analytics.log";
constexpr std::string_view AnalyticsTime = "yyyy-MM-dd HH:mm:ss";

Analytics::Analytics()
{
    constexpr std::uintmax_t MaxBytes = 1'000'000;
    const std::string file = Phone::LogFile(AnalyticsFile);
    std::error_code error;
    const std::uintmax_t size = std::filesystem::file_size(file, error);
    // A file that can't be measured, or has reached 1,000,000 bytes, is started afresh.
    m_log.open(file, !error && size < MaxBytes ? std::ios::app : std::ios::trunc);
}

void Analytics::Write(const std::string& event, const std::string& params)
{
    m_log << Clock::LocalTime().ToText(AnalyticsTime) << ' ' << event << ' ' << Phone::Harmless(params) << '\n';
    FlushLater();
    onEvent({event, params});
}

Task<> Analytics::FlushLater()
{
    // The first event of a frame schedules the flush; later ones find the flag set and leave.
    if (std::exchange(m_isFlushing, true)) co_return;
    co_await EndOfFrame();
    m_isFlushing = false;
    m_log.flush();
}

void Analytics::ForgetEvents()
{
    m_log.close();
    m_log.open(Phone::LogFile(AnalyticsFile), std::ios::trunc);
}

std::vector<Analytics::Entry> Analytics::ReadLog()
{
    m_log.flush();
    std::vector<Entry> entries;
    std::ifstream log(Phone::File(AnalyticsFile));
    for (std::string line; std::getline(log, line);)
    {
        // Drops the time and the space after it, 19 + 1 = 20 characters.
        line.erase(0, AnalyticsTime.size() + 1);
        // Without a brace the body starts at the line's end, and the event loses just its last
        // character, the space written before empty params.
        const std::size_t body = std::min(line.find('{'), line.size());
        if (body > 0) entries.push_back({line.substr(0, body - 1), line.substr(body)});
    }
    return entries;
}
} // namespace libmediation
