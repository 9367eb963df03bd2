/*
 * Each function first adds to one or two saved counters, then reads the total back and compares it
 * with fixed thresholds. The counting must come first, or the action that reaches a threshold
 * would not be seen. Item uses and diamonds can jump over a number, so they are compared with "at
 * least", while wins grow by one and are compared for equality.
 */
#include "platform/analytics/StatisticsTrigger.h"

#include "platform/analytics/StatisticsManager.h"

namespace StatisticsTrigger
{
using Counter = StatisticsManager::Counter;
using enum StatisticsManager::Event;
using Threshold = std::pair<int, StatisticsManager::Event>;

void TriggerItemUse(int count)
{
    constexpr int ManyUses = 50;
    if (count < 1) return;
    StatisticsManager::IncreaseEventCount(Counter::PropUses, count);
    if (StatisticsManager::GetEventCount(Counter::PropUses) >= ManyUses) StatisticsManager::Send(UsedProps50User);
}

void ProcessDiamondUserStatistics(int spent)
{
    constexpr Threshold Thresholds[] = {
        {10, SpentDiamonds10User}, {20, SpentDiamonds20User},   {30, SpentDiamonds30User},  {50, SpentDiamonds50User},
        {70, SpentDiamonds70User}, {100, SpentDiamonds100User}, {150, SpentDiamonds150User}};
    StatisticsManager::Send(DiamondSpendCount);
    StatisticsManager::IncreaseEventCount(Counter::DiamondSpends);
    StatisticsManager::IncreaseEventCount(Counter::DiamondsSpent, spent);
    StatisticsManager::Send(DiamondSpenderUser);
    // Every threshold reached so far is raised again at each spending; StatisticsManager drops the
    // repeats of names that begin with "1". A first spending of 25 raises the events for 10 and
    // 20.
    for (const auto& [diamonds, event] : Thresholds)
        if (StatisticsManager::GetEventCount(Counter::DiamondsSpent) >= diamonds) StatisticsManager::Send(event);
}

void OnWinStatistics()
{
    constexpr Threshold Thresholds[] = {{8, MainLevels8User},   {10, MainLevels10User}, {15, MainLevels15User},
                                        {20, MainLevels20User}, {25, MainLevels25User}, {30, MainLevels30User}};
    StatisticsManager::IncreaseEventCount(Counter::MainLevelsCleared);
    // Each event is raised at one win only: the tenth win raises MainLevels10User, the eleventh
    // nothing.
    for (const auto& [wins, event] : Thresholds)
        if (StatisticsManager::GetEventCount(Counter::MainLevelsCleared) == wins) StatisticsManager::Send(event);
}
} // namespace StatisticsTrigger
