// The log's errors as "error_info" events.

#include "engine/system/CallStack.h"
#include "framework/core/Singletons.h"
#include "platform/ZQBaseSDKManager.h"
#include "platform/analytics/JsonObjectWriter.h"
#include "platform/analytics/QTRPro_SGameEvent.h"

#include <unordered_set>

namespace
{
struct ErrorReports
{
    std::unordered_set<std::string> SendError; // every text seen in this run
    bool isReporting = false;
};

// Errors must be written without ids. This catches two that an exception's text could still quote: the account id, and
// numbers as long as an identity number.
std::string WithoutIds(std::string text)
{
    constexpr std::string_view Hidden = "(hidden)", Digits = "0123456789";
    constexpr std::size_t ShortestIdentityNumber = 15;
    const std::string account = ZQBaseSDKManager::Instance().GetNerixBid();
    for (std::size_t at = 0; !account.empty() && (at = text.find(account, at)) != text.npos; at += Hidden.size())
        text.replace(at, account.size(), Hidden);
    for (std::size_t at = 0; (at = text.find_first_of(Digits, at)) != text.npos; at++)
    {
        const std::size_t length = std::min(text.find_first_not_of(Digits, at), text.size()) - at;
        if (length >= ShortestIdentityNumber) text.replace(at, length, Hidden);
    }
    return text;
}

void SendErrorInfo(std::string_view kind, const std::string& log, const std::string& callStack)
{
    bool& isReporting = Singletons::The<ErrorReports>().isReporting;
    if (!ZQBaseSDKManager::Exists() || std::exchange(isReporting, true)) return; // building a report may log an error
    try
    {
        JsonObjectWriter error;
        error.Add("et", kind);
        error.Add("msg", WithoutIds(log));
        error.Add("st", callStack);
        error.Add("param", QTRParam().ToJsonString({.addDefaultValue = true, .addDebugMode = true}));
        QTRPro_SGameEvent::SendMessage("error_info", R"({"error":)" + error.Text() + "}");
    }
    catch (const std::exception&)
    {
        // Not logged: a fault in the error path must not cause more errors.
    }
    isReporting = false;
}
} // namespace

void QTRPro_SGameEvent::InitErrorMessageEvent() { ZQDebug::SetOnOutputLog(&QTR_Report); }

void QTRPro_SGameEvent::QTR_Report(ZQDebug::Kind type, const std::string& log)
{
    if (log.empty() || !Singletons::The<ErrorReports>().SendError.insert(log).second) return;
    if (type == ZQDebug::Kind::Error) SendErrorInfo("Error", log, CallStack());
    if (type == ZQDebug::Kind::Exception) SendErrorInfo("Exception", log, CallStack());
}

void QTRPro_SGameEvent::QTR_ReportError(const std::string& log) { SendErrorInfo("[DEBUG]", log, ""); }
