#pragma once

#include "engine/time/DateTime.h"
#include "engine/time/Task.h"

#include <optional>
#include <string>

// The age rules' own clock, which doesn't believe the device's: it asks the maker's time service once in a run.
class ZQNetTime final : public Object
{
public:
    explicit ZQNetTime(std::string timeServerUrl) : TimeServerUrl(std::move(timeServerUrl)) {}

    // Whether the time is known now. While a request is under way, all callers get its answer.
    Task<bool> SyncNetTime();
    bool NeedSynNetTime() const { return !m_IsNetTimeGet; }
    DateTime NowNetTime() const; // local time

private:
    Task<> Request(Completion<bool> answered);
    bool Read(const std::string& reply);

    const std::string TimeServerUrl;
    DateTime m_NetTime_GameStart; // at the last answer
    double m_SyncSeconds = 0;     // when that came
    bool m_IsNetTimeGet = false;
    std::optional<Completion<bool>> m_syncing;
};
