/*
 * Signs the player in, binds accounts and decides whether two saves need the player's choice. The
 * SDK's answers to a binding pass through Watched, which updates the account's state before it
 * calls the caller's callbacks. Binding and login share m_awaitsBinding: a binding sets it, the
 * answer to either clears it, and NeedsLogin reads it to tell when a new login is due.
 */
#include "account/login/ZQAccount.h"

#include "engine/base/Format.h"
#include "engine/system/Settings.h"
#include "framework/time/ZQTimeSystem.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "ui/tips/AnswerInTime.h"
#include "ui/tips/WaitOverlay.h"

namespace
{
// With an account, the native layer would overwrite the cloud's save without a comparison.
void KeepLocalAfterFailure(bool success)
{
    // With no account bound, a failed login leaves only the device's save to go on with.
    if (!success && !ZQAccount::IsSocialAccountLogin()) ZQRemoteStorage::Instance().OnUseLocal();
}
} // namespace

Task<> ZQAccount::AutoLogin(Action<> needUpdateStorage)
{
    constexpr int BeforeMilliseconds = 50;
    co_await Delay(BeforeMilliseconds);
    const WaitOverlay wait{AccountTimeout};
    const Completion<bool> answered;
    LogIn(std::move(needUpdateStorage), [answered] { answered.Set(true); });
    // The timeout ends only the waiting. A late answer still sets the user id and clears
    // m_awaitsBinding.
    co_await AnswerInTime(answered, false, AccountTimeout);
    co_await Delay(1);
}

void ZQAccount::LogIn(Action<> needUpdateStorage, Action<> answered)
{
    const auto onAnswer = [this, answered](bool success, const std::string& userId) {
        if (success) m_UserId = userId;
        // Cleared on failure, too, because this login has taken the place of the binding's
        // requests. From here on NeedsLogin depends on IsInited.
        m_awaitsBinding = false;
        answered();
    };
    ZQRemoteStorage::Instance().Init(onAnswer, std::move(needUpdateStorage));
}

bool ZQAccount::NeedsLogin() const
{
    const ZQRemoteStorage& storage = ZQRemoteStorage::Instance();
    // With an account bound, a binding still unanswered gives true even if the storage is ready.
    // After the bind's answer, a ready storage gives false. Erased storage gives false in any
    // case, so nothing logs in again after an erasure.
    return (m_awaitsBinding || !storage.IsInited()) && !storage.IsErased() && IsSocialAccountLogin();
}

// ---- binding

void ZQAccount::LoginFacebook(Binding callbacks)
{
    ZQBaseSDKManager::Instance().BindFacebookAccount(Watched(std::move(callbacks), "facebook", "Facebook登录回调:"));
}

void ZQAccount::LoginApple(Binding callbacks)
{
    ZQBaseSDKManager::Instance().BindAppleAccount(Watched(std::move(callbacks), "apple", "Apple登录回调:"));
}

void ZQAccount::LoginChannel(Binding callbacks)
{
    ZQBaseSDKManager::Instance().bindChannelAccount(
        Watched(std::move(callbacks), "channel", "Android渠道账号登录回调:"));
}

// The caller's callbacks, each behind the account's own bookkeeping.
ZQAccount::Binding ZQAccount::Watched(Binding callbacks, std::string platform, std::string logText)
{
    // Set before the SDK is called, so that an answer that never comes is noticed: StayLoggedIn
    // logs in again once NeedsLogin has held for over 60 seconds.
    m_awaitsBinding = true;
    // The SDK's report and a successful bind both lead to this one comparison, and the caller's
    // storageUpdate runs at most once.
    const ZQRemoteStorage::Comparison compare = ZQRemoteStorage::CompareOnce(callbacks.storageUpdate);
    // What isn't replaced below reaches the SDK as the caller gave it. The lambdas hold their own
    // copy of the caller's callbacks, so they don't call themselves.
    Binding watched = callbacks;
    watched.storageUpdate = compare.whenReported;
    watched.socialLoginComplete = [=](bool success, const std::string& userId) {
        ZQDebug::Log(logText + (success ? "True" : "False"));
        KeepLocalAfterFailure(success);
        callbacks.socialLoginComplete(success, userId);
    };
    watched.accountLoginComplete = [=](bool success, const std::string& userId) {
        KeepLocalAfterFailure(success);
        callbacks.accountLoginComplete(success, userId);
    };
    // The order matters. The user id is set before the caller hears of the success, and the
    // comparison comes last, so the connect dialog has been told to close before a choice between
    // saves can open.
    watched.bindComplete = [=, this](bool success, const std::string& userId) {
        m_awaitsBinding = false;
        KeepLocalAfterFailure(success);
        OnBindFacebookAccount(success, userId);
        OnLoginCallbak(success, userId, platform);
        // A failed bind thus reaches the caller twice. AccountFlows::Bind shows one message for
        // it, because its isAnswered is set by the first.
        callbacks.accountLoginComplete(success, userId);
        callbacks.bindComplete(success, userId);
        if (success) compare.afterLogin();
    };
    return watched;
}

void ZQAccount::OnBindFacebookAccount(bool success, const std::string& userId)
{
    if (success) m_UserId = userId;
    ZQDebug::Log(success ? "绑定Facebookid成功---userID:(hidden)" : "绑定Facebookid失败！");
}

void ZQAccount::OnLoginCallbak(bool success, const std::string& userId, const std::string& platform)
{
    using Analytics = QTRPro_SGameEvent;
    constexpr const char* FirstLoginKey = "firstUserloginFlag";
    if (!success) return ZQDebug::LogWarning("登录失败！");
    Analytics::SendUserLoginEvent(userId, platform);
    ZQDebug::LogWarning("登录成功！");

    const std::int64_t now = ZQTimeSystem::GetTimeStamp();
    Analytics::SendUserEvent(Analytics::QTR_USER_EVENT::USER_SET, QTRParam().AddParam("last_userlogin_date", now));
    // The flag is kept in Settings, so the first-login event goes out once per device, and again
    // after Settings::DeleteAll.
    if (Settings::GetInt(FirstLoginKey) != 0) return;
    Settings::SetInt(FirstLoginKey, 1);
    Settings::Save();
    Analytics::SendUserEvent(Analytics::QTR_USER_EVENT::USER_SETONCE, QTRParam()
                                                                          .AddParam("first_userlogin_date", now)
                                                                          .AddParam("loginchannel", platform)
                                                                          .AddParam("first_login_bid", userId));
}

void ZQAccount::LogoutFacebook(Action<bool> callback)
{
    ZQRemoteStorage::CommitData(); // or the next sign-in would ask about what has just been spent
    ZQBaseSDKManager::Instance().LogoutFacebook([this, callback](bool success) {
        if (success && !IsSocialAccountLogin()) m_UserId.clear(); // else the next sign-in has overtaken this answer
        callback(success);
    });
}

// ---- which save wins

Task<std::optional<ZQAccount::Conflict>> ZQAccount::CheckStorageSync()
{
    ZQRemoteStorage& storage = ZQRemoteStorage::Instance();
    const auto local = storage.GetLocalData(), remote = storage.GetRemoteData();
    // Being ahead in one value is enough. With 130 levels and 30 diamonds here against 128 and 315
    // in the cloud, the player is asked; with 130 and 400 the local save is kept. Equal values
    // don't ask, and stars and coins don't count.
    if (remote.IsWorthAsking() && (local.globalLevel < remote.globalLevel || local.dimaond < remote.dimaond))
    {
        ZQDebug::LogWarning(Format("需要进行本地、远程数据选择，[本地,{0}-{1}][远程,{2}-{3}]", local.globalLevel,
                                   local.starNum, remote.globalLevel, remote.starNum));
        // Opened before the dialog appears, so that a choice left unmade can still be recognized
        // afterwards.
        ZQRemoteStorage::OpenChoice();
        co_return Conflict{local, remote};
    }
    ZQDebug::LogWarning("远程存档为空(或者不满足同步要求)，自动使用本地存档数据！");
    const WaitOverlay wait{AccountTimeout};
    co_await storage.OnUseLocal();
    co_return std::nullopt;
}
