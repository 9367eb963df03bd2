/*
 * Brings up the root of the world map in two phases. GameStart picks the world and has the
 * WorldMapView below it build the map, with the first world as the fallback, and runs onMapBuilt.
 * onMapEntered follows when MainSceneLoadingRemoved arrives, so GameStart has to finish before the
 * loading screen is taken away.
 */
#include "map/root/SMain.h"

#include "engine/scene/Scene.h"
#include "framework/core/ZQDebug.h"
#include "framework/events/ZQEventDispatcher.h"
#include "map/progress/MapDataManager.h"
#include "platform/achievements/ZQAchievementController.h"
#include "player/stores/ZQSaveManager.h"

REGISTER_COMPONENT(SMain);

SMain* SMain::Find(Node::Which which) { return Scene::Current().Find<SMain>(which); }
bool SMain::IsHidden() { return !Find() && Find(Node::Which::All); }

static void ShowNothing() {} // levels are shown by their signs
void SMain::Started()
{
    ZQEventDispatcher::AddEventAction(GameEvents::ShowLevelInfoPopup, ShowNothing, {.removeAll = true});
}

Task<bool> SMain::GameStart(int worldId)
{
    constexpr int FirstWorld = 1;
    // Which::All finds the map below an inactive node too, as the root is activated only further
    // down.
    WorldMapView* map = GetNode().GetBelow<WorldMapView>(Node::Which::All);
    if (!map)
    {
        ZQDebug::LogError("SMain has no GameMapScene");
        co_return false;
    }
    const MapDataManager& progress = MapDataManager::Instance();
    if (worldId == PlayersWorld) worldId = progress.GetCurrentUserStayWorldId();
    const MapWorldConfig* world = progress.GetWorldCfg(worldId);
    if (!world) ZQDebug::LogError("找不到餐厅配置！");

    GetNode().SetActive(true);
    // The order matters: without a row or an installed pack, InitMapScene isn't tried for this
    // world at all.
    const bool isShown = world && world->IsPackReady() && co_await map->InitMapScene(worldId);
    if (!isShown)
    {
        // The first world beats an empty screen. If its row is missing, another try can't help: then there is only the HUD.
        const bool isFirstShown = co_await map->InitMapScene(FirstWorld);
        if (!isFirstShown && progress.IsWorldExist(FirstWorld)) co_return false;
    }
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
    // The listener removes itself, so each GameStart leads to one onMapEntered, and a later
    // loading screen doesn't repeat it.
    ZQEventDispatcher::RemoveEventAction(GameEvents::MainSceneLoadingRemoved, this, &SMain::OnLoadingToMapRemoved);
    ZQSaveManager::CanUpdateExitTime = true;
    onMapEntered();
}
