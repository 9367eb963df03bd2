#pragma once

#include "engine/base/LogObserver.h"
#include "framework/core/ZQSingleton.h"
#include "framework/util/LockedQueue.h"

#include <atomic>
#include <condition_variable>
#include <nlohmann/json_fwd.hpp>
#include <optional>
#include <string>
#include <thread>

class ZQLogReportComponent;

// Sends the log's warnings and errors to a log server. Nothing starts it in the released game.
//
// The main thread collects the lines, a background thread makes batches of them every few seconds, and a component in the
// scene posts these. The two threads share nothing but two locked queues, and the thread ends with the game.
class ZQLogReport final : public ZQSingleton<ZQLogReport>
{
public:
    struct LogData
    {
        std::string c; // the message
        std::string s; // the call stack, or empty
        int t;         // 0 error, 1 assertion, 2 warning, 3 message, 4 exception
        std::string d; // the time, in UTC
    };

    ~ZQLogReport() override;

    // The key names this game to the log server. In debug mode it reports every line, and to the local server.
    void Init(const std::string& key, const std::string& tag, int versionCode, int buildSoVersionCode, bool debugMode);
    void Stop();

    bool IsStarted() const { return m_Start; }

    std::atomic<bool> Enable = false; // without it, batches are made and dropped
    std::string m_LocalServerUrl = "https://log-test.velkomarun.example";
    std::string m_RemoteServerUrl = "https://log.velkomarun.example";

private:
    void OnLogMessage(LogLevel level, std::string_view text);
    void MakeBatches(ZQLogReportComponent& uploader, bool debugMode);

    std::atomic<bool> m_Start = false;
    bool m_DebugMode = false;
    LockedQueue<LogData> m_LogList;
    std::optional<LogObserver> m_observer;
    std::thread m_LogReportThread;
    std::mutex m_sleep;
    std::condition_variable m_wake;
};

void to_json(nlohmann::ordered_json& json, const ZQLogReport::LogData& line);
