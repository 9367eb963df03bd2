/*
 * Runs what the win-streak pages share, from the first drawing to removal. Once the page is shown,
 * PlayProgress runs as m_progress, and the end of the event waits for it before closing the page.
 * Removal ends it.
 */
#include "events/passes/win_streak/WinStreakPopup.h"

#include "framework/events/GameEvents.h"
#include "framework/events/ZQEventDispatcher.h"
#include "popups/rewards/ZQCommonRewardTips.h"
#include "ui/language/ZQUILangText.h"

void WinStreakPopup::Bind(Binder& b)
{
    PopupBase::Bind(b);
    b.Node("Bg/timeLimited/time_text", _timeLabel);
    b.Button("Bg/btn_play", this, &WinStreakPopup::OnPlayBtnClicked);
    b.Button("Bg/btn_descri", [this] { ShowTips(/*isAutoAction=*/false); });
    b.TouchMask("", [] { ZQCommonRewardTips::HideTips(); });
}

void WinStreakPopup::OnDataAssigned()
{
    UpdateView();
    CountDownOn(*_timeLabel, {this, &WinStreakPopup::OnTimeOver});
}

// What the streak has reached is still paid.
Task<> WinStreakPopup::OnTimeOver()
{
    while (!m_progress.IsOver()) co_await NextFrame();
    OnClose();
}

void WinStreakPopup::OnShowed()
{
    PopupBase::OnShowed();
    // A dialog that PlayProgress opens leads back here when it closes, so a run still in progress
    // must not be started twice.
    if (Config() && !Config()->IsActivityFinished() && m_progress.IsOver()) m_progress = PlayProgress();
}

void WinStreakPopup::OnClosed()
{
    PopupBase::OnClosed();
    if (Config() && !Config()->IsAvailable()) ZQEventDispatcher::DoEventAction(GameEvents::UpdateMapFloatData);
}

void WinStreakPopup::OnRemoved()
{
    PopupBase::OnRemoved();
    m_progress.End();
}

void WinStreakPopup::OnPlayBtnClicked()
{
    if (!ShowFromLevel) return OpenActivityLevelPopup();
    OnClose(LevelEntryCompleteCallback);
}

float WinStreakPopup::WayToNext(const WinStreakDataManager::Rows& byLevel, int reached, int wins)
{
    // With levels 3 and 7, one row reached and 5 wins, the way is (5 - 3) / (7 - 3) = 0.5. The
    // caller must keep reached below the number of rows.
    const int from = reached == 0 ? 0 : byLevel[reached - 1]->level;
    return Clamp01(static_cast<float>(wins - from) / static_cast<float>(std::max(1, byLevel[reached]->level - from)));
}

void WinStreakPopup::MarkShown(float progress) const
{
    if (!Streaks().DisplayedInCurrentLoop(m_type)) Streaks().SetDisplayedInCurrentLoop(m_type, true);
    Streaks().SetWinstreakActicityProgress(m_type, progress);
}

void WinStreakPopup::SetSampleStreak(Type type)
{
    constexpr int Wins = 3;
    Streaks().StartCycle(type);
    for (int win = 0; win < Wins; win++) Streaks().CountWin(type);
    for (const WinStreakConfig* row : Streaks().GetActivityData(type)) Streaks().Claim(*row);
}
