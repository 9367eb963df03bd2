#pragma once

#include "events/races/ranking/RaceManager.h"
#include "popups/schedule/ActivityStatusManager.h"
#include "popups/schedule/ZQPopupPolicyRegistry.h"

// The schedule rules of the races that pay when their row has closed. Until then an ended race keeps its row, and its icon,
// while something can be claimed.
template <class Manager>
class RacePolicy : public ZQPopupPolicyBase
{
public:
    void RegisterPolicy(ZQPopupPolicyRegistry& registry) const override { registry.Register(Manager::RowName, this); }
    bool CanShowPopup(Row&) const override { return Race().IsActAvailable() && !Race().IsActivityInValid(); }
    bool CanShowFloat(Row& row) const override { return CanShowPopup(row); }
    bool CanShowExpiredFloat(Row&) const override
    {
        return !Race().IsActivityInValid() && Race().ExsitNotObtainedAward(/*checkRankingReward=*/true);
    }
    std::optional<bool> CheckAvailable(Row& row) const override
    {
        const std::int64_t start = row.GetCountDownStartTime();
        const bool isOver = start > 0 && !ZQActivityRefreshHelper::IsCountDownActive(start, row.CountDown());
        if (isOver && Race().ExsitNotObtainedAward(/*checkRankingReward=*/true)) return false;
        return std::nullopt;
    }
    bool ShouldCheckDailyDisplayCount(Row&) const override { return !Race().ExsitNotObtainedAward(false); }

protected:
    static Manager& Race() { return Manager::Instance(); }
};

// A race's step of the settlement: the page pays what is due, and all else is wiped. After a journey west over midnight the
// row may not have opened yet, which ends nothing.
template <class Manager>
void SettleRace(Task<> (*showPage)(Action<>), const Action<>& complete)
{
    Manager& race = Manager::Instance();
    PopupDataConfig* row = race.Row();
    if (!row || !ActivityStatusManager::RequirePack(*row)) return complete();
    if (race.OpenTime() && row->IsAvailable()) race.EnsureBoard();
    const bool isOpen = row->IsAvailable() || race.IsActivityInValid();
    if (isOpen && race.GetCurrentRankState() == ZQLocRankState::Running) return complete();
    if (race.ExsitNotObtainedAward(/*checkRankingReward=*/true))
    {
        showPage(complete);
        return;
    }
    race.ResetData();
    complete();
}
