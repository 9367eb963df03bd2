#include "level/popups/leave/LeaveChecks.h"

#include "level/engine/run/ZQ_FightManager.h"
#include "level/popups/leave/ZQ_ActFightConfirmCheck_Thew.h"
#include "level/popups/leave/ZQ_Popup_LostItem.h"
#include "level/popups/leave/ZQ_Popup_LostProgress.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "popups/schedule/PopupManager.h"
#include "shop/ads/ZQInterstitialAdsManager.h"

namespace
{
std::vector<std::unique_ptr<ZQ_ActFightConfirmCheck>> BuildChecks()
{
    const PopupManager::Rows rows = PopupManager::Instance().GetFightAvailablePopConfig();
    std::vector<std::unique_ptr<ZQ_ActFightConfirmCheck>> built;
    for (const LeaveChecks::Member& member : LeaveChecks::checks.Members())
    {
        if (member.rowId == LeaveChecks::NoRow)
            built.push_back(member.make(nullptr, TheLevel().LevelTypeD()));
        else if (const auto row = std::ranges::find(rows, member.rowId, &PopupDataConfig::id); row != rows.end())
            built.push_back(member.make(*row, TheLevel().LevelTypeD()));
    }
    return built;
}

void OnClearAllActData()
{
    for (const auto& check : BuildChecks()) check->OnClearActData();
    LevelHooks::attemptFailed();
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
    for (const auto& check : BuildChecks())
        if (std::string panel = check->OnGetActConfirmLostProgressPrefab(); !panel.empty()) return panel;
    return {};
}

LostItems LeaveChecks::OnCheckActConfirmItem()
{
    LostItems items;
    for (const auto& check : BuildChecks())
    {
        std::ranges::copy(check->OnCheckActConfirmLostItem(), std::back_inserter(items));
        if (items.size() >= MostItemsShown) break;
    }
    return items;
}

Task<> LeaveChecks::OnCheckActConfirmPause()
{
    if (std::ranges::any_of(BuildChecks(), &ZQ_ActFightConfirmCheck::OnShowActConfimDialog)) co_return;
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
