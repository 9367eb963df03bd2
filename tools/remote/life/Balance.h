#pragma once

#include "life/Regular.h"

#include <optional>

// What a year of play comes to, for the tables' economy guidelines.
class Balance
{
public:
    void Add(int week, const Regular::Diary& visit, const nlohmann::json& answer);
    nlohmann::json Report() const;

private:
    static constexpr int BeginnersWeeks = 20;

    std::map<std::string, int> m_laterWins; // after those weeks, by the level
    int m_stars = 0, m_upgrades = 0, m_lastUpgrade = 0;
    std::optional<int> m_items;
    int m_received = 0, m_used = 0;
};
