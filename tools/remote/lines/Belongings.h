#pragma once

#include "config/Ids.h"

#include <map>
#include <string>

// What the player owns, by name, and how much of it. Nothing of that may get less, unless the game says that it was spent.
namespace Belongings
{
using Amounts = std::map<std::string, int>;
constexpr const char *Stars = "stars", *Upgrades = "upgrades", *Coins = "coins", *Diamonds = "diamonds"; // some names
std::string NameOf(Enum_CD0_GConfig_data item);

Amounts Count();
Amounts CountWithTimes(); // also what runs out by itself, such as unlimited energy

// What the player has paid, used, or given up in a level. It grows until the next check.
const Amounts& Spent();

// Fails if something was lost since the amounts were `known`, perhaps in an earlier run of the game. Then brings them up to date.
void Check(Amounts& known);
} // namespace Belongings
