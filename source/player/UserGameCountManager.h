#pragma once

#include "framework/core/ZQSingleton.h"

#include <map>
#include <string>

// Counts the levels entered, won and lost since the game was started, once for each unlock threshold of the popup schedule
// ("1-2-10-3") that the player had reached at the time.
class UserGameCountManager final : public ZQSingleton<UserGameCountManager>
{
public:
    void UpdateUserEnterFightCount() { Count(m_entered); }
    void UpdateUserFightSucceedCount() { Count(m_won); }
    void UpdateUserFightFailedCount() { Count(m_lost); }

    int GetUserEnterFightCount(const std::string& lvString) const { return Find(m_entered, lvString); }
    int GetUserFightSucceedCount(const std::string& lvString) const { return Find(m_won, lvString); }
    int GetUserFightFailedCount(const std::string& lvString) const { return Find(m_lost, lvString); }

private:
    using Counts = std::map<std::string, int>;
    static void Count(Counts& counts);
    static int Find(const Counts& counts, const std::string& lvString);

    Counts m_entered, m_won, m_lost;
};
