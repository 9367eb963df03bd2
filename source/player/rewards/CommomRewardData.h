#pragma once

#include "player/rewards/Props.h"

#include <vector>

// All that somebody gets at once: for a level, a rank, a purchase.
struct CommomRewardData
{
    int diamond = 0, coin = 0;
    int goldenTicketScore = 0;    // for the pass
    int seasonPlacementScore = 0; // for the season's ranking
    Props propsDictionary;        // unlimited energy in minutes, timed and unlimited boosters in seconds
    std::vector<int> avatarIds;

    // What belongs to an event that doesn't run now, nobody could use: it becomes diamonds or coins, or nothing.
    static CommomRewardData BuildRewardData(CommomRewardData reward);

    // Both together; an avatar only once.
    friend CommomRewardData operator+(CommomRewardData a, const CommomRewardData& b);
    bool operator==(const CommomRewardData&) const = default;
};
