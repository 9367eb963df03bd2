#pragma once

#include "engine/animation/Animator.h"
#include "engine/time/Task.h"

// A plant of the idle income. It grows in three steps, each a little after or before its neighbours.
class PlacementItem final : public Component
{
public:
    void UpdateView(int level); // 0: nothing to see yet; 3: ripe
    void PlayGrowAnimation();   // it is harvested

private:
    Routine PlayAnimWithDelay(std::string animName);
    Animator* GetAnimator() const { return GetNode().Get<Animator>(); }
};
