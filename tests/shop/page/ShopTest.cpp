/*
 * Drives the shop dialog through its own buttons and judges it by the names and texts of the slots
 * it shows. The fixture answers the game's hooks with fixed values, loads the sprites and starts
 * the platform and ad managers before a test opens the page. Open, ShowMore, Tap and Close then
 * act on the shop dialog, while Pay confirms the purchase at the test store. Hooks that capture a
 * variable read it at each call, so a test can change the level or an offer between two steps.
 */
#include "popups/currency/CurrencyTest.h"

#include "engine/drawing/Screen.h"
#include "framework/time/ClockHooks.h"
#include "platform/ZQBaseSDKManager.h"
#include "popups/rewards/CommonRewardDialog.h"
#include "services/AdsManager.h"
#include "services/InAppBillingManager.h"
#include "services/Phone.h"
#include "shop/ads/ZQRewardAdsManager.h"
#include "shop/page/Shop.h"
#include "shop/page/ShopHooks.h"
#include "shop/products/ProductHooks.h"
#include "shop/products/ShopDataManager.h"
#include "shop/purchases/PurchaseHooks.h"
#include "ui/binding/ZQUIButton.h"
#include "ui/sprites/ZQResourceLoader.h"

namespace
{
// A second listener for ad rewards, which joins the manager as soon as it is constructed. Its
// count must stay at 0 while the shop plays an ad of its own.
struct OtherAdPage final : ZQRewardAdsDelegate
{
    OtherAdPage() { ZQRewardAdsManager::Instance().AddDelegate(this); }
    void OnAdsRewarded(AdPosition) override { rewards++; }
    int rewards = 0;
};

// The shop with the game's own products, for a player in kitchen 1-2 who may watch ads.
class ShopTest : public CurrencyTest
{
protected:
    ShopTest()
    {
        Replace(ClockHooks::currentTime, [] { return std::optional<DateTime>(); });
        Replace(ClockHooks::networkTimeValid, [] { return std::optional(true); });
        Replace(PlayerHooks::latestLevel, [this] { return latest; });
        Replace(PlayerHooks::levelStars, [](int, int, int) { return 3; });
        Replace(ShopHooks::showFreeDiamonds, [this] { leavingOffers++; });
        // The default answer is no, so a free offer counts as open only if its name has an entry
        // of its own. FreeDiamonds gets the shop's own rule here, and tests add LuckyWheel when
        // they need it.
        Replace(ProductHooks::freeOffers, [] { return false; });
        ProductHooks::freeOffers.Add("FreeDiamonds", ShopVisit::IsFreeDiamondsOnOffer);
        ZQResourceLoader::Instance().LoadResourceAsync();
        ZQBaseSDKManager::Instance();
        // Gives the loading and the new managers a few frames before the privacy answer arrives.
        Run(0.05);
        libmediation::AdsManager::Instance().onPrivacyAccepted(false, true);
    }

    static std::shared_ptr<Shop> OpenShop() { return ZQUIDialogManager::GetDialog<Shop>(); }
    void Open(Action<> closed = {})
    {
        Shop::Show(closed);
        Run(0.4);
    }
    void Close()
    {
        OpenShop()->OnClose();
        Run(0.3);
    }
    // Looks among the big items first, then the small ones. It returns null if neither group has
    // the name, which is how tests check that an item is gone.
    static Node* Slot(const std::string& name)
    {
        const Node& content = *OpenShop()->Find("Bg/Scroll View/Viewport/Content");
        Node* big = content.Find("BigGroup/" + name);
        return big ? big : content.Find("SmallGroup/" + name);
    }
    // Lists the slots in page order, group by group, so one string checks both which items are
    // shown and how they are sorted.
    static std::string Items()
    {
        std::string names;
        for (const Node* group : OpenShop()->Find("Bg/Scroll View/Viewport/Content")->Children())
            for (const Node* slot : group->Children()) names += (names.empty() ? "" : " ") + slot->Name();
        return names;
    }
    // The item must be on the page, since the slot is used without a null check. Time doesn't run
    // here, so a test that needs the result calls Run, Wait or Pay afterwards.
    static void Tap(const std::string& item, const std::string& button)
    {
        Slot(item)->Find("item/" + button)->Get<ZQUIButton>()->SimTouched();
    }
    static void ShowMore() { OpenShop()->Find("Bg/btn_more")->Get<ZQUIButton>()->SimTouched(); }
    void Pay()
    {
        libmediation::InAppBillingManager::Instance().ConfirmPayment();
        Run(0.3);
    }

    // The hook reads this at each call, so a test may set another place before it opens the shop.
    LevelPlace latest{1, 2, 20};
    int leavingOffers = 0;
};
} // namespace

// The first page sorts by position and the full page by priority. FreeDiamonds has position 7 and
// priority 5, so it comes last on the first page but before cakes (7) and gems (8) on the full
// one. The first page leaves out chest, the third big item, and cakes, which has no position.
TEST_F(ShopTest, LaterFeaturesTakeTheirPlacesOnBothPages)
{
    WriteTable("ShopDataConfig", R"(
{"id":1,"description":"pass","product_id_internal":"pass","ProductType":103,"big_size":true,"priority":1,"position":1},
{"id":2,"description":"chest","product_id_internal":"chest","ProductType":101,"big_size":true,"priority":3,"position":3},
{"id":3,"description":"deal","product_id_internal":"deal","ProductType":101,"big_size":true,"priority":2,"position":2},
{"id":4,"description":"ads","product_id_internal":"com.velkomarun.noadspack4.299","ProductType":103,"priority":6,"position":6},
{"id":5,"description":"LuckyWheel","ProductType":105,"priority":4,"position":4},
{"id":6,"description":"FreeDiamonds","ProductType":105,"priority":5,"position":7},
{"id":7,"description":"gems","product_id_internal":"gems","ProductType":101,"priority":8,"position":5},
{"id":8,"description":"cakes","product_id_internal":"cakes","ProductType":101,"priority":7})");
    LoadTables({"ShopDataConfig"});
    Write("Assets/pass.prefab", R"(<use template="Assets/Duviriz/UI_Pub/Prefab/shop/item.prefab"/>)");
    std::string passItem = "Assets/pass.prefab";
    Replace(PlayerHooks::isPassRunning, [] { return true; });
    Replace(ShopHooks::itemPrefab, [&](const auto& row) { return row.description == "pass" ? passItem : ""; });
    ProductHooks::freeOffers.Add("LuckyWheel", [] { return true; });
    Open();
    EXPECT_EQ(Items(), "pass deal LuckyWheel gems ads FreeDiamonds");

    // The pass loses its slot when its prefab can't be found, and the other items still appear.
    // Removing the ads takes away the ads pack as well.
    passItem = "missing.prefab";
    user.RemoveInterstitial();
    ShowMore();
    EXPECT_EQ(Items(), "deal chest LuckyWheel FreeDiamonds cakes gems");
}

TEST_F(ShopTest, ItFitsAWindowThatHasChangedItsShape)
{
    const auto scale = [] { return OpenShop()->Find("Bg/Scroll View/Viewport/Content")->Scale().y; };
    const auto moreAt = [] { return OpenShop()->Find("Bg/btn_more")->At().y; };
    Open();
    // Taken before any change of size, to show at the end that nothing of the narrow layout is
    // left over.
    const float usualMoreAt = moreAt();
    Screen::SetSize({1600, 720});
    Run(0.1);
    const auto changed = std::pair(scale(), moreAt());
    EXPECT_LT(changed.first, 1);
    // A page opened at this size must match one that was resized while open, so both ways have to
    // reach the same scale and button position.
    Close();
    Open();
    EXPECT_EQ(std::pair(scale(), moreAt()), changed) << "as if it had been opened there";
    Screen::SetSize({1024, 768});
    Run(0.1);
    EXPECT_EQ(scale(), 1);
    EXPECT_FLOAT_EQ(moreAt(), usualMoreAt);
}

TEST_F(ShopTest, ChinaGetsOneSkipPackInPlaceOfNoAds)
{
    ZQGameConfigManager::Instance().SetChannel(CHANNEL::ZQ_Android_CN);
    // The hook chooses which skip pack is on sale. The other skip pack and the no-ads pack must
    // then stay away even from the full page.
    Replace(ShopHooks::skipAdsPack,
            [] { return ShopDataManager::Instance().GetProductByProductID("com.velkomarun.skipadspack2"); });
    Open();
    ShowMore();
    Run(0.1);
    EXPECT_FALSE(Slot("noadspack4") || Slot("skipadspack3"));
    ASSERT_TRUE(Slot("skipadspack2"));
    EXPECT_EQ(TextsOf(*Slot("skipadspack2")), "Ad Skips ￥ 18 35");
    Tap("skipadspack2", "bg/btn_price");
    Pay();
    EXPECT_FALSE(Slot("skipadspack2")) << "the player has chances now";
}

TEST_F(ShopTest, TheWheelsItemIsRebuiltAfterTheWheel)
{
    bool isFree = true;
    ProductHooks::freeOffers.Add("LuckyWheel", [] { return true; });
    Replace(ShopHooks::isWheelSpinFree, [&] { return isFree; });
    Replace(ShopHooks::showLuckyWheel, [&](Action<> closed) {
        isFree = false;
        closed();
        CommonRewardDialog::ShowDiamondReward(1, {.autoCollection = true});
    });
    Open();
    EXPECT_EQ(TextsOf(*Slot("LuckyWheel")), "Lucky Wheel Free ");
    Tap("LuckyWheel", "btn_spin");
    Run(4);
    EXPECT_EQ(TextsOf(*Slot("LuckyWheel")), "Lucky Wheel Spin");
}

TEST_F(ShopTest, FreeDiamondsArePaidOnceAndByTheShopAlone)
{
    // Three listeners besides the shop: one stays registered, one is removed by hand and one is
    // destroyed. At the end only the first may be left in the list.
    OtherAdPage waiting, removed;
    auto destroyed = std::make_unique<OtherAdPage>();
    ZQRewardAdsManager& ads = ZQRewardAdsManager::Instance();
    Open();
    ads.RemoveDelegate(&removed);
    destroyed.reset();

    // The reward may come before or after the ad collapses, and may come twice. Either story must
    // pay a single time, with 2 to 4 diamonds accepted.
    for (const Story& events : {Story{"AdsRewarded", "AdsCollapsed"}, {"AdsCollapsed", "AdsRewarded", "AdsRewarded"}})
    {
        const int before = OwnedDiamonds();
        // The ad service stays silent, so the messages sent below are the only events of this ad.
        Phone::SetAnswers(Phone::Service::Ads, Phone::Answers::Silent);
        // An hour ends the cooldown left by the previous round, and the page is then rebuilt so
        // that the item is back to be tapped.
        Wait(3600);
        OpenShop()->UpdateView();
        Tap("FreeDiamonds", "btn_ad");
        for (const std::string& event : events)
            Phone::SendMessage("HandleAdsResult", R"({"data":{"adType":"video","adPlatform":"test","adRevenue":0,
                "is_pop_replace":"no","adEvent":")" + event +
                                                      "\"}}");
        Run(0.2);
        EXPECT_NEAR(OwnedDiamonds() - before, 3, 1) << "before any dialog is tapped";
        EXPECT_FALSE(Slot("FreeDiamonds")) << "it cools down";
    }
    EXPECT_EQ(waiting.rewards, 0);
    ZQUIDialogManager::OnCloseAllDialog();
    Run(0.1);
    // The closed shop must have taken itself off the list too.
    EXPECT_EQ(ads.AllDelegates(), std::vector<ZQRewardAdsDelegate*>{&waiting});
}

TEST_F(ShopTest, LeavingWithoutBuyingOffersFreeDiamondsEveryFiveMinutes)
{
    int closed = 0;
    Open([&] { closed++; });
    // The second call's callback is dropped: closed ends at 1, not 10 or 11.
    Open([&] { closed += 10; }); // it is open already
    Close();
    EXPECT_EQ(closed, 1);
    EXPECT_EQ(leavingOffers, 1);

    // 290 seconds after the first offer is still within the five minutes, so this visit makes
    // none. The next 20 seconds pass the limit, but that visit ends with a purchase. The count
    // therefore stays at 1 until the last visit, which buys nothing.
    Wait(290);
    Open();
    Close();
    Wait(20);
    Open();
    Tap("diamonds1", "btn_price");
    Pay();
    Close();
    ZQUIDialogManager::OnCloseAllDialog();
    EXPECT_EQ(leavingOffers, 1);
    Open();
    Close();
    EXPECT_EQ(leavingOffers, 2);
}

TEST_F(ShopTest, TheNoAdsPackCostsLessUntilItsHalfHourIsOver)
{
    int thanks = 0;
    // Returning true reports that the thanks were shown, so the common reward dialog must not
    // appear as well.
    Replace(PurchaseHooks::showAdsRemoved, [&](Action<>) { return ++thanks > 0; });
    latest = {1, 3, 1};
    Open();
    EXPECT_EQ(TextsOf(*Slot("noadspack4")), "No Ads $0.99 30:00 $2.99");
    OpenShop()->UpdateView();
    EXPECT_EQ(TextsOf(*Slot("noadspack4")), "No Ads $0.99 30:00 $2.99") << "also on the page built anew";
    // One second more than the 1800 of the offer.
    scene.Frame(1801);
    Run(0.1);
    EXPECT_EQ(TextsOf(*Slot("noadspack4")), "No Ads $ 2.99");
    Tap("noadspack4", "bg/btn_price");
    Pay();
    // The purchase made after the offer has ended must be for the full-price product.
    EXPECT_EQ(libmediation::InAppBillingManager::Instance().GetPurchases().owned,
              Story{"com.velkomarun.noadspack4.299"});
    EXPECT_EQ(thanks, 1);
    EXPECT_FALSE(ZQUIDialogManager::GetDialog<CommonRewardDialog>());
}
