#pragma once

#include "player/rewards/RewardTexts.h"

#include <vector>

NAMED_ENUM(Enum_GoldenTicketRewardConfig_RewardType, Free = 101, Paid = 102)

// A step of the monthly pass, on its free or its paid track. Both tracks need the same score for a level.
struct GoldenTicketRewardConfig : RewardTexts
{
    int id = 0;    // rises with the level
    int score = 0; // from the level before to this one
    Enum_GoldenTicketRewardConfig_RewardType RewardType{};
    int acitivtyId = 0;
    std::string avatarId;
    int level = 0;

    bool IsPaid() const { return RewardType == Enum_GoldenTicketRewardConfig_RewardType::Paid; }
    // The paid track's first row, which comes with the pass itself.
    bool IsActivation() const { return IsPaid() && level == 0; }

    std::vector<int> AvatarIds() const;
    CommomRewardData GetRewardData() const; // with the avatars

    // The mark of a claim, in the player's main store.
    static constexpr std::string_view GoldenTicketAwardObtainPrefix = "GoldenTicketAwardObtainPrefix_";
    std::string ObtainKey() const { return std::string(GoldenTicketAwardObtainPrefix) + std::to_string(id); }
    bool IsAwardObtained() const;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Rising("score", score, acitivtyId);
        has.Column("RewardType", RewardType);
        has.Column("acitivtyId", acitivtyId);
        DescribeReward(has);
        has.Optional("avatarId", avatarId, AvatarList);
        has.Column("level", level, Between(0, 35));
    }
};
