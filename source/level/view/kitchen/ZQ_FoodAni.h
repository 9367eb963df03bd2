#pragma once

#include "engine/scene/ComponentClass.h"

// Sets the speed of the node's animator so that its current clip lasts `milliseconds`. Does nothing without a clip.
void StretchClip(const Node& node, float milliseconds);

// On the look of a food whose animation lasts as long as it cooks: dough that browns, a mug that fills. It waits while the level
// stands still.
class ZQ_FoodAni final : public Component
{
public:
    static void Describe(Description<ZQ_FoodAni>& is) { is.Field("animated", &ZQ_FoodAni::WithAni); }

    void SetAnimationDuration(float milliseconds);

    void Update() override;

private:
    bool WithAni = true;
    float m_speed = 1; // while the level runs
};
