#pragma once

#include "engine/scene/ComponentClass.h"

// Lets a food drop onto its slot, and squashes it a little where it lands. It goes when that is over.
class ZQ_MonoFoodAni final : public Component
{
public:
    void Created() override { Update(); }
    void Update() override;

private:
    float m_Tick = 0; // from 0 to 1
};
