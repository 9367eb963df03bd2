#pragma once

#include "engine/base/PlugList.h"
#include "engine/time/Task.h"
#include "level/popups/leave/ZQ_ActFightConfirmCheck.h"

#include <memory>

// Giving up a running level: what it would cost, the warning, and the quit itself.
namespace LeaveChecks
{
constexpr int NoRow = 0;
constexpr std::size_t MostItemsShown = 4;

struct Member
{
    int rowId = NoRow; // of the schedule; without one it is always asked
    std::function<std::unique_ptr<ZQ_ActFightConfirmCheck>(const PopupDataConfig*, LevelType)> make;
};
// The most painful loss comes first: only the first panel and the first four items are shown.
inline PlugList<Member> checks{// progress
                               "Cake", "Music", "DiningCar", "Yacht",
                               // items
                               "EndlessChallenge", "Icecream", "ALS", "MLB", "CDF", "TennisMatch", "DrinkMixer",
                               "TreasureQuest", "CookingCompetition", "GoldenTicket", "Season", "Thew"};

template <class Check>
void Add(std::string_view name, int rowId = NoRow)
{
    checks.Add(name,
               {rowId, [](const PopupDataConfig* row, LevelType type) { return std::make_unique<Check>(row, type); }});
}

std::string OnCheckActConfirmProgress(); // a panel's address, or empty
LostItems OnCheckActConfirmItem();

// The pause popup's quit: opens the warning, which leads back or out. When nothing would be lost, it quits at once.
Task<> OnCheckActConfirmPause();

// Leaves the level without a result, and takes what the checks have warned of.
void Quit();
} // namespace LeaveChecks
