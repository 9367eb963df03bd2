// What scripts do with a device: its taps, its room for foods, and throwing.

#include "level/engine/run/ZQ_FightManager.h"

// ---- taps

bool ZQ_Device::StartsOnTouch(const CF9& entry) const
{
    const auto [device, level] = entry.Parameters<1, 2>();
    // A level of 0 in the row fits every Lv, while a row with level 2 starts at Lv 2 only. A row
    // without `next` doesn't count as a script here, which leaves the tap to serving.
    return device == Id && (level == 0 || level == Lv) && entry.next > 0;
}

bool ZQ_Device::OnTouchDownVisual(ZQ_DeviceTool& tool, ZQ_DeviceTool* source)
{
    ZQ_FightDataManager* run = TheLevel().FightData();
    if (!run) return false;
    bool hasScript = false; // also one that is switched off uses the tap
    for (CF9* entry : run->Config().VisualConfig()->ListTouch())
    {
        if (!StartsOnTouch(*entry)) continue;
        hasScript = true;
        run->OnStartVisualCook(*entry, tool);
    }
    if (!hasScript) return OnCheckFoodServe(tool);
    tool.Visual_OnTouchOnce(source);
    return true;
}

bool ZQ_Device::IsTouchAll() const
{
    const CF9::Helper* table = TheLevel().VisualConfig();
    return table && table->IsVisualDeviceTouchAll(Id);
}

bool ZQ_Device::OnCheckFoodServe(const ZQ_DeviceTool& tool) const
{
    const auto serves = [](const ZQ_DeviceTool& slot) {
        return slot.GetFood() && TheLevel().OnTriggerFoodServe(*slot.GetFood());
    };
    // The tapped slot goes first. The others are asked only on a touch-all device, and any_of
    // stops at the first that serves, so one tap serves one food at most.
    return serves(tool) ||
           (IsTouchAll() && std::ranges::any_of(m_ToolList, [&](const auto& slot) { return serves(*slot); }));
}

// ---- room

int ZQ_Device::GetFoodMaxStack(int foodId)
{
    const CF9::Helper* table = TheLevel().VisualConfig();
    const ZQ_FightDataManager* run = TheLevel().FightData();
    // Without a table or a run the limit is 0. An empty slot is then no target for a throw, since
    // 0 flying foods aren't fewer than 0.
    return table && run ? table->GetVisualFoodStackSize(foodId, *run) : 0;
}

bool ZQ_Device::VisualCanStorageFood(int foodId) const
{
    return CanStorageFood(foodId) || std::ranges::any_of(m_ToolList, [foodId](const auto& slot) {
               const ZQ_Food* food = slot->UsableFood();
               return food && (foodId == AnyFood || food->Id() == foodId) && food->FoodObject() &&
                      food->FoodObject()->StackCount < GetFoodMaxStack(food->Id());
           });
}

FoodFlyTargetView* ZQ_Device::VisualGetCanStorageFoodFlyTarget(int foodId) const
{
    for (const auto& slot : m_ToolList)
    {
        FoodFlyTargetView* target = slot->ToolObject() ? slot->ToolObject()->FlyTarget() : nullptr;
        if (!target) continue;
        const int flying = target->GetFlyFoodCount(), most = GetFoodMaxStack(foodId);
        if (!slot->GetFood() && flying < most) return target;
        const FoodView* stack = slot->HaveFood(foodId) ? slot->GetFood()->FoodObject() : nullptr;
        // Foods still in the air count as landed, or several throws could overfill a slot. With a
        // limit of 3, 2 units on the slot and 1 flying, 3 < 3 fails. If the stack is stackable up
        // to 5, 3 < 5 holds and the slot is the target.
        if (stack &&
            flying + stack->StackCount < std::max(most, stack->IsStackable() ? slot->GetFood()->GetMaxSize() : 0))
            return target;
    }
    return nullptr;
}

ZQ_DeviceTool* ZQ_Device::VisualGetIdleTool() const
{
    // An idle slot can still hold a withered food, so being idle isn't enough.
    const auto found = std::ranges::find_if(
        m_ToolList, [](const auto& slot) { return slot->Visual_IsIdle() && slot->HaveStorage() && !slot->HaveFood(); });
    return found == m_ToolList.end() ? nullptr : found->get();
}

int ZQ_Device::VisualGetFoodCount(int foodId) const
{
    const std::vector<ZQ_DeviceTool*> slots = FindToolsHaveFood(foodId);
    // A device with one slot gives the units of its stack, others give the number of slots: one
    // stack of 4 counts 4, three slots with 4 each count 3.
    const FoodView* stack = m_ToolList.size() == 1 && !slots.empty() ? slots.front()->GetFood()->FoodObject() : nullptr;
    return stack ? stack->StackCount : static_cast<int>(slots.size());
}

// ---- changes

void ZQ_Device::Visual_ChangeFood(int foodId, int foodCount)
{
    if (foodId < 1 || m_ToolList.empty()) return;
    // Only the first slot is changed. A count of 0 goes to ChangeFood as it is, but adds one food
    // where the slot has no usable one.
    if (ZQ_Food* food = m_ToolList.front()->UsableFood())
        food->ChangeFood(foodId, foodCount);
    else
        AddFood(foodId, std::max(1, foodCount));
}

void ZQ_Device::Visual_ChangeSpecificFood(int oldFoodId, int newFoodId, int newCount)
{
    if (newFoodId < 1) return;
    for (const ZQ_DeviceTool* slot : FindToolsHaveFood(oldFoodId)) slot->GetFood()->ChangeFood(newFoodId, newCount);
}

void ZQ_Device::PlayCookingAnimation(int milliseconds) const
{
    if (!m_ToolList.empty()) m_ToolList.front()->PlayCookingAnimation(milliseconds);
}

bool ZQ_Device::VisualCreateFoodFly(const FoodThrow& flight, int foodId, const ZQ_Device& targetDevice) const
{
    FoodFlyTargetView* target = targetDevice.VisualGetCanStorageFoodFlyTarget(foodId);
    if (!target || !DeviceObj || !target->StartFlight(DeviceObj->GetNode(), flight)) return false;
    // The sound waits until the flight has started. It is that of the look in the air, while
    // `foodId` decided where there is room.
    TheLevel().FightData()->PlayFoodSound(flight.flyFoodId);
    return true;
}
