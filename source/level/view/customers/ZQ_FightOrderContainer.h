#pragma once

#include "engine/animation/Animator.h"
#include "engine/ui/Text.h"
#include "level/view/customers/ZQ_MonoUIFood.h"
#include "ui/binding/Binder.h"

// A slot of an order bubble: one dish icon, the tick that it gets when it is served, and a question mark that may hide it.
class ZQ_FightOrderContainer final : public Component, public ZQUIObject
{
public:
    void Bind(Binder& b) override;
    void Init();

    Ref<Node> Container; // the parent of the dish icon
    Ref<ZQ_MonoUIFood> m_UIFood;

    void OnTriggerGetFoodSync(); // the dish has arrived: it is ticked off, and makes way for the others
    void ShowPrice(int coins);

    // Only a dish that is still wanted can be hidden, or get the question mark.
    bool CanShowQuestion() const { return m_UIFood && m_UIFood->ServeFlag == ZQ_MonoUIFood_ServeFlag::WaitServe; }
    void ShowQuestion(bool show);
    void ShowFood(bool show);

private:
    Ref<Animator> m_Animator, TickIconAnimator;
    Ref<Text> m_TextPrice;
    Ref<Node> m_question;
};
