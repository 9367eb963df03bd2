#pragma once

#include <cstdint>
#include <random>

// Random numbers. With the same seed a story always plays the same.
namespace Random
{
class Generator
{
public:
    void Seed(std::uint64_t seed) { m_bits.seed(seed); }
    int Int(int from, int to); // from `from` up to but not including `to`; `from` where both are equal
    float Float();             // from 0 to 1, both included
    float Float(float from, float to) { return from + (to - from) * Float(); }
    auto* Item(auto& list) { return list.empty() ? nullptr : &list[Int(0, static_cast<int>(list.size()))]; }

private:
    std::mt19937_64 m_bits{std::random_device{}()};
};

// What only changes the look of things draws from `visuals`, so that a new effect doesn't change how levels go.
extern Generator rules, visuals;

void Seed(std::uint64_t seed); // both
inline int Int(int from, int to) { return rules.Int(from, to); }
inline float Float() { return rules.Float(); }
inline float Float(float from, float to) { return rules.Float(from, to); }

template <class List>
void Shuffle(List& list, Generator& generator = rules)
{
    for (int i = static_cast<int>(list.size()); i > 1; i--) std::swap(list[i - 1], list[generator.Int(0, i)]);
}
} // namespace Random
