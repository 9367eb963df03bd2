#pragma once

#include "events/ladders/voyage/Voyage.h"
#include "framework/core/SingleTon.h"
#include "player/rewards/CommomRewardData.h"

// What all five levels of the dining car earn.
struct DiningCarRewardConfig
{
    int _diamond = 0, _coin = 0, _goldenTicketScore = 0;
    Props _propsDictionary;

    CommomRewardData GetRewardData() const;
};

// The dining car: five levels in a row, from the first one again after each loss. Its kitchen is chosen by
// ZQ_DiningCarFightManager.
class DiningCarDataManager final : public SingleTon<DiningCarDataManager>, public Voyage
{
public:
    static constexpr const char* RowName = "DiningCar";
    static constexpr int LastLevel = BlockLength;

    DiningCarDataManager();

    // ---- the ladder

    int GetCurrentUserLevel() const; // the levels that are won
    void IncreaseCurrentUserLevel();
    void ResetUserLevel();

    int LevelToPlay() const override;
    int LevelAfterFall() const override { return CanGetRewardData() ? LevelToPlay() : 1; }
    void CountWin() override { IncreaseCurrentUserLevel(); }
    void FallBack() override; // not after the fifth win, whose prize waits on the map
    void StartNextRun() override { ResetData(); }

    // ---- the reward

    const DiningCarRewardConfig& GetRewardConfig() const { return m_reward; }
    bool CanGetRewardData() const { return GetCurrentUserLevel() == LastLevel; }
    void Finish() override;

    // ---- what has been shown

    bool NeedShowGuidePopup() const; // the rules, once for each player
    void SetShowGuidePopup(bool needShow);

    void ResetData(); // a new run

    // asleep
    bool NeedResetDiningCarProgress() const { return IsInLevel(); }
    void SetDiningCarProgressResetFlag(bool flag) { SetInLevel(flag); }
    bool DiningCarPopupDisplayed() const { return IsPopupDisplayed(); }
    void SetDiningCarPopupDisplayed(bool displayed) { SetPopupDisplayed(displayed); }

private:
    static constexpr const char *UserLevel = "KEY_DINING_CAR_USER_LEVEL", *Guide = "DiningCarActivityGuideKey";

    void Init() override;
    std::optional<Prize> PayPrize() override; // the run begins anew

    DiningCarRewardConfig m_reward;
};

inline DiningCarDataManager& TheDiningCar() { return DiningCarDataManager::Instance(); }
