/*
 * Declares the achievement service, which has one map of progress by id. Unlock and Increment both
 * go through SetSteps, so each is saved and answered there.
 */
#pragma once

#include "framework/core/ZQSingleton.h"

#include <map>
#include <string>

namespace libmediation
{
// The simulated achievement service. Progress is kept in phone/achievements.json.
class ZQAchievementManager final : public ZQSingleton<ZQAchievementManager>
{
public:
    ZQAchievementManager();

    void Unlock(const std::string& achievement) { SetSteps(achievement, 100); }
    void SetSteps(const std::string& achievement, int steps);
    // SetSteps expects a total, so the stored progress is added first; an unknown id starts at 0.
    void Increment(const std::string& achievement, int steps)
    {
        SetSteps(achievement, m_progress[achievement] + steps);
    }
    void ShowAchievements() const;

private:
    int Progress(const std::string& achievement) const;

    std::map<std::string, int> m_progress;
};
} // namespace libmediation
