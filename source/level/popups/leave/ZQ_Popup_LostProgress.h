#pragma once

#include "level/popups/leave/LeaveWarning.h"

// Warns of the streak or the ladder that quitting would cost, with the event's own panel.
class ZQ_Popup_LostProgress : public LeaveWarning
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/RidurovOzaze/UI/Prefab/Confirm/popup_Quit_progress.prefab";
    struct Data
    {
        std::string panel; // the address of a template with a ConfirmProgress_Act
    } data;
    static Data Sample() { return {"Assets/Duviriz/KitSamples/Prefab/lost_progress.prefab"}; }

    static Task<> Show(std::string panel);

    Task<> OnLoadRes(bool resume) override;
};
