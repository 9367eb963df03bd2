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

    // The latest sound response, from the cache if that is fresh, the request fails or there is no server; empty if there never
    // was one. None before Init.
    Task<std::optional<std::string>> OnLoadConfig(std::string key = "", int version = 0);
    Task<std::optional<std::string>> OnLoadConfig(int version) { return OnLoadConfig("", version); }

    static std::string ReadCacheFile(); // empty when there is none that can be used
    static bool SaveCacheFile(const std::string& jsonstring);

    std::string DebugURL = OnSite("api"), URL = OnSite("parametersChina"), URL_Global = OnSite("parameters");

private:
    static std::string OnSite(const char* name);
    bool IsFresh() const;
    std::string AddressOf(const std::string& key, int version) const; // empty without a server

    std::string AppId;
    ZQOnlineParamChannel onlineChannel = ZQOnlineParamChannel::Global;
    std::optional<std::string> m_JsonConfigValue;
};
