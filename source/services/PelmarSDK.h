#pragma once

#include "framework/core/ZQSingleton.h"
#include "services/Accounts.h"
#include "services/Analytics.h"
#include "services/Reminders.h"

#include <cstdint>
#include <string>

// The maker's services on a phone, as this machine plays them: called by the same names, and answering with the same
// messages.
namespace libmediation
{
class PelmarSDK final : public ZQSingleton<PelmarSDK>, public Accounts, public Analytics, public Reminders
{
public:
    void getServerTime();
    void verifyCDKey(const std::string& code);

    // Whether the player may be shown ads that know him: 0 while that is being found out. Here nobody but the game asks him.
    int getUMPStatus() const;

    // ---- the phone

    bool isVibrationSupported() const { return false; }
    void triggerVibrator(int level);
    std::string getDeviceUniqueNumber() const;
    std::string getChannelName() const { return ""; } // it comes from no store
    std::string getVersionName() const;
    std::int64_t getSystemRuntimeSecond() const;

    // ---- what lies outside the game

    void showExit();
    void showWebsite(const std::string& url);
    void gotoUpdate() { Show("the update"); }
    void intentToMarket() { Show("the game's page in the store"); }
    bool showRatting() const { return true; }
    bool getSocialPageState() const { return true; }
    void intentToFacebookMainPage() { ShowSocialPage("facebook"); }
    void followWeibo() { ShowSocialPage("weibo"); }
    void joinQQGroup() { Show("the players' group"); }

    // ---- for whoever plays the world outside

    // The server's clock doesn't follow when somebody sets the phone's.
    double ServerAhead() const { return m_serverAhead; }
    void SetServerAhead(double seconds) { m_serverAhead = seconds; }

private:
    static void Show(const std::string& what);
    static void ShowSocialPage(const std::string& page);

    double m_serverAhead = 0; // of the phone's clock
};
} // namespace libmediation
