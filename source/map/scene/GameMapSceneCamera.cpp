// Leading the player to a place on the map.

#include "engine/time/Clock.h"
#include "map/items/MapLevelItem.h"
#include "map/items/MapStageGiftBox.h"
#include "map/progress/MapDataManager.h"
#include "map/root/SceneSwitcher.h"
#include "map/scene/GameMapScene.h"
#include "map/scene/MapSceneHooks.h"
#include "popups/schedule/ScheduleHooks.h"
#include "presentation/camera/SBackground.h"
#include "presentation/camera/ZQCameraController.h"
#include "ui/dialogs/ZQUIDialogManager.h"

void GameMapScene::AdjustCameraPosition(Vec2 position)
{
    if (const auto* background = GetNode().GetBelow<SBackground>())
        for (const Ref<SpriteRenderer>& renderer : background->m_Renderers)
            if (renderer) renderer->SetEnabled(true); // culling would take a frame to notice
    if (auto* camera = GetNode().GetBelow<SceneCameraController>())
        camera->SetCameraPosition({camera->ClampToBounds(position).x, 0});
}

Task<> GameMapScene::MoveCamera(Vec2 position, Locate how)
{
    constexpr double LongestGlide = 4; // one that another move has replaced never arrives
    auto* camera = GetNode().GetBelow<SceneCameraController>();
    if (!how.needAnimation || !camera) co_return AdjustCameraPosition(position);
    const Completion<bool> arrived;
    camera->MoveToLocation(position, [arrived] { arrived.Set(true); });
    for (const double end = Clock::Now() + LongestGlide; !arrived.IsSet() && Clock::Now() < end;) co_await NextFrame();
}

// True when the level's popup is to be opened now. During a glide the player may have gone on to something else.
Task<bool> GameMapScene::LocateToLevel(const MapLevelConfig* level, Locate how)
{
    const MapLevelItem* item = ItemOf(level);
    if (!item) co_return false;
    co_await MoveCamera(item->GetNode().Position().xy(), how);
    const bool hasGoneOn = !ZQUIDialogManager::IsIdle() || ScheduleHooks::isScreenTaken();
    if (!IsActive() || (how.needAnimation && hasGoneOn)) co_return false;
    co_return how.openLevelPopup;
}

Task<> GameMapScene::LocateToBlueLevel(Locate how)
{
    const MapLevelConfig* blue = m_currentWorldConfig ? m_currentWorldConfig->FindBlueLevel() : nullptr;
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
    if (const MapLevelConfig* blue = m_currentWorldConfig ? m_currentWorldConfig->FindBlueLevel() : nullptr)
        MapLevelItem::OpenLevelPopup(*blue);
}

Task<> GameMapScene::LocateToLatestPinkLevel()
{
    const MapLevels pink = m_currentWorldConfig ? m_currentWorldConfig->GetPinkLevels() : MapLevels();
    if (pink.empty()) co_return co_await LocateToBlueLevel({.needAnimation = true, .openLevelPopup = true});
    if (co_await LocateToLevel(pink.back(), {.openLevelPopup = true})) MapLevelItem::OpenLevelPopup(*pink.back());
}

// One try: without its asset pack, the switch ends in the first world.
Task<bool> GameMapScene::GotoLatestWorld()
{
    if (!IsLatestWorldShown()) co_await GotoWorldWorld(MapDataManager::Instance().GetLatestWorld());
    co_return IsLatestWorldShown();
}

Task<> GameMapScene::LocateToBlueLevelOrStageGiftBox()
{
    if (MapSceneHooks::isStarChefShowAvailable())
    {
        if (co_await CheckFinalStageGift()) SceneSwitcher::LoadingEventScene("StarChefShow");
        co_return;
    }
    co_await GotoLatestWorld();
    co_await LocateToBlueLevel({.openLevelPopup = true});
}
