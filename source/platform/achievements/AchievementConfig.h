/*
 * Defines one row of the achievement table, with the progress it needs and its id in each store,
 * and maps the columns to the fields.
 */
#pragma once

#include "config/Rules.h"
#include "framework/assets/JsonLoader.h"

NAMED_ENUM(Enum_AchievementConfig_achievement_type, PlayDays = 101, CompletedRestaurants = 102, PassedLevels = 103)

// An achievement that is reported to the app store's achievement service.
struct AchievementConfig
{
    using Helper = JsonLoader<AchievementConfig>;

    // The key that ReportProgressById and UnlockById search for.
    int id = 0;
    std::string name, description; // Chinese
    std::string name_en, description_en;
    Enum_AchievementConfig_achievement_type achievement_type{};
    // A step of 0 marks an achievement that is unlocked at once; otherwise iOS progress is divided
    // by it.
    int step = 0, score = 0;
    std::string oversea_android_name, oversea_ios_id, cn_ios_id; // its id in each store

    void Describe(Columns& has)
    {
        // The names must match the table's columns.
        has.Key("id", id);
        has.Column("name", name);
        has.Column("description", description);
        has.Column("name_en", name_en);
        has.Column("description_en", description_en);
        has.Column("achievement_type", achievement_type);
        has.Column("step", step);
        has.Column("score", score);
        has.Column("oversea_android_name", oversea_android_name);
        has.Column("oversea_ios_id", oversea_ios_id);
        has.Column("cn_ios_id", cn_ios_id);
    }
};
