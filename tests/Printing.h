#pragma once

#include "config/Ids.h"

#include <iosfwd>

class Props;
struct UpgradeCost;

// What a failed comparison would otherwise print as bytes. Here, so that all tests print it alike.
void PrintTo(Enum_CD0_GConfig_data item, std::ostream* out);
void PrintTo(const Props& items, std::ostream* out); // "UltraCooker 3, Cake 1"
void PrintTo(const UpgradeCost& cost, std::ostream* out);
