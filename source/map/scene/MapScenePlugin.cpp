/*
 * Connects the world map to the rest of the game by registering functions with hooks when the
 * plug-in is set up. Other features ask through these hooks which world is on screen, whether the
 * flag event runs, or to be led to the next level. In the other direction the map reacts to closed
 * upgrade popups, to a change of world and to scene loads. The handlers read the current map data
 * when they are called, so nothing is cached here.
 */
#include "config/Enum_CD2_1_Guide_gt.h"
#include "engine/scene/Scene.h"
#include "framework/scene/ZQGameObject.h"
#include "level/engine/run/LevelHooks.h"
#include "level/popups/upgrades/ZQ_Popup_Upgrade.h"
#include "map/items/MapKitchenItem.h"
#include "map/progress/MapDataManager.h"
#include "map/progress/MapProgressHooks.h"
#include "map/root/SceneSwitcher.h"
#include "map/scene/GameMapScene.h"
#include "player/stores/GUserGuideData.h"
#include "popups/currency/CurrencyHooks.h"
#include "popups/currency/CurrencyIcons.h"
#include "popups/schedule/PopupManager.h"
#include "popups/schedule/ScheduleHooks.h"

namespace
{
bool IsFlagEventRunning()
{
    return !PopupManager::Instance().GetAvailableFloatConfig(Enum_PopupDataConfig_PopupType::FlagLevelActivity).empty();
}

void UpdateCoinIcons()
{
    for (ZQCoinIcon* icon : ZQGameObject::GetComponentsInScene<ZQCoinIcon>(Node::Which::All)) icon->UpdateCoinIcon();
}

// Runs before the main scene loads, so that the map opens with the new key count. It needs a
// result that is a success and a current world; otherwise the count stays as it is.
void CountKeysAfterWin()
{
    const MapDataManager& map = MapDataManager::Instance();
    const bool hasWon = map.CurrentUserFightResultData && map.CurrentUserFightResultData->success;
    if (hasWon && map.CurrentMapWorldConfig()) map.CurrentMapWorldConfig()->AdjustCurrentKeyCount();
}

// False when no map is on screen, so that whoever asks knows that nothing was led anywhere.
bool LeadToNextLevel()
{
    GameMapScene* map = GameMapScene::Find();
    if (map) map->LocateToBlueLevelOrStageGiftBox();
    return map != nullptr;
}

void CompleteMapLessonsBefore(LevelPlace reached)
{
    using enum Enum_CD2_1_Guide_gt;
    // The place from which on a lesson counts as done. {1, 1, 12} reaches the first two entries
    // but not {1, 2, 16}. For the lessons tied to a level's star this is one level further on: due
    // with a star on 11, passed at 12. A new map lesson needs an entry here as well as its check
    // in GameMapScene::FindDueLesson.
    constexpr std::pair<Enum_CD2_1_Guide_gt, LevelPlace> DoneAt[] = {
        {TapMapChest, {1, 1, 6}},         {Level11Button, {1, 1, 12}}, {TapAvatar, {1, 2, 16}},
        {AvatarIntro, {1, 2, 16}},        {FirstPinkLevel, {1, 3, 1}}, {WorldButton, {2, 1, 1}},
        {RestaurantIntroCoins, {2, 1, 1}}};
    for (const auto& [guide, place] : DoneAt)
        if (reached >= place)
            GUserGuideData::Instance().SetGuideComplete(static_cast<int>(guide), GUserGuideState::Complete);
}
} // namespace

PLUG_IN(MapScene)
{
    // The signs are refreshed only after an actual upgrade; merely closing the popup changes
    // nothing on them.
    ZQ_Popup_Upgrade::onClosedOnMap.Add("KitchenSigns", [](bool hasUpgraded) {
        if (!hasUpgraded) return;
        for (MapKitchenItem* sign : Scene::Current().FindAll<MapKitchenItem>()) sign->UpdateView();
    });
    MapProgressHooks::isFlagEventRunning.Add("Schedule", IsFlagEventRunning);
    MapProgressHooks::worldOnScreenChanged.Add("CoinIcons", UpdateCoinIcons);
    CurrencyHooks::worldOnScreen.Add("WorldMap", [] { return MapDataManager::Instance().CurrentWorldId(); });
    MapProgressHooks::completeLessonsBefore.Add("WorldMap", CompleteMapLessonsBefore);
    ScheduleHooks::leadToNextLevel.Add("WorldMap", LeadToNextLevel);
    LevelHooks::maps.Add("World", [](Action<> covered) { return SceneSwitcher::LoadingMainScene(covered); });
    // A reload follows a cloud restore, and the last level's result belongs to the old save.
    SceneSwitcher::beforeReload.Add("WorldMap", [] { MapDataManager::Instance().CurrentUserFightResultData.reset(); });
    SceneSwitcher::beforeMainScene.Add("WorldMap", CountKeysAfterWin);
}
