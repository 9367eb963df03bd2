#pragma once

#include "ui/tips/CommonIntroduceTips.h"

// How the star-chef show is played.
class EndlessChallengeActivityTips final : public CommonIntroduceTips
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_EndlessChallenge/map/Prefab/Tips.prefab";
    static Task<> ShowTips(std::function<void()> dismissAction = {});
};

// How its weekly ranking works.
class EndlessChallengeRankingTips final : public CommonIntroduceTips
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_EndlessChallenge/map/Prefab/ranking_tips.prefab";
    static Task<> ShowTips(std::function<void()> dismissAction = {});
};
