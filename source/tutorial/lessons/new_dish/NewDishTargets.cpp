/*
 * Turns rows of the kitchen's new-dish table into live targets, and keeps one shared record of the
 * rows already taken, from which the guides draw.
 */
#include "tutorial/lessons/new_dish/NewDishTargets.h"

#include "framework/core/Singletons.h"
#include "tutorial/lessons/level/LevelTargets.h"

#include <set>

REGISTER_COMPONENT(ZQ_GuideFightTarget);

NewDishTarget NewDishTarget::Find(const CF1& row)
{
    const ZQ_FightDataManager* run = TheLevel().FightData();
    NewDishTarget found;
    if (run && row.GuidedDevice() >= 1) found.slot = run->FindDeviceTool(row.GuidedDevice());
    // A found slot wins: the food is looked up only when the row names no device or none is there.
    if (run && row.GuidedFood() >= 1 && !found.slot) found.food = run->FindFood(row.GuidedFood());
    return found;
}

Node* NewDishTarget::Place() const
{
    Node* view = slot ? LevelTargets::ViewOf(*slot) : food ? LevelTargets::ViewOf(*food) : nullptr;
    auto* marked = view ? view->GetBelow<ZQ_GuideFightTarget>() : nullptr;
    return marked ? &marked->GetNode() : view;
}

const CF1* TakeNewDishStep(const CF1::Helper::Rows& rows)
{
    struct Taken
    {
        std::set<std::tuple<int, int, int>> steps; // world, kitchen, row
    };
    const ZQ_FightManager::Level& level = TheLevel().CurrentLevel();
    std::set<std::tuple<int, int, int>>& taken = Singletons::The<Taken>().steps;
    // Inserting is the test. find_if stops at the first row that goes in, so later rows stay
    // untaken.
    const auto isNew = [&](const CF1* row) { return taken.emplace(level.worldId, level.kitchenId, row->id).second; };
    const auto next = std::ranges::find_if(rows, isNew);
    return next == rows.end() ? nullptr : *next;
}
