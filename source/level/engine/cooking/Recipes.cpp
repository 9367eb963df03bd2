// Where a food goes when the player taps it: onto another one, to the device that cooks it further, or it turns into
// something by itself.

#include "engine/base/Format.h"
#include "framework/core/ZQDebug.h"
#include "level/engine/run/ZQ_FightDataManager.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"

ZQ_DeviceTool* ZQ_FightDataManager::OnGenerateFood(const ZQ_DeviceTool* tapped, ZQ_Food& food)
{
    const int id = food.Id();
    ZQ_DeviceTool* target = OnDoFoodMerge(id);
    if (!target) target = OnDoRecipe(id, food.DeviceId(), tapped);
    for (const CF5& recipe : m_config->m_CF5_Craft.data)
        if (!target && recipe.f1 == id && recipe.did < 1 && recipe.fr > 0)
            target = OnGenerateNewFood(tapped, recipe.fr);
    if (target && target != food.Slot()) food.TriggerDestory();
    return target;
}

ZQ_DeviceTool* ZQ_FightDataManager::OnGenerateNewFood(const ZQ_DeviceTool* tapped, int foodId)
{
    constexpr int FromNowhere = 0;
    ZQ_DeviceTool* target = OnDoRecipe(foodId, FromNowhere, tapped);
    if (!target) target = OnDoFoodMerge(foodId);
    if (target) PlayFoodSound(m_config->GetFoodCfgById(foodId));
    return target;
}

// ---- to a device that cooks it

ZQ_FightDataManager::Choice ZQ_FightDataManager::FindRecipe(int foodId, int fromDeviceId,
                                                            const ZQ_DeviceTool* tapped) const
{
    Choice best;
    for (const CF5& recipe : m_config->m_CF5_Craft.data)
    {
        if (recipe.f1 != foodId || recipe.did < 1 || recipe.did == fromDeviceId) continue;
        const ZQ_Device* device = GetDeviceById(recipe.did);
        if (!device || (recipe.dv != 0 && recipe.dv != device->Lv)) continue;
        for (const auto& slot : device->Tools())
        {
            if (!slot->CanCook(recipe)) continue;
            if (slot.get() == tapped) return {slot.get(), &recipe};
            if (!best.slot || slot->Order() < best.slot->Order()) best = {slot.get(), &recipe};
        }
    }
    return best;
}

ZQ_DeviceTool* ZQ_FightDataManager::OnDoRecipe(int foodId, int fromDeviceId, const ZQ_DeviceTool* tapped)
{
    const auto [slot, recipe] = FindRecipe(foodId, fromDeviceId, tapped);
    if (!slot) return nullptr;
    if (recipe->td < 1 && recipe->frc > 1)
    {
        slot->Device().AddFood(recipe->fr, recipe->frc);
        return slot;
    }
    if (slot->OnStackFood(recipe->fr, 1)) return slot;
    auto food = std::make_unique<ZQ_Food>(foodId, slot->Device().Id);
    if (!food->IsKnown()) return nullptr;
    food->SetRecipe(*recipe);
    slot->OnStartCookingNewFood(std::move(food));
    return slot;
}

// ---- onto another food

ZQ_DeviceTool* ZQ_FightDataManager::OnDoFoodMerge(int foodId)
{
    ZQ_DeviceTool* best = nullptr;
    int result = 0;
    for (const ZQ_FoodMergeCfg& merge : m_config->GetFoodMergeCfgById(foodId))
        for (const auto& device : m_DeviceList)
            for (const auto& slot : device->Tools())
            {
                if (!slot->HaveFood(merge.Id2) || (best && slot->Order() >= best->Order())) continue;
                // A pile can't become one dish without losing the rest.
                const FoodView* view = slot->GetFood()->FoodObject();
                if (view && view->StackCount > 1) continue;
                best = slot.get();
                result = merge.TargetId;
            }
    if (best) best->OnChangeFood(result);
    return best;
}

void ZQ_FightDataManager::PlayFoodSound(const CF4* food)
{
    constexpr int FirstOfCooking = 8000;
    if (food && static_cast<int>(food->cs) > 0)
        ZQKitchenSoundsManager::Play(static_cast<Enum_CD11_Sounds_gt>(FirstOfCooking + static_cast<int>(food->cs)));
}
