#pragma once
// The small components of devices that throw, and of foods that are thrown or wither.

#include "level/view/scripted/ZQ_VisualFoodFly.h"

// Where a device's thrown foods take off.
class ZQ_VisualDevice_FoodThrowPoint final : public Component
{
public:
    void Init(); // removes the foods that it has thrown and that are still in the air
    void Add(ZQ_VisualFoodFly& fly);

private:
    std::vector<Ref<ZQ_VisualFoodFly>> m_FoodFlyList;
};

// On the template of a thrown food. Its children are variants of the look, of which each flight shows one.
class ZQ_VisualFoodItemRandomRenderer final : public Component
{
public:
    void Init() const;
};

// Marks the template of a withered food.
class ZQ_VisualFoodDurationDone final : public Component
{
};
