#pragma once

#include "events/ladders/star_chef/EndlessChallengeRewardConfig.h"
#include "framework/core/SingleTon.h"
#include "framework/time/ZQTimeSystem.h"
#include "player/rewards/RewardReceipt.h"

#include <optional>
#include <vector>

struct PopupDataConfig;

// The star-chef show, for players who have completed every world: how far they have come on its ladder, and the daily gifts.
// The ladder has ten levels, and begins anew in another kitchen.
class EndlessChallengeDataManager final : public SingleTon<EndlessChallengeDataManager>
{
public:
    static constexpr const char* RowName = "EndlessChallenge";
    static constexpr int LevelsOfLadder = 10;

    // ---- the schedule

    PopupDataConfig* Row() const; // null when there is none
    bool IsActAvailable(bool checkRemoteResource) const;
    // For the settlement: a show that is over is marked as finished, and what the player has won there is dropped. New worlds that
    // have yet to be completed close the show, too.
    void Settle();
    bool RemoteResourceDownloadSuccess() const;

    // ---- won levels

    int GetCurrentPassLevelCount() const;      // since the show began
    int GetCurrentDailyPassLevelCount() const; // today
    int WonOfLadder() const { return GetCurrentPassLevelCount() % LevelsOfLadder; }
    void IncreaseCurrentPassLevelCount(int lvCount);
    void ResetDailyPassLevelCount();

    // ---- the daily gifts

    const std::vector<EndlessChallengeRewardConfig>& GetRewardConfigs() const { return _rewardConfigs; }
    std::optional<RewardReceipt> Claim(const EndlessChallengeRewardConfig& gift); // once a day
    int GetObtainedRewardStage() const;                                           // gifts that were opened today
    std::int64_t GetDailyLeftCountDownTime() const; // seconds to the end of the stored day; negative when it is over
    DateTime GetDailyRewardResetTime() const;       // the stored day, in the since-1970 form
    void UpdateDailyRewardResetTime();
    void ResetDailyRewardData(); // pays those that were reached, and not opened
    void CheckNewDay();          // resets them if the stored day is over

    // ---- what the player has seen

    bool NeedShowGuidePopup() const;
    void SetShowGuidePopup(bool needShow);
    bool EndlessChallengePopupDisplayed() const; // the invitation
    void SetEndlessChallengePopupDisplayed(bool displayed);
    bool IsFinishedPopupDisplayed() const;
    void SetFinishedPopupDisplayed(bool displayed);
    bool NeedReloadAnimation() const; // the ladder was completed: its map moves on to another kitchen
    void SetNeedReloadAnimation(bool need);

    void ResetAllData(bool includeCompleteFlag);

    // asleep
    void ResetPassLevelCount();

private:
    void Init() override;
    void PayReachedGifts();

    std::vector<EndlessChallengeRewardConfig> _rewardConfigs;
};

inline EndlessChallengeDataManager& TheShow() { return EndlessChallengeDataManager::Instance(); }
