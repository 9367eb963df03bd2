#pragma once

#include "ui/dialogs/ZQ47UIDialog.h"

class InputField;

// Takes a gift code and hands it to ZQCDKeyManager. It stays open, so that a mistyped code can be corrected.
class ZQCDKeyDialog final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/setting/popup_code.prefab";
    static void Show();

    void Bind(Binder& b) override;

private:
    void OnConfirmBtnClicked();

    Ref<InputField> m_inputText;
};
