#pragma once

#include "ui/dialogs/ZQ47UIDialog.h"

// For whom the game is suitable. Chinese stores ask for this page, and the start screen opens it there.
class AgeTipsPopup final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/Authentication/popup_age_tips.prefab";
    static constexpr const char* Stage = Screens::Start;
    static void ShowAgeTips() { ZQUIDialogManager::ShowDialog<AgeTipsPopup>(); }

    void Bind(Binder& b) override;
    void OnConfig() override;
};
