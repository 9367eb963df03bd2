/*
 * Picks an index with a chance proportional to its weight. The stored variant takes past draws off
 * the weights, passes what is left to the plain one and counts the new draw.
 */
#include "framework/math/WeightedRandom.h"

#include "engine/base/Log.h"
#include "engine/base/Random.h"

#include <numeric>

int WeightedRandom::GetRandomIndex(std::span<const int> weights)
{
    int total = 0;
    for (const int weight : weights) total += std::max(weight, 0);
    int ticket = Random::Int(0, total);
    // With weights 40, 40 and 10, ticket 45 drops to 5, then to -35, so index 1 wins. A weight of
    // 0 or less takes nothing off and can't win.
    for (std::size_t i = 0; i < weights.size(); i++)
        if ((ticket -= std::max(weights[i], 0)) < 0) return static_cast<int>(i);
    return -1;
}

int WeightedRandom::GetRandomWeightedIndex(ZQKVDataBase& store, std::span<const int> weights,
                                           const std::string& randomKey)
{
    if (std::accumulate(weights.begin(), weights.end(), 0) < 1)
    {
        Log::Error("weight error!");
        return 0;
    }
    const int count = static_cast<int>(weights.size());
    const auto key = [&](int i) { return randomKey + std::to_string(i); };
    std::vector<int> left(weights.begin(), weights.end());
    // A stored count can exceed its weight if the weights were lowered in an update.
    for (int i = 0; i < count; i++) left[i] -= std::clamp(store.ReadInt(key(i)), 0, std::max(weights[i], 0));

    // The draw after the one that emptied the bag refills it.
    if (std::all_of(left.begin(), left.end(), [](int tickets) { return tickets <= 0; }))
    {
        for (int i = 0; i < count; i++)
        {
            Log::Info("WeightedRandom " + key(i) + "当前次数:" + std::to_string(store.ReadInt(key(i))));
            store.WriteInt(key(i), 0);
        }
        Log::Info("WeightedRandom 随机完成，重置数据！");
        left.assign(weights.begin(), weights.end());
    }
    const int index = GetRandomIndex(left);
    // The difference is the draws so far: weight 10 with 7 left stores 4.
    store.WriteInt(key(index), weights[index] - left[index] + 1);
    return index;
}
