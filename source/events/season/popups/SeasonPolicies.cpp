// How the schedule's rows of the seasons behave: the seasons themselves, their announcement, and their double packs.

#include "events/season/popups/SeasonActivityDoublePackPopup.h"
#include "events/season/popups/SeasonActivityPopup.h"
#include "events/season/popups/SeasonSettlement.h"
#include "events/season/ranking/SeasonRankingManager.h"
#include "events/season/state/SeasonActivityDataManager.h"
#include "events/season/state/Seasons.h"
#include "popups/schedule/ActivityStatusManager.h"
#include "popups/schedule/ZQPopupPolicyRegistry.h"

namespace
{
// The last season must have been settled, which takes the server's time: else its points would open the next one's gifts.
bool CanPlay(const std::string& season)
{
    // With Season_VelkoFair entered, a row of Season_Shwarma is refused until the reset of the
    // race deletes the entered name; with no name entered, each season may start.
    const std::string entered = TheSeasonRace().GetOpenedRankingName();
    return entered.empty() || entered == season;
}

// The same for last year's run of that season. Its icon settles it with a tap, but nothing else does before the next arrival.
bool IsSettled(const std::string& season) { return CanPlay(season) && !TheSeasonRace().IsOfEarlierRun(); }

// One policy object serves the rows of all seasons. It keeps no state and tells the seasons apart
// by the row's resource name alone, which is why each is registered under exactly that name.
struct ZQSeasonPopupPolicy final : ZQPopupPolicyBase
{
    void RegisterPolicy(ZQPopupPolicyRegistry& registry) const override
    {
        for (const SeasonInfo& season : Seasons::All) registry.Register(season.name, this);
    }
    bool CanShowPopup(Row& row) const override { return IsSettled(row.resourceName); }
    // Weaker than the popup's condition: an earlier run of the same season that is still unsettled
    // holds back the popup, but must not hide the icon whose tap settles it.
    bool CanShowFloat(Row& row) const override { return CanPlay(row.resourceName); }
    bool ShouldResetFinishedStateWithinDates(Row&) const override { return true; }
    void OnFinishedStateReset(Row& row) const override
    {
        if (row.IsActivityFinished()) row.ResetActivityFinishStatus();
    }
    bool HasSomethingToLose(Row&) const override { return TheSeason().SeasonActivityPopupDisplayed(); }
    Task<OpenedPopup> CreatePopup(Row&, std::string path, bool) const override
    {
        return OpenDialog<SeasonActivityPopup>(std::move(path));
    }
    std::optional<std::string> GetPopupResourcePath(Row& row) const override
    {
        return Seasons::PrefabOf(row.resourceName, "MainPopup");
    }
};

// A single row stands for whichever season is announced. Its name is asked for on each call, so
// the conditions and the paths follow the season that is active at that moment, whatever the
// player's level.
struct ZQSeasonTrailerPopupPolicy final : ZQPopupPolicyBase
{
    void RegisterPolicy(ZQPopupPolicyRegistry& registry) const override { registry.Register(Seasons::Trailer, this); }
    // An empty name means that there is nothing to announce. The two path getters below build on
    // the name without checking it, so they count on this condition.
    bool CanShowPopup(Row&) const override { return !Announced().empty(); }
    bool CanShowFloat(Row&) const override { return !Announced().empty(); }
    Task<OpenedPopup> CreatePopup(Row&, std::string path, bool) const override
    {
        // Fills in only a missing name. A season that is already in use keeps its place, even when
        // another one is being announced.
        if (TheSeason().CurrentSeasonActivityName().empty()) TheSeason().SetCurrentSeasonActivityName(Announced());
        return OpenDialog<SeasonActivityPopup>(std::move(path));
    }
    std::optional<std::string> GetPopupResourcePath(Row&) const override
    {
        return Seasons::PrefabOf(Announced(), "MainPopup");
    }
    std::optional<std::string> GetFloatResourcePath(Row&) const override
    {
        return "Assets/Duviriz/UI_Float/Prefab/items/" + Announced();
    }

private:
    static std::string Announced() { return TheSeason().GetActiveSeasonNameIgnoreLevel(); }
};

struct ZQSeasonDoublePackPopupPolicy final : ZQPopupPolicyBase
{
    void RegisterPolicy(ZQPopupPolicyRegistry& registry) const override
    {
        // Registers the season's name with the suffix appended, which SeasonOf cuts off again.
        // Both must use the same Seasons::DoublePack, or the pack's row leads to the wrong season.
        for (const SeasonInfo& season : Seasons::All)
            registry.Register(std::string(season.name).append(Seasons::DoublePack), this);
    }
    bool CanShowPopup(Row& row) const override { return IsOnSale(row); }
    bool CanShowFloat(Row& row) const override { return IsOnSale(row); }
    Task<OpenedPopup> CreatePopup(Row&, std::string path, bool) const override
    {
        return OpenDialog<SeasonActivityDoublePackPopup>(std::move(path));
    }
    std::optional<std::string> GetPopupResourcePath(Row& row) const override
    {
        return Seasons::PrefabOf(SeasonOf(row), "DoublePackPopup");
    }
    std::optional<std::string> GetFloatResourcePath(Row& row) const override
    {
        return Seasons::PrefabOf(SeasonOf(row), "DoublePackFloatItem");
    }

private:
    static bool IsOnSale(const Row& row)
    {
        // Only the first condition looks at the row's season. The other two ask TheSeason()
        // without naming one, so the check of the row has to stay in front of them.
        return IsSettled(SeasonOf(row)) && TheSeason().CanShowDoublePack() && !TheSeason().IsDoublePackPurchased();
    }
    static std::string SeasonOf(const Row& row)
    {
        // Expects a name that ends in the suffix, as all rows registered above do: the 16
        // characters of "Season_VelkoFair" are what remains of that name plus suffix.
        return row.resourceName.substr(0, row.resourceName.size() - Seasons::DoublePack.size());
    }
};
} // namespace

PLUG_IN(SeasonPolicies)
{
    // Both steps take a completion action, which they call themselves or pass on to the dialog or
    // the payment that they start. A new early return in them has to call it, too.
    ActivityStatusManager::steps.Add("CheckSeasonWheelExpireStatus",
                                     {.run = SeasonSettlement::CheckSeasonWheelExpireStatus});
    ActivityStatusManager::steps.Add("CheckSeasonActivityRakingStatus",
                                     {.run = SeasonSettlement::CheckSeasonActivityRakingStatus});
    AddPopupPolicy<ZQSeasonPopupPolicy>();
    AddPopupPolicy<ZQSeasonTrailerPopupPolicy>();
    AddPopupPolicy<ZQSeasonDoublePackPopupPolicy>();
}
