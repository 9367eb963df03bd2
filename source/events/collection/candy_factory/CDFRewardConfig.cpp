/*
 * Tells whether a milestone is reached and whether it is paid, and builds its reward. The candies
 * come from the event's manager, the paid marks from the user store.
 */
#include "events/collection/candy_factory/CDFRewardConfig.h"

#include "events/collection/candy_factory/CDFDataManager.h"
#include "player/rewards/ZQRewardHelper.h"
#include "player/stores/UserStore.h"

bool CDFRewardConfig::isAwardAvailable() const
{
    // With 30 candies for the milestones before and a cost of 20, this holds from 50 on. Paying
    // doesn't spend candies, so it stays true afterwards.
    return TheCandies().GetUserCurrentCandy() >= TheCandies().GetTotalCandyBeforeCfg(*this) + heart;
}

bool CDFRewardConfig::IsAwardObtained() const { return UserStore().ReadBool(ObtainedKey()); }
void CDFRewardConfig::SetAwardObtained() const { UserStore().WriteBool(ObtainedKey(), true); }
void CDFRewardConfig::ResetAwardStatus() const { UserStore().WriteBool(ObtainedKey(), false); }

std::vector<int> CDFRewardConfig::AvatarIds() const { return ZQRewardHelper::ParseAvatarIds(avatarId); }

CommomRewardData CDFRewardConfig::GetRewardData() const
{
    // The qualified call reaches the base version; without it the method would call itself.
    CommomRewardData reward = RewardTexts::GetRewardData();
    reward.AvatarIds = AvatarIds();
    return reward;
}
