#include "level/view/customers/ZQ_MonoCustomer.h"

#include "engine/scene/ComponentClass.h"
#include "level/engine/customers/ZQ_Customer.h"
#include "level/view/customers/ZQ_FightCustomerAnimator.h"

REGISTER_COMPONENT(ZQ_MonoCustomer);

void ZQ_MonoCustomer::Init(ZQ_Customer& customer)
{
    m_Customer = &customer;
    m_Animator = &GetNode().GetOrAdd<ZQ_FightCustomerAnimator>();
    m_Animator->Init(customer);
    LateUpdate();
}

void ZQ_MonoCustomer::Play(Act act, Action<> completed)
{
    if (m_Animator) m_Animator->Play(act, std::move(completed));
}

void ZQ_MonoCustomer::LateUpdate()
{
    if (!m_Customer) return;
    GetNode().SetLocalPosition(m_Customer->Position());
    GetNode().SetScale(Vec2{static_cast<float>(m_Customer->Direction()), 1});
}
