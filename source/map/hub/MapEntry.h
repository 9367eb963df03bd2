#pragma once

#include "engine/base/PlugList.h"
#include "engine/time/Task.h"

class MapMainUI;

// What happens on each arrival at the world map: all the steps, one after another, and then one ending. A step or an ending
// that throws or is cancelled costs only itself. The one that runs is cancelled when the map is left.
namespace MapEntry
{
enum class Input {
    Free,
    Blocked // until the step opens a dialog or a reward view, or calls GlobalEventInterrupter::StopInterruptEvent
};
constexpr double LongestBlock = 30; // seconds. A step that blocks for longer is given up

struct Step
{
    // What the task awaits isn't cancelled with it. So what opens one page after another must be a step itself, or the next
    // page would open above a level.
    std::function<Task<>(MapMainUI&)> run;
    Input input = Input::Free;
};
inline PlugList<Step> steps{"MainUI",        "Collections", "SaveWarning", "NewVersionReward", "ReturnReward", "Energy",
                            "DailyTaskTips", "Settlement",  "LateRewards", "Floats",           "KitchenUnlock"};

struct Ending
{
    std::function<bool(MapMainUI&)> isDue;
    std::function<Task<>(MapMainUI&)> run;
};
// Only the first that is due runs. With none due, the queue of automatic popups does.
inline PlugList<Ending> endings{"Lessons", "FloatGuide", "RateUs"};
} // namespace MapEntry
