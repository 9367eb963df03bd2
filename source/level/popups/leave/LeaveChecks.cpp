#include "level/popups/leave/LeaveChecks.h"

#include "framework/core/Guarded.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/popups/leave/ZQ_ActFightConfirmCheck_Thew.h"
#include "level/popups/leave/ZQ_Popup_LostItem.h"
#include "level/popups/leave/ZQ_Popup_LostProgress.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "popups/schedule/PopupManager.h"
#include "shop/ads/ZQInterstitialAdsManager.h"

namespace
{
using LeaveCheck = ZQ_ActFightConfirmCheck;

// Asks the running events in their order. One that throws must not keep the player in the level.
void ForEachCheck(const std::function<void(const LeaveCheck&)>& ask)
{
    const PopupManager::Rows rows = PopupManager::Instance().GetFightAvailablePopConfig();
    for (const LeaveChecks::Member& member : LeaveChecks::checks.Members())
    {
        const auto found = std::ranges::find(rows, member.rowId, &PopupDataConfig::id);
        const PopupDataConfig* row = found == rows.end() ? nullptr : *found;
        if (row || member.rowId == LeaveChecks::NoRow)
            Guarded([&] { ask(*member.make(row, TheLevel().LevelTypeD())); });
    }
}

void OnClearAllActData()
{
    ForEachCheck(&LeaveCheck::OnClearActData);
    for (const auto& listener : LevelHooks::attemptFailed.Members()) Guarded(listener);
}
} // namespace

bool ZQ_ActFightConfirmCheck::OnShowActConfimDialog() const
{
    const std::string panel = OnGetActConfirmLostProgressPrefab();
    if (!panel.empty()) ZQ_Popup_LostProgress::Show(panel);
    return !panel.empty();
}

std::string LeaveChecks::OnCheckActConfirmProgress()
{
    std::string panel;
    ForEachCheck([&](const LeaveCheck& check) {
        if (panel.empty()) panel = check.OnGetActConfirmLostProgressPrefab();
    });
    return panel;
}

LostItems LeaveChecks::OnCheckActConfirmItem()
{
    LostItems items;
    ForEachCheck([&](const LeaveCheck& check) {
        if (items.size() < MostItemsShown)
            std::ranges::copy(check.OnCheckActConfirmLostItem(), std::back_inserter(items));
    });
    return items;
}

Task<> LeaveChecks::OnCheckActConfirmPause()
{
    bool isWarned = false;
    ForEachCheck([&](const LeaveCheck& check) { isWarned = isWarned || check.OnShowActConfimDialog(); });
    if (isWarned) co_return;
    const LostItems items = OnCheckActConfirmItem();
    if (items.empty()) co_return Quit();
    co_await ZQ_Popup_LostItem::Show(items);
}

void LeaveChecks::Quit()
{
    if (TheLevel().IsStopped()) return;
    ZQInterstitialAdsManager::Show();
    QTRPro_SGameEvent::SendEvent_LevelResult(QTRPro_SGameEvent::LevelResult::Quit);
    OnClearAllActData();
    TheLevel().OnQuitFight(ZQ_FightResultState::Pause);
}

PLUG_IN(LeaveChecks) { LeaveChecks::Add<ZQ_ActFightConfirmCheck_Thew>("Thew"); }
