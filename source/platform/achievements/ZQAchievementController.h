#pragma once

#include "engine/base/PlugList.h"
#include "framework/core/SingleTon.h"
#include "platform/achievements/AchievementConfig.h"

class ZQKVDataBase;

// Reports the player's progress for each row of AchievementConfig. It remembers what the store has confirmed, so progress is
// sent again only after a report was lost.
class ZQAchievementController final : public SingleTon<ZQAchievementController>
{
public:
    using Type = Enum_AchievementConfig_achievement_type;

    static inline Hook<ZQKVDataBase*()> localStore; // one that stays on this device
    static inline Hook<int()> unlockedKitchens, highestPassedLevel;

    void ReportPlayDaysProgress();
    void ReportRestaurantProgress();
    void ReportLevelProgress();
    void ReportProgressByType(Type type, int currentValue);
    void ReportProgressByConfig(const AchievementConfig& config, int currentStep);

    void ShowAchievements();
    void OnReportResult(const std::string& json);

    // asleep
    void ReportProgressById(int achievementId, int currentStep);
    void UnlockById(int achievementId);
    void ResetAchievements();

private:
    void InitData();
};
