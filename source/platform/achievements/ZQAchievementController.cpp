/*
 * Turns the player's progress into reports to the store's achievement service, and remembers what
 * the service has confirmed. A report selects rows by type or id, looks up the id for this store,
 * converts the value, and is dropped unless it exceeds the confirmed progress in the local store.
 * That record rises only when OnReportResult receives a success, so a report that failed is sent
 * again by the next call.
 */
#include "platform/achievements/ZQAchievementController.h"

#include "config/AddressableAssetManager.h"
#include "config/ZQGameConfigManager.h"
#include "engine/base/Format.h"
#include "engine/scene/FieldValue.h"
#include "framework/database/ZQKVDataBase.h"
#include "framework/time/ZQTimeSystem.h"
#include "platform/achievements/ZQAchievementManager.h"
#include "ui/tips/FloatTips.h"

#include <nlohmann/json.hpp>

namespace
{
// An id without a record reads as -1, below any real progress, so its first report passes.
constexpr float FULL_PERCENT = ZQAchievementManager::COMPLETE_PERCENT, UNCONFIRMED_PROGRESS = -1;
constexpr const char* CONFIRMED_PROGRESS_KEY_PREFIX = "ach_progress_";
constexpr const char* LEGACY_REPORTED_KEY = "ach_legacy_reported";

std::span<const AchievementConfig> Achievements()
{
    return AddressableAssetManager::Instance().GetRows<AchievementConfig>();
}

const AchievementConfig* FindAchievement(int id)
{
    // An unknown id shows a tip and gives null, which callers must check.
    const auto found = std::ranges::find(Achievements(), id, &AchievementConfig::id);
    if (found != Achievements().end()) return &*found;
    FloatTips::ShowTips(Format("找不到成就配置 id={0}", id));
    return nullptr;
}

// Empty where the store has no achievements.
std::string PlatformId(const AchievementConfig& config)
{
    const ZQGameConfigManager& build = ZQGameConfigManager::Instance();
    if (build.IsIOS()) return build.IsIOSCN() ? config.cn_ios_id : config.oversea_ios_id;
    return build.IsAndroidCN() ? "" : config.oversea_android_name;
}

float ConfirmedProgress(const std::string& platformId)
{
    const std::string key = CONFIRMED_PROGRESS_KEY_PREFIX + platformId;
    return ZQAchievementController::localStore()->ReadFloat(key, UNCONFIRMED_PROGRESS);
}

float ReadProgress(const nlohmann::json& data)
{
    // A success without "progress" counts as complete. The number may also come as text: "50"
    // gives 50, while "abc" gives 0.
    if (!data.contains("progress")) return FULL_PERCENT;
    const nlohmann::json& progress = data["progress"];
    if (progress.is_number()) return progress.get<float>();
    double parsed = 0;
    return progress.is_string() && ReadNumber(progress.get<std::string>(), parsed) ? static_cast<float>(parsed) : 0;
}
} // namespace

// Once on each device: reports what the player reached before achievements were known here.
void ZQAchievementController::InitData()
{
    // With an empty table the flag isn't set, so a later call tries again.
    if (Achievements().empty() || localStore()->ReadBool(LEGACY_REPORTED_KEY)) return;
    // The flag is saved before reporting, or InitData and ReportProgressByType would call each
    // other without end.
    if (!localStore()->WriteBool(LEGACY_REPORTED_KEY, true)) return; // each report below comes here once more
    ReportRestaurantProgress();
    ReportLevelProgress();
}

void ZQAchievementController::ReportPlayDaysProgress()
{
    const DateTime installed(std::chrono::seconds(ZQGameConfigManager::Instance().GetInstallTimeSecond()));
    // Only whole days count: 2 days and 23 hours give 2. The first day gives 0, which isn't
    // reported.
    const auto days = (ZQTimeSystem::GetCurrentDateTime() - installed) / std::chrono::days(1);
    ReportProgressByType(Type::PlayDays, static_cast<int>(days));
}

void ZQAchievementController::ReportRestaurantProgress()
{
    ReportProgressByType(Type::CompletedRestaurants, unlockedKitchens() - 1); // the last one is still being played
}

void ZQAchievementController::ReportLevelProgress() { ReportProgressByType(Type::PassedLevels, highestPassedLevel()); }

void ZQAchievementController::ReportProgressByType(Type type, int currentValue)
{
    InitData();
    // Several rows can share a type with different steps, and each gets the same value.
    for (const AchievementConfig& config : Achievements())
        if (config.achievement_type == type) ReportProgressByConfig(config, currentValue);
}

void ZQAchievementController::ReportProgressById(int achievementId, int currentStep)
{
    if (const AchievementConfig* config = FindAchievement(achievementId)) ReportProgressByConfig(*config, currentStep);
}

// iOS counts in percent, the other stores in steps.
void ZQAchievementController::ReportProgressByConfig(const AchievementConfig& config, int currentStep)
{
    const std::string id = PlatformId(config);
    if (currentStep < 1 || id.empty()) return;
    const bool isOneShot = config.step == 0, isIOS = ZQGameConfigManager::Instance().IsIOS();
    float progress = isOneShot ? FULL_PERCENT : static_cast<float>(currentStep);
    // With a step of 20, a value of 5 gives a quarter of FULL_PERCENT, and 30 is capped at the
    // full value. A step of 0 never reaches this division.
    if (isIOS && !isOneShot)
        progress = std::clamp(progress / static_cast<float>(config.step) * FULL_PERCENT, 0.0f, FULL_PERCENT);
    // Equal progress is dropped too, so a confirmed value isn't sent twice.
    if (progress <= ConfirmedProgress(id)) return;

    if (isIOS)
        ZQAchievementManager::ReportPercent(id, progress);
    else if (isOneShot)
        ZQAchievementManager::Unlock(id);
    else
        ZQAchievementManager::SetSteps(id, currentStep);
}

void ZQAchievementController::UnlockById(int achievementId)
{
    const AchievementConfig* config = FindAchievement(achievementId);
    const std::string id = config ? PlatformId(*config) : "";
    if (!id.empty() && ConfirmedProgress(id) < FULL_PERCENT) ZQAchievementManager::Unlock(id);
}

void ZQAchievementController::ShowAchievements()
{
    // The first-time reports go out before the page opens.
    InitData();
    ZQAchievementManager::ShowAchievements();
}

void ZQAchievementController::OnReportResult(const std::string& json)
{
    if (json.empty()) return;
    try
    {
        const nlohmann::json data = nlohmann::json::parse(json).at("data");
        // Only the JSON boolean true counts; a missing value, 1 or the text "true" is ignored.
        if (data.value("success", nlohmann::json()) != true) return;
        const std::string id = data.at("achievementId");
        const float progress = ReadProgress(data);
        // A late answer with 50 can't lower a confirmed 80.
        if (progress > ConfirmedProgress(id)) localStore()->WriteFloat(CONFIRMED_PROGRESS_KEY_PREFIX + id, progress);
    }
    catch (const nlohmann::json::exception& error)
    {
        FloatTips::ShowTips(Format("ZQAchievementController: 成就回调解析失败 {0}", error.what()));
    }
}

void ZQAchievementController::ResetAchievements()
{
    // Without clearing these records, later reports would be held back as already confirmed. The
    // legacy flag has another prefix and stays.
    localStore()->DeleteAll(CONFIRMED_PROGRESS_KEY_PREFIX);
    ZQAchievementManager::ResetAchievements();
}
