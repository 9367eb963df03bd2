/*
 * Registers the candy event with the config catalogue, the popup schedule and the activity status
 * steps. One stored flag, which tells whether the player has joined, decides between the popup and
 * the map's float. Candies left from a closed run are paid by the status step or when the schedule
 * refreshes the row, whichever comes first.
 */
#include "config/AddressableAssetManager.h"
#include "events/collection/candy_factory/CDFDataManager.h"
#include "events/collection/candy_factory/map/CDFPopup.h"
#include "popups/schedule/ActivityStatusManager.h"
#include "popups/schedule/PopupManager.h"
#include "popups/schedule/ZQPopupPolicyRegistry.h"

namespace
{
struct ZQCDFPopupPolicy final : ZQPopupPolicyBase
{
    void RegisterPolicy(ZQPopupPolicyRegistry& registry) const override
    {
        registry.Register(CDFDataManager::RowName, this);
    }
    bool CanShowPopup(Row&) const override { return !TheCandies().IsCDFPopupDisplayed(); }
    bool CanShowFloat(Row&) const override { return TheCandies().IsCDFPopupDisplayed(); }
    bool HasSomethingToLose(Row&) const override { return TheCandies().IsCDFPopupDisplayed(); }
    void OnRefresh(Row&) const override
    {
        // Payment has to come first, since ResetData deletes the candy count that tells which
        // milestones are reached.
        TheCandies().PayRemaining();
        TheCandies().ResetData();
    }
    void OnFinishedStateReset(Row&) const override { TheCandies().ResetData(); }
    std::optional<std::string> GetFloatResourcePath(Row&) const override
    {
        return "Assets/Duviriz/Act_CDF/map/Prefab/CDF_float";
    }
    Task<OpenedPopup> CreatePopup(Row&, std::string path, bool) const override
    {
        return OpenDialog<CDFPopup>(std::move(path));
    }
};

// The last candies may have been won minutes before the end. Their milestones are paid on the next arrival.
void SettleCandies(const Action<>& complete)
{
    PopupDataConfig* row = TheCandies().Row();
    // While the row is available, paying is left to the progress bar. Paid milestones carry a
    // mark, so a later run of this step doesn't pay them twice.
    if (row && !row->IsAvailable()) TheCandies().PayRemaining();
    // Called in either case, also without a row, because the step reports its end only through
    // this callback.
    complete();
}
} // namespace

PLUG_IN(CandyFactory)
{
    AddToCatalogue<CDFRewardConfig>();
    AddPopupPolicy<ZQCDFPopupPolicy>();
    ActivityStatusManager::steps.Add("CheckCandyFactoryStatus", {.run = SettleCandies, .needsNetworkTime = true});
}
