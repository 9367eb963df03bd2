/*
 * Opens the warning that lists what quitting would cost, and builds a full example of such a list.
 */
#include "level/popups/leave/ZQ_Popup_LostItem.h"

#include "level/popups/leave/ZQ_ActFightConfirmCheck_Thew.h"

REGISTER_DIALOG(ZQ_Popup_LostItem);

ZQ_Popup_LostItem::Data ZQ_Popup_LostItem::Sample()
{
    const std::string sprites = "Assets/Duviriz/UI_Pub/Sprites/";
    Data losses{.items = {{.Icon = sprites + "icon/trophy.png", .Count = 1, .MutipleCount = 3, .MutipleIcon = true},
                          {.Icon = sprites + "icon/placement_icon.png", .Count = 10, .Greyed = true}}};
    const std::pair<const char*, int> others[] = {{"giftbox/gift1.png", 4},  {"giftbox/gift2.png", 3},
                                                  {"giftbox/gift3.png", 10}, {"giftbox/gift4.png", 3},
                                                  {"icon/star.png", 25},     {"icon/gold_icon.png", 118}};
    // Each pair becomes a plain item with the sprite folder put before its path: the star gets a
    // count of 25, and neither badge nor grey look. With the two above and the energy below, the
    // sample has nine items.
    for (const auto& [icon, count] : others) losses.items.push_back({.Icon = sprites + icon, .Count = count});
    losses.items.push_back(ZQ_ActFightConfirmCheck_Thew::Unit());
    return losses;
}

Task<> ZQ_Popup_LostItem::Show(LevelLosses losses)
{
    co_await ZQUIDialogManager::ShowDialog<ZQ_Popup_LostItem>(std::move(losses));
}
