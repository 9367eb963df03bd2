/*
 * Checks the arguments of achievement calls and passes the good ones on to the native service of
 * the same name in libmediation. Unlock, SetSteps and Increment run the validators first; a
 * validator shows its own tip, so its callers just drop the call. ReportPercent and
 * ResetAchievements never reach the native service.
 */
#include "platform/achievements/ZQAchievementManager.h"

#include "config/ZQGameConfigManager.h"
#include "engine/base/Format.h"
#include "services/ZQAchievementManager.h"
#include "ui/tips/FloatTips.h"

namespace ZQAchievementManager
{
static libmediation::ZQAchievementManager& Native() { return libmediation::ZQAchievementManager::Instance(); }

void ShowAchievements() { Native().ShowAchievements(); }

void Unlock(const std::string& achievementId)
{
    if (IsAchievementIdValid(achievementId)) Native().Unlock(achievementId);
}

void SetSteps(const std::string& achievementId, int steps)
{
    // The && stops at an empty id, so a call with both arguments wrong shows one tip, not two.
    if (IsAchievementIdValid(achievementId) && IsStepsValid(steps)) Native().SetSteps(achievementId, steps);
}

void Increment(const std::string& achievementId, int steps)
{
    if (IsAchievementIdValid(achievementId) && IsStepsValid(steps)) Native().Increment(achievementId, steps);
}

// Runs the check only for its tip; the percentage is dropped.
void ReportPercent(const std::string& achievementId, double) { IsAchievementIdValid(achievementId); }

void ResetAchievements()
{
    if (ZQGameConfigManager::Instance().IsGooglePlay()) FloatTips::ShowTips("GP成就重置请到Google Play Console操作！");
}

bool IsAchievementIdValid(const std::string& achievementId)
{
    if (achievementId.empty()) FloatTips::ShowTips("成就 ID 为空！");
    return !achievementId.empty();
}

bool IsStepsValid(int steps)
{
    if (steps < 1) FloatTips::ShowTips(Format("非法步数 {0}", steps));
    return steps >= 1;
}
} // namespace ZQAchievementManager
