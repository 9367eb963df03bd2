/*
 * Keeps the yacht ladder's state: the level, the kitchen its levels come from, and the prizes.
 * Level and kitchen live in the saved stats, so each method reads them afresh, while the prize
 * rows are copied once by Init, which has to run before prizes are asked for. StartRun is where a
 * run begins anew, and both ResetKitchenData and GMIncreaseKitchenData end in it after choosing a
 * kitchen.
 */
#include "events/ladders/yacht/YachtDataManager.h"

#include "config/AddressableAssetManager.h"
#include "config/CD0_GConfig_Helper.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/tables/ZQ_FightDataLoader.h"
#include "platform/analytics/QTRParam.h"
#include "player/rewards/RewardClaim.h"
#include "player/stores/SGameLevelStats.h"

#include <algorithm>

namespace
{
using Stat = SGameLevelStats::Stat;
SGameLevelStats& Stats() { return SGameLevelStats::Instance(); }

std::vector<int> OpenKitchens()
{
    std::vector<int> kitchens;
    for (const CD0_GConfig* row : CD0_GConfig_Helper::Instance().GetConfigGameYachtList())
        kitchens.push_back(row->p1_vint());
    // Callers need the order: front() is taken as the lowest kitchen, and CheckKitchen searches by
    // halves.
    std::ranges::sort(kitchens);
    return kitchens;
}

// Wraps around at the end. With kitchens 2, 5 and 9, the one after 5 is 9 and the one after 9 is
// 2; a kitchen not in the list gives 2 as well. The list must not be empty, which both callers
// check first.
int KitchenAfter(const std::vector<int>& kitchens, int kitchen)
{
    auto next = std::ranges::find(kitchens, kitchen);
    if (next != kitchens.end()) ++next;
    return next == kitchens.end() ? kitchens.front() : *next;
}

Task<bool> HasLevels(int kitchen)
{
    constexpr int World = static_cast<int>(LevelType::Yacht);
    const auto tables = co_await ZQ_FightDataLoader::Instance().LoadKitchenData(World, kitchen, LevelType::Yacht);
    co_return tables->IsComplete();
}
} // namespace

YachtDataManager::YachtDataManager()
    : Voyage(LevelType::Yacht, RowName, {"KEY_YACHT_PROGRESS_RESET_FLAG_KEY", "KEY_POPUP_DISPLAYED"},
             QTRParam::YachtMap)
{
}

void YachtDataManager::Init()
{
    const auto rows = AddressableAssetManager::Instance().GetRows<YachtRewardConfig>();
    // GetNotObtainedRewardConfig and GetRewardCfg hand out pointers into this list, so they must
    // not be kept across a refill.
    RewardConfigs.assign(rows.begin(), rows.end());
    SettleUnfinishedLevel();
}

// ---- the ladder

int YachtDataManager::GetCurrentUserLevel() const { return std::max(1, Stats().Get(Stat::YachtKitchenLevel)); }
void YachtDataManager::IncreaseCurrentUserLevel(int count) { Stats().Add(Stat::YachtKitchenLevel, count); }
void YachtDataManager::ResetPhaseLevel() { Stats().Set(Stat::YachtKitchenLevel, LevelAfterFall()); }

int YachtDataManager::FirstOfBlock(int level)
{
    // Integer division drops the steps within the block. If BlockLength is 5, level 8 gives 7 / 5
    // * 5 + 1 = 6, and level 5 gives 1. Levels past the last count as the last.
    return (std::min(level, LastLevel) - 1) / BlockLength * BlockLength + 1;
}
int YachtDataManager::LevelAfterFall() const
{
    const int level = GetCurrentUserLevel();
    // Past the last level the ladder is climbed, and nothing can be lost any more.
    return level > LastLevel ? level : FirstOfBlock(level);
}

void YachtDataManager::SetInLevel(bool isInLevel)
{
    Voyage::SetInLevel(isInLevel);
    if (isInLevel)
        Stats().Set(Stat::YachtInLevel, 1);
    else
        Stats().Delete(Stat::YachtInLevel);
}

// ---- the kitchen

bool YachtDataManager::HasKitchen() const { return Stats().Get(Stat::YachtKitchen) > 0; }

// Starts a run in the saved kitchen or the next one. With kitchens 2 and 5, a saved 0 starts 2
// whatever the flag says; a saved 5 starts 5 again, or 2 if it is to increase. With no kitchen
// open the saved one is kept, since there is no front() to compare with.
void YachtDataManager::ResetKitchenData(bool increaseKKitchenId)
{
    const std::vector<int> kitchens = OpenKitchens();
    const int kitchen = Stats().Get(Stat::YachtKitchen);
    if (kitchens.empty())
        StartRun(kitchen);
    else if (kitchen < kitchens.front())
        StartRun(kitchens.front());
    else
        StartRun(increaseKKitchenId ? KitchenAfter(kitchens, kitchen) : kitchen);
}

void YachtDataManager::GMIncreaseKitchenData()
{
    const std::vector<int> kitchens = OpenKitchens();
    // A saved value below the first kitchen is lifted to it before the step: with 2 and 5, a saved
    // 0 leads to 5.
    if (!kitchens.empty())
        StartRun(KitchenAfter(kitchens, std::max(kitchens.front(), Stats().Get(Stat::YachtKitchen))));
}

void YachtDataManager::StartRun(int kitchenId)
{
    // The prizes' marks go together with the level, or the new run would find its boxes already
    // taken.
    for (const YachtRewardConfig& row : RewardConfigs) row.ResetAwardStatus();
    Stats().Set(Stat::YachtKitchen, kitchenId);
    Stats().Set(Stat::YachtKitchenLevel, 1);
    Stats().DeleteAll(Stat::YachtKitchenStageCount);
    Stats().DeleteAll(Stat::YachtKitchenGuideDoneLevel);
    Store().Delete(LastLevelShown);
}

// Finds a kitchen whose tables are complete, starting with the saved one and counting up by one,
// whether or not the number is in the list of open kitchens. From a saved 4 it tries 4 to 16, then
// falls back to 1.
Task<int> YachtDataManager::GetCurrentUserKitchenId()
{
    constexpr int World = static_cast<int>(LevelType::Yacht), MostRetries = 12, First = 1;
    int kitchen = std::max(First, Stats().Get(Stat::YachtKitchen));
    bool isFound = co_await HasLevels(kitchen);
    for (int retry = 0; !isFound && retry < MostRetries; retry++)
    {
        kitchen++;
        ZQDebug::LogError(Format("游艇活动关卡未加载到配置,尝试加载新餐厅,wid={0}, kitchenId={1}", World, kitchen));
        isFound = co_await HasLevels(kitchen);
    }
    if (!isFound)
    {
        kitchen = First;
        if (!co_await HasLevels(kitchen))
            ZQDebug::LogError(Format("游艇活动关卡未加载到配置,wid={0}, kitchenId={1}", World, kitchen));
    }
    // Only the kitchen changes here. Level and prizes stay as they are, unlike in StartRun.
    Stats().Set(Stat::YachtKitchen, kitchen);
    co_return kitchen;
}

bool YachtDataManager::CheckKitchen(int kitchenId)
{
    const std::vector<int> kitchens = OpenKitchens();
    if (std::ranges::binary_search(kitchens, kitchenId)) return true;
    ZQDebug::LogError(kitchens.empty() ? "游艇活动配置，没有配置餐厅，请检查配置表"
                                       : Format("游艇活动配置，没有找到对应的餐厅配置，kitchenId: {0}", kitchenId));
    return false;
}

// ---- the boxes

const YachtRewardConfig* YachtDataManager::GetNotObtainedRewardConfig() const
{
    // Rows are tried in table order, so if several prizes are due, each call returns the first.
    const auto due = std::ranges::find_if(RewardConfigs, &YachtRewardConfig::IsClaimable);
    return due == RewardConfigs.end() ? nullptr : &*due;
}

bool YachtDataManager::IsAllRewardObtained() const
{
    // Also true while there are no rows at all.
    return std::ranges::all_of(RewardConfigs, &YachtRewardConfig::IsAwardObtained);
}

const YachtRewardConfig* YachtDataManager::GetRewardCfg(int level) const
{
    const auto found = std::ranges::find(RewardConfigs, level, &YachtRewardConfig::lv);
    return found == RewardConfigs.end() ? nullptr : &*found;
}

std::optional<Voyage::Prize> YachtDataManager::PayPrize()
{
    const YachtRewardConfig* row = GetNotObtainedRewardConfig();
    if (!row) return std::nullopt;
    // The claim is tied to the row's own key, the mark that it has been paid. If it yields no
    // receipt, the caller sees the same as when nothing is due.
    const auto receipt = RewardClaim::Claim(row->GetRewardData(), RewardClaim::Once(row->ObtainedKey()));
    if (!receipt) return std::nullopt;
    // Asked after the claim, so that the row just paid counts too.
    return Prize{*receipt, IsAllRewardObtained()};
}

void YachtDataManager::Finish()
{
    Voyage::Finish();
    // Puts the player back on level 1 and clears the prize marks. Whether the last prize was paid
    // must therefore be taken from the Prize, not asked again afterwards.
    ResetKitchenData(/*increaseKKitchenId=*/false);
}

// ---- the map

bool YachtDataManager::NeedShowInitBoatAnimation() const
{
    // A flag never written reads as true, so the animation is due until
    // SetInitBoatAnimationFinished is called, and only on level 1. StartRun doesn't touch the
    // flag.
    return GetCurrentUserLevel() <= 1 && Store().ReadBool(ShowInitAnimation, true);
}

void YachtDataManager::SetInitBoatAnimationFinished() { Store().WriteBool(ShowInitAnimation, false); }
int YachtDataManager::LastShownLevel() const { return Store().ReadInt(LastLevelShown); }
void YachtDataManager::SetLastShownLevel(int level) { Store().WriteInt(LastLevelShown, level); }
