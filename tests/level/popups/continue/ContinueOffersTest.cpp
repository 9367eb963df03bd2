/*
 * Plays runs in the test kitchen until a rule is broken or time runs out, then presses the buttons
 * of the offer to play on. The results are read from the fight state, the stock of SecondChance,
 * the diamonds and the counts of starts and retries. A further Open begins a new run, which brings
 * back what a run allows once, such as the ad and the pack. Hooks and the answers of the ad
 * service are set before the press that depends on them.
 */
#include "config/Enum_CD0_GConfig_data.h"
#include "config/Enum_CD2_1_Guide_gt.h"
#include "level/popups/continue/ZQ_Popup_End.h"
#include "level/popups/lose/LosingTest.h"
#include "level/popups/revive/RevivePack.h"
#include "popups/currency/CurrencyHooks.h"
#include "popups/rewards/CommonRewardDialog.h"
#include "services/InAppBillingManager.h"
#include "services/Phone.h"
#include "shop/ads/ZQRewardAdsManager.h"
#include "shop/products/ShopDataManager.h"

namespace
{
using ContinueOffersTest = LosingTest;

TEST_F(ContinueOffersTest, BothKindsRaiseOnePriceAndAnItemGoesFirst)
{
    int shopVisits = 0;
    Replace(CurrencyHooks::openShop, [&] { shopVisits++; });
    Open();
    SetStock(Item::SecondChance, 1);
    SetDiamonds(50 + 100 + 120 + 149);
    BreakARule();
    EXPECT_TRUE(level.ConditionTriggered);
    Press("buttons/btn_use");
    EXPECT_EQ(Stock(Item::SecondChance), 0);

    for (const int price : {50, 100, 120})
    {
        // The middle round runs out of time and the other two break a rule, so the rise from 50
        // over 100 to 120 shows that both kinds count on one price. The item used above did not
        // raise it.
        price == 100 ? RunOut() : BreakARule();
        EXPECT_EQ(TextsOf(Part("buttons/btn_cost/num")), Format("{0} ", price));
        const int before = Diamonds();
        // Without a wait, the close comes right behind the payment. The payment must win: the
        // price goes once and the level continues.
        Press("buttons/btn_cost", 0);
        Press("btn_close"); // too late
        EXPECT_EQ(before - Diamonds(), price);
        EXPECT_EQ(level.FightState(), ZQ_FightState::Start);
    }

    RunOut();
    Press("buttons/btn_cost"); // one diamond short
    EXPECT_EQ(shopVisits, 1);
    EXPECT_EQ(Diamonds(), 149);
    EXPECT_EQ(PopupName(), "ZQ_Popup_End");
    // The one item and the three payments make 4; the offer that sent the player to the shop adds
    // nothing.
    EXPECT_EQ(Data().GetProgress().RetryCount, 4);
}

TEST_F(ContinueOffersTest, ALessonMakesItFree)
{
    Replace(ContinueHooks::isLessonDue, [](auto lesson) { return lesson == Enum_CD2_1_Guide_gt::TrashSecondChance; });
    ContinueOffer* taught = nullptr;
    Replace(ContinueHooks::showLesson, [&](auto, ContinueOffer& offer) { taught = &offer; });
    Open();
    SetStock(Item::SecondChance, 1);
    BreakARule();
    ASSERT_NE(taught, nullptr);
    EXPECT_EQ(ButtonsOf(Part("buttons")), "use ");
    EXPECT_FALSE(Part("LeftPanel").IsActive());
    // The handler is called directly, as the lesson would do it. The continue is free, so the
    // stock stays at 1.
    taught->OnBtn_btn_use();
    Run(0.5);
    EXPECT_EQ(level.FightState(), ZQ_FightState::Start);
    EXPECT_EQ(Stock(Item::SecondChance), 1);
    EXPECT_FALSE(level.ConditionTriggered);
}

TEST_F(ContinueOffersTest, ARunHasOneAdWhichCanBeAskedForAgainWhileItFails)
{
    using Phone::Answers;
    for (const Answers answers : {Answers::Ok, Answers::Late, Answers::Fail, Answers::Silent})
    {
        SCOPED_TRACE(NameOf(answers));
        const bool fails = answers == Answers::Fail || answers == Answers::Silent;
        Phone::SetAnswers(Phone::Service::Ads, Answers::Ok);
        Open();
        BreakARule();
        Phone::SetAnswers(Phone::Service::Ads, answers);
        // After a failure the offer must be back with both buttons within 6 seconds. An ad that
        // plays, even a late one, gets 22 to finish and continue the run.
        Press("buttons/btn_ad", fails ? 6 : 22);
        if (fails)
        {
            EXPECT_EQ(ButtonsOf(Part("buttons")), "ad cost ");
            EXPECT_FALSE(level.WatchingAd());
            Phone::SetAnswers(Phone::Service::Ads, Answers::Ok);
            Press("buttons/btn_ad", 22);
        }
        EXPECT_EQ(Data().GetProgress().RetryCount, 1);
        RunOut();
        EXPECT_EQ(ButtonsOf(Part("buttons")), "cost ");
    }
}

TEST_F(ContinueOffersTest, AnAdThatIsRewardedAsThePlayerGivesUpBringsAnItem)
{
    Open();
    BreakARule();
    Phone::SetAnswers(Phone::Service::Ads, Phone::Answers::Silent);
    Press("buttons/btn_ad", 6);
    // The reward arrives after the closing but before another frame. The player has already given
    // up, so it cannot continue the level and goes into the stock instead.
    ZQUIDialogManager::OnCloseAllDialog();
    ZQRewardAdsManager::Instance().OnNativeAdsRewarded(/*needInvokeClose=*/false); // in that very frame
    Run(1);
    EXPECT_EQ(Stock(Item::SecondChance), 1);
    EXPECT_EQ(level.FightState(), ZQ_FightState::WaitQuit);
}

TEST_F(ContinueOffersTest, GivingUpWarnsFirstAndADoubleTapDoesNotCount)
{
    Open();
    BreakARule();
    // The escape follows a tenth of a second after the first close. It must not pass for the
    // confirmation, so the warning has to be still there.
    Press("btn_close", 0.1);
    ZQInputController::DispatchEscapePressedEvent();
    Run(0.5);
    EXPECT_EQ(TextsOf(Part("confirm/bg/Content")), "1 ") << "the energy";
    EXPECT_EQ(ButtonsOf(Part("buttons")), "ad cost ");
    Press("btn_close");
    EXPECT_EQ(level.LoseConditionType(), Enum_CF2_1_lc::Trash);

    GUserData::Instance().AddIthewTime(600);
    Open();
    RunOut();
    Press("btn_close");
    EXPECT_EQ(level.FightState(), ZQ_FightState::WaitQuit) << "nothing is at stake";
}

TEST_F(ContinueOffersTest, ItWaitsItsTurnAndAnswersHoweverItIsClosed)
{
    Open();
    ZQUIDialogManager::ShowDialog<ZQ_Popup_End_Guest>(ContinueOffer::Data{});
    BreakARule();
    EXPECT_EQ(PopupName(), "ZQ_Popup_Condition");
    ZQUIDialogManager::OnCloseAllDialog();
    EXPECT_EQ(level.FightState(), ZQ_FightState::WaitQuit);
}

TEST_F(ContinueOffersTest, AnEventsLevelCanBeRestartedForAnAdOrDiamonds)
{
    Open({.type = LevelType::Yacht});
    SetDiamonds(35);
    BreakARule();
    EXPECT_EQ(ButtonsOf(Part("buttons")), "ad cost ");
    Press("btn_close");
    EXPECT_EQ(ButtonsOf(Part("buttons")), "ad_restart cost ");
    Press("buttons/btn_ad_restart", 12);
    EXPECT_EQ(starts, 2);
    EXPECT_EQ(PopupName(), "") << "no loss";

    level.WatchedVideo = true;
    BreakARule();
    Press("btn_close");
    EXPECT_EQ(ButtonsOf(Part("buttons")), "replay cost ");
    Press("buttons/btn_replay", 3);
    EXPECT_EQ(Diamonds(), 0);
    EXPECT_EQ(starts, 3);
}

// ---- the revive pack

TEST_F(ContinueOffersTest, ThePacksTierFollowsPaymentsAndDiamonds)
{
    // Cents paid, diamonds owned, expected product. Without payments the diamonds decide, changing
    // the product between 79 and 80. After a payment of a single cent even 0 diamonds give
    // 1200082, and from 499 cents it is 1200083.
    const std::array<int, 3> cases[] = {
        {0, 79, 1200088}, {0, 80, 1200082}, {1, 0, 1200082}, {498, 0, 1200082}, {499, 0, 1200083}};
    for (const auto [cents, diamonds, product] : cases)
        EXPECT_EQ(RevivePack::Instance().ProductOnSale(RevivePack::Tier(cents, diamonds))->id, product) << cents;
}

TEST_F(ContinueOffersTest, ThePackBringsOneItemAndTakesOneAlsoAfterACancelledPurchase)
{
    constexpr const char* Buy = "LeftPanel/Container/Viewport/Content/LeftPanelRestore(Clone)/Bg/btn_act";
    auto& store = libmediation::InAppBillingManager::Instance();
    Open();
    SetStock(Item::SecondChance, 2);
    BreakARule();
    Press(Buy);
    store.CancelPayment();
    Run(0.5);
    Press("buttons/btn_use");

    BreakARule();
    const int diamonds = Diamonds();
    Press(Buy);
    store.ConfirmPayment();
    Run(1);
    EXPECT_EQ(Stock(Item::SecondChance), 2);
    EXPECT_EQ(Diamonds(), diamonds + 80);
    CommonRewardDialog::DelayAutoCollectReward(0);
    // Time runs until the last popup is gone. The limit of 10 seconds lets a stuck dialog fail the
    // checks below instead of looping forever.
    for (int second = 0; second < 10 && Popup(); second++) Run(1);
    EXPECT_EQ(level.FightState(), ZQ_FightState::Start);
    EXPECT_EQ(Stock(Item::SecondChance), 1);
    EXPECT_TRUE(ShopDataManager::Instance().GetProductByID(1200083)->IsPurchased()) << "the whole family";

    // With the purchase marks removed, the hidden panel can be put down to the limit of one pack a
    // run.
    for (const ShopDataConfig& product : ShopDataManager::Instance().ShopDataConfigs()) product.UnPurchase();
    RunOut();
    EXPECT_FALSE(Part("LeftPanel").IsActive()) << "once in a run";
    Open();
    RunOut();
    EXPECT_TRUE(Part("LeftPanel").IsActive());
}
} // namespace
