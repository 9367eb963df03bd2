#pragma once

#include "player/rewards/CommomRewardData.h"
#include "player/rewards/RewardTexts.h"

// A box on the yacht's route, for winning the level that it stands behind.
struct YachtRewardConfig : RewardTexts
{
    int id = 0, lv = 0;
    int goldenTicketScore = 0;

    static constexpr const char* YachtAwardObtainPrefix = "YachtAwardObtainPrefix_"; // and the id: a store key
    std::string ObtainedKey() const { return YachtAwardObtainPrefix + std::to_string(id); }

    bool isAwardAvailable() const; // the level is won, whether the box is taken or not
    bool IsAwardObtained() const;
    bool IsClaimable() const { return isAwardAvailable() && !IsAwardObtained(); }
    void ResetAwardStatus() const;
    CommomRewardData GetRewardData() const;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("lv", lv, Between(1, 20));
        DescribeReward(has);
        has.Column("goldenTicketScore", goldenTicketScore);
    }

    // asleep
    void SetAwardObtained() const;
};
