/*
 * Registers the booster description page and opens it through the dialog manager.
 */
#include "level/popups/boosters/ZQ_Popup_ItemDetail.h"

REGISTER_DIALOG(ZQ_Popup_ItemDetail);

Task<std::shared_ptr<ZQ_Popup_ItemDetail>> ZQ_Popup_ItemDetail::Show()
{
    return ZQUIDialogManager::ShowDialog<ZQ_Popup_ItemDetail>();
}
