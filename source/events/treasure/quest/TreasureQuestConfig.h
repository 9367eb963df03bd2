#pragma once

#include "player/rewards/RewardTexts.h"

// A phase of the treasure quest: a board in which gems are hidden, and what the player gets for finding them all.
struct TreasureQuestConfig : RewardTexts
{
    int id = 0;
    int boardSize = 0;
    std::string gem_list; // gem shapes; empty in a phase without a board
    std::string goldenTicketScore;

    bool HasBoard() const { return !gem_list.empty(); }
    std::vector<std::string> GemShapeNames() const;

    static std::string RewardKey(int phaseId); // of the flag that the reward has been taken
    bool IsAwardObtained() const;
    void SetAwardObtained() const;
    void ResetAwardStatus() const;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("boardSize", boardSize, Between(0, 12));
        has.Optional("gem_list", gem_list, GemsThatFit(id, boardSize));
        DescribeReward(has);
        has.Optional("goldenTicketScore", goldenTicketScore, AmountText);
    }

private:
    static Rule GemsThatFit(int phaseId, int boardSize);
};
