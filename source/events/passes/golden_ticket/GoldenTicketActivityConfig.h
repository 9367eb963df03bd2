#pragma once

#include "config/Rules.h"

// Which reward ladder the pass uses in a month.
struct GoldenTicketActivityConfig
{
    int id = 0, month = 0, acitivtyId = 0;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Key("month", month);
        has.Column("acitivtyId", acitivtyId, InTable("GoldenTicketRewardConfig.acitivtyId"));
    }
};
