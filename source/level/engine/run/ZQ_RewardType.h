#pragma once

// What a row after a won level stands for.
enum class ZQ_RewardType {
    Diamond,
    Coin,
    Key,
    Prop,
    Avatar,
    GoldenTicketScore,
    SeasonScore,
    SeasonPlacementScore,
    SeasonCoin,
    SeasonRankScore,
    CookingCompetitionDishes,
    CandyFactoryCandy,
    TennisScore,
    DrinkMixerScore,
    StarChefBadge,
    TreasurePickaxe
};
