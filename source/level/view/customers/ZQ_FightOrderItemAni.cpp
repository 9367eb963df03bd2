/*
 * Steers a copy of a dish or prop towards the icon of the dish it serves, and on landing runs the
 * triggers that its launcher has set. The hat skips the posing, so for it the flight is just a
 * delay.
 */
#include "level/view/customers/ZQ_FightOrderItemAni.h"

void ZQ_FightOrderItemAni::SetTarget(int foodId, ZQ_MonoUIFood& foodui)
{
    constexpr float Speed = 5;
    m_FoodId = foodId;
    m_dish = &foodui;
    Launch(foodui.GetNode(), {}, {}, Speed);
}

void ZQ_FightOrderItemAni::SetNowItemType(Enum_CD0_GConfig_data prop)
{
    constexpr float HatSpeed = 1.5f;
    item = prop;
    if (IsHat()) m_Speed = HatSpeed;
}

void ZQ_FightOrderItemAni::Track(const Node& target)
{
    m_path[1] = m_path[2] = m_path[3] = target.Position().xy();
    m_scales[1] = m_scales[2] = m_scales[3] = target.WorldScale();
}

void ZQ_FightOrderItemAni::Pose(float progress)
{
    if (!IsHat()) FightFlight::Pose(progress);
}

void ZQ_FightOrderItemAni::OnArrived()
{
    // Off for props, whose own trigger ticks the dish off.
    if (m_triggers.autoTriggerFood) m_dish->OnTriggerGetFood();
    m_triggers.onCheckMoreFoodPatience(m_HasMoreFood);
    m_triggers.trigger(m_FoodId, m_triggers.targetObj);
}
