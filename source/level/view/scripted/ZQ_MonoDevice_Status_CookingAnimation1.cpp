/*
 * Moves the cook through a queue of slots with a small state machine. AddTargetTool fills the
 * queue; from Init the cook walks to the first slot, works, goes on to further slots while there
 * are any, and then walks home and is back in Init. Enter starts each of these stages except the
 * return to Init, and MoveOn chooses between the next slot and home.
 */
#include "level/view/scripted/ZQ_MonoDevice_Status_CookingAnimation1.h"

#include "engine/animation/Animator.h"
#include "engine/time/Clock.h"
#include "level/engine/cooking/ZQ_DeviceTool.h"
#include "level/view/kitchen/ZQ_MonoDeviceTool.h"

using TravellingCook = ZQ_MonoDevice_Status_CookingAnimation1;

void TravellingCook::Describe(Description<TravellingCook>& is)
{
    is.Field("start", &TravellingCook::m_AniStart);
    is.Field("work", &TravellingCook::m_AniStartLoop);
    is.Field("move-on", &TravellingCook::m_AniStart2);
    is.Field("end", &TravellingCook::m_AniEnd);
}
REGISTER_COMPONENT(ZQ_MonoDevice_Status_CookingAnimation1);
REGISTER_COMPONENT(ZQ_MonoDevice_Status_CookingAnimation1Target);

void TravellingCook::AddTargetTool(ZQ_MonoDeviceTool& slotView)
{
    if (std::count(m_DeviceToolList.begin(), m_DeviceToolList.end(), &slotView) == 0)
        m_DeviceToolList.emplace_back(&slotView);
}

void TravellingCook::Update()
{
    switch (m_Status)
    {
    case Status::Init:
        if (TakeNextTarget()) Enter(Status::MoveToTarget, m_AniStart);
        return;
    case Status::MoveToTarget: return UpdateMoveToTarget(m_MoveToTargetSpeed);
    case Status::MoveToNextTarget: return UpdateMoveToTarget(m_MoveToNextTargetSpeed);
    case Status::Cooking: return UpdateCooking();
    case Status::End: return UpdateEnd();
    }
}

void TravellingCook::Enter(Status status, const std::string& animation)
{
    m_Status = status;
    // Each stage starts from wherever the figure is now, so a move that is broken off continues
    // without a jump.
    m_from = GetNode().Position();
    m_tick = 0;
    if (Animator* animator = GetNode().Get<Animator>(); animator && !animation.empty()) animator->Play(animation, 0);
}

bool TravellingCook::TakeNextTarget()
{
    // Slots that vanished while queued are removed first, so the front of the queue is a live one.
    std::erase(m_DeviceToolList, nullptr);
    if (m_DeviceToolList.empty()) return false;
    m_TargetTool = m_DeviceToolList.front();
    m_DeviceToolList.pop_front();
    // The marker in the slot's look gives the exact spot; without one, the cook goes to the slot's
    // own node.
    const auto* marker = m_TargetTool->GetNode().GetBelow<ZQ_MonoDevice_Status_CookingAnimation1Target>();
    m_TargetTransform = marker ? &marker->GetNode() : &m_TargetTool->GetNode();
    return true;
}

void TravellingCook::MoveOn()
{
    if (TakeNextTarget())
        Enter(Status::MoveToNextTarget, m_AniStart2);
    else
        Enter(Status::End, m_AniEnd);
}

void TravellingCook::UpdateMoveToTarget(float speed)
{
    // The target can disappear during the walk; the cook then turns to the next slot or goes home.
    if (!m_TargetTransform) return MoveOn();
    if (MoveTowards(*m_TargetTransform, speed)) Enter(Status::Cooking, m_AniStartLoop);
}

void TravellingCook::UpdateCooking()
{
    constexpr float SecondsWhileOthersWait = 0.75f;
    const ZQ_DeviceTool* slot = m_TargetTool ? m_TargetTool->Slot() : nullptr;
    if (!slot) return MoveOn();
    m_tick += Clock::Delta();
    // With an empty queue the cook stays until the slot leaves Cooking1. If others wait, 0.75
    // seconds are enough, even if the food is not done: when a slot is queued after 2 seconds of
    // work, the cook leaves in the next update.
    if (m_DeviceToolList.empty() ? slot->Status() != ZQ_DeviceTool_Status::Cooking1 : m_tick > SecondsWhileOthersWait)
        MoveOn();
}

void TravellingCook::UpdateEnd()
{
    if (!MoveTowards(*GetNode().Parent(), m_EndSpeed)) return;
    // Slots queued on the way home have waited until now; Init takes up the first of them in a
    // later update.
    m_Status = Status::Init;
    GetNode().SetLocalPosition({});
}

// The depth arrives at half time, so that the figure is in front of its destination before it gets there.
bool TravellingCook::MoveTowards(const Node& destination, float speed)
{
    // The speed counts whole ways, not distance: at 1.5 a move takes about 0.67 seconds however
    // long it is.
    m_tick += speed * Clock::Delta();
    // The destination is read anew in each frame, so the figure also reaches one that moves.
    const Vec3 to = destination.Position();
    GetNode().SetPosition(
        {Lerp(m_from.xy(), to.xy(), Clamp01(m_tick)), std::lerp(m_from.z, to.z, Clamp01(2 * m_tick))});
    return m_tick > 1;
}
