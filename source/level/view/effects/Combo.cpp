/*
 * Shows the sprite for a combo of 3, 4 or 5 and removes its own node 3 seconds later; for other
 * counts the node goes at once, before anything is bound.
 */
#include "level/view/effects/Combo.h"

#include "engine/animation/Tween.h"

void Combo::Describe(Description<Combo>& is)
{
    is.Field("three", &Combo::m_Combo3);
    is.Field("four", &Combo::m_Combo4);
    is.Field("five", &Combo::m_Combo5);
}
REGISTER_COMPONENT(Combo);

void Combo::Bind(Binder& b) { b.Node("pop/count", m_ComboNum); }

void Combo::ShowCombo(int combo)
{
    constexpr float Lifetime = 3;
    if (combo < 3 || combo > 5) return GetNode().Destroy();
    BindNodeAndEvent(*this, GetNode());
    m_ComboNum->SetSprite(combo == 3 ? m_Combo3 : combo == 4 ? m_Combo4 : m_Combo5);
    Tween(GetNode()).Wait(Lifetime).OnEnd([this] { GetNode().Destroy(); });
}
