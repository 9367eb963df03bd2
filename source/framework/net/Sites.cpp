/*
 * Looks up a name in a JSON file, which is loaded and parsed again at each call.
 */
#include "framework/net/Sites.h"

#include "engine/assets/Assets.h"
#include "engine/base/Log.h"

#include <nlohmann/json.hpp>

std::string Sites::AddressOf(const std::string& name)
{
    constexpr const char* File = "Assets/GameCfg/Resources/sites.json";
    constexpr bool Throws = false;
    // A missing file becomes empty text, which parses to a discarded value instead of throwing, so
    // the lookup below finds nothing.
    const auto sites = nlohmann::json::parse(Assets::LoadText(File).value_or(""), nullptr, Throws);
    const auto site = sites.find(name);
    if (site != sites.end() && site->is_string()) return *site;
    Log::Error(std::string(File) + " lacks " + name);
    return "";
}
