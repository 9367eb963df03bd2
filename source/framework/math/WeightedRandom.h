#pragma once

#include "framework/database/ZQKVDataBase.h"

#include <optional>
#include <span>
#include <string>
#include <vector>

// Chance with weights: where they are 40, 40, 10 and 10, the first two come four times as often as the others.
namespace WeightedRandom
{
int GetRandomIndex(std::span<const int> weights); // -1 when no weight is above 0

template <class T>
struct RandomItem
{
    T value;
    int probability = 0; // the weight
};

// None when there is nothing to choose from.
template <class T>
std::optional<T> GetRandomObject(const std::vector<RandomItem<T>>& items)
{
    std::vector<int> weights;
    for (const RandomItem<T>& item : items) weights.push_back(item.probability);
    const int index = GetRandomIndex(weights);
    return index < 0 ? std::nullopt : std::optional<T>(items[index].value);
}

// Draws tickets out of a bag, of which each place has as many as its weight says, and fills the bag again when it is empty.
// So nobody is lucky or unlucky for long, also over restarts: the player's store counts what was drawn, under `randomKey`
// and the number of the place.
int GetRandomWeightedIndex(ZQKVDataBase& store, std::span<const int> weights, const std::string& randomKey = "default");
} // namespace WeightedRandom
