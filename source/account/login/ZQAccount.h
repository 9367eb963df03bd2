#pragma once

#include "account/cloud/ZQRemoteStorage.h"

// The player's account: the automatic login, binding a social account, signing out, and the rule for which save wins.
class ZQAccount final : public ZQSingleton<ZQAccount>
{
public:
    const std::string& UserId() const { return m_UserId; } // empty without an account. Never log it
    static bool IsSocialAccountLogin() { return ZQBaseSDKManager::Instance().IsSocialAccount(); }

    // Ends with the first answer, or after ten seconds. `needUpdateStorage` may also run later.
    Task<> AutoLogin(Action<> needUpdateStorage);
    // The same without an overlay. It takes the place of any request before it, so not while an account is being bound.
    void LogIn(Action<> needUpdateStorage, Action<> answered = {});
    // The cloud save stands still: an account is bound, but its login has failed, or neither that nor the binding was answered.
    bool NeedsLogin() const;

    // Each callback runs at most once, but `accountLoginComplete`, which also gets the bind's answer.
    using Binding = ZQBaseSDKManager::Binding;
    void LoginFacebook(Binding callbacks);
    void LoginApple(Binding callbacks);
    void LoginChannel(Binding callbacks);
    void LogoutFacebook(Action<bool> callback);

    struct Conflict
    {
        ZQRemoteStorage::AccountData local, remote;
    };
    // The two saves if the player must choose. Otherwise it keeps the local one, and gives none once that is done.
    static Task<std::optional<Conflict>> CheckStorageSync();

    // asleep
    static bool Inited() { return ZQRemoteStorage::Instance().IsInited(); }

private:
    Binding Watched(Binding callbacks, std::string platform, std::string logText);
    void OnBindFacebookAccount(bool success, const std::string& userId);
    void OnLoginCallbak(bool success, const std::string& userId, const std::string& platform);

    std::string m_UserId;
    bool m_awaitsBinding = false;
};
