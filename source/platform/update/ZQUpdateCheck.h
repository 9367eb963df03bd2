#pragma once

#include "framework/core/ZQSingleton.h"
#include "player/rewards/Props.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

// What the online parameter "upgrade" says about the app's versions in one store.
struct ZQVersionConfig
{
    std::string latestVersion;
    std::string minVersion; // the oldest one that may still run
    std::vector<std::string> forceUpdateVersions;
    std::string updateMessage;
    int coin = 0, diamond = 0; // with `props`, the reward for having updated
    std::string props;

    Props PropsDictionary() const;
};

// Finds out whether the store has a newer version of the app, and whether the player must install it.
class ZQUpdateCheck final : public ZQSingleton<ZQUpdateCheck>
{
public:
    struct Verdict
    {
        bool needUpdate = false, forceUpdate = false;
        bool operator==(const Verdict&) const = default;
    };
    // Takes the online parameter's text. One that can't be read asks for no update.
    Verdict CheckVersion(const std::string& configString);
    std::optional<ZQVersionConfig> CurrentVersionConfig; // the record that the last check chose

    struct VersionCode
    {
        int major, minor, patch;
    };
    static std::optional<VersionCode> GetVersionCode(std::string_view version); // none with fewer than three parts
    // Whether `versionN` is worth an update from `version`.
    static bool NeedUpdate(std::string_view versionN, std::string_view version, bool isChannelCN);

    // The version that the player went to the store for. It is cleared when the update's reward is granted.
    static void SetUpdatedVersion(std::string_view version);
    static std::string getRecordedUpdatedVersion();

    // The record for a build's channel and the store that installed it. None for a text that can't be read.
    static std::optional<ZQVersionConfig> ChooseConfig(const std::string& configString, const std::string& storeName);
};
