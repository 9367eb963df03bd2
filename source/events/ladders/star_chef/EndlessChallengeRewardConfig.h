#pragma once

#include "player/rewards/CommomRewardData.h"

#include <string>
#include <string_view>

// A daily gift of the star-chef show, for the levels that are won on one day.
class EndlessChallengeRewardConfig
{
public:
    static constexpr std::string_view EndlessChallengeRewardDataObtainPrefix =
        "EndlessChallengeRewardDataObtainPrefix_";

    explicit EndlessChallengeRewardConfig(int levelCount, int diamond, int coin = 0, int goldenTicketScore = 0,
                                          Props props = {})
        : _levelCount(levelCount), _diamond(diamond), _coin(coin), _goldenTicketScore(goldenTicketScore),
          _propsDictionary(std::move(props))
    {
    }

    int LevelCount() const { return _levelCount; }
    CommomRewardData GetRewardData() const;

    bool isAwardAvailable() const; // enough levels were won today, whether or not it has been opened
    bool IsAwardObtained() const;
    void SetAwardObtained(bool isObtained) const;
    bool IsClaimable() const { return isAwardAvailable() && !IsAwardObtained(); }
    std::string ObtainedKey() const
    {
        return std::string(EndlessChallengeRewardDataObtainPrefix) + std::to_string(_levelCount);
    }

private:
    int _levelCount, _diamond, _coin, _goldenTicketScore;
    Props _propsDictionary;
};
