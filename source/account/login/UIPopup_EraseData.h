#pragma once

#include "engine/ui/InputField.h"
#include "ui/dialogs/ZQ47UIDialog.h"
#include "ui/language/ZQUILangText.h"

// Erases all that the player has, in the cloud and on the device, once they have typed a word. Then the app can only be quit.
class UIPopup_EraseData final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/setting/popup_EraseData.prefab";
    static constexpr const char* ConfirmationWord = "qk314";
    struct Data
    {
        Action<> CompleteCallback; // after it has closed
    } data;
    static Data Sample() { return {}; }

    void Bind(Binder& b) override;
    void OnStart() override;
    void OnClosed() override;

private:
    Task<> OnConfirmClicked();
    Task<bool> Erase();            // false when the service has failed
    Task<> ProcessDeleteSuccess(); // what is left on the device

    Ref<InputField> m_inputField;
    Ref<ZQUILangText> m_word;
};
