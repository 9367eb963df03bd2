#pragma once

#include "engine/base/Action.h"
#include "engine/base/PlugList.h"
#include "engine/time/Task.h"
#include "level/engine/tables/CF2_1.h"

class LevelView;
class Node;
class ZQ_Customer;
class ZQ_Food;

// A lose condition that was broken, and by whom.
struct BrokenCondition
{
    Enum_CF2_1_lc type{};      // Angry, Burnt or Trash
    Ref<ZQ_Customer> customer; // who left angry
    Ref<ZQ_Food> food;         // that burnt or was thrown away
};

// The offer to play on when a level has run out short of its goal. Exactly one of the callbacks must be called.
struct EndOffer
{
    Enum_CF2_1_m mode{};       // more customers, or more time
    Action<bool, int> useItem; // whether an ad paid for it, and the diamonds spent
    Action<> giveUp;
};

// What a level needs from the layers above it.
namespace LevelHooks
{
// Adds the view's root component to a new instance of the level's template.
inline Hook<LevelView*(Node& root)> createView;

// The popups of one kind of level. Each task ends when its popup is shown, with false when it couldn't be.
struct Popups
{
    std::function<Task<bool>()> pause, win, lose; // `win` also pays out the rewards
};
// Members are named after a LevelType. A kind without popups of its own uses those of "Main".
inline PlugList<Popups> popups;

// A member that returns true has taken over; if none does, the level is lost.
inline Hook<bool(const EndOffer&)> showEndOffer;
// The level stays paused until that member calls ZQ_FightManager::OnTriggerContinue or OnTriggerLose.
inline Hook<bool(const BrokenCondition&)> showConditionOffer;

// Switches to a map behind the loading screen, and calls `covered` once that hides everything.
using MapSwitch = std::function<Task<>(Action<> covered)>;
inline PlugList<MapSwitch> maps;
} // namespace LevelHooks
