#pragma once

#include "level/view/customers/ZQ_FightOrder.h"

// The detective's bubble, a memory game: it shows the dishes briefly, hides them behind question marks, and then reveals one
// at a time. A tap shows them all for a moment. The complete order sends frost to the combo meter, which freezes it.
class ZQ_FightOrder_903 final : public ZQ_FightOrder
{
public:
    static constexpr float SHOW_ALL_TIME = 1.5f, HIDE_ALL_TIME = 1, SHOW_SINGLE_TIME = 1, TOUCH_ALL_TIME = 1;
    static constexpr float FINGER_SHOW_TIME = 2;

    void Bind(Binder& b) override;
    void OnUpdate(float deltaTime, float patience, float patienceMax) override;
    void OnOrderCompleted(float patience, float patienceMax) override;

private:
    enum class Phase { ShowingAll, AllHidden, Revealing, Tapped };

    void OnShowCompleted() override;
    void OnBtn_touchevent();
    void Enter(Phase phase);
    void RevealNext();
    void ShowFinger(bool show);

    void ShowAllFood();
    void HideAllFood();
    void ShowFood(int showIndex);
    void HideCurrentFood();
    void PlayFrozenEffect() const;

    Ref<Node> m_GuideFinger, m_EffectFrozen;
    Phase m_ShowState = Phase::ShowingAll;
    float m_TimeUpdate = 0, m_TimeFingerUpdate = 0; // seconds in this phase, and since the finger came or went
    int m_CurrentShowIndex = 0;                     // the slot at which the search for the next dish begins
    Ref<ZQ_FightOrderContainer> m_CurrentContainer; // the one that is revealed
};
