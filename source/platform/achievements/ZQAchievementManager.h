#pragma once

#include <string>

// The only caller of the store's achievement service. A call with an invalid argument shows a tip and goes no further.
namespace ZQAchievementManager
{
constexpr double COMPLETE_PERCENT = 100;

void ShowAchievements();
void Unlock(const std::string& achievementId);
void SetSteps(const std::string& achievementId, int steps);

bool IsAchievementIdValid(const std::string& achievementId);
bool IsStepsValid(int steps);

// For the iOS store, which this build's native layer doesn't have.
void ReportPercent(const std::string& achievementId, double percent);

// asleep
void Increment(const std::string& achievementId, int steps);
inline void SetAccessPointActive(bool /*active*/) {}
void ResetAchievements(); // only the store's console can; a tip says so
} // namespace ZQAchievementManager
