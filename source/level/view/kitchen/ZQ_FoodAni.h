#pragma once

#include "engine/scene/ComponentClass.h"

// A movement that takes exactly as long as something cooks: dough that browns, a mug that fills. It is what the animator
// beside it plays when it appears. It may sit on the look of a food, or on the part that a slot shows while it cooks.
class ZQ_FoodAni final : public Component
{
public:
    void SetAnimationDuration(float milliseconds) const;
};
