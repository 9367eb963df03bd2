/*
 * Keeps the candy event's milestones in memory, sorted by id, and its counters and flags in the
 * user store. Candies only add up during a run; a milestone is reached when the total covers its
 * own cost and the costs of those before it. Both ways of paying several milestones go through
 * ProcessRewards, which marks the row and moves the shown count along.
 */
#include "events/collection/candy_factory/CDFDataManager.h"

#include "config/AddressableAssetManager.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "player/rewards/RewardClaim.h"
#include "popups/rewards/LateRewards.h"
#include "popups/schedule/PopupManager.h"

#include <algorithm>

void CDFDataManager::Init()
{
    const auto rows = AddressableAssetManager::Instance().GetRows<CDFRewardConfig>();
    _rewardConfigs.assign(rows.begin(), rows.end());
    std::ranges::sort(_rewardConfigs, {}, &CDFRewardConfig::id);
}

// ---- milestones

const CDFRewardConfig* CDFDataManager::GetCurrentTargetRewardConfig() const
{
    // Relies on the sort in Init: the first unmarked row by id is the next target.
    const auto next = std::ranges::find_if_not(_rewardConfigs, &CDFRewardConfig::IsAwardObtained);
    return next == _rewardConfigs.end() ? nullptr : &*next;
}

int CDFDataManager::GetTotalCandyBeforeCfg(const CDFRewardConfig& row) const
{
    int candies = 0;
    for (const CDFRewardConfig& before : _rewardConfigs)
    {
        // Stops at the first row of the same or a higher level, so levels have to rise with the
        // ids. With costs of 10, 20 and 30 for levels 1 to 3, level 3 gets 10 + 20 = 30.
        if (before.level >= row.level) break;
        candies += before.heart;
    }
    return candies;
}

std::optional<RewardReceipt> CDFDataManager::ProcessRewards(const CDFRewardConfig& row)
{
    if (!row.isAwardAvailable()) return std::nullopt;
    // The claim runs this to mark the row; false means that it is paid already, and nothing is
    // written then.
    const auto mark = [&] {
        if (row.IsAwardObtained()) return false;
        row.SetAwardObtained();
        // With 10 candies before this row and a cost of 20, the bar's count is set to 30.
        UpdateLastAnimatedCandyCount(GetTotalCandyBeforeCfg(row) + row.heart);
        return true;
    };
    auto receipt = RewardClaim::Claim(row.GetRewardData(), mark);
    // Only a claim with a receipt is reported, so a refused one doesn't appear as income.
    if (receipt) ProcessQtrEvent(row, receipt->Reward());
    return receipt;
}

std::vector<RewardReceipt> CDFDataManager::PayReached()
{
    std::vector<RewardReceipt> receipts;
    // The order matters: each payment overwrites the shown count, so the highest milestone has to
    // come last.
    for (const CDFRewardConfig& row : _rewardConfigs)
        if (auto paid = ProcessRewards(row)) receipts.push_back(std::move(*paid));
    return receipts;
}

void CDFDataManager::PayRemaining()
{
    for (const RewardReceipt& paid : PayReached()) LateRewards::Add(paid);
}

void CDFDataManager::ProcessQtrEvent(const CDFRewardConfig& row, const CommomRewardData& reward)
{
    QTRPro_SGameEvent::SendEvent_ResourceGet(QTRParam::Get::CandyDreamFactory, reward);
    QTRPro_SGameEvent::SendEvent_Activity("candy_dream_factory", "get_resource", row.level);
}

// ---- candies

void CDFDataManager::IncreaseCandy(int count)
{
    // A negative count would lower the total and could put a reached milestone out of reach again.
    if (count < 0) return;
    IncreaseActivityCollectCount(count);
    UserStore().WriteInt(CandyCount, GetUserCurrentCandy() + count);
}

bool CDFDataManager::IsProgressDue() const
{
    const CDFRewardConfig* target = GetCurrentTargetRewardConfig();
    return !target || target->isAwardAvailable() || GetLastAnimatedCandyCount() != GetUserCurrentCandy();
}

// ---- the schedule

PopupDataConfig* CDFDataManager::Row() const
{
    return PopupManager::Instance().GetPopupDataConfigByResourceName(RowName);
}

bool CDFDataManager::IsActAvailable() const { return IsCDFPopupDisplayed() && Row() && Row()->IsAvailable(); }
bool CDFDataManager::IsCDFPopupDisplayed() const { return UserStore().ReadBool(PopupDisplayed); }
void CDFDataManager::SetCDFPopupDisplayed(bool isDisplayed) { UserStore().WriteBool(PopupDisplayed, isDisplayed); }
bool CDFDataManager::NeedShowGuidePopup() const { return UserStore().ReadBool(Guide, true); }
void CDFDataManager::SetShowGuidePopup(bool needShow) { UserStore().WriteBool(Guide, needShow); }

void CDFDataManager::Finish()
{
    if (Row()) Row()->SetActivityFinished();
    ResetData();
}

void CDFDataManager::ResetData()
{
    // The guide key is left out on purpose of the list: the rules, once seen, don't come back with
    // the next run.
    for (const char* key : {CandyCount, LastAnimatedCount, CollectCount, PopupDisplayed}) UserStore().Delete(key);
    for (const CDFRewardConfig& row : _rewardConfigs) row.ResetAwardStatus();
}
