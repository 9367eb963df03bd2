#pragma once

#include "tutorial/lessons/IsDone.h"

// What the lessons about broken rules have in common. Only the first one is long, and one second chance is free, whichever
// rule was broken.
namespace ZQ_FightGuide_Condition
{
using enum Enum_CD2_1_Guide_gt;

// No rule has been explained yet.
inline bool OnCheckGuideCondition() { return !IsDone(TrashedFood) && !IsDone(BurntFood) && !IsDone(AngryCustomer); }
// No second chance has been given yet.
inline bool OnCheckGuideConditionItemFree()
{
    return !IsDone(TrashSecondChance) && !IsDone(BurnSecondChance) && !IsDone(AngrySecondChance);
}
} // namespace ZQ_FightGuide_Condition
