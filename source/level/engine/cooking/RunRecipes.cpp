/*
 * Finds a slot for a food and puts it there: the food merges into another one, starts or stacks a
 * recipe's result, or first turns into a different food. A food already in the kitchen tries
 * merges first, then recipes on other devices, then rows without a device, whose results enter as
 * new foods. The first way that finds a slot wins. The lookups here only pick config rows and a
 * slot; the slot or its device does the storing, and a placement clears the flag that a
 * reservation sets.
 */
#include "level/engine/cooking/RunRecipes.h"

#include "engine/base/Format.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/run/ZQ_FightDataManager.h"

namespace
{
// A recipe, and a slot that can take its result.
struct ZQ_FoodNewRecipe
{
    ZQ_DeviceTool* tool = nullptr;
    const CF5* recipe = nullptr;
};

// A merge rule, and a slot that holds the rule's other food.
struct ZQ_FoodMerge
{
    ZQ_DeviceTool* tool = nullptr;
    const ZQ_FoodMergeCfg* recipe = nullptr;
};

// The tapped slot if it is a candidate, else the candidate of the lowest order.
ZQ_FoodNewRecipe ChooseRecipe(const ZQ_FightDataManager& run, const RunRecipes::Rows& recipes,
                              const ZQ_DeviceTool* tapped)
{
    ZQ_FoodNewRecipe best;
    for (const CF5* recipe : recipes)
    {
        const ZQ_Device* device = run.GetDeviceById(recipe->device);
        if (!device) continue;
        for (ZQ_DeviceTool* slot : device->GetCanStorageFoodToolList(recipe->result))
        {
            if (slot->HaveFood() && recipe->milliseconds > 0) continue; // nothing cooks on top of a stack
            // The tapped slot ends the search at once, whatever its order. Otherwise the strict
            // comparison below keeps the first of equals: with orders 3, 1 and 1, the first slot
            // of order 1 wins, so earlier rows win ties.
            if (slot == tapped) return {slot, recipe};
            if (!best.tool || slot->Order() < best.tool->Order()) best = {slot, recipe};
        }
    }
    return best;
}

ZQ_DeviceTool* Reserve(ZQ_DeviceTool& slot)
{
    slot.StorageFoodFlag = true;
    return &slot;
}
} // namespace

ZQ_DeviceTool* RunRecipes::OnGenerateFood(const ZQ_DeviceTool* tapped, ZQ_Food& food) const
{
    // Read before the move, because a merge can change this very food in place, and the sound at
    // the end belongs to the food that was moved.
    const int id = food.Id();
    if (food.DeviceId() < 1) ZQDebug::LogError(Format("食物存放的设备ID异常,ID:{0}", id));
    ZQ_DeviceTool* target = OnDoFoodMerge(id, tapped);
    if (!target) target = OnDoRecipe(id, FindRecipe(id, food.DeviceId()), tapped);
    for (const CF5* recipe : FindRecipeWithoutTool(id))
        if (!target) target = OnGenerateNewFood(tapped, recipe->result);
    if (!target) return nullptr;
    // If the result is in the food's own slot, that slot already holds it, and removing the food
    // would remove the result too.
    if (target != food.Slot()) food.TriggerDestory();
    m_run.PlayFoodSound(id);
    return target;
}

ZQ_DeviceTool* RunRecipes::OnGenerateNewFood(const ZQ_DeviceTool* tapped, int foodId) const
{
    // Rows for a device have an id above 0, so 0 excludes none of them: a new food may go to any
    // device.
    constexpr int NoDevice = 0;
    ZQ_DeviceTool* target = OnDoRecipe(foodId, FindRecipe(foodId, NoDevice), tapped);
    if (!target) target = OnDoFoodMerge(foodId, tapped);
    if (target) m_run.PlayFoodSound(foodId);
    return target;
}

// ---- recipes

RunRecipes::Rows RunRecipes::FindRecipe(int foodId, int deviceId) const
{
    Rows recipes;
    // A level of 0 fits every device level; any other must match exactly, so a row for level 2 is
    // skipped at level 3. The pointers lead into the config table and are valid only as long as
    // its rows stay in place.
    for (const CF5& recipe : m_run.Config().m_CF5_Craft.data)
        if (recipe.food == foodId && recipe.device > 0 && recipe.device != deviceId &&
            (recipe.deviceLevel == 0 || recipe.deviceLevel == m_run.GetDeviceLvById(recipe.device)))
            recipes.push_back(&recipe);
    return recipes;
}

RunRecipes::Rows RunRecipes::FindRecipeWithoutTool(int foodId) const
{
    Rows recipes;
    for (const CF5& recipe : m_run.Config().m_CF5_Craft.data)
        if (recipe.food == foodId && recipe.device < 1 && recipe.result > 0) recipes.push_back(&recipe);
    return recipes;
}

ZQ_DeviceTool* RunRecipes::OnDoRecipe(int foodId, const Rows& recipes, const ZQ_DeviceTool* tapped,
                                      Placement placement) const
{
    const auto [slot, recipe] = ChooseRecipe(m_run, recipes, tapped);
    if (!slot) return nullptr;
    if (placement == Placement::ReserveOnly) return Reserve(*slot);
    if (recipe->receiver < 1 && recipe->units > 1)
    {
        // Several units may spread over the device's slots, but the caller still gets the chosen
        // slot, not the one that took the last unit.
        slot->Device().AddFood(recipe->result, recipe->units, {.from = tapped});
        return slot;
    }
    slot->ExpectFoodFrom(tapped);
    if (slot->OnStackFood(recipe->result, 1)) return slot;
    // Stacking failed, so the food starts as the ingredient and carries its recipe with it. The
    // slot decides whether it has to cook or is done at once.
    auto food = std::make_unique<ZQ_Food>(foodId, slot->DeviceId());
    if (!food->Cfg()) return nullptr;
    food->SetRecipe(*recipe);
    slot->OnStartCookingNewFood(std::move(food));
    return slot;
}

// ---- merges

ZQ_DeviceTool* RunRecipes::OnDoFoodMerge(int foodId, const ZQ_DeviceTool* tapped, Placement placement) const
{
    ZQ_FoodMerge best;
    // The tapped slot has no priority here, unlike in a recipe: the lowest order among the slots
    // of all devices wins, and the first one found wins a tie.
    for (const ZQ_FoodMergeCfg& rule : m_run.Config().GetFoodMergeCfgById(foodId))
        for (ZQ_DeviceTool* slot : m_run.GetDeviceToolsWhereHaveFood(rule.Id2))
            if (!best.tool || slot->Order() < best.tool->Order()) best = {slot, &rule};
    if (!best.tool) return nullptr;
    if (placement == Placement::ReserveOnly) return Reserve(*best.tool);
    best.tool->ExpectFoodFrom(tapped);
    best.tool->OnChangeFood(best.recipe->TargetId);
    return best.tool;
}
