#pragma once

#include "config/Ids.h"

// A booster that is active in a run.
struct ZQ_FightUsingItemData
{
    Enum_CD0_GConfig_data item{}; // the exact form: counted, unlimited or timed
    float bufSeconds = 0;         // how long a timed one lasts; 0 for the whole level
};
