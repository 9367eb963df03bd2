/*
 * Loads the template of one world, indexes its nodes by number and draws the player's progress on
 * them. InitMapScene is the way in: LoadWorld replaces the old world, BindWorld refills the
 * caches, and RefresMapScene redraws from m_currentWorldConfig. A redraw has a fixed order: the
 * levels come first, then their special marks, and last the arrow and the gift box, which take
 * their places from the level items. Parts that a world lacks stay null and are skipped.
 */
#include "map/scene/GameMapScene.h"

#include "config/ZQGameConfigManager.h"
#include "engine/base/Format.h"
#include "engine/scene/Scene.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "framework/core/ZQDebug.h"
#include "framework/events/GameEvents.h"
#include "framework/events/ZQEventDispatcher.h"
#include "map/items/MapKitchenItem.h"
#include "map/items/MapLevelItem.h"
#include "map/items/MapMarkers.h"
#include "map/items/MapNewWorld.h"
#include "map/items/MapStageGiftBox.h"
#include "map/progress/MapDataManager.h"
#include "map/progress/MapUnlocks.h"
#include "map/root/SceneSwitcher.h"
#include "platform/ZQBaseSDKManager.h"
#include "popups/schedule/PopupManager.h"
#include "presentation/sound/ZQBackgroundMusic.h"
#include "ui/dialogs/ZQUIDialogManager.h"
#include "ui/tips/AskToQuit.h"

REGISTER_COMPONENT(GameMapScene);

namespace
{
// World 3 is loaded from world_3/Prefabs/world.prefab.
constexpr const char* WorldTemplate = "Assets/Duviriz/GameMap/world_{0}/Prefabs/world.prefab";

template <class T>
std::map<int, Ref<T>> IndexByName(const Node& world)
{
    std::map<int, Ref<T>> index;
    // A node named "41" gets the key 41. A name that doesn't start with a number gets 0, and of
    // several nodes with the same number the last one stays.
    for (T* item : world.AllBelow<T>(Node::Which::All)) index[std::atoi(item->GetNode().Name().c_str())] = item;
    return index;
}

template <class T>
T* ComponentAt(const Node& world, std::string_view path)
{
    const Node* node = world.Find(path);
    T* component = node ? node->Get<T>() : nullptr;
    if (!component) ZQDebug::LogError(Format("The world has no \"{0}\"", path));
    return component;
}
} // namespace

GameMapScene* GameMapScene::Find() { return Scene::Current().Find<GameMapScene>(); }

bool GameMapScene::IsLatestWorldShown() const
{
    return m_currentWorldConfig && m_currentWorldConfig->world_id == MapDataManager::Instance().GetLatestWorld();
}

MapLevelItem* GameMapScene::GetMapLevelItemByLv(int lv) const
{
    const auto found = m_cacheLevelItems.find(lv);
    return found == m_cacheLevelItems.end() ? nullptr : found->second.Get();
}

MapLevelItem* GameMapScene::ItemOf(const MapLevelConfig* level) const
{
    return level ? GetMapLevelItemByLv(level->level) : nullptr;
}

// ---- loading

Task<bool> GameMapScene::InitMapScene(int worldId)
{
    MapDataManager& map = MapDataManager::Instance();
    // Has to be read before LoadWorld, which sets m_currentWorldConfig.
    const bool isArrival = !m_currentWorldConfig;
    // The world on show is compared by its row, so asking for it again loads nothing. On the first
    // entry a world without a row compares null with null: nothing is loaded either, and the next
    // line returns false.
    const bool isNewWorld = m_currentWorldConfig != map.GetWorldCfg(worldId) && co_await LoadWorld(worldId);
    if (!m_currentWorldConfig) co_return false;
    map.SetCurrentMapWorldConfig(*m_currentWorldConfig);
    // While the player's world waits for its asset pack, another one only stands in for it.
    const MapWorldConfig* stay = map.GetWorldCfg(map.GetCurrentUserStayWorldId());
    // If the player stays in world 6 and its pack is missing, world 1 is shown but 6 remains
    // stored, so the next entry tries 6 again.
    if (!stay || stay->IsPackReady()) map.UpdateCurrentUserStayWorldId(m_currentWorldConfig->world_id);
    // Music plays already on the way between worlds, and in the first world the entry starts it.
    const bool comesFromWorld = isNewWorld && !isArrival;
    auto* music = GetNode().GetBelow<ZQBackgroundMusic>();
    // World 3 starts its music on arrival and on a return from a level, but not when the player
    // comes from world 2.
    if (music && worldId != 1 && !comesFromWorld) music->Play();
    // Comes before the camera moves, because LocateToBlueLevel may lead to the gift box, which
    // gets its place here.
    RefresMapScene(StageBox::Refresh);
    // A world that was only redrawn keeps its camera position.
    if (!isNewWorld) co_return true;

    ZQDebug::Log("地图资源加载完成！");
    co_await NextFrame(); // until the camera has its bounds
    co_await LocateToBlueLevel({});
    co_return true;
}

// The old world goes only once the new one is there.
Task<bool> GameMapScene::LoadWorld(int worldId)
{
    const MapWorldConfig* world = co_await MapDataManager::Instance().GetMapWorldInfo(worldId);
    if (!world) co_return false;
    auto asset = co_await ZQAsyncLoader::LoadAssetAsync<Template>(Format(WorldTemplate, worldId));
    if (!asset)
    {
        ZQDebug::LogError("地图资源不存在！");
        co_return false;
    }
    // Nothing of the old world is touched until both the row and the template are there, so the
    // failures above leave it on show. Its instance is destroyed before the asset it was made from
    // is released.
    if (m_world) m_world->Destroy();
    ZQAsyncLoader::ReleaseAsset(m_currentWorldAsset);
    m_currentWorldConfig = world;
    m_currentWorldAsset = std::move(asset);
    m_world = &m_currentWorldAsset->Instantiate(GetNode().Find("worldContent"));
    m_world->SetName("world");
    BindWorld(*m_world);
    co_return true;
}

void GameMapScene::BindWorld(const Node& world)
{
    // Each index is replaced as a whole, so no entry of the previous world is left behind.
    m_cacheLevelItems = IndexByName<MapLevelItem>(world);
    m_cacheKitchenItems = IndexByName<MapKitchenItem>(world);
    m_cacheKitchenPositions = IndexByName<MapKitchenUnlockPosition>(world);
    m_lastStageGiftBoxPosition = world.Find("lastStageGiftBoxPosition");
    m_levelTipArrow = world.Find("arrowNode");
    m_stageGiftBox = ComponentAt<MapStageGiftBox>(world, "stageGift");
    m_newWorldBtn = ComponentAt<MapNewWorld>(world, "new_world");
    if (m_newWorldBtn) m_newWorldBtn->SetOnClickCallback({this, &GameMapScene::OnNewWorldBtnClicked});
}

Task<> GameMapScene::GotoWorldWorld(int worldId)
{
    ZQUIDialogManager::OnCloseAllDialog();
    co_await SceneSwitcher::LoadingMainScene({}, worldId);
}

// ---- drawing the progress

void GameMapScene::RefresMapScene(StageBox box)
{
    if (!m_currentWorldConfig) return;
    m_currentWorldConfig->AdjustCurrentKeyCount();
    UpdateWorld();
    UpdateSpecialLevels();
    UpdateLevelTipArrow();
    if (box == StageBox::Refresh) UpdateStageGiftBox();
}

// Only the levels of unlocked stages are shown. Redrawing one also takes its marks off.
void GameMapScene::UpdateWorld()
{
    // The loop below only turns levels on, so those of locked stages have to be hidden first.
    for (const auto& [number, item] : m_cacheLevelItems) item->GetNode().SetActive(false);
    for (const MapKitchenConfig& kitchen : m_currentWorldConfig->KitchenConfigs())
    {
        if (kitchen.IsUnlocked() && kitchen.IsKitchenOpened())
            for (const MapStageConfig& stage : kitchen.StageConfigs())
                if (stage.IsUnlocked()) UpdateStage(stage);
        // Unlike the levels, the sign is also set for a locked kitchen.
        if (const auto sign = m_cacheKitchenItems.find(kitchen.kitchen); sign != m_cacheKitchenItems.end())
            sign->second->SetKitchenConfig(kitchen);
    }
}

void GameMapScene::UpdateStage(const MapStageConfig& stage)
{
    for (const MapLevelConfig* level : stage.LevelConfigs())
        if (MapLevelItem* item = ItemOf(level))
        {
            item->GetNode().SetActive(true);
            item->SetLevelConfig(*level);
        }
}

// The next level is blue, and others have flags, while an event asks for them.
void GameMapScene::UpdateSpecialLevels()
{
    // These marks have to follow UpdateWorld, as SetLevelConfig would take them off again.
    for (const MapLevelConfig* level : m_currentWorldConfig->GetPinkLevels())
        if (MapLevelItem* item = ItemOf(level)) item->SetIsPinkLevel(true);
    if (MapLevelItem* item = ItemOf(m_currentWorldConfig->FindBlueLevel())) item->SetIsBlueLevel(true);
    const MapLevels flagged = m_currentWorldConfig->FindFlagLevels();
    // The flag is written to every item, with false where the level isn't in the list, so old
    // flags go without a separate step.
    for (const auto& [number, item] : m_cacheLevelItems)
        item->SetIsFlagLevel(std::ranges::count(flagged, number, &MapLevelConfig::level) > 0);
}

// The arrow points beginners to the first levels.
void GameMapScene::UpdateLevelTipArrow()
{
    // Only the level is given; the rest of the place keeps its defaults. There, level 5 still gets
    // the arrow and level 6 doesn't.
    constexpr LevelPlace FirstLevelWithoutArrow{.level = 6};
    if (!m_levelTipArrow) return;
    const LevelPlace latest = MapDataManager::Instance().GetLatestPlace();
    const bool isBeginner = latest < FirstLevelWithoutArrow && IsLatestWorldShown();
    const MapLevelConfig* level =
        isBeginner ? m_currentWorldConfig->GetLevelCfg(latest.kitchen, latest.level) : nullptr;
    // Once the latest level has a star, the arrow is hidden.
    MapLevelItem* item = level && level->GetCurrentStarNum() == 0 ? ItemOf(level) : nullptr;
    m_levelTipArrow->SetActive(item != nullptr);
    if (!item) return;
    m_levelTipArrow->SetPosition(item->GetNode().Position().xy());
    // The item has an arrow of its own, which gives way to this one.
    item->HideArrow();
}

// The box stands on the road, in the place of the first level that it unlocks.
void GameMapScene::UpdateStageGiftBox()
{
    if (!m_stageGiftBox) return;
    const MapWorldConfig& world = *m_currentWorldConfig;
    const MapStageConfig* stage = world.GetLatestUnlockedStage();
    // Shut means that the latest unlocked stage still has its award to give. Without an unlocked
    // stage there is no such box, and it is hidden.
    const bool isShut = stage && !stage->IsAwardObtained();
    if (isShut)
        m_stageGiftBox->SetData(*stage, MapUnlocks::CountKeysInBox(world, *stage),
                                {this, &GameMapScene::OnStageUnlocked});
    else
        m_stageGiftBox->GetNode().SetActive(false);

    // The camera is led to a hidden box too, which waits at the last level that is shown.
    const MapStageConfig* locked = world.GetNextLockedStage();
    // There are three places. A shut box stands at the first level of the next locked stage. If
    // the award has been taken, the last level of the latest unlocked stage is used: with 8 levels
    // that is GetLevel(7). If no stage is locked any more, level is null, and a shut box goes to
    // lastStageGiftBoxPosition.
    const MapLevelConfig* level = locked ? locked->GetLevel(0) : nullptr;
    if (stage && !isShut) level = stage->GetLevel(stage->LevelConfigs().size() - 1);
    const MapLevelItem* item = ItemOf(level);
    // If the world has no such marker either, the box stays where it is.
    if (const Node* place = item ? &item->GetNode() : m_lastStageGiftBoxPosition.Get())
        m_stageGiftBox->GetNode().SetPosition(place->Position().xy());
}

// ---- leaving

bool GameMapScene::OnEscapePressed()
{
    constexpr int Quit = 9301015, Cancel = 9200024;
    if (!EnableEscapePress) return false;
    if (ZQGameConfigManager::Instance().IsAndroidCN())
        ZQBaseSDKManager::Instance().ExitApp();
    else
        AskToQuit({.quit = Quit, .stay = Cancel});
    return true;
}

// Keeps popups that were scheduled for the map from carrying over to the view that follows it.
void GameMapScene::Disabled() { PopupManager::Instance().ClearAllPopup(); }
