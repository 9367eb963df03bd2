#pragma once

#include "level/engine/cooking/CookingViews.h"
#include "level/view/scripted/ZQ_VisualFoodFly.h"

// Where thrown foods land, in the look of a slot. It is their parent while they fly.
class ZQ_VisualFoodFlyTarget final : public FoodFlyTargetView
{
public:
    bool StartFlight(const Node& thrower, const FoodThrow& flight) override;

    // Only flights added here count against the slot's room. Those of scripts aren't, so the player can throw in a row.
    int GetFlyFoodCount() const override;

    // asleep
    void AddFlyFood(ZQ_VisualFoodFly& fly) { m_FlyList.emplace_back(&fly); }

private:
    std::vector<Ref<ZQ_VisualFoodFly>> m_FlyList;
};
