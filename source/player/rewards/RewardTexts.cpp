/*
 * Turns a table row's text columns into a reward bundle, parsing the props once they are asked for
 * and converting the result for the running events.
 */
#include "player/rewards/RewardTexts.h"

#include "framework/util/ZQStringExtensions.h"
#include "player/rewards/CommomRewardData.h"
#include "player/rewards/ZQPropHelper.h"

namespace
{
// Takes the first number of the text, or 0 without one.
int Amount(const std::string& text)
{
    const std::vector<int> numbers = ZQStringExtensions::SplitToIntList(text);
    return numbers.empty() ? 0 : numbers[0];
}
} // namespace

const Props& RewardTexts::PropsDictionary() const
{
    // An empty map counts as not parsed yet.
    if (m_propsDictionary.empty()) m_propsDictionary = ZQPropHelper::ParsePropsDictionary(props);
    return m_propsDictionary;
}

CommomRewardData RewardTexts::GetRewardData() const
{
    return CommomRewardData::BuildRewardData(
        {.diamond = Amount(diamond_string), .coin = Amount(coin_string), .PropsDictionary = PropsDictionary()});
}
