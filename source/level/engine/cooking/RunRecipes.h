#pragma once

#include <vector>

class ZQ_DeviceTool;
class ZQ_FightDataManager;
class ZQ_Food;
struct CF5;

// Where a food goes in a run: it merges into another food, moves to the device of its next recipe, or turns into a food that can
// do one of these. Each operation returns the slot that received the food, or null.
class RunRecipes
{
public:
    explicit RunRecipes(const ZQ_FightDataManager& run) : m_run(run) {}

    ZQ_DeviceTool* OnGenerateFood(const ZQ_DeviceTool* tapped, ZQ_Food& food) const; // moves a tapped food on
    ZQ_DeviceTool* OnGenerateNewFood(const ZQ_DeviceTool* tapped, int foodId) const; // places a new one

    using Rows = std::vector<const CF5*>;
    Rows FindRecipe(int foodId, int deviceId) const; // that take the food to another device than this one
    Rows FindRecipeWithoutTool(int foodId) const;
    enum class Placement { Now, ReserveOnly }; // ReserveOnly just sets the slot's StorageFoodFlag
    ZQ_DeviceTool* OnDoRecipe(int foodId, const Rows& recipes, const ZQ_DeviceTool* tapped,
                              Placement placement = {}) const;
    ZQ_DeviceTool* OnDoFoodMerge(int foodId, const ZQ_DeviceTool* tapped, Placement placement = {}) const;

private:
    const ZQ_FightDataManager& m_run;
};
