/*
 * Evaluates the condition rows of a device script and tells which branch to take and on which slot
 * to go on. ConditionKindOf ties each op to its test, to the two CF9 fields with its branches and
 * to the number of parameters it needs; BranchesOf, MissingParameter and Choose all work from that
 * table. A test answers yes, no or nothing, and Choose turns the answer into a Choice.
 */
#include "level/engine/scripted/ScriptConditions.h"

#include "level/engine/run/ZQ_FightDataManager.h"

using enum Enum_CF9_op;

namespace
{
// A food without a row needs no further device. Otherwise p2 to p6 name the devices, where a value
// below 1 is an unused place, and each named device must have a level above 0.
bool IsVisualDeviceUnlock(const ZQ_FightDataManager& run, int foodId)
{
    const CF9* row = run.Config().VisualConfig()->GetVisualFoodSpecialMergeDevice(foodId);
    return !row || std::ranges::all_of(row->Parameters<2, 6>(),
                                       [&run](int device) { return device < 1 || run.GetDeviceLvById(device) > 0; });
}

// What a condition looks at.
struct Subject
{
    const CF9& row;
    const ZQ_FightDataManager& run;
    const ZQ_DeviceTool& slot;

    const ZQ_Device* Device() const { return run.GetDeviceById(row.About()); }
    // Null if the slot has no usable food, so the tests check it before they look at the food.
    const FoodView* View() const { return slot.UsableFood() ? slot.UsableFood()->FoodObject() : nullptr; }
};

// None ends the chain on neither branch.
using Answer = std::optional<bool>;

// ---- the current slot

Answer ZQ_VisualAction_C100(const Subject& it) { return it.slot.Visual_IsIdle(); }
Answer ZQ_VisualAction_C101(const Subject& it) { return it.slot.Visual_IsCooking1Done(); }

Answer ZQ_VisualAction_C130(const Subject& it)
{
    const auto [food] = it.row.Parameters<1>();
    return it.slot.HaveFood(food);
}

Answer ZQ_VisualAction_C132(const Subject& it)
{
    const auto [food, count] = it.row.Parameters<1, 2>();
    const FoodView* view = it.View();
    // A food that can't be stacked counts as one: it matches a count of 1 but not of 2.
    return it.slot.HaveFood(food) && (view && view->IsStackable() ? view->StackCount : 1) == count;
}

// Choose then moves the script to the slot that holds the food.
Answer ZQ_VisualAction_C140(const Subject& it)
{
    const auto [food, yes] = it.row.Parameters<1, 2>();
    // The yes branch matters only for food in another slot. If p2 is 0, that food leads to the no
    // branch, while food in the current slot still gives yes.
    return it.slot.HaveFood(food) || (yes > 0 && it.slot.Device().GetFoodById(food));
}

Answer ZQ_VisualAction_C150(const Subject& it)
{
    // A side that the player has not unlocked is not asked for; an unlocked one must be on the
    // food. The view is used unchecked here, because the return below tests it first.
    const auto isSatisfied = [&it](int side) {
        return !ScriptConditions::IsVisualFoodUnlock(it.run, side) ||
               std::ranges::count(it.View()->PartIds(), side) > 0;
    };
    return it.View() && std::ranges::all_of(it.row.Parameters<1, 7>(), isSatisfied);
}

// A match that leads nowhere takes the other branch.
Answer ZQ_VisualAction_C161(const Subject& it)
{
    const auto [key, value, yes] = it.row.Parameters<1, 3>();
    return it.View() && it.slot.UsableFood()->GetUserData(key) == value && yes > 0;
}

// ---- levels

Answer ZQ_VisualAction_C120(const Subject& it)
{
    const auto [device, level] = it.row.Parameters<1, 2>();
    // The level must be equal, not at least as high: with 2 in p2, a device at level 3 takes the
    // other branch.
    return it.run.GetDeviceLvById(device) == level;
}

Answer ZQ_VisualAction_C121(const Subject& it)
{
    const auto [food, level] = it.row.Parameters<1, 2>();
    return it.run.GetFoodLvById(food) == level;
}

// ---- a device; a locked one gives no answer

Answer ZQ_VisualAction_C102(const Subject& it)
{
    if (!it.Device()) return {};
    return std::ranges::any_of(it.Device()->Tools(), std::mem_fn(&ZQ_DeviceTool::Visual_IsIdle));
}

Answer ZQ_VisualAction_C104(const Subject& it)
{
    if (!it.Device()) return {};
    // For a device without any tools this gives yes, whereas the any_of in C102 gives no.
    return std::ranges::all_of(it.Device()->Tools(), std::mem_fn(&ZQ_DeviceTool::Visual_IsIdle));
}

Answer ZQ_VisualAction_C106(const Subject& it)
{
    if (!it.Device()) return {};
    return it.Device()->VisualCanStorageFood(ZQ_Device::AnyFood);
}

Answer ZQ_VisualAction_C107(const Subject& it)
{
    const auto [food] = it.row.Parameters<2>();
    // A missing food ends the chain as well. The table therefore requires no parameters for this
    // kind, and MissingParameter doesn't report it.
    if (!it.Device() || food < 1) return {};
    return it.Device()->VisualCanStorageFood(food);
}

Answer ZQ_VisualAction_C108(const Subject& it)
{
    const auto [food] = it.row.Parameters<2>();
    if (!it.Device() || food < 1) return {};
    return it.Device()->VisualCanStorageFoodFly(food);
}

// A match that leads nowhere takes the other branch.
Answer ZQ_VisualAction_C131(const Subject& it)
{
    const auto [food, yes] = it.row.Parameters<2, 3>();
    if (!it.Device()) return {};
    return it.Device()->GetFoodById(food) && yes > 0;
}

Answer ZQ_VisualAction_C171(const Subject& it)
{
    const auto [food] = it.row.Parameters<2>();
    if (!it.Device()) return {};
    // Food that is already there counts too, so a full device still gives yes if it holds p2.
    return it.Device()->CanStorageFood(ZQ_Device::AnyFood) || it.Device()->GetFoodById(food);
}

struct ConditionKind
{
    Answer (*test)(const Subject&);
    // Pointers to members, because the branches sit in different columns: p1 and p2 for C100, but
    // p8 and p9 for C150.
    int CF9::*yes, CF9::*no;
    int required = 0; // so many parameters, from p1 on, must be set
};

// Gives nothing for an op that is not a condition, which is how BranchesOf recognises such rows.
std::optional<ConditionKind> ConditionKindOf(const CF9& row)
{
    using Kind = ConditionKind;
    switch (row.op)
    {
    case C100_ToolIdle_DoP1_ElseP2: return Kind{ZQ_VisualAction_C100, &CF9::p1, &CF9::p2};
    case C101_ToolCooked_DoP1_ElseP2: return Kind{ZQ_VisualAction_C101, &CF9::p1, &CF9::p2};
    case C102_DeviceP1_AnyToolIdle_DoP2_ElseP3: return Kind{ZQ_VisualAction_C102, &CF9::p2, &CF9::p3, 1};
    case C104_DeviceP1_AllToolsIdle_DoP2_ElseP3: return Kind{ZQ_VisualAction_C104, &CF9::p2, &CF9::p3, 1};
    case C106_DeviceP1_HasFreePlace_DoP2_ElseP3: return Kind{ZQ_VisualAction_C106, &CF9::p2, &CF9::p3, 1};
    case C107_DeviceP1_CanStoreFoodP2_DoP3_ElseP4: return Kind{ZQ_VisualAction_C107, &CF9::p3, &CF9::p4};
    case C108_DeviceP1_CanStoreShawarmaP2_DoP3_ElseP4: return Kind{ZQ_VisualAction_C108, &CF9::p3, &CF9::p4};
    case C120_DeviceP1_LevelP2_DoP3_ElseP4: return Kind{ZQ_VisualAction_C120, &CF9::p3, &CF9::p4};
    case C121_FoodP1_LevelP2_DoP3_ElseP4: return Kind{ZQ_VisualAction_C121, &CF9::p3, &CF9::p4};
    case C130_ToolHasFoodP1_DoP2_ElseP3: return Kind{ZQ_VisualAction_C130, &CF9::p2, &CF9::p3, 1};
    case C131_DeviceP1_HasFoodP2_DoP3_ElseP4: return Kind{ZQ_VisualAction_C131, &CF9::p3, &CF9::p4, 2};
    case C132_ToolHasFoodP1_StackP2_DoP3_ElseP4: return Kind{ZQ_VisualAction_C132, &CF9::p3, &CF9::p4, 1};
    case C140_AnyToolOfDeviceHasFoodP1_DoP2_ElseP3: return Kind{ZQ_VisualAction_C140, &CF9::p2, &CF9::p3, 1};
    case C150_ToolFoodHasUnlockedSidesP1toP7_DoP8_ElseP9: return Kind{ZQ_VisualAction_C150, &CF9::p8, &CF9::p9};
    case C161_ToolFoodUserDataP1_ValueP2_DoP3_ElseP4: return Kind{ZQ_VisualAction_C161, &CF9::p3, &CF9::p4};
    case C171_DeviceP1_FreePlaceOrFoodP2_DoP3_ElseP4: return Kind{ZQ_VisualAction_C171, &CF9::p3, &CF9::p4, 1};
    default: return {};
    }
}
} // namespace

namespace ScriptConditions
{
std::optional<Branches> BranchesOf(const CF9& row)
{
    const auto kind = ConditionKindOf(row);
    if (!kind) return {};
    return Branches{row.*kind->yes, row.*kind->no};
}

int MissingParameter(const CF9& row)
{
    const auto [first, second] = row.Parameters<1, 2>();
    // value() throws if the row is not a condition, so BranchesOf has to be asked first. The same
    // goes for Choose.
    const int required = ConditionKindOf(row).value().required;
    // Returns the number of the first parameter that is missing, or 0 if none is. With two
    // required, p1 = 5 and p2 = 0 give 2; with one required, the same row gives 0.
    if (required >= 1 && first < 1) return 1;
    return required >= 2 && second < 1 ? 2 : 0;
}

Choice Choose(const CF9& row, const ZQ_FightDataManager& run, ZQ_DeviceTool& slot)
{
    const ConditionKind kind = ConditionKindOf(row).value();
    const Answer holds = kind.test({row, run, slot});
    // No answer: the slot stays the same and the next row keeps its default, so neither branch is
    // taken.
    if (!holds) return {.slot = &slot};
    if (!*holds) return {row.*kind.no, &slot};
    const auto [food] = row.Parameters<1>();
    // The yes answer of C140 without the food in this slot means that its test found it elsewhere
    // on the device. That is why the result of GetFoodById can be used below without a check.
    const bool isElsewhere = row.op == C140_AnyToolOfDeviceHasFoodP1_DoP2_ElseP3 && !slot.HaveFood(food);
    return {row.*kind.yes, isElsewhere ? slot.Device().GetFoodById(food)->Slot() : &slot};
}

bool IsVisualFoodUnlock(const ZQ_FightDataManager& run, int foodId)
{
    // Both must hold: a food at level 1 still counts as locked while one of the devices in its row
    // is at level 0.
    return run.GetFoodLvById(foodId) > 0 && IsVisualDeviceUnlock(run, foodId);
}
} // namespace ScriptConditions
