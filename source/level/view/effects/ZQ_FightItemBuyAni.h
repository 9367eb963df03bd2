#pragma once

#include "engine/base/Action.h"
#include "engine/ui/Image.h"

// The icon of a prop that the player has just bought: a copy of it pops up, floats away and fades.
class ZQ_FightItemBuyAni final : public Component
{
public:
    // Drawn over everything else on the target's canvas. Throws std::logic_error when the target is on none.
    static ZQ_FightItemBuyAni& Create(const Image& sourceIcon, const Node& target, Action<> onCompleted);

    void Update() override;

private:
    Action<> m_OnCompleted;
    float m_Tick = 0; // seconds
    float m_BaseScale = 1;
    Vec2 m_StartLocalPos;
};
