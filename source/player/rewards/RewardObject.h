#pragma once

// Which of the player's currencies; several can be added up.
enum class CurrencyType {
    NONE = 1,
    DIAMOND = 2,
    COIN = 4,
    THEW = 8, // energy
    STAR = 16,
    SEASON_ACTIVITY = 32,
    ALL = DIAMOND | COIN | THEW
};

enum class RewardItemType {
    Prop = 0,
    CurrencyItem = 1,
    Avatar = 2,
    AlbumPack = 3,
    GoldenTicket = 4,
    DailyTask = 5,
    SeasonPlacementScore = 6
};

// One thing of a reward, as screens show it.
struct RewardObject
{
    RewardItemType mItemType{};
    CurrencyType mType{}; // of a currency
    int mRewardID = 0;    // of an item, a pack or an avatar
    int mCount = 0;

    bool operator==(const RewardObject&) const = default;
};
