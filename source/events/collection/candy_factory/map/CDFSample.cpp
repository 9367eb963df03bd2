#include "events/collection/candy_factory/map/CDFSample.h"

#include "events/collection/candy_factory/CDFDataManager.h"
#include "popups/schedule/PopupManager.h"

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
    for (const CDFRewardConfig& row : TheCandies().RewardConfigs())
    {
        const bool isPaid = &row < TheCandies().RewardConfigs().data() + Paid;
        TheCandies().IncreaseCandy(isPaid ? row.heart : row.heart / 2);
        if (!isPaid) break;
        row.SetAwardObtained();
    }
    TheCandies().UpdateLastAnimatedCandyCount(TheCandies().GetUserCurrentCandy());
    TheCandies().ClearActivityCollectCount();
}
