#include "services/PelmarSDK.h"

#include "engine/assets/Assets.h"
#include "engine/system/Device.h"
#include "engine/time/Clock.h"
#include "services/Phone.h"

using Phone::Service;

namespace libmediation
{
void PelmarSDK::getServerTime()
{
    const DateTime time =
        Clock::LocalTime() + std::chrono::round<TimeSpan>(std::chrono::duration<double>(m_serverAhead));
    const bool isKnown = !Phone::Fails(Service::Time);
    Phone::Answer(Service::Time,
                  {{"HandleTimeResult", isKnown ? Phone::Msg(time.ToText("yyyy-MM-dd HH:mm:ss")) : "0"}});
}

void PelmarSDK::verifyCDKey(const std::string& code)
{
    constexpr const char *Unknown = "6002", *NotNow = "9001";
    // What each code brings, in the game's own words.
    const auto codes = nlohmann::json::parse(Assets::LoadText("Assets/GameCfg/Resources/codes.json").value_or("{}"));
    nlohmann::json data{{"cdkey", code}};
    const bool isGood = codes.contains(code) && !Phone::Fails(Service::Code);
    if (isGood)
        data["type"]["data"] = codes[code];
    else
        data["errorCode"] = Phone::Fails(Service::Code) ? NotNow : Unknown;
    Phone::Answer(Service::Code,
                  {{isGood ? "HandleCDKEYSuccess" : "HandleCDKeyFailed", nlohmann::json{{"data", data}}.dump()}});
}

int PelmarSDK::getUMPStatus() const
{
    constexpr int Waiting = 0, TheGameAsks = 1;
    constexpr double Late = 15;
    switch (Phone::HowAnswers(Service::Consent))
    {
    case Phone::Answers::Fail:
    case Phone::Answers::Silent: return Waiting;
    case Phone::Answers::Late: return Clock::Now() < Late ? Waiting : TheGameAsks;
    default: return TheGameAsks;
    }
}

void PelmarSDK::triggerVibrator(int level) { Log::Debug("The phone shakes: " + std::to_string(level)); }
std::string PelmarSDK::getDeviceUniqueNumber() const { return Device::UniqueId(); }
std::string PelmarSDK::getVersionName() const { return Device::AppVersion(); }
std::int64_t PelmarSDK::getSystemRuntimeSecond() const { return static_cast<std::int64_t>(Device::Uptime()); }

void PelmarSDK::showExit() { Device::QuitApp(); }
void PelmarSDK::showWebsite(const std::string& url) { Device::ShowWebPage(url); }
void PelmarSDK::Show(const std::string& what) { Log::Info("The phone shows " + what); }

void PelmarSDK::ShowSocialPage(const std::string& page)
{
    Show("the game's page at " + page);
    Phone::Answer(Service::Pages, {{"HandleResumeFromMarket", Phone::Msg(page)}}); // the player has seen it
}
} // namespace libmediation
