/*
 * Parses a row's item text when it is first needed and joins it with the diamonds, the coins and
 * the caller's ticket score into one reward.
 */
#include "events/collection/album/tables/AlbumReward.h"

#include "player/rewards/ZQPropHelper.h"

const Props& AlbumReward::PropsDictionary() const
{
    // An empty result doesn't count as parsed, so such a row goes to the parser again next time.
    if (m_propsDictionary.empty()) m_propsDictionary = ZQPropHelper::ParsePropsDictionary(props);
    return m_propsDictionary;
}

CommomRewardData AlbumReward::RewardWith(int goldenTicketScore) const
{
    return CommomRewardData::BuildRewardData({.diamond = diamond,
                                              .coin = coin,
                                              .goldenTicketScore = goldenTicketScore,
                                              .PropsDictionary = PropsDictionary()});
}
