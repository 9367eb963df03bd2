#pragma once

#include "events/collection/candy_factory/CDFRewardConfig.h"
#include "framework/core/SingleTon.h"
#include "player/rewards/RewardReceipt.h"
#include "player/stores/UserStore.h"

#include <optional>

struct PopupDataConfig;

// The candy dream factory: flag levels drop candies, and every so many of them a milestone is paid. The last one ends the event.
// The player joins by seeing its introduction.
class CDFDataManager final : public SingleTon<CDFDataManager>
{
public:
    static constexpr const char* RowName = "CDF";

    // ---- milestones, by id. They are paid one after another

    const std::vector<CDFRewardConfig>& RewardConfigs() const { return _rewardConfigs; }
    const CDFRewardConfig* GetCurrentTargetRewardConfig() const; // the first unpaid one; null after the last
    int GetTotalCandyBeforeCfg(const CDFRewardConfig& row) const;
    bool IsAllAwardObtained() const { return !GetCurrentTargetRewardConfig(); }

    // Pays a milestone, and counts its candies as shown. None when it isn't reached, or paid already.
    std::optional<RewardReceipt> ProcessRewards(const CDFRewardConfig& row);
    std::vector<RewardReceipt> PayReached(); // all that are due, at once
    void PayRemaining();                     // for a run that has closed before the bar could count its last candies

    // ---- candies of this run

    int GetUserCurrentCandy() const { return UserStore().ReadInt(CandyCount); }
    void IncreaseCandy(int count);

    // Candies that the progress bar has counted. The milestones up to there are paid.
    int GetLastAnimatedCandyCount() const { return UserStore().ReadInt(LastAnimatedCount); }
    void UpdateLastAnimatedCandyCount(int count) { UserStore().WriteInt(LastAnimatedCount, count); }
    // The bar has candies to count, a milestone to pay, or the event to end: also when it was interrupted.
    bool IsProgressDue() const;

    // Candies that the map's icon hasn't shown yet.
    int GetActivityCollectCount() const { return UserStore().ReadInt(CollectCount); }
    void IncreaseActivityCollectCount(int count)
    {
        UserStore().WriteInt(CollectCount, GetActivityCollectCount() + count);
    }
    void ClearActivityCollectCount() { UserStore().WriteInt(CollectCount, 0); }

    // ---- the schedule

    PopupDataConfig* Row() const; // null when there is none
    bool IsActAvailable() const;  // it runs, and the player has joined
    bool IsCDFPopupDisplayed() const;
    void SetCDFPopupDisplayed(bool isDisplayed);
    bool NeedShowGuidePopup() const; // the rules, once for each player
    void SetShowGuidePopup(bool needShow);

    void Finish();    // all milestones are paid: over for this run
    void ResetData(); // it starts over

    // asleep
    bool ExsitNotObtainedAward() const; // some milestone is reached and unpaid

private:
    static constexpr const char *CandyCount = "KEY_USER_CANDY_COUNT",
                                *LastAnimatedCount = "KEY_CDF_LAST_ANIMATED_COUNT",
                                *CollectCount = "KEY_CDF_COLLECT_COUNT", *PopupDisplayed = "KEY_CDF_Popup_Displayed",
                                *Guide = "KEY_CDF_GUIDE";

    void Init() override;
    static void ProcessQtrEvent(const CDFRewardConfig& row, const CommomRewardData& reward);

    std::vector<CDFRewardConfig> _rewardConfigs;
};

inline CDFDataManager& TheCandies() { return CDFDataManager::Instance(); }
