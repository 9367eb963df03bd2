/*
 * Picks this build's record out of the online configuration and compares its versions with the
 * installed one. CheckVersion keeps the chosen record in CurrentVersionConfig, where the dialog
 * reads it later, and each check replaces it, even with none. Version texts are cut into three
 * numbers before they are compared, and a text that can't be cut that way never asks for an
 * update.
 */
#include "platform/update/ZQUpdateCheck.h"

#include "config/ZQGameConfigManager.h"
#include "engine/base/ReadWhole.h"
#include "engine/base/Trim.h"
#include "framework/core/ZQDebug.h"
#include "framework/util/OutsideJson.h"
#include "platform/ZQBaseSDKManager.h"
#include "player/rewards/ZQPropHelper.h"
#include "player/stores/UserStore.h"

// A key that is absent from the record leaves the member at its default. A new member must be
// listed here too, or it is never read.
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(ZQVersionConfig, latestVersion, minVersion, forceUpdateVersions,
                                                updateMessage, coin, diamond, props)

namespace
{
constexpr const char* KEY_UPDATE_VERSION_RECORD = "KEY_UPDATE_VERSION_RECORD";
constexpr std::string_view StoresWithOwnRecord[] = {"taptap", "honor", "xiaomi", "hykb", "oppo", "vivo"};
constexpr std::string_view StoresWithoutUpdates[] = {"harmony", "huawei", "channel233"};

bool IsAmong(std::string_view name, const auto& names) { return std::ranges::find(names, name) != std::end(names); }

std::string RecordNameOf(CHANNEL channel)
{
    switch (channel)
    {
    case CHANNEL::ZQ_GOOGLEPLAY:
    case CHANNEL::ZQ_GOOGLEPLAY_PAD: return "googleplay";
    case CHANNEL::ZQ_IOS: return "ios";
    case CHANNEL::ZQ_IOS_CN: return "ios_cn";
    case CHANNEL::ZQ_Android_CN:
    case CHANNEL::ZQ_HARMONY: return "android_cn";
    default: return "";
    }
}

std::optional<ZQVersionConfig> FindRecord(const nlohmann::json& records, const std::string& name)
{
    // Throws when `records` is not a JSON object, which ChooseConfig catches. An absent name
    // yields null and so no record.
    const nlohmann::json record = records.value(name, nlohmann::json());
    if (name.empty() || record.is_null()) return std::nullopt;
    return record.get<ZQVersionConfig>();
}

int NumberOrZero(std::string_view text)
{
    int number = 0;
    return ReadWhole(text, number) ? number : 0;
}
} // namespace

// Parsed from the text of `props` at each call.
Props ZQVersionConfig::PropsDictionary() const { return ZQPropHelper::ParsePropsDictionary(props); }

std::optional<ZQVersionConfig> ZQUpdateCheck::ChooseConfig(const std::string& configString,
                                                           const std::string& storeName)
{
    if (configString.empty() || IsAmong(storeName, StoresWithoutUpdates)) return std::nullopt;
    try
    {
        // The records are JSON inside a JSON string.
        const std::string upgrade = OutsideJson::Parse(configString).value("upgrade", "");
        if (upgrade.empty()) return std::nullopt;
        const nlohmann::json records = OutsideJson::Parse(upgrade);
        // A store's own record counts only if it names a latest version; otherwise the record of
        // the build's channel is used.
        if (IsAmong(storeName, StoresWithOwnRecord))
            if (auto own = FindRecord(records, storeName); own && !own->latestVersion.empty()) return own;
        return FindRecord(records, RecordNameOf(ZQGameConfigManager::Instance().Channel()));
    }
    catch (const nlohmann::json::exception&)
    {
        ZQDebug::LogWarning("The online parameter \"upgrade\" can't be read");
        return std::nullopt;
    }
}

ZQUpdateCheck::Verdict ZQUpdateCheck::CheckVersion(const std::string& configString)
{
    const ZQBaseSDKManager& sdk = ZQBaseSDKManager::Instance();
    CurrentVersionConfig = ChooseConfig(configString, sdk.getChannelName());
    if (!CurrentVersionConfig) return {};

    const ZQGameConfigManager& build = ZQGameConfigManager::Instance();
    const bool isChannelCN = build.IsChineseAndroidStore(); // iOS in China updates like iOS elsewhere
    const std::string current = sdk.GetVersionName();
    const ZQVersionConfig& config = *CurrentVersionConfig;
    return {.needUpdate = NeedUpdate(config.latestVersion, current, isChannelCN),
            .forceUpdate =
                IsAmong(current, config.forceUpdateVersions) || NeedUpdate(config.minVersion, current, isChannelCN)};
}

std::optional<ZQUpdateCheck::VersionCode> ZQUpdateCheck::GetVersionCode(std::string_view version)
{
    std::vector<int> parts;
    for (const auto part : std::views::split(Trim(version), '.'))
        parts.push_back(NumberOrZero({part.begin(), part.end()}));
    if (parts.size() < 3) return std::nullopt;
    return VersionCode{parts[0], parts[1], parts[2]};
}

// The first part that differs decides, and an older target never asks for an update.
bool ZQUpdateCheck::NeedUpdate(std::string_view versionN, std::string_view version, bool isChannelCN)
{
    // A minor number of four digits marks a side line: nobody is sent onto it, but those on it get every patch.
    constexpr int FirstSideLine = 1000, LastSideLine = 9999;
    const std::optional<VersionCode> target = GetVersionCode(versionN), current = GetVersionCode(version);
    if (!target || !current) return false;
    if (target->major != current->major) return target->major > current->major;
    // From 1.4.0, a target of 1.5.0 is an update but 1.1005.0 is not. From 1.1005.0, 1.5.0 is not
    // one either, being lower.
    if (target->minor != current->minor) return target->minor > current->minor && target->minor < FirstSideLine;
    const bool isSideLine = target->minor >= FirstSideLine && target->minor <= LastSideLine;
    // From 1.4.6 to 1.4.7 only the Chinese Android stores update; from 1.1005.6 to 1.1005.7 every
    // build does.
    return target->patch > current->patch && (isSideLine || isChannelCN);
}

// The dialog calls this as it sends the player to the store, so the record doesn't prove that the
// version was installed.
void ZQUpdateCheck::SetUpdatedVersion(std::string_view version)
{
    UserStore().WriteString(KEY_UPDATE_VERSION_RECORD, version);
}

std::string ZQUpdateCheck::getRecordedUpdatedVersion() { return UserStore().ReadString(KEY_UPDATE_VERSION_RECORD); }
