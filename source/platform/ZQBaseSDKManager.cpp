#include "platform/ZQBaseSDKManager.h"

#include "config/ZQGameConfigManager.h"
#include "engine/system/Settings.h"
#include "framework/core/ZQDebug.h"
#include "framework/events/ZQEventDispatcher.h"
#include "platform/NativeMessage.h"
#include "platform/SDKMessageHandler.h"
#include "ui/binding/ZQUIButton.h"

namespace
{
ZQGameConfigManager& Build() { return ZQGameConfigManager::Instance(); }
} // namespace

template <auto Waiting, auto... Success>
void ZQBaseSDKManager::Answer()
{
    const auto waiting = std::exchange(this->*Waiting, {});
    if constexpr (requires { waiting(Success...); })
        waiting(Success...);
    else
        waiting(Success..., "");
}

template <auto Waiting, auto... Success>
void ZQBaseSDKManager::AnswerWithMsg(const std::string& text)
{
    if (const auto msg = NativeMessage::ReadMsg(text)) std::exchange(this->*Waiting, {})(Success..., *msg);
}

void ZQBaseSDKManager::Describe(Description<ZQBaseSDKManager>& is)
{
    using Bridge = ZQBaseSDKManager;
    is.Called("HandleLoginSuccess", &Bridge::AnswerWithMsg<&Bridge::m_AccountLoginCallback, true>);
    is.Called("HandleLoginFailed", &Bridge::Answer<&Bridge::m_AccountLoginCallback, false>);
    is.Called("HandleFBLoginSuccess", &Bridge::Answer<&Bridge::m_FacebookLoginCallback, true>);
    is.Called("HandleBindingSuccess", &Bridge::AnswerWithMsg<&Bridge::m_AccountBindCallback, true>);
    is.Called("HandleBindingFailed", &Bridge::Answer<&Bridge::m_AccountBindCallback, false>);
    is.Called("HandleLogoutSuccess", &Bridge::Answer<&Bridge::m_FacebookOutCallback, true>);
    is.Called("HandleLogoutFailed", &Bridge::Answer<&Bridge::m_FacebookOutCallback, false>);
    is.Called("HandleStorageSuccess", &Bridge::HandleStorageSuccess);
    is.Called("HandleStorageFailed", &Bridge::Answer<&Bridge::m_StorageInitedCallback, false>);
    is.Called("HandleStorageUpdate", &Bridge::Answer<&Bridge::m_StorageUpdateCallback>);
    is.Called("HandleStorageSaveSuccess", &Bridge::Answer<&Bridge::m_SetStorageCallback, true>);
    is.Called("HandleStorageSaveFailed", &Bridge::Answer<&Bridge::m_SetStorageCallback, false>);
    is.Called("HandleSaveSuccess", &Bridge::Answer<&Bridge::m_CommitDataCallback, true>);
    is.Called("HandleSaveFailed", &Bridge::AnswerWithMsg<&Bridge::m_CommitDataCallback, false>);
    is.Called("HandleDeleteDataResult", &Bridge::HandleDeleteDataResult);
    is.Called("HandleNotificationAuthorizeComplete", &Bridge::HandleNotificationAuthorizeComplete);
    is.Called("HandleChannelUserIdAssigned", &Bridge::HandleChannelUserIdAssigned);
    is.Called("HandleATTRequestComplete", &Bridge::Answer<&Bridge::m_OnRequestATTCallback>);
    is.Called("HandleTimeResult", &Bridge::HandleTimeResult);
}
REGISTER_COMPONENT(ZQBaseSDKManager);

ZQBaseSDKManager& ZQBaseSDKManager::Instance()
{
    if (!s_instance)
    {
        Node& node = Node::New("ZQSDK");
        node.Add<SDKMessageHandler>();
        node.Add<ZQBaseSDKManager>();
    }
    return *s_instance;
}

void ZQBaseSDKManager::Created()
{
    if (s_instance) return GetNode().Destroy();
    s_instance = this;
    GetNode().SurviveSceneChange();
}

void ZQBaseSDKManager::Started()
{
    updateServerTime();
    ZQUIButton::SetGlobalCallBack({this, &ZQBaseSDKManager::OnButtonClick});
}

// ---- the account, and the slots in which saves travel

void ZQBaseSDKManager::Login(Result complete)
{
    m_AccountLoginCallback = std::move(complete);
    SDK().login();
}

void ZQBaseSDKManager::InitAccountStorage(Result loginComplete, Action<> storageUpdate, Action<bool> storageComplete)
{
    m_StorageUpdateCallback = std::move(storageUpdate);
    m_StorageInitedCallback = std::move(storageComplete);
    Login(std::move(loginComplete));
}

void ZQBaseSDKManager::KeepBinding(Binding callbacks)
{
    m_FacebookLoginCallback = std::move(callbacks.socialLoginComplete);
    m_AccountLoginCallback = std::move(callbacks.accountLoginComplete);
    m_AccountBindCallback = std::move(callbacks.bindComplete);
    m_StorageInitedCallback = std::move(callbacks.storageComplete);
    m_StorageUpdateCallback = std::move(callbacks.storageUpdate);
}

void ZQBaseSDKManager::BindFacebookAccount(Binding callbacks)
{
    KeepBinding(std::move(callbacks));
    SDK().bindFacebookAccount();
}

void ZQBaseSDKManager::bindChannelAccount(Binding callbacks)
{
    KeepBinding(std::move(callbacks));
    SDK().bindChannelAccount();
}

void ZQBaseSDKManager::LogoutFacebook(Action<bool> callback)
{
    m_FacebookOutCallback = std::move(callback);
    SDK().logoutNetWork();
}

void ZQBaseSDKManager::deleteAllData(Action<bool> deleteDataCallback)
{
    m_DeleteDataCallback = std::move(deleteDataCallback);
    SDK().deleteAllData();
}

void ZQBaseSDKManager::Commitdata(Result complete)
{
    m_CommitDataCallback = std::move(complete);
    SDK().commitdata();
}

void ZQBaseSDKManager::SetStorage(int status, Result complete)
{
    m_SetStorageCallback = std::move(complete);
    SDK().setStorage(status);
}

// ---- what the makers learn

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
    SDK().adjustTrack(adjustToken, parameterJson);
}

// ---- reminders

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

// ---- the phone, and what lies outside the game

void ZQBaseSDKManager::triggerVibrator(VibratorLevel level)
{
    if (Settings::GetInt(KEY_VIBRATION, 1) == 1) SDK().triggerVibrator(static_cast<int>(level));
}

int ZQBaseSDKManager::getUMPStatus() const
{
    constexpr int Answered = 3, TheGameAsks = 1;
    if (Build().IsAndroidCN() || Build().IsHarmony()) return Answered;
    return Build().IsIOSCN() ? TheGameAsks : SDK().getUMPStatus();
}

bool ZQBaseSDKManager::getSocialPageState() const
{
    const bool asksPhone = Build().IsAndroidCN() || Build().IsIOSCN();
    return !asksPhone || SDK().getSocialPageState();
}

bool ZQBaseSDKManager::ShowRating() const { return !Build().IsAndroidCN() || SDK().showRatting(); }

// ---- answers

void ZQBaseSDKManager::HandleStorageSuccess()
{
    const nlohmann::ordered_json user{{"nerix_bid", GetNerixBid()}, {"archive_id", GetArchiveId()}};
    trackQTRUserSetEvent(user.dump());
    Answer<&ZQBaseSDKManager::m_StorageInitedCallback, true>();
}

// These two go on listening: the player may change his mind, and the phone tells again.
void ZQBaseSDKManager::HandleDeleteDataResult(const std::string& text) { m_DeleteDataCallback(text == "success"); }

void ZQBaseSDKManager::HandleNotificationAuthorizeComplete(const std::string& text)
{
    const auto isAllowed = NativeMessage::ReadMsg(text);
    if (!isAllowed) return;
    if (isAllowed->empty()) return ZQDebug::LogError("严重错误! 返回的json数据有误!");
    m_AuthorizedCallback(*isAllowed == "true");
}

void ZQBaseSDKManager::HandleChannelUserIdAssigned()
{
    ZQEventDispatcher::DoEventAction(GameEvents::ChannelUserIdAssigned);
}
