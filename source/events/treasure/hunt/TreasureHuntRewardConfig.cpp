/*
 * Turns a reward row into the data of the reward and into a short text. The avatar ids are parsed
 * on demand and added to what the base class builds, and ToString works from that combined result.
 */
#include "events/treasure/hunt/TreasureHuntRewardConfig.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "engine/base/Format.h"
#include "player/rewards/CommomRewardData.h"
#include "player/rewards/ZQRewardHelper.h"
#include "player/stores/UserStore.h"

const std::vector<int>& TreasureHuntRewardConfig::AvatarIds() const
{
    // Empty also stands for "not parsed yet", so a text without ids is parsed again on each call.
    if (_avatarIds.empty()) _avatarIds = ZQRewardHelper::ParseAvatarIds(avatarId);
    return _avatarIds;
}

CommomRewardData TreasureHuntRewardConfig::GetRewardData() const
{
    CommomRewardData reward = RewardTexts::GetRewardData();
    reward.AvatarIds = AvatarIds();
    return reward;
}

// Names only the first kind it finds: a row with 50 coins and a prop gives the coin text alone.
std::string TreasureHuntRewardConfig::ToString() const
{
    const CommomRewardData reward = GetRewardData();
    if (reward.coin > 0) return Format("金币:×{0}", reward.coin);
    if (reward.diamond > 0) return Format("钻石:×{0}", reward.diamond);
    if (!reward.PropsDictionary.empty())
    {
        const auto& [item, count] = *reward.PropsDictionary.begin();
        return Format("{0}:×{1}", NameOf(item), count);
    }
    if (!box_id.empty()) return box_id == "1" ? "普通礼盒:×1" : "高级礼盒:×1";
    if (!reward.AvatarIds.empty()) return Format("头像/头像框:×{0}", reward.AvatarIds[0]);
    return "奖励配置错误";
}

bool TreasureHuntRewardConfig::IsAwardObtained() const { return UserStore().ReadBool(ObtainedKey()); }
