/*
 * Offers the first of the season's displayed double packs, or none when the base item has no
 * reduced product or the list is empty.
 */
#include "events/season/popups/SeasonActivityDoublePackFloatItem.h"

#include "events/season/state/SeasonActivityDataManager.h"

REGISTER_COMPONENT(SeasonActivityDoublePackFloatItem);

const ShopDataConfig* SeasonActivityDoublePackFloatItem::ReducedProduct()
{
    if (!PackFloatItem::ReducedProduct()) return nullptr;
    const auto packs = TheSeason().GetDisplayedDoublePacks();
    return packs.empty() ? nullptr : packs.front();
}
