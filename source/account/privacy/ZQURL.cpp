#include "account/privacy/ZQURL.h"

#include "account/privacy/LegalTextPopup.h"
#include "engine/assets/Assets.h"
#include "framework/core/ZQDebug.h"
#include "platform/ZQBaseSDKManager.h"

#include <nlohmann/json.hpp>

static std::string SiteOf(const ZQURL::Page& page)
{
    constexpr const char* File = "Assets/GameCfg/Resources/sites.json";
    constexpr bool Throws = false;
    const auto sites = nlohmann::json::parse(Assets::LoadText(File).value_or(""), nullptr, Throws);
    const auto site = sites.find(page.site);
    if (site != sites.end() && site->is_string()) return *site;
    ZQDebug::LogError(std::string(File) + " lacks " + page.site);
    return "";
}

void ZQURL::Open(const Page& page)
{
    const std::string site = SiteOf(page);
    const bool isOpen = !site.empty() && ZQBaseSDKManager::Instance().showWebsite(site + page.path);
    if (!isOpen && page.own.text != 0) ZQUIDialogManager::ShowDialog<LegalTextPopup>({page.own});
}
