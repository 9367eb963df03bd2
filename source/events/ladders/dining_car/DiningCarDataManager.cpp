/*
 * Keeps a run of the dining car as one stored number, the levels won in a row, and pays the prize
 * when it equals LastLevel. A win raises the number, a loss deletes it unless the prize is due,
 * and paying deletes it too. The level to play comes from ZQ_DiningCarFightManager, which in turn
 * reads the number from here.
 */
#include "events/ladders/dining_car/DiningCarDataManager.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "events/ladders/dining_car/ZQ_DiningCarFightManager.h"
#include "platform/analytics/QTRParam.h"
#include "player/rewards/RewardClaim.h"
#include "player/stores/UserStore.h"

CommomRewardData DiningCarRewardConfig::GetRewardData() const
{
    return CommomRewardData::BuildRewardData({.diamond = _diamond,
                                              .coin = _coin,
                                              .goldenTicketScore = _goldenTicketScore,
                                              .PropsDictionary = _propsDictionary});
}

DiningCarDataManager::DiningCarDataManager()
    : Voyage(LevelType::DiningCar, RowName, {"KEY_DININGCAR_PROGRESS_RESET_FLAG_KEY", "KEY_DINING_CAR_POPUP_DISPLAYED"},
             QTRParam::DiningCarMap)
{
}

void DiningCarDataManager::Init()
{
    using enum Enum_CD0_GConfig_data;
    constexpr int EnergyMinutes = 30;
    m_reward._goldenTicketScore = 100;
    // The energy prop is counted in single minutes, so 30 of them make half an hour.
    m_reward._propsDictionary = {{CardPack3Star, 1}, {TreasureSilverTicket, 1},
                                 {Cake, 1},          {MagicWand, 1},
                                 {Candy, 1},         {UnlimitedEnergyOneMinute, EnergyMinutes}};
    // Runs last, when the reward is already filled in.
    SettleUnfinishedLevel();
}

// ---- the ladder

int DiningCarDataManager::GetCurrentUserLevel() const { return Store().ReadInt(UserLevel); }
void DiningCarDataManager::IncreaseCurrentUserLevel() { Store().WriteInt(UserLevel, GetCurrentUserLevel() + 1); }
void DiningCarDataManager::ResetUserLevel() { Store().Delete(UserLevel); }
void DiningCarDataManager::FallBack()
{
    // After 3 wins a loss brings the count back to 0. After the fifth win the count stays, since
    // PayPrize still needs it.
    if (!CanGetRewardData()) ResetUserLevel();
}
int DiningCarDataManager::LevelToPlay() const { return ZQ_DiningCarFightManager::GetUserLevel(); }

// ---- the reward

std::optional<Voyage::Prize> DiningCarDataManager::PayPrize()
{
    // The check and the reset go into the claim as its condition. Once the prize is paid the count
    // is 0, so a second call fails the check and gets no receipt.
    const auto receipt = RewardClaim::Claim(m_reward.GetRewardData(), [this] {
        if (!CanGetRewardData()) return false;
        ResetUserLevel();
        return true;
    });
    if (!receipt) return std::nullopt;
    return Prize{*receipt, /*isLast=*/true};
}

void DiningCarDataManager::Finish()
{
    Voyage::Finish();
    ResetData();
}

// ---- what has been shown

bool DiningCarDataManager::NeedShowGuidePopup() const { return Store().ReadBool(Guide, true); }
void DiningCarDataManager::SetShowGuidePopup(bool needShow) { Store().WriteBool(Guide, needShow); }

void DiningCarDataManager::ResetData()
{
    // The guide's key is left alone, so a new run does not show the rules again.
    ResetUserLevel();
    SetPopupDisplayed(false);
}
