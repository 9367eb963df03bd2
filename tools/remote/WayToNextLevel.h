#pragma once

#include "Learner.h"
#include "Waiting.h"

#include <string>
#include <vector>

// A player who wants nothing but the next level: from a won level's Continue, or from the map, to the next Play that answers.
// He reads nothing but lessons.
class WayToNextLevel
{
public:
    explicit WayToNextLevel(Learner& learner) : m_learner(learner) {}

    static bool CanBegin();   // the Continue of a won level answers
    bool Go(double patience); // false if he isn't there after so many seconds
    // Of a map: it shakes. So do pink levels, which are for playing again.
    static bool IsNextLevel(const Node& target);

    struct Tap
    {
        double at = 0;     // seconds after the first
        double waited = 0; // since the one before
        std::string on;
    };
    const std::vector<Tap>& Taps() const { return m_taps; }
    double Seconds() const { return m_seconds; }
    double Waited() const { return m_waiting.Total(); } // not while he could go on
    double LongestWait() const { return m_waiting.Longest(); }

private:
    void TapOn(Node* button);

    Learner& m_learner;
    std::vector<Tap> m_taps;
    Waiting m_waiting;
    double m_start = 0, m_seconds = 0, m_waitedBefore = 0;
};
