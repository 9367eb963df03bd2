#include "events/season/state/SeasonActivityRewardConfig.h"

#include "events/season/state/SeasonActivityDataManager.h"
#include "player/rewards/ZQRewardHelper.h"
#include "player/stores/GUserData.h"

bool SeasonActivityRewardConfig::isAwardAvailable() const { return TheSeason().GetCurrentUserScore() >= score; }
bool SeasonActivityRewardConfig::IsAwardObtained() const
{
    return GUserData::Instance().GetDataBase().ReadBool(ObtainedKey());
}
void SeasonActivityRewardConfig::SetAwardObtained(bool obtained) const
{
    GUserData::Instance().GetDataBase().WriteBool(ObtainedKey(), obtained);
}
std::vector<int> SeasonActivityRewardConfig::AvatarIds() const { return ZQRewardHelper::ParseAvatarIds(avatars); }

CommomRewardData SeasonActivityRewardConfig::GetRewardData() const
{
    CommomRewardData reward = RewardTexts::GetRewardData();
    reward.AvatarIds = AvatarIds();
    return reward;
}
