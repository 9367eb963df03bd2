#pragma once

#include "engine/base/Color.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/scene/Node.h"
#include "engine/tables/NamedEnum.h"

#include <algorithm>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

// Small helpers for lists, counters, strings, vectors, colours and nodes. Only Shuffle changes its argument.
namespace ZQCoreExtensions
{
// ---- lists

bool IsInRange(const auto& list, int index) { return index >= 0 && index < std::ssize(list); }
bool IsLast(const auto& list, int index) { return std::ssize(list) == index + 1; }

// For optional lists, given as pointers.
bool IsNullOrEmpty(const auto* list) { return !list || std::empty(*list); }
template <class List>
bool ArraysEqual(const List* a1, const List* a2)
{
    return a1 == a2 || (a1 && a2 && std::ranges::equal(*a1, *a2));
}

// Throws std::out_of_range when the range leaves `data`.
template <class T>
std::vector<T> SubArray(const std::vector<T>& data, int index, int length)
{
    if (index < 0 || length < 0 || length > std::ssize(data) - index) throw std::out_of_range("SubArray");
    return {data.begin() + index, data.begin() + index + length};
}

// Logs the text that `function` makes of each element.
void Display(const auto& list, const auto& function)
{
    for (const auto& element : list) Log::Info(function(element));
}

// ---- random choice

using Random::Shuffle;

// Null for an empty list.
auto* GetRandomItem(auto& list) { return Random::rules.Item(list); }

auto* GetByIndexOrRandom(auto& list, int index) { return IsInRange(list, index) ? &list[index] : GetRandomItem(list); }

// Distinct indices, in the order drawn. `count` is capped at the size of the list.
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

// 1 or -1: equally likely for a value of 1, always 1 for a value below 0.5.
template <class Number>
Number SetRandomSign(Number value)
{
    return Random::Float() * static_cast<float>(value) < 0.5f ? 1 : -1;
}

namespace ExtendedRandom
{
inline bool TrueFalse() { return Random::Int(0, 2) == 0; }
} // namespace ExtendedRandom

// ---- counters: maps from any key to an int. Both return the new value.

int AddOrAdjust(auto& counters, const auto& key, int value) { return counters[key] += value; }
int AddOrSet(auto& counters, const auto& key, int value) { return counters[key] = value; }

// ---- strings

std::string AddSpaces(std::string_view value); // "HelloWorld" becomes "Hello World"
// From the first "[" to the furthest "]" that can be reached without passing a ")": "b]c[d" in "a[b]c[d]e".
std::optional<std::string_view> FindStringInsideBrackets(std::string_view value);

// The number of a member of a NAMED_ENUM, by its name in any letter case. An unknown name is logged.
std::optional<int> ParseEnumMember(std::string_view members, std::string_view name);
template <NamedEnum E>
E ToEnum(std::string_view value, E defaultValue = {})
{
    const std::optional<int> number = value.empty() ? std::nullopt : ParseEnumMember(MembersOf(E{}), value);
    return number ? static_cast<E>(*number) : defaultValue;
}

// ---- vectors; the X and Y forms take a Vec2 or a Vec3

auto SetX(auto v, float x)
{
    v.x = x;
    return v;
}
auto SetY(auto v, float y)
{
    v.y = y;
    return v;
}
inline Vec3 SetZ(Vec3 v, float z) { return {v.xy(), z}; }
auto AddToX(auto v, float value) { return SetX(v, v.x + value); }
auto AddToY(auto v, float value) { return SetY(v, v.y + value); }
inline Vec3 AddToZ(Vec3 v, float value) { return SetZ(v, v.z + value); }
auto MultX(auto v, float value) { return SetX(v, v.x * value); }
auto MultY(auto v, float value) { return SetY(v, v.y * value); }
inline Vec3 MultZ(Vec3 v, float value) { return SetZ(v, v.z * value); }

inline Vec2 ToVector2(float value) { return {value, value}; }
inline Vec3 ToVector3(float value) { return {value, value, value}; }
inline Vec3 ToVector3(Vec2 v, float z = 0) { return {v, z}; }
inline Vec3 SetAll(Vec3, float valueOfXYZ) { return ToVector3(valueOfXYZ); }
inline Vec2 AddFloat(Vec2 v, float value) { return v + ToVector2(value); }
inline Vec3 AddFloat(Vec3 v, float value) { return v + ToVector3(value); }

// The world point under a screen point, `z` in front of the main camera. None when there is no main camera.
std::optional<Vec3> ToWorldPosition(Vec3 v, float z = 0);

// ---- colours

inline Color SetAlpha(Color color, float aValue) { return color.WithAlpha(aValue); }
inline Color SetAlpha(Color color, int aValue) { return color.WithAlpha(static_cast<float>(aValue) / 255); }
inline Color SetAlpha(Color color, std::uint8_t aValue) { return color.WithAlpha(aValue); } // not scaled, unlike int
std::string ToHex(Color color);                                                             // "#FF7F00", for rich text

// ---- nodes

// Mirrors the node, or restores it.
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
template <class T>
T& GetOrSetComponent(Node& node)
{
    return node.GetOrAdd<T>();
}
} // namespace ZQCoreExtensions
