#include "level/engine/scripted/ScriptConditions.h"

#include "level/engine/run/ZQ_FightDataManager.h"

using enum Enum_CF9_op;

namespace
{
bool IsVisualDeviceUnlock(const ZQ_FightDataManager& run, int foodId)
{
    const CF9* row = run.Config().VisualConfig()->GetVisualFoodSpecialMergeDevice(foodId);
    return !row || std::ranges::all_of(std::array{row->p2, row->p3, row->p4, row->p5, row->p6},
                                       [&run](int device) { return device < 1 || run.GetDeviceLvById(device) > 0; });
}

bool HasAllSides(const CF9& row, const ZQ_FightDataManager& run, const FoodView& view)
{
    return std::ranges::all_of(std::array{row.p1, row.p2, row.p3, row.p4, row.p5, row.p6, row.p7}, [&](int side) {
        return !ScriptConditions::IsVisualFoodUnlock(run, side) || std::ranges::count(view.PartIds(), side) > 0;
    });
}

// None when the device is locked, which ends the chain on neither branch.
std::optional<bool> TestDevice(const CF9& row, const ZQ_Device* device)
{
    if (!device) return {};
    const auto isIdle = std::mem_fn(&ZQ_DeviceTool::Visual_IsIdle);
    switch (row.op)
    {
    case C102_DeviceP1_AnyToolIdle_DoP2_ElseP3: return std::ranges::any_of(device->Tools(), isIdle);
    case C104_DeviceP1_AllToolsIdle_DoP2_ElseP3: return std::ranges::all_of(device->Tools(), isIdle);
    case C106_DeviceP1_HasFreePlace_DoP2_ElseP3: return device->VisualCanStorageFood(ZQ_Device::AnyFood);
    case C171_DeviceP1_FreePlaceOrFoodP2_DoP3_ElseP4:
        return device->CanStorageFood(ZQ_Device::AnyFood) || device->GetFoodById(row.p2);
    default: break;
    }
    if (row.p2 < 1) return {};
    if (row.op == C107_DeviceP1_CanStoreFoodP2_DoP3_ElseP4) return device->VisualCanStorageFood(row.p2);
    if (row.op == C108_DeviceP1_CanStoreShawarmaP2_DoP3_ElseP4) return device->VisualCanStorageFoodFly(row.p2);
    return device->GetFoodById(row.p2) && row.p3 > 0; // a match that leads nowhere takes the other branch
}

std::optional<bool> TestCondition(const CF9& row, const ZQ_FightDataManager& run, const ZQ_DeviceTool& slot)
{
    const ZQ_Food* food = slot.UsableFood();
    const FoodView* view = food ? food->FoodObject() : nullptr;
    switch (row.op)
    {
    case C100_ToolIdle_DoP1_ElseP2: return slot.Visual_IsIdle();
    case C101_ToolCooked_DoP1_ElseP2: return slot.Visual_IsCooking1Done();
    case C120_DeviceP1_LevelP2_DoP3_ElseP4: return run.GetDeviceLvById(row.p1) == row.p2;
    case C121_FoodP1_LevelP2_DoP3_ElseP4: return run.GetFoodLvById(row.p1) == row.p2;
    case C130_ToolHasFoodP1_DoP2_ElseP3:
    case C140_AnyToolOfDeviceHasFoodP1_DoP2_ElseP3: return slot.HaveFood(row.p1);
    case C132_ToolHasFoodP1_StackP2_DoP3_ElseP4:
        return slot.HaveFood(row.p1) && (view && view->IsStackable() ? view->StackCount : 1) == row.p2;
    case C150_ToolFoodHasUnlockedSidesP1toP7_DoP8_ElseP9: return view && HasAllSides(row, run, *view);
    case C161_ToolFoodUserDataP1_ValueP2_DoP3_ElseP4: return view && food->GetUserData(row.p1) == row.p2 && row.p3 > 0;
    default: return TestDevice(row, run.GetDeviceById(row.p1));
    }
}
} // namespace

namespace ScriptConditions
{
std::optional<Branches> BranchesOf(const CF9& row)
{
    switch (row.op)
    {
    case C100_ToolIdle_DoP1_ElseP2:
    case C101_ToolCooked_DoP1_ElseP2: return Branches{row.p1, row.p2};
    case C102_DeviceP1_AnyToolIdle_DoP2_ElseP3:
    case C104_DeviceP1_AllToolsIdle_DoP2_ElseP3:
    case C106_DeviceP1_HasFreePlace_DoP2_ElseP3:
    case C130_ToolHasFoodP1_DoP2_ElseP3:
    case C140_AnyToolOfDeviceHasFoodP1_DoP2_ElseP3: return Branches{row.p2, row.p3};
    case C107_DeviceP1_CanStoreFoodP2_DoP3_ElseP4:
    case C108_DeviceP1_CanStoreShawarmaP2_DoP3_ElseP4:
    case C120_DeviceP1_LevelP2_DoP3_ElseP4:
    case C121_FoodP1_LevelP2_DoP3_ElseP4:
    case C131_DeviceP1_HasFoodP2_DoP3_ElseP4:
    case C132_ToolHasFoodP1_StackP2_DoP3_ElseP4:
    case C161_ToolFoodUserDataP1_ValueP2_DoP3_ElseP4:
    case C171_DeviceP1_FreePlaceOrFoodP2_DoP3_ElseP4: return Branches{row.p3, row.p4};
    case C150_ToolFoodHasUnlockedSidesP1toP7_DoP8_ElseP9: return Branches{row.p8, row.p9};
    default: return {};
    }
}

int MissingParameter(const CF9& row)
{
    switch (row.op)
    {
    case C131_DeviceP1_HasFoodP2_DoP3_ElseP4: return row.p1 < 1 ? 1 : row.p2 < 1 ? 2 : 0;
    case C102_DeviceP1_AnyToolIdle_DoP2_ElseP3:
    case C104_DeviceP1_AllToolsIdle_DoP2_ElseP3:
    case C106_DeviceP1_HasFreePlace_DoP2_ElseP3:
    case C130_ToolHasFoodP1_DoP2_ElseP3:
    case C132_ToolHasFoodP1_StackP2_DoP3_ElseP4:
    case C140_AnyToolOfDeviceHasFoodP1_DoP2_ElseP3:
    case C171_DeviceP1_FreePlaceOrFoodP2_DoP3_ElseP4: return row.p1 < 1 ? 1 : 0;
    default: return 0;
    }
}

Choice Choose(const CF9& row, const ZQ_FightDataManager& run, ZQ_DeviceTool& slot)
{
    const auto [yes, no] = BranchesOf(row).value();
    const std::optional<bool> holds = TestCondition(row, run, slot);
    if (!holds) return {.slot = &slot};
    if (*holds) return {yes, &slot};
    if (row.op == C140_AnyToolOfDeviceHasFoodP1_DoP2_ElseP3 && yes > 0)
        if (const ZQ_Food* elsewhere = slot.Device().GetFoodById(row.p1)) return {yes, elsewhere->Slot()};
    return {no, &slot};
}

bool IsVisualFoodUnlock(const ZQ_FightDataManager& run, int foodId)
{
    return run.GetFoodLvById(foodId) > 0 && IsVisualDeviceUnlock(run, foodId);
}
} // namespace ScriptConditions
