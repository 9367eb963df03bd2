#include "map/root/SMain.h"

#include "engine/scene/Scene.h"
#include "framework/core/ZQDebug.h"
#include "framework/events/ZQEventDispatcher.h"
#include "map/progress/MapDataManager.h"
#include "platform/achievements/ZQAchievementController.h"
#include "player/stores/ZQSaveManager.h"

REGISTER_COMPONENT(SMain);

SMain* SMain::Find(Node::Which which) { return Scene::Current().Find<SMain>(which); }

static void ShowNothing() {} // levels are shown by their signs
void SMain::Started()
{
    ZQEventDispatcher::AddEventAction(GameEvents::ShowLevelInfoPopup, ShowNothing, {.removeAll = true});
}

Task<bool> SMain::GameStart(int worldId)
{
    constexpr int FirstWorld = 1;
    WorldMapView* map = GetNode().GetBelow<WorldMapView>(Node::Which::All);
    if (!map)
    {
        ZQDebug::LogError("SMain has no GameMapScene");
        co_return false;
    }
    const MapDataManager& progress = MapDataManager::Instance();
    if (worldId == PlayersWorld) worldId = progress.GetCurrentUserStayWorldId();
    const MapWorldConfig* world = progress.GetWorldCfg(worldId);
    // Without a row the first world is shown too: it beats an empty screen.
    if (!world) ZQDebug::LogError("找不到餐厅配置！");
    const bool isReady = world && world->IsPackReady();

    GetNode().SetActive(true);
    const bool isShown = isReady && co_await map->InitMapScene(worldId);
    // Another try can't bring back a missing row, so in that case the HUD is shown over an empty map.
    if (!isShown && !co_await map->InitMapScene(FirstWorld) && progress.IsWorldExist(FirstWorld)) co_return false;
    ZQInputController::AddEscapeListener(map);
    WaitLoadingRemoved();
    co_return true;
}

void SMain::WaitLoadingRemoved()
{
    onMapBuilt();
    ZQEventDispatcher::AddEventAction(GameEvents::MainSceneLoadingRemoved, this, &SMain::OnLoadingToMapRemoved);
    ZQAchievementController::Instance().ReportPlayDaysProgress();
}

void SMain::OnLoadingToMapRemoved()
{
    ZQEventDispatcher::RemoveEventAction(GameEvents::MainSceneLoadingRemoved, this, &SMain::OnLoadingToMapRemoved);
    ZQSaveManager::CanUpdateExitTime = true;
    onMapEntered();
}
