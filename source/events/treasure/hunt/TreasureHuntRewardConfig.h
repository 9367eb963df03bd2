#pragma once

#include "player/rewards/RewardTexts.h"

// What a box of the treasure hunt may hold.
struct TreasureHuntRewardConfig : RewardTexts
{
    int id = 0, card_id = 0;
    int phase = 0;
    int index = 0; // the set that it belongs to: each round opens another set
    std::string avatarId;
    float probability = 0;
    std::string box_id; // a gift box that is opened at the end

    static constexpr std::string_view TreasureHuntRwardObtainPrefix = "TreasureHuntRwardObtainPrefix";

    const std::vector<int>& AvatarIds() const;
    CommomRewardData GetRewardData() const;

    // A mark of its own, which no hunt sets.
    bool IsAwardObtained() const;

    void Describe(Columns& has)
    {
        has.Key("id", id, card_id);
        has.Column("card_id", card_id, InTable("TreasureHuntTypeConfig"));
        has.Column("phase", phase);
        has.Column("index", index, Between(1, 99));
        DescribeReward(has);
        has.Optional("avatarId", avatarId, AvatarList);
        has.Column("probability", probability);
        has.Optional("box_id", box_id, AssetAt("Assets/Duviriz/Act_TreasureHunt/Sprites/gift_bag_{}.png"));
    }

    // asleep
    std::string ToString() const; // for the log
    void SetAwardObtained() const;
    void ResetAwardStatus() const;

private:
    std::string ObtainedKey() const { return std::string(TreasureHuntRwardObtainPrefix) + std::to_string(id); }

    mutable std::vector<int> _avatarIds;
};
