#pragma once

#include "player/rewards/Props.h"

#include <vector>

// A reward bundle: everything that is granted at once for a level, a rank or a purchase.
struct CommomRewardData
{
    int diamond = 0, coin = 0;
    int goldenTicketScore = 0;    // for the pass
    int seasonPlacementScore = 0; // for the season's ranking
    Props PropsDictionary;        // unlimited energy in minutes, timed and unlimited boosters in seconds
    std::vector<int> AvatarIds;

    // Converts what belongs to an event that isn't running into diamonds, coins or nothing, since the player couldn't use it.
    static CommomRewardData BuildRewardData(CommomRewardData reward);
    static CommomRewardData BuildRewardData() { return BuildRewardData(CommomRewardData()); }
    static int DiamondsForSeasonScore(int score); // where it can't be spent
    // Asks which events are running, at most once per frame, so that all bundles built in one frame agree.
    static void RefreshCachedManagerStates();

    // The sum, converted again. Avatars of b that a has already aren't repeated.
    friend CommomRewardData operator+(CommomRewardData a, const CommomRewardData& b);
    bool operator==(const CommomRewardData&) const = default;
};
