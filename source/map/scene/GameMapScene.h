#pragma once

#include "config/Ids.h"
#include "engine/base/Action.h"
#include "engine/scene/ComponentClass.h"
#include "engine/time/Task.h"
#include "map/root/SMain.h"

#include <map>
#include <memory>
#include <vector>

class MapKitchenItem;
class MapKitchenUnlockPosition;
class MapLevelItem;
class MapNewWorld;
class MapStageGiftBox;
class Template;
struct MapKitchenConfig;
struct MapLevelConfig;
struct MapStageConfig;
struct MapWorldConfig;

// Shows one world of the map from the player's progress, plays its unlocks, and leads the camera. It is inactive while a
// level runs. Every task completes, also when a node or an asset is missing. They block input themselves where they need
// to, and several wait for taps: don't hold an InputBlock across them.
class GameMapScene final : public Component, public WorldMapView
{
public:
    static GameMapScene* Find();

    bool EnableEscapePress = false; // the back key offers to quit

    // ---- the world

    // The world that is shown already is only redrawn, and stays when another one fails to load. False: none is shown.
    Task<bool> InitMapScene(int worldId) override;
    enum class StageBox { Keep, Refresh };
    void RefresMapScene(StageBox box);
    // Behind the loading screen, and with all dialogs closed. The entry sequence has begun when it completes.
    Task<> GotoWorldWorld(int worldId);

    const MapWorldConfig* CurrentWorldConfig() const { return m_currentWorldConfig; } // null before the first load
    bool IsLatestWorldShown() const;
    MapLevelItem* GetMapLevelItemByLv(int lv) const; // by global number; null when there is none

    // ---- keys, boxes and kitchens (GameMapSceneUnlocks.cpp)

    Task<> CheckKeyAnimation();           // flies the key of the last win into the box
    Task<> CheckKitchenUnlockAnimation(); // unlocks the next kitchen, if its time has come
    // Opens the last box of a complete world. False: a lesson has led on to the world chooser, so the caller stops.
    Task<bool> CheckFinalStageGift();
    Task<bool> ShowStageGiftBoxUnlockAnimation(const MapStageConfig& stage); // the same for any box
    void OnStageUnlocked(const MapStageConfig& stage) { ShowStageGiftBoxUnlockAnimation(stage); }
    Task<> OnNewWorldBtnClicked();

    // ---- the camera (GameMapSceneCamera.cpp)

    struct Locate
    {
        bool needAnimation = false; // glides instead of jumping
        bool openLevelPopup = false;
    };
    void AdjustCameraPosition(Vec2 position);
    Task<> LocateToBlueLevel(Locate how); // to the box when there is no blue level
    Task<> LocateToStageGiftBox(Locate how);
    Task<> LocateToLatestPinkLevel();
    void OpenBlueLevelPopup();
    // For "Play" on an event's page. Switches to the player's latest world first.
    Task<> LocateToBlueLevelOrStageGiftBox();

    // ---- lessons (GameMapSceneGuides.cpp)

    bool ExistUserGuide() const;
    Task<> ShowUserGuide();
    // An empty node of the HUD that lies over a node of the map, for a lesson to point at. The caller destroys it.
    static Node& CreateReferenceUINode(const Node& worldNode);

    bool OnEscapePressed() override;
    void Disabled() override;
    void Destroyed() override { ZQInputController::RemoveEscapeListener(this); }

    // asleep
    MapNewWorld* NewWorldBtn() const;
    Task<> LocateToFlagLevel(Locate how); // also in the latest world

private:
    Task<bool> LoadWorld(int worldId);
    void BindWorld(const Node& world);
    void UpdateWorld();
    void UpdateStage(const MapStageConfig& stage);
    void UpdateLevelTipArrow();
    void UpdateSpecialLevels();
    void UpdateStageGiftBox();
    MapLevelItem* ItemOf(const MapLevelConfig* level) const;

    Task<> FlyKey(Vec2 start);
    Task<> ShowKitchenUnlock(const MapKitchenConfig& kitchen);
    void RevealStage(const MapStageConfig& stage);

    Task<> MoveCamera(Vec2 position, Locate how);
    Task<bool> LocateToLevel(const MapLevelConfig* level, Locate how);
    Task<bool> GotoLatestWorld();

    enum class Lesson { None, WorldButton, FirstBox, Level11, FirstPinkLevel, Avatar };
    Lesson FindDueLesson() const;
    const MapLevelConfig* PinkLevelOfLesson() const;
    Task<bool> TeachWorldButton();
    Task<> TeachTap(Enum_CD2_1_Guide_gt guide, const Node& target, Action<> tap);
    Task<> TeachLevel(Enum_CD2_1_Guide_gt guide, MapLevelItem* item);

    const MapWorldConfig* m_currentWorldConfig = nullptr;
    std::shared_ptr<const Template> m_currentWorldAsset;
    Ref<Node> m_world;

    // By the names of their nodes: the global level number, or the kitchen's.
    std::map<int, Ref<MapLevelItem>> m_cacheLevelItems;
    std::map<int, Ref<MapKitchenItem>> m_cacheKitchenItems;
    std::map<int, Ref<MapKitchenUnlockPosition>> m_cacheKitchenPositions;
    Ref<MapStageGiftBox> m_stageGiftBox;
    Ref<MapNewWorld> m_newWorldBtn;
    Ref<Node> m_lastStageGiftBoxPosition, m_levelTipArrow;
};
