/*
 * Adds a rating request to MapEntry::endings, as a test of whether it is due and a task that shows
 * it. The test combines the result of the last level, the stars of one milestone level and two
 * flags in the store. The popup sets those flags through this class, one for its kitchen once it
 * has shown and one for good on a confirmation, and either makes the test fail from then on.
 */
#include "map/rating/RateUsManager.h"

#include "map/hub/MapMainUI.h"
#include "map/progress/MapDataManager.h"
#include "map/rating/RateUsPopup.h"
#include "platform/ZQBaseSDKManager.h"
#include "player/stores/UserStore.h"

#include <algorithm>

namespace
{
// The level that must have a star. It is looked up in the first world, wherever the player is.
struct RatingMilestone
{
    int kitchen, level;
};
constexpr RatingMilestone RatingMilestones[] = {{1, 14}, {3, 11}, {4, 11}};

std::string DisplayedKey(int kitchen) { return RateUsManager::KeyPopPrefix + std::to_string(kitchen); }

// The entry doesn't wait for the popup.
Task<> AskForRating(MapMainUI&)
{
    RateUsManager::Instance().ShowRatiing();
    co_return;
}
} // namespace

PLUG_IN(RateUs)
{
    const auto isDue = [](MapMainUI&) { return RateUsManager::Instance().NeedShowRating(); };
    MapEntry::endings.Add("RateUs", {.isDue = isDue, .run = AskForRating});
}

bool RateUsManager::NeedShowRating() const
{
    constexpr int FirstWorld = 1, FirstLevel = 1;
    if (!ZQBaseSDKManager::Instance().ShowRating() || UserStore().ReadBool(KeyUserRating)) return false;
    const MapDataManager& map = MapDataManager::Instance();
    const int kitchen = map.GetLatestKitchen();
    // With kitchen 3 as the latest, the row {3, 11} is found. Kitchen 2 has no row, so it never
    // asks.
    const auto milestone = std::ranges::find(RatingMilestones, kitchen, &RatingMilestone::kitchen);
    if (milestone == std::end(RatingMilestones) || UserStore().ReadBool(DisplayedKey(kitchen))) return false;

    const auto& result = map.CurrentUserFightResultData;
    const bool hasJustWon =
        result && result->success && result->levelConfig && result->levelConfig->level != FirstLevel;
    // The level just won needn't be the milestone: if its request was missed, a later win brings
    // it while the kitchen is still the latest.
    return hasJustWon && map.GetLevelStarNum(FirstWorld, kitchen, milestone->level) > 0;
}

void RateUsManager::ShowRatiing() const
{
    if (NeedShowRating()) RateUsPopup::Show(MapDataManager::Instance().GetLatestKitchen());
}

void RateUsManager::SetRateDialogDisplayed(int kitchenId) const
{
    UserStore().WriteBool(DisplayedKey(kitchenId), true);
}
void RateUsManager::SetRated() const { UserStore().WriteBool(KeyUserRating, true); }
