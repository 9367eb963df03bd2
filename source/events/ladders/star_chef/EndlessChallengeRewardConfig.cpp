/*
 * Turns one configured gift into a reward, and tells from the day's won levels and a stored flag
 * whether it can be opened.
 */
#include "events/ladders/star_chef/EndlessChallengeRewardConfig.h"

#include "events/ladders/star_chef/EndlessChallengeDataManager.h"
#include "player/stores/UserStore.h"

CommomRewardData EndlessChallengeRewardConfig::GetRewardData() const
{
    return CommomRewardData::BuildRewardData({.diamond = _diamond,
                                              .coin = _coin,
                                              .goldenTicketScore = _goldenTicketScore,
                                              .PropsDictionary = _propsDictionary});
}

bool EndlessChallengeRewardConfig::isAwardAvailable() const
{
    // The threshold itself counts: a gift for 5 levels is reached with the fifth win.
    return TheShow().GetCurrentDailyPassLevelCount() >= _levelCount;
}

bool EndlessChallengeRewardConfig::IsAwardObtained() const { return UserStore().ReadBool(ObtainedKey()); }

// The flag is stored under the level count, so two gifts must not ask for the same number of
// levels.
void EndlessChallengeRewardConfig::SetAwardObtained(bool isObtained) const
{
    UserStore().WriteBool(ObtainedKey(), isObtained);
}
