/*
 * Opens the warning with an event's progress panel, but only if the losses contain one.
 */
#include "level/popups/leave/ZQ_Popup_LostProgress.h"

REGISTER_DIALOG(ZQ_Popup_LostProgress);

ZQ_Popup_LostProgress::Data ZQ_Popup_LostProgress::Sample()
{
    return {.items = {{.Panel = "Assets/Duviriz/KitSamples/Prefab/lost_progress.prefab"}}};
}

Task<bool> ZQ_Popup_LostProgress::OnShowActConfimDialog(LevelLosses losses)
{
    // This must come before the move below, which gives the items away.
    if (LossView::OnCheckActConfirmProgress(losses.items).empty()) co_return false;
    co_await ZQUIDialogManager::ShowDialog<ZQ_Popup_LostProgress>(std::move(losses));
    co_return true;
}
