/*
 * The game's side of advertising is tested here, mostly the bookkeeping between a request for a
 * rewarded ad and the page that gets the reward. AdPage notes what it hears, in order. The
 * simulated network either answers by itself, in the way set with SetAnswers, or is kept silent
 * while the test sends events by hand. Rewards may come late, twice or never, and the tests fix
 * who is paid then, how often, and whether the close is still reported. The last test measures how
 * long an interstitial holds up the game.
 */
#include "config/Enum_CD0_GConfig_data.h"
#include "config/ZQGameConfigManager.h"
#include "framework/time/ClockHooks.h"
#include "platform/NativeHooks.h"
#include "platform/ZQBaseSDKManager.h"
#include "player/PlayerTest.h"
#include "popups/schedule/PopupManager.h"
#include "services/Phone.h"
#include "shop/ads/AdsHooks.h"
#include "shop/ads/SoleAdListener.h"
#include "shop/ads/ZQInterstitialAdsManager.h"
#include "shop/ads/ZQRewardAdsManager.h"

namespace
{
using Phone::Answers;

// One string keeps rewards and closes in the order in which they came, so a comparison checks
// order and number at once.
struct AdPage : ZQRewardAdsDelegate
{
    void OnAdsRewarded(AdPosition position) override { heard += "reward:" + NameOf(position) + " "; }
    void OnRewardAdsClosed(AdPosition) override { heard += "close "; }
    std::string Take() { return std::exchange(heard, {}); }
    std::string heard;
};

class AdsTest : public PlayerTest
{
protected:
    AdsTest()
    {
        // Only the second row has a cap, one view a day. A position without a row can't show an ad
        // at all.
        WriteTable(
            "RewardAdsDataConfig",
            R"({"id":1,"PositionType":112}, {"id":2,"PositionType":101,"maxDisplayCountPerDay":1,"maxDisplayCountPerDay_Paid":1})");
        Write("Assets/GameCfg/Ads/ad.prefab", R"(<node name="Ad" canvas="UI"/>)");
        AddressableAssetManager::Instance().LoadConfigs();
        ZQBaseSDKManager::Instance();
        ZQAdsManager::Instance().onPrivacyAccepted();
        // The page is added twice on purpose. It must still hear everything once, which the
        // expected strings below rely on.
        ads.AddDelegate(&page);
        ads.AddDelegate(&page);
        Run(0.5);
    }
    // Goes the way of a real event from the native side, as JSON through the hook. The effects are
    // checked after a Run.
    static void Send(const std::string& type, const std::string& event)
    {
        NativeHooks::onNativeAdsEvent(nlohmann::json{{"adType", type}, {"adEvent", event}}.dump());
    }
    int Views() { return user.GetDataBase().ReadInt("KEY_USER_REWARD_COUNT"); }

    AdPage page;
    ZQRewardAdsManager& ads = ZQRewardAdsManager::Instance();
};
} // namespace

TEST_F(AdsTest, EachRequestGetsOneCloseAndAtMostOneReward)
{
    // When the answer is late, waiting ends first, so the close comes before the reward. A second
    // answer to the same request pays nothing.
    const std::pair<Answers, const char*> cases[] = {{Answers::Ok, "reward:EnergyRecovery close "},
                                                     {Answers::Twice, "reward:EnergyRecovery close "},
                                                     {Answers::Late, "close reward:EnergyRecovery "},
                                                     {Answers::Fail, "close "},
                                                     {Answers::Silent, "close "}};
    for (const auto& [answers, heard] : cases)
    {
        Phone::SetAnswers(Phone::Service::Ads, answers);
        EXPECT_TRUE(ads.ShowRewardAds(AdPosition::EnergyRecovery));
        // The refused tap leaves no trace: neither a close nor a reward for FreeDiamonds follows.
        EXPECT_FALSE(ads.ShowRewardAds(AdPosition::FreeDiamonds)) << "a second tap";
        // This is long enough for the wait to be given up, within 11 seconds, and for a late
        // answer to arrive after that.
        Run(22);
        EXPECT_EQ(page.Take(), heard) << NameOf(answers);
    }
    // Three of the five cases pay: Ok, Twice and Late. A view is counted for the reward, not for
    // the request.
    EXPECT_EQ(Views(), 3);
    EXPECT_EQ(std::ranges::count(reported, "RewardedAdsWatched 1"), 3);
}

TEST_F(AdsTest, AnAdWhoseCloseIsLostStillCloses)
{
    Phone::SetAnswers(Phone::Service::Ads, Answers::Silent);
    ads.ShowRewardAds(AdPosition::EnergyRecovery);
    Send("video", "AdsExpanded");
    Send("video", "AdsRewarded");
    // The ad has opened and paid but never reports its end. The manager has to close the request
    // itself, or the page would wait for ever.
    Run(11);
    EXPECT_EQ(page.Take(), "reward:EnergyRecovery close ");
}

TEST_F(AdsTest, ALateRewardIsPaidOnceThoughItsPageHasClosed)
{
    int paid = 0;
    // A page that leaves hands over a function that pays in its place if a reward is still to
    // come.
    const auto close = [&] { ads.RemoveDelegate(&page, AdPosition::EnergyRecovery, [&] { paid++; }); };
    Phone::SetAnswers(Phone::Service::Ads, Answers::Late);
    ads.ShowRewardAds(AdPosition::EnergyRecovery);
    Run(12);
    close();
    // The page listens again before the reward comes. The function has taken over the payment, so
    // the page must not hear the reward as well.
    ads.AddDelegate(&page); // it is opened again
    Run(10);
    EXPECT_EQ(paid, 1);
    EXPECT_EQ(page.Take(), "close ");
    close();
    // The function was left for EnergyRecovery, so a reward for another position must not call it.
    ads.ShowRewardAds(AdPosition::FreeDiamonds);
    Run(22);
    EXPECT_EQ(paid, 1) << "the ad of another page";
}

TEST_F(AdsTest, ARewardThatComesOnlyDuringTheNextAdIsNotLost)
{
    Phone::SetAnswers(Phone::Service::Ads, Answers::Silent);
    ads.ShowRewardAds(AdPosition::EnergyRecovery);
    Send("video", "AdsCollapsed");
    Run(0.2);
    ads.ShowRewardAds(AdPosition::FreeDiamonds);
    // The first reward goes to the ad that is showing, the second to the earlier request that is
    // still unpaid. The third finds nobody to pay and is dropped.
    for (const char* event : {"AdsRewarded", "AdsRewarded", "AdsRewarded", "AdsCollapsed"}) Send("video", event);
    Run(0.2);
    EXPECT_EQ(page.Take(), "close reward:FreeDiamonds reward:EnergyRecovery close ");
}

// The win popup of the next level doubles other coins.
TEST_F(AdsTest, EachLateRewardIsPaidByThePageThatHasAskedForIt)
{
    Story paid;
    Phone::SetAnswers(Phone::Service::Ads, Answers::Silent);
    for (const char* level : {"first", "second"})
    {
        ads.AddDelegate(&page);
        ads.ShowRewardAds(AdPosition::EnergyRecovery);
        // By now the silent ad has been given up, so the page leaves with its reward outstanding.
        Run(11);
        ads.RemoveDelegate(&page, AdPosition::EnergyRecovery, [&, level] { paid.push_back(level); });
    }
    for (int reward = 0; reward < 2; reward++) Send("video", "AdsRewarded");
    Run(0.2);
    // An event doesn't say which request it belongs to. The latest unpaid one is served first.
    EXPECT_EQ(paid, (Story{"second", "first"}));
}

TEST_F(AdsTest, OnlyAVideosRewardCountsAgainstTheCap)
{
    Phone::SetAnswers(Phone::Service::Ads, Answers::Silent);
    EXPECT_FALSE(ads.ShowRewardAds(AdPosition::WheelVideo)) << "no row";
    ads.ShowRewardAds(AdPosition::FreeDiamonds);
    // Neither a reward of another type nor an event with a number for its type and no name may pay
    // or use up the day's view.
    Send("interstitial", "AdsRewarded");
    NativeHooks::onNativeAdsEvent(R"({"adType": 7})");
    Send("video", "AdsCollapsed");
    Run(0.2);
    EXPECT_TRUE(ads.IsRewardPositionAvailable(AdPosition::FreeDiamonds));

    auto closedPage = std::make_unique<AdPage>();
    ads.AddDelegate(closedPage.get());
    // The page is destroyed without having been removed. The reward sent next must reach only the
    // page that still exists.
    closedPage.reset();
    // The type "reward" counts like "video". It comes after the close and still pays the request,
    // which uses up the one view.
    Send("reward", "AdsRewarded");
    Run(0.2);
    EXPECT_EQ(page.Take(), "close reward:FreeDiamonds ");
    EXPECT_FALSE(ads.IsRewardPositionAvailable(AdPosition::FreeDiamonds));
    EXPECT_FALSE(ads.ShowRewardAds(AdPosition::FreeDiamonds));
}

// FreeDiamonds has one view a day, which was taken at ten on the fifth.
TEST_F(AdsTest, ADaysViewsComeNeitherTwiceByAJourneyNorNeverByAWrongClock)
{
    constexpr int Hour = 3600;
    Replace(ClockHooks::currentTime, [] { return std::optional<DateTime>(); });
    Replace(ClockHooks::networkTimeValid, [] { return true; });
    const auto isOffered = [&] { return ads.IsRewardPositionAvailable(AdPosition::FreeDiamonds); };
    ZQRewardAdsManager::FindPosition(AdPosition::FreeDiamonds)->UpdateDisplayCountAndTimestamp();
    // The hours add up, starting at ten on the fifth: back to nine on the fourth, to ten on the
    // fifth, to 23:00, and to midnight. Only the last begins a new day after the view.
    const std::pair<int, bool> flights[] = {{-25, false}, {25, false}, {13, false}, {1, true}};
    for (const auto& [hours, isNewDay] : flights)
    {
        Wait(hours * Hour);
        EXPECT_EQ(isOffered(), isNewDay) << hours;
    }
    ZQRewardAdsManager::FindPosition(AdPosition::FreeDiamonds)->UpdateDisplayCountAndTimestamp();
    EXPECT_FALSE(isOffered());
    // A day back may be a journey, but a view that lies a month in the future can only come from a
    // wrong clock. It must not block the offer until that date.
    Wait(-30 * 24 * Hour);
    EXPECT_TRUE(isOffered()) << "the clock was ahead";
}

TEST_F(AdsTest, ASkipChanceStandsInForTheAdAndBuyingAPackEndsTheRequest)
{
    user.AddItemCount(Item::SkipAd, 2);
    EXPECT_TRUE(ads.ShowRewardAds(AdPosition::EnergyRecovery));
    // There is no Run before this: the chance pays and closes at once, without an ad.
    EXPECT_EQ(page.Take(), "reward:EnergyRecovery close ");
    EXPECT_FALSE(ZQAdsManager::Instance().isShowing());

    // The pack counts as bought. That ends the request with a close but no reward, and the chance
    // that is left isn't spent.
    Replace(AdsHooks::offerSkipPack, []() -> Task<bool> { co_return true; });
    EXPECT_TRUE(ads.ShowRewardAds(AdPosition::EnergyRecovery));
    EXPECT_EQ(page.Take(), "close ");
    EXPECT_EQ(user.GetItemCount(Item::SkipAd), 1);
}

// Who follows its advice restarts the game.
TEST_F(AdsTest, TheTrackingGuideComesAfterThePay)
{
    // The guide writes into the page's own string, so the comparison shows that it comes after the
    // reward and before the close.
    Replace(AdsHooks::showTrackingGuide, [&](const std::string& name, Action<>) {
        page.heard += name + " ";
        return true;
    });
    ads.ShowRewardAds(AdPosition::EnergyRecovery);
    Run(6);
    EXPECT_EQ(page.Take(), "reward:EnergyRecovery ios_att_guide1 close ");
}

TEST_F(AdsTest, AnAdAnswersThePageThatAskedThoughAnotherHasTakenOver)
{
    AdPage shop;
    Phone::SetAnswers(Phone::Service::Ads, Answers::Late);
    ads.ShowRewardAds(AdPosition::EnergyRecovery);
    // The other listener takes over while the ad is running. Who hears the answers was settled
    // when the ad was requested.
    std::optional<SoleAdListener> sole(shop);
    Run(22);
    EXPECT_EQ(page.Take(), "close reward:EnergyRecovery ");
    EXPECT_EQ(shop.Take(), "");

    ads.ShowRewardAds(AdPosition::EnergyRecovery);
    // Now the reverse: the page listens again before the answers come, but it didn't when the ad
    // was requested.
    sole.reset();
    Run(22);
    EXPECT_EQ(page.Take(), "") << "it hadn't listened then";
}

TEST_F(AdsTest, ARequestsOwnGrantPaysInPlaceOfThePages)
{
    Story paid;
    Phone::SetAnswers(Phone::Service::Ads, Answers::Silent);
    for (const char* task : {"first", "second"})
    {
        // A grant given with the request replaces the page's reward. The page still hears both
        // closes, and late rewards again go to the latest request first.
        ads.ShowRewardAds(AdPosition::EnergyRecovery, [&, task] { paid.push_back(task); });
        Run(11);
    }
    for (int reward = 0; reward < 2; reward++) Send("video", "AdsRewarded");
    Run(0.2);
    EXPECT_EQ(paid, (Story{"second", "first"}));
    EXPECT_EQ(page.Take(), "close close ");
}

TEST_F(AdsTest, AnInterstitialHoldsTheGameOnlyWhileItShows)
{
    const auto secondsHeld = [this] {
        int tenths = 0;
        // Counts tenths of a second until the task is over, and gives up at five seconds. A task
        // that is over at once gives 0.
        for (const Task<> ad = ZQInterstitialAdsManager::Show(); !ad.IsOver() && tenths < 50; tenths++) Run(0.1);
        return tenths / 10.0;
    };
    // Reading the offer also clears it, so each check sees only what came since the one before.
    const auto takeOffer = [] { return std::exchange(PopupManager::Instance().NeedShowNoAdsPack, false); };
    EXPECT_EQ(secondsHeld(), 0) << "before level 1-2-5";

    // One star in level 5 of kitchen 2 is what lifts the ban on interstitials. The first parameter
    // is ignored.
    Replace(PlayerHooks::levelStars, [](int, int kitchen, int level) { return kitchen == 2 && level == 5 ? 1 : 0; });
    EXPECT_NEAR(secondsHeld(), 2.2, 0.15);
    EXPECT_TRUE(takeOffer());
    EXPECT_NEAR(secondsHeld(), 0.3, 0.15) << "the network refuses: it has no next one yet";
    Run(300);
    EXPECT_NEAR(secondsHeld(), 2.2, 0.15);
    // The pack was offered earlier today, so this ad doesn't bring the offer again.
    EXPECT_FALSE(takeOffer());
    constexpr const char* OfferedKey = "KEY_LAST_SHOW_REMOVEADSPACK_TIMESTAMP";
    // One second before today began is yesterday, so the next ad may offer the pack again.
    user.GetDataBase().WriteLong(OfferedKey, ZQTimeSystem::GetTodayTimeStamp() - 1);
    Run(300);
    secondsHeld();
    EXPECT_TRUE(takeOffer());

    // An ad that doesn't come must not hold the game for long: a refusal ends the wait early, and
    // silence ends it after about a second.
    for (const auto& [answers, seconds] : {std::pair(Answers::Fail, 0.4), {Answers::Silent, 1.05}})
    {
        Run(310);
        Phone::SetAnswers(Phone::Service::Ads, answers);
        EXPECT_NEAR(secondsHeld(), seconds, 0.15) << NameOf(answers);
    }
    user.RemoveInterstitial();
    EXPECT_EQ(secondsHeld(), 0);
}
