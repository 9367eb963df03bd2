#include "events/collection/candy_factory/CDFRewardConfig.h"

#include "events/collection/candy_factory/CDFDataManager.h"
#include "player/rewards/ZQRewardHelper.h"
#include "player/stores/GUserData.h"

bool CDFRewardConfig::isAwardAvailable() const
{
    return TheCandies().GetUserCurrentCandy() >= TheCandies().GetTotalCandyBeforeCfg(*this) + heart;
}

bool CDFRewardConfig::IsAwardObtained() const { return GUserData::Instance().GetDataBase().ReadBool(ObtainedKey()); }
void CDFRewardConfig::SetAwardObtained() const { GUserData::Instance().GetDataBase().WriteBool(ObtainedKey(), true); }
void CDFRewardConfig::ResetAwardStatus() const { GUserData::Instance().GetDataBase().WriteBool(ObtainedKey(), false); }

std::vector<int> CDFRewardConfig::AvatarIds() const { return ZQRewardHelper::ParseAvatarIds(avatarId); }

CommomRewardData CDFRewardConfig::GetRewardData() const
{
    CommomRewardData reward = RewardTexts::GetRewardData();
    reward.AvatarIds = AvatarIds();
    return reward;
}
