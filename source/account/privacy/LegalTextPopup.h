#pragma once

#include "account/privacy/ZQURL.h"
#include "ui/dialogs/ZQ47UIDialog.h"
#include "ui/language/ZQUILangText.h"

// The terms of use or the privacy policy, in the game itself.
class LegalTextPopup final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/popup_legal_text.prefab";
    struct Data
    {
        ZQURL::OwnText own;
    } data;
    static Data Sample() { return {ZQURL::Privacy}; }

    void Bind(Binder& b) override;
    void OnStart() override;

private:
    Ref<ZQUILangText> m_title, m_text;
};
