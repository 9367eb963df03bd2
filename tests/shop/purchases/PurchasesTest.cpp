/*
 * Follows purchases, restores and codes from the request to the goods, the listeners and the
 * confirmation of the order. Most tests choose how the store answers (at once, late, twice or not
 * at all), then compare the player's diamonds and items with the orders still waiting. An order
 * waits until its goods are granted, and RestorePurchase asks for the waiting ones again. The sums
 * start from the fixture's 30 diamonds, so 30 + 60 means that one heap was delivered once. The
 * last tests cover prices, the no-ads discount and items that depend on a product.
 */
#include "shop/purchases/PurchaseTest.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "engine/system/Device.h"
#include "framework/events/ZQEventDispatcher.h"
#include "platform/analytics/StatisticsManager.h"
#include "popups/rewards/RestoreRewardDialog.h"
#include "popups/rewards/RewardRows.h"
#include "shop/products/CurrencyCodeUpdater.h"
#include "shop/products/IAPItem.h"
#include "shop/purchases/ZQCDKeyManager.h"
#include "shop/purchases/ZQNoAdsDiscountChecker.h"
#include "ui/language/ZQLanguageManager.h"
#include "ui/tips/MessageTips.h"

namespace
{
using Words = const std::string&;
int PurchaseCount() { return StatisticsManager::GetEventCount(StatisticsManager::Counter::PurchaseCount); }
} // namespace

TEST_F(PurchaseTest, GrantsEveryKindOfContentAndPaysForAnAvatarOwnedBefore)
{
    // The avatar of the pack is owned beforehand, so it is paid out as 50 diamonds, and the total
    // is 30 + 200 + 50 = 280.
    AddressableAssetManager::Instance().GetRows<AvatarConfig>()[0].Unlock();
    RewardReceipt receipt;
    // The receipt is taken while the listeners are told, as a page would do to show the goods.
    Products().AddDelegate([&](Words, bool, Words, Words) { receipt = Products().TakeReceipt(); });
    Buy("starter");

    EXPECT_EQ(OwnedDiamonds(), 30 + 200 + 50);
    EXPECT_EQ(user.GetConfigValueIntP2(Key::S_Coin, 1), 1500);
    EXPECT_EQ(user.GetItemCount(Item::UltraCooker), 3 + 3);
    EXPECT_EQ(user.GetItemCount(Item::Cake), 1);
    EXPECT_EQ(user.GetItemBufSeconds(Item::UltraCookerTimed), 600);
    // The prop 109140_30 gives 30 minutes, that is 1800 seconds, with one second allowed for the
    // time the purchase takes.
    EXPECT_NEAR(user.GetIthewTimeSeconds(), 1800, 1);
    EXPECT_TRUE(user.GetPurchaseuUlimitedThewStatus());
    // The row doesn't ask for the ads to be removed; its price of 4.99 is enough.
    EXPECT_TRUE(user.IsInterstitialRemoved());
    EXPECT_EQ(receipt.Reward(), Product("starter").Contents());
    EXPECT_EQ(receipt.ExchangedAvatars(), std::vector{8011});
    EXPECT_EQ(TakeToast(), "Thank you!");
    EXPECT_FALSE(OperationLoading::IsShown());
    EXPECT_EQ(Diamonds(), "280") << "no page shows the goods, so the bar isn't left frozen";
}

TEST_F(PurchaseTest, ItsStepsRunInOrderWhicheverOfThemFail)
{
    Story steps;
    // Writes down the state at the moment of each step: the diamonds, the bought mark, the
    // purchase count and the orders still open.
    const auto note = [&](const std::string& step) {
        steps.push_back(Format("{0}: {1} diamonds, bought {2}, counted {3}, open {4}", step, OwnedDiamonds(),
                               Product("daily").IsPurchased(), PurchaseCount(), Store().GetPurchases().waiting.size()));
    };
    // Takes any arguments, so the same failure serves as a family step and as a listener.
    const auto failing = [&](const char* step) {
        return [=](auto&&...) {
            note(step);
            throw std::runtime_error("no milk");
        };
    };
    // The text "dai" matches daily but not heap. The family pays 10 * 7 = 70 diamonds, which with
    // the first 30 makes the 100 seen in every step.
    Replace(ProductFamilies::all,
            ProductFamily{.idText = "dai",
                          .diamonds = [](const ShopDataConfig& row, const PayOrigin&) { return row.diamond * 7; },
                          .afterContents = failing("contents"),
                          .afterMark = failing("mark"),
                          .afterListeners = failing("end")});
    Replace(PurchaseHooks::recordPayment, [&](const auto& payment) { note(Format("record {0}", payment.usCents)); });
    Products().AddDelegate(failing("first listener"));
    Products().AddDelegate([&](Words page, bool, Words id, Words) { note(page + " " + id); });
    Buy("daily");

    // The goods come first, then the payment record, the bought mark, the listeners, the count and
    // the family's end. The order is still open in every step, so a stop halfway can't lose it; it
    // is confirmed only after the last one.
    EXPECT_EQ(steps, (Story{"contents: 100 diamonds, bought 0, counted 0, open 1",
                            "record 199: 100 diamonds, bought 0, counted 0, open 1",
                            "mark: 100 diamonds, bought 1, counted 0, open 1",
                            "first listener: 100 diamonds, bought 1, counted 0, open 1",
                            "Page daily: 100 diamonds, bought 1, counted 0, open 1",
                            "end: 100 diamonds, bought 1, counted 1, open 1"}));
    EXPECT_EQ(Store().GetPurchases().waiting, Story{});
    // Four steps throw: contents, mark, the first listener and end. Each is logged and none stops
    // the next.
    EXPECT_EQ(TakeErrors().size(), 4u);

    steps.clear();
    hasNetworkTime = false;
    Buy("heap");
    EXPECT_EQ(steps.size(), 2u) << "only the listeners: another family, and no record on the phone's clock";
}

TEST_F(PurchaseTest, AGrantedOrderIsConfirmedThoughItsRecordAndTheRefreshFail)
{
    // A plain function pointer, so that the handler taken off the event below is the same one that
    // was added.
    void (*fail)() = [] { throw std::runtime_error("no milk"); };
    Replace(PurchaseHooks::recordPayment, [=](const auto&) { fail(); });
    ZQEventDispatcher::AddEventAction(GameEvents::UpdateMapFloatData, fail);
    Buy("heap");
    ZQEventDispatcher::RemoveEventAction(GameEvents::UpdateMapFloatData, fail);
    EXPECT_EQ(std::ranges::count(TakeErrors(), "no milk"), 2);

    // The order was confirmed in spite of both failures, so this restore finds nothing and the
    // diamonds stay at 90.
    Products().RestorePurchase(false);
    Run(0.4);
    EXPECT_EQ(OwnedDiamonds(), 30 + 60);
    EXPECT_EQ(Store().GetPurchases().waiting, Story{});
}

TEST_F(PurchaseTest, AnOrderBringsTheItemsThatItsBuyerWasShown)
{
    const int cookers = user.GetItemCount(Item::UltraCooker), instant = user.GetItemCount(Item::InstantCook),
              cakes = user.GetItemCount(Item::Cake);
    // Leaves an order open by keeping the store silent, changes something meanwhile, then lets a
    // restore deliver it.
    const auto deliverAfter = [this](const std::function<void()>& update) {
        Phone::SetAnswers(Phone::Service::Purchase, Phone::Answers::Silent);
        Buy("revised");
        update();
        Phone::SetAnswers(Phone::Service::Purchase, Phone::Answers::Ok);
        Products().RestorePurchase(false);
        Run(1);
    };
    // The order was placed for 109101_1, and the note kept with it wins over the new row.
    deliverAfter([] { Product("revised").props = "109103_1"; });
    EXPECT_EQ(user.GetItemCount(Item::UltraCooker), cookers + 1);
    const auto forgetNotes = [this] { user.GetDataBase().DeleteAll("OrderedProps_"); };
    // Without a note the buyer may have seen either list, so the order brings both: two cakes from
    // formerProps and one InstantCook from the changed props. The restore further down does the
    // same again, which makes four cakes and two InstantCook in all.
    deliverAfter(forgetNotes); // version 1.4.0 kept none
    EXPECT_EQ(user.GetItemCount(Item::Cake), cakes + 2);
    forgetNotes();
    ReceiveRestore("revised"); // on another phone
    EXPECT_EQ(user.GetItemCount(Item::Cake), cakes + 4);
    EXPECT_EQ(user.GetItemCount(Item::InstantCook), instant + 2); // either version may have sold it
}

TEST_F(PurchaseTest, AnOrderIsDeliveredOnceWhateverItsProductCountsAs)
{
    int expected = 30;
    for (const auto& [product, diamonds] : {std::pair{"heap", 60}, {"daily", 10}, {"gift", 7}})
    {
        SCOPED_TRACE(product);
        Phone::SetAnswers(Phone::Service::Purchase, Phone::Answers::Silent);
        Buy(product);
        // The product now counts as bought although its order is still open. The order must be
        // delivered all the same, since the mark doesn't show that it was.
        Product(product).Purchase(/*needProcessRemoveAds=*/false); // as a code does, or the save of another phone

        // Each answer comes twice from here on, also for the purchases after the loop.
        Phone::SetAnswers(Phone::Service::Purchase, Phone::Answers::Twice);
        Products().RestorePurchase(false);
        Run(1);
        EXPECT_EQ(OwnedDiamonds(), expected += diamonds);
        EXPECT_EQ(Store().GetPurchases().waiting, Story{});
    }
    Buy("heap");
    // The second answer to the first heap arrives while this new request is open. It must neither
    // pay again nor pass for the answer to the new one, so only 60 is added until the payment is
    // confirmed.
    Products().PurchaseItem(&Product("heap"), "Page");
    Run(1);
    EXPECT_EQ(OwnedDiamonds(), expected + 60) << "a new purchase, whose second answer finds the sheet open again";
    Store().ConfirmPayment();
    Run(1);
    EXPECT_EQ(OwnedDiamonds(), expected + 120);
}

// Heap gets no answer, gift a late one, and daily is answered at once. Daily's delivery must leave
// the other two orders open, or their goods would be lost.
TEST_F(PurchaseTest, InChinaAPurchaseDoesNotConfirmAnOrderWhoseAnswerIsLostOrLate)
{
    ZQGameConfigManager::Instance().SetChannel(CHANNEL::ZQ_Android_CN);
    Phone::SetAnswers(Phone::Service::Purchase, Phone::Answers::Silent);
    Buy("heap");
    Phone::SetAnswers(Phone::Service::Purchase, Phone::Answers::Late);
    Buy("gift");
    Phone::SetAnswers(Phone::Service::Purchase, Phone::Answers::Ok);
    Buy("daily");
    EXPECT_EQ(OwnedDiamonds(), 30 + 10);
    EXPECT_EQ(Store().GetPurchases().waiting, (Story{"heap", "gift"}));

    // The restore brings heap at once. The late answer for gift comes within the next 15 seconds
    // and pays its 7 a single time.
    Products().RestorePurchase(false);
    Run(0.4);
    EXPECT_EQ(OwnedDiamonds(), 30 + 10 + 60);
    Run(15);
    EXPECT_EQ(OwnedDiamonds(), 30 + 10 + 60 + 7);
    EXPECT_EQ(Store().GetPurchases().waiting, Story{});
}

TEST_F(PurchaseTest, WhatCannotBeBoughtNeverReachesTheStore)
{
    Story heard;
    Products().AddDelegate([&](Words, bool success, Words id, Words message) {
        if (!success) heard.push_back(id + " " + message);
    });
    // Only starter costs 499 cents, so the limit stops it alone.
    Replace(PurchaseHooks::isOverPayLimit, [](int cents) { return cents == 499; });
    Product("daily").Purchase(false);
    // No row has this id, so the listeners hear the id "error".
    Products().PurchaseItem(77, "Page");
    Buy("starter");
    Buy("daily");
    Device::PretendNetwork(false);
    // Without a network the listeners hear nothing; the player gets a message dialog instead.
    Buy("heap");
    Device::PretendNetwork(true);

    EXPECT_EQ(heard,
              (Story{"error productInfo 支付数据不能为空!", "starter 超过用户支付上限!", "daily 当前商品已经解锁!"}));
    EXPECT_TRUE(CharacterMessageTips::CharacterMessageTipsShowing());
    EXPECT_EQ(Store().GetPurchases().paid, 0);
    EXPECT_FALSE(OperationLoading::IsShown());
}

TEST_F(PurchaseTest, TheAutomaticRestoreAndAnEarlierOrderAreNoAnswerToAPurchase)
{
    // The purchase of heap stays unanswered while the other two messages arrive.
    Phone::SetAnswers(Phone::Service::Purchase, Phone::Answers::Late);
    Buy("heap");
    Receive("HandleIABNegative", R"({"type":"restore","isRestore":"true"})");
    EXPECT_EQ(TakeToast(), "");
    // Gift is granted on the spot, but the loading screen has to stay until heap is answered. The
    // sum at the end is 30 + 7 + 60.
    Receive("HandleIABPositive", R"({"msg":"gift"})");
    EXPECT_TRUE(OperationLoading::IsShown());
    Run(16);
    EXPECT_FALSE(OperationLoading::IsShown());
    EXPECT_EQ(OwnedDiamonds(), 30 + 7 + 60);
}

// Each case opens the loading screen with a restore or a code, sends one bad answer, and checks
// that the screen closes, how many errors are logged and what the player reads. Listeners must not
// be called at all.
TEST_F(PurchaseTest, ABadAnswerEndsTheWaitAndOnlyWhoMayHavePaidIsTold)
{
    Products().AddDelegate([](Words, bool, Words id, Words) { ADD_FAILURE() << id; });
    // Both services stay silent, so only the message of the case can end the wait.
    Phone::SetAnswers(Phone::Service::Purchase, Phone::Answers::Silent);
    Phone::SetAnswers(Phone::Service::Code, Phone::Answers::Silent);
    constexpr const char *Unclear = "hasn’t answered yet", *Silence = "", *Nothing = "Nothing restored",
                         *BadCode = "Code unavailable";
    const struct
    {
        const char *message, *text;
        std::size_t errors;
        const char* told;
    } cases[] = {
        {"HandleIABPositive", "", 1, Unclear},
        {"HandleIABPositive", R"({"msg":)", 1, Unclear},
        {"HandleIABPositive", R"({"msg":""})", 1, Unclear},
        {"HandleIABPositive", R"({"msg":"nothing we sell"})", 1, Unclear},
        {"HandleIABNegative", "", 0, Nothing},
        {"HandleIABNegative", "[1", 1, Silence},
        {"HandleIABNegative", R"({"type":"json"})", 1, Silence},
        {"HandleIABNegative", R"({"type":"json","data":{"sku":"heap","errorCode":"2"}})", 0, Silence},
        {"HandleIABNegative", R"({"type":"json","data":{"sku":"heap","errorCode":"7"}})", 0, Unclear},
        {"HandleIABNegative", R"({"type":"json","data":{"sku":"heap","errorCode":"100"}})", 0, Silence},
        {"HandleCDKEYSuccess", R"({"data":{"cdkey":"A","type":{"data":"[{"}}})", 1, BadCode},
        {"HandleCDKeyFailed", R"({"data":7})", 1, BadCode},
    };
    for (const auto& [message, text, errors, told] : cases)
    {
        SCOPED_TRACE(std::string(message) + text);
        TakeErrors();
        TakeToast();
        // Compares pointers, not text. This works because the cases hold the very pointer that the
        // constant does.
        if (told == BadCode)
            ZQCDKeyManager::Instance().VerifyCDKey("A");
        else
            Products().RestorePurchase(/*needLoading=*/true);
        Run(0.1);
        EXPECT_TRUE(OperationLoading::IsShown());
        Receive(message, text);
        EXPECT_FALSE(OperationLoading::IsShown());
        EXPECT_EQ(TakeErrors().size(), errors);

        // The player may be told by a dialog or by a toast. For the silent cases neither may have
        // any words.
        const auto dialog = ZQUIDialogManager::GetDialog<CharacterMessageTips>();
        const std::string words = dialog ? TextsOf(*dialog->GetNode()) : TakeToast();
        EXPECT_TRUE(*told ? words.find(told) != words.npos : words.empty()) << words;
        ZQUIDialogManager::OnCloseAllDialog();
        Run(0.1);
    }
    EXPECT_EQ(OwnedDiamonds(), 30);
    EXPECT_FALSE(user.GetDataBase().ReadBool("CDKEY_USE_RECORD_PREFIX_A")) << "it can be tried again";
}

TEST_F(PurchaseTest, AnOrderThatCannotBeDeliveredStaysOpen)
{
    // A variant of null means that the family has no product to give for this id, so nothing is
    // granted and the order must stay open.
    Replace(ProductFamilies::all, ProductFamily{.idText = "heap", .variant = [](auto&) { return nullptr; }});
    Buy("heap");
    EXPECT_EQ(Store().GetPurchases().waiting, Story{"heap"});
    EXPECT_EQ(TakeErrors(), Story{"ProcessProductObtain 错误的productId:heap"});

    Receive("HandleIABPositive", R"({"msg":"of a newer version"})");
    EXPECT_TRUE(CharacterMessageTips::CharacterMessageTipsShowing());
    EXPECT_FALSE(Products().IsPaymentUnclear()) << "each arrival at the map would ask for it, and say so";

    Replace(ProductFamilies::all, ProductFamily{.idText = "heap", .variant = [](auto&) { return &Product("gift"); }});
    // An unknown id in the list doesn't stop the ones after it. Heap now has a variant, so gift's
    // 7 diamonds are paid, and the purchase is counted and confirmed.
    Receive("HandleIABPositive", R"({"msg":"unknown,heap"})");
    EXPECT_EQ(OwnedDiamonds(), 30 + 7);
    EXPECT_EQ(PurchaseCount(), 1);
    EXPECT_EQ(Store().GetPurchases().waiting, Story{});
}

TEST_F(PurchaseTest, ARestoreSumsUpOnlyWhatItHasGranted)
{
    Story finished;
    // The family adds 5 coins to what a restore shows and notes the products that were carried
    // through to the end.
    Replace(ProductFamilies::all,
            ProductFamily{.afterListeners = [&](const auto& row, auto&) { finished.push_back(row.description); },
                          .restoredExtras = [](auto&) { return CommomRewardData{.coin = 5}; }});
    // A restore grants goods without telling the pages, so this listener must stay unused.
    Products().AddDelegate([](Words, bool, Words id, Words) { ADD_FAILURE() << id; });
    Product("starter").Purchase(false);

    ReceiveRestore("starter");
    EXPECT_EQ(TakeToast(), "") << "the automatic restore keeps quiet";
    EXPECT_EQ(PurchaseCount(), 0);
    EXPECT_FALSE(user.GetDataBase().HasKey("KEY_LAST_PURCHASE_TIMESTAMP")) << "it was bought long ago";

    // Any mark but "yes" is treated as a restore that the player asked for, so it shows a toast
    // and a summary. Starter is owned already, and the rows show only gift's 7 diamonds and the 5
    // extra coins, not starter's 200.
    Receive("HandleIABPositive", R"({"msg":"starter,gift","freeRestore":"maybe"})");
    EXPECT_EQ(OwnedDiamonds(), 30 + 7);
    EXPECT_EQ(TakeToast(), "Purchases restored");
    Run(0.5);
    EXPECT_EQ(TextsOf(scene.Find<RewardRows>()->GetNode()), "7 5");
    // Lets the summary go away, so that the check below can't find the old one.
    Run(6);

    ReceiveRestore("starter,gift");
    EXPECT_EQ(TakeToast(), "") << "nobody has asked for it";
    EXPECT_FALSE(scene.Find<RestoreRewardDialog>());
    EXPECT_EQ(finished, Story{"gift"});
    EXPECT_EQ(PurchaseCount(), 1);
    // With nothing left to grant, a restore that the player asked for still gets an answer.
    Products().RestorePurchase(true);
    Run(0.4);
    EXPECT_EQ(TakeToast(), "Nothing restored. Missing something? Retry later.");
}

TEST_F(PurchaseTest, TheNoAdsPackIsRestoredWithoutItsGift)
{
    int dialogs = 0;
    // The restore comes twice, but the dialog may appear once.
    Replace(PurchaseHooks::showAdsRemoved, [&](Action<>) { return ++dialogs > 0; });
    ReceiveRestore(NoAds);
    ReceiveRestore(NoAds);
    EXPECT_TRUE(user.IsInterstitialRemoved());
    EXPECT_FALSE(user.IsIthewInInfinite());
    EXPECT_EQ(dialogs, 1);
    EXPECT_FALSE(scene.Find<RestoreRewardDialog>());
    EXPECT_EQ(TakeToast(), "");
    EXPECT_EQ(TakeErrors().size(), 1u) << "the second time it is owned already";

    // Forgets the purchase so that the pack can be bought. Unlike the restore, the purchase gives
    // the unlimited thew of 109140_60.
    Products().ResetManagedPurchase();
    Buy(NoAds);
    EXPECT_TRUE(user.IsIthewInInfinite());
}

TEST_F(PurchaseTest, ARestoredSevenDayPackSaysSoThoughItPaysNothingYet)
{
    // The row has no contents, so the toast can't depend on whether the restore paid something.
    ReceiveRestore(SevenDays);
    EXPECT_EQ(TakeToast(), "Purchases restored");
}

TEST_F(PurchaseTest, ABadPriceCostsOnlyItself)
{
    // The first row has no price and the second names a product that isn't in the table. Gift
    // comes last and still gets its price: 450000000 micros are 450 yen.
    Receive("HandleIABQueryResult", R"({"msg":[{"productId":"heap"},
        {"productId":"gone","price_currency_code":"JPY","price_amount_micros":1000000},
        {"productId":"gift","price_currency_code":"JPY","price_amount_micros":450000000}]})");
    EXPECT_EQ(Product("gift").GetPriceString(), "450");
    EXPECT_EQ(TakeErrors().size(), 1u);
}

TEST_F(PurchaseTest, PricesThatTheStoreCouldNotTellAtTheStartComeOnceThereIsANetwork)
{
    Store().SetMarket({.currency = "JPY", .perDollar = 150});
    // The store is silent when the manager starts, so this first request for prices gets no
    // answer. The arrival of server time asks again, and 2.99 * 150 = 448.5 is written as 449.
    Phone::SetAnswers(Phone::Service::Purchase, Phone::Answers::Silent);
    ZQIAPManager::Instance().InitManager();
    Run(0.4);
    Phone::SetAnswers(Phone::Service::Purchase, Phone::Answers::Ok);
    ClockHooks::onServerTime();
    Run(0.4);
    EXPECT_EQ(Product("gift").GetPriceString(), "449");
}

TEST_F(PurchaseTest, PayingForgivesAnEnergyClockInTheFuture)
{
    constexpr const char* Since = "KEY_THEW_LAST_UPDATE_TIME";
    // A time 60 seconds ago is kept, while one 60 seconds ahead is cleared to 0.
    for (const auto& [product, ahead] : {std::pair{"heap", -60}, {"gift", 60}})
    {
        user.GetDataBase().WriteLong(Since, ZQTimeSystem::GetTimeStamp() + ahead);
        ZQIAPManager::Instance().ProcessProductObtain(product, {});
        EXPECT_EQ(user.GetDataBase().ReadLong(Since) == 0, ahead > 0);
    }
}

TEST_F(PurchaseTest, OnlyAndroidStoresInChinaKeepAPaymentLog)
{
    Buy("heap");
    EXPECT_FALSE(Files::Exists(Phone::File("payments.log")));
    ZQGameConfigManager::Instance().SetChannel(CHANNEL::ZQ_Android_CN);
    Buy("heap");
    ZQIAPManager::Instance().LogPropUse(Item::Cake, 3, 1);
    // A purchase writes two lines, before and after its goods: 90 diamonds, then 150. The first 90
    // come from the purchase on the other channel, which wrote nothing. The use of a prop logs the
    // difference as well, 3 - 1 = 2.
    EXPECT_EQ(Files::Read(Phone::File("payments.log")),
              "1 heap 当前关卡:1_1_1_0Diamond:90\n2 heap 当前关卡:1_1_1_0Diamond:150\n"
              "3  类型:道具_Cake,消耗前:3,消耗数量:2,消耗后:1,当前关卡:1_1_1_0\n");
    EXPECT_EQ(Store().GetPurchases().waiting, Story{});
}

TEST_F(PurchaseTest, TheNoAdsDiscountRunsForHalfAnHourOfUptimeEachDay)
{
    using Checker = ZQNoAdsDiscountChecker;
    const auto secondsLeftAt = [](int day, int uptime) {
        Clock::SetLocalTime({2026, 1, day, 10});
        // The extra half second keeps the uptime clear of a whole second, so the remaining time
        // can't tip over while the test runs.
        Device::PretendUptime(uptime + 0.5 - Clock::Now());
        return Checker::IsDiscountActive().value_or(Checker::Discount{}).remainingSeconds;
    };
    Replace(PlayerHooks::latestLevel, [] { return LevelPlace{1, 2, 30}; });
    EXPECT_EQ(secondsLeftAt(5, 5000), 0);
    Replace(PlayerHooks::latestLevel, [] { return LevelPlace{2, 1, 1}; });
    EXPECT_EQ(Checker::IsDiscountActive(), (Checker::Discount{true, 1800}));
    // Starts the offer at an uptime of 5000, so it ends at 6800. At 6799 there is 1 second left,
    // and at 5100 there are 1700, even if the date has gone back a day.
    Checker::RecordDiscountStartTime();
    EXPECT_EQ(secondsLeftAt(5, 6799), 1);
    EXPECT_EQ(secondsLeftAt(5, 6800), 0);
    // An uptime below the recorded start can't be measured against it, so the offer is over for
    // that day.
    EXPECT_EQ(secondsLeftAt(5, 100), 0) << "after a reboot";
    EXPECT_EQ(secondsLeftAt(4, 5100), 1700) << "a flight to the west";
    // A new day brings the full 1800 again. Nothing has recorded a start for it, so a second later
    // it is still 1800.
    EXPECT_EQ(secondsLeftAt(6, 9000), 1800);
    EXPECT_EQ(secondsLeftAt(6, 9001), 1800) << "it begins only when it is shown";
}

TEST_F(PurchaseTest, TheSymbolFollowsTheStoresCurrency)
{
    Node& label = Template::Parse("label", R"(<text name="symbol" add="CurrencyCodeUpdater"/>)")->Instantiate();
    // The label only follows the currency, so the product and the price of 1 are arbitrary.
    const auto symbolOf = [&](const char* code) {
        Products().UpdateProductRemotePriceAndCurrencyCode("heap", 1, code);
        Run(0.1);
        return TextsOf(label);
    };
    EXPECT_EQ(TextsOf(label), "$");
    EXPECT_EQ(symbolOf("CNY"), "CN￥");
    // A currency without a symbol is shown by its code.
    EXPECT_EQ(symbolOf("XYZ"), "XYZ");
    // The yuan sign needs no country mark within China.
    ZQGameConfigManager::Instance().SetChannel(CHANNEL::ZQ_IOS_CN);
    EXPECT_EQ(symbolOf("CNY"), "￥");
}

TEST_F(PurchaseTest, PricesAreWrittenAsInEnglishInEveryLanguage)
{
    // French would write a decimal comma, but 2.75 must keep its point. Yen and whole yuan amounts
    // are written without decimals.
    ZQLanguageManager::Instance().SetLanguageAsync("fr");
    Run(0.1);
    for (const auto& [currency, price, written] :
         {std::tuple{"EUR", 2.75f, "€2.75"}, {"JPY", 898.f, "JPY898"}, {"CNY", 18.f, "CN￥18"}})
    {
        Products().UpdateProductRemotePriceAndCurrencyCode("heap", price, currency);
        EXPECT_EQ(CurrencyCodeUpdater::WithSymbol(Product("heap").GetPriceString()), written);
    }
}

TEST_F(PurchaseTest, ATemplateNamesItsProductAndHidesItsNoAdsOffer)
{
    // The attribute sets the product of an IAPItem on the node, and RemoveAdsNode hides the node
    // once the ads are gone. Heap at 0.99 doesn't remove them, starter at 4.99 does.
    Node& node = Template::Parse("offer", R"(<node name="offer" IAPItem.productID="starter" add="RemoveAdsNode"/>)")
                     ->Instantiate();
    IAPItem& item = *node.Get<IAPItem>();
    EXPECT_EQ(item.GetShopDataConfig(), &Product("starter"));
    EXPECT_EQ(item.configID, Product("starter").id);
    Buy("heap");
    EXPECT_TRUE(node.IsActive());
    Buy("starter");
    EXPECT_FALSE(node.IsActive());
}
