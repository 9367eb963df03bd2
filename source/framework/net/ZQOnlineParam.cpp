/*
 * Fetches a JSON object of parameters over HTTP and keeps the last sound text in memory and in a
 * file, so that a failed request can still be answered. OnLoadConfig drives it: the file fills the
 * memory at the first load, the stored expiry time decides whether the server is asked, and a
 * sound response replaces first the memory, then the file, then the expiry time. Init must come
 * first, because a load with an empty AppId ends at once.
 */
#include "framework/net/ZQOnlineParam.h"

#include "engine/base/Folders.h"
#include "engine/base/Log.h"
#include "engine/base/Trim.h"
#include "engine/system/Files.h"
#include "engine/system/Http.h"
#include "engine/system/Settings.h"
#include "engine/time/Clock.h"
#include "framework/net/Sites.h"
#include "framework/util/OutsideJson.h"

#include <filesystem>

namespace
{
// Names both the cache file and the setting that holds its expiry time.
constexpr const char* _LocalCacheFile = "__onlineparam.json";

std::string CacheFile() { return Folders::Player("/") + _LocalCacheFile; }

// Parameters are a JSON object. An error page or half a response is none.
bool IsSound(const std::string& text)
{
    // The brace is required because accept() alone would also pass arrays and bare values.
    return Trim(text).starts_with('{') && nlohmann::json::accept(text) && !OutsideJson::IsTooDeep(text);
}
} // namespace

std::string ZQOnlineParam::OnSite(const char* name)
{
    const std::string site = Sites::AddressOf(name);
    return site.empty() ? "" : site + "/app/appid/";
}

void ZQOnlineParam::Init(std::string appid, ZQOnlineParamChannel channel)
{
    AppId = std::move(appid);
    onlineChannel = channel;
}

Task<std::optional<std::string>> ZQOnlineParam::OnLoadConfig(std::string key, int version)
{
    if (AppId.empty()) co_return std::nullopt;
    // Holds empty text when no file can be used, so the disk is tried only once, and IsFresh below
    // may dereference the value.
    if (!m_JsonConfigValue) m_JsonConfigValue = ReadCacheFile();
    const std::string address = AddressOf(key, version);
    if (address.empty() || IsFresh()) co_return m_JsonConfigValue;

    const Http::Answer answer = co_await Http::Get(address);
    const bool isAnswered = answer.failure == Http::Failure::None;
    if (!isAnswered || !IsSound(answer.body))
    {
        Log::Error("OnlineParam Request Failed:" + (isAnswered ? "the response is no JSON object" : answer.error));
        co_return m_JsonConfigValue;
    }
    m_JsonConfigValue = answer.body;
    // A response that couldn't be cached must be fetched again at the next start.
    if (SaveCacheFile(answer.body))
    {
        // A response fetched at 23:00 lasts 9 hours, one fetched at 01:00 lasts 31.
        const DateTime tomorrow = Clock::LocalTime() + std::chrono::days(1);
        Settings::SetText(_LocalCacheFile, tomorrow.ToText("yyyy-MM-dd 08:00:00"));
        Settings::Save();
    }
    co_return m_JsonConfigValue;
}

bool ZQOnlineParam::IsFresh() const
{
    constexpr std::chrono::days Longest(2); // a later date comes from a wrong clock
    const auto until = DateTime::Parse(Settings::GetText(_LocalCacheFile), "yyyy-MM-dd HH:mm:ss");
    const DateTime now = Clock::LocalTime();
    // Empty text is not fresh, so an unusable cache file leads to a new request even while the
    // stored time is still ahead.
    return until && now < *until && *until < now + Longest && !m_JsonConfigValue->empty();
}

std::string ZQOnlineParam::AddressOf(const std::string& key, int version) const
{
    const std::string* const bases[] = {&DebugURL, &URL, &URL_Global};
    // Indexed by the enum's value, so the array must keep the order of ZQOnlineParamChannel.
    const std::string& base = *bases[static_cast<int>(onlineChannel)];
    if (base.empty()) return "";
    const std::string number = std::to_string(std::max(version, 0));
    // With AppId "a1" and version 3, an empty key gives "3/a1.json" after the base, and the key
    // "shop" gives "a1/3/shop.json".
    return base + (Trim(key).empty() ? number + "/" + AppId : AppId + "/" + number + "/" + key) + ".json";
}

std::string ZQOnlineParam::ReadCacheFile()
{
    std::error_code none;
    // A failing file_size returns the largest value of its type, so a missing file ends here
    // without the error logged below.
    if (std::filesystem::file_size(CacheFile(), none) > Http::LongestBody) return ""; // also when there is no file
    const std::optional<std::string> text = Files::Read(CacheFile());
    if (!text) Log::Error("OnlineParam Read Cache Failed:" + CacheFile());
    return text && IsSound(*text) ? *text : ""; // older versions cached any response
}

bool ZQOnlineParam::SaveCacheFile(const std::string& jsonstring)
{
    const bool isSaved = Files::Write(CacheFile(), jsonstring);
    if (!isSaved) Log::Error("OnlineParam Write Cache Failed:" + CacheFile());
    return isSaved;
}
