#pragma once

#include "level/engine/run/ZQ_FightManager.h"
#include "level/popups/win/WinHooks.h"

struct MapLevelConfig;

// Turns the result of the running level into its effects outside the level: the result that the map shows, and the award
// rows of a win with their credits.
namespace ZQ_FightHelper
{
constexpr int WinRewardDelayMS = 100;              // before and between the entrances of the rows
constexpr int WinRewardItemAnimationDelayMS = 300; // before each badge

const MapLevelConfig* MapLevelOfRun(); // null in an event's level

// What the map gives for the star grade that is played: nothing, unless this is a main level.
struct MapReward
{
    int keys = 0, diamonds = 0;
};
MapReward MapRewardOfRun();

void OnFightQuit(ZQ_FightResultState result);

// Credits the events with the win. What that shows comes later, with the popup.
std::vector<WinShow> CreditEvents();
void CreditCollections(); // what the top bar has collected since the last call

// Adds the rows to `rList`; ends when the last row's animation has started.
Task<> OnFightWin(WinAwards::Rows& rList, std::vector<WinShow> shows, const Node& awardPrafab, Node& awardContent);
void AddMapRows(WinAwards& awards);       // the diamonds are paid, and keys follow from the stars
void OnCheckActReward(WinAwards& awards); // what was collected on the top bar
bool ShowDoubleAni();                     // the score-doubling prop applies to this win

Task<> ShowAwardAnimation(WinAwards::Rows rList);
Task<> OnCheckActRewardAnimation(WinAwards::Rows items); // the badges
} // namespace ZQ_FightHelper
