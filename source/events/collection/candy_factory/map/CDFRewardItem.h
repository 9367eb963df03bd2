#pragma once

#include "popups/rewards/ZQRewardItem.h"

class Animator;

// The reward at the end of the candy bar, and on its milestone's card.
class CDFRewardItem final : public ZQRewardItem
{
public:
    Task<> ShowInAnimation();
    Task<> ShowOutAnimation();
    // For a copy of the cell, which is gone at the end.
    Task<> ShowCollectAnimation(float aniNodeScale = 1, Cell cell = Cell::Hides) override;

private:
    Animator& TheAnimator() const;
};
