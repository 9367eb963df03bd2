#pragma once

#include "engine/base/Color.h"
#include "engine/base/Random.h"
#include "engine/scene/Node.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

// Small things that are done to lists, counters, texts, points and nodes everywhere in the game.
namespace ZQCoreExtensions
{
// ---- lists

bool IsInRange(const auto& list, int index) { return index >= 0 && index < std::ssize(list); }
bool IsLast(const auto& list, int index) { return std::ssize(list) == index + 1; }

// ---- chance

using Random::Shuffle;

// One of the list; none of an empty one.
auto* GetRandomItem(auto& list)
{
    return list.empty() ? nullptr : &list[Random::Int(0, static_cast<int>(list.size()))];
}

auto* GetByIndexOrRandom(auto& list, int index) { return IsInRange(list, index) ? &list[index] : GetRandomItem(list); }

// Different places in the list, in the order in which they were drawn. A list that has fewer gives each once.
std::vector<int> GetUniqueRandomObjectIDs(const auto& list, int count)
{
    std::vector<int> drawn;
    const int size = static_cast<int>(list.size());
    while (std::ssize(drawn) < std::min(count, size))
        if (const int index = Random::Int(0, size); std::find(drawn.begin(), drawn.end(), index) == drawn.end())
            drawn.push_back(index);
    return drawn;
}

template <class List>
auto GetUniqueRandomObjects(const List& list, int count)
{
    std::vector<typename List::value_type> objects;
    for (const int index : GetUniqueRandomObjectIDs(list, count)) objects.push_back(list[index]);
    return objects;
}

// 1 or -1; as often the one as the other for a value of 1, always 1 for less than a half.
template <class Number>
Number SetRandomSign(Number value)
{
    return Random::Float() * static_cast<float>(value) < 0.5f ? 1 : -1;
}

namespace ExtendedRandom
{
inline bool TrueFalse() { return Random::Int(0, 2) == 0; }
} // namespace ExtendedRandom

// ---- counters: maps from anything to a number. Both answer with what is there now.

int AddOrAdjust(auto& counters, const auto& key, int value) { return counters[key] += value; }
int AddOrSet(auto& counters, const auto& key, int value) { return counters[key] = value; }

// ---- texts

std::string AddSpaces(std::string_view value); // "HelloWorld" becomes "Hello World"
// From the first "[" to the furthest "]" that can be reached without passing a ")": "b]c[d" in "a[b]c[d]e".
std::optional<std::string_view> FindStringInsideBrackets(std::string_view value);
std::string ToHex(Color color); // "#FF7F00", as rich texts want it

// ---- points and nodes

auto SetX(auto vector, float x)
{
    vector.x = x;
    return vector;
}
auto SetY(auto vector, float y)
{
    vector.y = y;
    return vector;
}
inline Vec3 SetZ(Vec3 vector, float z) { return {vector.xy(), z}; }

// Lets it look to the other side, or to its own again.
inline void FlipX(Node& node, bool flip)
{
    const Vec2 scale = node.Scale();
    node.SetScale({flip ? -std::abs(scale.x) : std::abs(scale.x), scale.y});
}
inline void FlipY(Node& node, bool flip)
{
    const Vec2 scale = node.Scale();
    node.SetScale({scale.x, flip ? -std::abs(scale.y) : std::abs(scale.y)});
}
inline Node* TryGetChild(const Node& node, int index)
{
    return IsInRange(node.Children(), index) ? node.Children()[index] : nullptr;
}
} // namespace ZQCoreExtensions
