/*
 * Fits the shared race page to the show's weekly ranking: the constructor hands over the ranking
 * and its settings, and the overrides tell how much time is left and what happens at the end. Once
 * a week owes a prize, the page pays it, starts the next week if the show is still available, and
 * closes. The play button leads to the show's next level instead.
 */
#include "events/ladders/star_chef/popups/EndlessChallengeRankingPopup.h"

#include "events/ladders/star_chef/EndlessChallengeDataManager.h"
#include "events/ladders/star_chef/EndlessChallengeRankingManager.h"
#include "events/ladders/star_chef/popups/EndlessChallengeTips.h"
#include "events/ladders/star_chef/run/ZQ_Popup_Level_EndlessChallenge.h"
#include "map/progress/MapDataManager.h"

REGISTER_DIALOG(EndlessChallengeRankingPopup);

static const MapWorldConfig* LastWorld()
{
    const MapDataManager& map = MapDataManager::Instance();
    return map.GetWorldCfg(map.GetLastOpenedWorldID());
}

PopupDataConfig* EndlessChallengeRankingPopup::SampleRow() { return TheShow().Row(); }

// The show runs for a player who has all keys.
Task<> EndlessChallengeRankingPopup::SetStage()
{
    constexpr int SampleBadges = 46;
    LastWorld()->IncreaseCurrentKeyCount(LastWorld()->GetTotalKeyCount());
    EndlessChallengeRankingManager& ranking = TheShowRanking();
    ranking.StartLocalRank();
    ranking.IncreaseUserBadge(SampleBadges);
    ranking.CatchUp();
    co_return;
}

void EndlessChallengeRankingPopup::HideSample()
{
    ZQUIDialogManager::CloseDialog<EndlessChallengeRankingPopup>();
    TheShowRanking().ResetData();
    LastWorld()->AdjustCurrentKeyCount();
}

EndlessChallengeRankingPopup::EndlessChallengeRankingPopup()
    : RacePage(TheShowRanking(), {.activity = "get_endlesschallenge",
                                  .source = QTRParam::Get::EventKitchenRankingRank,
                                  .map = QTRParam::StarChefMap,
                                  .bar = nullptr,
                                  .gifts = nullptr,
                                  .reportsVisits = false,
                                  .comesIn = "rangking_in"})
{
}

Task<> EndlessChallengeRankingPopup::Show(Action<> completeCallback)
{
    co_await Open<EndlessChallengeRankingPopup>(EndlessChallengeDataManager::RowName, std::move(completeCallback));
}

void EndlessChallengeRankingPopup::Bind(Binder& b)
{
    RacePage::Bind(b);
    b.Node("Bg/btn_play", _btnPlay);
    b.Button("Bg/btn_play", this, &EndlessChallengeRankingPopup::OnPlayBtnClicked);
}

void EndlessChallengeRankingPopup::ShowTips() { EndlessChallengeRankingTips::ShowTips(); }

std::int64_t EndlessChallengeRankingPopup::SecondsLeft() const
{
    return TheShowRanking().GetRankingLeftCountDownTime();
}

bool EndlessChallengeRankingPopup::IsOver() const
{
    // With 1 second left the week still runs, with 0 it is over. A show that is no longer
    // available ends the ranking even with time left.
    return SecondsLeft() < 1 || !TheShow().IsActAvailable(/*checkRemoteResource=*/true);
}

void EndlessChallengeRankingPopup::ShowEnd()
{
    RacePage::ShowEnd();
    // While a prize is due the button stays hidden, so it can't lead to a level before the
    // payment.
    _btnPlay->SetActive(!TheShowRanking().IsPrizeDue());
}

// The next week begins in one step with the payment.
Task<> EndlessChallengeRankingPopup::ProcessUserRankingReward()
{
    // If no finished week owes a prize, the popup stays open.
    if (!TheShowRanking().NeedProcessLastCycleRewards()) co_return;
    // Started here but awaited only below, so the new week begins before the wait for the payment.
    // Awaiting it at once would leave a time in which the old week is paid and no new one has
    // begun.
    Task<> paid = RacePage::ProcessUserRankingReward();
    if (TheShow().IsActAvailable(/*checkRemoteResource=*/true)) TheShowRanking().StartLocalRank();
    co_await std::move(paid);
    OnClose();
}

void EndlessChallengeRankingPopup::OnPlayBtnClicked()
{
    // Taken out first, since this popup closes with the others. The level popup opens last, or the
    // closing would take it away too.
    const Action<> closed = TakeClosedCallback();
    ZQUIDialogManager::OnCloseAllDialog();
    closed();
    ZQ_Popup_Level_EndlessChallenge::Show("EndlessChallengeRankingPopup");
}
