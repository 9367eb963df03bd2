/*
 * Hooks the treasure quest into the schedule, the levels and the screen gallery. The plug-in block
 * at the end hands over a popup policy, a status step, a win hook, a leave check and a left icon,
 * while the quest's state stays in TreasureQuestManager. A won blue level stores pickaxes, the
 * schedule offers the start popup or the page, and the status step wipes a week that is over. Win,
 * leave check and icon take their number from PickaxesFor, so they agree on what a level is worth.
 */
#include "config/AddressableAssetManager.h"
#include "engine/ui/Text.h"
#include "events/treasure/quest/TreasureQuestManager.h"
#include "events/treasure/quest/page/TreasureQuestMainPage.h"
#include "events/treasure/quest/page/TreasureQuestPopup.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/popups/event_icons/ZQ_ActFightLeftIcon.h"
#include "level/popups/leave/LeaveChecks.h"
#include "level/popups/widgets/LevelSetup.h"
#include "level/popups/win/WinHooks.h"
#include "popups/schedule/ActivityStatusManager.h"
#include "popups/schedule/ScheduleHooks.h"
#include "popups/schedule/ZQPopupPolicyRegistry.h"
#include "ui/registry/Screens.h"

namespace
{
using Quest = TreasureQuestManager;
constexpr int ScheduleRowId = 1400060;
constexpr const char* PickaxeIcon = "Assets/Duviriz/Act_TreasureQuest/Fight/Sprites/icon.png";

// ---- the schedule

struct ZQTreasureQuestPopupPolicy final : ZQPopupPolicyBase
{
    void RegisterPolicy(ZQPopupPolicyRegistry& registry) const override { registry.Register(Quest::RowName, this); }
    // Before the quest is opened the popup may come in any case; afterwards something must be
    // left.
    bool CanShowPopup(Row&) const override { return !Quest::IsTreasureQuestOpened() || Quest::HasSomethingLeft(); }
    bool CanShowExpiredFloat(Row&) const override { return Quest::HasSomethingLeft(); }
    std::optional<std::string> GetPopupResourcePath(Row&) const override
    {
        return "Assets/Duviriz/Act_TreasureQuest/map/Prefab/MainPopup";
    }
    Task<OpenedPopup> CreatePopup(Row&, std::string path, bool) const override
    {
        // The path belongs to the start popup and goes unused once the quest is open. The page is
        // then shown without waiting for it, and the continuation runs when it closes.
        if (!Quest::IsTreasureQuestOpened()) co_return co_await OpenDialog<TreasureQuestPopup>(std::move(path));
        TreasureQuestMainPage::Show(QueueContinuation());
        co_return OpenedPopup::Page();
    }
};

// A week that is over waits for the pickaxes that are left. Without any it makes room for the next.
void CheckTreasureQuestStatus(const Action<>& complete)
{
    // complete runs once on each way out: directly, or from the page when that closes. If
    // RequirePack says no, the leftovers stay stored for a later check.
    Quest::CheckOpenTime();
    if (!Quest::Row() || !Quest::IsTreasureQuestOpened() || !Quest::IsOver()) return complete();
    if (!Quest::HasSomethingLeft())
        Quest::ResetAllData();
    else if (ActivityStatusManager::RequirePack(*Quest::Row()))
    {
        TreasureQuestMainPage::Show(complete);
        return;
    }
    complete();
}

// ---- levels: each blue one brings a pickaxe, a hard one brings two

int PickaxesFor(const LevelSetup& level) { return level.IsHard() ? 2 : 1; }
int PickaxesOfRun()
{
    // Without fight data there is no level to ask about, so that test comes first.
    const bool isBlue = TheLevel().FightData() && TheLevel().IsBlueLevel();
    return isBlue && Quest::PickaxeCollectable() ? PickaxesFor(LevelSetup::OfRun()) : 0;
}

WinShow CreditWin()
{
    // The store grows here, at once; the returned function merely adds the row to the awards. A
    // hard level with the score flag stores 4, while the row gets 2 and the doubling animation.
    // The function copies its values because it runs after this one has returned.
    const int pickaxes = PickaxesOfRun();
    if (pickaxes == 0) return {};
    const bool isDoubled = TheLevel().LevelParams().FlagScoreMore;
    Quest::IncreasePickaxe(isDoubled ? 2 * pickaxes : pickaxes);
    return [=](WinAwards& awards) {
        ZQ_Popup_Win_Comm& row = awards.Add(PickaxeIcon, pickaxes);
        row.rewardType = ZQ_RewardType::TreasurePickaxe;
        row.ShowDoubleAni = isDoubled;
    };
}

struct ZQ_ActFightConfirmCheck_TreasureQuest final : ZQ_ActFightConfirmCheck
{
    using ZQ_ActFightConfirmCheck::ZQ_ActFightConfirmCheck;
    LostItems OnCheckActConfirmLostItem() const override
    {
        if (const int pickaxes = PickaxesOfRun()) return {{.Icon = PickaxeIcon, .Count = pickaxes}};
        return {};
    }
};

class ZQ_Popup_LeftIcon_TreasureQuest final : public ZQ_Popup_LeftIcon
{
    void Init(std::weak_ptr<ZQUIDialog> dialog, PopupDataConfig* act, const LevelSetup& level) override
    {
        ZQ_Popup_LeftIcon::Init(std::move(dialog), act, level);
        // An ordinary level keeps what the base class shows; a hard one gets the number 2.
        if (!level.IsHard()) return;
        SetScore(PickaxesFor(level));
        m_Text->GetNode().SetActive(true);
    }
    void OnActCallback(PopupDataConfig*) override
    {
        ZQUIDialogManager::OnCloseAllDialog();
        TreasureQuestMainPage::Show();
    }
};

// ---- the gallery: a player in the middle of the third board

Task<> ShowPageSample()
{
    constexpr int Phase = 1003, Pickaxes = 14;
    Quest::ResetAllData();
    Quest::SetTreasureQuestOpened(true);
    Quest::UpdateOpenTime(ZQTimeSystem::GetCurrentDayStartDateTime());
    Quest::SetShowGuidePopup(false);
    Quest::SetNeedShowBrickGuide(false);
    Quest::Row()->availableLevel.clear();
    Quest::Row()->WeeksControl = {};
    for (int phase = Quest::FirstPhase; phase < Phase; phase++)
        TheQuest().GetPhaseConfigById(phase)->SetAwardObtained();
    // PlaceGemsRandomly moves on from the stored phase, so the id stored is one lower: 1002 leads
    // to 1003.
    Quest::UpdateActivityID(Phase - 1);
    TheQuest().PlaceGemsRandomly();
    const TreasureQuestBoard board = TheQuest().LoadBoardState();
    // Two extra per row of the board go to the digs below: a side of 5 adds 24 in all. The digs
    // need a board with at least two gems.
    Quest::IncreasePickaxe(Pickaxes + board.GetBoardSize() * 2);
    for (const BoardCell cell : board.PlacedGems[0].Cells()) (void)TheQuest().Dig(cell);
    (void)TheQuest().Dig(board.PlacedGems[1].Cells()[0]);
    Quest::UpdateRewardLastProgress(TheQuest().PhaseProgress());
    co_await TreasureQuestMainPage::Show();
}
} // namespace

PLUG_IN(TreasureQuest)
{
    AddToCatalogue<TreasureQuestConfig, TreasureQuestEmptyReward>();
    AddPopupPolicy<ZQTreasureQuestPopupPolicy>();
    ActivityStatusManager::steps.Add("CheckTreasureQuestStatus",
                                     {.run = CheckTreasureQuestStatus, .needsNetworkTime = true});
    ScheduleHooks::isScreenTaken.Add("TreasureQuest", EventPage::IsOpen<TreasureQuestMainPage>);
    Screens::Add({.name = "TreasureQuestMainPage",
                  .stage = Screens::Map,
                  .show = ShowPageSample,
                  .find = Screens::RootWith<TreasureQuestMainPage>});

    WinHooks::awards.Add("TreasureQuest", CreditWin);
    LeaveChecks::Add<ZQ_ActFightConfirmCheck_TreasureQuest>("TreasureQuest", ScheduleRowId);
    // The icon is offered on the same collectable test that PickaxesOfRun makes before a win is
    // credited.
    ZQ_ActFightLeftIcon::events.Add("TreasureQuest", {.rowId = ScheduleRowId,
                                                      .add = AddLeftIcon<ZQ_Popup_LeftIcon_TreasureQuest>,
                                                      .isOffered = Quest::PickaxeCollectable});
}
