#include "events/season/popups/SeasonSettlement.h"

#include "events/season/ranking/SeasonRankingManager.h"
#include "events/season/ranking/SeasonRankingPopup.h"
#include "events/season/state/SeasonActivityDataManager.h"
#include "events/season/state/SeasonWheel.h"
#include "events/season/state/Seasons.h"
#include "events/season/wheel/WheelExpireDialog.h"
#include "framework/assets/ZQAsyncLoader.h"
#include "framework/core/Guarded.h"
#include "framework/time/StoredMoment.h"
#include "popups/rewards/CommonRewardDialog.h"
#include "popups/schedule/ActivityStatusManager.h"
#include "popups/schedule/PopupManager.h"

void SeasonSettlement::CheckSeasonWheelExpireStatus(Action<> complete)
{
    // On the first arrival after the launch the map's icon hasn't told yet which season it is.
    if (TheSeason().CurrentSeasonActivityName().empty())
        TheSeason().SetCurrentSeasonActivityName(TheSeasonRace().GetOpenedRankingName());
    PopupDataConfig* row = TheSeason().Row();
    if (!row || TheSeasonWheel().IsWheelExpireDialogShownThisSession() || TheSeasonWheel().IsWheelCompleted() ||
        !row->IsAvailable())
        return complete();
    const std::int64_t left = row->GetLeftCountDownTime();
    if (left < 1 || left > ZQTimeSystem::SecondsPerDay) return complete();
    TheSeasonWheel().MarkWheelExpireDialogShownThisSession();
    WheelExpireDialog::Show(*row, complete);
}

namespace
{
// The board that pays a season's final rank waits for a month.
bool CanPayRank(const PopupDataConfig& season)
{
    constexpr auto Patience = std::chrono::days(29);
    const TimeSpan over = ZQTimeSystem::GetCurrentDateTime() - season.GetExpireDateTime();
    return !season.expireDate.empty() && over >= TimeSpan() && over <= Patience && !TheSeasonRace().IsOfEarlierRun() &&
           TheSeasonRace().GetUserScore() > 0 &&
           ZQAsyncLoader::IsAddressableResourceExists(Seasons::PrefabOf(season.resourceName, "ranking_popup") +
                                                      ".prefab");
}

void MakeRoomForNext()
{
    TheSeason().ResetData();
    TheSeason().SetCurrentSeasonActivityName(TheSeason().GetActiveSeasonNameIgnoreLevel());
}

// Pays what the player has earned in the season that was entered, and makes room for the next one. The path's gifts that were
// reached, but never fetched from the map, come first.
Task<> PayAndEnd(std::string season, bool paysRank, Action<> complete)
{
    TheSeason().SetCurrentSeasonActivityName(season);
    for (const SeasonActivityRewardConfig* gift : TheSeason().GetRewardConfigs())
        if (const std::optional<RewardReceipt> reward = TheSeason().Claim(*gift))
            co_await Guarded(CommonRewardDialog::ShowRewardAnimation(*reward));
    if (paysRank)
    {
        co_await Guarded(SeasonRankingPopup::Show({}, season));
        if (const std::optional<RewardReceipt> reward = SeasonRankingPopup::PayRank())
            co_await Guarded(CommonRewardDialog::ShowRewardAnimation(*reward));
        if (!TheSeasonRace().GetOpenedRankingName().empty()) co_return complete(); // the server's time is lost: later
    }
    TheSeason().SetCurrentSeasonActivityName(season); // once the rank is paid, the map's icon names the next one
    MakeRoomForNext();
    complete();
}
} // namespace

// What a player has made in months isn't wiped because the clock is wrong, or because the board is gone.
void SeasonSettlement::CheckSeasonActivityRakingStatus(Action<> complete)
{
    SeasonRankingManager& race = TheSeasonRace();
    const std::string opened = race.GetOpenedRankingName();
    PopupDataConfig* entered = PopupManager::Instance().GetPopupDataConfigByResourceName(opened);
    PopupDataConfig* season = entered ? entered : TheSeason().Row();
    if (season && !ActivityStatusManager::RequirePack(*season)) return complete();

    const bool isRunning = season && season->IsAvailable({.ignoreAvailableLevel = true});
    if (entered && isRunning && !race.IsOfEarlierRun())
    {
        race.EnsureBoard();
        return complete();
    }
    const std::optional<DateTime> joined = race.OpenTime();
    // A wrong clock has led into a season that is months away. Else that would keep the present one closed until then.
    const bool isAhead = joined && StoredMoment(ZQTimeSystem::TimeStampOf(*joined)).IsFromWrongClock();
    if ((race.IsActivityInValid() && !isAhead) || (entered && !ZQTimeSystem::IsNetworkTimeValid())) return complete();
    if (!opened.empty())
    {
        PayAndEnd(opened, entered && !isRunning && CanPayRank(*entered), complete);
        return;
    }
    if (TheSeason().HasData()) MakeRoomForNext(); // its map was never entered, or has paid the rank itself
    complete();
}
