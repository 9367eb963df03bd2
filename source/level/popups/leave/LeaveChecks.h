#pragma once

#include "engine/base/PlugList.h"
#include "engine/time/Task.h"
#include "level/popups/leave/ZQ_ActFightConfirmCheck.h"

#include <memory>

class ZQUIDialog;

// All that the running level costs if it isn't won. A warning shows the first of it, and taking follows the same value.
struct LevelLosses
{
    LostItems items; // those that are told, the most painful first
    std::vector<std::shared_ptr<const ZQ_ActFightConfirmCheck>> events;
};

// The end of a level that isn't won: what it costs, the warning, and the quit itself.
namespace LeaveChecks
{
constexpr int NoRow = 0;

struct Member
{
    int rowId = NoRow; // of the schedule; without one it is always asked
    std::function<std::shared_ptr<const ZQ_ActFightConfirmCheck>(const PopupDataConfig*, LevelType,
                                                                 ZQ_FightResultState)>
        make;
};
// The most painful loss comes first.
inline PlugList<Member> checks{// progress
                               "Cake", "Music", "DiningCar", "Yacht",
                               // items
                               "EndlessChallenge", "Icecream", "ALS", "MLB", "CDF", "TennisMatch", "DrinkMixer",
                               "TreasureQuest", "CookingCompetition", "GoldenTicket", "Season", "Thew"};

template <class Check>
void Add(std::string_view name, int rowId = NoRow)
{
    checks.Add(name, {rowId, [](const PopupDataConfig* row, LevelType type, ZQ_FightResultState end) {
                          return std::make_shared<const Check>(row, type, end);
                      }});
}

// The one place that says what it costs to quit the running level (Pause), or to lose it (Fail).
LevelLosses OnCheckActConfirmItem(ZQ_FightResultState end);
void OnClearAllActData(const LevelLosses& losses); // takes it

// The pause popup's quit: opens the warning, which leads back or out. When nothing would be lost, it quits at once.
Task<> OnCheckActConfirmPause();
// Leaves the level without a result, and takes all of it.
void Quit(const LevelLosses& losses);
void QuitFrom(ZQUIDialog& question, const LevelLosses& losses); // the same, as soon as the question has closed
} // namespace LeaveChecks
