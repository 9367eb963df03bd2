#pragma once

#include "config/Enum_CD0_GConfig_data.h"
#include "player/rewards/CommomRewardData.h"

// Bundles for the gallery and the screen check.
namespace RewardSamples
{
inline CommomRewardData Five()
{
    using enum Props::Item;
    return {.diamond = 25,
            .coin = 1200,
            .PropsDictionary = {{InstantCook, 2}, {UltraCookerUnlimited, 1800}, {UnlimitedEnergyOneMinute, 60}}};
}

// Twelve entries, and every kind but avatars.
inline CommomRewardData Twelve()
{
    using enum Props::Item;
    CommomRewardData reward = Five();
    reward.goldenTicketScore = 30;
    reward.seasonPlacementScore = 150;
    for (const auto& [item, count] :
         Props{{CardPack4Star, 1}, {AutoServingTimed, 900}, {MagicWand, 3}, {SkipAd, 5}, {TreasureSilverTicket, 1}})
        reward.PropsDictionary.Add(item, count);
    return reward;
}
} // namespace RewardSamples
