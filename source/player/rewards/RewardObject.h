#pragma once

// A bit mask of currencies.
enum class CurrencyType {
    NONE = 1,
    DIAMOND = 2,
    COIN = 4,
    THEW = 8, // energy
    STAR = 16,
    SEASON_ACTIVITY = 32,
    ALL = DIAMOND | COIN | THEW
};
constexpr CurrencyType operator|(CurrencyType a, CurrencyType b)
{
    return static_cast<CurrencyType>(static_cast<int>(a) | static_cast<int>(b));
}
constexpr CurrencyType Without(CurrencyType mask, CurrencyType removed)
{
    return static_cast<CurrencyType>(static_cast<int>(mask) & ~static_cast<int>(removed));
}
constexpr bool HasAny(CurrencyType mask, CurrencyType wanted) { return Without(mask, wanted) != mask; }

enum class RewardItemType {
    Prop = 0,
    CurrencyItem = 1,
    Avatar = 2,
    AlbumPack = 3,
    GoldenTicket = 4,
    DailyTask = 5,
    SeasonPlacementScore = 6
};

// One entry of a reward's display list.
struct RewardObject
{
    RewardItemType mItemType{};
    CurrencyType mType{}; // for CurrencyItem entries
    int mRewardID = 0;    // the item, card pack or avatar; of coins the world, or 0 for the latest
    int mCount = 0;

    bool operator==(const RewardObject&) const = default;
};
