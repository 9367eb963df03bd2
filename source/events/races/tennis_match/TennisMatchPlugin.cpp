/*
 * Ties the tennis match into the game: its popup, its status check, the award for a win, the icon
 * and the leave warning in a level, and the end of a streak. The hooks share the state kept by
 * TheMatch(). A won blue level shows the current level as points and raises the score, while a
 * lost or abandoned one resets that level. The hooks for a level do nothing unless it is blue and
 * the match is running.
 */
#include "engine/ui/Text.h"
#include "events/races/screens/RacePolicy.h"
#include "events/races/tennis_match/TennisMatchFloatItem.h"
#include "events/races/tennis_match/TennisMatchPages.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/popups/event_icons/ZQ_ActFightLeftIcon.h"
#include "level/popups/leave/LeaveChecks.h"
#include "level/popups/win/WinHooks.h"

namespace
{
constexpr int ScheduleRowId = 1400058;
constexpr const char* BallIcon = "Assets/Duviriz/Act_TennisMatch/icon/ball.png";

struct ZQTennisMatchPopupPolicy final : RacePolicy<TennisMatchManager>
{
    std::optional<std::string> GetPopupResourcePath(Row&) const override
    {
        return "Assets/Duviriz/Act_TennisMatch/map/Prefab/MainPopup";
    }
    Task<OpenedPopup> CreatePopup(Row&, std::string path, bool) const override
    {
        // The invitation comes up until the user has started, and also when the match isn't open.
        // The path serves only this branch, as the leaderboard page brings its own prefab.
        if (!TheMatch().IsUserStartTennisMatch() || !TheMatch().TennisMatchOpened())
            co_return co_await OpenDialog<TennisMatchPopup>(std::move(path));
        // Not awaited: the page gets the continuation of the popup queue as its callback, and the
        // policy reports at once that a page was opened.
        TennisMatchMainPage::Show(QueueContinuation());
        co_return OpenedPopup::Page();
    }
};

void CheckTennisMatchStatus(const Action<>& complete)
{
    // Both branches have to pass on the callback, or the steps waiting for this one would not go
    // on.
    TheMatch().TennisMatchOpened() ? SettleRace<TennisMatchManager>(TennisMatchMainPage::Show, complete) : complete();
}

// The fight data is tested first, so outside a fight the level isn't asked for its colour.
bool IsBlueLevel() { return TheLevel().FightData() && TheLevel().IsBlueLevel(); }

WinShow CreditWin()
{
    if (!IsBlueLevel() || !TheMatch().IsRunning()) return {};
    if (TheMatch().ForgetEndedRace())
        TheMatch().SetUserStartTennisMatch(true); // whoever takes part in one goes on with the next
    // Read before the score is raised and captured by value, so the win screen shows what this win
    // was worth even if the level changes before the awards are drawn up.
    const int points = TheMatch().GetUserLevel();
    TheMatch().IncreaseUserScore(0);
    return [points](WinAwards& awards) { awards.Add(BallIcon, points).rewardType = ZQ_RewardType::TennisScore; };
}

class ZQ_Popup_LeftIcon_TennisMatch final : public ZQ_Popup_LeftIcon
{
    void Init(std::weak_ptr<ZQUIDialog> dialog, PopupDataConfig* act, const LevelSetup& level) override
    {
        ZQ_Popup_LeftIcon::Init(std::move(dialog), act, level);
        SetScore(TheMatch().GetUserLevel());
        m_Text->GetNode().SetActive(true);
    }
    void OnActCallback(PopupDataConfig*) override
    {
        // The icon holds its dialog weakly, so one that is gone by now is just skipped and the
        // float item is touched all the same.
        if (const auto dialog = m_Dialog.lock()) dialog->OnClose();
        TennisMatchFloatItem::SimulatedTouch();
    }
};

// The points of a blue level that isn't won.
struct ZQ_ActFightConfirmCheck_TennisMatch final : ZQ_ActFightConfirmCheck
{
    using ZQ_ActFightConfirmCheck::ZQ_ActFightConfirmCheck;
    LostItems OnCheckActConfirmLostItem() const override
    {
        // At level 0 there is nothing to lose and so no warning; at level 3 the dialog lists 3
        // balls.
        if (!IsBlueLevel() || !TheMatch().IsRunning() || TheMatch().GetUserLevel() < 1) return {};
        return {{.Icon = BallIcon, .Count = TheMatch().GetUserLevel()}};
    }
};

// The wins in a row count from one again, also after one that was worth nothing.
void BreakStreak()
{
    if (IsBlueLevel() && TheMatch().IsRunning()) TheMatch().ResetUserLevel();
}
} // namespace

PLUG_IN(TennisMatch)
{
    RankingRewardConfig::races.Add(TennisMatchManager::RowName, {.score = [] { return TheMatch().GetUserScore(); }});
    AddPopupPolicy<ZQTennisMatchPopupPolicy>();
    ActivityStatusManager::steps.Add("CheckTennisMatchStatus",
                                     {.run = CheckTennisMatchStatus, .needsNetworkTime = true});

    WinHooks::awards.Add("TennisMatch", CreditWin);
    ZQ_ActFightLeftIcon::events.Add("TennisMatch", {.rowId = ScheduleRowId,
                                                    .add = AddLeftIcon<ZQ_Popup_LeftIcon_TennisMatch>,
                                                    .isOffered = [] { return TheMatch().IsRunning(); }});
    LeaveChecks::Add<ZQ_ActFightConfirmCheck_TennisMatch>("TennisMatch", ScheduleRowId);
    LevelHooks::levelLost.Add("TennisMatch", BreakStreak);
    // Of the ways to leave a level only the one from the pause breaks the streak here; a loss has
    // its own hook above.
    LevelHooks::levelLeft.Add("TennisMatch", [](ZQ_FightResultState result) {
        if (result == ZQ_FightResultState::Pause) BreakStreak();
    });
}
