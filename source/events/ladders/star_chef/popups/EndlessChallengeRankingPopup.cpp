#include "events/ladders/star_chef/popups/EndlessChallengeRankingPopup.h"

#include "events/ladders/star_chef/EndlessChallengeDataManager.h"
#include "events/ladders/star_chef/EndlessChallengeRankingManager.h"
#include "events/ladders/star_chef/popups/EndlessChallengeTips.h"
#include "events/ladders/star_chef/run/ZQ_Popup_Level_EndlessChallenge.h"
#include "events/races/screens/RacePage.h"
#include "events/races/screens/RankingList.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "map/progress/MapDataManager.h"
#include "popups/PopupBase.h"
#include "popups/rewards/ZQCommonRewardTips.h"
#include "popups/rewards/ZQGiftBoxRewardView.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "ui/language/ZQUILangText.h"

REGISTER_DIALOG(EndlessChallengeRankingPopup);

static const MapWorldConfig* LastWorld()
{
    const MapDataManager& map = MapDataManager::Instance();
    return map.GetWorldCfg(map.GetLastOpenedWorldID());
}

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

Task<> EndlessChallengeRankingPopup::Show(Action<> completeCallback)
{
    if (!co_await ZQUIDialogManager::ShowDialog<EndlessChallengeRankingPopup>({completeCallback})) completeCallback();
}

void EndlessChallengeRankingPopup::Bind(Binder& b)
{
    b.Node("", _animator);
    b.Node("Bg/timeLimited/time_text", _countDownText);
    b.Node("Bg/content/ScrollView", _scrollRect);
    b.Node("Bg/btn_play", _btnPlay);
    b.CloseButton("Bg/btn_close", this);
    b.Button("Bg/btn_descri", [] { EndlessChallengeRankingTips::ShowTips(); });
    b.Button("Bg/btn_play", this, &EndlessChallengeRankingPopup::OnPlayBtnClicked);
    b.TouchMask("", [] { ZQCommonRewardTips::HideTips(); });
    b.Animation("", ComesIn);
}

void EndlessChallengeRankingPopup::OnConfig()
{
    ZQ47UIDialog::OnConfig();
    OptionsShowAni = ZQUIDialogOptionsShowAni::Custom;
}

void EndlessChallengeRankingPopup::OnStart()
{
    _scrollRect->Show(TheShowRanking(), [](RankingUserItem* row) {
        ZQCommonRewardTips::ShowRewardTips(ZQCommonRewardTips::ArrowPosition::LowerLeft, row->GiftBoxTransform(),
                                           row->Reward()->GetRewardData());
    });
}

void EndlessChallengeRankingPopup::OnShow()
{
    ZQ47UIDialog::OnShow();
    UpdateCountDown();
}

void EndlessChallengeRankingPopup::UpdateCountDown()
{
    const int left = TheShowRanking().GetRankingLeftCountDownTime();
    if (left < 1) return ShowOver();
    const auto onOver = [this] {
        ShowOver();
        if (m_update.IsOver()) m_update = Update();
    };
    _timerId = ZQTimeSystem::OpenCountdown(left, onOver, ZQTimeSystem::WriteTo(*_countDownText), GetNode());
}

void EndlessChallengeRankingPopup::ShowOver() { _countDownText->OnSetLanCfgId(PopupBase::OverText); }

void EndlessChallengeRankingPopup::OnAnimationIn() { PlayEntrance(); }

Task<> EndlessChallengeRankingPopup::PlayEntrance()
{
    co_await ZQAnimatorExt::PlayAsync(*_animator, ComesIn);
    if (!IsDestory()) OnShowed();
}

void EndlessChallengeRankingPopup::OnShowed()
{
    const bool isFirst = IsFirstShow();
    ZQ47UIDialog::OnShowed();
    if (isFirst) m_update = Update();
}

// The player climbs to their new rank. If the week is over, it is paid.
Task<> EndlessChallengeRankingPopup::Update()
{
    {
        const InputBlock block;
        co_await _scrollRect->ShowRankChange();
    }
    if (IsDestory()) co_return;
    if (TheShowRanking().NeedProcessLastCycleRewards()) co_return co_await PayRank();
    if (!TheShowRanking().NeedShowGuidePopup()) co_return;
    TheShowRanking().SetShowGuidePopup(false);
    EndlessChallengeRankingTips::ShowTips();
}

Task<> EndlessChallengeRankingPopup::PayRank()
{
    ShowOver();
    _btnPlay->SetActive(false);
    const RankingUserItem* player = _scrollRect->PlayerItem();
    const GiftBoxParam gift = player ? player->Gift() : GiftBoxParam();
    const auto receipt = RacePage::PayRank(TheShowRanking(), {.activity = "get_endlesschallenge",
                                                              .source = QTRParam::Get::EventKitchenRankingRank,
                                                              .map = QTRParam::StarChefMap});
    if (TheShow().IsActAvailable(/*checkRemoteResource=*/true)) TheShowRanking().StartLocalRank();
    if (receipt)
        co_await ZQGiftBoxRewardView::ShowRewardAnimation(gift, *receipt, {.title = GiftBoxOptions::YourReward()});
    if (!IsDestory()) OnClose();
}

void EndlessChallengeRankingPopup::OnPlayBtnClicked()
{
    const auto onClosed = std::exchange(data.CompleteCallback, {});
    ZQUIDialogManager::OnCloseAllDialog();
    onClosed();
    ZQ_Popup_Level_EndlessChallenge::Show("EndlessChallengeRankingPopup");
}

void EndlessChallengeRankingPopup::OnClosed()
{
    const auto self = shared_from_this(); // the manager lets go of it
    _timerId.Close();
    ZQ47UIDialog::OnClosed();
    std::exchange(data.CompleteCallback, {})();
}
