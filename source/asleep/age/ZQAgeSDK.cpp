/*
 * Keeps the player's identity record and reports through one callback whether the game may go on.
 * Init only stores its arguments and sets m_NeedDoMessageCallBack; Update then starts CheckFirst
 * and, once that is over, CheckAgain at intervals. CheckUserValid puts an identity to the service
 * and returns either its st or a code for a missing answer, which both SubmitUserID and
 * CheckSavedIdentity sort. m_userdata is what gets saved, while m_ZQIDCard and m_UserAge are
 * derived from the identity and have to change along with it.
 */
#include "asleep/age/ZQAgeSDK.h"

#include "engine/base/Folders.h"
#include "engine/base/Log.h"
#include "engine/system/Files.h"
#include "engine/system/Http.h"
#include "engine/time/Clock.h"
#include "player/stores/UserSettings.h"

namespace
{
constexpr int AdultAge = 18;
constexpr int MostTimeRequests = 5;
constexpr int RetryAfter = 2000; // milliseconds
constexpr float SecondsBetweenChecks = 5;
} // namespace

ZQAgeSDK& ZQAgeSDK::Instance()
{
    if (!s_instance)
    {
        Node& node = Node::New("ZQAgeSDK");
        node.SurviveSceneChange();
        s_instance = &node.Add<ZQAgeSDK>();
    }
    return *s_instance;
}

ZQAgeSDK& ZQAgeSDK::Init(OnReceivedMessage onReceivedMessage, ZQAgeSDKParam param)
{
    m_NetTime = std::make_unique<ZQNetTime>(ApiHost + "/timer/now");
    OnReceivedMessageDelegate = std::move(onReceivedMessage);
    m_ZQAgeSDKParam = std::move(param);
    // Nothing is sent from Init itself; the next Update begins the first check.
    m_NeedDoMessageCallBack = true;
    return *this;
}

// ---- the record

void ZQAgeSDK::InitUserData()
{
    m_NetTime = std::make_unique<ZQNetTime>(ApiHost + "/timer/now");
    LoadUserData();
    // The record must be loaded before this, and the age taken here decides the next line: a known
    // adult has no play times, so no time is requested.
    if (!m_userdata.userid.empty()) TakeIdentity(m_userdata.userid);
    if (m_UserAge < AdultAge && !m_ZQAgeSDKParam.UseLocalTime) m_NetTime->SyncNetTime();
}

// A record that can't be had is replaced by an empty one, which leaves the player unverified.
void ZQAgeSDK::LoadUserData() { m_userdata = ZQAgeSDKData::Load(DATA_KEY).value_or(ZQAgeSDKData()); }

void ZQAgeSDK::SaveUserData()
{
    m_userdata.BeforeSave();
    ZQAgeSDKData::Save(DATA_KEY, m_userdata);
}

void ZQAgeSDK::ClearData()
{
    m_userdata = {};
    m_ZQIDCard.emplace();
    m_UserAge = 0;
    SaveUserData();
}

void ZQAgeSDK::EraseData()
{
    if (s_instance) s_instance->ClearData();
    // Comes last because ClearData saves an empty record, which would otherwise bring the file
    // back. It also runs when no instance exists.
    Files::Remove(Folders::Player("/") + DATA_KEY);
}

void ZQAgeSDK::TakeIdentity(const std::string& id)
{
    // Starts from a new card so that nothing of the former identity remains.
    m_ZQIDCard.emplace();
    m_ZQIDCard->SetCardId(id);
    m_UserAge = m_ZQIDCard->GetAge();
}

// What was paid this month still counts.
void ZQAgeSDK::ForgetIdentity()
{
    m_UserAge = 0;
    m_ZQIDCard.emplace();
    m_userdata.ClearUserIdName();
    SaveUserData();
}

// ---- checks

void ZQAgeSDK::Send(EventMessage message) const
{
    if (OnReceivedMessageDelegate) OnReceivedMessageDelegate(message);
}

void ZQAgeSDK::SendFirst(EventMessage message) const
{
    if (DebugMessage && message == EventMessage::StartGame) Log::Warning("开始游戏");
    if (DebugMessage && message == EventMessage::ShowAuthentication) Log::Warning("显示认证窗口");
    Send(message);
}

void ZQAgeSDK::Update()
{
    if (DebugMode) return;
    // The request is cleared before the check starts, since CheckFirst can set it again through
    // OnTimeSyncFailed to get another run.
    if (std::exchange(m_NeedDoMessageCallBack, false))
    {
        m_firstCheck = CheckFirst();
        return;
    }
    // Repeated checks wait for the first one, so the two don't report side by side.
    if (!OnReceivedMessageDelegate || !m_firstCheck.IsOver()) return;
    // Unscaled time keeps the checks going while the game's own time is slowed or stopped.
    m_SaveUserDataTick += Clock::UnscaledDelta();
    if (m_SaveUserDataTick <= SecondsBetweenChecks) return;
    m_SaveUserDataTick = 0;
    if (CanInterruptGame) CheckAgain();
}

Task<> ZQAgeSDK::CheckFirst()
{
    // Only an identity not yet judged, or one with the state Accepted, is put to the service
    // again. Other states go straight to IsValidate.
    const bool isToBeVerified = m_userdata.state == 0 || m_userdata.state == Accepted;
    if (!m_ZQAgeSDKParam.AppId.empty() && !m_userdata.userid.empty() && !m_userdata.username.empty() && isToBeVerified)
        co_return co_await CheckSavedIdentity();
    if (!IsValidate()) co_return SendFirst(EventMessage::ShowAuthentication);
    if (!CanInterruptGame || GetUserStateInt() == UserState::Adult) co_return SendFirst(EventMessage::StartGame);
    // Has to be read before KnowsTime, whose sync can change the answer.
    const bool wasKnown = m_ZQAgeSDKParam.UseLocalTime || !m_NetTime->NeedSynNetTime();
    if (!co_await KnowsTime()) co_return co_await OnTimeSyncFailed();
    // With a time that was known before, a minor outside the play time first hears of it from CheckAgain.
    if (!wasKnown || CheckPlayedTime()) SendWhetherTimeAllows();
}

Task<> ZQAgeSDK::CheckSavedIdentity()
{
    const int code = co_await CheckUserValid(m_userdata.userid, m_userdata.username);
    // Without a time the identity was never sent, so it is kept for the next attempt and not
    // forgotten like a refused one.
    if (code == NoTime) co_return co_await OnTimeSyncFailed();
    if (IsAccepted(code))
    {
        m_userdata.state = code;
        SaveUserData();
        co_return SendWhetherTimeAllows();
    }
    ForgetIdentity();
    if (!IsUnanswered(code)) co_return SendFirst(EventMessage::ShowAuthentication);
    // Without an answer the game still starts where IsValidate holds, as it does when real names
    // are switched off.
    SendFirst(IsValidate() ? EventMessage::StartGame : EventMessage::NetworkError);
}

Task<> ZQAgeSDK::CheckAgain()
{
    const UserState user = GetUserStateInt();
    if (user == UserState::Unverified) co_return Send(EventMessage::ShowAuthentication);
    // Adults leave before the time is asked for, so a failed sync can't trouble them.
    if (user == UserState::Adult) co_return;
    if (!co_await KnowsTime()) co_return co_await OnTimeSyncFailed();
    if (!CheckPlayedTime()) Send(EventMessage::MinorOutsidePlayTime);
}

// Tries again a few times.
Task<> ZQAgeSDK::OnTimeSyncFailed()
{
    // With a count of 4 it waits two seconds and makes it 5; the next failure then gives up with
    // TimeSyncFailed.
    if (m_SyncNetTimeErrorCount >= MostTimeRequests) co_return Send(EventMessage::TimeSyncFailed);
    Send(EventMessage::TimeSyncing);
    co_await Delay(RetryAfter);
    m_SyncNetTimeErrorCount++;
    // Update starts CheckFirst anew, even if it was CheckAgain that failed.
    m_NeedDoMessageCallBack = true;
}

Task<bool> ZQAgeSDK::KnowsTime()
{
    if (m_ZQAgeSDKParam.UseLocalTime) co_return true;
    co_return co_await m_NetTime->SyncNetTime();
}

// ---- verification

Task<> ZQAgeSDK::SubmitUserID(std::string name, std::string id, Validated validteCallback)
{
    // Precedes ForgetIdentity, so a failed sync leaves the former identity alone. Every way out of
    // this method calls validteCallback once, which AuthenticationPopup::Submit waits for.
    if (!co_await KnowsTime()) co_return validteCallback(EventMessage::TimeSyncFailed, 0);
    // The former identity goes before the answer is known, so a refused or unanswered attempt
    // leaves the player unverified.
    ForgetIdentity();
    if (m_ZQAgeSDKParam.AppId.empty()) co_return validteCallback(EventMessage::AuthenticationFailed, 0);

    const int code = co_await CheckUserValid(id, name);
    if (IsAccepted(code))
    {
        // The new identity is taken and saved only now that it is accepted, and card, age and
        // record change together.
        TakeIdentity(id);
        m_userdata.username = name;
        m_userdata.userid = id;
        m_userdata.state = code;
        SaveUserData();
        co_return validteCallback(EventMessage::AuthenticationSucceeded, code);
    }
    ForgetIdentity();
    validteCallback(code == NoTime       ? EventMessage::TimeSyncFailed
                    : IsUnanswered(code) ? EventMessage::NetworkError
                                         : EventMessage::AuthenticationFailed,
                    code);
}

// The strings are copies, so they stay valid across the waits whatever happens to m_userdata
// meanwhile.
Task<int> ZQAgeSDK::CheckUserValid(std::string uid, std::string uname)
{
    if (!co_await KnowsTime()) co_return NoTime;
    co_return co_await OnCheckUserValid(uid, uname);
}

Task<int> ZQAgeSDK::OnCheckUserValid(std::string uid, std::string uname)
{
    Http::Request request{
        .url = ApiHost + "/nppa/verify",
        .headers = {{"request", "application/json"}, {"cache-control", "no-cache"}},
        .form = {{"appid", m_ZQAgeSDKParam.AppId}, {"uid", uid}, {"uname", uname}, {"guid", TheSettings().GetGUID()}}};
    const Http::Answer answer = co_await Http::Fetch(std::move(request));
    // A failed request and an unreadable body get different codes, and neither counts as a refusal
    // by the service.
    if (answer.failure != Http::Failure::None) co_return NoAnswer;

    const std::optional<ZQNppaVerifyResponse> reply = ZQNppaVerifyResponse::Read(answer.body);
    if (!reply) Log::Error("The verification service's answer can't be read");
    // {"rd":{"st":1}} gives 1, a reply without rd gives NoResult. The reply itself must be tested
    // first, as rd can't be read without it.
    co_return !reply ? Unreadable : !reply->rd ? NoResult : reply->rd->st;
}
