/*
 * Shows a slot's progress with one bar at a time, created when an update first needs it. Each kind
 * of update names a type and a template, and a change of type replaces the bar, while hiding only
 * switches it off until the next update. Without an anchor, no bar appears.
 */
#include "level/engine/cooking/ZQ_DeviceToolProgressbar.h"

#include "engine/animation/Animator.h"
#include "engine/scene/Node.h"
#include "level/engine/run/ZQ_FightManager.h"

void ZQ_DeviceToolProgressbar::Hide()
{
    if (m_MonoProgressbar) m_MonoProgressbar->GetNode().SetActive(false);
}

void ZQ_DeviceToolProgressbar::OnUpdateCooking1(float percent)
{
    const bool isWater = m_CookingProgressbar.type == Type::Water;
    Update(Type::Cooking, isWater ? "ProgressBar_Water" : "ProgressBar_Normal", percent);
}

void ZQ_DeviceToolProgressbar::OnUpdateCooking2(float percent)
{
    const Type type = m_CookingProgressbar.type;
    // Only these two anchor types show a burn timer; on any other, the food burns without a bar.
    if (type == Type::Normal) Update(type, "ProgressBar_TimeOut", percent);
    if (type == Type::Ice) Update(type, "ProgressBar_TimeOutIce", percent);
}

void ZQ_DeviceToolProgressbar::UpdateProgressBarCooking2SuperCook()
{
    Update(Type::UsingItem, "ProgressBar_UseItem", 0);
}

void ZQ_DeviceToolProgressbar::OnUpdateCookingDuration(float percent)
{
    // An existing bar keeps its type, so it is reused and not replaced, whatever its template.
    Update(m_MonoProgressbar ? m_type : Type::DurationWater, "ProgressBar_WaterDuration", percent);
}

void ZQ_DeviceToolProgressbar::OnChangeCookingDuration()
{
    if (m_MonoProgressbar) m_MonoProgressbar->GetNode().Destroy();
}

void ZQ_DeviceToolProgressbar::ResetDurationAnimation()
{
    if (!m_MonoProgressbar) return;
    for (Animator* animator : m_MonoProgressbar->GetNode().AllBelow<Animator>(Node::Which::All))
        if (const std::string state = animator->CurrentState().name; !state.empty()) animator->Play(state, 0);
}

// A press enlarges the slot, and with it the anchor's distance. A bar that appears then mustn't stay there.
static Vec2 RestingPlace(const Node& anchor)
{
    const Node& pressed = *anchor.Parent();
    // Adding the local positions leaves out the pressed node's scale. With that node at height 10,
    // the anchor 50 above it and a scale of 1.2, the bar goes to 60, not 70. The anchor needs a
    // parent and a grandparent.
    return pressed.Parent()->ToWorld().Apply(pressed.LocalPosition().xy() + anchor.LocalPosition().xy());
}

void ZQ_DeviceToolProgressbar::Update(Type type, std::string_view templateName, float percent)
{
    if (!m_CookingProgressbar.node) return;
    // After this the reference has to read as empty, so that the next test creates the new bar in
    // the same call.
    if (m_MonoProgressbar && m_type != type) m_MonoProgressbar->GetNode().Destroy();
    if (!m_MonoProgressbar)
    {
        m_MonoProgressbar = TheLevel().FightMono()->CreateProgressbar(templateName);
        if (!m_MonoProgressbar) return;
        m_MonoProgressbar->GetNode().SetName(type == Type::UsingItem       ? "PUseItem"
                                             : type == Type::DurationWater ? "PDuration"
                                                                           : "PNormal");
        m_type = type;
    }
    Node& node = m_MonoProgressbar->GetNode();
    node.SetPosition(RestingPlace(*m_CookingProgressbar.node)); // the kitchen moves in a window that changes its shape
    node.SetActive(true);
    m_MonoProgressbar->OnUpdate(percent);
}
