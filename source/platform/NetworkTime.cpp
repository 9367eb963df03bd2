#include "engine/time/Clock.h"
#include "framework/core/Singletons.h"
#include "framework/core/ZQDebug.h"
#include "platform/NativeMessage.h"
#include "platform/ZQBaseSDKManager.h"

namespace
{
struct State
{
    bool _EnableNetWorkTime = true;
    bool _NeedUpdateNetworkTime = true; // the server is asked in the next frame
    bool _NetworkTimeValid = false;
    // The server's time in UTC when the game started. In UTC, because a player who changes the phone's zone gains no hours.
    double _NetworkTimeOffset = 0;
};
State& The() { return Singletons::The<State>(); }

DateTime ToLocalTime(double secondsSince1970)
{
    const std::chrono::duration<double> seconds(secondsSince1970 + Clock::SecondsAheadOfUtc());
    return Year1970 + std::chrono::round<std::chrono::milliseconds>(seconds);
}

double ToUtc(DateTime localTime)
{
    return std::chrono::duration<double>(localTime - Year1970).count() - Clock::SecondsAheadOfUtc();
}
} // namespace

DateTime ZQBaseSDKManager::GetCurrentTime()
{
    const State& state = The();
    const bool isKnown = state._EnableNetWorkTime && state._NetworkTimeValid;
    return isKnown ? ToLocalTime(state._NetworkTimeOffset + Clock::Now()) : Clock::LocalTime();
}

bool ZQBaseSDKManager::NetworkTimeValid() { return !The()._EnableNetWorkTime || The()._NetworkTimeValid; }
bool ZQBaseSDKManager::EnableNetWorkTime() { return The()._EnableNetWorkTime; }

void ZQBaseSDKManager::SetEnableNetWorkTime(bool enable)
{
    The()._EnableNetWorkTime = enable;
    if (!enable) return;
    The()._NeedUpdateNetworkTime = true;
    The()._NetworkTimeValid = false;
}

void ZQBaseSDKManager::AppPaused(bool paused)
{
    if (paused) m_LastPauseTime = Clock::Now();
    m_hasReturned = !paused;
}

void ZQBaseSDKManager::Update()
{
    constexpr double LongPause = 60, AskAgain = 30;
    State& state = The();
    // The clock has only now been told how long the player was away.
    if (std::exchange(m_hasReturned, false) && Clock::Now() - m_LastPauseTime > LongPause)
    {
        state._NeedUpdateNetworkTime = true;
        state._NetworkTimeValid = false;
        return;
    }
    if (!state._EnableNetWorkTime) return;

    if (std::exchange(state._NeedUpdateNetworkTime, false))
    {
        m_lastDirtyTime = 0;
        state._NetworkTimeValid = false;
        updateServerTime();
    }
    else if (!state._NetworkTimeValid)
    {
        m_lastDirtyTime += Clock::UnscaledDelta();
        state._NeedUpdateNetworkTime = m_lastDirtyTime > AskAgain;
    }
}

// The server tells the time on its wall, like "2026-12-18 08:30:00"; only the digits count.
void ZQBaseSDKManager::HandleTimeResult(const std::string& timeData)
{
    // Asked before the player went away: it is that old now, and the server is about to be asked again.
    if (The()._EnableNetWorkTime && The()._NeedUpdateNetworkTime) return;

    const std::string refused = "HandleTimeResult TimeLengthError: ";
    if (timeData == "0") return ZQDebug::LogError(refused + "timeStamp get 0");
    try
    {
        std::string digits = NativeMessage::ToText(nlohmann::json::parse(timeData).at("msg"));
        if (digits.empty()) return ZQDebug::LogError(refused + "time parse error time length error: time lenght < 1");
        std::erase_if(digits, [](char c) { return c < '0' || c > '9'; });
        if (digits.size() != std::string_view("yyyyMMddHHmmss").size())
            return ZQDebug::LogError(refused + "time parse error time length error: timestr is:" + digits);
        const std::optional<DateTime> time = DateTime::Parse(digits, "yyyyMMddHHmmss");
        if (!time) throw std::invalid_argument("there is no such time");

        The()._NetworkTimeOffset = ToUtc(*time) - Clock::Now();
        The()._NetworkTimeValid = true;
        ZQDebug::Log("获取到网络时间字符串" + digits);
    }
    catch (const std::exception& error)
    {
        The()._NetworkTimeValid = false;
        return ZQDebug::LogError(std::string("HandleTimeResult:") + error.what() + " response timedata is" + timeData);
    }
    std::exchange(OnNetworkTimeValid, {})();
}
