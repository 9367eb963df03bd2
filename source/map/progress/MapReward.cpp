#include "map/progress/MapReward.h"

#include "engine/scene/FieldValue.h"
#include "framework/core/ZQDebug.h"
#include "framework/util/ZQStringExtensions.h"
#include "player/rewards/ZQPropHelper.h"

Props MapReward::PropsDictionary() const { return ZQPropHelper::ParsePropsDictionary(props); }

std::vector<int> MapReward::AvatarIds() const
{
    if (avatars.empty()) return {};
    const std::vector<int> ids = ZQStringExtensions::SplitToIntList(avatars);
    if (ids.size() == SplitList(avatars, ',').size()) return ids;
    ZQDebug::LogError("头像id配置错误!");
    return {};
}

CommomRewardData MapReward::GetRewardData() const
{
    return {.diamond = diamond, .coin = coin, .PropsDictionary = PropsDictionary()};
}
