#pragma once

#include <set>

// Why a level stands still.
enum class LevelHold {
    Lesson,          // a step of the tutorial waits for a tap
    BrokenCondition, // the offer after a broken lose condition isn't answered yet
    EndOffer,        // nor is the one after a missed goal
    Ad,              // an ad plays, which a popup of the level has started
    Leaving          // the level is being left or replaced, or has been
};

// What holds the level now. Each reason has its own beginning and end, and the level plays on when none is left.
class LevelHolds
{
public:
    bool IsAny() const { return !m_reasons.empty(); }
    bool Has(LevelHold why) const { return m_reasons.contains(why); }
    void Add(LevelHold why) { m_reasons.insert(why); }
    void Release(LevelHold why) { m_reasons.erase(why); }
    void ReleaseAll() { m_reasons.clear(); }

private:
    std::set<LevelHold> m_reasons;
};
