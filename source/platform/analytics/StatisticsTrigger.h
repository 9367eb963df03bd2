#pragma once

// Counts what the player does, and raises the statistics events of the thresholds that are passed.
namespace StatisticsTrigger
{
void TriggerItemUse(int count);
void ProcessDiamondUserStatistics(int spent); // runs for every negative GameEvents::AddDiamond
void OnWinStatistics();
} // namespace StatisticsTrigger
