/*
 * Answers for one reward row which ranks it pays, what it gives, and whether its milestone is
 * reached or already paid. The score comes from the race registered under the row's rankName, and
 * the paid mark is a key of the user store.
 */
#include "events/races/ranking/RankingRewardConfig.h"

#include "engine/base/Format.h"
#include "framework/core/ZQDebug.h"
#include "framework/util/ZQStringExtensions.h"
#include "player/rewards/ZQRewardHelper.h"
#include "player/stores/UserStore.h"

std::pair<int, int> RankingRewardConfig::RankScope() const
{
    const std::vector<int> ranks = ZQStringExtensions::SplitToIntList(rankScope, '_');
    if (ranks.size() > 2) ZQDebug::LogError(Format("排名区间数据配置错误: id is {0}", id));
    if (ranks.empty()) return {};
    // "2_5" gives 2 and 5, while a single "1" is both ends of its range.
    return {ranks[0], ranks.size() > 1 ? ranks[1] : ranks[0]};
}

CommomRewardData RankingRewardConfig::GetRewardData() const
{
    CommomRewardData reward = RewardTexts::GetRewardData();
    reward.AvatarIds = ZQRewardHelper::ParseAvatarIds(avatarId);
    return reward;
}

int RankingRewardConfig::Target() const
{
    const Race* race = races.Find(rankName);
    return race ? race->target(*this) : target;
}

bool RankingRewardConfig::IsRewardAvailable() const
{
    const Race* race = races.Find(rankName);
    // A row whose race isn't registered counts as having a score of 0, so a target above 0 stays
    // out of reach.
    return (race ? race->score() : 0) >= Target();
}

bool RankingRewardConfig::IsAwardObtained() const { return UserStore().ReadBool(ObtainedKey()); }
void RankingRewardConfig::ResetAwardStatus() const { UserStore().Delete(ObtainedKey()); }
