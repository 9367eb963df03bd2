#pragma once

#include "framework/database/ZQKVDataBase.h"

#include <optional>
#include <span>
#include <string>
#include <vector>

// Weighted random choice: with weights 40, 40, 10 and 10, the first two come up four times as often as the others.
namespace WeightedRandom
{
int GetRandomIndex(std::span<const int> weights); // -1 when no weight is above 0

template <class T>
struct RandomItem
{
    T value;
    int probability = 0; // the weight
};

// None when no weight is above 0.
template <class T>
std::optional<T> GetRandomObject(const std::vector<RandomItem<T>>& items)
{
    std::vector<int> weights;
    for (const RandomItem<T>& item : items) weights.push_back(item.probability);
    const int index = GetRandomIndex(weights);
    return index < 0 ? std::nullopt : std::optional<T>(items[index].value);
}

// Draws without replacement from a bag that holds weights[i] tickets for index i, and refills the bag when it is empty,
// so streaks of good or bad luck stay short. The draws are counted in `store`, under `randomKey` followed by the index.
int GetRandomWeightedIndex(ZQKVDataBase& store, std::span<const int> weights, const std::string& randomKey = "default");
} // namespace WeightedRandom
