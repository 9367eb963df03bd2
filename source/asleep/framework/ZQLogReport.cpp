#include "asleep/framework/ZQLogReport.h"

#include "asleep/framework/ZQJsonHelper.h"
#include "asleep/framework/ZQLogReportComponent.h"
#include "engine/scene/Scene.h"
#include "engine/system/CallStack.h"
#include "engine/time/Clock.h"

namespace
{
using namespace std::chrono_literals;

constexpr const char* UploaderName = "ZQLogReport";
constexpr std::size_t LinesInABatch = 100;
constexpr auto PauseBetweenBatches = 5000ms, PauseInDebugMode = 200ms;

int TypeOf(LogLevel level) { return level == LogLevel::Error ? 0 : level == LogLevel::Warning ? 2 : 3; }

ZQLogReportComponent& Uploader()
{
    if (auto* uploader = Scene::Current().Find<ZQLogReportComponent>(Node::Which::All)) return *uploader;
    Node& node = Node::New(UploaderName);
    node.SurviveSceneChange();
    return node.Add<ZQLogReportComponent>();
}
} // namespace

void to_json(nlohmann::ordered_json& json, const ZQLogReport::LogData& line)
{
    json = {{"c", line.c}, {"s", line.s}, {"t", line.t}, {"d", line.d}};
}

ZQLogReport::~ZQLogReport() { Stop(); }

void ZQLogReport::Init(const std::string& key, const std::string& tag, int versionCode, int buildSoVersionCode,
                       bool debugMode)
{
    Stop();
    m_DebugMode = debugMode;
    m_observer.emplace([this](LogLevel level, std::string_view text) { OnLogMessage(level, text); });

    ZQLogReportComponent& uploader = Uploader();
    uploader.SetSender({.m_key = key,
                        .m_Tag = tag,
                        .m_VersionCode = versionCode,
                        .m_SoVersionCode = buildSoVersionCode,
                        .m_DebugMode = debugMode,
                        .URL = debugMode ? m_LocalServerUrl : m_RemoteServerUrl});
    m_Start = true;
    m_LogReportThread = std::thread([this, &uploader, debugMode] { MakeBatches(uploader, debugMode); });
    Log::Info(std::string("ZQLog 服务器日志系统初始化完成.") +
              (debugMode ? "[调试模式]" : "")); // the key is nobody's business
}

// Waits for the thread, which sleeps or writes a batch. The uploader calls this before it goes.
void ZQLogReport::Stop()
{
    m_observer.reset();
    {
        const std::lock_guard lock(m_sleep);
        m_Start = false;
    }
    m_wake.notify_all();
    if (m_LogReportThread.joinable()) m_LogReportThread.join();
}

void ZQLogReport::OnLogMessage(LogLevel level, std::string_view text)
{
    if (!m_DebugMode && level < LogLevel::Warning) return;
    const bool hasStack = m_DebugMode || level == LogLevel::Error;
    const DateTime now = Year1970 + std::chrono::milliseconds(static_cast<std::int64_t>(Clock::WallClock() * 1000));
    m_LogList.Push({.c = std::string(text),
                    .s = hasStack ? CallStack() : "",
                    .t = TypeOf(level),
                    .d = now.ToText("yyyy/MM/dd HH:mm:ss.fff")});
}

void ZQLogReport::MakeBatches(ZQLogReportComponent& uploader, bool debugMode)
{
    std::unique_lock lock(m_sleep);
    while (!m_wake.wait_for(lock, debugMode ? PauseInDebugMode : PauseBetweenBatches, [this] { return !m_Start; }))
    {
        lock.unlock();
        const std::vector<LogData> batch = m_LogList.Take(LinesInABatch);
        if (!batch.empty() && Enable) uploader.UploadLogs(ZQJsonHelper::ToJson(batch));
        lock.lock();
    }
}
