/*
 * Answers for a single box whether it is won and taken, and builds its contents; only the taken
 * flag is stored.
 */
#include "events/ladders/yacht/YachtRewardConfig.h"

#include "events/ladders/yacht/YachtDataManager.h"
#include "player/stores/UserStore.h"

// The box of level 5 is available from level 6 on, that of level 20 at 21.
bool YachtRewardConfig::isAwardAvailable() const { return lv < TheYacht().GetCurrentUserLevel(); }
bool YachtRewardConfig::IsAwardObtained() const { return UserStore().ReadBool(ObtainedKey()); }
void YachtRewardConfig::ResetAwardStatus() const { UserStore().WriteBool(ObtainedKey(), false); }

CommomRewardData YachtRewardConfig::GetRewardData() const
{
    CommomRewardData reward = RewardTexts::GetRewardData();
    // Added before the build, so that the result includes the tickets.
    reward.goldenTicketScore = goldenTicketScore;
    return CommomRewardData::BuildRewardData(reward);
}
