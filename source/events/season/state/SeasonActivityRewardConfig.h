#pragma once

#include "player/rewards/RewardTexts.h"

#include <vector>

// A gift on the path of a season's map.
struct SeasonActivityRewardConfig : RewardTexts
{
    int id = 0;
    int index = 0; // the name of its box on the map
    int phase = 0, score = 0;
    std::string activityName, avatars;

    static constexpr std::string_view SeasonActivityRewardObtainPrefix = "SeasonActivityRewardObtainPrefix";
    std::string ObtainedKey() const { return std::string(SeasonActivityRewardObtainPrefix) + std::to_string(id); }

    bool isAwardAvailable() const; // the season's score has reached it
    bool IsAwardObtained() const;
    bool IsClaimable() const { return isAwardAvailable() && !IsAwardObtained(); }
    void SetAwardObtained(bool obtained) const;
    std::vector<int> AvatarIds() const;
    CommomRewardData GetRewardData() const; // with the avatars

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("index", index);
        has.Column("phase", phase);
        has.Column("score", score);
        has.Column("activityName", activityName, InTable("PopupDataConfig.resourceName"));
        has.Optional("avatars", avatars, AvatarList);
        DescribeReward(has);
    }
};
