#pragma once

#include "engine/animation/Animator.h"
#include "engine/ui/Text.h"
#include "level/engine/customers/ZQ_CustomerViews.h"
#include "ui/binding/Binder.h"
#include "ui/widgets/ZQProgressBarImage.h"

class ZQ_FightDataManager;
class ZQ_FightTopActBar;

// The bar at the top of a level: the seconds or customers left, the lose condition, the progress towards the goal, and the
// combo meter, which counts dishes that are served in quick succession.
class ZQ_FightTopTargetBar final : public LevelTargetBar, public ZQUIObject
{
public:
    void Bind(Binder& b) override;

    void Init();
    void InitUI(); // leaves the mode, the goal and the condition hidden
    void SetCloseTargetObj(Node* closeTarget) { m_CloseTarget = closeTarget; }
    void SetFlyContainer(Node* container) { m_flyContainer = container; }

    // The goal panel reveals each element when its icon has landed here.
    enum class Element { Mode, Target, Condition };
    Image& IconOf(Element element) const;
    void Reveal(Element element);

    void OnUpdateUI(); // refreshes the counters
    void OnUpdateIcon() override;
    void AddFlyTarget(const Node* from, Action<> landed) override;
    static void OnUpdateIconAnimation(Node& ani);

    ZQ_FightTopActBar& TopActBar() const; // the events' counters
    void CountPlate() override;

    // ---- combo

    int AddCombo() override;
    void OnUpdateCombo();
    float CurrentClickTickMax() const; // seconds within which the next dish continues a combo
    float CurrentClickTickMaxAdd = 0;  // extends that window for this run

    void EnableComboFreeze(); // doubles the window for a while
    bool ComboFreeze() const { return ComboFreezeDuration > 0; }
    Task<> OnAnimationOut(); // fades the frost icon
    Node& ComboParent() const { return *m_ComboParent; }
    Node& TimebgTransform() const { return *m_TimebgTransform; }

    void Update() override;

private:
    void ShowMode(const ZQ_FightDataManager& run);
    void ShowTarget();
    void ShowReached() const;
    float ComboWindow() const;
    void ShowCombo();

    Ref<Image> m_ModeIcon, m_ConditionIcon, m_TargetIcon, m_TargetPriceIcon, m_TargetPriceIcon1;
    Ref<Text> m_ModeText, m_TargetText, m_price_text;
    Ref<Node> m_conditionPill, m_TargetIconAni, m_price, m_price_2, m_DebugText, m_DebugTextMode;
    Ref<ZQProgressBarImage> m_TargetBarRect;
    Ref<Animator> m_mode, m_reached;
    Ref<ZQ_FightTopActBar> m_TopActBar;
    Ref<Node> m_CloseTarget, m_flyContainer;
    int m_ModeValue = 0, m_TargetValue = 0; // as last shown
    bool m_ShowCookingClose = false;

    Ref<Node> m_ComboParent, m_TimebgTransform;
    Ref<Image> m_ComboBar, m_ComboIcon;
    Ref<Animator> m_frozenAnimator;
    int m_CurrentClickCount = 0;
    float m_CurrentClickTick = 0, ComboFreezeDuration = 0; // seconds left
};
