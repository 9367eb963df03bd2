#pragma once

#include "engine/base/Action.h"
#include "engine/scene/ComponentClass.h"
#include "engine/time/DateTime.h"
#include "services/PelmarSDK.h"

#include <cstdint>
#include <optional>
#include <string>

enum class VibratorLevel { Light = 1, Medium, Heavy };
enum class AccountType { Facebook = 90000, Apple, Android_CN };

// The bridge to the native SDK object: features call that only through it.
//
// Every call returns at once; an asynchronous answer arrives later as a native message. Each kind of request has one slot
// for a pending callback: a new request replaces it, and the replaced callback never runs.
class ZQBaseSDKManager final : public Component
{
public:
    using Result = Action<bool, const std::string&>; // success, and a user id or an error text
    static void Describe(Description<ZQBaseSDKManager>& is);
    // Placed in the start scene, and kept across scene changes. It is created on demand if it is needed before that.
    static ZQBaseSDKManager& Instance();
    static bool Exists();

    // ---- network time (NetworkTime.cpp)

    // The server's time while it is enabled and valid, whatever is done to the device's clock; else the device's time, if that isn't
    // behind the server's last answer.
    static DateTime NetworkTime();
    // By its last answer in this run, also while a new one is awaited. None before the first, and while network time is disabled.
    static std::optional<DateTime> LastKnownServerTime();
    static DateTime LocalTime() { return NetworkTime(); }
    static DateTime GetCurrentTime() { return NetworkTime(); }
    static bool NetworkTimeValid(); // also true while network time is disabled
    static bool EnableNetWorkTime();
    static void SetEnableNetWorkTime(bool enable);
    Action<> OnNetworkTimeValid; // called once, by the next valid answer
    void updateServerTime() { SDK().getServerTime(); }

    // ---- account and cloud save

    void Login(Result complete);
    void InitAccountStorage(Result loginComplete, Action<> storageUpdate, Action<bool> storageComplete);
    struct Binding
    {
        Result socialLoginComplete, accountLoginComplete, bindComplete;
        Action<bool> storageComplete;
        Action<> storageUpdate; // the local and the cloud save differ: the caller must choose
    };
    void BindFacebookAccount(Binding callbacks);
    void BindAppleAccount(Binding callbacks) { BindFacebookAccount(std::move(callbacks)); }
    void bindChannelAccount(Binding callbacks);
    void loginFacebook() { SDK().loginFacebook(); }
    void LogoutFacebook(Action<bool> callback);
    void deleteAllData(Action<bool> deleteDataCallback);
    bool IsSocialAccount() const { return SDK().isSocialAccount(); }
    AccountType GetAccountType() const { return AccountType::Facebook; }
    std::string GetNerixBid() const { return SDK().getNerixBid(); } // the account user id
    std::string GetArchiveId() const { return SDK().getArchiveId(); }
    std::string GetChannelUserId() const { return ""; }

    void SetData(const std::string& key, const std::string& data) { SDK().setData(key, data); }
    std::string GetData(const std::string& key) const { return SDK().getData(key); }
    std::string GetRemoteData(const std::string& key) const { return SDK().getRemoteData(key); }
    void Commitdata(Result complete);
    enum class Storage { Local = 0, Remote = 1 };
    void SetStorage(Storage keep, Result complete); // settles a conflict between the two saves

    // ---- analytics

    void trackQTREvent(const std::string& eventID, const std::string& paramsJson);
    void trackQTRUserAddEvent(const std::string& paramsJson) { SDK().trackQTRUserAddEvent(paramsJson); }
    void trackQTRUserSetEvent(const std::string& paramsJson) { SDK().trackQTRUserSetEvent(paramsJson); }
    void trackQTRUserSetOnceEvent(const std::string& paramsJson);
    void adjustTrack(const std::string& adjustToken, const std::string& parameterJson);
    void trackFirebaseEvent(const std::string& eventID) { SDK().trackFirebaseEvent(eventID); }
    void sendEvent(const std::string& eventId) { SDK().sendEvent(eventId); }

    // ---- local notifications

    void RequestNotificationAuthorization(Action<bool> complete);
    void AddNotification(const std::string& identifier, const std::string& title, const std::string& body,
                         const std::string& groupName, std::int64_t interval, bool repeats);
    void RemoveAllPendingNotifications() { SDK().removeAllPendingNotifications(); }
    std::string GetNotificationSetupTime() const { return SDK().getNotificationSetupTime(); }
    std::string GetTimeToLaunchViaNotification(const std::string& groupName) const;

    // ---- the device

    static constexpr const char* KEY_VIBRATION = "vibration_enable"; // stored setting: 1 on, 0 off
    VibratorLevel _VibratorLevel = VibratorLevel::Light;             // of button presses
    void triggerVibrator(VibratorLevel level);
    bool isVibrationSupported() const { return SDK().isVibrationSupported(); }
    int getUMPStatus() const; // the consent status; 0 while it is unknown
    std::string GetDeviceUniqueNumber() const { return SDK().getDeviceUniqueNumber(); }
    std::string getChannelName() const { return SDK().getChannelName(); }
    std::string GetVersionName() const { return SDK().getVersionName(); }
    std::int64_t GetSystemRuntimeSecond() const { return SDK().getSystemRuntimeSecond(); }

    // ---- the game's servers

    void verifyCDKey(const std::string& code) { SDK().verifyCDKey(code); } // answered through NativeHooks
    void FinishCDKey(const std::string& code) { SDK().finishCDKey(code); } // its gift is saved
    std::string GetOnlineParam(const std::string& key) const { return SDK().GetOnlineParam(key); }

    // ---- pages and native dialogs

    void ExitApp() { SDK().showExit(); }
    bool showWebsite(const std::string& url) { return SDK().showWebsite(url); }
    void gotoUpdate() { SDK().gotoUpdate(); }
    void gotoMarket() { SDK().intentToMarket(); }
    void IntentToFacebookMainPage() { SDK().intentToFacebookMainPage(); }
    void followWeibo() { SDK().followWeibo(); }
    void joinQQGroup() { SDK().joinQQGroup(); }
    bool getSocialPageState() const;
    bool ShowRating() const;

    // ---- debugging

    void DebugLog(const std::string& message) const; // to that callback, and to the log as a warning

    // ---- services of other platforms: shared code calls them, and this build has fixed answers

    bool IsIDFAAuthorized() const { return false; } // permission to track the player across apps
    void ForgetATTRequest() { m_OnRequestATTCallback = nullptr; }
    std::string getAppIconName() const { return ""; }
    void setAppIconName(const std::string& /*name*/) {}
    void trackGravityEngineEvent(const std::string& /*eventID*/) {}
    void SendUserLoginEvent(const std::string& /*userId*/, const std::string& /*platform*/) {}

    void Created() override;
    void Started() override;
    void Update() override;
    void AppPaused(bool paused) override;

    // asleep
    bool IsStorageInited() const { return m_IsStorageInited; }
    void OpenCloudArchive() { SDK().openCloudArchive(); }
    void SyncCompareStorage(Action<bool> complete); // the SDK has no answer for it, so `complete` never runs
    void SetStorageLocal(Result complete) { SetStorage(Storage::Local, std::move(complete)); }
    void SetStorageRemote(Result complete) { SetStorage(Storage::Remote, std::move(complete)); }
    void RemovePendingNotificationWithIdentifier(const std::string& identifier);
    bool CheckForceUpdate() const;
    std::string GetNewVersionDescription() const;
    void PreInAppRatting() { SDK().preInAppRatting(); }
    void SendEmail() { SDK().sendEmail(); }
    void SetLogDebugCallback(Action<const std::string&> callback) { m_DebugLogCallback = std::move(callback); }
    bool NeedRequestIDFA() const { return false; }
    void RequestATT(Action<> callback) { m_OnRequestATTCallback = std::move(callback); }
    void OpenIOSAppSettingPage() {}
    bool availableNativeRatting() const { return false; }
    void initGravityEngine() {}
    void saveToAlbum(const std::string& imagePath, Action<bool> complete);
    void showMaxDebuger(); // the ad network's debug page
    // Only builds for Android in China get their updates from the SDK.
    bool CheckForUpdate() const;

private:
    static libmediation::PelmarSDK& SDK() { return libmediation::PelmarSDK::Instance(); }
    void StoreCallbacks(Binding callbacks);
    void OnButtonClick() { triggerVibrator(_VibratorLevel); }

    void HandleLoginSuccess(const std::string& text);
    void HandleLoginFailed();
    void HandleFBLoginSuccess();
    void HandleBindingSuccess(const std::string& text);
    void HandleBindingFailed();
    void HandleLogoutSuccess();
    void HandleLogoutFailed();
    void HandleStorageSuccess();
    void HandleStorageFailed();
    void HandleStorageUpdate();
    void HandleStorageSaveSuccess();
    void HandleStorageSaveFailed();
    void HandleSaveSuccess();
    void HandleSaveFailed(const std::string& text);
    void HandleDeleteDataResult(const std::string& text);
    void HandleNotificationAuthorizeComplete(const std::string& text);
    void HandleNotificationTriggered();
    void HandleSaveToAlbumResult(const std::string& text);
    void HandleChannelUserIdAssigned();
    void HandleATTRequestComplete();
    void HandleTimeResult(const std::string& timeData);

    Result m_AccountLoginCallback, m_FacebookLoginCallback, m_AccountBindCallback;
    Result m_SetStorageCallback, m_CommitDataCallback;
    Action<bool> m_FacebookOutCallback, m_StorageInitedCallback, m_DeleteDataCallback, m_AuthorizedCallback;
    Action<> m_StorageUpdateCallback, m_OnRequestATTCallback;
    Action<bool> m_SyncCompareStorageCallback, m_SaveToAlbumCallback;
    Action<const std::string&> m_DebugLogCallback;
    bool m_IsStorageInited = false;

    double m_lastDirtyTime = 0; // seconds without a valid time since the last request
    double m_LastPauseTime = 0;
    bool m_hasResumed = false; // since the last frame
};
