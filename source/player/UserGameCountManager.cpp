/*
 * Adds one to a counter for each schedule threshold that the player's latest level has reached,
 * and looks such counters up by the threshold's text.
 */
#include "player/UserGameCountManager.h"

#include "framework/core/ZQDebug.h"
#include "framework/util/ZQStringExtensions.h"
#include "player/PlayerHooks.h"

#include <set>

void UserGameCountManager::Count(Counts& counts)
{
    const LevelPlace latest = PlayerHooks::latestLevel();
    const std::vector<std::string> levels = PlayerHooks::unlockLevels();
    // The set drops repeated thresholds: two rows with "1-2-10-3" add 1 to that counter, not 2.
    for (const std::string& place : std::set(levels.begin(), levels.end()))
    {
        const std::vector<int> parts = ZQStringExtensions::SplitToIntList(place, '-');
        if (parts.size() != 4)
            ZQDebug::LogError("关卡数据配置错误!");
        else if (latest >= LevelPlace{parts[0], parts[1], parts[2], parts[3]})
            counts[place]++;
    }
}

int UserGameCountManager::Find(const Counts& counts, const std::string& lvString)
{
    // Looks up without inserting; a threshold that was never reached reads as 0.
    const auto found = counts.find(lvString);
    return found == counts.end() ? 0 : found->second;
}
