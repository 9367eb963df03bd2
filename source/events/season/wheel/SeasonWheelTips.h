#pragma once

#include "ui/tips/CommonIntroduceTips.h"

// How the season's wheel works. Its second button opens the list of chances.
class SeasonWheelTips final : public CommonIntroduceTips
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/Act_Season/map/Prefab/wheel_tips.prefab";
    static Task<> ShowTips(std::function<void()> dismissAction = {});

    void Bind(Binder& b) override;
};
