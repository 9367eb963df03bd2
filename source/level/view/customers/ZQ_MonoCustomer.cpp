/*
 * Moves and animates a customer's figure. LateUpdate reads the customer's direction, movement and
 * position, then glides the node towards that position; requests for animations arrive separately
 * through Play. The animator is optional: without it the figure still moves.
 */
#include "level/view/customers/ZQ_MonoCustomer.h"

#include "engine/time/Clock.h"
#include "level/engine/customers/ZQ_Customer.h"

REGISTER_COMPONENT(ZQ_MonoCustomer);

void ZQ_MonoCustomer::Init(int id)
{
    CustomerId = id;
    m_Animator = GetNode().Get<ZQ_FightCustomerAnimator>();
    if (!m_Animator) return;
    m_Animator->Init(id);
    m_Animator->EnsureInitialized();
    m_Animator->Walk();
}

void ZQ_MonoCustomer::Init(ZQ_Customer& customer)
{
    Bind(customer);
    Init(customer.Id());
    StopSmooth(customer.Position());
    Follow(customer);
}

void ZQ_MonoCustomer::Play(Act act, Action<> completed)
{
    // Without an animator `completed` isn't called; with one, just IdleRandom and the two leaving
    // acts pass it on.
    if (!m_Animator) return;
    switch (act)
    {
    case Act::Walk: return m_Animator->Walk();
    case Act::Idle: return m_Animator->Idle();
    case Act::IdleRandom: return m_Animator->IdleRandom(std::move(completed));
    case Act::Happy: return m_Animator->TriggerHappy();
    case Act::Angry: return m_Animator->UpdateAngry();
    case Act::LeaveHappy: return m_Animator->LeaveHappy(std::move(completed));
    case Act::LeaveAngry: return m_Animator->LeaveAngry(std::move(completed));
    }
}

void ZQ_MonoCustomer::OnResume()
{
    if (m_Animator) m_Animator->OnResume();
}

// ---- walking

void ZQ_MonoCustomer::StartSmooth(float moveSpeed)
{
    m_IsMoving = true;
    m_MoveSpeed = moveSpeed;
    // The target begins where the figure stands, so nothing moves before SetLogicPosition gives a
    // new one.
    m_LogicPosition = GetNode().LocalPosition();
}

void ZQ_MonoCustomer::StopSmooth(Vec3 finalPosition)
{
    m_IsMoving = false;
    GetNode().SetLocalPosition(finalPosition);
}

void ZQ_MonoCustomer::LateUpdate()
{
    if (m_Customer) Follow(*m_Customer);
    if (m_IsMoving) Glide();
}

void ZQ_MonoCustomer::Follow(const ZQ_Customer& customer)
{
    if (m_Animator) m_Animator->SetDirection(static_cast<float>(customer.Direction()));
    if (!customer.IsMoving()) return StopSmooth(customer.Position());
    // The speed is taken once, when a walk begins, and kept until the customer stops.
    if (!m_IsMoving) StartSmooth(customer.MoveSpeed());
    SetLogicPosition(customer.Position());
}

// Faster than the customer walks, so the figure catches up within a few frames, and never overshoots.
void ZQ_MonoCustomer::Glide()
{
    constexpr float SnapDistance = 0.01f, FarDistance = 0.3f;
    constexpr float NearFactor = 2.5f, FarFactor = 5;
    const Vec2 from = GetNode().LocalPosition().xy(), way = m_LogicPosition.xy() - from;
    const float distance = std::hypot(way.x, way.y);
    // At speed 1 and a frame of 0.02 s, a gap of 0.5 shrinks by 0.1, and one of 0.2 by 0.05.
    const float step = (distance > FarDistance ? FarFactor : NearFactor) * m_MoveSpeed * Clock::Delta();
    // The snap also keeps a zero distance out of the division below. Depth isn't glided, but taken
    // over at once.
    const bool arrives = distance < SnapDistance || distance <= step;
    GetNode().SetLocalPosition(arrives ? m_LogicPosition : Vec3{from + way * (step / distance), m_LogicPosition.z});
}
