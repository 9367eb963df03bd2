#pragma once

#include "asleep/age/AgeServiceReply.h"
#include "asleep/age/ZQAgeSDKData.h"
#include "asleep/age/ZQIDCard.h"
#include "asleep/age/ZQNetTime.h"
#include "engine/scene/Component.h"

#include <functional>
#include <memory>

// What the age rules tell the game to do.
enum class EventMessage {
    StartGame = 1, // or go on
    ShowAuthentication = 2,
    FiveMinutesLeft = 4, // never sent
    MinorOutsidePlayTime = 5,
    AuthenticationFailed = 6,
    AuthenticationSucceeded = 7,
    NetworkError = 8,
    TimeSyncing = 9,
    TimeSyncFailed = 10
};

struct ZQAgeSDKParam
{
    std::string AppId;          // registered with the verification service
    bool EnableRealName = true; // the age comes from the verified identity, else from SetUserAge
    bool UseLocalTime = false;  // the device's clock
};

// The rules of the Chinese market for minors: they play only from 20:00 to 21:00 on Fridays, Saturdays and Sundays, and
// may pay only so much at a time and in a month. Amounts are in fen.
//
// The released game doesn't call Init. Then the rules only add up what was paid, from a run's first purchase on.
class ZQAgeSDK final : public Component
{
public:
    static constexpr const char* DATA_KEY = "zqagesdk_ud.json";
    static inline bool DebugMode = false;                                 // no checks
    static inline bool DebugMessage = true;                               // logs what the first check has found
    static inline std::string ApiHost = "https://api.velkomarun.example"; // of the time and the verification service

    static ZQAgeSDK& Instance(); // created on first use
    static void EraseData();     // without creating it

    using OnReceivedMessage = std::function<void(EventMessage)>;
    ZQAgeSDK& Init(OnReceivedMessage onReceivedMessage, ZQAgeSDKParam param = {});
    OnReceivedMessage OnReceivedMessageDelegate;
    bool CanInterruptGame = true;
    void SetUserAge(int age) { m_UserAge = age; }

    // ---- who plays

    enum class UserState { Unverified, Minor, Adult };
    UserState GetUserStateInt() const;
    AgeState GetUserState() const;
    bool IsValidate();
    using Validated = std::function<void(EventMessage, int code)>;
    Task<> SubmitUserID(std::string name, std::string id, Validated validteCallback);
    static bool IsValid(const ZQNppaVerifyResponse& reply) { return reply.rd && reply.rd->st == AcceptedForGood; }

    // ---- when. The server's time as soon as it is known; before, the device's

    DateTime Now() const;
    bool CheckPlayedTime() const;
    static constexpr std::int64_t NoLimit = -1;
    std::int64_t GetPlayLastSeconds() const { return GetPlayLastSeconds(Now()); }
    std::int64_t GetPlayLastSeconds(DateTime now) const;
    DateTime GetNextLoginDateTime() const { return GetNextLoginDateTime(Now()); }
    DateTime GetNextLoginDateTime(DateTime now) const; // for the unverified, the last date that there is

    static std::int64_t GetPlayedLastSeconds18(DateTime now);
    static DateTime GetNextPlayTime18(DateTime now);
    static bool IsHoliday18(DateTime now) { return now.DayOfWeek() >= 5; }
    static bool BetweenPM20To21(DateTime now);
    // Older rules, for which nobody asks any more.
    static bool IsHoliday(DateTime now) { return now.DayOfWeek() >= 6; }
    static bool BetweenPM22ToAm8(DateTime now);
    static bool IsPlayedYesterday(DateTime time, DateTime now) { return time <= now.Date(); }

    // ---- for how much

    bool CanPay() const;
    int PayOnceAmount() const;
    bool CanPayAmount(int amount);
    int GetNextCanPayAmount();
    int GetCurrentMonthPayAmount();
    int GetCurrentMonthLeftOverPayAmount();
    void Pay(int amount);

    // ---- the record

    void ClearData();
    void SaveUserData();
    void LoadUserData();

    void Created() override { InitUserData(); }
    void Update() override;

private:
    // What the verification service answers, besides codes of its own.
    enum Code { Accepted = 1, AcceptedForGood = 3, Unreadable = -1, NoTime = -2, NoResult = -3, NoAnswer = -4 };
    static bool IsAccepted(int code) { return code == Accepted || code == AcceptedForGood; }
    static bool IsUnanswered(int code) { return code == Unreadable || code == NoResult || code == NoAnswer; }

    void InitUserData();
    Task<> CheckFirst();
    Task<> CheckSavedIdentity();
    Task<> CheckAgain();
    Task<> OnTimeSyncFailed();
    Task<bool> KnowsTime();
    Task<int> CheckUserValid(std::string uid, std::string uname);
    Task<int> OnCheckUserValid(std::string uid, std::string uname);

    void Send(EventMessage message) const;
    void SendFirst(EventMessage message) const;
    void SendWhetherTimeAllows() const
    {
        SendFirst(CheckPlayedTime() ? EventMessage::StartGame : EventMessage::MinorOutsidePlayTime);
    }
    void TakeIdentity(const std::string& id);
    void ForgetIdentity();
    void RollMonth();
    bool IsBlocked() const;

    ZQAgeSDKParam m_ZQAgeSDKParam;
    std::unique_ptr<ZQNetTime> m_NetTime;
    ZQAgeSDKData m_userdata;
    std::optional<ZQIDCard> m_ZQIDCard;
    int m_UserAge = 0; // 0: not known
    int m_SyncNetTimeErrorCount = 0;
    float m_SaveUserDataTick = 0;
    bool m_NeedDoMessageCallBack = false; // the first check is due
    Task<> m_firstCheck;                  // it takes a while if the time service fails
    static inline Ref<ZQAgeSDK> s_instance;
};
