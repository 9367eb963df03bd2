#pragma once

#include "config/Rules.h"

#include <map>

// A card pack: its size, its guarantees and its drop rates.
struct AlbumPackConfig
{
    int id = 0; // the item's
    int level = 0, packName = 0;
    int cardCount = 0;
    int newCardCount = 0;                 // how many should be new to the player
    std::string guarantee;                // "4_1,5_1": one card of four stars and one of five
    std::string guaranteeGoldProbability; // "5_0.2": the chance that a guaranteed card is golden
    std::string probability;              // "n_1_0.5,g_5_0.2": normal or golden, stars, probability

    static constexpr int GoldenKey = 100; // is added to the stars of golden cards
    using Guarantees = std::vector<std::pair<int, int>>;
    using Chances = std::map<int, double>;

    // The texts above, parsed on first use.
    const Guarantees& GuaranteeDict() const; // stars and count, in the text's order
    const Chances& GuaranteeGoldProbabilityDict() const;
    const Chances& ProbabilityDict() const;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Key("level", level);
        has.Column("packName", packName);
        has.Column("cardCount", cardCount, Between(1, 20));
        has.Column("newCardCount", newCardCount, Between(0, 20));
        has.Optional("guarantee", guarantee, Like("4_1,…"));
        has.Optional("guaranteeGoldProbability", guaranteeGoldProbability, Like("5_1|5_0.2,…"));
        has.Optional("probability", probability, Like("n_1_1|n_1_0.5|g_5_1|g_5_0.2,…"));
    }

private:
    mutable Guarantees m_guaranteeDict;
    mutable Chances m_guaranteeGoldProbabilityDict, m_probabilityDict;
};
