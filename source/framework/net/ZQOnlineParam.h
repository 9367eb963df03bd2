#pragma once

#include "engine/time/Task.h"
#include "framework/core/ZQSingleton.h"

#include <optional>
#include <string>

// Who the game asks.
enum class ZQOnlineParamChannel { InternalTest, Domestic, Global };

// What the makers of the game let it know from afar, as a JSON text: whether there is a newer version, for one. Asked for
// once a day and kept until eight o'clock of the next morning, for all keys and versions together.
class ZQOnlineParam final : public ZQSingleton<ZQOnlineParam>
{
public:
    void Init(std::string appid, ZQOnlineParamChannel channel);

    // What was answered last, today or, without a network, some other day; empty when nothing ever was. None without
    // Init.
    Task<std::optional<std::string>> OnLoadConfig(std::string key = "", int version = 0);

    std::string DebugURL = "https://api.velkomarun.example/app/appid/";
    std::string URL = "https://cdn-cn.velkomarun.example/app/appid/";
    std::string URL_Global = "https://cdn.velkomarun.example/app/appid/";

private:
    bool IsFresh() const;
    std::string AddressOf(const std::string& key, int version) const;
    static std::string ReadCacheFile();
    static bool SaveCacheFile(const std::string& jsonstring);

    std::string AppId;
    ZQOnlineParamChannel onlineChannel = ZQOnlineParamChannel::Global;
    std::optional<std::string> m_JsonConfigValue;
};
