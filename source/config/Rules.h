#pragma once

#include "engine/tables/Columns.h"

// Validation rules for the columns of this game's tables, in addition to the engine's general ones.
extern const Rule TextId;        // a text of the language tables
extern const Rule ItemId;        // a booster, a tool, a ticket: a row of key 119101 in CD0_GConfig
extern const Rule ItemList;      // items with counts: "109101_2,109121"
extern const Rule AvatarList;    // "8011,9012"
extern const Rule ProductId;     // an internal product id: "com.velkomarun.starterpack.499"
extern const Rule AmountText;    // a number of coins or diamonds, as text
extern const Rule ZeroOrOne;     // a flag
extern const Rule DateText;      // "20260105"
extern const Rule WeekdayList;   // "1,7": Monday and Sunday
extern const Rule LevelAndStars; // "1-2-10-3": world, kitchen, level, stars
extern const Rule PackName;      // an asset pack, by its short name
