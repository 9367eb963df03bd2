/*
 * Answers requests to the phone and its server, such as the time, data deletion, gift codes,
 * updates and the album. Several methods share one pattern: Phone::Fails may refuse the service,
 * the work is done, and Phone::Answer sends the outcome as a message. The getters for updates and
 * online parameters return directly instead, and ask for the server's state at each call rather
 * than keep a copy.
 */
#include "services/PelmarSDK.h"

#include "engine/assets/Assets.h"
#include "engine/system/Device.h"
#include "engine/time/Clock.h"
#include "services/InAppBillingManager.h"
#include "services/Phone.h"

#include <filesystem>

using Phone::Service;

namespace libmediation
{
NLOHMANN_DEFINE_TYPE_NON_INTRUSIVE_WITH_DEFAULT(PelmarSDK::Server, newVersion, updateDescription, forceUpdate,
                                                onlineParams)

namespace
{
PelmarSDK::Server LoadServer() { return Phone::LoadState<PelmarSDK::Server>("server"); }
} // namespace

void PelmarSDK::getServerTime()
{
    // m_serverAhead counts in seconds and is rounded to TimeSpan's own unit, as a floating-point
    // duration doesn't convert to a whole one by itself.
    const DateTime time =
        Clock::LocalTime() + std::chrono::round<TimeSpan>(std::chrono::duration<double>(m_serverAhead));
    const bool isKnown = !Phone::Fails(Service::Time);
    Phone::Answer(Service::Time,
                  {{"HandleTimeResult", isKnown ? Phone::Msg(time.ToText("yyyy-MM-dd HH:mm:ss")) : "0"}});
}

void PelmarSDK::deleteAllData()
{
    // A refused request erases nothing, as Fails is asked first. The two logs go only once the
    // account and its saves are gone. The list of purchases isn't touched here.
    const bool isErased = !Phone::Fails(Service::Erase) && Accounts::Erase();
    if (isErased)
    {
        ForgetEvents();
        InAppBillingManager::Instance().forgetProductInfo();
    }
    Phone::Answer(Service::Erase, {{"HandleDeleteDataResult", isErased ? "success" : "failed"}});
}

// Only looks the code up. finishCDKey marks it as used once the game has saved the gift, so until
// then the same code can be verified again.
void PelmarSDK::verifyCDKey(const std::string& code)
{
    constexpr const char *Unknown = "6002", *Used = "6003", *Unavailable = "9001";
    // Maps each code to its list of items.
    const auto codes = nlohmann::json::parse(Assets::LoadText("Assets/GameCfg/Resources/codes.json").value_or("{}"));
    nlohmann::json data{{"cdkey", code}};
    const char* error = nullptr;
    // A later check overrides an earlier one: a used code gives 6003 even when the list no longer
    // has it, and a failing service gives 9001 in any case.
    if (!codes.contains(code)) error = Unknown;
    if (HasUsedCode(code)) error = Used;
    if (Phone::Fails(Service::Code)) error = Unavailable;
    if (error)
        data["errorCode"] = error;
    else
        data["type"]["data"] = codes[code];
    Phone::Answer(Service::Code,
                  {{error ? "HandleCDKeyFailed" : "HandleCDKEYSuccess", nlohmann::json{{"data", data}}.dump()}});
}

bool PelmarSDK::hasNewVersion() const
{
    const std::string offered = LoadServer().newVersion;
    // Tests for a different version, not a higher one: to an app at 1.2.0, an offered 1.1.0 counts
    // as new.
    return !offered.empty() && offered != getVersionName();
}

bool PelmarSDK::isForceUpdateVersion() const { return hasNewVersion() && LoadServer().forceUpdate; }
std::string PelmarSDK::getUpdateDescription() const { return hasNewVersion() ? LoadServer().updateDescription : ""; }
std::string PelmarSDK::GetOnlineParam(const std::string& key) const { return LoadServer().onlineParams[key]; }

int PelmarSDK::getUMPStatus() const
{
    constexpr int Waiting = 0, AskInGame = 1;
    constexpr double Late = 15;
    switch (Phone::HowAnswers(Service::Consent))
    {
    case Phone::Answers::Fail:
    case Phone::Answers::Silent: return Waiting;
    // A late answer is acted out by the clock: at 14.9 the status is still 0, and from 15 on it is
    // 1.
    case Phone::Answers::Late: return Clock::Now() < Late ? Waiting : AskInGame;
    default: return AskInGame;
    }
}

void PelmarSDK::triggerVibrator(int level) { Log::Debug("Vibration, level " + std::to_string(level)); }
std::string PelmarSDK::getDeviceUniqueNumber() const { return Device::UniqueId(); }
std::string PelmarSDK::getVersionName() const { return Device::AppVersion(); }
std::int64_t PelmarSDK::getSystemRuntimeSecond() const { return static_cast<std::int64_t>(Device::Uptime()); }

void PelmarSDK::saveToAlbum(const std::string& imagePath)
{
    const std::optional<std::string> image = Phone::Fails(Service::Album) ? std::nullopt : Files::Read(imagePath);
    // Drops the folders, so shots/a.png is saved as album/a.png, and images from different folders
    // share a file if their names match.
    const std::string name = std::filesystem::path(imagePath).filename().string();
    const bool isSaved = image && Files::Write(Phone::File("album/" + name), *image);
    Phone::Answer(Service::Album, {{"HandleSaveToAlbumResult", Phone::Msg(isSaved ? "true" : "false")}});
}

void PelmarSDK::showExit()
{
    // When no sheet comes up there is no button to wire. Otherwise exit_sheet has to contain
    // sheet/btn_quit.
    if (const Node* sheet = PhoneSheet::Show("exit_sheet"))
        sheet->Find("sheet/btn_quit")->Add<SystemButton>().onTap = Device::QuitApp;
}

bool PelmarSDK::showWebsite(const std::string& url) { return Device::ShowWebPage(url); }
void PelmarSDK::Show(const std::string& what) { Log::Info("The phone shows " + what); }

void PelmarSDK::ShowSocialPage(const std::string& page)
{
    // The callback holds its own copy of the page, since the reference may be gone by the time it
    // runs.
    PhoneSheet::ShowPage(page,
                         [page] { Phone::Answer(Service::Pages, {{"HandleResumeFromMarket", Phone::Msg(page)}}); });
}
} // namespace libmediation
