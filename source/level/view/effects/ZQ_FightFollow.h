#pragma once

#include "engine/scene/ComponentClass.h"

// Keeps its node where another one is: stars that sparkle over a food while the food moves. It stays where it was when the
// other one is gone.
class ZQ_FightFollow final : public Component
{
public:
    Ref<Node> m_Target;

    void LateUpdate() override
    {
        if (m_Target) GetNode().SetPosition(m_Target->Position().xy());
    }
};
