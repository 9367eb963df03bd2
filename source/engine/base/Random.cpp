#include "engine/base/Random.h"

#include <random>

namespace
{
std::mt19937_64 generator{std::random_device{}()};
}

void Random::Seed(std::uint64_t seed) { generator.seed(seed); }

// Computed from the raw bits, because the standard distributions differ between libraries.
int Random::Int(int from, int to)
{
    if (to <= from) return from;
    const auto range = static_cast<std::uint64_t>(static_cast<std::int64_t>(to) - from);
    return static_cast<int>(from + static_cast<std::int64_t>((generator() >> 32) * range >> 32));
}

float Random::Float() { return static_cast<float>(generator() >> 40) / static_cast<float>((1 << 24) - 1); }
