#include "engine/assets/Face.h"

#include "engine/assets/Sprite.h"

#include <algorithm>
#include <cmath>
#include <numbers>
#include <stdexcept>
#include <string>

// In seconds.
struct Face::Habit
{
    std::string_view name;
    double period;
    double lasts; // the rarer look
    bool isOtherRare;
};

const Face::Habit Face::Habits[] = {
    {"blinks", 3.2, 0.18, true}, // she looks at the player, and shuts her eyes
    {"laughs", 5.5, 2.2, true},  // she laughs, and looks at the player
    {"winks", 5, 0.9, false},    // she looks at the player, and winks
};

static double FractionOf(double value) { return value - std::floor(value); }

Face::Face(std::string_view habit, int number, const Look& between, const Look& other)
    : m_habit(std::ranges::find(Habits, habit, &Habit::name)), m_start(number * std::numbers::phi), m_between(between),
      m_other(other)
{
    if (m_habit == std::end(Habits)) throw std::invalid_argument("No face " + std::string(habit));
}

// The rarer look comes once in each period, at moments that seem random.
const Face::Look* Face::LookAt(double now) const
{
    constexpr double Spread = 0.6; // of the time that is left, so that two don't follow at once
    constexpr double LidsMove = 0.045;
    const auto& [name, period, lasts, isOtherRare] = *m_habit;
    const double periods = now / period + m_start;
    const double wait = (period - lasts) * Spread * FractionOf(std::floor(periods) * std::numbers::phi);
    const double since = FractionOf(periods) * period - wait, left = lasts - since;
    if (since < 0 || left < 0) return isOtherRare ? nullptr : &m_other;
    if (since < LidsMove || left < LidsMove) return &m_between;
    return isOtherRare ? &m_other : nullptr;
}

bool Face::IsLoaded() const { return m_between.sprite->GetTexture() && m_other.sprite->GetTexture(); }
