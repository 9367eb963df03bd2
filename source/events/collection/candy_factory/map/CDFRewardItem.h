#pragma once

#include "popups/rewards/ZQRewardItem.h"

class Animator;

// The reward at the end of the candy bar, and on its milestone's card. Its count lies on a plate.
class CDFRewardItem final : public ZQRewardItem
{
public:
    void ShowReward(const CommomRewardData& reward); // its first entry. An empty bundle leaves the cell as it was

    Task<> ShowInAnimation();
    Task<> ShowOutAnimation();
    // It jumps up, and then flies to where it is kept.
    Task<> ShowCollectAnimation(float aniNodeScale = 1, Cell cell = Cell::Hides) override;

private:
    void AssignNodes() override;
    Animator& TheAnimator() const;
};
