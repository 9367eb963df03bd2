#pragma once

#include "engine/scene/ComponentClass.h"

// The pop-in of a food: it drops onto its slot and squashes a little. The component removes itself at the end.
class ZQ_MonoFoodAni final : public Component
{
public:
    void Init(); // from the beginning
    void Restore() const;

    void Update() override;

private:
    void Pose() const;

    float m_Tick = 0; // from 0 to 1
};
