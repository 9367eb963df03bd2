/*
 * Reads the build record and the time of installation at startup, and can write the record back
 * into a project folder. Init loads the record first, which also settles the channel, and then the
 * install time from the settings. SaveConfig writes the record as it stands, including a channel
 * set since.
 */
#include "config/ZQGameConfigManager.h"

#include "engine/assets/Assets.h"
#include "engine/base/Log.h"
#include "engine/base/ReadWhole.h"
#include "engine/system/Files.h"
#include "engine/system/Settings.h"
#include "engine/time/Clock.h"

#include <nlohmann/json.hpp>

NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(ZQCGameCFG, versionCode, version, channel, cfgVersionCode, soversion,
                                                tm)

namespace
{
constexpr const char* RecordFolder = "Assets/GameCfg/Resources";
constexpr const char* RecordAddress = "Assets/GameCfg/Resources/gcfg.json";
} // namespace

void ZQGameConfigManager::Init()
{
    LoadBuildConfig();
    LoadInstallTime();
}

void ZQGameConfigManager::LoadBuildConfig()
{
    try
    {
        // A missing record is read as an empty object, so its fields take their defaults. If
        // parsing throws, the assignment doesn't happen and the old values stay.
        m_ZQCGameCFG = nlohmann::json::parse(Assets::LoadText(RecordAddress).value_or("{}")).get<ZQCGameCFG>();
    }
    catch (const nlohmann::json::exception& error)
    {
        Log::Error(std::string(RecordAddress) + ": " + error.what());
    }
    SetChannelString(m_ZQCGameCFG.channel.empty() ? NameOf(CHANNEL::ZQ_GOOGLEPLAY) : m_ZQCGameCFG.channel);
}

void ZQGameConfigManager::SetChannelString(std::string channelString)
{
    const std::optional<int> channel = MemberNumber(MembersOf(CHANNEL{}), channelString);
    if (!channel) Log::Error(std::string(RecordAddress) + ": there is no channel " + channelString);
    // An unknown name is logged and gives channel 0, while the record keeps the name as text.
    m_Channel = static_cast<CHANNEL>(channel.value_or(0));
    m_ZQCGameCFG.channel = std::move(channelString);
}

bool ZQGameConfigManager::SaveConfig(const std::string& projectFolder) const
{
    return Files::MakeFolder(projectFolder + "/" + RecordFolder) &&
           Files::Write(projectFolder + "/" + RecordAddress, nlohmann::json(m_ZQCGameCFG).dump() + "\n");
}

void ZQGameConfigManager::LoadInstallTime()
{
    constexpr const char* KEY_INSTALL_TIME = "KEY_INSTALL_TIME";
    const std::string stored = Settings::GetText(KEY_INSTALL_TIME);
    // A stored time that can be read is never overwritten, so later starts keep the first one.
    if (ReadWhole(stored, installTime)) return;

    installTime = Clock::LocalTime().SinceYear1() / std::chrono::seconds(1);
    Settings::SetText(KEY_INSTALL_TIME, std::to_string(installTime));
    Settings::Save();
}
