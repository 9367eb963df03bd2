#pragma once

#include "config/Rules.h"

// A decoration task on a season's map. The first of a spot may clean it; the ids after that are the decorations to choose from.
struct DecorationConfig
{
    int id = 0;
    int decorateTypeID = 0;
    std::string decorateType; // the spot's name and folder
    std::string activityName;
    int costStar = 0, priority = 0;
    std::string ref_role, ref_particle; // the character and the effect shown on completion
    int ref_decorationId = 0;           // the prerequisite task
    std::string particle;

    static constexpr int IdsPerSpot = 100;
    static constexpr int CleaningTaskOf(int decorateTypeID) { return decorateTypeID * IdsPerSpot; }
    bool IsDefault() const { return id != 0 && id % IdsPerSpot == 0; } // it cleans the spot

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("decorateTypeID", decorateTypeID);
        has.Column("decorateType", decorateType);
        has.Column("activityName", activityName, InTable("PopupDataConfig.resourceName"));
        has.Column("costStar", costStar);
        has.Column("priority", priority);
        has.Optional("ref_role", ref_role, FigureOf(activityName));
        has.Optional("ref_particle", ref_particle, EffectOf(activityName));
        has.Optional("ref_decorationId", ref_decorationId, InTable("DecorationConfig"));
        has.Column("particle", particle);
    }

private:
    static Rule FigureOf(std::string_view season);
    static Rule EffectOf(std::string_view season);
};
