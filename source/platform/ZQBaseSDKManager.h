#pragma once

#include "engine/base/Action.h"
#include "engine/scene/ComponentClass.h"
#include "engine/time/DateTime.h"
#include "services/PelmarSDK.h"

#include <cstdint>
#include <string>

// How hard the phone knocks back when a button is pressed.
enum class VibratorLevel { Light = 1, Medium, Heavy };
enum class AccountType { Facebook = 90000, Apple, Android_CN };

// The game's only way to the phone's service object, and the way back.
//
// A call returns at once. What must be answered is answered later, by one of the messages below, and told to who asked last:
// there is room for one who waits for each kind of answer.
class ZQBaseSDKManager final : public Component
{
public:
    using Result = Action<bool, const std::string&>; // and an id, or why not
    static void Describe(Description<ZQBaseSDKManager>& is);
    // Lies in the start scene and stays from then on. Who asks earlier gets one that takes its place.
    static ZQBaseSDKManager& Instance();
    static bool Exists() { return s_instance != nullptr; }

    // ---- the time (NetworkTime.cpp): the server's, once it has told it. From then on it goes by itself, whatever the
    //      player does to the phone's clock.

    static DateTime GetCurrentTime();
    static bool NetworkTimeValid(); // also when it isn't wanted
    static bool EnableNetWorkTime();
    static void SetEnableNetWorkTime(bool enable);
    Action<> OnNetworkTimeValid; // called once, by the next answer
    void updateServerTime() { SDK().getServerTime(); }

    // ---- the account, and the slots in which saves travel

    void Login(Result complete);
    void InitAccountStorage(Result loginComplete, Action<> storageUpdate, Action<bool> storageComplete);
    struct Binding
    {
        Result socialLoginComplete, accountLoginComplete, bindComplete;
        Action<bool> storageComplete;
        Action<> storageUpdate; // phone and cloud differ: somebody must choose
    };
    void BindFacebookAccount(Binding callbacks);
    void BindAppleAccount(Binding callbacks) { BindFacebookAccount(std::move(callbacks)); }
    void bindChannelAccount(Binding callbacks);
    void LogoutFacebook(Action<bool> callback);
    void deleteAllData(Action<bool> deleteDataCallback);
    bool IsSocialAccount() const { return SDK().isSocialAccount(); }
    AccountType GetAccountType() const { return AccountType::Facebook; }
    std::string GetNerixBid() const { return SDK().getNerixBid(); } // the player's id
    std::string GetArchiveId() const { return SDK().getArchiveId(); }
    std::string GetChannelUserId() const { return ""; }

    void SetData(const std::string& key, const std::string& data) { SDK().setData(key, data); }
    std::string GetData(const std::string& key) const { return SDK().getData(key); }
    std::string GetRemoteData(const std::string& key) const { return SDK().getRemoteData(key); }
    void Commitdata(Result complete);
    void SetStorageLocal(Result complete) { SetStorage(0, std::move(complete)); }
    void SetStorageRemote(Result complete) { SetStorage(1, std::move(complete)); }

    // ---- what the makers learn

    void trackQTREvent(const std::string& eventID, const std::string& paramsJson);
    void trackQTRUserAddEvent(const std::string& paramsJson) { SDK().trackQTRUserAddEvent(paramsJson); }
    void trackQTRUserSetEvent(const std::string& paramsJson) { SDK().trackQTRUserSetEvent(paramsJson); }
    void trackQTRUserSetOnceEvent(const std::string& paramsJson);
    void adjustTrack(const std::string& adjustToken, const std::string& parameterJson);
    void trackFirebaseEvent(const std::string& eventID) { SDK().trackFirebaseEvent(eventID); }
    void sendEvent(const std::string& eventId) { SDK().sendEvent(eventId); }

    // ---- reminders

    void RequestNotificationAuthorization(Action<bool> complete);
    void AddNotification(const std::string& identifier, const std::string& title, const std::string& body,
                         const std::string& groupName, std::int64_t interval, bool repeats);
    void RemoveAllPendingNotifications() { SDK().removeAllPendingNotifications(); }
    std::string GetNotificationSetupTime() const { return SDK().getNotificationSetupTime(); }
    std::string GetTimeToLaunchViaNotification(const std::string& groupName) const;

    // ---- the phone

    static constexpr const char* KEY_VIBRATION = "vibration_enable"; // the player's choice: 1, or 0 for none
    void triggerVibrator(VibratorLevel level);
    bool isVibrationSupported() const { return SDK().isVibrationSupported(); }
    int getUMPStatus() const;
    std::string GetDeviceUniqueNumber() const { return SDK().getDeviceUniqueNumber(); }
    std::string getChannelName() const { return SDK().getChannelName(); }
    std::string GetVersionName() const { return SDK().getVersionName(); }
    std::int64_t GetSystemRuntimeSecond() const { return SDK().getSystemRuntimeSecond(); }
    void verifyCDKey(const std::string& code) { SDK().verifyCDKey(code); }

    // ---- what lies outside the game

    void ExitApp() { SDK().showExit(); }
    void showWebsite(const std::string& url) { SDK().showWebsite(url); }
    void gotoUpdate() { SDK().gotoUpdate(); }
    void gotoMarket() { SDK().intentToMarket(); }
    void IntentToFacebookMainPage() { SDK().intentToFacebookMainPage(); }
    void followWeibo() { SDK().followWeibo(); }
    void joinQQGroup() { SDK().joinQQGroup(); }
    bool getSocialPageState() const;
    bool ShowRating() const;

    // ---- what only phones of another maker have

    bool IsIDFAAuthorized() const { return false; } // to follow the player through other apps
    void RequestATT(Action<> callback) { m_OnRequestATTCallback = std::move(callback); }
    std::string getAppIconName() const { return ""; }

    void Created() override;
    void Started() override;
    void Update() override;
    void AppPaused(bool paused) override;

private:
    static libmediation::PelmarSDK& SDK() { return libmediation::PelmarSDK::Instance(); }
    void SetStorage(int status, Result complete);
    void KeepBinding(Binding callbacks);
    void OnButtonClick() { triggerVibrator(VibratorLevel::Light); }

    // Tells who waits. He may ask anew while he is told.
    template <auto Waiting, auto... Success>
    void Answer();
    template <auto Waiting, auto... Success>
    void AnswerWithMsg(const std::string& text);

    void HandleStorageSuccess();
    void HandleDeleteDataResult(const std::string& text);
    void HandleNotificationAuthorizeComplete(const std::string& text);
    void HandleChannelUserIdAssigned();
    void HandleTimeResult(const std::string& timeData);

    static inline Ref<ZQBaseSDKManager> s_instance;

    Result m_AccountLoginCallback, m_FacebookLoginCallback, m_AccountBindCallback;
    Result m_SetStorageCallback, m_CommitDataCallback;
    Action<bool> m_FacebookOutCallback, m_StorageInitedCallback, m_DeleteDataCallback, m_AuthorizedCallback;
    Action<> m_StorageUpdateCallback, m_OnRequestATTCallback;

    double m_lastDirtyTime = 0; // seconds without the server's time since it was last asked
    double m_LastPauseTime = 0;
    bool m_hasReturned = false; // since the last frame
};
