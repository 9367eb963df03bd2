/*
 * Decides when a gift can be claimed by comparing its threshold with the season's current score,
 * and stores the claim under a key ending in the gift's id, so a changed id loses that mark.
 */
#include "events/season/state/SeasonActivityRewardConfig.h"

#include "events/season/state/SeasonActivityDataManager.h"
#include "player/rewards/ZQRewardHelper.h"
#include "player/stores/UserStore.h"

bool SeasonActivityRewardConfig::isAwardAvailable() const { return TheSeason().GetCurrentUserScore() >= score; }
bool SeasonActivityRewardConfig::IsAwardObtained() const { return UserStore().ReadBool(ObtainedKey()); }
void SeasonActivityRewardConfig::SetAwardObtained(bool obtained) const
{
    UserStore().WriteBool(ObtainedKey(), obtained);
}
std::vector<int> SeasonActivityRewardConfig::AvatarIds() const { return ZQRewardHelper::ParseAvatarIds(avatars); }

CommomRewardData SeasonActivityRewardConfig::GetRewardData() const
{
    CommomRewardData reward = RewardTexts::GetRewardData();
    // Replaces whatever list the base class's reward came with.
    reward.AvatarIds = AvatarIds();
    return reward;
}
