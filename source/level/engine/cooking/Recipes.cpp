// Where a tapped food goes: it merges into another food, moves to the device of its next recipe, or turns into a food that
// can do one of these.

#include "engine/base/Format.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/run/ZQ_FightDataManager.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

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
ZQ_FoodNewRecipe ChooseRecipe(const ZQ_FightDataManager& run, const ZQ_FightDataManager::Recipes& recipes,
                              const ZQ_DeviceTool* tapped)
{
    ZQ_FoodNewRecipe best;
    for (const CF5* recipe : recipes)
    {
        const ZQ_Device* device = run.GetDeviceById(recipe->device);
        // A recipe can name a device that this run doesn't have.
        if (!device) continue;
        for (ZQ_DeviceTool* slot : device->GetCanStorageFoodToolList(recipe->result))
        {
            if (slot->HaveFood() && recipe->milliseconds > 0) continue; // nothing cooks on top of a stack
            // The tapped slot wins at once, whatever its order and whichever recipes are still to
            // come.
            if (slot == tapped) return {slot, recipe};
            // Among equal orders the first one found stays: with orders 2, 1, 1 the second slot is
            // taken. So the order of the recipes decides ties.
            if (!best.tool || slot->Order() < best.tool->Order()) best = {slot, recipe};
        }
    }
    return best;
}

// Marks the slot as promised without putting anything on it.
ZQ_DeviceTool* Reserve(ZQ_DeviceTool& slot)
{
    slot.StorageFoodFlag = true;
    return &slot;
}
} // namespace

// Tries a merge first, then a recipe on another device, then the foods it can turn into without
// one. Returns the slot that took it, or null, and then the food stays where it is.
ZQ_DeviceTool* ZQ_FightDataManager::OnGenerateFood(const ZQ_DeviceTool* tapped, ZQ_Food& food)
{
    const int id = food.Id();
    if (food.DeviceId() < 1) ZQDebug::LogError(Format("食物存放的设备ID异常,ID:{0}", id));
    ZQ_DeviceTool* target = OnDoFoodMerge(id);
    if (!target) target = OnDoRecipe(id, FindRecipe(id, food.DeviceId()), tapped);
    // The first conversion that finds a place ends the search. It goes one step deep, since
    // OnGenerateNewFood doesn't look for further conversions.
    for (const CF5* recipe : FindRecipeWithoutTool(id))
        if (!target) target = OnGenerateNewFood(tapped, recipe->result);
    if (!target) return nullptr;
    // The target can be the food's own slot, as a converted food may go back to the same device.
    // That slot has been dealt with by then, so the old food is destroyed only if the target is
    // elsewhere.
    if (target != food.Slot()) food.TriggerDestory();
    PlayFoodSound(id);
    return target;
}

// For a food that isn't on a slot yet. Recipes come before merges here, the reverse of
// OnGenerateFood. Its sound is played here, and that of the tapped food follows in the caller.
ZQ_DeviceTool* ZQ_FightDataManager::OnGenerateNewFood(const ZQ_DeviceTool* tapped, int foodId)
{
    // Recipes for a device have ids above 0, so 0 as the current device rules none of them out.
    constexpr int NoDevice = 0;
    ZQ_DeviceTool* target = OnDoRecipe(foodId, FindRecipe(foodId, NoDevice), tapped);
    if (!target) target = OnDoFoodMerge(foodId);
    if (target) PlayFoodSound(foodId);
    return target;
}

// ---- recipes

ZQ_FightDataManager::Recipes ZQ_FightDataManager::FindRecipe(int foodId, int deviceId) const
{
    Recipes recipes;
    // The device that the food is on is skipped, or it would go round in place. Device level 0
    // fits any level, another must match exactly: a recipe for level 2 is no longer found at level
    // 3.
    for (const CF5& recipe : m_config->m_CF5_Craft.data)
        if (recipe.food == foodId && recipe.device > 0 && recipe.device != deviceId &&
            (recipe.deviceLevel == 0 || recipe.deviceLevel == GetDeviceLvById(recipe.device)))
            recipes.push_back(&recipe);
    return recipes;
}

ZQ_FightDataManager::Recipes ZQ_FightDataManager::FindRecipeWithoutTool(int foodId) const
{
    Recipes recipes;
    // A device below 1 marks a conversion that needs no device; rows without a result are passed
    // over.
    for (const CF5& recipe : m_config->m_CF5_Craft.data)
        if (recipe.food == foodId && recipe.device < 1 && recipe.result > 0) recipes.push_back(&recipe);
    return recipes;
}

ZQ_DeviceTool* ZQ_FightDataManager::OnDoRecipe(int foodId, const Recipes& recipes, const ZQ_DeviceTool* tapped,
                                               Placement placement)
{
    const auto [slot, recipe] = ChooseRecipe(*this, recipes, tapped);
    if (!slot) return nullptr;
    // Has to come before anything is placed: the caller wants just the slot, and the kitchen stays
    // as it is.
    if (placement == Placement::ReserveOnly) return Reserve(*slot);
    // Several units without a receiver are handed to the device as a whole, not to the chosen
    // slot, which is still returned as the sign of success.
    if (recipe->receiver < 1 && recipe->units > 1)
    {
        slot->Device().AddFood(recipe->result, recipe->units);
        return slot;
    }
    // Joining a stack is tried first; only if that fails does a new food start. That one begins
    // under the ingredient's id and carries the recipe, while stacks get the result directly.
    if (slot->OnStackFood(recipe->result, 1)) return slot;
    auto food = std::make_unique<ZQ_Food>(foodId, slot->DeviceId());
    // A food without a row in the tables is given up before the slot receives it.
    if (!food->Cfg()) return nullptr;
    food->SetRecipe(*recipe);
    slot->OnStartCookingNewFood(std::move(food));
    return slot;
}

// ---- merges

std::vector<ZQ_DeviceTool*> ZQ_FightDataManager::GetDeviceToolsWhereHaveFood(int foodId) const
{
    std::vector<ZQ_DeviceTool*> slots;
    for (const auto& device : m_DeviceList)
        std::ranges::copy(device->FindToolsHaveFood(foodId), std::back_inserter(slots));
    return slots;
}

// Looks through all slots holding the other food of a rule and takes the lowest order. That food
// becomes the rule's TargetId in place; removing the tapped one is left to the caller.
ZQ_DeviceTool* ZQ_FightDataManager::OnDoFoodMerge(int foodId, Placement placement)
{
    ZQ_FoodMerge best;
    for (const ZQ_FoodMergeCfg& rule : m_config->GetFoodMergeCfgById(foodId))
        for (ZQ_DeviceTool* slot : GetDeviceToolsWhereHaveFood(rule.Id2))
            if (!best.tool || slot->Order() < best.tool->Order()) best = {slot, &rule};
    if (!best.tool) return nullptr;
    if (placement == Placement::ReserveOnly) return Reserve(*best.tool);
    best.tool->OnChangeFood(best.recipe->TargetId);
    return best.tool;
}

void ZQ_FightDataManager::PlayFoodSound(int foodId) const
{
    // The table holds offsets: sound 12 plays 8012. A food without a row, or with 0 or less, is
    // silent.
    constexpr int FirstCookingSound = 8000;
    const CF4* food = m_config->GetFoodCfgById(foodId);
    if (food && static_cast<int>(food->sound) > 0)
        ZQKitchenSoundsManager::Play(
            static_cast<Enum_CD11_Sounds_gt>(FirstCookingSound + static_cast<int>(food->sound)));
}
