#pragma once

#include "ui/tips/CommonIntroduceTips.h"

// How the season's wheel works. Its second button opens the list of chances.
class SeasonWheelTips final : public EventTips<SeasonWheelTips>
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_Season/map/Prefab/wheel_tips.prefab";

    void Bind(Binder& b) override;
};
