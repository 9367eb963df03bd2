/*
 * Brings the map to the level the player should go on with, and answers questions about worlds,
 * kitchens and levels. The configs pass their own ids on to GUserMapData or MapDataManager for
 * whatever depends on progress. LocateToFlagLevel awaits each move before the next step and gives
 * up if the move to the world fails.
 */
#include "framework/core/ZQDebug.h"
#include "framework/util/ZQStringExtensions.h"
#include "map/floats/RemotePackFloatItem.h"
#include "map/items/MapLevelItem.h"
#include "map/items/MapNewWorld.h"
#include "map/progress/GUserMapData.h"
#include "map/progress/MapDataManager.h"
#include "map/progress/MapKitchenConfig.h"
#include "map/progress/MapLevelConfig.h"
#include "map/progress/MapReward.h"
#include "map/scene/GameMapScene.h"
#include "popups/schedule/PopupDataConfig.h"

#include <algorithm>

MapNewWorld* GameMapScene::NewWorldBtn() const { return m_newWorldBtn; }

Task<> GameMapScene::LocateToFlagLevel(Locate how)
{
    // Replaces the caller's options as a whole: the popup is asked for, and the other fields go
    // back to their defaults.
    if (!IsLatestWorldShown()) how = {.openLevelPopup = true};
    if (!co_await GotoLatestWorld()) co_return;
    // A blue level goes before flagged ones. Its popup is asked for whatever `how` says; only
    // needAnimation is carried over.
    if (m_currentWorldConfig->FindBlueLevel())
        co_return co_await LocateToBlueLevel({.needAnimation = how.needAnimation, .openLevelPopup = true});
    const MapLevels flags = m_currentWorldConfig->FindFlagLevels();
    if (!flags.empty() && co_await LocateToLevel(flags.front(), how)) MapLevelItem::OpenLevelPopup(*flags.front());
}

int MapKitchenConfig::GetStageIdOfLevel(int levelId) const
{
    // The first stage that contains the level wins; 0 means that none does.
    for (const MapStageConfig& stage : m_stageConfigs)
        if (stage.Contains(levelId)) return stage.id;
    return 0;
}

// The last world is the last in the list, which needn't have the highest id. The test comes first
// because back() needs a non-empty list.
int MapDataManager::GetLastWorldID() const { return m_worldConfigs.empty() ? 0 : m_worldConfigs.back().world_id; }

int MapDataManager::GetLatestGloablLevel() const { return GUserMapData::Instance().GetLatestGlobalLevel().level; }

void RemotePackFloatItem::TestResDownload()
{
    constexpr int Step = 10, Complete = 100;
    m_testCount += Step;
    // The report stops at 100 while the counter goes on: counted from 0, the eleventh call reaches
    // 110 and still reports 100.
    OnPackDownloading(m_config ? m_config->remotePackName : "", std::min(m_testCount, Complete));
}

bool MapLevelConfig::IsLatestLevel() const
{
    return MapDataManager::Instance().IsLatestLevel(world_id, kitchen, kitchen_level);
}

std::string MapDataManager::GetLatestLevelString() const { return GUserMapData::Instance().GetLatestLevelString(); }

std::vector<int> MapReward::AvatarIds() const
{
    if (avatars.empty()) return {};
    const std::vector<int> ids = ZQStringExtensions::SplitToIntList(avatars);
    // Fewer numbers than parts means that some part wasn't a number. If \"3,x,5\" yields only 3
    // and 5, 2 differs from 3 and the whole list is dropped.
    if (ids.size() == SplitList(avatars, ',').size()) return ids;
    ZQDebug::LogError("头像id配置错误!");
    return {};
}

void MapKitchenConfig::SetAwardObtained(bool obtained) const
{
    GUserMapData::Instance().SetAwardObtained(obtained, world, kitchen);
}
