/*
 * Answers small questions about events, such as which reward comes next, what is still unclaimed
 * and whether an event has ended, and writes the stored flags behind some of these answers. The
 * functions belong to separate classes. Reward rows keep their obtained flag in the user store
 * under a key of their own, while the managers search their lists of rows or ask the schedule row.
 */
#include "config/CD0_GConfig_Helper.h"
#include "engine/scene/Scene.h"
#include "events/collection/album/AlbumCollectionKeys.h"
#include "events/collection/album/AlbumCollectionManager.h"
#include "events/collection/album/AlbumSpriteCacheManager.h"
#include "events/collection/candy_factory/CDFDataManager.h"
#include "events/collection/candy_factory/CDFRewardConfig.h"
#include "events/collection/drink_mixer/DrinkMixerManager.h"
#include "events/collection/drink_mixer/game/DrinkMixerTableContainer.h"
#include "events/ladders/dining_car/ZQ_DiningCarFightManager.h"
#include "events/ladders/yacht/YachtDataManager.h"
#include "events/ladders/yacht/YachtRewardConfig.h"
#include "events/passes/golden_ticket/GoldenTicketManager.h"
#include "events/passes/novice_award/NoviceAwardManager.h"
#include "events/races/ranking/RankingRewardConfig.h"
#include "events/season/levels/ZQ_SeasonFightManager.h"
#include "events/season/map/MapRendererSortManager.h"
#include "events/season/popups/SeasonActivityFloatItem.h"
#include "events/season/state/SeasonActivityDataManager.h"
#include "events/treasure/hunt/TreasureHuntRewardConfig.h"
#include "framework/events/GameEvents.h"
#include "framework/events/ZQEventDispatcher.h"
#include "player/stores/UserStore.h"
#include "popups/schedule/PopupDataConfig.h"

#include <algorithm>
#include <numeric>

int CDFRewardConfig::GetAwardCount() const
{
    const CommomRewardData reward = GetRewardData();
    // A prop goes before diamonds, and diamonds before coins. Only the first entry of the
    // dictionary counts. With no props, 0 diamonds and 50 coins the result is 50; a negative coin
    // count gives 0.
    if (!reward.PropsDictionary.empty()) return reward.PropsDictionary.begin()->second;
    return reward.diamond > 0 ? reward.diamond : std::max(reward.coin, 0);
}

int DrinkMixerTableContainer::CurrentBottleCountOnTable() const
{
    // Counts by the bottle's own active flag, so an inactive bottle may stay in the list. Entries
    // have to be non-null.
    return static_cast<int>(
        std::ranges::count_if(m_bottles, [](const BottleItem* bottle) { return bottle->GetNode().IsActiveSelf(); }));
}

AlbumCollectionManager::Cards AlbumCollectionManager::AllCardConfig() const
{
    Cards all;
    for (const auto& [id, card] : Tables().cards) all.push_back(card);
    return all;
}

void AlbumCollectionManager::SetAlbumCollectionComplete(bool complete, int phase) const
{
    // The phase is appended to the key, so each phase has a flag of its own.
    ActivityDataBase().WriteBool(GetKey(AlbumCollectionKeys::Complete) + std::to_string(phase), complete);
}

int YachtDataManager::GetShipLevel() const
{
    const int level = GetCurrentUserLevel();
    // Levels are grouped into blocks counted from 1. If BlockLength were 5, levels 1 to 5 would
    // give 1 and level 6 would give 2. Beyond LastLevel the result is 0.
    return level > LastLevel ? 0 : (level - 1) / BlockLength + 1;
}

const YachtRewardConfig* YachtDataManager::GetNextReward() const
{
    // A row at exactly the user's level still counts as next. The first match is the nearest one
    // only if RewardConfigs is sorted by lv. Beyond the last row the result is null.
    const auto next = std::ranges::find_if(
        RewardConfigs, [level = GetCurrentUserLevel()](const YachtRewardConfig& row) { return row.lv >= level; });
    return next == RewardConfigs.end() ? nullptr : &*next;
}

std::int64_t ZQ_DiningCarFightManager::LoadTime() { return UserStore().ReadLong("KEY_DINING_CAR_Datetime"); }

int ZQ_DiningCarFightManager::LoadFightWorld() { return UserStore().ReadInt("KEY_DINING_CAR_FightWorld"); }

int ZQ_DiningCarFightManager::LoadFightKitchen() { return UserStore().ReadInt("KEY_DINING_CAR_FightKitchen"); }

void GoldenTicketManager::ResetAwardStatusAndClearScore() const { ClearProgress(); }

bool NoviceAwardManager::IsNoviceAwardDisplayed() const { return UserStore().ReadBool(KEY_NoviceAward_Displayed); }

void ZQ_SeasonFightManager::SetUserKitchen(int kitchen)
{
    // A kitchen that isn't enabled leaves the earlier choice in place.
    if (CD0_GConfig_Helper::Instance().IsSessonEnable(kitchen)) _FightKitchen = kitchen;
    _FightKitchen_GMDebug = true;
}

int SeasonActivityDataManager::GetNotObtainedDiamondCount() const
{
    int diamonds = 0;
    // Adds up diamonds only, and also for gifts that can't be claimed yet: the test is whether the
    // gift was obtained.
    for (const SeasonActivityRewardConfig* gift : GetRewardConfigs())
        if (!gift->IsAwardObtained()) diamonds += gift->GetRewardData().diamond;
    return diamonds;
}

// Without a row the event counts as finished, and the || keeps the missing row from being
// dereferenced.
bool DrinkMixerManager::IsActivityFinished() const { return !Row() || Row()->IsActivityFinished(); }

void YachtDataManager::ResetAllData()
{
    ResetKitchenData(/*increaseKKitchenId=*/false);
    SetInLevel(false);
    SetPopupDisplayed(false);
    // Removes the entry instead of writing a value, so the store no longer holds one.
    Store().Delete(ShowInitAnimation);
}

void YachtRewardConfig::SetAwardObtained() const { UserStore().WriteBool(ObtainedKey(), true); }

bool GoldenTicketManager::IsActivityFinished() const
{
    PopupDataConfig* row = ScheduleRow();
    return !row || row->IsActivityFinished();
}

void TreasureHuntRewardConfig::SetAwardObtained() const { UserStore().WriteBool(ObtainedKey(), true); }

// Writes to the same key as SetAwardObtained, so it takes that mark back.
void TreasureHuntRewardConfig::ResetAwardStatus() const { UserStore().WriteBool(ObtainedKey(), false); }

void AlbumSpriteCacheManager::Release()
{
    // Unsubscribes first, so that the event no longer leads to UpdateStatus once the resources are
    // released.
    ZQEventDispatcher::RemoveEventAction(GameEvents::UpdateMapFloatData, this, &AlbumSpriteCacheManager::UpdateStatus);
    ReleaseLoadedResource();
    m_loadedActivityName.clear();
    m_state = AlbumSpriteCacheState::NotLoaded;
}

bool CDFDataManager::ExsitNotObtainedAward() const
{
    // A reward that isn't available yet doesn't count.
    return std::ranges::any_of(
        _rewardConfigs, [](const CDFRewardConfig& row) { return row.isAwardAvailable() && !row.IsAwardObtained(); });
}

void RankingRewardConfig::SetAwardObtained() const { UserStore().WriteBool(ObtainedKey(), true); }

// Starts at the root of the current scene, not at this component's node, so entities elsewhere in
// the scene are reached too.
void MapRendererSortManager::UpdateSorting() { OnSortEntity(UpdateAll_2DSortEntity(Scene::Current().Root())); }

bool SeasonActivityDataManager::ExsitNotObtainedAward() const
{
    // Tests IsClaimable, where GetNotObtainedDiamondCount tests IsAwardObtained, so the two
    // answers needn't agree.
    return std::ranges::any_of(GetRewardConfigs(), &SeasonActivityRewardConfig::IsClaimable);
}

void SeasonActivityFloatItem::SimulatedTouch()
{
    if (const PopupDataConfig* row = TheSeason().Row()) OpenSeason(*row);
}
