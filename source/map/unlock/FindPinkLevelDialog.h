#pragma once

#include "ui/dialogs/ZQ47UIDialog.h"

// Answers a tap on a level that has all its stars, and leads to the one that can be played again.
class FindPinkLevelDialog final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/find_pinklevel_popup.prefab";
    static Task<> Show();

    void Bind(Binder& b) override;

private:
    void OnFindBtnClicked();
};
