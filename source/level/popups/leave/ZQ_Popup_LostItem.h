#pragma once

#include "level/popups/leave/LeaveWarning.h"

// Warns of the energy and the events' items that quitting would cost.
class ZQ_Popup_LostItem final : public LeaveWarning
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/RidurovOzaze/UI/Prefab/Confirm/popup_Quit_item.prefab";
    struct Data
    {
        LostItems items;
    } data;
    static Data Sample();

    static Task<> Show(LostItems items);

    void OnStart() override { m_loss->ShowItems(data.items); }
};
