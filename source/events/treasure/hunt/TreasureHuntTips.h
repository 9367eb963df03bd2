#pragma once

#include "ui/tips/CommonIntroduceTips.h"

// How an edition of the treasure hunt is played.
class TreasureHuntTips final : public CommonIntroduceTips
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_TreasureHunt/Prefab/TreasureHunt_Magician/tips.prefab";
    static Task<> ShowTips(std::string activityName, std::function<void()> dismissAction = {});
};
