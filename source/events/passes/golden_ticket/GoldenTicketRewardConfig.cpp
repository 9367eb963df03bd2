/*
 * Adds the avatars to a pass row's reward, parsed from the row's text on each call, and reads from
 * the player's store whether the row was claimed.
 */
#include "events/passes/golden_ticket/GoldenTicketRewardConfig.h"

#include "player/rewards/ZQRewardHelper.h"
#include "player/stores/UserStore.h"

std::vector<int> GoldenTicketRewardConfig::AvatarIds() const { return ZQRewardHelper::ParseAvatarIds(avatarId); }

CommomRewardData GoldenTicketRewardConfig::GetRewardData() const
{
    CommomRewardData reward = RewardTexts::GetRewardData();
    reward.AvatarIds = AvatarIds();
    return reward;
}

bool GoldenTicketRewardConfig::IsAwardObtained() const { return UserStore().ReadBool(ObtainKey()); }
