#pragma once

#include "ui/dialogs/ZQ47UIDialog.h"

// Asks the player to install a newer version. An optional update can be put off; a forced one leaves only the way to the
// store, or out of the app.
class ZQNewVersionDialog final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/popup_NewVersion.prefab";
    static constexpr const char* Stage = Screens::Start;
    struct Data
    {
        bool m_NeedUpdate = false; // the game can only be left, or updated
    } data;
    static Data Sample() { return {}; }

    // Completes when the dialog is gone, however it went, or couldn't be shown.
    static Task<> Show(bool updateIM);

    void Bind(Binder& b) override;
    void OnStart() override { UpdateButton(); }
    bool OnEscapePressed() override;

private:
    void UpdateButton();
    void OnSkip();
    static void OnUpgrade();

    Ref<Node> m_Notyet, m_Upgrade, m_Upgrade1; // the last one is the wide button of a forced update
    Ref<Node> m_optionalText, m_forcedText;
};
