#pragma once

#include "level/view/hud/ZQ_FightTopTargetBar.h"

#include <map>

// Tells before a level what it is about: how many guests come or how long it takes, what the goal is, and what must not
// happen. Its signs then fly to their places in the top bar, and play begins.
class ZQ_FightTargetBar final : public Component, public ZQUIObject
{
public:
    static void Describe(Description<ZQ_FightTargetBar>& is);
    void Bind(Binder& b) override;

    void Started() override;

private:
    using Sign = ZQ_FightTopTargetBar::Sign;

    void OnUpdateUI();
    Task<> StartWithOutAnimation();

    // Its clips tell when it can be closed, when it was read long enough, and when only its signs are left.
    void OnEnableCloseButtonEvent() { m_EnableBtn = true; }
    void Out();
    void OnAnimationOutCompleted() { PlayIconAnis(); }

    Task<> PlayIconAnis();
    Task<> PlayIconAni(Sign sign);

    Ref<Animator> m_Animator;
    std::map<Sign, Ref<Image>> m_icons;
    Ref<Node> m_condition;
    Ref<Text> m_ModetText, m_TargetText;
    Ref<ZQ_FightTopTargetBar> m_topBar;
    bool m_hasCondition = false;
    bool m_EnableBtn = false, m_AniOut = false;
};
