// Showing what MapUnlocks has done: keys that fly, boxes that open, kitchens and stages that appear.

#include "config/Enum_CD2_1_Guide_gt.h"
#include "map/chooser/WorldChoosePage.h"
#include "map/items/MapLevelItem.h"
#include "map/items/MapMarkers.h"
#include "map/items/MapStageGiftBox.h"
#include "map/progress/GUserMapData.h"
#include "map/progress/MapDataManager.h"
#include "map/progress/MapUnlocks.h"
#include "map/scene/GameMapScene.h"
#include "map/scene/MapGuide.h"
#include "map/unlock/KitchenUnlockAnimationNode.h"
#include "map/unlock/KitchenUnlockDialog.h"
#include "map/unlock/WorldUnlockDialog.h"
#include "player/Enum_DailyTaskConfig_TaskType.h"
#include "player/PlayerHooks.h"
#include "popups/currency/flights/ZQIconAnimationHelper.h"
#include "popups/rewards/ZQGiftBoxRewardView.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

// The player's data remembers the level whose key has been won but not yet shown. The box is drawn
// without that key, the key flies, and the box is drawn again with it. If the recorded level has
// no item on this map, only the last refresh happens.
Task<> GameMapScene::CheckKeyAnimation()
{
    if (!m_currentWorldConfig) co_return;
    GUserMapData& player = GUserMapData::Instance();
    if (const MapLevelItem* item = GetMapLevelItemByLv(player.GetCurrentKeyAnimationLevelRecord()))
    {
        UpdateStageGiftBox(); // still without this key
        // Counted and cleared together, so that a game that ends during the flight doesn't count the key again.
        PlayerHooks::countForTask(Enum_DailyTaskConfig_TaskType::KeysEarned, 1);
        // From here on UpdateStageGiftBox may count the key, which is why the refresh without it
        // comes before this line.
        player.UpdateCurrentKeyAnimationLevelRecord(0);
        if (m_stageGiftBox) co_await FlyKey(item->KeyIcon().Position().xy());
    }
    UpdateStageGiftBox();
}

// The caller makes sure that there is a box. It is tested again after the flight, since the map
// may have changed while that was awaited.
Task<> GameMapScene::FlyKey(Vec2 start)
{
    const Node& key = m_stageGiftBox->GetKeyTranform();
    co_await ZQIconAnimationHelper::ShowKeyFlyAnimation(m_world, start, key.Position().xy(), key.Scale().x);
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::KeyIntoChest);
    if (m_stageGiftBox) m_stageGiftBox->ShowKeyLanding();
}

// True means that the caller may go on, also when the world is incomplete or has no box to open.
// False means that a lesson has already opened the world chooser.
Task<bool> GameMapScene::CheckFinalStageGift()
{
    const MapWorldConfig* world = m_currentWorldConfig;
    const MapStageConfig* stage = world && world->IsWorldComplete() ? world->GetLatestUnlockedStage() : nullptr;
    co_return !stage || co_await ShowStageGiftBoxUnlockAnimation(*stage);
}

Task<bool> GameMapScene::ShowStageGiftBoxUnlockAnimation(const MapStageConfig& stage)
{
    const MapWorldConfig& world = *m_currentWorldConfig;
    // Asked before the box is opened, because opening it may change which stage counts as the next
    // locked one.
    const MapStageConfig* next = world.GetNextLockedStage();
    const std::optional<RewardReceipt> receipt = MapUnlocks::OpenStageBox(world, stage);
    // Without a receipt no box was opened, so there is nothing to show and the caller goes on.
    if (!receipt) co_return true;

    GiftBoxParam box{.worldPosition = {0, 3.6f}, .duration = 0.3f}; // it drops in from the screen's upper edge
    if (m_stageGiftBox)
    {
        // The reward view shows a box of its own with the same picture, so the one on the map is
        // hidden to avoid two at once.
        box.Sprite = m_stageGiftBox->GetGiftBoxSprite();
        m_stageGiftBox->GetNode().SetActive(false);
    }
    co_await ZQGiftBoxRewardView::ShowRewardAnimation(box, *receipt);

    // What follows the reward, in order of precedence: a kitchen that can now be unlocked, which
    // reveals its own first stage; otherwise the next stage; otherwise, at the end of world 1, the
    // lesson of the world button. The result of that lesson is inverted: if it has opened the
    // chooser, the caller must not open it again.
    if (const MapKitchenConfig* kitchen = MapUnlocks::FindKitchenToUnlock(world))
        co_await ShowKitchenUnlock(*kitchen);
    else if (next)
        RevealStage(*next);
    else if (world.world_id == 1 && MapGuide::IsPending(Enum_CD2_1_Guide_gt::WorldButton))
        co_return !co_await TeachWorldButton();
    co_return true;
}

Task<> GameMapScene::CheckKitchenUnlockAnimation()
{
    const MapWorldConfig* world = m_currentWorldConfig;
    if (const MapKitchenConfig* kitchen = world ? MapUnlocks::FindKitchenToUnlock(*world) : nullptr)
        co_await ShowKitchenUnlock(*kitchen);
}

// Runs camera, effect, dialog and stage one after the other. The dialog normally does the
// unlocking itself, to let the award fly; the call after it catches the other cases before the
// stage is revealed.
Task<> GameMapScene::ShowKitchenUnlock(const MapKitchenConfig& kitchen)
{
    const MapWorldConfig& world = *m_currentWorldConfig;
    {
        // Ends before the dialog opens, which needs the player's taps.
        const InputBlock block;
        if (const MapKitchenUnlockPosition* marker = m_cacheKitchenPositions[kitchen.kitchen])
            co_await MoveCamera(marker->GetNode().Position().xy(), {.needAnimation = true});
        co_await KitchenUnlockAnimationNode::ShowAnimation();
    }
    co_await KitchenUnlockDialog::Show(&kitchen);
    MapUnlocks::UnlockKitchen(world, kitchen); // in case the dialog couldn't open, or was taken away
    if (const MapStageConfig* first = kitchen.GetStage(0)) RevealStage(*first);
}

// Refreshes the map first, then animates the buttons of the stage: the first level jumps, the
// others grow. Levels without an item on the map are skipped.
void GameMapScene::RevealStage(const MapStageConfig& stage)
{
    // Used to recognise a world's first level: 121 % 120 is 1, so the camera stays where it is,
    // while 11 % 120 is 11 and the camera moves to the blue level.
    constexpr int LevelsOfAWorld = 120;
    RefresMapScene(StageBox::Refresh);
    const MapLevelConfig* first = stage.GetLevel(0);
    for (const MapLevelConfig* level : stage.LevelConfigs())
        if (MapLevelItem* item = ItemOf(level)) level == first ? item->ShowJumpAnimation() : item->ShowScaleAnimation();
    // A world's first stage stands where its first kitchen has just been unlocked.
    if (first && first->level % LevelsOfAWorld != 1) LocateToBlueLevel({});
}

// Each step can end the way to the next world: an incomplete world gets its dialog, and a last box
// whose lesson has already opened the chooser stops here. After the last world `next` is null,
// which leads to the chooser too.
Task<> GameMapScene::OnNewWorldBtnClicked()
{
    if (!m_currentWorldConfig->IsWorldComplete()) co_return co_await WorldUnlockDialog::Show();
    if (!co_await CheckFinalStageGift()) co_return;
    const MapWorldConfig* next = MapDataManager::Instance().GetWorldCfg(m_currentWorldConfig->world_id + 1);
    // The chooser unlocks a world, and shows the download of its pack.
    if (next && next->IsWorldUnlocked() && next->IsPackReady())
        co_await GotoWorldWorld(next->world_id);
    else
        WorldChoosePage::Show();
}
