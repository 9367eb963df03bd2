#pragma once

#include "ui/dialogs/ZQ47UIDialog.h"

class ZQIconItem;

// Lets the player choose the app's icon on the home screen. Its button in the settings is hidden: no platform of this build
// can change the icon.
class UIPopup_ChooseIcon final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/setting/popup_choose_icon.prefab";
    static void Show();

    void Bind(Binder& b) override;
    void OnShow() override;

private:
    void OnIconItemClicked(ZQIconItem& item);
    void OnConfirmBtnClicked();

    Ref<Node> m_iconContainer;
    Ref<ZQIconItem> m_currentIconItem;
};
