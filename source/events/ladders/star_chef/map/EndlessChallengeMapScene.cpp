/*
 * Runs the show's map: the ladder, the day's gifts, the countdowns and the ranking button. Started
 * prepares the scene, then Arrive plays the visit as a chain of awaited steps that leads to the
 * level popup, or to ShowEnd when the show is over. Afterwards the buttons and the countdowns
 * drive it; they refresh the view from the two managers, which hold the lasting state, or leave
 * the map.
 */
#include "events/ladders/star_chef/map/EndlessChallengeMapScene.h"

#include "config/ZQGameConfigManager.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Text.h"
#include "events/ladders/star_chef/EndlessChallengeDataManager.h"
#include "events/ladders/star_chef/EndlessChallengeRankingManager.h"
#include "events/ladders/star_chef/map/EndlessChallengeCamera.h"
#include "events/ladders/star_chef/map/EndlessChallengeGift.h"
#include "events/ladders/star_chef/map/EndlessChallengeLevelItem.h"
#include "events/ladders/star_chef/popups/EndlessChallengeCompletePopup.h"
#include "events/ladders/star_chef/popups/EndlessChallengeRankingPopup.h"
#include "events/ladders/star_chef/popups/EndlessChallengeTips.h"
#include "events/ladders/star_chef/run/ZQ_FightManager_EndlessChallenge.h"
#include "events/ladders/star_chef/run/ZQ_Popup_Level_EndlessChallenge.h"
#include "map/floats/FloatPanel.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "popups/currency/CurrencyBar.h"
#include "popups/rewards/LateRewards.h"
#include "popups/rewards/ZQCommonRewardTips.h"
#include "popups/rewards/ZQGiftBoxRewardView.h"
#include "popups/schedule/ActivityStatusManager.h"
#include "popups/schedule/ScreenTurn.h"
#include "ui/binding/Binder.h"
#include "ui/widgets/ZQProgressBarImage.h"

REGISTER_COMPONENT(EndlessChallengeMapScene);

using MapEntry::Input;

static void Report(const char* action)
{
    // Sends the number of gifts opened today along with the action, so a claim has to be made
    // before it is reported.
    QTRPro_SGameEvent::SendEvent_Activity("get_endlesschallenge", action, TheShow().GetObtainedRewardStage());
}

void EndlessChallengeMapScene::Bind(Binder& b)
{
    EventMapScene::Bind(b);
    b.Node("UI/content/pannel/rewards", _rewardsContainer);
    b.Node("UI/content/menu/float_panel_top", _topFloatPanel);
    b.Node("UI/content/menu/float_panel_left", _leftFloatPanel);
    b.Node("UI/content/pannel/bar/icon/num", _passCoutText);
    b.Node("UI/content/pannel/mask_bg/time_text", _countDownText);
    b.Node("UI/content/pannel/bar/bar_color", _progress);
    b.Node("Scene/Map/roleContainer/chefgirl_overseas", _roleOverseas);
    b.Node("Scene/Map/roleContainer/chefgirl_China", _roleChina);
    b.Node("UI/content/btn_ranking", _rankingNode);
    b.Node("UI/content/btn_ranking/Text", _rankingText);
    b.Node("UI/content/btn_ranking/time_bg/Text", _rankingCountDownText);
    b.Node("UI/content/btn_ranking/time_bg/finishText", _rankingFinishText);
    b.Button("UI/content/btn_ranking", [this] { OnRankingClicked(); });
}

void EndlessChallengeMapScene::Created()
{
    EventMapScene::Created();
    if (CurrencyBar* bar = CurrencyBar::Instance())
        bar->SetDefaultState(CurrencyType::ALL, CurrencyBar::BelowDialogs, Corner::MiddleLeft);
}

EndlessChallengeMapScene* EndlessChallengeMapScene::Find() { return Scene::Current().Find<EndlessChallengeMapScene>(); }

void EndlessChallengeMapScene::OpenLevelPopup()
{
    ZQ_Popup_Level_EndlessChallenge::Show("EndlessChallengeMapScene.OpenLevelPopup");
}

// Under the loading screen. A completed ladder begins anew, in another kitchen.
void EndlessChallengeMapScene::Started()
{
    EventMapScene::Started();
    // Exactly one of the two chefs is shown, depending on the channel.
    const bool isChina = ZQGameConfigManager::Instance().IsChannelCN();
    _roleChina->SetActive(isChina);
    _roleOverseas->SetActive(!isChina);

    // Comes before the gifts are filled in, or they would show the state of a day that is over.
    TheShow().CheckNewDay();
    TheShowRanking().EnsureBoard();
    // Kept in a member because the stored flag is cleared two lines below, while Arrive still has
    // to know whether to play the new ladder.
    m_isNewLadder = TheShow().NeedReloadAnimation();
    if (m_isNewLadder) TheShowLevel().ChangeRandomKitchen();
    TheShow().SetNeedReloadAnimation(false);

    _giftItems = _rewardsContainer->AllBelow<EndlessChallengeGift>();
    const auto& gifts = TheShow().GetRewardConfigs();
    // Keeps as many items as there are both boxes and gifts: 5 boxes and 4 gifts leave 4. An item
    // without a configuration must not stay in the list, as UpdateView would read through its null
    // pointer.
    _giftItems.resize(std::min(_giftItems.size(), gifts.size()));
    for (std::size_t i = 0; i < _giftItems.size(); i++)
        _giftItems[i]->UpdateItem(gifts[i], {this, &EndlessChallengeMapScene::GiftBoxClickCallback});
    UpdateView();

    // The steps of a new ladder stay hidden until ShowNewLadder brings them in, and the camera
    // travels there in view of the player. Otherwise the camera is put at the next level at once.
    if (m_isNewLadder)
        for (EventLevelItem* item : LevelItems()) item->GetNode().SetActive(false);
    else if (const EventLevelItem* next = FindLevelItem(ZQ_FightManager_EndlessChallenge::GetUserLevel()))
        if (ActCameraController* camera = ActCameraController::Instance())
            camera->SetCameraPosition(next->GetNode().Position().x);
}

// ---- the arrival

Task<> EndlessChallengeMapScene::Arrive()
{
    Report("expo");
    _topFloatPanel->Show();
    _leftFloatPanel->Show();
    // Input is blocked for steps that play by themselves; those that open a popup leave it free,
    // as the player has to close it.
    if (m_isNewLadder) co_await RunStep([this] { return ShowNewLadder(); }, Input::Blocked);
    co_await RunStep([this] { return CheckRankingStatus(); });
    co_await RunStep([this] { return CollectIntoFloats(); }, Input::Blocked);
    co_await RunStep([this] { return ChargeReservedEnergy(); }, Input::Blocked);
    // The steps below need a running show, so one that has ended meanwhile goes to its closing
    // popup instead.
    if (!TheShow().IsActAvailable(/*checkRemoteResource=*/true)) co_return ShowEnd();

    co_await RunStep([] { return ActivityStatusManager::Instance().CheckActivityStatus(); });
    co_await RunStep(LateRewards::Show);
    UpdateRankingUI();
    EnableCurrencyBar(); // a popup that opens another page ends the arrival
    co_await ShowAutomaticPopups(PopupManager::Position::None);
    // Read before ShowGuide, which clears the flag; the level popup below still needs the answer.
    const bool isFirstVisit = TheShow().NeedShowGuidePopup();
    if (isFirstVisit) co_await RunStep([this] { return ShowGuide(); });
    ZQ_Popup_Level_EndlessChallenge::Show(isFirstVisit ? "EndlessChallengeMapScene.NeedShowGuidePopup"
                                                       : "EndlessChallengeMapScene");
}

Task<> EndlessChallengeMapScene::ShowNewLadder()
{
    constexpr float SecondsBetween = 0.1f, SecondsToAppear = 0.35f;
    ActCameraController* camera = ActCameraController::Instance();
    const EventLevelItem* next = FindLevelItem(ZQ_FightManager_EndlessChallenge::GetUserLevel());
    const Completion<bool> arrived;
    // Without a camera or a next level nothing would ever set the completion, so the wait is
    // skipped along with the move.
    if (camera && next)
    {
        camera->MoveToLocation(next->GetNode().Position().xy(), [arrived] { arrived.Set(true); });
        co_await arrived;
    }
    for (EventLevelItem* item : LevelItems())
    {
        item->ShowScaleAnimation();
        co_await Seconds(SecondsBetween);
    }
    // The loop has already waited 0.1 s after the last step, so 0.25 s more gives it its full 0.35
    // s. Ten steps take 1.25 s altogether.
    co_await Seconds(SecondsToAppear - SecondsBetween); // the last one
    UpdateLevels();
}

// Once, the ranking opens by itself.
Task<> EndlessChallengeMapScene::CheckRankingStatus()
{
    // Waits for the first won level, and leaves the flag set until then, so the one automatic
    // opening is not spent on an empty ranking.
    if (!TheShowRanking().NeedShowGRankingPopup() || TheShow().GetCurrentPassLevelCount() < 1) co_return;
    // Cleared before the popup opens, so it does not open by itself again even if the arrival ends
    // while it is shown.
    TheShowRanking().SetShowRankingPopup(false);
    const Completion<bool> closed;
    EndlessChallengeRankingPopup::Show([closed] { closed.Set(true); });
    co_await ScreenTurn::WaitForEnd(closed);
}

Task<> EndlessChallengeMapScene::ShowGuide()
{
    TheShow().SetShowGuidePopup(false);
    const Completion<bool> closed;
    EndlessChallengeActivityTips::ShowTips([closed] { closed.Set(true); });
    co_await ScreenTurn::WaitForEnd(closed);
}

void EndlessChallengeMapScene::ShowEnd()
{
    if (!ZQTimeSystem::IsNetworkTimeValid()) return OnReturnClicked(); // the popup would end it for good
    EndlessChallengeCompletePopup::Show({this, &EndlessChallengeMapScene::OnReturnClicked});
}

// ---- the view

void EndlessChallengeMapScene::UpdateView()
{
    constexpr float FullBar = 30;
    const int today = TheShow().GetCurrentDailyPassLevelCount();
    _passCoutText->SetText(std::to_string(today));
    // 12 levels fill 40 percent of the bar; from 30 on it stays full, while the number beside it
    // goes on counting.
    _progress->SetPercent(std::min(100.f, 100 * static_cast<float>(today) / FullBar));
    for (EndlessChallengeGift* gift : _giftItems) gift->UpdateView();
    UpdateLevels();
    UpdateCountDown();
    UpdateRankingUI();
}

void EndlessChallengeMapScene::UpdateCountDown()
{
    // Bound to this node, and started anew by each UpdateView, so it follows the stored day after
    // a reset.
    _timerId =
        ZQTimeSystem::OpenCountdown(TheShow().GetDailyLeftCountDownTime(), {this, &EndlessChallengeMapScene::OnDayOver},
                                    ZQTimeSystem::WriteTo(*_countDownText), &GetNode());
}

void EndlessChallengeMapScene::OnDayOver()
{
    // Comes before UpdateView, which reads the day's count, the gifts' flags and the time left,
    // and would otherwise draw the old day again.
    TheShow().ResetDailyRewardData();
    LateRewards::Show();
    TheShow().IsActAvailable(/*checkRemoteResource=*/true) ? UpdateView() : ShowEnd();
}

void EndlessChallengeMapScene::UpdateRankingUI()
{
    EndlessChallengeRankingManager& ranking = TheShowRanking();
    // The button stays hidden until a level has been won since the show began, and while the board
    // is not valid.
    const bool isShown = TheShow().GetCurrentPassLevelCount() > 0 && !ranking.IsActivityInValid();
    _rankingNode->SetActive(isShown);
    if (!isShown) return;
    const int left = ranking.GetRankingLeftCountDownTime();
    _rankingText->SetText(std::to_string(ranking.GetCurrentUserRanking()));
    _rankingFinishText->SetActive(left < 1);
    _rankingCountDownText->GetNode().SetActive(left >= 1);
    // When the countdown ends, this method runs again. It then finds less than a second left,
    // shows the finish text and opens no further countdown, so the calls come to an end.
    if (left >= 1)
        _rankingTimerId = ZQTimeSystem::OpenCountdown(left, {this, &EndlessChallengeMapScene::UpdateRankingUI},
                                                      ZQTimeSystem::WriteTo(*_rankingCountDownText), &GetNode());
}

// ---- buttons

void EndlessChallengeMapScene::OnTipsClicked() { EndlessChallengeActivityTips::ShowTips(); }

Task<> EndlessChallengeMapScene::OnRankingClicked()
{
    const Completion<bool> closed;
    EndlessChallengeRankingPopup::Show([closed] { closed.Set(true); });
    co_await closed;
    // Checked only after the popup has closed, because the row may be gone or no longer available
    // by then; in that case the player leaves the map.
    TheShow().Row() && TheShow().Row()->IsAvailable() ? UpdateRankingUI() : OnReturnClicked();
}

void EndlessChallengeMapScene::GiftBoxClickCallback(EndlessChallengeGift* gift)
{
    const EndlessChallengeRewardConfig& config = gift->RewardConfig();
    // An opened gift passes this test too, as it only compares levels. Claim then gives no
    // receipt, and the tap has no effect. A gift that is not reached yet shows its contents
    // instead.
    if (config.isAwardAvailable())
        ProcessDailyReward(gift);
    else
        ZQCommonRewardTips::ShowRewardTips(ZQCommonRewardTips::ArrowPosition::LowerLeft, gift->Picture(),
                                           config.GetRewardData());
}

Task<> EndlessChallengeMapScene::ProcessDailyReward(EndlessChallengeGift* gift)
{
    // Taken while the closed box is still shown, since UpdateView below hides the node it comes
    // from.
    const GiftBoxParam box = gift->Gift();
    const auto receipt = TheShow().Claim(gift->RewardConfig());
    // No receipt means that nothing was paid, so neither the report nor the animation may follow.
    if (!receipt) co_return;
    // Opens the box before the animation starts, so it no longer shakes while the reward is shown.
    gift->UpdateView();
    Report("get_resource");
    co_await ZQGiftBoxRewardView::ShowRewardAnimation(box, *receipt);
    UpdateView();
}
