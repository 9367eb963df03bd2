#include "level/view/effects/Combo.h"

#include "engine/animation/Tween.h"
#include "engine/scene/ComponentClass.h"
#include "level/engine/run/ZQ_FightScreen.h"

REGISTER_COMPONENT(Combo);

void Combo::Bind(Binder& b)
{
    b.Node("pop/count", m_ComboNum);
    b.Node("pop/coin", m_coin);
    b.Node("pop/coins", m_coins);
}

void Combo::ShowCombo(int combo, int coins)
{
    constexpr float Lifetime = 3;
    if (combo < 3 || combo > 5) return GetNode().Destroy();
    BindNodeAndEvent(*this, GetNode());
    m_ComboNum->SetText("x" + std::to_string(combo));
    m_coin->SetSprite(ZQ_FightScreen::GetFightCoinIcon());
    m_coins->SetText("+" + std::to_string(coins));
    Tween(GetNode()).Wait(Lifetime).OnEnd([this] { GetNode().Destroy(); });
}
