/*
 * Gathers the results of one visit after another, in order of time, and sums them up in a report.
 */
#include "life/Balance.h"

#include "lines/Belongings.h"

#include <algorithm>
#include <numeric>

void Balance::Add(int week, const Regular::Diary& visit, const nlohmann::json& answer)
{
    if (week > BeginnersWeeks)
        for (const std::string& level : visit.wins) m_laterWins[level]++;
    m_stars = answer[Belongings::Stars];
    const int upgrades = answer[Belongings::Upgrades], items = answer["items"];
    if (std::exchange(m_upgrades, upgrades) < upgrades) m_lastUpgrade = week;
    m_used += visit.itemsUsed;
    // What he has now and what he used, less what he had before: 10 items, 3 used, 12 left makes 5
    // received. On the first visit the fallback makes it 0.
    m_received += items + visit.itemsUsed - m_items.value_or(items + visit.itemsUsed);
    m_items = items;
}

nlohmann::json Balance::Report() const
{
    constexpr std::size_t Few = 10;
    std::vector<int> wins;
    for (const auto& [level, count] : m_laterWins) wins.push_back(count);
    std::ranges::sort(wins, std::greater());
    // Summed before the list is cut to the ten highest, which the sorting has put in front.
    const int all = std::accumulate(wins.begin(), wins.end(), 0);
    wins.resize(std::min(wins.size(), Few));
    const int mostWon = std::accumulate(wins.begin(), wins.end(), 0);
    return {{"stars", m_stars},
            {"upgrades", m_upgrades},
            {"last upgrade in week", m_lastUpgrade},
            {"boosters and props received", m_received},
            {"used", m_used},
            {"wins after week 20", all},
            {"of the ten most won levels", mostWon}};
}
