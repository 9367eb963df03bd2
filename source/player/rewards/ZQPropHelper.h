#pragma once

#include "player/rewards/Props.h"

#include <string_view>

// What kinds of items there are.
namespace ZQPropHelper
{
using Item = Props::Item;

// A booster comes in up to three kinds: one that is used up, one that holds seconds, one that runs until a time comes.
struct Booster
{
    Item base, unlimited, timed{}; // 0: there is none
};
constexpr Booster Boosters[] = {
    {Item::UltraCooker, Item::UltraCookerUnlimited, Item::UltraCookerTimed},
    {Item::DoubleProfit, Item::DoubleProfitUnlimited},
    {Item::InstantCook, Item::InstantCookUnlimited, Item::InstantCookTimed},
    {Item::AutoServing, Item::AutoServingUnlimited, Item::AutoServingTimed},
};
const Booster* FindBooster(Item item); // by any of its kinds

// All that run until a time comes.
constexpr Item UnlimitedItems[] = {Item::UltraCookerUnlimited, Item::DoubleProfitUnlimited, Item::InstantCookUnlimited,
                                   Item::AutoServingUnlimited, Item::DoubleScoreSeconds};

constexpr Item AlbumPackPropsIds[] = {Item::CardPack1Star, Item::CardPack2Star, Item::CardPack3Star,
                                      Item::CardPack4Star, Item::CardPack5Star};

bool IsInfiniteProp(Item item);
bool IsTimeLimitPropsIds(Item item);
bool IsTimeProp(Item item); // its number is seconds
bool IsAlbumPackProp(Item item);

// "109101_2,109121" is two of the one and one of the other. What makes no sense is logged, and the rest counts.
Props ParsePropsDictionary(std::string_view text);
} // namespace ZQPropHelper
