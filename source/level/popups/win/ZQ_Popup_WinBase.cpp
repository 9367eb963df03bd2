/*
 * Runs the course that win popups share, with virtual steps for the derived ones to fill in.
 * OnShowed starts the entrance once: side shows, the popup's own animation, drops, award rows and
 * finally the buttons. Continue starts Leave, which plays the exit, closes the popup and quits the
 * level. Both run as m_sequence, so OnDestory can end whichever is under way.
 */
#include "level/popups/win/ZQ_Popup_WinBase.h"

#include "framework/core/Guarded.h"
#include "framework/scene/ZQAnimatorExt.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/popups/win/ZQ_FightHelper.h"
#include "level/view/root/ZQ_FightMono.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "presentation/sound/Enum_CD11_Sounds.h"
#include "presentation/sound/ZQKitchenSoundsManager.h"
#include "shop/ads/ZQInterstitialAdsManager.h"

void ZQ_Popup_WinBase::ReportResult()
{
    QTRPro_SGameEvent::SendEvent_LevelResult(QTRPro_SGameEvent::LevelResult::Success);
}

// ---- the life cycle

void ZQ_Popup_WinBase::Bind(Binder& b)
{
    b.Node("Bg/ele", m_ElementAnimator);
    b.Node("Bg/content", m_AwardContent);
    b.Node("Bg/prefab_coin", m_AwardPrafab);
    b.Node("Bg/win_pig", m_win_pig);
    b.Node("Bg/btn_group", m_ButtonGroup);
    b.Node("activities", m_ActFightDropContainer);
    b.Optional("cook", m_cook);
    b.Button("Bg/btn_group/btn_continue/btn", this, &ZQ_Popup_WinBase::OnBtn_Continue);
    b.Animation("Bg/ele", EntranceState());
}

void ZQ_Popup_WinBase::Init(Node* node)
{
    ZQ47UIDialog::Init(node);
    // The first is just the pattern for the award rows, and the buttons stay hidden until the
    // entrance is done.
    m_AwardPrafab->SetActive(false);
    m_ButtonGroup->SetActive(false);
}

void ZQ_Popup_WinBase::OnConfig()
{
    ZQ47UIDialog::OnConfig();
    OptionsClose = ZQUIDialogOptionsClose::CloseAll;
    OptionsShowAni = ZQUIDialogOptionsShowAni::None; // the template has its own
}

int ZQ_Popup_WinBase::CurrencyBarAlignment() const { return static_cast<int>(Corner::MiddleRight); }

void ZQ_Popup_WinBase::OnShow()
{
    ZQ47UIDialog::OnShow();
    if (m_touchOff) return; // it is back after a dialog above has closed
    // Held until OnDestory, so it also marks that the first show has taken place.
    m_touchOff.emplace();
    if (ZQ_FightMono* view = ZQ_FightMono::Current()) view->HideHud();
    ZQKitchenSoundsManager::Play(Enum_CD11_Sounds_gt::LevelWon2);
}

void ZQ_Popup_WinBase::OnShowed()
{
    ZQ47UIDialog::OnShowed();
    // The exchange keeps the entrance from running again when the popup comes back to the front.
    if (!IsDestory() && !std::exchange(m_loaded, true)) m_sequence = OnPlayAnimation();
}

void ZQ_Popup_WinBase::OnDestory()
{
    // Ended before the rest is torn down, so no step of the entrance or exit resumes on a popup
    // that is going away.
    m_sequence.End();
    m_touchOff.reset();
    ZQ47UIDialog::OnDestory();
}

// ---- the entrance. Whatever fails in it, it ends with Continue

Task<> ZQ_Popup_WinBase::OnPlayAnimation()
{
    constexpr int BeforeTheDrops = 50;
    // Lives as long as this coroutine, so input is blocked through all its waits.
    const InputBlock block;
    // All widgets are made before the first one plays. They then play one after another, and a
    // null one is skipped.
    for (const WinShow& show : m_shows)
        if (show.makeWidget) Guarded([&] { m_widgets.emplace_back(show.makeWidget(*m_win_pig)); });
    for (WinWidget* widget : m_widgets)
        if (widget) co_await Guarded(widget->Play());
    if (m_cook) m_cook->Cheer(TheLevel().CurrentLevel().star);
    co_await ZQAnimatorExt::PlayAsync(*m_ElementAnimator, EntranceState());
    co_await Delay(BeforeTheDrops);

    // Guarded apart from OnEntered and the rows, so a failure in one doesn't keep the others or
    // the buttons from appearing.
    Guarded([this] {
        m_ActFightDropContainer->OnInit(ZQ_ActFightDropEntryType::Win);
        m_ActFightDropContainer->OnShow();
    });
    Guarded([this] { OnEntered(); });
    if (HasAwardRows()) co_await Guarded(ShowAwardItems());
    m_ButtonGroup->SetActive(true);
    OnButtonsShown();
}

Task<> ZQ_Popup_WinBase::ShowAwardItems()
{
    m_AwardContent->DestroyChildren();
    // Without a run's data there is nothing to make rows from, and the popup goes on to its
    // buttons.
    if (!TheLevel().FightData()) co_return;
    if (m_shows.empty()) m_shows = ZQ_FightHelper::CreditEvents(); // a sample, which nobody has won
    co_await ZQ_FightHelper::OnFightWin(m_AwardItems, m_shows, *m_AwardPrafab, *m_AwardContent);
}

// ---- the exit

void ZQ_Popup_WinBase::OnBtn_Continue()
{
    const auto self = shared_from_this(); // it may close at once
    // Only the first tap starts the exit. The entrance that m_sequence held has nothing left to
    // do, as the buttons appear in its last step.
    if (!std::exchange(m_BtnContinueDoing, true)) m_sequence = Leave();
}

Task<> ZQ_Popup_WinBase::Leave()
{
    for (WinWidget* widget : m_widgets)
        if (widget) Guarded([widget] { widget->Leave(); });
    m_ButtonGroup->SetActive(false);
    ZQInterstitialAdsManager::Show(); // nothing waits for it
    const InputBlock block;
    // Guarded, because the buttons are already hidden: if a failed animation stopped this here,
    // the player would have no way to leave.
    co_await Guarded(OnPlayAwardAnimation());
    // The level is quit from the callback of the close, not before the popup is told to close.
    OnClose([] { TheLevel().OnQuitFight(ZQ_FightResultState::Win); });
}

// With nothing to play, Leave can reach OnClose while the tap is still being handled, which is why
// OnBtn_Continue keeps the popup alive.
Task<> ZQ_Popup_WinBase::OnPlayAwardAnimation() { co_return; }
