#pragma once

#include "engine/tables/NamedEnum.h"

// The kind of a level: on the world map (Pink is a replay), or of an event.
NAMED_ENUM(LevelType, Main = 0, Pink = 10, Yacht = 900, DiningCar = 901, Season = 902, StarChefShow = 903)
