#pragma once

#include "ui/dialogs/ZQ47UIDialog.h"

// The game's legal pages, and the way to erase the player's data.
class UIPopup_About final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/setting/popup_about.prefab";
    static void Show();

    void Bind(Binder& b) override;

private:
    static void OnErasedataClicked();
};
