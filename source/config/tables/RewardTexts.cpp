/*
 * Turns the reward columns' texts into a props dictionary and a reward record.
 */
#include "config/tables/RewardTexts.h"

#include "framework/ZQMath.h"
#include "framework/ZQStringExtensions.h"
#include "player/CommomRewardData.h"
#include "player/ZQPropHelper.h"

namespace
{
// Only the first number counts; a text that yields no numbers, such as one for an absent reward,
// gives 0.
int Amount(const std::string& text)
{
    const std::vector<int> numbers = ZQStringExtensions::SplitToIntList(text);
    return numbers.empty() ? 0 : numbers[0];
}
} // namespace

Props RewardTexts::PropsDictionary() const { return ZQPropHelper::ParsePropsDictionary(props); }

CommomRewardData RewardTexts::GetRewardData() const
{
    return CommomRewardData::BuildRewardData(
        {.diamond = Amount(diamond_string), .coin = Amount(coin_string), .propsDictionary = PropsDictionary()});
}
