#pragma once

#include "engine/tables/NamedEnum.h"

// clang-format off

NAMED_ENUM(Enum_CD0_GEnum_flags,
    LevelSelectButtonState = 1001,
    GoldenTicketScoreLevel = 2001,
    GoldenTicketChristmasScoreLevel = 2011)
