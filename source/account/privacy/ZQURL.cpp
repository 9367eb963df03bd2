#include "account/privacy/ZQURL.h"

#include "engine/assets/Assets.h"
#include "framework/core/ZQDebug.h"
#include "platform/ZQBaseSDKManager.h"

#include <nlohmann/json.hpp>

void ZQURL::Open(const Page& page)
{
    constexpr const char* File = "Assets/GameCfg/Resources/sites.json";
    constexpr bool Throws = false;
    const auto sites = nlohmann::json::parse(Assets::LoadText(File).value_or(""), nullptr, Throws);
    const auto site = sites.find(page.site);
    if (site == sites.end() || !site->is_string()) return ZQDebug::LogError(std::string(File) + " lacks " + page.site);
    ZQBaseSDKManager::Instance().showWebsite(site->get<std::string>() + page.path);
}
