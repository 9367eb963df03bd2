#pragma once

#include "level/engine/cooking/CookingViews.h"
#include "level/view/scripted/ZQ_VisualFoodFly.h"

// Where thrown foods land, in the look of a slot. It is their parent while they fly.
class ZQ_VisualFoodFlyTarget final : public FoodFlyTargetView
{
public:
    bool StartFlight(const Node& thrower, const FoodThrow& flight) override;

    // A flight counts against the slot's room until it lands, so that quick taps don't throw more than fits.
    void AddFlyFood(ZQ_VisualFoodFly& fly);
    int GetFlyFoodCount() const override;

private:
    std::vector<Ref<ZQ_VisualFoodFly>> m_FlyList;
};
