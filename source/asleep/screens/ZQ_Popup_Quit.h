#pragma once

#include "ui/dialogs/ZQ47UIDialog.h"
#include "ui/language/ZQUILangText.h"

// A plain question before quitting a level. Today the pause popup warns of what would be lost instead.
class ZQ_Popup_Quit final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/RidurovOzaze/UI/Prefab/popup_quit.prefab";
    static constexpr const char* Stage = Screens::Level;

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnStart() override;
    bool OnEscapePressed() override { return OnClosed(), true; }

private:
    Ref<ZQUILangText> m_level_text;
};
