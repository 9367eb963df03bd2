#pragma once

#include "player/LevelPlace.h"
#include "player/rewards/RewardTexts.h"

// A milestone for new players: a level of the world map, won with so many stars.
struct NoviceAwardConfig : RewardTexts
{
    int id = 0;
    std::string lv;       // "1-2-10" or, with the required stars, "1-2-10-3"
    std::string globalLv; // the same as a global level: "25" or "25-3"

    static constexpr const char* AwardObtainPrefix = "AwardObtainPrefix_"; // and the id: a key of the main store

    LevelPlace ParseKitchenIdAndLevel() const; // with at least one star
    int GetGlobalLevel() const;
    bool isAwardAvailable() const; // the level is won with these stars
    bool IsAwardObtained() const;
    bool IsClaimable() const { return isAwardAvailable() && !IsAwardObtained(); }
    std::string ObtainedKey() const { return AwardObtainPrefix + std::to_string(id); }
    bool IsMultiAward() const; // rewards of more than one kind

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("lv", lv, Like("1-2-10|1-2-10-3"));
        has.Column("globalLv", globalLv, Like("25|25-3"));
        DescribeReward(has);
    }
};
