#pragma once

#include "engine/base/Action.h"
#include "engine/base/Geometry.h"
#include "engine/scene/ComponentClass.h"

// Flies its node in an arc. A frame after it has arrived, it calls back, and in the next one it destroys the node.
class ZQ_VisualFoodFly final : public Component
{
public:
    struct Arc
    {
        Vec2 startPoint, endPoint; // in the world
        float height = 1;
        float duration = 2; // seconds
    };
    void Init(const Arc& arc, Action<> completed);

    void Update() override;

private:
    Arc m_arc;
    float m_timeElapsed = 0;
    Action<> m_completed;
    bool m_enableUpdate = false;
};
