#pragma once

#include "engine/scene/ComponentClass.h"
#include "popups/rewards/ZQRewardItem.h"

// Lights up the levels that have been won. Its children are named by their numbers.
class DrinkMixerProgressBar final : public Component
{
public:
    void UpdateProgress(int currentLevel);
    void Started() override;
};
