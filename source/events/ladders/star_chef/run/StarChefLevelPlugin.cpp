// What the star-chef show adds to its levels and to the popups around them.

#include "events/ladders/star_chef/EndlessChallengeRankingManager.h"
#include "events/ladders/star_chef/map/EndlessChallengeMapScene.h"
#include "events/ladders/star_chef/popups/EndlessChallengeRankingPopup.h"
#include "events/ladders/star_chef/run/ZQ_FightManager_EndlessChallenge.h"
#include "events/ladders/star_chef/run/ZQ_Popup_Lose_EndlessChallenge.h"
#include "events/ladders/star_chef/run/ZQ_Popup_Win_EndlessChallenge.h"
#include "level/engine/customers/ZQ_Customer.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/popups/event_icons/ZQ_ActFightLeftIcon.h"
#include "level/popups/leave/CollectionCheck.h"
#include "level/popups/pause/LevelTitle.h"
#include "level/popups/win/LevelWin.h"
#include "level/view/events/ZQ_FightOrderActIcon.h"
#include "level/view/root/ZQ_FightMusic.h"

namespace
{
constexpr int ScheduleRowId = 1400028;
constexpr const char *EventName = "StarChefShow",
                     *Music = "Assets/Duviriz/Act_EndlessChallenge/sound/bg_star_chef_cooking_show.ogg";

class ZQ_Popup_LeftIcon_EndlessChallenge final : public ZQ_Popup_LeftIcon
{
    void OnActCallback(PopupDataConfig*) override
    {
        ZQUIDialogManager::OnCloseAllDialog();
        if (EndlessChallengeMapScene* map = EndlessChallengeMapScene::Find())
            map->OnRankingClicked(); // its button then shows the new week
        else
            EndlessChallengeRankingPopup::Show();
    }
};

using ZQ_ActFightConfirmCheck_EndlessChallenge = CollectionCheck<ZQ_FightActType::StarChefShow>;

// A level may be begun before the week ends, and won after it. The badges count for the new week, which has to wait while the old one
// still owes its prize.
bool CreditBadges(int badges)
{
    (void)TheShowRanking().NeedProcessLastCycleRewards(); // begins the new week, if it can
    return TheShowRanking().IncreaseUserBadge(badges);
}

// The show has its own tune in every kitchen.
void ChooseMusic(const ZQ_FightLevelParams& params)
{
    ZQ_FightMusic::EnableMusic = params.type != LevelType::StarChefShow;
    if (!ZQ_FightMusic::EnableMusic) ZQ_FightMusic::m_MusicEx = AudioClip::LoadAsset(Music);
}
} // namespace

PLUG_IN(StarChefLevel)
{
    LevelHooks::popups.Add(EventName, {.win = LevelWin::BookAndShow<ZQ_Popup_Win_EndlessChallenge>,
                                       .lose = LosePopup::Show<ZQ_Popup_Lose_EndlessChallenge>});
    LevelTitle::eventLevels.Add(EventName, ZQ_FightManager_EndlessChallenge::GetUserLevel);
    LevelHooks::prepareRun.Add(EventName, ChooseMusic);

    // Marked guests carry badges.
    LevelHooks::collections.Add(EventName,
                                {.actType = ZQ_FightActType::StarChefShow,
                                 .countType = ZQEnum_ActCollectType::StarChefBadge,
                                 .isAvailable = [] { return TheLevel().LevelTypeD() == LevelType::StarChefShow; },
                                 .counter = "Assets/Duviriz/Act_EndlessChallenge/Fight/Prefab/ActTopbarIcon.prefab",
                                 .icon = "Assets/Duviriz/Act_EndlessChallenge/Fight/Sprites/icon.png",
                                 .rewardType = ZQ_RewardType::StarChefBadge,
                                 .credit = CreditBadges});
    LevelHooks::orderIcons.Add(
        EventName, {.prefab = "Assets/Duviriz/Act_EndlessChallenge/Fight/Prefab/ActOrderIcon.prefab",
                    .anchor = LevelHooks::OrderIcon::Anchor::P2,
                    .isShownFor = [](const ZQ_Customer& guest) {
                        return guest.IsEndlessChallenge() && TheLevel().LevelParams().type == LevelType::StarChefShow;
                    }});
    ZQ_ActFightLeftIcon::events.Add(EventName,
                                    {.rowId = ScheduleRowId, .add = AddLeftIcon<ZQ_Popup_LeftIcon_EndlessChallenge>});
    LeaveChecks::Add<ZQ_ActFightConfirmCheck_EndlessChallenge>("EndlessChallenge", ScheduleRowId);
}
