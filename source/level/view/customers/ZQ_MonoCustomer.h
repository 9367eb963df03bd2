#pragma once

#include "level/engine/customers/ZQ_CustomerViews.h"

// A guest as the player sees it: it stands where its guest is, looks where that one goes, and moves with what it feels.
class ZQ_MonoCustomer final : public CustomerFigure
{
public:
    void Init(ZQ_Customer& customer) override;
    void Play(Act act, Action<> completed) override;
    void LateUpdate() override;

private:
    Ref<ZQ_Customer> m_Customer;
    Ref<class ZQ_FightCustomerAnimator> m_Animator;
};
