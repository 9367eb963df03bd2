/*
 * Connects the cooking race to the schedule, the levels and the popups around them. The policy and
 * the status step lead to the leaderboard page, the latter by way of SettleRace. In the levels,
 * plates are collected while the race is available, and CreditPlates passes them to the manager as
 * dishes, which the ranking reads back as the score.
 */
#include "events/races/cooking_competition/CookingCompetitionFloatItem.h"
#include "events/races/cooking_competition/CookingCompetitionPopup.h"
#include "events/races/screens/RacePolicy.h"
#include "level/popups/event_icons/ZQ_ActFightLeftIcon.h"
#include "level/popups/leave/CollectionCheck.h"

namespace
{
// Shared by the left icon and the leave check, so that both refer to the same schedule row.
constexpr int ScheduleRowId = 1400033;

struct ZQCookingCompetitionPopupPolicy final : RacePolicy<CookingCompetitionManager>
{
    std::optional<std::string> GetPopupResourcePath(Row&) const override
    {
        return "Assets/Duviriz/Act_CookingCompetition/map/Prefab/MainPopup";
    }
    Task<OpenedPopup> CreatePopup(Row&, std::string path, bool) const override
    {
        return OpenDialog<CookingCompetitionPopup>(std::move(path));
    }
};

void CheckCookingCompetitionStatus(const Action<>& complete)
{
    SettleRace<CookingCompetitionManager>(CookingCompetitionPopup::Show, complete);
}

bool CreditPlates(int plates)
{
    if (TheCompetition().IsActAvailable())
    {
        // Has to come before Join, which returns at once while an earlier race still counts as
        // opened.
        TheCompetition().ForgetEndedRace();
        TheCompetition().Join(); // the server's time may have come only after the last visit of the map
    }
    // Stands outside the condition, so plates from a level that outlasted the race are still
    // handed to the manager.
    TheCompetition().IncreaseUserDishes(plates);
    return true;
}

class ZQ_Popup_LeftIcon_CookingCompetition final : public ZQ_Popup_LeftIcon
{
    void OnActCallback(PopupDataConfig*) override
    {
        // The popup is held weakly and may be gone by now. If it is still there, it is closed
        // before the race's page opens.
        if (const auto dialog = m_Dialog.lock()) dialog->OnClose();
        CookingCompetitionFloatItem::SimulatedTouch();
    }
};

using ZQ_ActFightConfirmCheck_CookingCompetition = CollectionCheck<ZQ_FightActType::CookingCompetition>;
} // namespace

PLUG_IN(CookingCompetition)
{
    // The score is read through a function, so it is the current one whenever the ranking asks.
    RankingRewardConfig::races.Add(CookingCompetitionManager::RowName,
                                   {.score = [] { return TheCompetition().GetUserDishes(); }});
    AddPopupPolicy<ZQCookingCompetitionPopupPolicy>();
    ActivityStatusManager::steps.Add("CheckCookingCompetitionStatus",
                                     {.run = CheckCookingCompetitionStatus, .needsNetworkTime = true});

    // Flag levels collect plates, and a win credits them.
    const auto isAvailable = [] { return TheCompetition().IsActAvailable(); };
    LevelHooks::collections.Add(CookingCompetitionManager::RowName,
                                {.actType = ZQ_FightActType::CookingCompetition,
                                 .countType = ZQEnum_ActCollectType::Plate,
                                 .isAvailable = isAvailable,
                                 .counter = "Assets/Duviriz/Act_CookingCompetition/fight/Prefab/ActTopbarIcon.prefab",
                                 .icon = "Assets/Duviriz/Act_CookingCompetition/icon/plate.png",
                                 .rewardType = ZQ_RewardType::CookingCompetitionDishes,
                                 .credit = CreditPlates});
    ZQ_ActFightLeftIcon::events.Add(
        CookingCompetitionManager::RowName,
        {.rowId = ScheduleRowId, .add = AddLeftIcon<ZQ_Popup_LeftIcon_CookingCompetition>, .isOffered = isAvailable});
    LeaveChecks::Add<ZQ_ActFightConfirmCheck_CookingCompetition>(CookingCompetitionManager::RowName, ScheduleRowId);
}
