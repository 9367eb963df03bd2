/*
 * The simulated phone services are tested through the same calls that the game makes. Callbacks
 * and native hooks are replaced by recorders, which add a line for each answer. A test makes a
 * request, lets time pass with Run, and compares what TakeCalls returns, which also empties the
 * list. Since answers come only as time runs, the lengths of the runs matter as much as the order
 * of the calls. Restart shows what the phone keeps when the game is gone.
 */
#include "platform/PhoneTest.h"

#include "services/AdsManager.h"
#include "services/InAppBillingManager.h"
#include "services/PhoneSheet.h"
#include "services/ZQAchievementManager.h"

using nlohmann::json;
using Phone::Answers;
using Phone::Service;

namespace
{
class ServicesTest : public PhoneTest
{
protected:
    using Text = const std::string&;
    // Logs in to an account. The two null callbacks go unrecorded, and the answers of the others
    // stay in the list until a test takes them.
    void Bind()
    {
        Bridge().BindFacebookAccount(
            {nullptr, RecordResult("login"), nullptr, Record<bool>("storage"), Record<>("update")});
        Run(1);
    }
};
} // namespace

TEST_F(ServicesTest, AServiceAnswersAsConfigured)
{
    Bind();
    // For each way to answer, the lines expected in the first ten seconds and in the ten after
    // them.
    const struct
    {
        Answers how;
        Lines soon, late;
    } cases[] = {
        {Answers::Ok, {"saved yes "}, {}},
        {Answers::Fail, {"saved no The cloud can't be reached"}, {}},
        {Answers::Late, {}, {"saved yes "}},
        {Answers::Twice, {"saved yes "}, {}}, // the second answer finds the slot empty
        {Answers::Silent, {}, {}},
    };
    // This drops what the login has recorded, which would otherwise be counted for the first case.
    TakeCalls();
    for (const auto& [how, soon, late] : cases)
    {
        Phone::SetAnswers(Service::Save, how);
        Bridge().Commitdata(RecordResult("saved"));
        // Each case runs for twenty seconds in all, so a late answer is heard within its own case
        // and not in the next.
        Run(10);
        EXPECT_EQ(TakeCalls(), soon) << NameOf(how);
        Run(10);
        EXPECT_EQ(TakeCalls(), late) << NameOf(how);
    }
}

TEST_F(ServicesTest, CloudSlotsFollowTheAccount)
{
    Bridge().SetData("a0", "twelve diamonds");
    Bridge().InitAccountStorage(RecordResult("login"), Record<>("update"), Record<bool>("storage"));
    Run(1);
    EXPECT_EQ(TakeCalls(), (Lines{"login no ", "storage yes"})) << "without an account the storage is local";
    Bridge().Commitdata(RecordResult("saved"));
    Run(1);
    EXPECT_EQ(TakeCalls().front().substr(0, 8), "saved no");

    Bind();
    const std::string id = Bridge().GetNerixBid();
    EXPECT_EQ(TakeCalls(), (Lines{"login yes " + id, "update"})) << "an empty cloud";
    // This puts twelve diamonds into the cloud. The line after the run changes only the phone's
    // copy, so from here on the two differ.
    Bridge().Commitdata(nullptr);
    Run(1);
    Bridge().SetData("a0", "five diamonds");

    auto cloud = libmediation::Accounts::Cloud::Load(); // another phone writes it
    // Taken as a path, this name would lead out of the slots' folder. After the cloud's data is
    // accepted below, no such file may exist.
    cloud.slots["../escape"] = "";
    cloud.Save();
    // The cloud has changed since this phone last wrote to it, so the commit is refused and the
    // cloud keeps its twelve diamonds.
    Bridge().Commitdata(RecordResult("saved"));
    Run(1);
    EXPECT_EQ(TakeCalls().front().substr(0, 8), "saved no");

    Restart();
    EXPECT_EQ(Bridge().GetData("a0"), "five diamonds");
    Bridge().InitAccountStorage(RecordResult("login"), Record<>("update"), Record<bool>("storage"));
    Run(1);
    // The phone has five diamonds and the cloud twelve. The login reports "update" and not yet
    // "storage", and neither side is overwritten until a choice is made.
    EXPECT_EQ(TakeCalls(), (Lines{"login yes " + id, "update"}));
    EXPECT_EQ(Bridge().GetRemoteData("a0"), "twelve diamonds");
    // Choosing the cloud replaces the phone's copy, and only now is the storage reported as ready.
    Bridge().SetStorageRemote(RecordResult("choice"));
    Run(1);
    EXPECT_EQ(TakeCalls(), (Lines{"choice yes ", "storage yes"}));
    EXPECT_EQ(Bridge().GetData("a0"), "twelve diamonds");
    EXPECT_FALSE(Files::Exists(Phone::File("escape")));

    // An order is logged just before the deletion, which has to remove the log of payments along
    // with the account and its slots.
    libmediation::InAppBillingManager::Instance().logProductInfo(1, "heap", "order 7");
    Bridge().deleteAllData(Record<bool>("erased"));
    Run(1);
    EXPECT_EQ(TakeCalls(), Lines{"erased yes"});
    EXPECT_FALSE(Bridge().IsSocialAccount());
    EXPECT_EQ(Bridge().GetData("a0"), "");
    EXPECT_FALSE(Files::Exists(Phone::File("payments.log")));
}

TEST_F(ServicesTest, APaidOrderIsDeliveredOnce)
{
    using libmediation::InAppBillingManager;
    const std::string pig = "com.velkomarun.piggybank2.499", noAds = "com.velkomarun.noadspack4.299";
    Replace(NativeHooks::onPurchaseSucceed, Record<Text>("bought"));
    Replace(NativeHooks::onPurchaseFailed, Record<Text>("failed"));
    Replace(NativeHooks::onQueryResult, Record<Text>("prices"));
    // The billing is set up again after a restart, and the store's pointer is fetched anew instead
    // of being kept.
    const auto start = [&] {
        Run(0.1);
        // The first product can be used up and bought again, the second is owned for good. The
        // restores below treat them differently.
        InAppBillingManager::Instance().setupBilling(
            json{{{"sku", pig}, {"type", 1}}, {{"sku", noAds}, {"type", 0}}}.dump());
        return &InAppBillingManager::Instance();
    };
    const auto bought = [](const std::string& skus, const char* restored) {
        return Lines{R"(bought {"freeRestore":")" + std::string(restored) + R"(","msg":")" + skus + "\"}"};
    };
    const auto failed = [](const std::string& sku, int code) {
        return Lines{R"(failed {"data":{"errorCode":")" + std::to_string(code) + R"(","sku":")" + sku +
                     R"("},"type":"json"})"};
    };

    InAppBillingManager* store = start();
    store->queryPurchase();
    Run(1);
    // Seven characters are cut off, the recorder's "prices " before the JSON.
    const json price = json::parse(TakeCalls().at(0).substr(7))["msg"][0];
    // The price is in millionths: the product's ending 499 means 4.99, which is 4,990,000.
    EXPECT_EQ(price, (json{{"productId", pig}, {"price_currency_code", "USD"}, {"price_amount_micros", 4'990'000}}));

    store->purchaseInApp(pig);
    store->CancelPayment();
    Run(1);
    EXPECT_EQ(TakeCalls(), failed(pig, 100)) << "cancelled by the player";

    // The player pays but the game never hears of it, as if the answer were lost. The order must
    // survive the restart.
    Phone::SetAnswers(Service::Purchase, Answers::Silent);
    store->purchaseInApp(pig);
    store->ConfirmPayment();
    Run(1);
    EXPECT_EQ(TakeCalls(), Lines{});

    Restart();
    store = start();
    store->purchaseInApp(pig);
    Run(1);
    EXPECT_EQ(TakeCalls(), failed(pig, 7)) << "an unconfirmed order can't be paid twice";
    // The order was paid for but not delivered, so it comes with freeRestore "no". It stays open
    // until notifySkuFinished.
    store->restorePurchase();
    Run(1);
    EXPECT_EQ(TakeCalls(), bought(pig, "no"));
    store->notifySkuFinished(pig);
    store->purchaseInApp(noAds);
    store->ConfirmPayment();
    Run(1);
    EXPECT_EQ(TakeCalls(), bought(noAds, "no"));
    store->notifySkuFinished(noAds);
    // Both orders are finished by now. Only the product that is owned for good comes back, marked
    // "yes", and it can't be bought a second time.
    store->restorePurchase();
    Run(1);
    EXPECT_EQ(TakeCalls(), bought(noAds, "yes")) << "a consumable is not restored";
    store->purchaseInApp(noAds);
    Run(1);
    EXPECT_EQ(TakeCalls(), failed(noAds, 7));
}

TEST_F(ServicesTest, AnAdIsWatchedToItsEnd)
{
    // The event's name becomes the recorder's label and the type its value, which gives lines like
    // "AdsRewarded video".
    Replace(NativeHooks::onNativeAdsEvent,
            [this](Text event) { Record<Text>(json::parse(event)["adEvent"])(json::parse(event)["adType"]); });
    Run(0.1);
    auto& ads = libmediation::AdsManager::Instance();
    ads.showVideoAds();
    Run(1);
    EXPECT_EQ(TakeCalls(), Lines{"AdsFailed video"}) << "no consent yet";
    ads.onPrivacyAccepted(false, true);
    EXPECT_FALSE(ads.hasInterstitial("main"));
    ads.showVideoAds();
    // After four seconds the ad is on the screen and has paid nothing. Two more bring the reward
    // first and the close after it, and the ad's node is gone.
    Run(4);
    EXPECT_TRUE(Scene::Current().Root().Child("Ad(Clone)"));
    EXPECT_EQ(TakeCalls(), (Lines{"AdsLoaded video", "AdsExpanded video"}));
    Run(2);
    EXPECT_EQ(TakeCalls(), (Lines{"AdsRewarded video", "AdsCollapsed video"}));
    EXPECT_FALSE(Scene::Current().Root().Child("Ad(Clone)"));
}

TEST_F(ServicesTest, NotificationsFireUnlessRemoved)
{
    Replace(NativeHooks::onNotificationTriggered, Record<>("reminded"));
    const auto remindIn = [this](int seconds, const char* group) {
        Bridge().AddNotification(group, "Hungry guests", "Come back and cook!", group, seconds, false);
    };
    Run(0.1);
    remindIn(60, "soon");
    // Only "soon" is pending at this point. The reminders added afterwards aren't touched by it.
    Bridge().RemoveAllPendingNotifications();
    remindIn(30, "removed");
    remindIn(100, "today");
    Bridge().RemovePendingNotificationWithIdentifier("removed");
    remindIn(100'000, "tomorrow");
    remindIn(300'000, "later");
    // At 90 seconds both removed reminders, due at 30 and 60, would have fired. Twenty more pass
    // the 100 of "today".
    Run(90);
    EXPECT_EQ(TakeCalls(), Lines{});
    Run(20);
    EXPECT_EQ(TakeCalls(), Lines{"reminded"});

    // The game is away for 100,000 seconds, so "tomorrow" falls due meanwhile. It counts as what
    // launched the game and isn't reported as triggered too.
    Restart(100'000);
    Run(0.1);
    EXPECT_EQ(Bridge().GetTimeToLaunchViaNotification("today"), "0");
    EXPECT_NE(Bridge().GetTimeToLaunchViaNotification("tomorrow"), "0") << "it has just launched the game";
    Run(1);
    EXPECT_EQ(TakeCalls(), Lines{});
    // About 100,110 seconds have passed, and the pause takes the clock beyond 300,000, where only
    // "later" is left to fire.
    Pause(200'000);
    Run(0.1);
    EXPECT_EQ(TakeCalls(), Lines{"reminded"});
}

TEST_F(ServicesTest, CodesAchievementsAndPages)
{
    Replace(NativeHooks::onUseCDKEYSucceed, Record<Text>("code"));
    Replace(NativeHooks::onUseCDKeyFailed, Record<Text, int>("no code"));
    Replace(NativeHooks::onAchievementResult, Record<Text>("achieved"));
    Replace(NativeHooks::onSocialPageVisited, Record<Text>("visited"));
    Run(0.1);
    Bridge().IntentToFacebookMainPage();
    Run(0.1);
    // The visit counts when the player comes back, so nothing is reported until the sheet is
    // closed.
    EXPECT_EQ(TakeCalls(), Lines()) << "the player is still there";
    Scene::Current().Find<PhoneSheet>()->Close();
    Run(0.1);
    Bridge().verifyCDKey("BONAPPETIT");
    // The same code in small letters is refused: codes are compared with their case.
    Bridge().verifyCDKey("bonappetit");
    libmediation::ZQAchievementManager::Instance().SetSteps("levels", 6);
    Run(1);
    EXPECT_EQ(TakeCalls(), (Lines{"visited KEY_BIND_FB",
                                  R"(code {"data":{"cdkey":"BONAPPETIT","type":{"data":[{"data":"20","type":3}]}}})",
                                  "no code bonappetit 6002",
                                  R"(achieved {"data":{"achievementId":"levels","progress":6,"success":true}})"}));
}

TEST_F(ServicesTest, AnImageIsCopiedToTheAlbum)
{
    const std::string photo = Folders::Player("/photo.png");
    Run(0.1);
    Bridge().saveToAlbum(photo, Record<bool>("missing"));
    // The run lets the first request finish while there is no photo. If the file were written
    // sooner, that request might succeed.
    Run(1);
    Files::Write(photo, "pixels");
    Bridge().saveToAlbum(photo, Record<bool>("saved"));
    Run(1);
    EXPECT_EQ(TakeCalls(), (Lines{"missing no", "saved yes"}));
    EXPECT_EQ(Files::Read(Phone::File("album/photo.png")), "pixels");
}

TEST_F(ServicesTest, TheServerOffersParametersButNotTheInstalledVersion)
{
    // The server names the very version that is installed. Even with forceUpdate set, that must
    // not ask for an update.
    const json server{{"newVersion", Device::AppVersion()}, {"forceUpdate", true}, {"onlineParams", {{"sale", "on"}}}};
    Files::Write(Phone::File("server.json"), server.dump());
    EXPECT_EQ(Bridge().GetOnlineParam("sale"), "on");
    EXPECT_EQ(Bridge().GetOnlineParam("unknown"), "");
    EXPECT_FALSE(libmediation::PelmarSDK::Instance().isForceUpdateVersion());
}

TEST_F(ServicesTest, AShellFindsNoCommandInWhatIsKept)
{
    const json codes{"$(reboot)", "`reboot`", "reboot"};
    const std::string text = Phone::TextOf(codes);
    EXPECT_EQ(text.find_first_of("$`\n"), text.npos) << text;
    EXPECT_EQ(json::parse(text), codes);
}
