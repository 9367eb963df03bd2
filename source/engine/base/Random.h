#pragma once

#include <cstdint>

// Random numbers. One generator for the whole game, so that a story with the same seed always plays the same.
namespace Random
{
void Seed(std::uint64_t seed);
int Int(int from, int to); // from `from` up to but not including `to`; `from` where both are equal
float Float();             // from 0 to 1, both included
inline float Float(float from, float to) { return from + (to - from) * Float(); }

template <class List>
void Shuffle(List& list)
{
    for (int i = static_cast<int>(list.size()); i > 1; i--) std::swap(list[i - 1], list[Int(0, i)]);
}
} // namespace Random
