#pragma once

#include "level/engine/run/ZQ_FightDataManager.h"

#include <set>

// Plays a level as a person does: looks at what the guests want and at what lies on the slots, and taps one thing after the
// other. It knows the kitchen's recipes, and nothing of who comes next.
class Cook
{
public:
    struct Skill
    {
        float secondsPerTap = 1;
        bool cooksAhead = false; // fills free plates before anybody asks
    };
    explicit Cook(Skill skill) : m_skill(skill) {}

    // What to tap now; no slot while thinking, or when there is nothing to do but wait.
    struct Tap
    {
        ZQ_DeviceTool* slot = nullptr;
        int times = slot ? 1 : 0; // two throw away what lies there
    };
    Tap Look(const ZQ_FightDataManager& run);

private:
    using Slot = ZQ_DeviceTool*;

    Tap Decide();
    Slot ServeSomebody() const;
    Tap SaveFromBurning() const;

    // A way to a food that nothing else is planned for: the food itself, or the next tap towards it, or neither.
    struct Way
    {
        Slot food = nullptr, tap = nullptr;
    };
    Way Get(int food);
    Way Cooked(int food);
    Way Topped(const CF4& dish);
    Slot JarOf(int food) const;
    Slot TakeFree(int food);
    bool HelpsSomebody(int topping) const;

    Skill m_skill;
    double m_readyAt = 0;
    const ZQ_FightDataManager* m_run = nullptr;
    std::vector<int> m_wishes; // of the least patient guest first
    std::set<const ZQ_DeviceTool*> m_planned;
};
