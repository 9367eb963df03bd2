#include "engine/base/Random.h"

Random::Generator Random::rules, Random::visuals;

void Random::Seed(std::uint64_t seed)
{
    rules.Seed(seed);
    visuals.Seed(~seed);
}

// Computed from the raw bits, because the standard distributions differ between libraries.
int Random::Generator::Int(int from, int to)
{
    if (to <= from) return from;
    const auto range = static_cast<std::uint64_t>(static_cast<std::int64_t>(to) - from);
    return static_cast<int>(from + static_cast<std::int64_t>((m_bits() >> 32) * range >> 32));
}

float Random::Generator::Float() { return static_cast<float>(m_bits() >> 40) / static_cast<float>((1 << 24) - 1); }
