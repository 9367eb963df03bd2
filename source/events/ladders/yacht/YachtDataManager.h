#pragma once

#include "engine/base/Action.h"
#include "engine/time/Task.h"
#include "events/ladders/voyage/Voyage.h"
#include "events/ladders/yacht/YachtRewardConfig.h"
#include "framework/core/SingleTon.h"

// The yacht: twenty levels in four blocks of five, in another kitchen at each run. Some of them earn a box.
class YachtDataManager final : public SingleTon<YachtDataManager>, public Voyage
{
public:
    static constexpr const char* RowName = "YachtActivity";
    static constexpr int LastLevel = 20;

    YachtDataManager();

    // ---- the ladder

    int GetCurrentUserLevel() const; // the one to be played, and 21 after the last
    void IncreaseCurrentUserLevel(int count);
    void ResetPhaseLevel(); // back to the start of the block

    int LevelToPlay() const override { return GetCurrentUserLevel(); }
    static int FirstOfBlock(int level); // also of the last block, for what lies beyond
    int LevelAfterFall() const override;
    void CountWin() override { IncreaseCurrentUserLevel(1); }
    void FallBack() override { ResetPhaseLevel(); }
    void StartNextRun() override { ResetKitchenData(/*increaseKKitchenId=*/true); }

    void SetInLevel(bool isInLevel) override;

    // ---- the kitchen

    bool HasKitchen() const;                        // a run has ever begun
    void ResetKitchenData(bool increaseKKitchenId); // a new run, in the same kitchen or in the next
    Task<int> GetCurrentUserKitchenId();            // one whose levels can be loaded

    // ---- the boxes, in the table's order

    std::vector<YachtRewardConfig> RewardConfigs;
    const YachtRewardConfig* GetNotObtainedRewardConfig() const; // the first that is due
    bool IsAllRewardObtained() const;
    const YachtRewardConfig* GetRewardCfg(int level) const;

    void Finish() override;

    // ---- the map

    // The yacht shows the whole route on its first visit.
    bool NeedShowInitBoatAnimation() const;
    void SetInitBoatAnimationFinished();
    int LastShownLevel() const; // where the boat has last been seen; 0 before that
    void SetLastShownLevel(int level);

    Action<> OnDataChangedCallback; // refreshes an open map

    // asleep
    int GetShipLevel() const; // the block, from 1; 0 after the last level
    bool NeedResetYachtProgress() const { return IsInLevel(); }
    void SetYachtProgressResetFlag(bool flag) { SetInLevel(flag); }
    void GMIncreaseKitchenData();                   // for developers: always in the next
    static bool CheckKitchen(int kitchenId);        // it is among the open ones
    const YachtRewardConfig* GetNextReward() const; // ahead of the player
    bool YachtPopupDisplayed() const { return IsPopupDisplayed(); }
    void SetYachtPopupDisplayed(bool displayed) { SetPopupDisplayed(displayed); }
    void OnYachtActivityDataChanged() const { OnDataChangedCallback(); }
    void ResetAllData(); // for developers: as a new player

private:
    static constexpr const char *ShowInitAnimation = "KEY_SHOW_INIT_ANI", *LastLevelShown = "LAST_LEVEL";

    void Init() override;
    std::optional<Prize> PayPrize() override;
    void StartRun(int kitchenId);
};

inline YachtDataManager& TheYacht() { return YachtDataManager::Instance(); }
