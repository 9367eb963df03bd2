#pragma once

#include "player/rewards/RewardTexts.h"

// A possible reward in a chest of the treasure hunt.
struct TreasureHuntRewardConfig : RewardTexts
{
    int id = 0, card_id = 0;
    int phase = 0;
    int index = 0; // the round it belongs to
    std::string avatarId;
    float probability = 0;
    std::string box_id; // a gift box that is opened at the end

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
};
