#pragma once

// The guide to a level's new dish that makes the level wait. Each of its steps starts the next one.
class ZQ_FightGuideFoodGuide
{
public:
    static bool OnCheckGuide(); // shows the next step. False when all are done, or another lesson is shown
};
