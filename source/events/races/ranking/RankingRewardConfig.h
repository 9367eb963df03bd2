#pragma once

#include "engine/base/PlugList.h"
#include "player/rewards/RewardTexts.h"

#include <string_view>

NAMED_ENUM(Enum_RankingRewardConfig_RewardType, RankReward = 1001, StageReward = 1002)

// A race's reward for a final rank, or for a score milestone.
struct RankingRewardConfig : RewardTexts
{
    int id = 0, rankID = 0;
    std::string rankName;  // the race or the season
    std::string rankScope; // "2_5", or "1"
    int target = 0;
    int target_1 = 0; // in long seasons
    std::string avatarId;
    Enum_RankingRewardConfig_RewardType RewardType{};

    static constexpr std::string_view RankingRewardObtainPrefix = "RankingRewardObtainPrefix_";
    std::string ObtainedKey() const { return std::string(RankingRewardObtainPrefix) + std::to_string(id); }

    // Each race adds itself under its `rankName`, with the player's score.
    struct Race
    {
        std::function<int()> score;
        std::function<int(const RankingRewardConfig&)> target = [](const auto& row) { return row.target; };
    };
    static inline PlugList<Race> races;

    int RankHigh() const { return RankScope().first; } // the better one
    int RankLow() const { return RankScope().second; }
    bool Pays(int rank) const { return RankHigh() <= rank && rank <= RankLow(); }
    CommomRewardData GetRewardData() const; // with the avatars

    int Target() const;             // the milestone that applies to the race
    bool IsRewardAvailable() const; // the player's score has reached it
    bool IsAwardObtained() const;
    bool IsClaimable() const { return IsRewardAvailable() && !IsAwardObtained(); }
    void ResetAwardStatus() const;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("rankID", rankID, InTable("CDRank"));
        has.Column("rankName", rankName, InTable("PopupDataConfig.resourceName"));
        has.Optional("rankScope", rankScope, Like("1|2_5"));
        has.Column("target", target);
        has.Column("target_1", target_1);
        has.Optional("avatarId", avatarId, AvatarList);
        has.Column("RewardType", RewardType);
        DescribeReward(has);
    }

    // asleep
    void SetAwardObtained() const;

private:
    std::pair<int, int> RankScope() const;
};
