#pragma once

#include "level/engine/run/ZQ_FightManager.h"

// Sells boosters and props for diamonds, one at a time or three at a discount.
namespace PropShop
{
using Item = Enum_CD0_GConfig_data;
enum class Package { One = 1, Three = 3 };

int Price(Item item, Package package);
// Pays, grants and reports the purchase for that level. False, with nothing changed, when the diamonds are short.
bool Buy(Item item, Package package, const ZQ_FightManager::Level& level);
} // namespace PropShop
