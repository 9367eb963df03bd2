#pragma once

#include "engine/scene/ComponentClass.h"
#include "engine/time/Clock.h"

// Keeps an effect at the position of a node that isn't its parent. It stays where it is when the target is destroyed.
class ZQ_FightFollow final : public Component
{
public:
    Ref<Node> m_Target;
    float UpdateTick = 0.05f; // seconds between two updates

    void LateUpdate() override
    {
        m_UpdateTime += Clock::Delta();
        if (!m_Target || m_UpdateTime < UpdateTick) return;
        m_UpdateTime = 0;
        GetNode().SetPosition(m_Target->Position().xy());
    }

private:
    float m_UpdateTime = 0;
};
