/*
 * Sends the device id as JSON to the pay-check address and turns the answer into a status.
 * CheckBlacklist makes the request, ParseStatus reads the body, and IsInBlacklist narrows the
 * result to yes or no.
 */
#include "shop/strategy/ZQBlacklistQuery.h"

#include "engine/system/Http.h"
#include "engine/system/Settings.h"
#include "framework/core/ZQDebug.h"
#include "framework/net/Sites.h"
#include "framework/util/OutsideJson.h"

std::string ZQBlacklistQuery::CheckUrl()
{
    const std::string host = Settings::GetText(ApiHostKey, Sites::AddressOf("api"));
    return host.empty() ? "" : host + "/paycheck/check";
}

Task<ZQBlacklistQuery::Status> ZQBlacklistQuery::CheckBlacklist(std::string deviceId)
{
    if (deviceId.empty())
    {
        ZQDebug::LogWarning("黑名单查询：设备ID为空，按非黑名单处理");
        co_return StatusNormal;
    }
    const std::string url = CheckUrl();
    if (url.empty()) co_return StatusNormal; // there is no such server
    // By default dump() throws on text that isn't valid UTF-8. With replace it puts in a
    // substitute character, so an odd device id can't end the task with an exception.
    constexpr auto Replace = nlohmann::json::error_handler_t::replace;
    const Http::Answer answer =
        co_await Http::Fetch({.url = url,
                              .headers = {{"Content-Type", "application/json"}},
                              .body = nlohmann::json{{"did", deviceId}}.dump(-1, ' ', false, Replace),
                              .seconds = RequestTimeoutSeconds});
    if (answer.failure != Http::Failure::None)
    {
        ZQDebug::LogWarning("黑名单查询请求失败:" + answer.error);
        co_return StatusNetErr;
    }
    ZQDebug::LogWarning("黑名单查询请求完成:" + std::to_string(answer.status));
    co_return ParseStatus(answer.body);
}

Task<bool> ZQBlacklistQuery::IsInBlacklist(std::string deviceId)
{
    // A network or parse failure counts as not being on the list.
    co_return co_await CheckBlacklist(std::move(deviceId)) == StatusBlacklisted;
}

ZQBlacklistQuery::Status ZQBlacklistQuery::ParseStatus(const std::string& text)
{
    if (text.empty()) return StatusRespErr;
    try
    {
        // A missing "rd" throws and becomes StatusRespErr, while an "rd" object without a status
        // gives null, which isn't 1, and so StatusNormal.
        const nlohmann::json status = OutsideJson::Parse(text).at("rd").value("status", nlohmann::json());
        return status == 1 ? StatusBlacklisted : StatusNormal;
    }
    catch (const nlohmann::json::exception& error)
    {
        ZQDebug::LogWarning("黑名单查询返回解析异常:" + std::to_string(error.id)); // its text would quote the answer
        return StatusRespErr;
    }
}
