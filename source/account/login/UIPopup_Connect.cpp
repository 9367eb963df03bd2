/*
 * Starts the binding for the tapped account. Success closes this dialog and then tells whoever
 * opened it.
 */
#include "account/login/UIPopup_Connect.h"

REGISTER_DIALOG(UIPopup_Connect);

void UIPopup_Connect::Bind(Binder& b)
{
    b.Button("Bg/content/btn_fb", this, &UIPopup_Connect::OnFacebookLogin);
    b.Button("Bg/content/btn_apple", this, &UIPopup_Connect::OnAppleLogin);
    b.CloseButton("Bg/btn_close", this);
}

void UIPopup_Connect::LogIn(AccountType kind)
{
    // A late answer may find the dialog closed.
    const auto connected = [close = Action<>(this, &UIPopup_Connect::OnLoginSuccess), tell = data.connected] {
        close();
        tell();
    };
    AccountFlows::Bind(kind, {connected, data.synced});
}

void UIPopup_Connect::OnLoginSuccess()
{
    // Without a node the dialog has already gone, and only the opener is told.
    if (GetNode()) OnClose();
}
