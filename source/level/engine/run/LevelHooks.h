#pragma once

#include "config/Ids.h"
#include "engine/base/Action.h"
#include "engine/base/PlugList.h"
#include "engine/time/Task.h"
#include "level/engine/tables/CF2_1.h"

class LevelView;
class Node;
class ZQ_Customer;
class ZQ_Food;

// How the player has left a level.
enum class ZQ_FightResultState { Pause, Win, Fail };

// A lose condition that was broken, and by whom. Its offer calls exactly one of the callbacks, or leaves the level.
struct BrokenCondition
{
    Enum_CF2_1_lc type{};      // Angry, Burnt or Trash
    Ref<ZQ_Customer> customer; // who left angry
    Ref<ZQ_Food> food;         // that burnt or was thrown away
    Action<bool, int> useItem; // whether an ad paid for it, and the diamonds spent
    Action<> giveUp;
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
    std::function<Task<bool>()> pause;
    std::function<Task<bool>()> win; // called when the level is won: it pays at once, and then awaits WinEffectEnded
    std::function<Task<bool>()> lose;
};
// Members are named after a LevelType. For each popup that a kind leaves out, it uses that of "Main".
inline PlugList<Popups> popups;

// The moments of a run, in which TheLevel() still describes it. level/README.md says which list an event wants.
// It is visible, and can't fail to start any more. A retry is a new run.
inline Hook<void()> levelStarted{"Season", "RevivePack", "GoldenTicket"};
// The intro is over, and play begins.
inline Hook<void()> playStarted;
// Before the lose popup. The popups' layer takes from here what that costs: an event says it with a LeaveChecks member. Only the
// tennis match ends its streak itself.
inline Hook<void()> levelLost{"WinStreaks", "Events"};
// The player goes back to the map, with or without a result. Not called for a retry.
inline Hook<void(ZQ_FightResultState)> levelLeft{"Result"};

// Each task ends when its offer is shown, with false when it couldn't be; if none is, the level is lost. Open the dialog with
// WhenBusy::WaitForTurn. The level stays paused until the offer is answered.
inline PlugList<std::function<Task<bool>(BrokenCondition)>> conditionOffers;
inline PlugList<std::function<Task<bool>(EndOffer)>> endOffers;

// ---- lessons. True takes over

inline Hook<bool()> isLessonShown; // boosters leave the food alone meanwhile
inline Hook<bool()> isStepShown;   // no guest comes, and the clock stands still
// Asked when a level of the first world begins, until one is due. They are named after their first steps.
inline Hook<bool()> startLesson{"10",  "70",  "210", "230", "240", "260", "290",
                                "400", "420", "450", "510", "542", "560", "640"};
inline Hook<bool()> showNewDishes; // after that, unless a lesson has begun
inline Hook<void()> watchGuests;   // five times a second of play
// Before the offer, which waits for `complete`.
inline Hook<bool(const BrokenCondition&, Action<> complete)> explainCondition;
// In place of the lose condition, and in levels without one too.
inline Hook<bool(ZQ_Food&)> explainBurntFood;
// In place of the end offer, which it opens afterwards with ZQ_FightDataManager::ShowEndPopupGuest or ShowEndPopupTime.
inline Hook<bool(Enum_CF2_1_m mode)> explainMissedGoal;

// The player has tapped a prop and owns none. `bought` is called once some are in the stock.
inline Hook<void(Enum_CD0_GConfig_data prop, Action<> bought)> showPropShop;

// The address of the currency that guests of a season level pay in.
inline Hook<std::string()> seasonCoinIcon;
// The address of a template that takes the place of the cook on the goal panel.
inline Hook<std::string()> goalAvatar;

// Switches to a map behind the loading screen, and calls `covered` once that hides everything. An event's levels lead
// back to its member of SceneSwitcher::eventMaps instead.
using MapSwitch = std::function<Task<>(Action<> covered)>;
inline PlugList<MapSwitch> maps;
} // namespace LevelHooks
