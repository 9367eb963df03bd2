#include "engine/time/Clock.h"
#include "framework/core/Singletons.h"
#include "framework/core/ZQDebug.h"
#include "framework/events/GameEvents.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/time/ClockHooks.h"
#include "framework/util/OutsideJson.h"
#include "platform/NativeMessage.h"
#include "platform/ZQBaseSDKManager.h"

#include <algorithm>
#include <optional>

namespace
{
struct NetworkClock
{
    bool _EnableNetWorkTime = true;
    bool _NeedUpdateNetworkTime = true; // a request is due in the next frame
    bool _NetworkTimeValid = false;
    // The server's time at Clock::Now() == 0, in seconds since 1970, by its last answer in this run. It is UTC, so that changing
    // the time zone gains nothing.
    std::optional<double> _NetworkTimeOffset;
};
NetworkClock& GetNetworkClock() { return Singletons::The<NetworkClock>(); }
} // namespace

DateTime ZQBaseSDKManager::NetworkTime()
{
    const std::optional<DateTime> server = LastKnownServerTime();
    if (!server) return Clock::LocalTime();
    // While a new answer is awaited, as after each minute in a bank's app, the device's clock may be behind. What is bought under
    // it would be over when the answer comes.
    return GetNetworkClock()._NetworkTimeValid ? *server : std::max(*server, Clock::LocalTime());
}

std::optional<DateTime> ZQBaseSDKManager::LastKnownServerTime()
{
    const NetworkClock& state = GetNetworkClock();
    if (!state._EnableNetWorkTime || !state._NetworkTimeOffset) return std::nullopt;
    return Clock::ToLocalTime(*state._NetworkTimeOffset + Clock::Now());
}

bool ZQBaseSDKManager::NetworkTimeValid()
{
    return !GetNetworkClock()._EnableNetWorkTime || GetNetworkClock()._NetworkTimeValid;
}
bool ZQBaseSDKManager::EnableNetWorkTime() { return GetNetworkClock()._EnableNetWorkTime; }

void ZQBaseSDKManager::SetEnableNetWorkTime(bool enable)
{
    GetNetworkClock()._EnableNetWorkTime = enable;
    if (!enable) return;
    GetNetworkClock()._NeedUpdateNetworkTime = true;
    GetNetworkClock()._NetworkTimeValid = false;
}

void ZQBaseSDKManager::AppPaused(bool paused)
{
    if (paused) m_LastPauseTime = Clock::Now();
    m_hasResumed = !paused;
}

void ZQBaseSDKManager::Update()
{
    constexpr double LongPause = 60, RetryAfter = 30;
    NetworkClock& state = GetNetworkClock();
    // Checked here and not on resume, because the clock learns the length of the pause only with this frame.
    if (std::exchange(m_hasResumed, false) && Clock::Now() - m_LastPauseTime > LongPause)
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
        state._NeedUpdateNetworkTime = m_lastDirtyTime > RetryAfter;
    }
}

// The answer is a local calendar time such as "2026-12-18 08:30:00"; only its digits count.
void ZQBaseSDKManager::HandleTimeResult(const std::string& timeData)
{
    // An answer to a request from before a long pause is stale, and a new request is already due.
    if (GetNetworkClock()._EnableNetWorkTime && GetNetworkClock()._NeedUpdateNetworkTime) return;

    const std::string refused = "HandleTimeResult TimeLengthError: ";
    if (timeData == "0") return ZQDebug::LogError(refused + "timeStamp get 0");
    try
    {
        std::string digits = NativeMessage::ToText(OutsideJson::Parse(timeData).at("msg"));
        if (digits.empty()) return ZQDebug::LogError(refused + "time parse error time length error: time lenght < 1");
        std::erase_if(digits, [](char c) { return c < '0' || c > '9'; });
        if (digits.size() != std::string_view("yyyyMMddHHmmss").size())
            return ZQDebug::LogError(refused + "time parse error time length error: timestr is:" + digits);
        const std::optional<DateTime> time = DateTime::Parse(digits, "yyyyMMddHHmmss");
        if (!time) throw std::invalid_argument("there is no such time");

        GetNetworkClock()._NetworkTimeOffset = Clock::ToUtc(*time) - Clock::Now();
        GetNetworkClock()._NetworkTimeValid = true;
        ZQDebug::Log("获取到网络时间字符串" + digits);
        ZQDebug::Log("获取到网络时间,网络时间为:" + time->ToText("yyyyMMddHHmmss"));
    }
    catch (const std::exception& error)
    {
        GetNetworkClock()._NetworkTimeValid = false;
        return ZQDebug::LogError(std::string("HandleTimeResult:") + error.what() + " response timedata is" + timeData);
    }
    ClockHooks::onServerTime();
    std::exchange(OnNetworkTimeValid, {})();
    ZQEventDispatcher::DoEventAction(GameEvents::ServerTimeKnown);
    ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData); // some offers are hidden without it
}
