/*
 * Adds the achievement table to the catalogue and passes native achievement results on to
 * ZQAchievementController.
 */
#include "config/AddressableAssetManager.h"
#include "platform/NativeHooks.h"
#include "platform/achievements/ZQAchievementController.h"

PLUG_IN(Achievements)
{
    AddToCatalogue<AchievementConfig>();
    NativeHooks::onAchievementResult.Add(
        "Achievements", [](const std::string& text) { ZQAchievementController::Instance().OnReportResult(text); });
}
