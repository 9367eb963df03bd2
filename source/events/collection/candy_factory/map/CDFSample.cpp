/*
 * Puts the event into a known state: reset, already introduced and, if asked for, partly played.
 */
#include "events/collection/candy_factory/map/CDFSample.h"

#include "events/collection/candy_factory/CDFDataManager.h"
#include "popups/schedule/PopupManager.h"

#include <ranges>

void CDFSample::Set(Candies candies)
{
    if (PopupDataConfig* row = TheCandies().Row())
    {
        row->availableLevel.clear(); // on any day, for a newcomer too
        row->adt.clear();
    }
    TheCandies().ResetData();
    TheCandies().SetCDFPopupDisplayed(true);
    TheCandies().SetShowGuidePopup(false);
    if (candies == Candies::None) return;
    constexpr std::size_t Paid = 3;
    const std::vector<CDFRewardConfig>& rows = TheCandies().RewardConfigs();
    // With needs of 10, 20, 30 and 40, the loop adds 60 and marks three rewards as obtained; half
    // of the fourth makes 80.
    for (const CDFRewardConfig& row : rows | std::views::take(Paid))
    {
        TheCandies().IncreaseCandy(row.heart);
        row.SetAwardObtained();
    }
    if (rows.size() > Paid) TheCandies().IncreaseCandy(rows[Paid].heart / 2);
    // Counts the sample's candies as already animated, so the bar has nothing to catch up on.
    TheCandies().UpdateLastAnimatedCandyCount(TheCandies().GetUserCurrentCandy());
    TheCandies().ClearActivityCollectCount();
}
