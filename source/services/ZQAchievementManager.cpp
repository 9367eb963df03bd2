#include "services/ZQAchievementManager.h"

#include "services/Phone.h"

using Phone::Service;

namespace libmediation
{
constexpr const char* AchievementsFile = "achievements";

ZQAchievementManager::ZQAchievementManager()
    : m_progress(Phone::LoadState<std::map<std::string, int>>(AchievementsFile))
{
}

void ZQAchievementManager::SetSteps(const std::string& achievement, int steps)
{
    const bool isAccepted = !Phone::Fails(Service::Achievements);
    if (isAccepted)
    {
        int& progress = m_progress[achievement];
        progress = std::max(progress, steps);
        Phone::SaveState(AchievementsFile, m_progress);
    }
    const nlohmann::json data{{"success", isAccepted}, {"achievementId", achievement}, {"progress", steps}};
    Phone::Answer(Service::Achievements, {{"HandleAchievementResult", nlohmann::json{{"data", data}}.dump()}});
}

void ZQAchievementManager::ShowAchievements() const
{
    std::string list;
    for (const auto& [achievement, progress] : m_progress) list += " " + achievement + ":" + std::to_string(progress);
    Log::Info("The phone shows the achievements:" + list);
}
} // namespace libmediation
