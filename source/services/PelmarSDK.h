#pragma once

#include "engine/base/Log.h"
#include "framework/core/ZQSingleton.h"
#include "services/Accounts.h"
#include "services/Analytics.h"
#include "services/PhoneSheet.h"
#include "services/Reminders.h"

#include <cstdint>
#include <map>
#include <string>

namespace libmediation
{
// The simulated native SDK object: it has the methods of the one on a phone, and answers with the same messages.
class PelmarSDK final : public ZQSingleton<PelmarSDK>, public Accounts, public Analytics, public Reminders
{
public:
    // ---- the game's servers. What they offer is read from phone/server.json, whose members are those of `Server`.

    struct Server
    {
        std::string newVersion, updateDescription; // no update while newVersion is empty or is the app's own
        bool forceUpdate = false;
        std::map<std::string, std::string> onlineParams;
    };
    void getServerTime();
    void DeviceClockMoved(double seconds) { m_serverAhead -= seconds; } // the server's stays put
    // Refuses a code that is used. It is once the game has confirmed the gift, so one whose answer was lost can be fetched
    // again.
    void verifyCDKey(const std::string& code);
    void deleteAllData(); // also what analytics and the payment log know
    bool hasNewVersion() const;
    bool isForceUpdateVersion() const;
    std::string getUpdateDescription() const;
    std::string GetOnlineParam(const std::string& key) const; // empty for an unknown key

    // The consent status for personalised ads: 0 while unknown. There is no native consent form here, so the game asks.
    int getUMPStatus() const;

    // ---- the device

    bool isVibrationSupported() const { return false; }
    void triggerVibrator(int level);
    std::string getDeviceUniqueNumber() const;
    std::string getChannelName() const { return ""; } // not installed from a store
    std::string getVersionName() const;
    std::int64_t getSystemRuntimeSecond() const;
    void saveToAlbum(const std::string& imagePath); // copies it to phone/album/

    // ---- pages and native dialogs. What a player can open shows a sheet that names it; the rest is only logged

    void showExit();                          // asks, and quits the game
    bool showWebsite(const std::string& url); // false: this machine has no browser
    void gotoUpdate() { PhoneSheet::ShowPage("update"); }
    void intentToMarket() { PhoneSheet::ShowPage("market"); }
    void preInAppRatting() { Log::Info("The phone prepares its rating dialog"); }
    void sendEmail() { Show("an e-mail to the support"); }
    void loginFacebook() { Show("the social sign-in"); }
    void openCloudArchive() { Show("the cloud archive"); }
    void showMaxDebuger() { Show("the ad network's debug page"); }
    bool showRatting() const { return true; }
    bool getSocialPageState() const { return true; }
    void intentToFacebookMainPage() { ShowSocialPage("facebook"); }
    void followWeibo() { ShowSocialPage("weibo"); }
    void joinQQGroup() { PhoneSheet::ShowPage("group"); }

    // ---- for tests and the headless driver

    double ServerAhead() const { return m_serverAhead; }
    void SetServerAhead(double seconds) { m_serverAhead = seconds; }

private:
    static void Show(const std::string& what);
    static void ShowSocialPage(const std::string& page);

    double m_serverAhead = 0; // seconds ahead of the device's clock
};
} // namespace libmediation
