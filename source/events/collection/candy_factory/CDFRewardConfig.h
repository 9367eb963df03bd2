#pragma once

#include "player/rewards/RewardTexts.h"

// A milestone of the candy dream factory.
struct CDFRewardConfig : RewardTexts
{
    int id = 0, level = 0;
    int heart = 0; // candies, on top of those for the milestones before
    std::string avatarId;

    static constexpr const char* CDFAwardObtainPrefix = "CDFAwardObtainPrefix_"; // and the id: a key of the main store
    std::string ObtainedKey() const { return CDFAwardObtainPrefix + std::to_string(id); }

    bool isAwardAvailable() const; // the player has enough candies, whether it is paid or not
    bool IsAwardObtained() const;
    void SetAwardObtained() const;
    void ResetAwardStatus() const;

    std::vector<int> AvatarIds() const;
    CommomRewardData GetRewardData() const; // with the avatars

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Key("level", level);
        has.Column("heart", heart, Between(1, 1e6));
        has.Optional("avatarId", avatarId, AvatarList);
        DescribeReward(has);
    }

    // asleep
    int GetAwardCount() const; // of its main reward: items go before diamonds, and these before coins
};
