#include "tutorial/lessons/level/KitchenSteps.h"

Task<> KitchenStep::OnShow(ZQ_Guide& guide)
{
    if (m_wait > 0) co_await Delay(m_wait);
    co_await ZQ_GuideFight::OnShow(guide);
}

bool KitchenStep::PointAtSlot(int device, float size)
{
    m_Tool = LevelTargets::FindSlot(device);
    if (m_Tool) AddTarget(LevelTargets::ViewOf(*m_Tool), size, size);
    return m_Tool;
}

bool KitchenStep::PointAtFood(int food)
{
    m_Food = LevelTargets::FindFood(food);
    if (m_Food) AddTarget(LevelTargets::ViewOf(*m_Food));
    return m_Food;
}

void KitchenStep::Tap() const
{
    if (ZQ_DeviceTool* slot = m_Food ? m_Food->Slot() : m_Tool.Get()) slot->OnTouchDown();
}

void WatchStep::OnUpdate(float seconds)
{
    constexpr float FirstLook = 0.1f;
    m_UpdateTick += seconds;
    if (m_UpdateTick > FirstLook && LevelTargets::IsThere(m_awaited)) Completed = true;
}

void WatchStep::CookFaster(ZQ_DeviceTool* slot) const
{
    constexpr int DrinkMachine = 3010;
    if (slot) slot->EnableGuideSpeed(3);
    if (ZQ_DeviceTool* drink = LevelTargets::FindSlot(DrinkMachine)) drink->EnableGuideSpeed(10);
}
