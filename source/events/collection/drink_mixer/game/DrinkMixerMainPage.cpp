/*
 * Runs the drink mixer's page around the board, which holds the game itself. When the page first
 * appears, it shows the rules and the lessons, then judges a round that was left full. Later the
 * board reports each full round, and the same check leads either to the next round or to the
 * reward and the next level. Rewards are paid and reported before they are shown, so the
 * animations only present what the player already has. The longer tasks belong to the page's node,
 * and some steps still check whether it has been closed meanwhile.
 */
#include "events/collection/drink_mixer/game/DrinkMixerMainPage.h"

#include "engine/animation/Tween.h"
#include "engine/ui/Text.h"
#include "events/collection/drink_mixer/DrinkMixerFloatItem.h"
#include "events/collection/drink_mixer/game/DrinkMixerBoard.h"
#include "events/collection/drink_mixer/popups/DrinkMixerPopup.h"
#include "events/collection/drink_mixer/popups/DrinkMixerRewardsPopup.h"
#include "events/collection/drink_mixer/popups/DrinkMixerTransDialog.h"
#include "framework/events/GameEvents.h"
#include "framework/events/ZQEventDispatcher.h"
#include "map/scene/MapGuide.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "popups/currency/CurrencyGuards.h"
#include "popups/rewards/CommonRewardDialog.h"
#include "popups/rewards/ZQCommonRewardTips.h"
#include "popups/rewards/ZQGiftBoxRewardView.h"
#include "tutorial/screens/ZQ_GuideMap.h"
#include "ui/language/ZQUILangText.h"

REGISTER_DIALOG(DrinkMixerMainPage);

Task<> DrinkMixerMainPage::Show(Action<> completeCallback)
{
    co_await Open<DrinkMixerMainPage>(DrinkMixerManager::RowName, std::move(completeCallback));
}

// In the third round of a level.
Task<> DrinkMixerMainPage::SetStage()
{
    constexpr int Level = 10, Bottles = 20;
    TheMixer().ResetAllData();
    // The reset leaves this flag alone, so it is cleared here, or the rules would come first.
    TheMixer().SetShowGuidePopup(false);
    while (TheMixer().GetCurrentUserLevel() < Level) TheMixer().IncreaseUserLevel();
    // Each bottle placed below costs one, and without any PlaceBottle changes nothing.
    TheMixer().IncreaseUserScore(Bottles);
    // Called for its side effect: it begins the level's first round, which the bottles below go
    // into.
    TheMixer().GetUserRoundRecord();
    std::vector<DrinkMixerManager::Color> order;
    for (const std::string& color : TheMixer().GetCurrentColorTarget())
        order.push_back(static_cast<DrinkMixerManager::Color>(std::stoi(color)));
    for (const int round : {1, 2}) // in each, all but the first bottles are one place off
    {
        std::rotate(order.begin() + round, order.begin() + round + 1, order.end());
        for (const auto color : order) TheMixer().PlaceBottle(color);
        TheMixer().JudgeRound();
    }
    TheMixer().PlaceBottle(order.back());
    co_return;
}

void DrinkMixerMainPage::Bind(Binder& b)
{
    PopupBase::Bind(b);
    b.Node("Bg", m_board);
    b.Node("Bg/table/guideNode", m_tableGuideNode);
    b.Node("Bg/header/timeLimited/time_text", m_countDownText);
    b.Node("Bg/header/bottle_bg/count", m_userBottleCount);
    b.Node("Bg/header/bottle_bg/guideNode", m_userBottleGuideNode);
    b.Node("Bg/desktop/award_box", m_awardBoxGuideNode);
    b.Node("Bg/desktop/award_box/level_text", m_levelText);
    b.Node("Bg/desktop/award_box/reward", m_levelAward);
    b.Node("Bg/bar/front", m_progressBar);
    b.Node("Bg/bar/guideNode", m_progressGuideNode);
    b.Node("Bg/bar/gift_box", m_finalGiftBox);
    // The box belongs to the bar, which is a button as well: the box shows the last level's
    // reward, the bar the list of them.
    b.Button("Bg/bar/gift_box", this, &DrinkMixerMainPage::OnFinalGiftBoxClicked);
    b.Button("Bg/header/btn_descri", [] { DrinkMixerTips::ShowTips(); });
    b.Button("Bg/bar", this, &DrinkMixerMainPage::OnAwardBoxClicked, {.scale = false});
    b.Button("Bg/desktop/award_box", this, &DrinkMixerMainPage::OnAwardBoxClicked);
    b.TouchMask("", [] { ZQCommonRewardTips::HideTips(); });
}

void DrinkMixerMainPage::OnConfig()
{
    PopupBase::OnConfig();
    // After the base call, so that these are the options that hold.
    OptionsShow = ZQUIDialogOptionsShow::HidePrevious;
    OptionsClose = ZQUIDialogOptionsClose::RestorePrevious;
}

void DrinkMixerMainPage::OnStart()
{
    constexpr int FirstBottles = 5; // for the lesson
    PopupBase::OnStart();
    DrinkMixerFloatItem::PageOpens();
    // The lesson ends with a tap on a bottle, which the board refuses when the player has none.
    // Whoever has some gets no more.
    if (MapGuide::IsPending(Guide::DrinkMixerBottles) && TheMixer().GetCurrentUserScore() == 0)
        TheMixer().IncreaseUserScore(FirstBottles);
}

void DrinkMixerMainPage::OnShow()
{
    PopupBase::OnShow();
    if (std::exchange(m_isBuilt, true)) return; // it comes back from behind another dialog
    // Through these two the board reaches the page, which has to know about the count and about
    // full rounds.
    m_board->onBottlesChanged = {this, &DrinkMixerMainPage::ShowBottleCount};
    m_board->onRoundFull = {this, &DrinkMixerMainPage::OnRoundFull};
    m_board->Show();
    UpdateView(TheMixer().GetCurrentUserLevel());
    UpdateLevelReward();
    // One less than the level is sent, so 0 for a player on the first.
    QTRPro_SGameEvent::SendEvent_Activity("guess_the_color", "expo", TheMixer().GetCurrentUserLevel() - 1);
}

void DrinkMixerMainPage::OnDataAssigned()
{
    CountDownOn(*m_countDownText, [this] { m_countDownText->OnSetLanCfgId(OverText); });
}

void DrinkMixerMainPage::UpdateView(int level)
{
    ShowBottleCount();
    m_progressBar->UpdateProgress(level);
    // Past the last level the text stays at 15, while the bar gets the level as it is.
    m_levelText->SetText(std::to_string(std::min(level, DrinkMixerManager::LastLevel)));
}

void DrinkMixerMainPage::UpdateLevelReward()
{
    // Without a row for the level the icon keeps the reward it had.
    if (const DrinkMixerConfig* row = TheMixer().GetCurrentMixConfig()) m_levelAward->SetReward(row->GetRewardData());
    m_levelAward->HideCountText();
}

void DrinkMixerMainPage::ShowBottleCount()
{
    m_userBottleCount->SetText(std::to_string(TheMixer().GetCurrentUserScore()));
}

// ---- the first steps

void DrinkMixerMainPage::OnShowed()
{
    PopupBase::OnShowed();
    // Once for each page, even if it is shown again. The task ends with the node.
    if (!std::exchange(m_hasBegun, true)) Begin().BelongTo(*GetNode());
}

Task<> DrinkMixerMainPage::Begin()
{
    if (TheMixer().NeedShowGuidePopup())
    {
        // Cleared before the wait, so the rules don't come again if the game is closed while they
        // are open.
        TheMixer().SetShowGuidePopup(false);
        co_await ZQUIDialogManager::ShowUntilClosed<DrinkMixerTips>();
    }
    // The lessons come before the judging, since the first of them can put a bottle into a slot.
    co_await CheckGuideInit();
    co_await CheckUserActionResult(); // the game was closed before a full round was judged
}

Task<> DrinkMixerMainPage::CheckGuideInit()
{
    if (co_await ShowGuide(*GetNode(), Guide::DrinkMixerBottles, {m_tableGuideNode}))
    {
        BottleItem* red = m_board->Table().GetBottleItemByColor(DrinkMixerConfig::RED);
        // The lesson's tap counts as one on the red bottle. If that is in a slot already, its
        // place on the table is hidden, and nothing is placed.
        if (red && red->GetNode().IsActive()) red->SimulatedTouch();
    }
    // The score guide is the last of the two, so once it is done neither is shown. If only the
    // rewards guide is done, ShowGuide skips that one.
    if (!MapGuide::IsPending(Guide::DrinkMixerScore)) co_return;
    co_await ShowGuide(*GetNode(), Guide::DrinkMixerRewards, {m_progressGuideNode, m_awardBoxGuideNode});
    co_await ShowGuide(*GetNode(), Guide::DrinkMixerScore, {m_userBottleGuideNode});
}

// True when the player has followed it. The task belongs to the page's node, so nothing goes on once that has closed.
Task<bool> DrinkMixerMainPage::ShowGuide(Node& page, Guide guide, std::vector<Node*> targets)
{
    // With nothing to point at, the guide isn't shown and can come in a later round.
    if (targets.empty() || !MapGuide::IsPending(guide)) co_return false;
    // This guide points at the progress bar as well as the box, and a circle alone wouldn't suit
    // the bar.
    const auto shape = guide == Guide::DrinkMixerRewards ? ZQ_ScreenGuide::CircleOrBar : ZQ_ScreenGuide::Circle;
    const bool hasFollowed = co_await ZQ_ScreenGuide::ShowAll(std::move(targets), guide, shape);
    // Under a late reward, what follows would block the button that collects it.
    while (!page.IsActive()) co_await NextFrame();
    co_return hasFollowed;
}

// ---- a round is full

void DrinkMixerMainPage::OnRoundFull() { CheckUserActionResult().BelongTo(*GetNode()); }

Task<> DrinkMixerMainPage::CheckUserActionResult()
{
    // Needed for the call from Begin, where the saved round is usually still being filled.
    if (!TheMixer().LatestRound().IsFull()) co_return;
    const bool isAllRight = co_await m_board->CheckRound();
    // The level is paid for and left behind here, before anything is shown. Closing the page later
    // can't cost the player the reward.
    const auto win = isAllRight ? TheMixer().ClaimLevel() : std::nullopt;
    if (win) ReportRewards(*win);
    // The board still shows the judged round, although the manager may be a level further on.
    co_await ShowGuide(*GetNode(), Guide::DrinkMixerRightPlace, m_board->CurrentRound().GetCorrectGuideNodes());
    // A won round has no wrong bottles to explain, so the other guide is left for a lost one.
    if (win) co_return co_await ProcessLevelReward(*win);
    co_await ShowGuide(*GetNode(), Guide::DrinkMixerWrongPlace, m_board->CurrentRound().GetErrorGuideNodes());
    co_await m_board->ShowNextRound();
}

Task<> DrinkMixerMainPage::ProcessLevelReward(DrinkMixerManager::Win win)
{
    // The drink is poured first, as this uses up the bottles in the round's slots.
    co_await m_board->PourDrink();
    {
        // What the last drink's chest holds is paid, too, but mustn't be seen yet.
        const CommomRewardData chest = win.finalReward ? win.finalReward->Reward() : CommomRewardData();
        // Both live until the block ends, so they cover the level's reward and are gone before the
        // chest is shown. Without a final reward the amounts come from an empty one.
        const CurrencyOwed coins(CurrencyType::COIN, chest.coin), diamonds(CurrencyType::DIAMOND, chest.diamond);
        co_await CommonRewardDialog::ShowRewardAnimation(win.reward,
                                                         {.RewardDialogOptionsShow = ZQUIDialogOptionsShow::Default});
    }
    // Ahead of the check for a closed page, since FinishActivity still shows the chest without it.
    if (win.finalReward) co_return co_await FinishActivity(std::move(win));
    if (!IsDestory()) co_await GotoNextLevel(); // it can be closed while the reward flies
}

Task<> DrinkMixerMainPage::GotoNextLevel()
{
    constexpr float ScaleSeconds = 0.2f;
    UpdateView(TheMixer().GetCurrentUserLevel());
    Node& icon = m_levelAward->GetNode();
    // The reward is swapped while the icon has no size, 0.2 seconds in, so the change isn't seen.
    // The board rolls on meanwhile.
    Tween(icon).Then(ScaleTo(icon, 0), ScaleSeconds, Ease::InQuad).OnEnd([this, &icon] {
        UpdateLevelReward();
        Tween(icon).Then(ScaleTo(icon, 1), ScaleSeconds, Ease::InQuad);
    });
    co_await m_board->ShowNextLevel();
}

// The event is over already, and all of this has been paid.
Task<> DrinkMixerMainPage::FinishActivity(DrinkMixerManager::Win win)
{
    // The page's own box and bar are gone, so the chest is shown in the common dialog instead.
    if (IsDestory())
    {
        ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
        co_await CommonRewardDialog::ShowRewardAnimation(*win.finalReward);
        co_return;
    }
    // One past the last level, 16, as the last one is done, too.
    m_progressBar->UpdateProgress(DrinkMixerManager::LastLevel + 1);
    // Taken before the box is hidden, for the view that shows the chest in its stead.
    const GiftBoxParam box = m_finalGiftBox->Param();
    m_finalGiftBox->GetNode().SetActive(false);
    co_await ZQGiftBoxRewardView::ShowRewardAnimation(box, *win.finalReward);
    // The count comes with the win, because the event's own data has ended with the claim.
    co_await DrinkMixerTransDialog::Show(win.bottlesLeft, [] {
        ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
        // This closes the page, too, so it comes last.
        ZQUIDialogManager::OnCloseAllDialog();
    });
}

// ---- analytics

void DrinkMixerMainPage::ReportRewards(const DrinkMixerManager::Win& win)
{
    ReportReward(*win.row, win.reward);
    // The chest is reported under its own row, apart from the level's reward.
    if (win.finalReward) ReportReward(*TheMixer().GetFinalMixConfig(), *win.finalReward);
}

void DrinkMixerMainPage::ReportReward(const DrinkMixerConfig& row, const RewardReceipt& receipt)
{
    QTRPro_SGameEvent::SendEvent_ResourceGet(QTRParam::Get::GuessColor, receipt.Reward());
    QTRPro_SGameEvent::SendEvent_Activity(QTRParam()
                                              .AddParam("activity_name", "guess_the_color")
                                              .AddParam("action_name", "get_resource")
                                              .AddParam("stage", row.level)); // a number here, and a text elsewhere
}

// ---- buttons

void DrinkMixerMainPage::OnFinalGiftBoxClicked()
{
    // Needs only the table, not the schedule, so the box still answers when the event is over.
    if (const DrinkMixerConfig* row = TheMixer().GetFinalMixConfig())
        ZQCommonRewardTips::ShowRewardTips(ZQCommonRewardTips::ArrowPosition::UpperLeft,
                                           m_finalGiftBox->GetNode().Position().xy(), row->GetRewardData());
}

void DrinkMixerMainPage::OnAwardBoxClicked()
{
    // A missing schedule row counts as over. The level that the event requires is left out of
    // account, as the player is already in it.
    const bool isOver = !Config() || !Config()->IsAvailable({.ignoreAvailableLevel = true});
    if (!isOver) DrinkMixerRewardsPopup::Show();
}
