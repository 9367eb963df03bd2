#include "level/engine/items/FirstMagicHat.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "player/stores/GUserData.h"
#include "player/stores/SGameLevelStats.h"

void GiveFirstMagicHat()
{
    constexpr auto Hat = GUserData::Item::MagicHat;
    constexpr auto Gifted = SGameLevelStats::Stat::GiftedProp;
    SGameLevelStats& stats = SGameLevelStats::Instance();
    if (stats.Get(Gifted) > 0) return;
    GUserData::Instance().AddItemCount(Hat, 1);
    stats.Set(Gifted, static_cast<int>(Hat));
}
