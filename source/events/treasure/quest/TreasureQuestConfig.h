#pragma once

#include "player/rewards/RewardTexts.h"

// A phase of the treasure quest: a board in which gems are hidden.
struct TreasureQuestConfig : RewardTexts
{
    int id = 0;
    int boardSize = 0;
    std::string gem_list; // gem shapes; empty in a phase without a board
    std::string goldenTicketScore;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("boardSize", boardSize, Between(0, 12));
        has.Column("gem_list", gem_list);
        DescribeReward(has);
        has.Optional("goldenTicketScore", goldenTicketScore, AmountText);
    }
};
