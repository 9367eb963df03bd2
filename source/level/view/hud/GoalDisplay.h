#pragma once

class Sprite;
class ZQ_FightDataManager;

// What the goal panel and the top bar both show of a run's rules. An icon is null where the rule has none.
namespace GoalDisplay
{
int ModeValue(const ZQ_FightDataManager& run); // whole seconds or customers left; never negative
const Sprite* ModeIcon(const ZQ_FightDataManager& run);
const Sprite* TargetIcon(const ZQ_FightDataManager& run);
const Sprite* ConditionIcon(const ZQ_FightDataManager& run);
} // namespace GoalDisplay
