#pragma once

#include "level/popups/win/ZQ_Popup_WinBase.h"

// Books a won level, and then has a popup show it.
namespace LevelWin
{
std::vector<WinShow> BookCommonPart(); // the reserved energy, and the parts of WinHooks' members
// Until the level's own end has been seen; false when the player has left meanwhile. Books what was earned in it.
Task<bool> AwaitEffect();

// The `win` of LevelHooks::popups, for a popup that has
//
//     static Data OnSaveWin(); // books the rest of the win
//
// All is booked and reported before this first waits, so no death can split a win.
template <std::derived_from<ZQ_Popup_WinBase> Popup>
Task<bool> BookAndShow()
{
    const std::vector<WinShow> shows = BookCommonPart();
    typename Popup::Data data = Popup::OnSaveWin();
    ZQ_ActFightDropContainer::CountWin(); // the streaks go by where the stars have led
    Popup::ReportWin(data);
    if (!co_await AwaitEffect()) co_return false;
    Popup::OnWinEffectEnded(data);
    const auto popup = co_await ZQUIDialogManager::ShowDialog<Popup>(data, ZQUIDialogManager::WhenBusy::WaitForTurn);
    if (popup) popup->SetShows(shows);
    co_return popup != nullptr;
}
} // namespace LevelWin
