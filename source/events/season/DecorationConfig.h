#pragma once

#include "config/Rules.h"

// Something to clean or to choose on a season's map. A multiple of 100 is the cleaning of its place; the numbers after it
// are what may stand there.
struct DecorationConfig
{
    int id = 0;
    int decorateTypeID = 0;
    std::string decorateType; // the place's name and folder
    std::string activityName;
    int costStar = 0, priority = 0;
    std::string ref_role, ref_particle; // who and what appears when it is done
    int ref_decorationId = 0;           // what must be done before
    std::string particle;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("decorateTypeID", decorateTypeID);
        has.Column("decorateType", decorateType);
        has.Column("activityName", activityName, InTable("PopupDataConfig.resourceName"));
        has.Column("costStar", costStar);
        has.Column("priority", priority);
        has.Column("ref_role", ref_role);
        has.Column("ref_particle", ref_particle);
        has.Optional("ref_decorationId", ref_decorationId, InTable("DecorationConfig"));
        has.Column("particle", particle);
    }
};
