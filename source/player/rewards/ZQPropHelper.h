#pragma once

#include "config/Enum_CD0_GConfig_data.h"
#include "player/rewards/Props.h"

#include <span>
#include <string_view>

// Classifies items, and parses the item lists of the tables.
namespace ZQPropHelper
{
using Item = Props::Item;

// The variants of a booster: counted, running until an end time, and holding seconds.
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
const Booster* FindBooster(Item item); // by any of its variants

constexpr Item InfinitePropsIds[] = {Item::UltraCookerUnlimited, Item::DoubleProfitUnlimited,
                                     Item::InstantCookUnlimited, Item::AutoServingUnlimited};
constexpr Item TimeLimitPropsIds[] = {Item::UltraCookerTimed, Item::InstantCookTimed, Item::AutoServingTimed};
// Every item whose count is seconds.
constexpr Item TimePropsIds[] = {Item::UltraCookerUnlimited, Item::DoubleProfitUnlimited, Item::InstantCookUnlimited,
                                 Item::AutoServingUnlimited, Item::UltraCookerTimed,      Item::InstantCookTimed,
                                 Item::AutoServingTimed,     Item::DoubleScoreSeconds};
constexpr Item AlbumPackPropsIds[] = {Item::CardPack1Star, Item::CardPack2Star, Item::CardPack3Star,
                                      Item::CardPack4Star, Item::CardPack5Star};

bool IsInfiniteProp(Item item);
bool IsTimeLimitPropsIds(Item item);
bool IsTimeProp(Item item);
bool IsAlbumPackProp(Item item);
constexpr std::span<const Item> GetAlbumPackPropsIds() { return AlbumPackPropsIds; }

// "109101_2,109121" is two of item 109101 and one of 109121. A malformed piece is logged and skipped.
Props ParsePropsDictionary(std::string_view text);
} // namespace ZQPropHelper
