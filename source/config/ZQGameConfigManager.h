#pragma once

#include "config/ZQAppCfg.h"
#include "engine/tables/NamedEnum.h"
#include "framework/core/SingleTon.h"

#include <cstdint>
#include <string>

// The build record, Assets/GameCfg/Resources/gcfg.json.
struct ZQCGameCFG
{
    int versionCode = 1;
    std::string version = "v1.0.1";
    std::string channel; // the name of a CHANNEL
    int cfgVersionCode = 1, soversion = 0;
    bool tm = false; // built in a debug mode
};

NAMED_ENUM(CHANNEL, ZQ_GOOGLEPLAY = 0, ZQ_GOOGLEPLAY_PAD = 1, ZQ_IOS = 2, ZQ_IOS_CN = 3, ZQ_Android_CN = 4, ZQ_WX = 5,
           ZQ_HARMONY = 6)

// Answers which store and market this build is for, and when the game was installed.
class ZQGameConfigManager final : public SingleTon<ZQGameConfigManager>
{
public:
    CHANNEL Channel() const { return m_Channel; }
    void SetChannel(CHANNEL channel) { SetChannelString(NameOf(channel)); }
    void SetChannelString(std::string channelString); // an unknown name is logged, and counts as ZQ_GOOGLEPLAY

    bool IsIOS() const { return m_Channel == CHANNEL::ZQ_IOS || m_Channel == CHANNEL::ZQ_IOS_CN; }
    bool IsIOSCN() const { return m_Channel == CHANNEL::ZQ_IOS_CN; }
    bool IsAndroidCN() const { return m_Channel == CHANNEL::ZQ_Android_CN; }
    bool IsHarmony() const { return m_Channel == CHANNEL::ZQ_HARMONY; }
    bool IsChannelCN() const { return m_Channel >= CHANNEL::ZQ_IOS_CN; } // the Chinese market
    bool IsChineseAndroidStore() const { return IsAndroidCN() || IsHarmony(); }

    int VersionCode() const { return m_ZQCGameCFG.versionCode; }

    // Debug switches: off in every build, whatever the record says.
    static constexpr bool IsDebugMode = false;
    static constexpr bool CanShowDebugView() { return false; }

    // Local seconds since the first of January of year 1.
    std::int64_t GetInstallTimeSecond() const { return installTime; }

    // asleep
    bool IsAndroid() const { return !IsIOS(); }
    int BuildSoVersion() const { return m_ZQCGameCFG.soversion; }
    bool BuildDebugMode() const { return m_ZQCGameCFG.tm; }
    // A build-time tool: writes the record back to its source file below the project's folder. False when that fails.
    bool SaveConfig(const std::string& projectFolder = ".") const;
    static bool DebugMode() { return Instance().IsDebugMode; }
    bool IsGooglePlay() const { return m_Channel <= CHANNEL::ZQ_GOOGLEPLAY_PAD; }

protected:
    void Init() override;

private:
    void LoadBuildConfig();
    void LoadInstallTime();

    ZQCGameCFG m_ZQCGameCFG;
    CHANNEL m_Channel = CHANNEL::ZQ_GOOGLEPLAY;
    std::int64_t installTime = 0;
};
