#include "account/login/AccountFlows.h"

#include "account/login/UIPopup_AccountSync.h"
#include "account/login/UIPopup_Connect.h"
#include "config/ZQGameConfigManager.h"
#include "engine/system/Device.h"
#include "engine/system/Settings.h"
#include "level/engine/run/LevelHooks.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "map/root/SceneSwitcher.h"
#include "platform/BootHooks.h"
#include "platform/DeliveryHold.h"
#include "popups/schedule/ScheduleHooks.h"
#include "popups/schedule/ScreenTurn.h"
#include "ui/loading/SceneLoading.h"
#include "ui/tips/AnswerInTime.h"
#include "ui/tips/FloatTips.h"
#include "ui/tips/MessageTips.h"
#include "ui/tips/OperationLoading.h"
#include "ui/tips/WaitOverlay.h"

namespace
{
constexpr int NoticeTitle = 9100053, NoticeButton = 9100004;

// An event's page would outlive the save that it shows, a lesson would lead away from the choice, and an overlay would cover it.
bool CanReplaceSaveNow()
{
    const bool isInTransition = !ZQInputController::EscapeEventEnable();
    return !SMain::IsHidden() && !isInTransition && !ZQ_FightManager::Instance().FightMono() &&
           !ScheduleHooks::isScreenTaken() && !LevelHooks::isLessonShown() && !OperationLoading::IsShown();
}

// Compares the saves, and lets the player choose if the cloud's is ahead. True when they have chosen. What the store or a code
// brings meanwhile goes into the save that is kept.
Task<bool> SyncSaves(std::string logPrefix, bool (*isTime)())
{
    while (!isTime()) co_await NextFrame();
    const DeliveryHold hold;
    const std::optional<ZQAccount::Conflict> conflict = co_await ZQAccount::CheckStorageSync();
    ZQDebug::Log(logPrefix + (conflict ? "需要手动选择存档" : "本地数据优先直接覆盖"));
    if (!conflict) co_return false;

    co_await ZQUIDialogManager::ShowUntilClosed<UIPopup_AccountSync>(*conflict);
    if (ZQRemoteStorage::IsChoiceOpen()) co_return false; // the next launch asks again
    ZQDebug::Log(logPrefix + "存档同步完成");
    co_return true;
}

Task<> SyncAfterBinding(Action<> synced)
{
    ZQDebug::Log("远程存储SDK同步数据，本地与服务器有差异！");
    if (co_await SyncSaves("", CanReplaceSaveNow)) synced();
}

// For what the player hasn't asked for.
bool IsIdleOnMap() { return CanReplaceSaveNow() && ScreenTurn::IsScreenFree(); }

Task<> SyncAfterLogin(Action<> compared)
{
    ZQDebug::LogWarning("[初始化]远程存储SDK同步数据，本地与服务器有差异！");
    const bool hasChosen = co_await SyncSaves("[初始化]", IsIdleOnMap); // the login may have answered late
    compared();
    if (hasChosen && SMain::Find()) SceneSwitcher::ReloadMainScene();
}

// Without a login the cloud save stands still, so one that failed is tried again. Within the minute a binding gets all its answers,
// which another login would take from it.
Task<> StayLoggedIn(Action<> compared)
{
    constexpr int SecondsBetween = 60;
    for (int waited = 0;; co_await Seconds(1))
    {
        waited = ZQAccount::Instance().NeedsLogin() ? waited + 1 : 0;
        if (waited <= SecondsBetween || !SMain::Find() || !IsIdleOnMap()) continue;
        waited = 0;
        ZQAccount::Instance().LogIn([compared] { SyncAfterLogin(compared); });
    }
}

Task<> TellOfFailure(AccountType kind)
{
    constexpr int FacebookFailedText = 9200031, FailedText = 9200030, DiskFullText = 9417700;
    int message = kind == AccountType::Facebook ? FacebookFailedText : FailedText;
    if (!Settings::Save()) message = DiskFullText;    // so the account couldn't be saved, either
    if (SMain::IsHidden() || SceneLoading::IsShown()) // it comes late, and the player cooks again
        while (!IsIdleOnMap()) co_await NextFrame();
    MessageTips::ShowMessage({.title = NoticeTitle, .message = message, .confirm = NoticeButton, .needClose = true});
}

ZQBaseSDKManager::Result Logged(std::string what, ZQBaseSDKManager::Result answered)
{
    return [=](bool success, const std::string& userId) {
        ZQDebug::Log(Format("{0}：{1}, (hidden)", what, success ? "True" : "False"));
        answered(success, userId);
    };
}
} // namespace

PLUG_IN(Account)
{
    BootHooks::autoLogin.Add("Account", [](Action<> compared) {
        StayLoggedIn(compared);
        return ZQAccount::Instance().AutoLogin([compared] { SyncAfterLogin(compared); });
    });
    BootHooks::connect.Add("Account", [](Action<> connected) {
        AccountFlows::Connect({connected, [connected] {
                                   connected();
                                   if (SMain::Find()) SceneSwitcher::ReloadMainScene(); // the service has answered late
                               }});
    });
}

void AccountFlows::Connect(Callbacks callbacks)
{
    if (ZQGameConfigManager::Instance().IsAndroidCN())
        return ZQAndroidCNLoginHelper::OnChannelLogin(std::move(callbacks));
    ZQUIDialogManager::ShowDialog<UIPopup_Connect>(std::move(callbacks));
}

// The overlay ends without an answer, too. One that comes later still counts: the player may be typing on the account's page.
Task<> AccountFlows::Bind(AccountType kind, Callbacks callbacks)
{
    const Completion<bool> isAnswered, isOver;
    const auto onLogin = [isAnswered, isOver, kind](bool success, const std::string&) {
        if (success || isAnswered.IsSet()) return;
        isAnswered.Set(true);
        isOver.Set(true);
        TellOfFailure(kind);
    };
    const auto onBound = [onLogin, isAnswered, callbacks](bool success, const std::string& userId) {
        if (!success) return onLogin(success, userId);
        isAnswered.Set(true);
        callbacks.connected();
    };
    const auto onStorage = [isOver](bool success) {
        ZQDebug::Log(std::string("远程存储SDK初始化完成，状态：") + (success ? "True" : "False"));
        isOver.Set(true);
    };
    const auto onConflict = [isOver, callbacks] {
        isOver.Set(true);
        SyncAfterBinding(callbacks.synced);
    };
    const ZQAccount::Binding binding{Logged(kind == AccountType::Android_CN ? "渠道账号绑定" : "Facebook绑定", onLogin),
                                     Logged("远程存储SDK登录回调", onLogin), Logged("远程存储SDK绑定渠道账号", onBound),
                                     onStorage, onConflict};

    const WaitOverlay wait{AccountTimeout};
    switch (kind)
    {
    case AccountType::Facebook: ZQAccount::Instance().LoginFacebook(binding); break;
    case AccountType::Apple: ZQAccount::Instance().LoginApple(binding); break;
    case AccountType::Android_CN: ZQAccount::Instance().LoginChannel(binding); break;
    }
    co_await AnswerInTime(isOver, false, AccountTimeout);
}

void ZQAndroidCNLoginHelper::OnChannelLogin(AccountFlows::Callbacks callbacks)
{
    constexpr int NoNetworkText = 9120015, SignedInText = 9200088;
    if (!Device::IsNetworkReachable())
        return CharacterMessageTips::ShowMessage(
            {.title = NoticeTitle, .message = NoNetworkText, .confirm = NoticeButton});
    callbacks.connected = [connected = callbacks.connected] {
        FloatTips::ShowTips(SignedInText);
        connected();
    };
    AccountFlows::Bind(AccountType::Android_CN, std::move(callbacks));
}
