#pragma once

#include "ScriptedPlanner.h"
#include "level/engine/run/ZQ_FightDataManager.h"

#include <set>

// A bot that plays a level as a person does: it reads the orders and the slots, and taps one thing at a time. It knows the
// kitchen's recipes, but not which guests come next.
class Cook
{
public:
    struct Skill
    {
        float secondsPerTap = 1;
        bool cooksAhead = false; // fills free plates before anything is ordered
        bool usesProps = false;  // on guests who are about to leave
        float mistakes = 0; // the share of taps that hit a wrong thing; as often, a look elsewhere costs two seconds
    };
    explicit Cook(Skill skill) : m_skill(skill) {}

    // No slot between two taps, or when there is nothing to do.
    struct Tap
    {
        ZQ_DeviceTool* slot = nullptr;
        int times = slot ? 1 : 0; // a double tap discards the food
    };
    Tap NextTap(const ZQ_FightDataManager& run);
    const Node* NextProp(const ZQ_FightDataManager& run); // the button to tap, or null; ask before NextTap

private:
    using Slot = ZQ_DeviceTool*;

    Tap Decide();
    Tap DecideByScripts();
    Tap OrWrongOne(Tap right);
    Slot FindServableSlot() const;
    Tap SaveFromBurning() const;

    // How to get a food that no other order has reserved: the slot that holds it, the next tap towards it, or neither.
    struct Plan
    {
        Slot food = nullptr, tap = nullptr;
    };
    Plan PlanFor(int food);
    Plan PlanCooking(int food);
    Plan PlanToppings(const CF4& dish);
    Slot TapForTopping(int topping);
    Slot SourceOf(int food) const;
    Slot Reserve(int food);
    bool IsToppingWanted(int topping, const CF4& dish) const;

    Skill m_skill;
    std::optional<ScriptedPlanner> m_scripted;
    double m_readyAt = 0, m_propReadyAt = 0;
    const ZQ_FightDataManager* m_run = nullptr;
    std::vector<int> m_orderedFoods; // the least patient guest's first
    std::set<const ZQ_DeviceTool*> m_reserved;
};
