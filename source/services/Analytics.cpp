#include "services/Analytics.h"

#include "engine/time/Clock.h"
#include "services/Phone.h"

#include <filesystem>

namespace libmediation
{
Analytics::Analytics()
{
    constexpr std::uintmax_t MaxBytes = 1'000'000;
    const std::string file = Phone::File("analytics.log");
    std::error_code error;
    const std::uintmax_t size = std::filesystem::file_size(file, error);
    m_log.open(file, !error && size < MaxBytes ? std::ios::app : std::ios::trunc);
}

void Analytics::Write(const std::string& event, const std::string& params)
{
    m_log << Clock::LocalTime().ToText("yyyy-MM-dd HH:mm:ss") << ' ' << event << ' ' << params << std::endl;
}
} // namespace libmediation
