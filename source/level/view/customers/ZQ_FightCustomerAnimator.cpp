#include "level/view/customers/ZQ_FightCustomerAnimator.h"

#include "framework/scene/ZQGameObjectExtensions.h"

REGISTER_COMPONENT(ZQ_FightCustomerAnimator);

void ZQ_FightCustomerAnimator::Init(const ZQ_Customer& customer)
{
    m_customer = &customer;
    m_Cfg = CF0_6::Helper::DataInstance().GetConfigById(customer.Id());
    m_skeleton = ZQGameObjectExtensions::FindComponentByPathInChild<Figure>(GetNode(), "skeleton");
    if (m_skeleton) m_skeleton->onEnded = {this, &ZQ_FightCustomerAnimator::OnEnded};
}

void ZQ_FightCustomerAnimator::Play(CustomerFigure::Act act, Action<> completed)
{
    if (!m_Cfg || !m_skeleton) return;
    const Action<> interrupted = std::exchange(m_completed, {});
    Begin(act);
    m_completed = std::move(completed);
    interrupted();
}

void ZQ_FightCustomerAnimator::Begin(CustomerFigure::Act act)
{
    using Act = CustomerFigure::Act;
    switch (act)
    {
    case Act::Walk:
        // Who has said goodbye goes on as happily, or angrily.
        if (!m_isLeaving) m_skeleton->SetAnimation(m_Cfg->p1, true);
        return;
    case Act::Idle: return m_skeleton->SetAnimation(m_Cfg->p11, true);
    case Act::IdleRandom: return PlayOnce(m_Cfg->RandomIdle(), m_Cfg->p11);
    case Act::Happy: return PlayOnce(m_Cfg->p31, m_customer && m_customer->IsAngry() ? m_Cfg->p22 : m_Cfg->p11);
    case Act::Angry: return PlayOnce(m_Cfg->p21, m_Cfg->p22);
    case Act::LeaveHappy: m_isLeaving = true; return PlayOnce(m_Cfg->p32, m_Cfg->p2);
    case Act::LeaveAngry: m_isLeaving = true; return PlayOnce(m_Cfg->p41, m_Cfg->p3);
    }
}

void ZQ_FightCustomerAnimator::PlayOnce(const std::string& movement, const std::string& then)
{
    m_skeleton->SetAnimation(movement, false);
    m_skeleton->AddAnimation(then, true);
    m_movement = movement;
}

void ZQ_FightCustomerAnimator::OnEnded(const std::string& movement)
{
    if (movement == m_movement) std::exchange(m_completed, {})();
}
