#pragma once

#include "account/login/AccountFlows.h"
#include "ui/dialogs/ZQ47UIDialog.h"

// Offers the social accounts that the save can be bound to. It stays open after a failure, for another try.
class UIPopup_Connect final : public ZQ47UIDialog
{
public:
    static constexpr const char* Prefab = "Assets/Duviriz/UI_Pub/Prefab/setting/popup_connect.prefab";
    using Data = AccountFlows::Callbacks;
    Data data;
    static Data Sample() { return {}; }

    void Bind(Binder& b) override;

private:
    void OnFacebookLogin() { LogIn(AccountType::Facebook); }
    void OnAppleLogin() { LogIn(AccountType::Apple); }
    void LogIn(AccountType kind);
    void OnLoginSuccess();
};
