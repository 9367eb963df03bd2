#include "level/view/customers/ZQ_FightCustomerAnimator.h"

REGISTER_COMPONENT(ZQ_FightCustomerAnimator);

void ZQ_FightCustomerAnimator::Init(int customerId)
{
    m_Cfg = CF0_6::Helper::DataInstance().GetConfigById(customerId);
    m_mood = Mood::Calm;
}

void ZQ_FightCustomerAnimator::EnsureInitialized()
{
    if (std::exchange(m_Started, true)) return;
    const Node* skeleton = GetNode().Child("skeleton");
    skeletonAnimation = skeleton ? skeleton->Get<Figure>() : nullptr;
    if (skeletonAnimation) skeletonAnimation->onEnded = {this, &ZQ_FightCustomerAnimator::HandleEventEnd};
}

void ZQ_FightCustomerAnimator::Loop(Name animation)
{
    if (CanPlay()) skeletonAnimation->SetAnimation(m_Cfg->*animation, true);
}

void ZQ_FightCustomerAnimator::PlayOnce(const std::string& animation, Name loopAfterwards)
{
    skeletonAnimation->SetAnimation(animation, false);
    skeletonAnimation->AddAnimation(m_Cfg->*loopAfterwards, true);
}

void ZQ_FightCustomerAnimator::HandleEventEnd(const std::string& animation)
{
    if (!m_Cfg) return;
    if (animation == m_Cfg->p32) std::exchange(m_LeaveHappyCallback, {})();
    if (animation == m_Cfg->p41) std::exchange(m_LeaveAngryCallback, {})();
    if (animation == m_IdleRandomAni) std::exchange(m_IdleRandomCallback, {})();
}

// ---- waiting

void ZQ_FightCustomerAnimator::IdleRandom(Action<> completed)
{
    if (std::exchange(m_mood, Mood::Calm) == Mood::Angry) return Idle();
    if (!CanPlay()) return;
    const std::string animation = m_Cfg->RandomIdle();
    PlayOnce(animation, &CF0_6::p11); // first, for it may end the previous random idle
    m_IdleRandomAni = animation;
    m_IdleRandomCallback = std::move(completed);
}

void ZQ_FightCustomerAnimator::TriggerHappy(Mood afterwards)
{
    m_mood = afterwards;
    if (CanPlay()) PlayOnce(m_Cfg->p31, afterwards == Mood::Angry ? &CF0_6::p22 : &CF0_6::p11);
}

void ZQ_FightCustomerAnimator::UpdateAngry()
{
    if (std::exchange(m_mood, Mood::Angry) != Mood::Angry && CanPlay()) PlayOnce(m_Cfg->p21, &CF0_6::p22);
}

void ZQ_FightCustomerAnimator::UpdateAngryInit()
{
    EnsureInitialized();
    if (std::exchange(m_mood, Mood::Angry) != Mood::Angry) Loop(&CF0_6::p22);
}

// ---- leaving

void ZQ_FightCustomerAnimator::LeaveHappy(Action<> leaveCallback)
{
    if (!CanPlay()) return;
    PlayOnce(m_Cfg->p32, &CF0_6::p2);
    m_LeaveHappyCallback = std::move(leaveCallback);
}

void ZQ_FightCustomerAnimator::LeaveAngry(Action<> leaveCallback)
{
    if (!CanPlay()) return;
    PlayOnce(m_Cfg->p41, &CF0_6::p3);
    m_LeaveAngryCallback = std::move(leaveCallback);
}

void ZQ_FightCustomerAnimator::Resume()
{
    if (CanPlay()) skeletonAnimation->SetTimeScale(1);
}

void ZQ_FightCustomerAnimator::SetDirection(float x)
{
    const Vec2 scale = GetNode().Scale();
    if (scale.x != x) GetNode().SetScale(Vec2{x, scale.y});
}
