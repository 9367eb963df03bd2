/*
 * Runs the quest's page: it shows the current board under a bar of gifts and leads from a finished
 * board to its reward and the next board. Started builds the page from the stored state, and the
 * phase view reports a finished board through a callback. A chain of coroutines then grows the
 * bar, claims the gift and changes boards, or ends in the final reward. The chain asks
 * TreasureQuestManager for the current phase, so the claim must come before the next board is
 * placed. The close button and the end of the chain both leave through DestoryMainPage.
 */
#include "events/treasure/quest/page/TreasureQuestMainPage.h"

#include "engine/animation/Animator.h"
#include "engine/animation/Tween.h"
#include "engine/ui/Text.h"
#include "events/treasure/quest/page/TreasureQuestPhaseView.h"
#include "events/treasure/quest/page/TreasureQuestTips.h"
#include "framework/events/GameEvents.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "popups/rewards/CommonRewardDialog.h"
#include "popups/rewards/ZQCommonRewardTips.h"
#include "popups/rewards/ZQGiftBoxRewardView.h"
#include "popups/schedule/PopupDataConfig.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "ui/language/ZQLanguageManager.h"
#include "ui/sprites/ZQ_SpriteAtlas.h"
#include "ui/widgets/ZQProgressBarImage.h"

REGISTER_COMPONENT(TreasureQuestMainPage);

namespace
{
using Quest = TreasureQuestManager;
using Sound = Enum_CD11_Sounds_gt;
constexpr int FinalTitle = 9303357;
constexpr float FadeSeconds = 0.2f;
} // namespace

// ---- opening

Task<> TreasureQuestMainPage::Show(Action<> completeCallback)
{
    co_await Open<TreasureQuestMainPage>(Prefab, std::move(completeCallback));
}

void TreasureQuestMainPage::Bind(Binder& b)
{
    b.Node("content", _contenView);
    b.Node("UI", m_ui);
    b.Node("UI/timeLimited/time_text", _countDownText);
    b.Node("UI/timeLimited/finishText", _finishText);
    b.Node("UI/progressView/bar/front", _progress);
    b.Node("UI/progressView/reward", _rewardContent);
    // Holds the templates that are copied when needed. The boards lie here too, named by phase id,
    // and OpenPhase looks them up by that name.
    b.Node("prefab", _templateContainer);
    b.Node("prefab/brickItem", m_parts.brick);
    b.Node("prefab/PropsItem", m_parts.reward);
    b.Node("prefab/gemFoundParticle", m_parts.gemFound);
    b.Node("prefab/gemTargetParticle", m_parts.gemTarget);
    b.Node("prefab/pickaxeNode", m_parts.pickaxe);
    b.Node("prefab/gemItem", m_parts.gem);
    b.Node("prefab/chippings", m_parts.chippings);
    b.Node("prefab/brick_res", m_parts.bricks);
    b.Node("prefab/gem_res", m_parts.gems);
    b.Button("UI/btn_close", this, &TreasureQuestMainPage::OnCloseBtnClicked);
    b.Button("UI/btn_descri", [] { TreasureQuestTips::ShowTips(); });
    b.TouchMask("", [] { ZQCommonRewardTips::HideTips(); });
}

void TreasureQuestMainPage::Started()
{
    EventPage::Started();
    m_currencyBar.emplace(CurrencyType::NONE);
    if (PopupDataConfig* row = Quest::Row()) row->UpdateDailyDisplayTimestamp();
    // Read before InitView, which may place the first board and so change the id. An id of 0 lies
    // below the first phase, and the event then reports 0.
    const int stage = Quest::GetActivityID() - Quest::FirstPhase;
    InitView();
    ShowHints();
    QTRPro_SGameEvent::SendEvent_Activity("treasure_quest", "expo", std::max(stage, 0));
}

void TreasureQuestMainPage::InitView()
{
    // Starts from the progress last stored, not the present one, so that CheckProgressAnimation
    // can grow the bar from there.
    _progress->SetPercent(std::max(0.f, Quest::GetRewardLastProgress()));
    for (Node* node : _rewardContent->Children())
    {
        auto& box = node->GetOrAdd<TreasureQuestGiftBox>();
        const auto hasItsId = [&](const TreasureQuestConfig& row) { return std::to_string(row.id) == node->Name(); };
        const auto row = std::ranges::find_if(TheQuest().PhaseConfigs(), hasItsId);
        // The box keeps a pointer into the configs, and ShowPhaseReward finds the box by comparing
        // pointers, so a copy of the row wouldn't do. A node whose name is no phase id gets null.
        box.SetData(row == TheQuest().PhaseConfigs().end() ? nullptr : &*row,
                    [this](TreasureQuestGiftBox* tapped) { OnPhaseGiftBoxClicked(tapped); });
        _giftBoxes.push_back(&box);
    }
    UpdateCountDown();
    if (Quest::GetActivityID() == 0) TheQuest().PlaceGemsRandomly();
    OpenPhase();
    // A page that was closed halfway through a change goes on here: at the final scene with the
    // last reward, on a finished board with its gift. The claims decide whether a reward is still
    // due.
    if (Quest::GetActivityID() == Quest::FinalScene)
        m_phase = ShowFinalReward();
    else if (TheQuest().IsPhaseComplete())
        m_phase = OnPhaseComplete();
}

void TreasureQuestMainPage::UpdateCountDown()
{
    // The countdown gets this method as its callback, so the switch from the time to the finish
    // text is made in one place.
    const bool isOver = Quest::IsOver();
    _countDownText->GetNode().SetActive(!isOver);
    _finishText->SetActive(isOver);
    if (isOver) return m_countdown.Close();
    m_countdown = ZQTimeSystem::OpenCountdown(Quest::Row()->GetLeftCountDownTime(),
                                              {this, &TreasureQuestMainPage::UpdateCountDown},
                                              ZQTimeSystem::WriteTo(*_countDownText), &GetNode());
}

Task<> TreasureQuestMainPage::ShowHints()
{
    if (Quest::NeedShowGuidePopup())
    {
        // Cleared before the wait, so leaving while the tips are open doesn't bring them back.
        Quest::SetShowGuidePopup(false);
        co_await ZQUIDialogManager::ShowUntilClosed<TreasureQuestTips>();
    }
    if (_currentPhaseView) co_await _currentPhaseView->ShowGuide();
}

// ---- phases

bool TreasureQuestMainPage::OpenPhase()
{
    const Node* phase = _templateContainer->Child(std::to_string(Quest::GetActivityID()));
    if (!phase) return false;
    Node& node = phase->Copy(_contenView);
    node.SetSiblingIndex(0);
    node.SetActive(true);
    _currentPhaseView = nullptr;
    // The final scene has no board to dig, so the view stays null, and GotoNextPhase tells by that
    // which way to go.
    if (Quest::GetActivityID() == Quest::FinalScene) return true;
    _currentPhaseView = &node.GetOrAdd<TreasureQuestPhaseView>();
    _currentPhaseView->InitView(m_parts, [this] { m_phase = OnPhaseComplete(); });
    return true;
}

Task<> TreasureQuestMainPage::OnPhaseComplete()
{
    co_await CheckProgressAnimation();
    co_await ShowPhaseReward();
    co_await GotoNextPhase();
}

Task<> TreasureQuestMainPage::CheckProgressAnimation()
{
    constexpr float Visible = 0.1f, Speed = 3;
    const float percent = TheQuest().PhaseProgress(), before = Quest::GetRewardLastProgress();
    // Stored before the bar moves, so a reopened page finds no difference and sets the bar at
    // once. From 0.4, a step to 0.45 is set directly and one to 0.6 is animated.
    Quest::UpdateRewardLastProgress(percent);
    if (std::abs(percent - before) <= Visible) co_return _progress->SetPercent(percent);
    const InputBlock block;
    const Completion<bool> arrived;
    _progress->SetPercent(percent, {.atOnce = false, .complete = [arrived] { arrived.Set(true); }, .speed = Speed});
    co_await arrived;
}

Task<> TreasureQuestMainPage::ShowPhaseReward()
{
    const TreasureQuestConfig* phase = TheQuest().GetPhaseConfigById(Quest::GetActivityID());
    const auto box = std::ranges::find(_giftBoxes, phase, &TreasureQuestGiftBox::Config);
    // The claim needs both the row and its box. Without them, or without a receipt, nothing is
    // shown and the chain goes on.
    const auto receipt = phase && box != _giftBoxes.end() ? TheQuest().ClaimPhase(*phase) : std::nullopt;
    if (!receipt) co_return;
    // This hides the icon, so the gift seems to leave the bar; UpdateView afterwards brings the
    // tick.
    const GiftBoxParam gift = (*box)->TakeGift();
    co_await ZQGiftBoxRewardView::ShowRewardAnimation(gift, *receipt, {.title = GiftBoxOptions::YourReward()});
    (*box)->UpdateView();
}

Task<> TreasureQuestMainPage::GotoNextPhase()
{
    // Kept here because OpenPhase replaces the member, and the old board still has to play its
    // exit and be destroyed.
    const Ref<TreasureQuestPhaseView> before = _currentPhaseView;
    {
        const InputBlock block;
        if (!TheQuest().PlaceGemsRandomly() || !OpenPhase()) co_return DestoryMainPage();
        Tween(*m_ui).Then(FadeTo(*m_ui, 0), FadeSeconds);
        ZQKitchenSoundsManager::Play(Sound::TreasureQuestPhaseChange);
        if (before)
        {
            co_await before->ShowOutAnimation();
            before->GetNode().Destroy();
        }
        if (_currentPhaseView) Tween(*m_ui).Then(FadeTo(*m_ui, 1), FadeSeconds);
    }
    if (!_currentPhaseView) co_await ShowFinalReward();
}

// Behind the last board.
Task<> TreasureQuestMainPage::ShowFinalReward()
{
    {
        // The scope ends the input block before the reward dialog opens.
        const InputBlock block;
        Tween(*m_ui).Then(FadeTo(*m_ui, 0), FadeSeconds);
        ZQKitchenSoundsManager::Play(Sound::TreasureQuestHiddenPrize);
        // Child 0 is the scene that OpenPhase put there. Without one the animation is skipped and
        // the reward is claimed all the same.
        if (Node* scene = _contenView->Children().empty() ? nullptr : _contenView->Children()[0])
            co_await ZQAnimatorExt::PlayAsync(scene->GetOrAdd<Animator>(), "final_in");
    }
    if (const auto receipt = TheQuest().ClaimFinalReward())
        co_await CommonRewardDialog::ShowRewardAnimation(
            *receipt, {.title = ZQLanguageManager::Instance().GetLanString(FinalTitle)});
    DestoryMainPage();
}

// The last board leads to the final reward, so its gift shows both.
void TreasureQuestMainPage::OnPhaseGiftBoxClicked(TreasureQuestGiftBox* box)
{
    constexpr Vec2 IconSize{50, 50};
    if (!box->Config()) return;
    // A local sum, so adding the final reward leaves the config as it is.
    CommomRewardData reward = box->Config()->GetRewardData();
    const TreasureQuestConfig* final = TheQuest().GetPhaseConfigById(Quest::FinalScene);
    if (box->Config()->id == Quest::LastBoard && final) reward = reward + final->GetRewardData();
    ZQCommonRewardTips::ShowRewardTips(ZQCommonRewardTips::ArrowPosition::LowerCenter, box->GetNode(), reward,
                                       {.iconSize = IconSize});
}

// ---- closing

// A week that is over is wiped when its page is left, but not on the word of the device's clock alone.
Task<> TreasureQuestMainPage::OnCloseBtnClicked()
{
    if (Quest::IsOver() && ZQTimeSystem::IsNetworkTimeValid())
    {
        // With pickaxes left the player is asked first, and a no keeps both page and data. Without
        // valid network time this part is skipped: the page closes and the data stays.
        const int pickaxes = Quest::GetPickaxeCount();
        if (pickaxes > 0 && !co_await TreasureQuestExitTips::Show(pickaxes)) co_return;
        Quest::ResetAllData();
        if (PopupDataConfig* row = Quest::Row()) row->ClearDailyDisplayCount();
    }
    DestoryMainPage();
}

void TreasureQuestMainPage::DestoryMainPage()
{
    // Taken out first, since Leave ends the page that holds it. The callback runs last, after the
    // map has been told to update.
    const Action<> closed = TakeClosedCallback();
    Leave();
    ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
    closed();
}
