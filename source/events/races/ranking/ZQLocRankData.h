#pragma once

#include <vector>

enum class ZQLocRankState {
    Invalid = 0, // never started, or closed
    Running = 1,
    TimedOut = 2,
    PlayerReachedTarget = 3,
    OpponentReachedTarget = 4
};

// The order in which a board lists its rows. Their ranks go by the score in any case.
enum class ZQLocRankSort { ByRank, ById, Shuffled, ByInitialSlot };

// The player, or a simulated opponent.
struct ZQLocRankDataAI
{
    int Id = 0;   // 0: the player
    int Name = 0; // an index into the names that the race was started with
    int Icon = 0, IconBorder = 0;
    int Rank = 0, Score = 0;
    bool IsPlayer = false;
    int Sort = 0; // the initial slot
};

// The rows of a board, player first until they are sorted.
struct ZQLocRankData
{
    std::vector<ZQLocRankDataAI> RankList;
    bool Updated = false;        // by the last GetRank
    bool NeedUpdateSort = false; // in the next one

    void Sort(ZQLocRankSort sortType);
    const ZQLocRankDataAI* Player() const;
};
