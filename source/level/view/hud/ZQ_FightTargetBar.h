#pragma once

#include "level/view/hud/ZQ_FightTargetBarAni.h"
#include "level/view/hud/ZQ_FightTopTargetBar.h"

class Text;

// The goal panel. Before a level it states the rules: the number of customers or seconds, the goal, and the lose condition.
// When it closes, its icons fly into the top bar, and the last one to land starts the level.
class ZQ_FightTargetBar final : public Component, public ZQUIObject
{
public:
    void Bind(Binder& b) override;

    void Init(); // fills the panel; its opening clip plays when it is shown
    void OnUpdateUI();
    void OnBtnBGButton() { m_FightTargetBarAni->Out(); }
    void OnAnimationOutCompleted();
    Task<> StartWithOutAnimation(); // in place of the panel: reveals the top bar at once
    static void OnGameFightStart();

    // Each flies `obj`, a copy of the panel's icon, after `delay` milliseconds. The flights outlive the panel.
    using TopBar = ZQ_FightTopTargetBar;
    static void OnPlayModeIconAni(Node& obj, TopBar& topbar, int delay);
    static void OnPlayTargetIconAni(Node& obj, TopBar& topbar, int delay, Action<> completed);
    static void OnPlayConditionIconAni(Node& obj, TopBar& topbar, int delay, Action<> completed);
    static void OnPlayModeIconAniCompleted(TopBar& topbar) { topbar.Reveal(TopBar::Element::Mode); }
    static void OnPlayTargetIconAniCompleted(TopBar& topbar) { topbar.Reveal(TopBar::Element::Target); }
    static void OnPlayConditionIconAniCompleted(TopBar& topbar) { topbar.Reveal(TopBar::Element::Condition); }

private:
    void FlyIcons(TopBar& topbar) const;

    Ref<ZQ_FightTargetBarAni> m_FightTargetBarAni;
    Ref<Image> m_ModeIcon, m_TargetIcon, m_ConditionIcon, m_Avatar;
    Ref<Text> m_ModetText, m_TargetText;
    Ref<Node> m_ConditionObject;
};
