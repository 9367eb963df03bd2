/*
 * Collects what leaving or losing the level costs, and takes it. OnCheckActConfirmItem asks the
 * registered checks and returns one LevelLosses, which the warnings show and OnClearAllActData
 * then uses up, so both work from the same checks. A pause quit goes through a warning if there is
 * something to tell, while a lost level is cleared without one.
 */
#include "level/popups/leave/LeaveChecks.h"

#include "framework/core/Guarded.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/popups/leave/ZQ_ActFightConfirmCheck_Thew.h"
#include "level/popups/leave/ZQ_Popup_LostItem.h"
#include "level/popups/leave/ZQ_Popup_LostProgress.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "popups/schedule/PopupManager.h"
#include "shop/ads/ZQInterstitialAdsManager.h"

// An event that throws must neither cost the others their turn, nor keep the player in the level.
LevelLosses LeaveChecks::OnCheckActConfirmItem(ZQ_FightResultState end)
{
    LevelLosses losses;
    const PopupManager::Rows rows = PopupManager::Instance().GetFightAvailablePopConfig();
    for (const Member& member : checks.Members())
    {
        const auto found = std::ranges::find(rows, member.rowId, &PopupDataConfig::id);
        const PopupDataConfig* row = found == rows.end() ? nullptr : *found;
        // A member tied to a row is skipped while that row isn't available; one with NoRow is
        // still asked, and gets a null row.
        if (!row && member.rowId != NoRow) continue;
        Guarded([&] {
            const auto event = member.make(row, TheLevel().LevelTypeD(), end);
            if (!event->LosesSomething()) return;
            // Added before the items are asked for, so an event with nothing to tell still has its
            // loss taken.
            losses.events.push_back(event);
            LostItems items = event->OnCheckActConfirmLostItem();
            if (items.empty()) return;
            // The panel's address travels on the event's first item only.
            items.front().Panel = event->OnGetActConfirmLostProgressPrefab();
            std::ranges::move(items, std::back_inserter(losses.items));
        });
    }
    return losses;
}

void LeaveChecks::OnClearAllActData(const LevelLosses& losses)
{
    for (const auto& event : losses.events) Guarded([&] { event->OnClearActData(); });
}

Task<> LeaveChecks::OnCheckActConfirmPause()
{
    const LevelLosses losses = OnCheckActConfirmItem(ZQ_FightResultState::Pause);
    if (losses.items.empty()) co_return Quit(losses);
    // The item popup opens only if the progress dialog returns false.
    if (!co_await ZQ_Popup_LostProgress::OnShowActConfimDialog(losses)) co_await ZQ_Popup_LostItem::Show(losses);
}

static void Leave()
{
    QTRPro_SGameEvent::SendEvent_LevelResult(QTRPro_SGameEvent::LevelResult::Quit);
    TheLevel().OnQuitFight(ZQ_FightResultState::Pause);
}

void LeaveChecks::Quit(const LevelLosses& losses)
{
    if (TheLevel().IsStopped()) return;
    ZQInterstitialAdsManager::Show();
    OnClearAllActData(losses);
    Leave();
}

void LeaveChecks::QuitFrom(ZQUIDialog& question, const LevelLosses& losses)
{
    if (question.State() == ZQUIDialogState::OnClosing || TheLevel().IsStopped()) return; // a second tap
    OnClearAllActData(losses);
    ZQInterstitialAdsManager::Show();
    // Leave is handed over as a callback, so the level is quit after the question has closed.
    question.OnClose(Leave);
}

static void OnActLose()
{
    LeaveChecks::OnClearAllActData(LeaveChecks::OnCheckActConfirmItem(ZQ_FightResultState::Fail));
}

PLUG_IN(LeaveChecks)
{
    LeaveChecks::Add<ZQ_ActFightConfirmCheck_Thew>("Thew");
    LevelHooks::levelLost.Add("Events", OnActLose);
}
