#pragma once

#include "level/popups/leave/LeaveWarning.h"

// Warns of the energy and the events' items that quitting would cost.
class ZQ_Popup_LostItem final : public LeaveWarning
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/RidurovOzaze/UI/Prefab/Confirm/popup_Quit_item.prefab";
    static Data Sample(); // the most that can be at stake

    static Task<> Show(LevelLosses losses);
};
