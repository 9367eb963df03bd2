/*
 * Adds one magic hat to the stock and records its item number in the GiftedProp statistic; a value
 * above zero there blocks another gift.
 */
#include "level/engine/items/FirstMagicHat.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "player/stores/SGameLevelStats.h"
#include "player/stores/UserItems.h"

bool GiveFirstMagicHat()
{
    constexpr auto Hat = UserItems::Item::MagicHat;
    constexpr auto Gifted = SGameLevelStats::Stat::GiftedProp;
    SGameLevelStats& stats = SGameLevelStats::Instance();
    if (stats.Get(Gifted) > 0) return false;
    TheItems().AddItemCount(Hat, 1);
    stats.Set(Gifted, static_cast<int>(Hat));
    return true;
}
