/*
 * Ranks a board's rows by score and then lists them in the order asked for. The ranks are written
 * before any reordering, so they hold in every listing.
 */
#include "events/races/ranking/ZQLocRankData.h"

#include "engine/base/Random.h"

#include <algorithm>
#include <tuple>

void ZQLocRankData::Sort(ZQLocRankSort sortType)
{
    using Row = ZQLocRankDataAI;
    // False sorts before true, so the player leads a tie: with 50 points each, he gets rank 1 and
    // the opponent rank 2.
    std::ranges::stable_sort(RankList, {}, [](const Row& row) { return std::tuple(-row.Score, !row.IsPlayer); });
    int rank = 0;
    for (Row& row : RankList) row.Rank = ++rank;

    if (sortType == ZQLocRankSort::ById) std::ranges::stable_sort(RankList, {}, &Row::Id);
    if (sortType == ZQLocRankSort::ByInitialSlot)
        std::ranges::stable_sort(RankList, {}, [](const Row& row) { return std::tuple(-row.Sort, !row.IsPlayer); });
    if (sortType == ZQLocRankSort::Shuffled) Random::Shuffle(RankList, Random::visuals);
}

const ZQLocRankDataAI* ZQLocRankData::Player() const
{
    const auto player = std::ranges::find_if(RankList, &ZQLocRankDataAI::IsPlayer);
    return player == RankList.end() ? nullptr : &*player;
}
