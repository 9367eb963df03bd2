/*
 * Shows the season's leaderboard on top of RacePage, which gets the race and the Season settings
 * from the constructor. Show picks the prefab by the season's name, opens it when its turn comes
 * and ends only when it is closed. The page then adds the multiplier, the bar of the milestones
 * and the way to the next level. Tips come in two prefabs, chosen by whether the season in use
 * counts wins in a row. The samples prepare a running race first, then open the same page.
 */
#include "events/season/ranking/SeasonRankingPopup.h"

#include "engine/ui/Text.h"
#include "events/season/levels/ZQ_Popup_Level_Season.h"
#include "events/season/ranking/SeasonRankingManager.h"
#include "events/season/state/SeasonActivityDataManager.h"
#include "events/season/state/Seasons.h"
#include "presentation/input/GlobalEventInterrupter.h"

REGISTER_DIALOG(SeasonRankingTips);
REGISTER_DIALOG(SeasonRankingPopup);

namespace
{
// A season in its middle, for sample screens.
void JoinSample(const char* season, int score)
{
    SeasonRankingPopup::RowNamed(season)->RunNow();
    TheSeason().SetCurrentSeasonActivityName(season);
    SeasonRankingManager& race = TheSeasonRace();
    // Has to come before the opened name is set, since the reset deletes that name, and
    // StartLocalRank needs it to find the rewards.
    race.ResetData();
    race.OpenToAll();
    race.SetOpenedRankingName(season);
    race.StartLocalRank();
    race.IncreaseUserScore(score);
    race.CatchUp();
}

Task<> ShowWinStreakSample()
{
    constexpr const char* Season = "Season_Shwarma";
    JoinSample(Season, 45);
    // The reset in JoinSample has put the multiplier at 1, so three wins make the page show ×4.
    for (int win = 0; win < 3; win++) TheSeasonRace().IncreaseUserMultipleLevel();
    // Not awaited, because Show would end only when the page is closed.
    SeasonRankingPopup::Show({}, Season);
    co_return;
}
} // namespace

PLUG_IN(SeasonRankingSamples)
{
    // Copies the popup's own screen, which must be registered by now; all but the name and the way
    // to show it carries over.
    ScreenClass screen = *Screens::all.Find("SeasonRankingPopup");
    screen.name = "SeasonRankingPopup.WinStreak";
    screen.show = ShowWinStreakSample;
    Screens::Add(screen);
}

Task<> SeasonRankingTips::ShowTips(std::function<void()> dismissAction)
{
    const char* prefab = TheSeasonRace().IsWinstreakMode() ? WinStreakPrefab : Prefab;
    co_await ZQUIDialogManager::ShowDialog<SeasonRankingTips>(prefab, {std::move(dismissAction)});
}

// ---- the page

const SeasonRankingPopup::Kind SeasonRankingPopup::Season{.activity = "get_activity_kitchen",
                                                          .source = QTRParam::Get::EventKitchenRankingPhase,
                                                          .rankSource = QTRParam::Get::EventKitchenRankingRank,
                                                          .map = QTRParam::SeasonMap,
                                                          .bar = "Bg/progressView/bar/front",
                                                          .gifts = "Bg/progressView/reward",
                                                          // they would count as visits of the season's map
                                                          .reportsVisits = false,
                                                          .countsPaid = true,
                                                          .tipsBelow = true};

SeasonRankingPopup::SeasonRankingPopup() : RacePage(TheSeasonRace(), Season) {}
// Takes the same race and settings as the page itself, so the rank can be paid when no page is
// open.
std::optional<RewardReceipt> SeasonRankingPopup::PayRank() { return RacePage::PayRank(TheSeasonRace(), Season); }

Task<> SeasonRankingPopup::Show(Action<> completeCallback, std::string activityName)
{
    if (TheSeasonRace().IsActivityInValid()) co_return completeCallback(); // the board rests: it isn't over
    if (activityName.empty()) activityName = TheSeason().CurrentSeasonActivityName();
    const auto popup = co_await ZQUIDialogManager::ShowDialog<SeasonRankingPopup>(
        Seasons::PrefabOf(activityName, "ranking_popup") + ".prefab", ZQUIDialogManager::WhenBusy::WaitForTurn);
    BindOutsideQueue(popup, activityName.c_str(), std::move(completeCallback));
    // SeasonSettlement relies on this wait: it calls PayRank after Show has ended, for a player
    // who closed the page before it could pay.
    co_await ZQUIDialogManager::UntilClosed(popup);
}

Task<> SeasonRankingPopup::SetStage()
{
    JoinSample("Season_VelkoFair", 560);
    co_return;
}

void SeasonRankingPopup::HideSample()
{
    ZQUIDialogManager::CloseDialog<SeasonRankingPopup>();
    TheSeasonRace().ResetData(); // or the next visit of the map would settle it
}

void SeasonRankingPopup::Bind(Binder& b)
{
    RacePage::Bind(b);
    b.Node("Bg/btn_play", _btnPlay);
    b.Node("Bg/progressView", _progressView);
    b.Node("Bg/progressView/flag/bg/count", _multipleText);
    b.Button("Bg/btn_play", OnPlayClicked);
}

void SeasonRankingPopup::OnStart()
{
    RacePage::OnStart();
    // Without phase rewards the race has no milestones, and the bar stays hidden.
    _progressView->SetActive(!m_race.PhaseRewardConfigs().empty());
    ShowMultiple();
}

void SeasonRankingPopup::ShowMultiple()
{
    _multipleText->SetText(Format("×{0}", TheSeasonRace().GetUserMultipleLevel()));
}

// The gifts open once the bar has moved.
Task<> SeasonRankingPopup::ShowNews()
{
    {
        // The block lasts to the end of this scope. Input must be back before the gifts open, so
        // OpenPhaseRewards stays outside.
        const InputBlock block;
        co_await m_board->ShowRankChange();
        co_await ShowPhaseProgress();
    }
    co_await OpenPhaseRewards();
}

void SeasonRankingPopup::ShowEnd()
{
    RacePage::ShowEnd();
    _btnPlay->SetActive(false);
}

void SeasonRankingPopup::ShowTips()
{
    // A page without a row, or with one that is no longer available, shows no tips.
    if (Config() && Config()->IsAvailable()) SeasonRankingTips::ShowTips();
}

Task<> SeasonRankingPopup::OnPlayClicked()
{
    // This closes the leaderboard as well. The handler is static and touches no member afterwards.
    ZQUIDialogManager::OnCloseAllDialog();
    co_await ZQ_Popup_Level_Season::Show();
}
