#pragma once

#include "engine/scene/ComponentClass.h"

#include <vector>

// A dish as it is drawn in an order: a template of the kitchen, put together from parts like the dish itself.
namespace ZQ_MonoUIFood
{
// With a list of foods, only the parts that are in it are shown: one drawing serves all that can be on a plate.
void Init(Node& dish, const std::vector<int>* foodExtends = nullptr);
} // namespace ZQ_MonoUIFood

// A part of a drawn dish. It looks like the food of that id does at its level in this run.
class ZQ_MonoUIFoodItem final : public Component
{
public:
    static void Describe(Description<ZQ_MonoUIFoodItem>& is);

    int Id = 0;
    void Init();

private:
    std::string ex; // what the names of its looks may end in
};
