/*
 * Picks the next tap in a scripted kitchen. The constructor walks the recipes and scripts once and
 * notes in m_inputsOf what each food can be made from. Decide serves what is ready; otherwise it
 * takes stock, breaks the orders down into the foods still wanted, and previews a tap on the slots
 * to find one that makes such a food. TakeStock and then Need must run before TapForWanted,
 * ClearSpoiled and MakeRoom, which read the lists that those two fill.
 */
#include "ScriptedPlanner.h"

#include "level/engine/scripted/ScriptConditions.h"

namespace
{
// LongestRecipe bounds the recursion in Cost and Need, which also ends circles of foods that are
// made from each other. Unreachable is where Cost starts its search for a minimum, so no single
// food costs more.
constexpr int LongestRecipe = 6, Unreachable = 1000;

// What an action does to foods, and where it goes on.
struct ActionEffect
{
    // Foods are 0 where the action has none. The two targets at the end go through RowAfter, so 0
    // there ends the script.
    int needs = 0, makes = 0;
    int cooksInto = 0; // what `makes` becomes while the script waits
    int success = 0, failure = 0;

    // With makes 11 and cooksInto 12 the result is 12; the uncooked 11 doesn't count.
    int Result() const { return cooksInto > 0 ? cooksInto : makes; }
};

// What a merge makes depends on what stands in the kitchen, so EffectOf alone can't tell it.
// LearnScript and FoodFrom ask this to treat such rows apart.
bool IsMerge(const CF9& row)
{
    return row.op == Enum_CF9_op::A550_DeviceP1_MergeByPriorityWithFoodP2_ElseAddFoodP3 ||
           row.op == Enum_CF9_op::A551_DeviceP1_MergeByPriorityWithFoodP2_OrPutP3_OkP4_FailP5;
}

ActionEffect EffectOf(const CF9& row)
{
    using enum Enum_CF9_op;
    const int next = row.next;
    // A target of 0 means the row's own `next`: with next 7, a target of 0 gives 7 and a target of
    // 30 stays 30. Failure targets that are used without it end the script when they are 0.
    const auto orNext = [next](int target) { return target > 0 ? target : next; };
    const auto [p1, p2, p3, p4, p5, p6, p7, p8] = row.Parameters<1, 8>(); // as the operations' names say
    switch (row.op)
    {
    case A501_ToolCookFoodP1_MsP2:
    case A507_ToolReplaceFoodWithP1_StackP2: return {.makes = p1, .success = next};
    case A513_ToolCookFoodP1_MsP2_CookedFoodP3:
    case A562_CurrentDeviceForceCookFoodP1_MsP2_CookedP3: return {.makes = p1, .cooksInto = p3, .success = next};
    case A502_DeviceP1_CookFoodP2_MsP3_CookedFoodP4:
    case A561_DeviceP1_ForceCookFoodP2_MsP3_CookedP4: return {.makes = p2, .cooksInto = p4, .success = next};
    case A508_DeviceP1_ReplaceFoodWithP2_StackP3:
    case A509_DeviceP1_AddFoodP2_TimesP3: return {.makes = p2, .success = next};
    case A506_ClearDeviceP1FoodP2_TimesP3:
    // Success and failure are the same here, because the script goes on whether or not there was
    // something to remove. LearnScript then follows the row only once.
    case A523_DeviceP1_FoodP2_MinusByPriorityP3: return {.needs = p2, .success = next, .failure = next};
    case A510_DeviceP1_ReplaceFoodP2_WithP3_StackP4:
        return {.needs = p2, .makes = p3, .success = next, .failure = next};
    case A512_DeviceP1_ReplaceOneFoodP2_WithP3_StackP4_OkP5_FailP6:
        return {.needs = p2, .makes = p3, .success = orNext(p5), .failure = orNext(p6)};
    case A550_DeviceP1_MergeByPriorityWithFoodP2_ElseAddFoodP3: return {.makes = p3, .success = next};
    case A551_DeviceP1_MergeByPriorityWithFoodP2_OrPutP3_OkP4_FailP5:
        return {.makes = p3, .success = orNext(p4), .failure = p5};
    case A552_DeviceP1_ReplaceByPriorityFoodP2_CookP3_MsP4_CookedP5_OkP6_FailP7:
        return {.needs = p2, .makes = p3, .cooksInto = p5, .success = orNext(p6), .failure = p7};
    case A553_DeviceP1_ReplaceByPriorityFoodP2_CookP3_MsP4_CookedP5_TimesP6_OkP7_FailP8:
    case A554_DeviceP1_ReplaceByPriorityFoodP2_CookP3_MsP4_CookedP5_OrAddP6_OkP7_FailP8:
        return {.needs = p2, .makes = p3, .cooksInto = p5, .success = orNext(p7), .failure = p8};
    // Rows of other kinds make nothing, but the script must still be followed through them.
    default: return {.success = next};
    }
}

// The food that an action puts on an empty slot when it finds nothing to cook.
int FallbackOf(const CF9& row)
{
    using enum Enum_CF9_op;
    // Only this operation has a fallback. LearnScript notes it as made without the needed food,
    // and FoodFrom uses it when that food is lacking.
    if (row.op != A554_DeviceP1_ReplaceByPriorityFoodP2_CookP3_MsP4_CookedP5_OrAddP6_OkP7_FailP8) return 0;
    const auto [orAdd] = row.Parameters<6>();
    return orAdd;
}

// The foods that must be there for a condition to hold.
std::set<int> FoodsTestedBy(const CF9& row, const ZQ_FightDataManager& run)
{
    using enum Enum_CF9_op;
    const auto [p1, p2] = row.Parameters<1, 2>();
    switch (row.op)
    {
    case C130_ToolHasFoodP1_DoP2_ElseP3:
    case C132_ToolHasFoodP1_StackP2_DoP3_ElseP4:
    case C140_AnyToolOfDeviceHasFoodP1_DoP2_ElseP3: return {p1};
    case C131_DeviceP1_HasFoodP2_DoP3_ElseP4: return {p2};
    case C150_ToolFoodHasUnlockedSidesP1toP7_DoP8_ElseP9: break;
    default: return {};
    }
    const auto listed = row.Parameters<1, 7>();
    std::set<int> sides(listed.begin(), listed.end());
    // Sides that aren't unlocked yet are no inputs, or the planner would try to make foods that
    // the condition doesn't ask for.
    std::erase_if(sides, [&run](int side) { return !ScriptConditions::IsVisualFoodUnlock(run, side); });
    return sides;
}
} // namespace

// ---- what the kitchen can make

ScriptedPlanner::ScriptedPlanner(const ZQ_FightDataManager& run) : m_run(&run), m_scripts(run.Config().VisualConfig())
{
    // The order of this list settles ties later: where several slots would do, the searches take
    // the first.
    for (const auto& device : run.Devices()) std::ranges::copy(device->ToolsByOrder(), std::back_inserter(m_slots));
    LearnRecipes();
    for (const auto* entries : {&m_scripts->ListTouch(), &m_scripts->ListAuto()})
        for (const CF9* entry : *entries)
        {
            const auto [device, level] = entry->Parameters<1, 2>();
            // An entry without a level counts at each level; one for level 2 is learnt only if the
            // device is at 2 now. Levels are read just once, so a planner knows the kitchen as it
            // was when it was built.
            if (const int lv = run.GetDeviceLvById(device); lv > 0 && (level < 1 || level == lv))
                LearnScript(RowAfter(*entry, entry->next), {});
        }
}

void ScriptedPlanner::LearnRecipes()
{
    const ZQ_FightConfig& config = m_run->Config();
    // No inputs: a tap on the device is enough, so Cost gives such a food 1.
    for (const auto& device : m_run->Devices())
        for (const int food : device->Cfg->CreateFoodList) m_inputsOf.insert({food, {}});
    // A recipe that gives back its own food would only be a circle, and one for a device that this
    // kitchen lacks can't be cooked.
    for (const CF5& recipe : config.m_CF5_Craft.data)
        if (recipe.result != recipe.food && m_run->GetDeviceById(recipe.device))
            m_inputsOf.insert({recipe.result, {recipe.food}});
    for (const CF4& food : config.m_CF4_Food.data)
    {
        for (const ZQ_FoodMergeCfg& rule : config.GetFoodMergeCfgById(food.id))
            m_inputsOf.insert({rule.TargetId, {rule.Id1, rule.Id2}});
        if (food.ServeFoodId > 0) m_inputsOf.insert({food.ServeFoodId, {food.id}});
        const int withered = m_scripts->GetVisualFoodDurationWitherIdById(food.id, *m_run);
        if (withered > 0) m_inputsOf.insert({withered, {food.id}}); // dough that rises
        // A withered food is thus both something to make and something to clear away. ClearSpoiled
        // tells the two apart by whether an order has reserved the slot.
        m_spoiled.insert({food.burnsTo, withered});
    }
}

// Follows a script down each branch and notes what the foods on the way were made from. The trail
// is passed by value, so one branch doesn't see what another has gathered. Its step count ends
// scripts that jump back.
void ScriptedPlanner::LearnScript(const CF9* row, Trail trail)
{
    if (!row || ++trail.steps > ZQ_VisualCook::MaxSteps) return;
    if (ScriptConditions::BranchesOf(*row)) return LearnCondition(*row, trail);

    const ActionEffect effect = EffectOf(*row);
    // Followed before this row's needs join the trail, since on this way the needed food was not
    // there.
    if (effect.failure != effect.success) LearnScript(RowAfter(*row, effect.failure), trail);
    // Notes one way to make the food: all inputs so far, and `alsoNeeds` for this way alone. With
    // inputs {3}, food 8 and alsoNeeds 5, the way to 8 is {3, 5}, while the trail keeps {3}.
    const auto learn = [&](int food, int alsoNeeds = 0) {
        if (food < 1) return;
        std::set<int>& inputs = m_inputsOf.emplace(food, trail.inputs)->second;
        if (alsoNeeds > 0) inputs.insert(alsoNeeds);
        trail.made.insert(food);
    };
    // Comes before the needs are added, because the fallback is put down just when the needed food
    // is missing.
    learn(FallbackOf(*row));
    // What the script has made itself needn't be there beforehand. If it makes 11 and then turns
    // 11 into 12, then 11 is no input of 12.
    if (effect.needs > 0 && !trail.made.contains(effect.needs)) trail.inputs.insert(effect.needs);
    learn(effect.Result());
    if (IsMerge(*row))
    {
        const auto [added] = row->Parameters<2>();
        // Each rule of the added food is a way to its target, with the rule's other food as one
        // more input.
        for (const ZQ_FoodMergeCfg& rule : m_run->Config().GetFoodMergeCfgById(added)) learn(rule.TargetId, rule.Id2);
        if (!m_scripts->GetVisualSubFoodSpecialMerge(added).empty()) learn(added);
    }
    LearnScript(RowAfter(*row, effect.success), trail);
}

// Where the condition holds, the tested foods must have been there, so they become inputs of all
// that follows. The other branch goes on with the trail as it was. The caller must have checked
// that the row has branches.
void ScriptedPlanner::LearnCondition(const CF9& row, const Trail& trail)
{
    const auto [yes, no] = *ScriptConditions::BranchesOf(row);
    Trail holds = trail;
    for (const int food : FoodsTestedBy(row, *m_run))
        if (!trail.made.contains(food)) holds.inputs.insert(food);
    LearnScript(RowAfter(row, yes), holds);
    LearnScript(RowAfter(row, no), trail);
}

const CF9* ScriptedPlanner::RowAfter(const CF9& row, int target) const
{
    // A target below 1 ends the script, and CF9::NextRow means the following id: from row 40 to
    // row 41.
    return target < 1 ? nullptr : m_scripts->GetConfigById(target == CF9::NextRow ? row.id + 1 : target);
}

// ---- what would come of a tap

ScriptedPlanner::Foods ScriptedPlanner::Preview(ZQ_DeviceTool& slot) const
{
    // Lists what a tap on this slot would make, without changing the kitchen. A device with touch
    // scripts is judged by these alone; the plain rules for merging, cooking and producing serve
    // the rest.
    const ZQ_Device& device = slot.Device();
    Foods made;
    bool hasScript = false;
    for (const CF9* entry : m_scripts->ListTouch())
    {
        if (!device.IsScripted || !device.StartsOnTouch(*entry)) continue;
        // Set before `enabled` is looked at: a device whose matching scripts are all switched off
        // must not fall through to the plain rules.
        hasScript = true;
        if (entry->enabled == 1) PreviewScript(RowAfter(*entry, entry->next), &slot, made);
    }
    if (hasScript || slot.Status() == ZQ_DeviceTool_Status::Cooking1) return made;

    // A food that stands in the slot is merged if it can be, and only otherwise moved on by a
    // recipe.
    if (const ZQ_Food* food = slot.UsableFood())
        for (const int result : {PreviewMerge(food->Id()), PreviewRecipe(food->Id(), device.Id)})
            if (result > 0) return {result};
    // Without a usable result from the slot's food, a tap can only bring a new food, and only
    // where production is manual.
    if (device.Cfg->production != Enum_CF3_m::Manual) return {};
    for (const int food : device.Cfg->CreateFoodList)
        for (const int result : {PreviewRecipe(food, 0), PreviewMerge(food)})
            if (result > 0) return {result};
    return {};
}

// Conditions see the kitchen as it is now, without what the steps before them would have changed.
void ScriptedPlanner::PreviewScript(const CF9* row, Slot slot, Foods& made) const
{
    // The limit ends scripts that jump back, as in LearnScript.
    for (int step = 0; row && step < ZQ_VisualCook::MaxSteps; step++)
    {
        const ScriptConditions::Choice choice = ScriptConditions::BranchesOf(*row)
                                                    ? ScriptConditions::Choose(*row, *m_run, *slot)
                                                    : ScriptConditions::Choice{PreviewAction(*row, made), slot};
        // A condition may pick another slot, and the conditions after it look at that one.
        slot = choice.slot;
        row = RowAfter(*row, choice.target);
    }
}

int ScriptedPlanner::PreviewAction(const CF9& row, Foods& made) const
{
    // Target 0 makes RowAfter return null, which ends the preview.
    if (IsHeldUp(row)) return 0;
    const std::optional<int> food = FoodFrom(row, made);
    // No value and 0 differ: without a value the script takes its failure branch, with 0 it goes
    // on as a success that made nothing.
    if (!food) return EffectOf(row).failure;
    if (*food > 0) made.push_back(*food);
    return EffectOf(row).success;
}

// Its script ends there, because the device that it fills is full.
bool ScriptedPlanner::IsHeldUp(const CF9& row) const
{
    using enum Enum_CF9_op;
    if (row.op == A502_DeviceP1_CookFoodP2_MsP3_CookedFoodP4)
    {
        const ZQ_Device* device = m_run->GetDeviceById(row.About());
        return !device || !device->VisualGetIdleTool();
    }
    if (row.op != A571_DeviceP1_ThrowFoodP2_FlyLookP3_ToDeviceP4_FlyMsP5) return false;
    // `look` is unpacked only because it lies between the two parameters that matter.
    const auto [food, look, targetId] = row.Parameters<2, 4>();
    const ZQ_Device* target = m_run->GetDeviceById(targetId);
    return !target || !target->VisualCanStorageFoodFly(food);
}

// 0 when it makes nothing; none when it lacks what it needs.
std::optional<int> ScriptedPlanner::FoodFrom(const CF9& row, const Foods& made) const
{
    if (IsMerge(row))
    {
        const ZQ_VisualAction::Merge merge = ZQ_VisualAction::FindMerge(row, *m_run);
        const auto [added] = row.Parameters<2>();
        if (!merge.slot) return std::nullopt;
        // A side that is laid on top stays the food it was; otherwise the two become the merged
        // one.
        return merge.addsSide ? added : merge.result;
    }
    const ActionEffect effect = EffectOf(row);
    const ZQ_Device* device = m_run->GetDeviceById(row.About());
    // A food counts as there if the device holds it or an earlier step of this preview has made
    // it. With 12 in `made`, a step that needs 12 works although the kitchen has none yet.
    const bool lacksFood =
        effect.needs > 0 && !(device && device->GetFoodById(effect.needs)) && !std::ranges::count(made, effect.needs);
    if (lacksFood)
    {
        const int fallback = FallbackOf(row);
        // The fallback needs an empty slot; without one, the step fails like any other that lacks
        // its food.
        return fallback > 0 && device && device->VisualGetIdleTool() ? std::optional(fallback) : std::nullopt;
    }
    const bool onlyAdds = row.op == Enum_CF9_op::A509_DeviceP1_AddFoodP2_TimesP3;
    // When the device has no room for an added food, the step makes nothing, but the script still
    // goes on along its success branch.
    return onlyAdds && !(device && device->VisualCanStorageFood(effect.Result())) ? 0 : effect.Result();
}

int ScriptedPlanner::PreviewRecipe(int food, int fromDevice) const
{
    // Takes the first recipe whose device has room for the result. A full device doesn't end the
    // search, so another device's recipe may still be found.
    for (const CF5* recipe : m_run->Recipes().FindRecipe(food, fromDevice))
        if (const ZQ_Device* device = m_run->GetDeviceById(recipe->device);
            device && device->CanStorageFood(recipe->result))
            return recipe->result;
    return 0;
}

int ScriptedPlanner::PreviewMerge(int food) const
{
    // The partner in the slot with the lowest order wins, whichever rule it belongs to. If rule
    // one finds its partner in slot 4 and rule two in slot 2, rule two's target is the result.
    const ZQ_DeviceTool* first = nullptr;
    int result = 0;
    for (const ZQ_FoodMergeCfg& rule : m_run->Config().GetFoodMergeCfgById(food))
        for (const Slot slot : m_run->GetDeviceToolsWhereHaveFood(rule.Id2))
            if (!first || slot->Order() < first->Order()) first = slot, result = rule.TargetId;
    return result;
}

// ---- what is lacking

void ScriptedPlanner::TakeStock()
{
    // Everything is rebuilt, as Need takes units out of the stock and fills the other lists.
    m_stock.clear();
    m_reserved.clear();
    m_wanted.clear();
    m_isWaiting = false;
    // One entry for each unit: a stack of three can be reserved three times.
    for (const Slot slot : m_slots)
        if (const ZQ_Food* food = slot->UsableFood(); food && food->FoodObject())
            for (int unit = 0; unit < food->FoodObject()->StackCount; unit++) m_stock.emplace(food->Id(), slot);

    Foods coming;
    for (const Slot slot : m_slots)
        if (const ZQ_Food* food = slot->UsableFood();
            food && food->HasRecipe() && slot->Status() == ZQ_DeviceTool_Status::Cooking1)
            for (const CF5* recipe : m_run->Recipes().FindRecipe(food->Id(), 0))
                if (recipe->device == slot->DeviceId()) coming.push_back(recipe->result);
    for (const ZQ_VisualCook& cook : m_run->VisualCookList())
    {
        const CF9& row = cook.CurrentAct()->Cfg();
        const ActionEffect effect = EffectOf(row);
        // Listed before the rest of the script is previewed, so that later steps which need this
        // food find it in the list.
        coming.push_back(effect.cooksInto);
        PreviewScript(RowAfter(row, effect.success), &cook.Tool(), coming);
    }
    // Without a slot, because they can't be used yet. Need recognises by this that an order has to
    // wait.
    for (const int food : coming) m_stock.emplace(food, nullptr);
}

// The number of steps to a food, from what is in stock.
int ScriptedPlanner::Cost(int food, int depth) const
{
    // Nothing is reserved here, so Cost can compare ways freely. Example: a dish is made from 5
    // and 6, where 5 is in stock and 6 comes from a tap on its device. Then 5 costs 0, 6 costs 1,
    // and the dish 1 + 0 + 1 = 2.
    if (m_stock.contains(food)) return 0;
    int least = Unreachable;
    if (depth < LongestRecipe)
        for (auto [way, end] = m_inputsOf.equal_range(food); way != end; ++way)
            least = std::min(least, 1 + Cost(way->second, depth + 1));
    return least;
}

int ScriptedPlanner::Cost(const std::set<int>& inputs, int depth) const
{
    int sum = 0;
    // Once an input is out of reach, the other ones needn't be searched.
    for (auto food = inputs.begin(); food != inputs.end() && sum < Unreachable; ++food) sum += Cost(*food, depth);
    return sum;
}

// Reserves a unit of the food, or else lists it as wanted and does the same for the inputs of its
// cheapest way. A reserved unit leaves the stock, so two orders can't both count on it.
void ScriptedPlanner::Need(int food, int depth)
{
    // Equal keys keep the order in which they were added, and TakeStock adds the standing units
    // first. So these are reserved before the ones that are still being made.
    if (const auto unit = m_stock.lower_bound(food); unit != m_stock.end() && unit->first == food)
    {
        m_reserved.insert(unit->second);
        m_isWaiting |= !unit->second;
        m_stock.erase(unit);
        return;
    }
    // Goes in before its inputs, so that TapForWanted prefers the tap that finishes a dish to one
    // that begins it.
    m_wanted.push_back(food);
    const auto [first, end] = m_inputsOf.equal_range(food);
    // A food without a known way stays on the list. Decide then doesn't take the orders for
    // fulfilled.
    if (first == end || depth >= LongestRecipe) return;
    const auto best =
        std::ranges::min_element(first, end, {}, [&](const auto& way) { return Cost(way.second, depth + 1); });
    for (const int input : best->second) Need(input, depth + 1);
}

ZQ_DeviceTool* ScriptedPlanner::TapForWanted() const
{
    if (m_wanted.empty()) return nullptr;
    // Keeps the first slot for each food. The choice between foods is left to the order of
    // m_wanted.
    std::map<int, Slot> tapFor;
    for (const Slot slot : m_slots)
        for (const int food : Preview(*slot)) tapFor.try_emplace(food, slot);
    for (const int food : m_wanted)
        if (tapFor.contains(food)) return tapFor[food];
    return nullptr;
}

// ---- deciding

ScriptedPlanner::Move ScriptedPlanner::Decide(const Foods& orderedFoods, Foresight foresight)
{
    // Serving needs no stock, so it is tried before the work of taking it.
    if (const Slot ready = FindServable(orderedFoods)) return {ready};
    TakeStock();
    for (const int food : orderedFoods) Need(food);
    if (const Move rescue = ClearSpoiled(); rescue.slot) return rescue;
    if (const Slot next = TapForWanted()) return {next};
    // If something reserved is still cooking, waiting may solve the problem, so nothing is thrown
    // away for it.
    if (!m_wanted.empty()) return m_isWaiting ? Move{} : MakeRoom();
    if (foresight == Foresight::OnlyOrders) return {};

    // One of each plain dish that keeps.
    for (const CF4& food : m_run->Config().m_CF4_Food.data)
        if (food.isDish == 1 && food.MergeFoodList.empty() && food.burnsTo < 1 && Cost(food.id, 0) < Unreachable &&
            m_scripts->GetVisualFoodDurationMaxById(food.id, *m_run) < 1)
            Need(food.id);
    return {TapForWanted()};
}

ZQ_DeviceTool* ScriptedPlanner::FindServable(const Foods& orderedFoods) const
{
    // Earlier orders go first. The food may be the ordered one or turn into it when served, and a
    // customer must still be there who takes it.
    for (const int ordered : orderedFoods)
        for (const Slot slot : m_slots)
            if (const ZQ_Food* food = slot->GetFood(); food && food->CanServe() &&
                                                       (food->Id() == ordered || food->ServeFoodId() == ordered) &&
                                                       !m_run->GetCustomerListForServeFood(ordered).empty())
                return slot;
    return nullptr;
}

// Moves on what is about to burn, and removes what has burnt or withered.
ScriptedPlanner::Move ScriptedPlanner::ClearSpoiled() const
{
    constexpr float AboutToBurn = 60;
    for (const Slot slot : m_slots)
    {
        const ZQ_Food* food = slot->UsableFood();
        if (!food) continue;
        const bool isInDanger =
            slot->Status() == ZQ_DeviceTool_Status::Cooking2 && food->Cooking2Progress() > AboutToBurn;
        // A tap that leads on saves the food, so it is tried before discarding.
        if (isInDanger && !Preview(*slot).empty()) return {slot};
        const bool isSpoiled = m_spoiled.contains(food->Id()) && !m_reserved.contains(slot);
        // Danger of burning outweighs a reservation, since the order would lose the food anyway. A
        // food that only counts as spoiled stays if it is reserved, as risen dough may be what an
        // order needs.
        if ((isInDanger || isSpoiled) && MayDiscard(*food)) return {.slot = slot, .discards = true};
    }
    return {};
}

// Nothing leads on: a food that nobody has ordered fills its device, or would catch another's topping.
ScriptedPlanner::Move ScriptedPlanner::MakeRoom() const
{
    for (const Slot slot : m_slots)
        if (const ZQ_Food* food = slot->UsableFood(); food && !m_reserved.contains(slot) && MayDiscard(*food))
            if (!slot->Device().VisualGetIdleTool() || !food->Cfg()->MergeFoodList.empty())
                return {.slot = slot, .discards = true};
    return {};
}

bool ScriptedPlanner::MayDiscard(const ZQ_Food& food) const
{
    // The level's rules can forbid the trash altogether, even for foods that could be discarded.
    return food.CanDiscard() && !Forbids(m_run->LevelCfg().lc_Real, Enum_CF2_1_lc::Trash);
}
