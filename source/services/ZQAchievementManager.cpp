/*
 * Stores the highest progress reported for each achievement and draws it on the phone's sheet.
 * SetSteps updates and saves the map, then answers the game through Phone. ShowAchievements joins
 * the map with the game's own table, whose rows give the ids and the step counts.
 */
#include "services/ZQAchievementManager.h"

#include "engine/assets/Assets.h"
#include "engine/ui/Text.h"
#include "services/Phone.h"
#include "services/PhoneSheet.h"

using Phone::Service;

namespace libmediation
{
constexpr const char* AchievementsFile = "achievements";

ZQAchievementManager::ZQAchievementManager()
    : m_progress(Phone::LoadState<std::map<std::string, int>>(AchievementsFile))
{
}

// Progress never falls: with 40 stored, a report of 25 keeps 40, though the answer repeats the 25.
// A refused report changes nothing and is answered with success false.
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

int ZQAchievementManager::Progress(const std::string& achievement) const
{
    const auto found = m_progress.find(achievement);
    return found == m_progress.end() ? 0 : found->second;
}

void ZQAchievementManager::ShowAchievements() const
{
    const Node* sheet = PhoneSheet::Show("achievements_sheet");
    if (!sheet) return;
    // A real service has its own copy of the list.
    const std::string text = Assets::LoadText("Assets/Duviriz/CD/Assets/AchievementConfig.asset").value_or("");
    // Text that can't be parsed gives a discarded value, which contains no "data", so the sheet
    // stays up as its template has it.
    const nlohmann::json table = nlohmann::json::parse(text, nullptr, /*allow_exceptions=*/false);
    if (!table.contains("data")) return;
    for (const nlohmann::json& row : table["data"])
    {
        const std::string id = row.value("oversea_android_name", "");
        // At least 1, because the bar's width is divided by it.
        const int steps = std::max(row.value("step", 0), 1);
        // One kind of store counts in steps, the other in percent.
        const int percent = std::max(Progress(row.value("oversea_ios_id", "")), Progress(row.value("cn_ios_id", "")));
        // Takes the better of both counts. With 50 steps, 10 stored as steps and 30 percent under
        // another id, 30 * 50 / 100 gives 15, so the row shows 15 / 50.
        const int done = std::min(std::max(Progress(id), percent * steps / 100), steps);
        const Node* entry = sheet->Find("sheet/list/Viewport/Content/" + id);
        if (!entry)
        {
            Log::Error("achievements_sheet.prefab has no entry for " + id);
            continue;
        }
        entry->Find("progress")->Get<Text>()->SetText(std::to_string(done) + " / " + std::to_string(steps));
        const Vec2 bar = entry->Find("bar")->Size();
        entry->Find("bar/done")->SetSize({bar.x * static_cast<float>(done) / static_cast<float>(steps), bar.y});
        entry->Find("bar/done")->SetActive(done > 0);
    }
}
} // namespace libmediation
