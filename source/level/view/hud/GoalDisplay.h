#pragma once

class Sprite;
class ZQ_FightDataManager;
struct CF2_1;

// What the goal panel, the top bar and the popups show of a level's rules. An icon is null where the rule has none.
namespace GoalDisplay
{
int ModeValue(const ZQ_FightDataManager& run); // whole seconds or customers left; never negative
const Sprite* ModeIcon(const CF2_1& level);
const Sprite* TargetIcon(const CF2_1& level);
const Sprite* ConditionIcon(const CF2_1& level);
} // namespace GoalDisplay
