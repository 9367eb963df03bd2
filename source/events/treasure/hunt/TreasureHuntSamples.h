#pragma once

#include "events/treasure/hunt/TreasureHuntManager.h"

// What the hunt's screens show in the gallery and in the screen check.
namespace TreasureHuntSamples
{
constexpr const char* Activity = TreasureHuntManager::Magician;
constexpr auto Card = TreasureHuntManager::Card::Gold;

void OpenHunt();                        // whatever the day and the player's level
void StartRun();                        // a new one
void WinRounds(int count);              // in a run without a joker up to there
void FindJoker();                       // goes on to it
TreasureHuntManager::Rewards AllSets(); // a reward for each round
} // namespace TreasureHuntSamples
