#pragma once

#include "config/Rules.h"

// A card pack: its size, its guarantees and its drop rates.
struct AlbumPackConfig
{
    int id = 0;
    int level = 0, packName = 0;
    int cardCount = 0;
    int newCardCount = 0;                 // how many should be new to the player
    std::string guarantee;                // "4_1,5_1": one card of four stars and one of five
    std::string guaranteeGoldProbability; // "5_0.2": the chance that a guaranteed card is golden
    std::string probability;              // "n_1_0.5,g_5_0.2": normal or golden, stars, probability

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
};
