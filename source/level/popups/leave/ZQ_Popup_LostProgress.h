#pragma once

#include "level/popups/leave/LeaveWarning.h"

// Warns of a streak or a ladder that quitting would cost, with the event's own panel.
class ZQ_Popup_LostProgress final : public LeaveWarning
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/RidurovOzaze/UI/Prefab/Confirm/popup_Quit_progress.prefab";
    static Data Sample();

    static Task<bool> OnShowActConfimDialog(LevelLosses losses); // false when no panel is to be shown
};
