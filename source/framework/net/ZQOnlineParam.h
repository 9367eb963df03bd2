#pragma once

#include "engine/time/Task.h"
#include "framework/core/ZQSingleton.h"

#include <optional>
#include <string>

// Selects the server.
enum class ZQOnlineParamChannel { InternalTest, Domestic, Global };

// Fetches remote parameters as JSON text, such as the latest app version. The response is cached until 08:00 of the next
// day, in one cache for all keys and versions.
class ZQOnlineParam final : public ZQSingleton<ZQOnlineParam>
{
public:
    void Init(std::string appid, ZQOnlineParamChannel channel);

    // The latest sound response, from the cache if that is fresh or the request fails; empty if there never was one. None
    // before Init.
    Task<std::optional<std::string>> OnLoadConfig(std::string key = "", int version = 0);
    Task<std::optional<std::string>> OnLoadConfig(int version) { return OnLoadConfig("", version); }

    static std::string ReadCacheFile(); // empty when there is none that can be used
    static bool SaveCacheFile(const std::string& jsonstring);

    std::string DebugURL = "https://api.velkomarun.example/app/appid/";
    std::string URL = "https://cdn-cn.velkomarun.example/app/appid/";
    std::string URL_Global = "https://cdn.velkomarun.example/app/appid/";

private:
    bool IsFresh() const;
    std::string AddressOf(const std::string& key, int version) const;

    std::string AppId;
    ZQOnlineParamChannel onlineChannel = ZQOnlineParamChannel::Global;
    std::optional<std::string> m_JsonConfigValue;
};
