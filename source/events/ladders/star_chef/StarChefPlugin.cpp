/*
 * Connects the show to the popup schedule, the settlement steps and the map's hooks. The policy
 * answers when the invitation, the icon and the notice of the end may appear, and gives the show
 * the calendar month as its running time. Two settlement steps pay a finished ranking cycle and
 * close a finished show; each hands its completion callback to a popup, or calls it at once when
 * there is nothing to show.
 */
#include "events/ladders/star_chef/EndlessChallengeDataManager.h"
#include "events/ladders/star_chef/EndlessChallengeRankingManager.h"
#include "events/ladders/star_chef/map/EndlessChallengeMapScene.h"
#include "events/ladders/star_chef/popups/EndlessChallengeCompletePopup.h"
#include "events/ladders/star_chef/popups/EndlessChallengePopup.h"
#include "events/ladders/star_chef/popups/EndlessChallengeRankingPopup.h"
#include "map/root/SceneSwitcher.h"
#include "map/scene/MapSceneHooks.h"
#include "popups/schedule/ActivityStatusManager.h"
#include "popups/schedule/ScheduleHooks.h"
#include "popups/schedule/ZQPopupPolicyRegistry.h"

namespace
{
struct ZQEndlessChallengePopupPolicy final : ZQPopupPolicyBase
{
    void RegisterPolicy(ZQPopupPolicyRegistry& registry) const override
    {
        registry.Register(EndlessChallengeDataManager::RowName, this);
    }
    bool CanShowPopup(Row&) const override
    {
        return TheShow().IsActAvailable(/*checkRemoteResource=*/true) && !TheShow().EndlessChallengePopupDisplayed();
    }
    bool CanShowFloat(Row&) const override { return TheShow().IsActAvailable(/*checkRemoteResource=*/false); }
    // Does not ask for the downloaded pack, unlike the invitation, so the icon can appear before
    // the pack is there.
    bool CanShowExpiredFloat(Row& row) const override
    {
        return !TheShow().IsActAvailable(/*checkRemoteResource=*/true) && row.IsActivityFinished() &&
               !TheShow().IsFinishedPopupDisplayed();
    }

    // The show runs by the month, whatever a wrong clock has stored. Else that would end it, with all that was won.
    std::optional<std::int64_t> GetCountDownStartTime(Row&) const override
    {
        return ZQTimeSystem::TimeStampOf(ZQTimeSystem::GetCurrentDateTime().MonthStart());
    }
    std::optional<std::int64_t> GetLeftCountDownSeconds(Row&) const override
    {
        constexpr std::chrono::days LongestMonth(31);
        const DateTime now = ZQTimeSystem::GetCurrentDateTime();
        // Adding 31 days to the first of a month lands early in the next one, whatever its length,
        // and MonthStart cuts that back to the first: 1 April gives 2 May, then 1 May.
        return ZQTimeSystem::TimeStampOf((now.MonthStart() + LongestMonth).MonthStart()) - ZQTimeSystem::GetTimeStamp();
    }

    std::optional<std::string> GetPopupResourcePath(Row&) const override
    {
        return "Assets/Duviriz/Act_EndlessChallenge/map/Prefab/MainPopup";
    }
    Task<OpenedPopup> CreatePopup(Row&, std::string path, bool) const override
    {
        return OpenDialog<EndlessChallengePopup>(std::move(path));
    }
};

bool HasPack()
{
    // The row can be null, so it is tested before the pack is asked for. A true result therefore
    // also promises the callers a row.
    const PopupDataConfig* row = TheShow().Row();
    return row && ActivityStatusManager::RequirePack(*row);
}

void CheckEndlessChallengeRankingStatus(const Action<>& complete)
{
    if (HasPack() && TheShowRanking().NeedProcessLastCycleRewards())
        EndlessChallengeRankingPopup::Show(complete);
    else
        complete();
}

void CheckEndlessChallengeStatus(const Action<>& complete)
{
    if (!HasPack()) return complete();
    // Only a running show gets a new day here; one that is over is left to Settle.
    if (TheShow().IsActAvailable(/*checkRemoteResource=*/true)) TheShow().CheckNewDay();
    TheShow().Settle();
    // Asked after Settle, which is what marks the row as finished; asked before, the notice would
    // miss a show that ends in this very run. Row() needs no test, since HasPack has found it.
    if (!TheShow().IsFinishedPopupDisplayed() && TheShow().Row()->IsActivityFinished())
        EndlessChallengeCompletePopup::Show(complete);
    else
        complete();
}
} // namespace

PLUG_IN(StarChefShow)
{
    AddPopupPolicy<ZQEndlessChallengePopupPolicy>();
    // Needs the network time, as NeedProcessLastCycleRewards answers false without it.
    ActivityStatusManager::steps.Add("CheckEndlessChallengeRankingStatus",
                                     {.run = CheckEndlessChallengeRankingStatus, .needsNetworkTime = true});
    ActivityStatusManager::steps.Add("CheckEndlessChallengeStatus", {.run = CheckEndlessChallengeStatus});

    SceneSwitcher::eventMaps.Add("StarChefShow", {.logText = "加载星厨秀场景...", .addresses = [] {
                                                      return std::vector<std::string>{EndlessChallengeMapScene::Prefab};
                                                  }});
    MapSceneHooks::isStarChefShowAvailable.Add("StarChefShow",
                                               [] { return TheShow().IsActAvailable(/*checkRemoteResource=*/true); });
    ScheduleHooks::isStarChefMapShown.Add("StarChefShow", [] { return EndlessChallengeMapScene::Find() != nullptr; });
}
