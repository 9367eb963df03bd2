/*
 * Parses the two compact texts of a rules row into maps on first use and keeps them in mutable
 * fields. Once a map has entries, later calls return it without looking at the text again.
 */
#include "events/treasure/hunt/TreasureHuntTypeConfig.h"

#include "engine/scene/FieldValue.h"
#include "framework/core/ZQDebug.h"
#include "framework/util/ZQStringExtensions.h"

const std::map<int, double>& TreasureHuntTypeConfig::JokerProbabilityDictionary() const
{
    if (!_jokerProbabilityDictionary.empty() || joker_probability.empty()) return _jokerProbabilityDictionary;
    for (const std::string_view pair : SplitList(joker_probability, ','))
    {
        const std::vector<std::string_view> parts = SplitList(pair, '_');
        double jokers = 0, weight = 0;
        if (parts.size() != 2 || !ReadNumber(parts[0], jokers) || !ReadNumber(parts[1], weight))
        {
            // A malformed pair ends the parse but keeps the pairs before it: "1_60,x,3_10" gives
            // only 1 → 60.
            ZQDebug::LogError("数据配置错误:id is " + std::to_string(id));
            break;
        }
        // For a repeated number the first weight stays: "1_60,1_40" leaves 60.
        _jokerProbabilityDictionary.emplace(static_cast<int>(jokers), weight);
    }
    return _jokerProbabilityDictionary;
}

const std::map<int, int>& TreasureHuntTypeConfig::ContinueCostDictionary() const
{
    if (!_continueCostDictionary.empty()) return _continueCostDictionary;
    // Raised before each use, so "10_20_40" becomes 1 → 10, 2 → 20, 3 → 40.
    int joker = 0;
    for (const int price : ZQStringExtensions::SplitToIntList(continue_cost, '_'))
        _continueCostDictionary.emplace(++joker, price);
    return _continueCostDictionary;
}
