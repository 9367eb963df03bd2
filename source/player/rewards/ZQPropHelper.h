#pragma once

#include "config/Enum_CD0_GConfig_data.h"
#include "player/rewards/Props.h"

#include <algorithm>
#include <array>
#include <ranges>
#include <span>
#include <string_view>

// Classifies items, and parses the item lists of the tables.
namespace ZQPropHelper
{
using Item = Props::Item;

// The variants of a booster: counted, running until an end time, and holding seconds. Slots and icons stand in this order.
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

template <Item Booster::* Variant>
constexpr auto VariantsOfBoosters()
{
    constexpr auto Exists = [](const Booster& booster) { return booster.*Variant != Item{}; };
    std::array<Item, std::ranges::count_if(Boosters, Exists)> items;
    std::ranges::transform(Boosters | std::views::filter(Exists), items.begin(), Variant);
    return items;
}
constexpr auto InfinitePropsIds = VariantsOfBoosters<&Booster::unlimited>();
constexpr auto TimeLimitPropsIds = VariantsOfBoosters<&Booster::timed>();
// Every item whose count is seconds.
constexpr auto TimePropsIds = [] {
    std::array<Item, InfinitePropsIds.size() + TimeLimitPropsIds.size() + 1> items{Item::DoubleScoreSeconds};
    std::ranges::copy(TimeLimitPropsIds, std::ranges::copy(InfinitePropsIds, items.begin() + 1).out);
    return items;
}();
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
