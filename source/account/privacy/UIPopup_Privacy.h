#pragma once

#include "ui/dialogs/ZQ47UIDialog.h"

// The agreement at the first start: the player accepts the privacy policy and the terms, or leaves the game. The back key only
// puts the question off until the next start.
class UIPopup_Privacy final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/popup_privacy.prefab";
    static constexpr const char* Stage = Screens::Start;
    struct Data
    {
        Action<> onAccepted;
    } data;
    static Data Sample() { return {}; }

    // In the device's settings, so it doesn't travel with the cloud save.
    static constexpr const char* KEY_USER_ACCEPT_PRIVACY = "KEY_USER_ACCEPT_PRIVACY";
    static void StoreAcceptance();
    // Calls `onAccepted` only if the player accepts; at once, and without the dialog, if that has happened before.
    static void Show(Action<> onAccepted);

    void Bind(Binder& b) override;
    void OnConfig() override;
    void OnStart() override;

private:
    void OnConfirmBtnClicked();

    Ref<Node> m_chinaLinks, m_termsLink, m_privacyLink;
};
