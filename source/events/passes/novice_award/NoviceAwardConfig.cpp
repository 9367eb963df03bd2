/*
 * Reads a milestone's level and stars from its texts, and tells from the player's progress and the
 * main store whether it is reached and claimed.
 */
#include "events/passes/novice_award/NoviceAwardConfig.h"

#include "framework/util/ZQStringExtensions.h"
#include "player/PlayerHooks.h"
#include "player/rewards/CommomRewardData.h"
#include "player/stores/UserStore.h"

// The build has checked the table's texts.
LevelPlace NoviceAwardConfig::ParseKitchenIdAndLevel() const
{
    std::vector<int> parts = ZQStringExtensions::SplitToIntList(lv, '-');
    // Missing parts become 1: "1-2-10" gives level 10 with one star, "1-2-10-3" the same level
    // with three.
    parts.resize(4, 1);
    return {parts[0], parts[1], parts[2], parts[3]};
}

int NoviceAwardConfig::GetGlobalLevel() const
{
    const std::vector<int> parts = ZQStringExtensions::SplitToIntList(globalLv, '-');
    return parts.empty() ? 0 : parts.front();
}

bool NoviceAwardConfig::isAwardAvailable() const
{
    const LevelPlace place = ParseKitchenIdAndLevel();
    return PlayerHooks::levelStars(place.world, place.kitchen, place.level) >= place.stars;
}

bool NoviceAwardConfig::IsAwardObtained() const { return UserStore().ReadBool(ObtainedKey()); }

bool NoviceAwardConfig::IsMultiAward() const
{
    const CommomRewardData reward = GetRewardData();
    // Props count as one kind however many there are. Two props and 100 coins make 2; two props
    // alone make 1.
    const int kinds = !reward.PropsDictionary.empty() + (reward.diamond > 0) + (reward.coin > 0);
    return kinds > 1;
}
