#pragma once

#include <vector>

// A newcomer who does what the tutorial shows, and nothing else: he taps the marked target, twice where the hand taps twice,
// or anywhere if nothing is marked.
class Learner
{
public:
    enum class Manner {
        Careful,
        Clumsy // at each step he first taps beside the target, presses the back key and puts the phone away
    };
    explicit Learner(Manner manner = Manner::Careful) : m_manner(manner) {}

    // One frame. False if no lesson is shown. Fails the line if a step goes on for ever.
    bool Follow();

    const std::vector<int>& Steps() const { return m_steps; } // that he has seen, by their numbers; 0 for a new dish

private:
    void Fumble() const;

    Manner m_manner;
    std::vector<int> m_steps;
    std::uint32_t m_lastStep = 0;
    double m_stepBegan = 0, m_nextTap = 0;
};
