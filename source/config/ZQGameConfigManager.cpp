#include "config/ZQGameConfigManager.h"

#include "engine/assets/Assets.h"
#include "engine/base/Log.h"
#include "engine/base/ReadWhole.h"
#include "engine/system/Settings.h"
#include "engine/time/Clock.h"

#include <nlohmann/json.hpp>

void ZQGameConfigManager::Init()
{
    LoadBuildConfig();
    LoadInstallTime();
}

void ZQGameConfigManager::LoadBuildConfig()
{
    constexpr const char* Record = "Assets/GameCfg/Resources/gcfg.json";
    ZQCGameCFG& cfg = m_ZQCGameCFG;
    try
    {
        const auto record = nlohmann::json::parse(Assets::LoadText(Record).value_or("{}"));
        cfg.versionCode = record.value("versionCode", cfg.versionCode);
        cfg.version = record.value("version", cfg.version);
        cfg.channel = record.value("channel", cfg.channel);
        cfg.cfgVersionCode = record.value("cfgVersionCode", cfg.cfgVersionCode);
        cfg.soversion = record.value("soversion", cfg.soversion);
        cfg.tm = record.value("tm", cfg.tm);
    }
    catch (const nlohmann::json::exception& error)
    {
        Log::Error(std::string(Record) + ": " + error.what());
    }
    if (cfg.channel.empty()) return;
    const std::optional<int> channel = MemberNumber(MembersOf(CHANNEL{}), cfg.channel);
    if (!channel) Log::Error(std::string(Record) + ": there is no channel " + cfg.channel);
    m_Channel = static_cast<CHANNEL>(channel.value_or(0));
}

void ZQGameConfigManager::LoadInstallTime()
{
    constexpr const char* KEY_INSTALL_TIME = "KEY_INSTALL_TIME";
    const std::string known = Settings::GetText(KEY_INSTALL_TIME);
    if (ReadWhole(known, installTime)) return;

    installTime = Clock::LocalTime().SinceYear1() / std::chrono::seconds(1);
    Settings::SetText(KEY_INSTALL_TIME, std::to_string(installTime));
    Settings::Save();
}
