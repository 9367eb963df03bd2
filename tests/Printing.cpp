/*
 * GoogleTest finds a PrintTo through the type of its argument, so each must stay in that type's
 * namespace.
 */
#include "Printing.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "level/popups/upgrades/KitchenUpgrades.h"
#include "player/rewards/Props.h"

#include <ostream>

void PrintTo(Enum_CD0_GConfig_data item, std::ostream* out) { *out << NameOf(item); }

void PrintTo(const Props& items, std::ostream* out)
{
    if (items.empty()) *out << "no items";
    // The separator is empty before the first item and a comma from then on.
    for (const char* separator = ""; const auto& [item, count] : items)
        *out << std::exchange(separator, ", ") << NameOf(item) << " " << count;
}

void PrintTo(const UpgradeCost& cost, std::ostream* out)
{
    *out << cost.coin << " coins, " << cost.diamond << " diamonds";
}
