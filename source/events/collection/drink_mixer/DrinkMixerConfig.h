#pragma once

#include "player/rewards/RewardTexts.h"

// A level of the drink mixer: its bottles, and the reward for finding their order.
struct DrinkMixerConfig : RewardTexts
{
    enum BottleColor { RED = 101, ORANGE, YELLOW, GREEN, CYAN, BLUE, PURPLE }; // as saved

    int level = 0, phase = 0;
    std::string colors; // empty in the row of the final reward

    const std::vector<BottleColor>& BottleColors() const; // parsed on first use
    bool isAwardAvailable() const;                        // the level has been won
    DrinkMixerConfig Clone() const { return *this; }

    void Describe(Columns& has)
    {
        has.Key("level", level);
        has.Column("phase", phase);
        has.Optional("colors", colors, Like("红|橙|黄|绿|青|蓝|紫,…"));
        DescribeReward(has);
    }

private:
    mutable std::vector<BottleColor> m_bottleColors;
};
