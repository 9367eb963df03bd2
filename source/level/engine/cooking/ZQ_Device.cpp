/*
 * Keeps a device's slots and answers for them as a group: which can take a food, which hold one,
 * and which use a tap. Storage and updates walk the slots in the order they were added, while a
 * tap that moves on to other slots follows their display order. A tap goes to its slot first, then
 * possibly to the sibling slots or a linked device, whose slots go through the same steps once
 * more. Updates are passed on to each slot, which keeps its own cooking state.
 */
#include "level/engine/cooking/ZQ_Device.h"

#include "engine/base/Format.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/run/ZQ_FightManager.h"

void ZQ_Device::AddTool(DeviceToolView& view)
{
    // The first list owns the slots, and the second only points to them. Each slot is allocated
    // separately, so these pointers survive when the owning list grows. Slots added with orders 2,
    // 0, 1 are offered taps as 0, 1, 2, and equal orders keep the order in which they were added.
    m_toolsByOrder.push_back(m_ToolList.emplace_back(std::make_unique<ZQ_DeviceTool>(*this, view)).get());
    std::ranges::stable_sort(m_toolsByOrder, {}, &ZQ_DeviceTool::Order);
}

// ---- storage

template <class Predicate>
std::vector<ZQ_DeviceTool*> ZQ_Device::ToolsWhere(Predicate matches) const
{
    std::vector<ZQ_DeviceTool*> tools;
    for (const auto& slot : m_ToolList)
        if (matches(*slot)) tools.push_back(slot.get());
    return tools;
}

std::vector<ZQ_DeviceTool*> ZQ_Device::GetCanStorageFoodToolList(int foodId) const
{
    // An empty slot accepts whatever id it is asked about, so an id below 1, which stands for no
    // food, has to be refused here.
    return ToolsWhere([foodId](const ZQ_DeviceTool& slot) { return foodId > 0 && slot.CanTakeOneMore(foodId); });
}

std::vector<ZQ_DeviceTool*> ZQ_Device::FindIdleStorageTools() const
{
    return ToolsWhere([](const ZQ_DeviceTool& slot) {
        return slot.Status() == ZQ_DeviceTool_Status::Idle && slot.HaveStorage() && !slot.HaveFood();
    });
}

std::vector<ZQ_DeviceTool*> ZQ_Device::FindToolsHaveFood(int foodId) const
{
    return ToolsWhere([foodId](const ZQ_DeviceTool& slot) { return slot.HaveFood(foodId); });
}

std::vector<ZQ_DeviceTool*> ZQ_Device::FindToolsCanProductFood(int foodId) const
{
    const bool createsIt = Cfg && std::ranges::count(Cfg->CreateFoodList, foodId) > 0;
    return ToolsWhere([createsIt](const ZQ_DeviceTool&) { return createsIt; });
}

ZQ_Food* ZQ_Device::GetFoodById(int foodId) const
{
    for (const auto& slot : m_ToolList)
        if (slot->HaveFood(foodId)) return slot->GetFood();
    return nullptr;
}

bool ZQ_Device::CanStorageFood(int foodId) const
{
    return std::ranges::any_of(m_ToolList, [foodId](const auto& slot) {
        // For AnyFood, a slot with food is asked about its own food, so a stack with room counts
        // as space. An empty slot ignores the id.
        return slot->CanTakeOneMore(foodId == AnyFood && slot->GetFood() ? slot->GetFood()->Id() : foodId);
    });
}

ZQ_DeviceTool* ZQ_Device::AddFood(int foodId, int count, FoodArrival how)
{
    for (const auto& slot : m_ToolList)
    {
        slot->ExpectFoodFrom(how.from);
        if (!slot->HaveFood() && slot->HaveStorage())
        {
            // An empty slot takes one unit, and the stacking below then tries to put the rest on
            // the same slot. With a count of 3, one is stored and 2 are offered to the stack; if
            // it can't take more, the next slot gets the 2. A stack that takes even a part ends
            // the loop, which is where surplus units are dropped.
            auto food = std::make_unique<ZQ_Food>(foodId, Id);
            if (!food->Cfg()) return nullptr;
            slot->OnStorageFood(std::move(food));
            if (how.stars && slot->GetFood()->FoodObject())
                TheLevel().FightMono()->PlayEffectOnceAndFollow("eff_star4", slot->GetFood()->FoodObject()->GetNode(),
                                                                1);
            if (--count == 0) return slot.get();
        }
        if (slot->OnStackFood(foodId, count)) return slot.get();
    }
    return nullptr;
}

// ---- taps

bool ZQ_Device::Offer(Tap tap, ZQ_DeviceTool& tool)
{
    if (tool.OnTouchDown(tap.source)) return true;
    const CF9::Helper* scripts = tap.isForwarded ? nullptr : TheLevel().VisualConfig();
    // A link from the scripts comes before the device's own row and works without one. Forwarded
    // taps skip it, so two devices that link to each other can't pass a tap back and forth.
    if (const int linked = scripts ? scripts->GetVisualDeviceTouchLink(Id) : 0; linked > 0)
    {
        ForwardTouch(linked, tool);
        return true;
    }
    if (!Cfg) return false;
    if (Cfg->triesOtherSlots == 1 && OfferToOthers(tool)) return true;
    if (Cfg->forwardsTapsTo < 1) return false;
    // A forwarded tap stops here but still counts as used, so the first slot that gets this far
    // also ends the search in OnTouchDownLink.
    if (!tap.isForwarded) ForwardTouch(Cfg->forwardsTapsTo, tool);
    return true;
}

// A device that a later level unlocks is no error.
void ZQ_Device::ForwardTouch(int deviceId, ZQ_DeviceTool& source) const
{
    const ZQ_FightDataManager* run = TheLevel().FightData();
    if (ZQ_Device* linked = run ? run->GetDeviceById(deviceId) : nullptr)
        linked->OnTouchDownLink(&source);
    else if (!run || run->Config().GetUpgradeUnlockLevel(deviceId) < 1)
        ZQDebug::LogError(Format("设备:{0}关联了:{1}，但是没有找到该设备，请确认配置表！", Id, deviceId));
}

bool ZQ_Device::OnTouchDownLink(ZQ_DeviceTool* source)
{
    return std::ranges::any_of(m_ToolList,
                               [&](const auto& slot) { return Offer({.isForwarded = true, .source = source}, *slot); });
}

bool ZQ_Device::OfferToOthers(const ZQ_DeviceTool& tool) const
{
    return std::ranges::any_of(m_toolsByOrder,
                               [&tool](ZQ_DeviceTool* slot) { return slot != &tool && slot->OnTouchDown(); });
}

// ---- updates

void ZQ_Device::OnUpdate(float seconds)
{
    for (const auto& slot : m_ToolList) slot->OnUpdate(seconds);
}

void ZQ_Device::OnUpdatePause(float seconds)
{
    // Devices that produce by themselves get no pause step; manual ones and those without a row
    // do.
    if (Cfg && Cfg->production != Enum_CF3_m::Manual) return;
    for (const auto& slot : m_ToolList) slot->OnUpdatePause(seconds);
}

void ZQ_Device::RestAllFoodStatus()
{
    for (const auto& slot : m_ToolList) slot->RestFoodStatus();
}

void ZQ_Device::PlayerUpgradeEffect() const
{
    for (const auto& slot : m_ToolList)
        if (slot->ToolObject())
            TheLevel().FightMono()->PlayEffectOnce("eff_star1", slot->ToolObject()->GetNode(), 1.5f);
}
