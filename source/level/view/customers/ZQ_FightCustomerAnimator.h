#pragma once

#include "engine/animation/Figure.h"
#include "level/engine/customers/ZQ_Customer.h"
#include "level/engine/tables/CF0_6.h"

// Moves a guest's figure, the child "skeleton", by the movements that the guest's row names.
class ZQ_FightCustomerAnimator final : public Component
{
public:
    void Init(const ZQ_Customer& customer);
    void Play(CustomerFigure::Act act, Action<> completed);

private:
    void Begin(CustomerFigure::Act act);
    void PlayOnce(const std::string& movement, const std::string& then);
    void OnEnded(const std::string& movement);

    Ref<const ZQ_Customer> m_customer;
    Ref<Figure> m_skeleton;
    const CF0_6* m_Cfg = nullptr;
    bool m_isLeaving = false;

    std::string m_movement; // at whose end this is called
    Action<> m_completed;
};
