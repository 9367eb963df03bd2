#include "platform/PhoneTest.h"

#include "services/AdsManager.h"
#include "services/InAppBillingManager.h"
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
    using Result = ZQBaseSDKManager::Result;
    Result HearsResult(const std::string& name) { return Hears<bool, Text>(name); }
    void Bind()
    {
        Bridge().BindFacebookAccount(
            {nullptr, HearsResult("login"), nullptr, Hears<bool>("storage"), Hears<>("update")});
        Run(1);
    }
};
} // namespace

TEST_F(ServicesTest, AServiceAnswersAsItIsTold)
{
    Bind();
    const struct
    {
        Answers how;
        Story soon, late;
    } cases[] = {
        {Answers::Ok, {"saved yes "}, {}},   {Answers::Fail, {"saved no The cloud can't be reached"}, {}},
        {Answers::Late, {}, {"saved yes "}}, {Answers::Twice, {"saved yes "}, {}}, // the game doesn't fall for it
        {Answers::Silent, {}, {}},
    };
    Heard();
    for (const auto& [how, soon, late] : cases)
    {
        Phone::SetAnswers(Service::Save, how);
        Bridge().Commitdata(HearsResult("saved"));
        Run(10);
        EXPECT_EQ(Heard(), soon) << NameOf(how);
        Run(10);
        EXPECT_EQ(Heard(), late) << NameOf(how);
    }
}

TEST_F(ServicesTest, SavesTravelWithTheAccount)
{
    Bridge().SetData("a0", "twelve diamonds");
    Bridge().InitAccountStorage(HearsResult("login"), Hears<>("update"), Hears<bool>("storage"));
    Run(1);
    EXPECT_EQ(Heard(), (Story{"login no ", "storage yes"})) << "without an account all stays on the phone";
    Bridge().Commitdata(HearsResult("saved"));
    Run(1);
    EXPECT_EQ(Heard().front().substr(0, 8), "saved no");

    Bind();
    const std::string id = Bridge().GetNerixBid();
    EXPECT_EQ(Heard(), (Story{"login yes " + id, "storage yes"}));
    Bridge().Commitdata(nullptr);
    Run(1);
    Bridge().SetData("a0", "five diamonds");

    Restart();
    EXPECT_EQ(Bridge().GetData("a0"), "five diamonds");
    Bridge().InitAccountStorage(HearsResult("login"), Hears<>("update"), Hears<bool>("storage"));
    Run(1);
    EXPECT_EQ(Heard(), (Story{"login yes " + id, "update"}));
    EXPECT_EQ(Bridge().GetRemoteData("a0"), "twelve diamonds");
    Bridge().SetStorageRemote(HearsResult("choice"));
    Run(1);
    EXPECT_EQ(Heard(), (Story{"choice yes ", "storage yes"}));
    EXPECT_EQ(Bridge().GetData("a0"), "twelve diamonds");

    Bridge().deleteAllData(Hears<bool>("erased"));
    Run(1);
    EXPECT_EQ(Heard(), Story{"erased yes"});
    EXPECT_FALSE(Bridge().IsSocialAccount());
    EXPECT_EQ(Bridge().GetData("a0"), "");
}

TEST_F(ServicesTest, WhatWasPaidIsHandedOverOnce)
{
    using libmediation::InAppBillingManager;
    const std::string pig = "com.velkomarun.piggybank2.499", noAds = "com.velkomarun.noadspack4.299";
    const auto start = [&] {
        auto& news = SDKMessageHandler::Listeners();
        news.OnPurchaseSucceed = Hears<Text>("bought");
        news.OnPurchaseFailed = Hears<Text>("failed");
        news.OnQueryResult = Hears<Text>("prices");
        Run(0.1);
        InAppBillingManager::Instance().setupBilling(
            json{{{"sku", pig}, {"type", 1}}, {{"sku", noAds}, {"type", 0}}}.dump());
        return &InAppBillingManager::Instance();
    };
    const auto bought = [](const std::string& skus, const char* restored) {
        return Story{R"(bought {"freeRestore":")" + std::string(restored) + R"(","msg":")" + skus + "\"}"};
    };
    const auto failed = [](const std::string& sku, int code) {
        return Story{R"(failed {"data":{"errorCode":")" + std::to_string(code) + R"(","sku":")" + sku +
                     R"("},"type":"json"})"};
    };

    InAppBillingManager* store = start();
    store->queryPurchase();
    Run(1);
    const json price = json::parse(Heard().at(0).substr(7))["msg"][0];
    EXPECT_EQ(price, (json{{"productId", pig}, {"price_currency_code", "USD"}, {"price_amount_micros", 4'990'000}}));

    Phone::SetAnswers(Service::Purchase, Answers::Fail);
    store->purchaseInApp(pig);
    Run(1);
    EXPECT_EQ(Heard(), failed(pig, 100)) << "the player has thought better of it";

    Phone::SetAnswers(Service::Purchase, Answers::Silent);
    store->purchaseInApp(pig);
    Run(1);
    EXPECT_EQ(Heard(), Story{});

    Restart();
    store = start();
    store->purchaseInApp(pig);
    Run(1);
    EXPECT_EQ(Heard(), failed(pig, 7)) << "nobody pays twice for what he hasn't got yet";
    store->restorePurchase();
    Run(1);
    EXPECT_EQ(Heard(), bought(pig, "no"));
    store->notifySkuFinished(pig);
    store->purchaseInApp(noAds);
    Run(1);
    EXPECT_EQ(Heard(), bought(noAds, "no"));
    store->notifySkuFinished(noAds);
    store->restorePurchase();
    Run(1);
    EXPECT_EQ(Heard(), bought(noAds, "yes")) << "the pig is used up";
    store->purchaseInApp(noAds);
    Run(1);
    EXPECT_EQ(Heard(), failed(noAds, 7));
}

TEST_F(ServicesTest, AnAdIsWatchedToItsEnd)
{
    SDKMessageHandler::Listeners().OnNativeAdsEvent = [this](Text event) {
        Hears<Text>(json::parse(event)["adEvent"])(json::parse(event)["adType"]);
    };
    Run(0.1);
    auto& ads = libmediation::AdsManager::Instance();
    ads.showVideoAds();
    Run(1);
    EXPECT_EQ(Heard(), Story{"AdsFailed video"}) << "the player hasn't agreed to any";
    ads.onPrivacyAccepted(false, true);
    EXPECT_FALSE(ads.hasInterstitial("main"));
    ads.showVideoAds();
    Run(4);
    EXPECT_TRUE(Scene::Current().Root().Child("Ad(Clone)"));
    EXPECT_EQ(Heard(), (Story{"AdsLoaded video", "AdsExpanded video"}));
    Run(2);
    EXPECT_EQ(Heard(), (Story{"AdsRewarded video", "AdsCollapsed video"}));
    EXPECT_FALSE(Scene::Current().Root().Child("Ad(Clone)"));
}

TEST_F(ServicesTest, RemindersCallThePlayerBack)
{
    const auto start = [this] {
        SDKMessageHandler::Listeners().OnNotificationTriggered = Hears<>("reminded");
        Run(0.1);
    };
    const auto remindIn = [this](int seconds, const char* group) {
        Bridge().AddNotification(group, "Hungry guests", "Come back and cook!", group, seconds, false);
    };
    start();
    remindIn(60, "soon");
    Bridge().RemoveAllPendingNotifications();
    remindIn(100, "today");
    remindIn(100'000, "tomorrow");
    remindIn(300'000, "later");
    Run(90);
    EXPECT_EQ(Heard(), Story{});
    Run(20);
    EXPECT_EQ(Heard(), Story{"reminded"});

    Restart(100'000);
    start();
    EXPECT_EQ(Bridge().GetTimeToLaunchViaNotification("today"), "0");
    EXPECT_NE(Bridge().GetTimeToLaunchViaNotification("tomorrow"), "0") << "it has just brought the player back";
    Run(1);
    EXPECT_EQ(Heard(), Story{});
    Pause(200'000);
    Run(0.1);
    EXPECT_EQ(Heard(), Story{"reminded"});
}

TEST_F(ServicesTest, CodesAchievementsAndPages)
{
    auto& news = SDKMessageHandler::Listeners();
    news.OnUseCDKEYSucceed = Hears<Text>("code");
    news.OnUseCDKeyFailed = Hears<Text, int>("no code");
    news.OnReportResult = Hears<Text>("achieved");
    news.OnSocialPageVisited = Hears<Text>("visited");
    Run(0.1);
    Bridge().IntentToFacebookMainPage();
    Bridge().verifyCDKey("BONAPPETIT");
    Bridge().verifyCDKey("bonappetit");
    libmediation::ZQAchievementManager::Instance().SetSteps("levels", 6);
    Run(1);
    EXPECT_EQ(Heard(), (Story{"visited KEY_BIND_FB",
                              R"(code {"data":{"cdkey":"BONAPPETIT","type":{"data":[{"data":"20","type":3}]}}})",
                              "no code bonappetit 6002",
                              R"(achieved {"data":{"achievementId":"levels","progress":6,"success":true}})"}));
}
