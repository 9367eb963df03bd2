#include "asleep/framework/ZQLogReportComponent.h"

#include "asleep/framework/Hardware.h"
#include "asleep/framework/ZQLogReport.h"
#include "engine/system/Device.h"
#include "engine/system/Http.h"
#include "engine/time/Clock.h"
#include "framework/core/ZQDebug.h"

namespace
{
constexpr float PauseWithoutBatch = 0.5f, PauseWhilePosting = 30, PauseAfterFailure = 60;
constexpr const char* AppIdentifier = "com.velkomarun";
constexpr const char* Browser = "Mozilla/5.0 (Windows NT 10.0; Win64; x64) AppleWebKit/537.36 (KHTML, like Gecko) "
                                "Chrome/122.0.0.0 Safari/537.36";
} // namespace

void ZQLogReportComponent::Started() { m_Device = Hardware::Type + ("_" + Device::UniqueId()); }

void ZQLogReportComponent::Destroyed() { ZQLogReport::Instance().Stop(); }

void ZQLogReportComponent::UploadLogs(std::string jsondata) { m_MessageQueue.Push(std::move(jsondata)); }

void ZQLogReportComponent::Update()
{
    if (!ZQLogReport::Instance().Enable || m_Posting) return;
    m_UploadTime -= Clock::FixedStep; // a frame counts as one step, however long it took
    if (m_UploadTime >= 0) return;
    m_UploadTime = PauseWithoutBatch;
    if (!m_MessageQueue.IsEmpty()) Post();
}

Task<> ZQLogReportComponent::Post()
{
    m_Posting = true;
    m_UploadTime = PauseWhilePosting;
    co_await EndOfFrame();
    co_await PostFirst();
    m_Posting = false;
}

Task<> ZQLogReportComponent::PostFirst()
{
    const std::string batch = m_MessageQueue.Pop().value_or("");
    if (batch.empty()) co_return;
    if (batch == m_LastLogJsonData)
    {
        m_UploadTime = PauseWithoutBatch;
        co_await NextFrame();
        co_return;
    }
    m_LastLogJsonData = batch;
    if (m_sender.URL.empty()) co_return;

    Http::Fields form = {{"k", m_sender.m_key},
                         {"t", m_sender.m_Tag},
                         {"d", m_Device},
                         {"p", AppIdentifier},
                         {"v", Device::AppVersion()},
                         {"vc", std::to_string(m_sender.m_VersionCode)},
                         {"so", std::to_string(m_sender.m_SoVersionCode)}};
    if (m_sender.m_DebugMode) form.emplace_back("ex", R"({ "DebugMode" : "true" })");
    form.emplace_back("da", batch);

    const std::string url = m_sender.URL + "/log/add";
    const Http::Answer answer =
        co_await Http::Fetch({.url = url, .headers = {{"User-Agent", Browser}}, .body = Http::FormText(form)});
    const bool isPosted = answer.failure == Http::Failure::None;
    m_UploadTime = isPosted ? PauseWithoutBatch : PauseAfterFailure;
    if (!isPosted) ZQDebug::LogWarning("日志上报失败:[" + url + "]" + answer.error + "\n" + answer.body);
}
