#pragma once

#include "engine/tables/NamedEnum.h"

// Where a level belongs: to the map, or to an event with its own rules.
NAMED_ENUM(LevelType, Main = 0, Pink = 10, Yacht = 900, DiningCar = 901, Season = 902, StarChefShow = 903)
