/*
 * Builds a row's reward, parsing the `props` text anew on each call.
 */
#include "map/progress/MapReward.h"

#include "player/rewards/ZQPropHelper.h"

Props MapReward::PropsDictionary() const { return ZQPropHelper::ParsePropsDictionary(props); }

CommomRewardData MapReward::GetRewardData() const
{
    return {.diamond = diamond, .coin = coin, .PropsDictionary = PropsDictionary()};
}
