/*
 * Turns calls from the game into calls on the native SDK object, and native messages back into
 * callbacks. A request first stores its callback in a member slot and then calls the SDK. The
 * answer comes later as a message whose name Describe has bound to a handler, which reads the
 * text, if there is any, and runs the slot. Login, binding, logout and save answers empty their
 * slot, while those for deletion, notification permission and the album leave it filled. Some
 * queries are answered from the build type alone, without asking the SDK.
 */
#include "platform/ZQBaseSDKManager.h"

#include "config/ZQGameConfigManager.h"
#include "engine/base/Log.h"
#include "engine/system/Settings.h"
#include "framework/core/ZQDebug.h"
#include "framework/events/ZQEventDispatcher.h"
#include "platform/NativeHooks.h"
#include "platform/NativeMessage.h"
#include "platform/SDKMessageHandler.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "presentation/SceneInstance.h"
#include "ui/binding/ZQUIButton.h"

namespace
{
ZQGameConfigManager& Build() { return ZQGameConfigManager::Instance(); }

// Empties the slot before the call, so that the callback can make the next request.
template <class... Params, class... Args>
void RunOnce(Action<Params...>& slot, const Args&... args)
{
    // The slot is already empty while the callback runs. If a login callback calls Login again,
    // the new callback lands in the slot and stays there; clearing the slot after the call would
    // erase it.
    std::exchange(slot, {})(args...);
}

// For answers whose "msg" is "true" or "false".
void RunWithFlag(const Action<bool>& callback, const std::string& text)
{
    // A text without a readable "msg" ends here, and the callback isn't told. An empty "msg" is
    // logged as an error and doesn't run it either. Anything else counts as an answer, but only
    // the exact text "true" gives true: "True" or "1" gives false.
    const auto flag = NativeMessage::ReadMsg(text);
    if (!flag) return;
    if (flag->empty()) return ZQDebug::LogError("严重错误! 返回的json数据有误!");
    callback(*flag == "true");
}
} // namespace

void ZQBaseSDKManager::Describe(Description<ZQBaseSDKManager>& is)
{
    using Bridge = ZQBaseSDKManager;
    // The strings are the names that messages are matched by, so renaming a method must not change
    // its string.
    is.Called("HandleLoginSuccess", &Bridge::HandleLoginSuccess);
    is.Called("HandleLoginFailed", &Bridge::HandleLoginFailed);
    is.Called("HandleFBLoginSuccess", &Bridge::HandleFBLoginSuccess);
    is.Called("HandleBindingSuccess", &Bridge::HandleBindingSuccess);
    is.Called("HandleBindingFailed", &Bridge::HandleBindingFailed);
    is.Called("HandleLogoutSuccess", &Bridge::HandleLogoutSuccess);
    is.Called("HandleLogoutFailed", &Bridge::HandleLogoutFailed);
    is.Called("HandleStorageSuccess", &Bridge::HandleStorageSuccess);
    is.Called("HandleStorageFailed", &Bridge::HandleStorageFailed);
    is.Called("HandleStorageUpdate", &Bridge::HandleStorageUpdate);
    is.Called("HandleStorageSaveSuccess", &Bridge::HandleStorageSaveSuccess);
    is.Called("HandleStorageSaveFailed", &Bridge::HandleStorageSaveFailed);
    is.Called("HandleSaveSuccess", &Bridge::HandleSaveSuccess);
    is.Called("HandleSaveFailed", &Bridge::HandleSaveFailed);
    is.Called("HandleDeleteDataResult", &Bridge::HandleDeleteDataResult);
    is.Called("HandleNotificationAuthorizeComplete", &Bridge::HandleNotificationAuthorizeComplete);
    is.Called("HandleNotificationTriggered", &Bridge::HandleNotificationTriggered);
    is.Called("HandleSaveToAlbumResult", &Bridge::HandleSaveToAlbumResult);
    is.Called("HandleChannelUserIdAssigned", &Bridge::HandleChannelUserIdAssigned);
    is.Called("HandleATTRequestComplete", &Bridge::HandleATTRequestComplete);
    is.Called("HandleTimeResult", &Bridge::HandleTimeResult);
}
REGISTER_COMPONENT(ZQBaseSDKManager);

bool ZQBaseSDKManager::Exists() { return SceneInstance<ZQBaseSDKManager>() != nullptr; }

ZQBaseSDKManager& ZQBaseSDKManager::Instance()
{
    // Both components share one node, since messages reach the node that SDKMessageHandler
    // registers. The return below needs Created to have filled the scene slot by the time Add
    // returns.
    if (!Exists())
    {
        Node& node = Node::New("ZQSDK");
        node.Add<SDKMessageHandler>();
        node.Add<ZQBaseSDKManager>();
    }
    return *SceneInstance<ZQBaseSDKManager>();
}

void ZQBaseSDKManager::Created()
{
    // A second instance, for example from loading the start scene again, removes its whole node
    // before it touches the slot. The first one stays registered and keeps its pending callbacks.
    if (Exists()) return GetNode().Destroy();
    SceneInstance<ZQBaseSDKManager>() = this;
    GetNode().SurviveSceneChange();
}

void ZQBaseSDKManager::Started()
{
    // The first request for server time goes out here. From then on each button press that reaches
    // the global callback vibrates at the strength in _VibratorLevel.
    updateServerTime();
    ZQUIButton::SetGlobalCallBack({this, &ZQBaseSDKManager::OnButtonClick});
}

// ---- account and cloud save

void ZQBaseSDKManager::Login(Result complete)
{
    // Stored before the call, so that the answer can't meet the callback of an earlier login. The
    // other requests keep the same order.
    m_AccountLoginCallback = std::move(complete);
    SDK().login();
}

void ZQBaseSDKManager::InitAccountStorage(Result loginComplete, Action<> storageUpdate, Action<bool> storageComplete)
{
    // The storage slots are filled before the login starts, because their answers are separate
    // messages. A login answer runs only the login callback and leaves these two waiting.
    m_StorageUpdateCallback = std::move(storageUpdate);
    m_StorageInitedCallback = std::move(storageComplete);
    Login(std::move(loginComplete));
}

void ZQBaseSDKManager::StoreCallbacks(Binding callbacks)
{
    // All five slots are overwritten, also by fields that the caller left empty. A callback still
    // pending from Login or InitAccountStorage is therefore dropped when a binding starts.
    m_FacebookLoginCallback = std::move(callbacks.socialLoginComplete);
    m_AccountLoginCallback = std::move(callbacks.accountLoginComplete);
    m_AccountBindCallback = std::move(callbacks.bindComplete);
    m_StorageInitedCallback = std::move(callbacks.storageComplete);
    m_StorageUpdateCallback = std::move(callbacks.storageUpdate);
}

void ZQBaseSDKManager::BindFacebookAccount(Binding callbacks)
{
    StoreCallbacks(std::move(callbacks));
    SDK().bindFacebookAccount();
}

void ZQBaseSDKManager::bindChannelAccount(Binding callbacks)
{
    StoreCallbacks(std::move(callbacks));
    SDK().bindChannelAccount();
}

void ZQBaseSDKManager::LogoutFacebook(Action<bool> callback)
{
    m_FacebookOutCallback = std::move(callback);
    SDK().logoutNetWork();
}

void ZQBaseSDKManager::deleteAllData(Action<bool> deleteDataCallback)
{
    // HandleDeleteDataResult doesn't empty this slot, so whatever the callback captures must stay
    // valid until another request replaces it.
    m_DeleteDataCallback = std::move(deleteDataCallback);
    SDK().deleteAllData();
}

void ZQBaseSDKManager::Commitdata(Result complete)
{
    // Answered by HandleSaveSuccess or HandleSaveFailed. The similarly named
    // HandleStorageSaveSuccess and HandleStorageSaveFailed belong to SetStorage.
    m_CommitDataCallback = std::move(complete);
    SDK().commitdata();
}

void ZQBaseSDKManager::SetStorage(Storage keep, Result complete)
{
    m_SetStorageCallback = std::move(complete);
    // The SDK receives the bare number, 0 for the local save and 1 for the remote one, so the
    // values of the enum must not be reordered.
    SDK().setStorage(static_cast<int>(keep));
}

// ---- analytics

void ZQBaseSDKManager::trackQTREvent(const std::string& eventID, const std::string& paramsJson)
{
    SDK().trackQTREvent(eventID, paramsJson);
}

void ZQBaseSDKManager::trackQTRUserSetOnceEvent(const std::string& paramsJson)
{
    SDK().trackQTRUserSetOnceEvent(paramsJson);
}

void ZQBaseSDKManager::adjustTrack(const std::string& adjustToken, const std::string& parameterJson)
{
    // Without parameters the overload that takes only the token is called, rather than passing an
    // empty text as JSON.
    if (parameterJson.empty()) return SDK().adjustTrack(adjustToken);
    SDK().adjustTrack(adjustToken, parameterJson);
}

// ---- local notifications

void ZQBaseSDKManager::RequestNotificationAuthorization(Action<bool> complete)
{
    m_AuthorizedCallback = std::move(complete);
    SDK().requestNotificationAuthorization();
}

void ZQBaseSDKManager::AddNotification(const std::string& identifier, const std::string& title, const std::string& body,
                                       const std::string& groupName, std::int64_t interval, bool repeats)
{
    SDK().addNotification(identifier, title, body, groupName, interval, repeats);
}

std::string ZQBaseSDKManager::GetTimeToLaunchViaNotification(const std::string& groupName) const
{
    return SDK().getTimeToLaunchViaNotification(groupName);
}

// ---- the device

void ZQBaseSDKManager::triggerVibrator(VibratorLevel level)
{
    // A setting that was never stored reads as 1, so vibration is on until it is switched off. The
    // level goes out as its number, from 1 for Light to 3 for Heavy.
    if (Settings::GetInt(KEY_VIBRATION, 1) == 1) SDK().triggerVibrator(static_cast<int>(level));
}

int ZQBaseSDKManager::getUMPStatus() const
{
    // Builds for Chinese Android stores and for iOS in China get a fixed status and never ask the
    // SDK. The store check comes first and wins if both apply.
    constexpr int Settled = 3, AskInGame = 1;
    if (Build().IsChineseAndroidStore()) return Settled;
    return Build().IsIOSCN() ? AskInGame : SDK().getUMPStatus();
}

// ---- requests that only builds for China pass on

bool ZQBaseSDKManager::CheckForUpdate() const { return Build().IsAndroidCN() && SDK().hasNewVersion(); }
// The build check stands first, so that other builds answer false without calling the SDK.
bool ZQBaseSDKManager::CheckForceUpdate() const { return Build().IsAndroidCN() && SDK().isForceUpdateVersion(); }

std::string ZQBaseSDKManager::GetNewVersionDescription() const
{
    return Build().IsAndroidCN() ? SDK().getUpdateDescription() : "";
}

bool ZQBaseSDKManager::getSocialPageState() const
{
    // Builds outside China get true without a call; in the two Chinese builds the SDK decides.
    const bool asksSDK = Build().IsAndroidCN() || Build().IsIOSCN();
    return !asksSDK || SDK().getSocialPageState();
}

// Only the Android build for China asks the SDK; the others report true without a call.
bool ZQBaseSDKManager::ShowRating() const { return !Build().IsAndroidCN() || SDK().showRatting(); }

// ---- debugging

void ZQBaseSDKManager::DebugLog(const std::string& message) const
{
    m_DebugLogCallback(message);
    Log::Warning(message);
}

// ---- answers that empty their slot

void ZQBaseSDKManager::HandleLoginSuccess(const std::string& text)
{
    // The log gets a fixed text in place of the message, which carries the user id.
    DebugLog("HandleLoginSuccess:(user id hidden)");
    // If the message can't be read, the callback isn't run and stays in its slot for a later
    // answer.
    if (const auto userId = NativeMessage::ReadMsg(text)) RunOnce(m_AccountLoginCallback, true, *userId);
}

void ZQBaseSDKManager::HandleLoginFailed()
{
    DebugLog("HandleLoginFailed");
    // A failed login carries no reason: the callback gets false and an empty text.
    RunOnce(m_AccountLoginCallback, false, "");
}

void ZQBaseSDKManager::HandleFBLoginSuccess()
{
    DebugLog("HandleFBLoginSuccess");
    // This slot is filled by StoreCallbacks; loginFacebook by itself stores no callback. The id
    // argument is empty, as the message brings none.
    RunOnce(m_FacebookLoginCallback, true, "");
}

void ZQBaseSDKManager::HandleBindingSuccess(const std::string& text)
{
    DebugLog("HandleBindingSuccess:(user id hidden)");
    if (const auto userId = NativeMessage::ReadMsg(text)) RunOnce(m_AccountBindCallback, true, *userId);
}

void ZQBaseSDKManager::HandleBindingFailed()
{
    DebugLog("HandleBindingFailed");
    RunOnce(m_AccountBindCallback, false, "");
}

void ZQBaseSDKManager::HandleLogoutSuccess()
{
    DebugLog("HandleLogoutSuccess");
    RunOnce(m_FacebookOutCallback, true);
}

void ZQBaseSDKManager::HandleLogoutFailed()
{
    DebugLog("HandleLogoutFailed");
    RunOnce(m_FacebookOutCallback, false);
}

void ZQBaseSDKManager::HandleStorageSuccess()
{
    DebugLog("HandleStorageSuccess");
    // The flag is set and the account id is sent to analytics before the callback runs, so the
    // callback already finds IsStorageInited true.
    m_IsStorageInited = true;
    QTRPro_SGameEvent::SendUserEvent(QTRPro_SGameEvent::QTR_USER_EVENT::USER_SET,
                                     QTRParam().AddParam("nerix_bid", GetNerixBid()));
    RunOnce(m_StorageInitedCallback, true);
}

void ZQBaseSDKManager::HandleStorageFailed()
{
    DebugLog("HandleStorageFailed");
    // A failure also takes back an earlier success, so the flag tells the latest result.
    m_IsStorageInited = false;
    RunOnce(m_StorageInitedCallback, false);
}

void ZQBaseSDKManager::HandleStorageUpdate()
{
    DebugLog("HandleStorageUpdate");
    // Only the update slot is emptied. The callback for storage completion stays pending until a
    // success or failure message arrives, for example after the caller has chosen a save.
    RunOnce(m_StorageUpdateCallback);
}

void ZQBaseSDKManager::HandleStorageSaveSuccess()
{
    DebugLog("HandleStorageSaveSuccess");
    // Answers SetStorage, whichever of the two saves was kept.
    RunOnce(m_SetStorageCallback, true, "");
}

void ZQBaseSDKManager::HandleStorageSaveFailed()
{
    DebugLog("HandleStorageSaveFailed");
    RunOnce(m_SetStorageCallback, false, "");
}

void ZQBaseSDKManager::HandleSaveSuccess()
{
    DebugLog("HandleSaveSuccess");
    RunOnce(m_CommitDataCallback, true, "");
}

void ZQBaseSDKManager::HandleSaveFailed(const std::string& text)
{
    DebugLog("HandleSaveFailed:" + text);
    // The reason goes to the callback as its error text. If it can't be read, the callback stays
    // pending and the failure is seen only in the log.
    if (const auto reason = NativeMessage::ReadMsg(text)) RunOnce(m_CommitDataCallback, false, *reason);
}

// ForgetATTRequest may have emptied the slot before this answer arrives.
void ZQBaseSDKManager::HandleATTRequestComplete() { RunOnce(m_OnRequestATTCallback); }

// ---- answers that keep their callback for later results

void ZQBaseSDKManager::HandleDeleteDataResult(const std::string& text) { m_DeleteDataCallback(text == "success"); }

void ZQBaseSDKManager::HandleNotificationAuthorizeComplete(const std::string& text)
{
    // RunWithFlag takes the slot by const reference and leaves it filled, so a second message runs
    // the same callback again.
    RunWithFlag(m_AuthorizedCallback, text);
}

void ZQBaseSDKManager::HandleSaveToAlbumResult(const std::string& text) { RunWithFlag(m_SaveToAlbumCallback, text); }

// ---- messages without a request

void ZQBaseSDKManager::HandleNotificationTriggered() { NativeHooks::onNotificationTriggered(); }

void ZQBaseSDKManager::HandleChannelUserIdAssigned()
{
    // The event carries no id; it only tells listeners that one was assigned.
    ZQEventDispatcher::DoEventAction(GameEvents::ChannelUserIdAssigned);
}
