#pragma once

#include "player/rewards/RewardTexts.h"

// A slot of the season's wheel, which has three levels.
struct SeasonWheelConfig : RewardTexts
{
    int id = 0, phase = 0, wheelLevel = 0;
    bool upgrade = false;        // winning it upgrades the wheel
    int probability = 0;         // its weight in the draw
    int display_probability = 0; // the chance shown to the player, in percent

    static constexpr std::string_view SeasonWheelObtainPrefix = "SeasonWheelObtainPrefix";
    std::string ObtainedKey() const { return std::string(SeasonWheelObtainPrefix) + std::to_string(id); }
    bool IsAwardObtained() const;
    void SetAwardObtained(bool obtained) const;

    void Describe(Columns& has)
    {
        has.Key("id", id);
        has.Column("phase", phase, Between(1, 3));
        has.Column("wheelLevel", wheelLevel, Between(1, 3));
        has.Optional("props", props, ItemList);
        has.Optional("diamond_string", diamond_string, AmountText);
        has.Column("upgrade", upgrade);
        has.Column("probability", probability);
        has.Column("display_probability", display_probability, Between(0, 100));
    }
};
