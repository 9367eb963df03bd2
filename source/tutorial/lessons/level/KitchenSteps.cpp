/*
 * Does the shared work of the lesson steps: finding what a step points at, passing the player's
 * tap on to the kitchen, and watching for a food to appear. The finders remember the slot or food
 * they found, and Tap later uses it, so they must run first. A target that can't be found stops
 * the step through ErrorStop.
 */
#include "tutorial/lessons/level/KitchenSteps.h"

#include "engine/base/Format.h"
#include "level/view/customers/ZQ_FightOrder.h"

bool ViewStep::PointAtPart(const char* path, float diameter, const char* errorUnlessThere)
{
    if (!TheLevel().FightMono()) return ErrorStop("找不到ZQ_FightMono");
    return PointAt(LevelTargets::InView(path), diameter) || ErrorStop(errorUnlessThere);
}

bool ViewStep::PointAtOrder(int seat, std::string_view part, float diameter)
{
    if (!TheLevel().FightMono()) return ErrorStop("找不到ZQ_FightMono");
    // Seat 2 gives the path "fight_ui/OrderList/Order02".
    const Node* anchor = LevelTargets::InView(Format("fight_ui/OrderList/Order0{0}", seat).c_str());
    if (!anchor) return ErrorStop("找不到引导配置数据orderobj:{0}");
    const auto* order = anchor->GetBelow<ZQ_FightOrder>();
    if (!order) return ErrorStop("找不到引导配置数据order:{0}");
    if (PointAt(order->GetNode().Find(part), diameter)) return true;
    // Names only the last piece of the path: "PatienceBar/heart_icon" gives "heart_icon". Without
    // a slash, rfind gives npos, which plus 1 is 0, so the whole part is named.
    return ErrorStop("找不到引导配置数据" + std::string(part.substr(part.rfind('/') + 1)) + ":{0}");
}

Task<> KitchenStep::OnShow(ZQ_Guide& guide)
{
    // The wait comes before the base shows the step, so that a food on its way has time to arrive.
    if (m_wait > 0) co_await Delay(m_wait);
    co_await ZQ_GuideFight::OnShow(guide);
}

bool KitchenStep::PointAtSlot(int device, float size)
{
    m_Tool = LevelTargets::FindSlot(device);
    if (!m_Tool) return ErrorStop();
    AddTarget(LevelTargets::ViewOf(*m_Tool), size, size);
    return true;
}

bool KitchenStep::PointAtFood(int food)
{
    m_Food = LevelTargets::FindFood(food);
    if (!m_Food) return ErrorStop();
    AddTarget(LevelTargets::ViewOf(*m_Food));
    return true;
}

void KitchenStep::Tap() const
{
    // The slot of a found food goes before `m_Tool`, which counts only when there is no food. A
    // food without a slot is not tapped.
    if (ZQ_DeviceTool* slot = m_Food ? m_Food->Slot() : m_Tool.Get()) slot->OnTouchDown();
}

void WatchStep::OnUpdate(float seconds)
{
    constexpr float FirstLook = 0.1f;
    m_UpdateTick += seconds;
    // Doesn't look during the first 0.1 seconds; after that, each update asks until the food
    // exists.
    if (m_UpdateTick > FirstLook && LevelTargets::IsThere(m_awaited)) Completed = true;
}

// The slot may be null; the drink machine is sped up all the same, if the kitchen has one.
void WatchStep::CookFaster(ZQ_DeviceTool* slot) const
{
    constexpr int DrinkMachine = 3010;
    if (slot) slot->EnableGuideSpeed(3);
    if (ZQ_DeviceTool* drink = LevelTargets::FindSlot(DrinkMachine)) drink->EnableGuideSpeed(10);
}
