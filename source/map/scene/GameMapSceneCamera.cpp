// Leading the player to a place on the map.

#include "config/ZQPADManager.h"
#include "engine/scene/Scene.h"
#include "map/items/MapLevelItem.h"
#include "map/items/MapStageGiftBox.h"
#include "map/packs/PackMessages.h"
#include "map/progress/MapDataManager.h"
#include "map/root/SceneSwitcher.h"
#include "map/scene/GameMapScene.h"
#include "map/scene/MapCamera.h"
#include "map/scene/MapSceneHooks.h"
#include "popups/schedule/ScreenTurn.h"
#include "ui/dialogs/ZQUIDialogManager.h"
#include "ui/loading/SceneLoading.h"

static const MapLevelConfig* BlueLevelOf(const MapWorldConfig* world)
{
    return world ? world->FindBlueLevel() : nullptr;
}

void GameMapScene::AdjustCameraPosition(Vec2 position) { MapCamera(GetNode()).JumpTo(position); }

Task<> GameMapScene::MoveCamera(Vec2 position, Locate how)
{
    if (how.needAnimation)
        co_await MapCamera(GetNode()).GlideTo(position);
    else
        AdjustCameraPosition(position);
}

// True when the level's popup is to be opened now. During a glide the player may have gone on to something else.
Task<bool> GameMapScene::LocateToLevel(const MapLevelConfig* level, Locate how)
{
    const MapLevelItem* item = ItemOf(level);
    if (!item) co_return false;
    co_await MoveCamera(item->GetNode().Position().xy(), how);
    const bool hasGoneOn = ScreenTurn::IsCovered() || Scene::Current().Find<SceneLoading>();
    if (!IsActive() || (how.needAnimation && hasGoneOn)) co_return false;
    co_return how.openLevelPopup;
}

Task<> GameMapScene::LocateToBlueLevel(Locate how)
{
    const MapLevelConfig* blue = BlueLevelOf(m_currentWorldConfig);
    if (!blue) co_return co_await LocateToStageGiftBox(how);
    // One that lies behind the box isn't opened, also when the player opens the box during the glide.
    how.openLevelPopup = how.openLevelPopup && !blue->IsAfterLatestLevel();
    if (co_await LocateToLevel(blue, how)) OpenBlueLevelPopup();
}

Task<> GameMapScene::LocateToStageGiftBox(Locate how)
{
    if (m_stageGiftBox) co_await MoveCamera(m_stageGiftBox->GetNode().Position().xy(), how);
}

void GameMapScene::OpenBlueLevelPopup()
{
    if (const MapLevelConfig* blue = BlueLevelOf(m_currentWorldConfig)) MapLevelItem::OpenLevelPopup(*blue);
}

Task<> GameMapScene::LocateToLatestPinkLevel()
{
    const MapLevels pink = m_currentWorldConfig ? m_currentWorldConfig->GetPinkLevels() : MapLevels();
    if (pink.empty()) co_return co_await LocateToBlueLevel({.needAnimation = true, .openLevelPopup = true});
    if (co_await LocateToLevel(pink.back(), {.openLevelPopup = true})) MapLevelItem::OpenLevelPopup(*pink.back());
}

// False if it can't be shown yet; while its asset pack is on its way, with a message.
Task<bool> GameMapScene::GotoLatestWorld()
{
    if (IsLatestWorldShown()) co_return true;
    const int latest = MapDataManager::Instance().GetLatestWorld();
    const MapWorldConfig* world = MapDataManager::Instance().GetWorldCfg(latest);
    if (world && !world->IsPackReady())
    {
        ZQPADManager::Instance().DownloadPack_Background(world->remotePackName);
        PackMessages::ShowWhyMissing(/*hasTimedOut=*/false, {});
        co_return false;
    }
    co_await GotoWorldWorld(latest);
    co_return IsLatestWorldShown();
}

Task<> GameMapScene::LocateToBlueLevelOrStageGiftBox()
{
    if (MapSceneHooks::isStarChefShowAvailable())
    {
        ZQUIDialogManager::OnCloseAllDialog(); // a page would stay open above the show's map
        if (co_await CheckFinalStageGift()) SceneSwitcher::LoadingEventScene("StarChefShow");
        co_return;
    }
    if (!co_await GotoLatestWorld()) co_return;
    const MapLevelConfig* blue = BlueLevelOf(m_currentWorldConfig);
    const bool isBoxNext = !blue || blue->IsAfterLatestLevel();
    if (isBoxNext) ZQUIDialogManager::OnCloseAllDialog(); // no popup comes, so a page would hide the box
    co_await LocateToBlueLevel({.openLevelPopup = true});
}
