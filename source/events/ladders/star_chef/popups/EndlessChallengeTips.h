#pragma once

#include "ui/tips/CommonIntroduceTips.h"

// How the star-chef show is played.
class EndlessChallengeActivityTips final : public EventTips<EndlessChallengeActivityTips>
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_EndlessChallenge/map/Prefab/Tips.prefab";
};

// How its weekly ranking works.
class EndlessChallengeRankingTips final : public EventTips<EndlessChallengeRankingTips>
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_EndlessChallenge/map/Prefab/ranking_tips.prefab";
};
