#include "level/popups/leave/ZQ_Popup_LostProgress.h"

#include "level/popups/leave/ZQ_ActFightConfirmCheck_Thew.h"

REGISTER_DIALOG(ZQ_Popup_LostProgress);

ZQ_Popup_LostProgress::Data ZQ_Popup_LostProgress::Sample()
{
    Data losses{.items = {{.Count = 3, .Panel = "Assets/Duviriz/KitSamples/Prefab/lost_progress.prefab"}}};
    for (const int gift : {1, 2, 3, 4})
        losses.items.push_back(
            {.Icon = Format("Assets/Duviriz/UI_Pub/Sprites/giftbox/gift{0}.png", gift), .Count = 3 * gift});
    losses.items.push_back(ZQ_ActFightConfirmCheck_Thew::Unit());
    return losses;
}

Task<bool> ZQ_Popup_LostProgress::OnShowActConfimDialog(LevelLosses losses)
{
    if (LossView::OnCheckActConfirmProgress(losses.items).empty()) co_return false;
    co_await ZQUIDialogManager::ShowDialog<ZQ_Popup_LostProgress>(std::move(losses));
    co_return true;
}
