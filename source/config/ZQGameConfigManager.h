#pragma once

#include "engine/tables/NamedEnum.h"
#include "framework/core/SingleTon.h"

#include <cstdint>
#include <string>

// What the build says of itself, in Assets/GameCfg/Resources/gcfg.json.
struct ZQCGameCFG
{
    int versionCode = 1;
    std::string version = "v1.0.1";
    std::string channel = "ZQ_GOOGLEPLAY"; // the store it is made for
    int cfgVersionCode = 1, soversion = 0;
    bool tm = false; // made in a debug mode
};

NAMED_ENUM(CHANNEL, ZQ_GOOGLEPLAY = 0, ZQ_GOOGLEPLAY_PAD = 1, ZQ_IOS = 2, ZQ_IOS_CN = 3, ZQ_Android_CN = 4, ZQ_WX = 5,
           ZQ_HARMONY = 6)

// Knows for which store and market this build is made, and since when the player has had the game.
class ZQGameConfigManager final : public SingleTon<ZQGameConfigManager>
{
public:
    CHANNEL Channel() const { return m_Channel; }
    void SetChannel(CHANNEL channel) { m_Channel = channel; }

    bool IsGooglePlay() const { return m_Channel <= CHANNEL::ZQ_GOOGLEPLAY_PAD; }
    bool IsIOS() const { return m_Channel == CHANNEL::ZQ_IOS || m_Channel == CHANNEL::ZQ_IOS_CN; }
    bool IsAndroid() const { return !IsIOS(); }
    bool IsIOSCN() const { return m_Channel == CHANNEL::ZQ_IOS_CN; }
    bool IsAndroidCN() const { return m_Channel == CHANNEL::ZQ_Android_CN; }
    bool IsHarmony() const { return m_Channel == CHANNEL::ZQ_HARMONY; }
    bool IsChannelCN() const { return m_Channel >= CHANNEL::ZQ_IOS_CN; } // the Chinese market

    int VersionCode() const { return m_ZQCGameCFG.versionCode; }
    int BuildSoVersion() const { return m_ZQCGameCFG.soversion; }
    bool BuildDebugMode() const { return m_ZQCGameCFG.tm; }

    // Players never get these.
    static constexpr bool IsDebugMode = false;
    static constexpr bool CanShowDebugView() { return false; }

    // Local seconds since the first of January of year 1.
    std::int64_t GetInstallTimeSecond() const { return installTime; }

protected:
    void Init() override;

private:
    void LoadBuildConfig();
    void LoadInstallTime();

    ZQCGameCFG m_ZQCGameCFG;
    CHANNEL m_Channel = CHANNEL::ZQ_GOOGLEPLAY;
    std::int64_t installTime = 0;
};
