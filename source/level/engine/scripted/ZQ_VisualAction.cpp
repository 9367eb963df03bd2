/*
 * Carries out one row of a script on the current slot or on the device that the row names.
 * DoAction picks the handler by the row's kind, and the handler's Outcome says where the chain
 * goes next. A handler that has to wait first stores what it waits for, either slots that cook or
 * a flag that a callback sets, together with the outcome to give afterwards. OnUpdateVisual then
 * checks this each frame and hands out the stored outcome once it is over. An object is meant for
 * one run of its row, since the list of cooking slots is filled but never emptied.
 */
#include "level/engine/scripted/ZQ_VisualAction.h"

#include "level/engine/run/ZQ_FightDataManager.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

#include <climits>

using enum Enum_CF9_op;

namespace
{
using Outcome = ZQ_VisualAction::Outcome;
// EndOfChain has no `next`, which stops the script. GoOn gives the same result when the row has no
// next row.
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
    // The sort is stable, so slots of equal order keep the sequence of ToolsByOrder. This isn't a
    // plain reversal: orders 1, 2a, 2b, 3 become 3, 2a, 2b, 1.
    std::ranges::stable_sort(slots, std::greater{}, &ZQ_DeviceTool::Order);
    return slots;
}

// `count` is both the units that each food loses, and the number of foods.
void TakeUnits(std::span<ZQ_DeviceTool* const> slots, int foodId, int count)
{
    // Only foods that match use up `left`; empty slots and other foods don't. With a count of 2
    // and three matching stacks of 5, the first two lose 2 each, 4 units in all, and the third is
    // untouched.
    int left = count;
    for (const ZQ_DeviceTool* slot : slots)
        if (ZQ_Food* food = slot->UsableFood(); food && (foodId == ZQ_Device::AnyFood || food->Id() == foodId))
            if (left-- > 0) food->Visual_MinusCount(count);
}

void UseUpOldest(const ZQ_Device& device, int foodId, int count)
{
    std::vector<ZQ_DeviceTool*> slots = device.FindToolsHaveFood(foodId);
    // The longest cooking time comes first: of foods at 9, 4 and 7, a count of 2 uses up those at
    // 9 and 7. A count below 1 uses up none.
    std::ranges::stable_sort(slots, std::greater{},
                             [](const ZQ_DeviceTool* slot) { return slot->GetFood()->CookingTime(); });
    for (const ZQ_DeviceTool* slot : slots)
        if (count-- > 0) slot->GetFood()->TriggerDestory();
}

void MarkOneFood(const ZQ_Device& device, int foodId, int key, int value)
{
    // The search starts at the highest order and ends with the first match. A food id below 1
    // matches whatever food comes first.
    for (const ZQ_DeviceTool* slot : HighestOrderFirst(device))
        if (ZQ_Food* food = slot->UsableFood(); food && (foodId < 1 || food->Id() == foodId))
            return food->SetUserData(key, value);
}
} // namespace

std::optional<Outcome> ZQ_VisualAction::DoAction()
{
    switch (Oper())
    {
    case A501_ToolCookFoodP1_MsP2: return ZQ_VisualAction_501();
    case A502_DeviceP1_CookFoodP2_MsP3_CookedFoodP4: return ZQ_VisualAction_502();
    case A503_ClearToolFood: return ZQ_VisualAction_503();
    case A504_ClearDeviceP1Food: return ZQ_VisualAction_504();
    case A505_ClearDeviceP1AllFood: return ZQ_VisualAction_505();
    case A506_ClearDeviceP1FoodP2_TimesP3: return ZQ_VisualAction_506();
    case A507_ToolReplaceFoodWithP1_StackP2: return ZQ_VisualAction_507();
    case A508_DeviceP1_ReplaceFoodWithP2_StackP3: return ZQ_VisualAction_508();
    case A509_DeviceP1_AddFoodP2_TimesP3: return ZQ_VisualAction_509();
    case A510_DeviceP1_ReplaceFoodP2_WithP3_StackP4: return ZQ_VisualAction_510();
    case A511_DeviceP1_FoodP2_SetUserDataP3_ValueP4: return ZQ_VisualAction_511();
    case A512_DeviceP1_ReplaceOneFoodP2_WithP3_StackP4_OkP5_FailP6: return ZQ_VisualAction_512();
    case A513_ToolCookFoodP1_MsP2_CookedFoodP3: return ZQ_VisualAction_513();
    case A520_ToolFoodMinusP1: return ZQ_VisualAction_520();
    case A521_DeviceP1_FoodMinusP2: return ZQ_VisualAction_521();
    case A522_DeviceP1_FoodMinusByPriorityP2: return ZQ_VisualAction_522();
    case A523_DeviceP1_FoodP2_MinusByPriorityP3: return ZQ_VisualAction_523();
    case A550_DeviceP1_MergeByPriorityWithFoodP2_ElseAddFoodP3: return ZQ_VisualAction_550();
    case A551_DeviceP1_MergeByPriorityWithFoodP2_OrPutP3_OkP4_FailP5: return ZQ_VisualAction_551();
    case A552_DeviceP1_ReplaceByPriorityFoodP2_CookP3_MsP4_CookedP5_OkP6_FailP7: return ZQ_VisualAction_552();
    case A553_DeviceP1_ReplaceByPriorityFoodP2_CookP3_MsP4_CookedP5_TimesP6_OkP7_FailP8: return ZQ_VisualAction_553();
    case A554_DeviceP1_ReplaceByPriorityFoodP2_CookP3_MsP4_CookedP5_OrAddP6_OkP7_FailP8: return ZQ_VisualAction_554();
    case A561_DeviceP1_ForceCookFoodP2_MsP3_CookedP4: return ZQ_VisualAction_561();
    case A562_CurrentDeviceForceCookFoodP1_MsP2_CookedP3: return ZQ_VisualAction_562();
    case A571_DeviceP1_ThrowFoodP2_FlyLookP3_ToDeviceP4_FlyMsP5: return ZQ_VisualAction_571();
    case A572_DeviceP1_PlayCookingAnimationP2Ms: return ZQ_VisualAction_572();
    case A591_DeviceP1_ToReadyToServe: return ZQ_VisualAction_591();
    case A592_CurrentDeviceToReadyToServe: return ZQ_VisualAction_592();
    case A595_DeviceP1_ShowWeakGuideTip: return ZQ_VisualAction_595();
    // This is an empty optional and not EndOfChain: it tells the caller that the row is no action,
    // which differs from an action that ends the script.
    default: return {};
    }
}

Outcome ZQ_VisualAction::OnUpdateVisual(float seconds)
{
    if (m_IsCompleted)
    {
        // Only kind 503 sets a timeout; a throw waits for its callback however long that takes.
        // From 0.5 s, frames of 0.2 s leave 0.3, 0.1 and then less than 0, so the third one ends
        // the wait.
        const bool isOverdue = m_Timeout && (*m_Timeout -= seconds) < 0;
        return *m_IsCompleted || isOverdue ? m_afterwards : Waiting;
    }
    // All slots must be done before the first food changes, so the slowest one decides when the
    // script goes on.
    if (!std::ranges::all_of(m_CookTools, &ZQ_DeviceTool::Visual_IsCooking1Done)) return Waiting;
    // A food may have gone from its slot during the wait, hence the check. Without a cooked food
    // the foods keep their ids.
    for (const ZQ_DeviceTool* slot : m_CookTools)
        if (ZQ_Food* food = slot->UsableFood(); food && m_cookedFood > 0) food->ChangeFood(m_cookedFood);
    return m_afterwards;
}

ZQ_Device* ZQ_VisualAction::Device() const { return m_run->GetDeviceById(m_cfg->About()); }
bool ZQ_VisualAction::HasFoodRow(int foodId) const { return m_run->GetFoodById(foodId); }

// Without a next row the branch is all that is left to do, so it may wait.
Outcome ZQ_VisualAction::SucceedAndGoOn(int target) const
{
    // With target 40 and next row 12, 40 runs as a branch and then 12 follows. Without a next row,
    // 40 becomes `next`. Succeed differs: there the target replaces the next row.
    return m_cfg->next > 0 ? Outcome{.branch = target, .next = m_cfg->next} : Outcome{.next = target};
}

// ---- actions that don't wait

Outcome ZQ_VisualAction::ZQ_VisualAction_504() const
{
    // A device that isn't found skips the effect, but the chain goes on. The other actions that
    // return GoOn do the same.
    if (const ZQ_Device* device = Device())
        for (const auto& slot : device->Tools())
            if (ZQ_Food* food = slot->UsableFood()) food->TriggerDestory();
    return GoOn();
}

Outcome ZQ_VisualAction::ZQ_VisualAction_505() const
{
    // INT_MAX serves both meanings of the count in TakeUnits: no food is left out for being one
    // too many, and each is asked for more than a stack would hold.
    if (const ZQ_Device* device = Device()) TakeUnits(device->ToolsByOrder(), ZQ_Device::AnyFood, INT_MAX);
    return GoOn();
}

Outcome ZQ_VisualAction::ZQ_VisualAction_506() const
{
    const auto [food, count] = m_cfg->Parameters<2, 3>();
    if (const ZQ_Device* device = Device()) UseUpOldest(*device, food, count);
    return GoOn();
}

Outcome ZQ_VisualAction::ZQ_VisualAction_507() const
{
    const auto [newFood, count] = m_cfg->Parameters<1, 2>();
    if (ZQ_Food* food = m_slot->UsableFood(); food && newFood > 0) food->Visual_ChangeFood(newFood, count);
    return GoOn();
}

Outcome ZQ_VisualAction::ZQ_VisualAction_508() const
{
    const auto [newFood, count] = m_cfg->Parameters<2, 3>();
    ZQ_Device* device = Device();
    if (!device || newFood < 1) return GoOn();
    PlayPlacingSound();
    device->Visual_ChangeFood(newFood, count);
    return GoOn();
}

Outcome ZQ_VisualAction::ZQ_VisualAction_509() const
{
    const auto [deviceId, food, count] = m_cfg->Parameters<1, 3>();
    // Here an unset parameter ends the chain, whereas a device that isn't found only skips the
    // effect.
    if (deviceId < 1 || food < 1 || count < 1) return EndOfChain;
    if (ZQ_Device* device = Device()) device->AddFood(food, count);
    return GoOn();
}

Outcome ZQ_VisualAction::ZQ_VisualAction_510() const
{
    const auto [oldFood, newFood, count] = m_cfg->Parameters<2, 4>();
    ZQ_Device* device = Device();
    if (!device || oldFood < 1 || newFood < 1) return GoOn();
    PlayPlacingSound();
    device->Visual_ChangeSpecificFood(oldFood, newFood, count);
    return GoOn();
}

Outcome ZQ_VisualAction::ZQ_VisualAction_511() const
{
    const auto [food, key, value] = m_cfg->Parameters<2, 4>();
    if (const ZQ_Device* device = Device()) MarkOneFood(*device, food, key, value);
    return GoOn();
}

Outcome ZQ_VisualAction::ZQ_VisualAction_512() const
{
    const auto [deviceId, oldFood, newFood, count, success, failure] = m_cfg->Parameters<1, 6>();
    // With an unset parameter neither branch runs, and the chain just goes on.
    if (deviceId < 1 || oldFood < 1 || newFood < 1) return GoOn();
    const ZQ_Device* device = Device();
    if (device) PlayPlacingSound();
    ZQ_Food* food = device ? device->GetFoodById(oldFood) : nullptr;
    if (food) food->ChangeFood(newFood, count);
    // A device that isn't found counts as a failure. Both branches lead back to the same next row:
    // with success 30, failure 40 and next 12, a food that is found gives 30 and then 12, else 40
    // and then 12.
    return {.branch = food ? success : failure, .next = m_cfg->next};
}

Outcome ZQ_VisualAction::ZQ_VisualAction_520() const
{
    const auto [count] = m_cfg->Parameters<1>();
    if (ZQ_Food* food = m_slot->UsableFood(); food && count > 0) food->Visual_MinusCount(count);
    return GoOn();
}

Outcome ZQ_VisualAction::ZQ_VisualAction_521() const
{
    const auto [count] = m_cfg->Parameters<2>();
    if (const ZQ_Device* device = Device()) TakeUnits(HighestOrderFirst(*device), ZQ_Device::AnyFood, count);
    return GoOn();
}

Outcome ZQ_VisualAction::ZQ_VisualAction_522() const
{
    const auto [count] = m_cfg->Parameters<2>();
    if (const ZQ_Device* device = Device()) TakeUnits(device->ToolsByOrder(), ZQ_Device::AnyFood, count);
    return GoOn();
}

Outcome ZQ_VisualAction::ZQ_VisualAction_523() const
{
    const auto [food, count] = m_cfg->Parameters<2, 3>();
    // An unset food id takes nothing here; it doesn't stand for any food as in kind 522.
    if (const ZQ_Device* device = Device(); device && food > 0) TakeUnits(device->ToolsByOrder(), food, count);
    return GoOn();
}

// Failing stops the script, so the rows after this one may rely on the merge or the new food.
Outcome ZQ_VisualAction::ZQ_VisualAction_550() const { return MergeOrPut() ? GoOn() : EndOfChain; }

Outcome ZQ_VisualAction::ZQ_VisualAction_551() const
{
    const auto [success, failure] = m_cfg->Parameters<4, 5>();
    // The failure row replaces the next one, and the script ends if it isn't set. An unset success
    // row falls back to `next`.
    return MergeOrPut() ? Succeed(success) : Outcome{.next = failure};
}

Outcome ZQ_VisualAction::ZQ_VisualAction_572() const
{
    const auto [milliseconds] = m_cfg->Parameters<2>();
    if (const ZQ_Device* device = Device(); device && milliseconds > 0) device->PlayCookingAnimation(milliseconds);
    return GoOn();
}

Outcome ZQ_VisualAction::ZQ_VisualAction_591() const
{
    if (const ZQ_Device* device = Device())
        for (const auto& slot : device->Tools()) slot->ChangeStatus(ZQ_DeviceTool_Status::Ready);
    return GoOn();
}

Outcome ZQ_VisualAction::ZQ_VisualAction_592() const
{
    m_slot->ChangeStatus(ZQ_DeviceTool_Status::Ready);
    return GoOn();
}

Outcome ZQ_VisualAction::ZQ_VisualAction_595() const
{
    const ZQ_DeviceTool* first = m_run->FindDeviceTool(m_cfg->About());
    if (first && first->ToolObject()) first->ToolObject()->ShowTip();
    return GoOn();
}

// Only looks and changes nothing, so it can also answer what the row would do. The first slot in
// order that qualifies wins, whether it is empty or holds a food that merges. Take an empty slot
// before one with food 10, and a rule that turns 10 and added 5 into 12: with 8 to put, the result
// is the empty slot and 8; with nothing to put, it is the second slot and 12.
ZQ_VisualAction::Merge ZQ_VisualAction::FindMerge(const CF9& row, const ZQ_FightDataManager& run)
{
    const auto [deviceId, added, orPut] = row.Parameters<1, 3>();
    const ZQ_Device* device = run.GetDeviceById(deviceId);
    if (!device) return {};
    const bool takesSides = row.op == A551_DeviceP1_MergeByPriorityWithFoodP2_OrPutP3_OkP4_FailP5;
    for (ZQ_DeviceTool* slot : device->ToolsByOrder())
    {
        if (!slot->GetFood() && orPut > 0) return {slot, orPut};
        const ZQ_Food* food = slot->UsableFood();
        if (!food || added < 1) continue;
        // An ordinary merge rule is preferred to a side dish on the same slot.
        for (const ZQ_FoodMergeCfg& rule : run.Config().GetFoodMergeCfgById(food->Id()))
            if (rule.Id2 == added) return {slot, rule.TargetId};
        if (!takesSides || !food->FoodObject()) continue;
        if (const int result = run.Config().CanFoodSMerge(food->Id(), added, food->FoodObject()->PartIds()))
            return {.slot = slot, .result = result, .addsSide = true};
    }
    return {};
}

bool ZQ_VisualAction::MergeOrPut() const
{
    // The slot is searched again at the moment of the change, so the result fits what the slots
    // hold now.
    const auto [slot, result, addsSide] = FindMerge(*m_cfg, *m_run);
    if (!slot) return false;
    // FindMerge returns an empty slot only for putting a new food, so having a food or not tells
    // the two cases apart.
    if (ZQ_Food* food = slot->GetFood())
    {
        const auto [added] = m_cfg->Parameters<2>();
        slot->ExpectFoodFrom(m_slot); // what is put on an empty slot was thrown there
        PlayPlacingSound();
        // A side dish keeps the list of parts that the food is made of, which later side dishes
        // are checked against. An ordinary merge just changes the food.
        addsSide ? food->UpdateSubfood(result, added) : food->ChangeFood(result);
    }
    else
        PutNewFood(*slot, result);
    return true;
}

// ---- actions that wait

Outcome ZQ_VisualAction::ZQ_VisualAction_501()
{
    const auto [food, milliseconds] = m_cfg->Parameters<1, 2>();
    return CookHere({food, milliseconds});
}

Outcome ZQ_VisualAction::ZQ_VisualAction_513()
{
    const auto [food, milliseconds, result] = m_cfg->Parameters<1, 3>();
    return CookHere({food, milliseconds, result});
}

Outcome ZQ_VisualAction::ZQ_VisualAction_552()
{
    const auto [success, failure] = m_cfg->Parameters<6, 7>();
    // Success runs as a branch with the next row after it, while failure replaces the next row.
    return ReplaceAndCook(1, SucceedAndGoOn(success), failure);
}

Outcome ZQ_VisualAction::ZQ_VisualAction_553()
{
    const auto [mostSlots, success, failure] = m_cfg->Parameters<6, 8>();
    return ReplaceAndCook(mostSlots, SucceedAndGoOn(success), failure);
}

Outcome ZQ_VisualAction::ZQ_VisualAction_554()
{
    const auto [orPut, success, failure] = m_cfg->Parameters<6, 8>();
    // Unlike in kinds 552 and 553, the success row replaces the next one: with success 30 and next
    // 12, only 30 follows.
    return ReplaceAndCook(1, Succeed(success), failure, orPut);
}

Outcome ZQ_VisualAction::ZQ_VisualAction_561()
{
    const auto [deviceId, food, milliseconds, result] = m_cfg->Parameters<1, 4>();
    // A device without a slot to give passes null, which ForceCook takes as the end of the chain.
    return ForceCook(m_run->FindDeviceTool(deviceId), {food, milliseconds, result});
}

Outcome ZQ_VisualAction::ZQ_VisualAction_562()
{
    const auto [food, milliseconds, result] = m_cfg->Parameters<1, 3>();
    return milliseconds > 0 ? ForceCook(m_slot, {food, milliseconds, result}) : EndOfChain;
}

Outcome ZQ_VisualAction::CookHere(const Cooking& cooking)
{
    // An unknown food ends the chain before the slot is touched. An unset one is allowed: nothing
    // new is put on the slot, and the script waits for what is cooking there.
    if (cooking.food > 0 && !HasFoodRow(cooking.food)) return EndOfChain;
    m_slot->Visual_OnCookFood(cooking.food, cooking.milliseconds);
    return WaitUntilCooked(*m_slot, cooking.result);
}

Outcome ZQ_VisualAction::ZQ_VisualAction_502()
{
    const auto [food, milliseconds, result] = m_cfg->Parameters<2, 4>();
    const ZQ_Device* device = Device();
    ZQ_DeviceTool* slot = device ? device->VisualGetIdleTool() : nullptr;
    // With no free slot the chain ends; the script doesn't wait for one to become free.
    if (!slot || !HasFoodRow(food)) return EndOfChain;
    slot->Visual_OnCookFood(food, milliseconds);
    return WaitUntilCooked(*slot, result);
}

Outcome ZQ_VisualAction::ForceCook(ZQ_DeviceTool* slot, const Cooking& cooking)
{
    if (!slot || !HasFoodRow(cooking.food)) return EndOfChain;
    // A usable food is changed in place and its time restarts. Otherwise a new food is created and
    // handed to the slot.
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
    const auto [oldFood, newFood, milliseconds, result] = m_cfg->Parameters<2, 5>();
    const ZQ_Device* device = Device();
    if (!device || oldFood < 1 || newFood < 1 || mostSlots < 1) return {.next = failure};
    // An unknown new food ends the script without the failure row, unlike the unset parameters
    // above.
    if (!HasFoodRow(newFood)) return EndOfChain;
    for (ZQ_DeviceTool* slot : device->ToolsByOrder())
    {
        // The limit is an upper bound: with 3 allowed and two matching slots, both cook and the
        // action succeeds.
        if (std::ssize(m_CookTools) == mostSlots) break;
        // An empty slot that comes before a matching food wins, and the script goes on at once
        // because nothing cooks. Only kind 554 passes `orPut`, with a limit of one slot, so no
        // slot can have started cooking when this is reached.
        if (!slot->GetFood() && orPut > 0)
        {
            PutNewFood(*slot, orPut);
            return success;
        }
        if (!slot->HaveFood(oldFood)) continue;
        slot->GetFood()->ChangeFood(newFood);
        slot->Visual_OnCookFood(milliseconds);
        m_CookTools.push_back(slot);
    }
    // Failure means that no slot held the old food, so nothing has been changed by then.
    if (m_CookTools.empty()) return {.next = failure};
    m_cookedFood = result;
    m_afterwards = success;
    return Waiting;
}

Outcome ZQ_VisualAction::WaitUntilCooked(ZQ_DeviceTool& slot, int result)
{
    // With no next row and no food to turn into, nothing would be left to do after the wait. The
    // script ends now, and the slot goes on cooking without it.
    if (m_cfg->next < 1 && result < 1) return EndOfChain;
    m_CookTools.push_back(&slot);
    m_cookedFood = result;
    m_afterwards = GoOn();
    return Waiting;
}

Outcome ZQ_VisualAction::ZQ_VisualAction_503()
{
    constexpr float LongestWait = 0.5f; // a tutorial may keep the food on its slot
    ZQ_Food* food = m_slot->GetFood();
    if (!food) return GoOn();
    // The flag has to exist before TriggerDestory, since the callback holds a copy of the pointer.
    // Should it come after the timeout, it still writes to a live bool.
    m_IsCompleted = std::make_shared<bool>();
    m_Timeout = LongestWait;
    m_afterwards = GoOn();
    food->TriggerDestory([isGone = m_IsCompleted] { *isGone = true; });
    return Waiting;
}

Outcome ZQ_VisualAction::ZQ_VisualAction_571()
{
    const auto [deviceId, food, look, targetId, milliseconds] = m_cfg->Parameters<1, 5>();
    const ZQ_Device* device = Device();
    const ZQ_Device* target = m_run->GetDeviceById(targetId);
    if (!device || !target || food < 1 || look < 1 || milliseconds < 1) return EndOfChain;
    m_IsCompleted = std::make_shared<bool>();
    m_afterwards = GoOn();
    // `look` is what flies and is heard, while `food` picks a slot with room on the target.
    const FoodThrow flight{.flyFoodId = look, .milliseconds = milliseconds, .complete = [hasLanded = m_IsCompleted] {
                               *hasLanded = true;
                           }};
    // When the throw can't start, no callback would ever come, so the chain ends instead of
    // waiting.
    return device->VisualCreateFoodFly(flight, food, *target) ? Waiting : EndOfChain;
}
