#include "player/UserGameCountManager.h"

#include "config/AddressableAssetManager.h"
#include "config/tables/PopupDataConfig.h"
#include "framework/ZQDebug.h"
#include "framework/ZQStringExtensions.h"
#include "player/PlayerSources.h"

#include <set>

void UserGameCountManager::Count(Counts& counts)
{
    const LevelPlace latest = PlayerSources::Instance().latestLevel();
    std::set<std::string> places;
    for (const PopupDataConfig& row : AddressableAssetManager::Instance().GetAssets<PopupDataConfig>()->data)
        if (!row.availableLevel.empty()) places.insert(row.availableLevel);
    for (const std::string& place : places)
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
    const auto found = counts.find(lvString);
    return found == counts.end() ? 0 : found->second;
}
