#pragma once

#include "level/engine/run/ZQ_FightDataManager.h"

#include <set>

// How the Cook plays a scripted kitchen. From the scripts and recipes it learns what each food is made of, and lists what
// the orders still lack. Then it previews each possible tap, and takes one that makes something on that list.
class ScriptedPlanner
{
public:
    explicit ScriptedPlanner(const ZQ_FightDataManager& run);
    bool IsFor(const ZQ_FightDataManager& run) const { return m_run.Get() == &run; }

    struct Move
    {
        ZQ_DeviceTool* slot = nullptr; // null: there is nothing to do
        bool discards = false;
    };
    enum class Foresight { OnlyOrders, CooksAhead };
    Move Decide(const std::vector<int>& orderedFoods, Foresight foresight);

private:
    using Slot = ZQ_DeviceTool*;
    using Foods = std::vector<int>;

    // ---- what the kitchen can make
    struct Trail
    {
        std::set<int> inputs, made; // on the way through a script so far
        int steps = 0;
    };
    void LearnRecipes();
    void LearnScript(const CF9* row, Trail trail);
    void LearnCondition(const CF9& row, const Trail& trail);
    const CF9* RowAfter(const CF9& row, int target) const;

    // ---- what would come of a tap
    Foods Preview(ZQ_DeviceTool& slot) const;
    void PreviewScript(const CF9* row, Slot slot, Foods& made) const;
    int PreviewAction(const CF9& row, Foods& made) const; // returns the jump target
    bool IsHeldUp(const CF9& row) const;
    std::optional<int> FoodFrom(const CF9& row, const Foods& made) const;
    int PreviewRecipe(int food, int fromDevice) const;
    int PreviewMerge(int food) const;

    // ---- what is lacking
    void TakeStock();
    int Cost(int food, int depth) const;
    int Cost(const std::set<int>& inputs, int depth) const;
    void Need(int food, int depth = 0);
    Slot TapForWanted() const;

    Slot FindServable(const Foods& orderedFoods) const;
    Move ClearSpoiled() const;
    Move MakeRoom() const;
    bool MayDiscard(const ZQ_Food& food) const;

    Ref<const ZQ_FightDataManager> m_run;
    const CF9::Helper* m_scripts;
    std::vector<Slot> m_slots;
    std::multimap<int, std::set<int>> m_inputsOf; // each way to make a food
    std::set<int> m_spoiled;                      // what burning and withering leave

    std::multimap<int, Slot> m_stock; // units that no order has reserved; without a slot while they are being made
    std::set<Slot> m_reserved;
    bool m_isWaiting = false; // an order has reserved something that is being made
    Foods m_wanted;           // the most urgent first
};
