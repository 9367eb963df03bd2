#pragma once

#include "config/Rules.h"

#include <map>

NAMED_ENUM(Enum_TreasureHuntTypeConfig_CardType, Copper = 101, Silver = 102, Gold = 103)

// The rules of a treasure hunt with a copper, a silver or a gold ticket.
struct TreasureHuntTypeConfig
{
    int id = 0;
    Enum_TreasureHuntTypeConfig_CardType CardType{};
    int rounds = 0;
    std::string joker_probability; // "1_60,2_40": one joker in 60 of 100 hunts
    std::string continue_cost;     // "10_20_40": diamonds, after the first joker, the second, …

    const std::map<int, double>& JokerProbabilityDictionary() const; // from the number of jokers to its weight
    const std::map<int, int>& ContinueCostDictionary() const;        // from the joker, counted from 1, to its price

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Key("CardType", CardType);
        has.Column("rounds", rounds, Between(4, 99));
        has.Column("joker_probability", joker_probability, Like("1_60|1_0.5,…"));
        has.Column("continue_cost", continue_cost, Like("10_…"));
    }

private:
    mutable std::map<int, double> _jokerProbabilityDictionary;
    mutable std::map<int, int> _continueCostDictionary;
};
