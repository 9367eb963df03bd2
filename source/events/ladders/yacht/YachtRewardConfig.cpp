#include "events/ladders/yacht/YachtRewardConfig.h"

#include "events/ladders/yacht/YachtDataManager.h"
#include "player/stores/GUserData.h"

bool YachtRewardConfig::isAwardAvailable() const { return lv < TheYacht().GetCurrentUserLevel(); }
bool YachtRewardConfig::IsAwardObtained() const { return GUserData::Instance().GetDataBase().ReadBool(ObtainedKey()); }
void YachtRewardConfig::SetAwardObtained() const { GUserData::Instance().GetDataBase().WriteBool(ObtainedKey(), true); }
void YachtRewardConfig::ResetAwardStatus() const
{
    GUserData::Instance().GetDataBase().WriteBool(ObtainedKey(), false);
}

CommomRewardData YachtRewardConfig::GetRewardData() const
{
    CommomRewardData reward = RewardTexts::GetRewardData();
    reward.goldenTicketScore = goldenTicketScore;
    return CommomRewardData::BuildRewardData(reward);
}
