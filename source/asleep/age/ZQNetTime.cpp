#include "asleep/age/ZQNetTime.h"

#include "asleep/age/AgeServiceReply.h"
#include "engine/base/Log.h"
#include "engine/system/Http.h"
#include "engine/time/Clock.h"

Task<bool> ZQNetTime::SyncNetTime()
{
    if (m_IsNetTimeGet) co_return true;
    if (!m_syncing)
    {
        m_syncing.emplace();
        Request(*m_syncing);
    }
    const Completion<bool> answered = *m_syncing;
    co_return co_await answered;
}

Task<> ZQNetTime::Request(Completion<bool> answered)
{
    const Http::Answer answer = co_await Http::Get(TimeServerUrl);
    if (answer.failure != Http::Failure::None)
    {
        const bool isOffline = answer.failure == Http::Failure::Connection; // an everyday thing
        Log::Write(isOffline ? LogLevel::Warning : LogLevel::Error, "同步时间出错！Exception:" + answer.error);
    }
    m_IsNetTimeGet = answer.failure == Http::Failure::None && Read(answer.body);
    if (!m_IsNetTimeGet) m_NetTime_GameStart = {};
    m_syncing.reset();
    answered.Set(m_IsNetTimeGet);
}

bool ZQNetTime::Read(const std::string& reply)
{
    constexpr std::int64_t LastTime = (DateTime(9999, 1, 1) - Year1970) / std::chrono::milliseconds(1);
    const std::optional<ZQNetTimeStruct> answer = ZQNetTimeStruct::Read(reply);
    if (!answer || !answer->rd || answer->rd->suc != 0) return false;
    if (answer->rd->ts < 0 || answer->rd->ts > LastTime) return false;
    m_SyncSeconds = Clock::Now();
    m_NetTime_GameStart =
        Year1970 + std::chrono::milliseconds(answer->rd->ts) + std::chrono::seconds(Clock::SecondsAheadOfUtc());
    Log::Warning("同步到网络时间：" + m_NetTime_GameStart.ToText("yyyy-MM-dd HH:mm:ss"));
    return true;
}

DateTime ZQNetTime::NowNetTime() const
{
    return m_NetTime_GameStart +
           std::chrono::milliseconds(static_cast<std::int64_t>((Clock::Now() - m_SyncSeconds) * 1000));
}
