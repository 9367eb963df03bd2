#pragma once

#include "level/engine/customers/ZQ_CustomerViews.h"
#include "level/view/customers/ZQ_FightCustomerAnimator.h"

// A customer's figure. It holds no game state: it glides after the position that the rules compute, and plays the animations
// that they ask for.
class ZQ_MonoCustomer final : public CustomerFigure
{
public:
    int CustomerId = 0;

    void Bind(ZQ_Customer& customer) { m_Customer = &customer; }
    void Init(int id);
    void Init(ZQ_Customer& customer) override;
    void Play(Act act, Action<> completed) override;
    void OnResume() override;

    // Positions are local; the speed is the customer's own, in world units a second.
    void StartSmooth(float moveSpeed);
    void SetLogicPosition(Vec3 position) { m_LogicPosition = position; }
    void StopSmooth(Vec3 finalPosition);

    void LateUpdate() override;

private:
    void Follow(const ZQ_Customer& customer);
    void Glide();

    Ref<ZQ_Customer> m_Customer;
    Ref<ZQ_FightCustomerAnimator> m_Animator;

    bool m_IsMoving = false;
    Vec3 m_LogicPosition;
    float m_MoveSpeed = 0;
};
