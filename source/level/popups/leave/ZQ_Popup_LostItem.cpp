#include "level/popups/leave/ZQ_Popup_LostItem.h"

#include "level/popups/leave/ZQ_ActFightConfirmCheck_Thew.h"

REGISTER_DIALOG(ZQ_Popup_LostItem);

ZQ_Popup_LostItem::Data ZQ_Popup_LostItem::Sample()
{
    const std::string icons = "Assets/Duviriz/UI_Pub/Sprites/icon/";
    return {{{.Icon = icons + "trophy.png", .Count = 1, .MutipleCount = 3, .MutipleIcon = true},
             {.Icon = icons + "gold_icon.png", .Count = 5},
             {.Icon = icons + "placement_icon.png", .Count = 10, .Greyed = true},
             ZQ_ActFightConfirmCheck_Thew::Unit()}};
}

Task<> ZQ_Popup_LostItem::Show(LostItems items)
{
    co_await ZQUIDialogManager::ShowDialog<ZQ_Popup_LostItem>({std::move(items)});
}
