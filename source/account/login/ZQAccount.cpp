#include "account/login/ZQAccount.h"

#include "engine/base/Format.h"
#include "engine/system/Settings.h"
#include "framework/time/ZQTimeSystem.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "ui/tips/AnswerInTime.h"
#include "ui/tips/WaitOverlay.h"

#include <algorithm>

namespace
{
// With an account, the native layer would overwrite the cloud's save without a comparison.
void KeepLocalAfterFailure(bool success)
{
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
    co_await AnswerInTime(answered, false, AccountTimeout);
    co_await Delay(1);
}

void ZQAccount::LogIn(Action<> needUpdateStorage, Action<> answered)
{
    const auto onAnswer = [this, answered](bool success, const std::string& userId) {
        if (success) m_UserId = userId;
        m_awaitsLogin = false;
        answered();
    };
    ZQRemoteStorage::Instance().Init(onAnswer, std::move(needUpdateStorage));
}

bool ZQAccount::NeedsLogin() const
{
    const ZQRemoteStorage& storage = ZQRemoteStorage::Instance();
    return (m_awaitsLogin || !storage.IsInited()) && !storage.IsErased() && IsSocialAccountLogin();
}

// Each comparison takes the player's taps for a second, or for ten without an answer, and a cloud may refuse the save for hours. A
// login that merely fails takes none.
int ZQAccount::SecondsBeforeLogin() const
{
    constexpr int Minute = 60, MostDoublings = 4;
    const bool hasCompared = ZQRemoteStorage::Instance().IsInited();
    return Minute << (hasCompared ? std::clamp(m_refusals - 1, 0, MostDoublings) : 0);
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
    m_awaitsLogin = true;
    m_refusals = 0;
    const ZQRemoteStorage::Comparison compare = ZQRemoteStorage::CompareOnce(callbacks.storageUpdate);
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
    watched.bindComplete = [=, this](bool success, const std::string& userId) {
        m_awaitsLogin = false;
        KeepLocalAfterFailure(success);
        OnBindFacebookAccount(success, userId);
        OnLoginCallbak(success, userId, platform);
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
    ZQAccount& account = Instance();
    const auto cloudSave = [] { return ZQBaseSDKManager::Instance().GetRemoteData(ZQRemoteStorage::KEY_GUserData); };
    // A save that was refused has been compared before, and was to be kept. Only if another phone has uploaded since is there doubt again.
    const bool isInDoubt = account.m_refusals > 0
                               ? cloudSave() != account.m_refusedFor
                               : local.globalLevel < remote.globalLevel || local.dimaond < remote.dimaond;
    if (remote.globalLevel > ZQRemoteStorage::LevelsNotWorthAsking && isInDoubt)
    {
        account.m_refusals = 0;
        ZQDebug::LogWarning(Format("需要进行本地、远程数据选择，[本地,{0}-{1}][远程,{2}-{3}]", local.globalLevel,
                                   local.starNum, remote.globalLevel, remote.starNum));
        ZQRemoteStorage::OpenChoice();
        co_return Conflict{local, remote};
    }
    ZQDebug::LogWarning("远程存档为空(或者不满足同步要求)，自动使用本地存档数据！");
    const WaitOverlay wait{AccountTimeout};
    const bool isKept = co_await storage.OnUseLocal() == ZQRemoteStorage::Outcome::Done;
    account.m_refusals = isKept ? 0 : account.m_refusals + 1;
    account.m_refusedFor = cloudSave();
    if (!isKept) account.m_awaitsLogin = true; // it compares again: until then every upload is refused, too
    co_return std::nullopt;
}
