#include "level/engine/scripted/ZQ_VisualAction.h"

#include "level/engine/run/ZQ_FightDataManager.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

#include <climits>

using enum Enum_CF9_op;

namespace
{
using Outcome = ZQ_VisualAction::Outcome;
constexpr Outcome EndOfChain{}, Waiting{.waits = true};

void PlayPlacingSound() { ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::TapCookFood); }

void PutNewFood(ZQ_DeviceTool& slot, int foodId)
{
    PlayPlacingSound();
    slot.OnStorageFood(std::make_unique<ZQ_Food>(foodId, slot.DeviceId()));
}

std::vector<ZQ_DeviceTool*> HighestOrderFirst(const ZQ_Device& device)
{
    std::vector<ZQ_DeviceTool*> slots = device.ToolsByOrder();
    std::ranges::stable_sort(slots, std::greater{}, &ZQ_DeviceTool::Order);
    return slots;
}

// `count` is both the units that each food loses, and the number of foods.
void TakeUnits(std::span<ZQ_DeviceTool* const> slots, int foodId, int count)
{
    int left = count;
    for (const ZQ_DeviceTool* slot : slots)
        if (ZQ_Food* food = slot->UsableFood(); food && (foodId == ZQ_Device::AnyFood || food->Id() == foodId))
            if (left-- > 0) food->Visual_MinusCount(count);
}

void UseUpOldest(const ZQ_Device& device, int foodId, int count)
{
    std::vector<ZQ_DeviceTool*> slots = device.FindToolsHaveFood(foodId);
    std::ranges::stable_sort(slots, std::greater{},
                             [](const ZQ_DeviceTool* slot) { return slot->GetFood()->CookingTime(); });
    for (const ZQ_DeviceTool* slot : slots)
        if (count-- > 0) slot->GetFood()->TriggerDestory();
}

void MarkOneFood(const ZQ_Device& device, const CF9& row)
{
    for (const ZQ_DeviceTool* slot : HighestOrderFirst(device))
        if (ZQ_Food* food = slot->UsableFood(); food && (row.p2 < 1 || food->Id() == row.p2))
            return food->SetUserData(row.p3, row.p4);
}
} // namespace

std::optional<Outcome> ZQ_VisualAction::DoAction()
{
    const CF9& row = *m_cfg;
    switch (row.op)
    {
    case A501_ToolCookFoodP1_MsP2: return CookHere({row.p1, row.p2});
    case A513_ToolCookFoodP1_MsP2_CookedFoodP3: return CookHere({row.p1, row.p2, row.p3});
    case A502_DeviceP1_CookFoodP2_MsP3_CookedFoodP4: return CookOnIdleSlot();
    case A561_DeviceP1_ForceCookFoodP2_MsP3_CookedP4:
        return ForceCook(m_run->FindDeviceTool(row.p1), {row.p2, row.p3, row.p4});
    case A562_CurrentDeviceForceCookFoodP1_MsP2_CookedP3:
        return row.p2 > 0 ? ForceCook(m_slot, {row.p1, row.p2, row.p3}) : EndOfChain;
    case A552_DeviceP1_ReplaceByPriorityFoodP2_CookP3_MsP4_CookedP5_OkP6_FailP7:
        return ReplaceAndCook(1, SucceedAndGoOn(row.p6), row.p7);
    case A553_DeviceP1_ReplaceByPriorityFoodP2_CookP3_MsP4_CookedP5_TimesP6_OkP7_FailP8:
        return ReplaceAndCook(row.p6, SucceedAndGoOn(row.p7), row.p8);
    case A554_DeviceP1_ReplaceByPriorityFoodP2_CookP3_MsP4_CookedP5_OrAddP6_OkP7_FailP8:
        return ReplaceAndCook(1, Succeed(row.p7), row.p8, row.p6);
    case A503_ClearToolFood: return ClearSlot();
    case A571_DeviceP1_ThrowFoodP2_FlyLookP3_ToDeviceP4_FlyMsP5: return Throw();
    case A509_DeviceP1_AddFoodP2_TimesP3: return AddFood();
    case A512_DeviceP1_ReplaceOneFoodP2_WithP3_StackP4_OkP5_FailP6: return ReplaceOneFood();
    case A550_DeviceP1_MergeByPriorityWithFoodP2_ElseAddFoodP3:
    case A551_DeviceP1_MergeByPriorityWithFoodP2_OrPutP3_OkP4_FailP5: return MergeOrPut();
    default: return ChangeAtOnce() ? std::optional(GoOn()) : std::nullopt;
    }
}

Outcome ZQ_VisualAction::OnUpdateVisual(float seconds)
{
    if (m_IsCompleted)
    {
        const bool isOverdue = m_Timeout && (*m_Timeout -= seconds) < 0;
        return *m_IsCompleted || isOverdue ? m_afterwards : Waiting;
    }
    if (!std::ranges::all_of(m_CookTools, &ZQ_DeviceTool::Visual_IsCooking1Done)) return Waiting;
    for (const ZQ_DeviceTool* slot : m_CookTools)
        if (ZQ_Food* food = slot->UsableFood(); food && m_cookedFood > 0) food->ChangeFood(m_cookedFood);
    return m_afterwards;
}

ZQ_Device* ZQ_VisualAction::Device() const { return m_run->GetDeviceById(m_cfg->p1); }
bool ZQ_VisualAction::HasFoodRow(int foodId) const { return m_run->GetFoodById(foodId); }

// Without `oa` the branch is all that is left to do, so it may wait.
Outcome ZQ_VisualAction::SucceedAndGoOn(int target) const
{
    return m_cfg->oa > 0 ? Outcome{.branch = target, .next = m_cfg->oa} : Outcome{.next = target};
}

// ---- actions that don't wait

// False when the row is none of the actions that always go on.
bool ZQ_VisualAction::ChangeAtOnce() const
{
    const CF9& row = *m_cfg;
    ZQ_Food* food = m_slot->UsableFood();
    switch (row.op)
    {
    case A507_ToolReplaceFoodWithP1_StackP2:
        if (food && row.p1 > 0) food->Visual_ChangeFood(row.p1, row.p2);
        return true;
    case A520_ToolFoodMinusP1:
        if (food && row.p1 > 0) food->Visual_MinusCount(row.p1);
        return true;
    case A592_CurrentDeviceToReadyToServe: m_slot->ChangeStatus(ZQ_DeviceTool_Status::Ready); return true;
    case A504_ClearDeviceP1Food:
    case A505_ClearDeviceP1AllFood:
    case A506_ClearDeviceP1FoodP2_TimesP3:
    case A508_DeviceP1_ReplaceFoodWithP2_StackP3:
    case A510_DeviceP1_ReplaceFoodP2_WithP3_StackP4:
    case A511_DeviceP1_FoodP2_SetUserDataP3_ValueP4:
    case A521_DeviceP1_FoodMinusP2:
    case A522_DeviceP1_FoodMinusByPriorityP2:
    case A523_DeviceP1_FoodP2_MinusByPriorityP3:
    case A572_DeviceP1_PlayCookingAnimationP2Ms:
    case A591_DeviceP1_ToReadyToServe:
    case A595_DeviceP1_ShowWeakGuideTip:
        if (ZQ_Device* device = Device()) ChangeDevice(*device);
        return true;
    default: return false;
    }
}

void ZQ_VisualAction::ChangeDevice(ZQ_Device& device) const
{
    const CF9& row = *m_cfg;
    switch (row.op)
    {
    case A504_ClearDeviceP1Food:
        for (const auto& slot : device.Tools())
            if (ZQ_Food* food = slot->UsableFood()) food->TriggerDestory();
        return;
    case A505_ClearDeviceP1AllFood: return TakeUnits(device.ToolsByOrder(), ZQ_Device::AnyFood, INT_MAX);
    case A506_ClearDeviceP1FoodP2_TimesP3: return UseUpOldest(device, row.p2, row.p3);
    case A508_DeviceP1_ReplaceFoodWithP2_StackP3:
        if (row.p2 < 1) return;
        PlayPlacingSound();
        return device.Visual_ChangeFood(row.p2, row.p3);
    case A510_DeviceP1_ReplaceFoodP2_WithP3_StackP4:
        if (row.p2 < 1 || row.p3 < 1) return;
        PlayPlacingSound();
        return device.Visual_ChangeSpecificFood(row.p2, row.p3, row.p4);
    case A511_DeviceP1_FoodP2_SetUserDataP3_ValueP4: return MarkOneFood(device, row);
    case A521_DeviceP1_FoodMinusP2: return TakeUnits(HighestOrderFirst(device), ZQ_Device::AnyFood, row.p2);
    case A522_DeviceP1_FoodMinusByPriorityP2: return TakeUnits(device.ToolsByOrder(), ZQ_Device::AnyFood, row.p2);
    case A523_DeviceP1_FoodP2_MinusByPriorityP3:
        if (row.p2 > 0) TakeUnits(device.ToolsByOrder(), row.p2, row.p3);
        return;
    case A572_DeviceP1_PlayCookingAnimationP2Ms:
        if (row.p2 > 0) device.PlayCookingAnimation(row.p2);
        return;
    case A591_DeviceP1_ToReadyToServe:
        for (const auto& slot : device.Tools()) slot->ChangeStatus(ZQ_DeviceTool_Status::Ready);
        return;
    case A595_DeviceP1_ShowWeakGuideTip:
        if (const ZQ_DeviceTool* first = m_run->FindDeviceTool(device.Id); first && first->ToolObject())
            first->ToolObject()->ShowTip();
        return;
    default: return;
    }
}

Outcome ZQ_VisualAction::AddFood() const
{
    const CF9& row = *m_cfg;
    if (row.p1 < 1 || row.p2 < 1 || row.p3 < 1) return EndOfChain;
    if (ZQ_Device* device = Device()) device->AddFood(row.p2, row.p3);
    return GoOn();
}

Outcome ZQ_VisualAction::ReplaceOneFood() const
{
    const CF9& row = *m_cfg;
    if (row.p1 < 1 || row.p2 < 1 || row.p3 < 1) return GoOn();
    const ZQ_Device* device = Device();
    if (device) PlayPlacingSound();
    ZQ_Food* food = device ? device->GetFoodById(row.p2) : nullptr;
    if (food) food->ChangeFood(row.p3, row.p4);
    return {.branch = food ? row.p5 : row.p6, .next = row.oa};
}

ZQ_VisualAction::Merge ZQ_VisualAction::FindMerge(const CF9& row, const ZQ_FightDataManager& run)
{
    const ZQ_Device* device = run.GetDeviceById(row.p1);
    if (!device) return {};
    const bool takesSides = row.op == A551_DeviceP1_MergeByPriorityWithFoodP2_OrPutP3_OkP4_FailP5;
    for (ZQ_DeviceTool* slot : device->ToolsByOrder())
    {
        if (!slot->GetFood() && row.p3 > 0) return {slot, row.p3};
        const ZQ_Food* food = slot->UsableFood();
        if (!food || row.p2 < 1) continue;
        for (const ZQ_FoodMergeCfg& rule : run.Config().GetFoodMergeCfgById(food->Id()))
            if (rule.Id2 == row.p2) return {slot, rule.TargetId};
        if (!takesSides || !food->FoodObject()) continue;
        if (const int result = run.Config().CanFoodSMerge(food->Id(), row.p2, food->FoodObject()->PartIds()))
            return {.slot = slot, .result = result, .addsSide = true};
    }
    return {};
}

Outcome ZQ_VisualAction::MergeOrPut() const
{
    const CF9& row = *m_cfg;
    const bool hasBranches = row.op == A551_DeviceP1_MergeByPriorityWithFoodP2_OrPutP3_OkP4_FailP5;
    const auto [slot, result, addsSide] = FindMerge(row, *m_run);
    if (!slot) return hasBranches ? Outcome{.next = row.p5} : EndOfChain;

    if (ZQ_Food* food = slot->GetFood())
    {
        PlayPlacingSound();
        addsSide ? food->UpdateSubfood(result, row.p2) : food->ChangeFood(result);
    }
    else
        PutNewFood(*slot, result);
    return hasBranches ? Succeed(row.p4) : GoOn();
}

// ---- actions that wait

Outcome ZQ_VisualAction::CookHere(const Cooking& cooking)
{
    if (cooking.food > 0 && !HasFoodRow(cooking.food)) return EndOfChain;
    m_slot->Visual_OnCookFood(cooking.food, cooking.milliseconds);
    return WaitUntilCooked(*m_slot, cooking.result);
}

Outcome ZQ_VisualAction::CookOnIdleSlot()
{
    const CF9& row = *m_cfg;
    const ZQ_Device* device = Device();
    ZQ_DeviceTool* slot = device ? device->VisualGetIdleTool() : nullptr;
    if (!slot || !HasFoodRow(row.p2)) return EndOfChain;
    slot->Visual_OnCookFood(row.p2, row.p3);
    return WaitUntilCooked(*slot, row.p4);
}

Outcome ZQ_VisualAction::ForceCook(ZQ_DeviceTool* slot, const Cooking& cooking)
{
    if (!slot || !HasFoodRow(cooking.food)) return EndOfChain;
    if (ZQ_Food* food = slot->UsableFood())
    {
        food->ChangeFood(cooking.food);
        slot->Visual_OnCookFood(cooking.milliseconds);
    }
    else
        slot->Visual_OnCookFood(cooking.food, cooking.milliseconds);
    return WaitUntilCooked(*slot, cooking.result);
}

Outcome ZQ_VisualAction::ReplaceAndCook(int mostSlots, const Outcome& success, int failure, int orPut)
{
    const CF9& row = *m_cfg;
    const ZQ_Device* device = Device();
    if (!device || row.p2 < 1 || row.p3 < 1 || mostSlots < 1) return {.next = failure};
    if (!HasFoodRow(row.p3)) return EndOfChain;
    for (ZQ_DeviceTool* slot : device->ToolsByOrder())
    {
        if (std::ssize(m_CookTools) == mostSlots) break;
        if (!slot->GetFood() && orPut > 0)
        {
            PutNewFood(*slot, orPut);
            return success;
        }
        if (!slot->HaveFood(row.p2)) continue;
        slot->GetFood()->ChangeFood(row.p3);
        slot->Visual_OnCookFood(row.p4);
        m_CookTools.push_back(slot);
    }
    if (m_CookTools.empty()) return {.next = failure};
    m_cookedFood = row.p5;
    m_afterwards = success;
    return Waiting;
}

Outcome ZQ_VisualAction::WaitUntilCooked(ZQ_DeviceTool& slot, int result)
{
    if (m_cfg->oa < 1 && result < 1) return EndOfChain;
    m_CookTools.push_back(&slot);
    m_cookedFood = result;
    m_afterwards = GoOn();
    return Waiting;
}

Outcome ZQ_VisualAction::ClearSlot()
{
    constexpr float LongestWait = 0.5f; // a tutorial may keep the food on its slot
    ZQ_Food* food = m_slot->GetFood();
    if (!food) return GoOn();
    m_IsCompleted = std::make_shared<bool>();
    m_Timeout = LongestWait;
    m_afterwards = GoOn();
    food->TriggerDestory([isGone = m_IsCompleted] { *isGone = true; });
    return Waiting;
}

Outcome ZQ_VisualAction::Throw()
{
    const CF9& row = *m_cfg;
    const ZQ_Device* device = Device();
    const ZQ_Device* target = m_run->GetDeviceById(row.p4);
    if (!device || !target || row.p2 < 1 || row.p3 < 1 || row.p5 < 1) return EndOfChain;
    m_IsCompleted = std::make_shared<bool>();
    m_afterwards = GoOn();
    const FoodThrow flight{
        .flyFoodId = row.p3, .milliseconds = row.p5, .complete = [hasLanded = m_IsCompleted] { *hasLanded = true; }};
    return device->VisualCreateFoodFly(flight, row.p2, *target) ? Waiting : EndOfChain;
}
