#pragma once

#include "engine/animation/Animator.h"
#include "engine/ui/Text.h"
#include "level/engine/customers/ZQ_CustomerViews.h"
#include "ui/binding/Binder.h"
#include "ui/widgets/ZQProgressBarImage.h"

// The bar at the top of a level: how many guests are still to come, or seconds; how near the goal is; and how many dishes
// were served one right after the other.
class ZQ_FightTopTargetBar final : public LevelTargetBar, public ZQUIObject
{
public:
    void Bind(Binder& b) override;

    // What the level is about. Its signs aren't seen before they have flown here from the goal panel.
    enum class Sign { Mode, Target, Condition };
    Image* IconOf(Sign sign) const;
    void Reveal(Sign sign);

    void AddFlyTarget(const Node* from, Action<> landed) override;
    void OnUpdateIcon(); // a booster may double what guests pay from now on

    int AddCombo() override;
    void EnableComboFreeze();         // for some seconds, the next dish may take its time
    float CurrentClickTickMaxAdd = 0; // seconds more that it always may

    void Started() override;
    void Update() override;

private:
    void InitUI();
    void OnUpdateUI();
    void ShowTarget();
    void OnUpdateCombo();
    float ComboWindow() const;
    Task<> OnAnimationOut();

    Ref<Image> m_ModeIcon, m_ConditionIcon, m_TargetIcon, m_TargetPriceIcon;
    Ref<Text> m_ModeText, m_TargetText, m_price_text;
    Ref<Node> m_TargetIconAni, m_price, m_price_2, m_CloseTarget, m_FlyAniContainer;
    Ref<ZQProgressBarImage> m_TargetBar;
    int m_ModeValue = 0, m_TargetValue = 0; // shown now

    Ref<Image> m_ComboBar, m_ComboIcon;
    Ref<Text> m_ComboText;
    Ref<Animator> m_frozenAnimator;
    int m_CurrentClickCount = 0;
    float m_CurrentClickTick = 0, ComboFreezeDuration = 0; // seconds left
};
