/*
 * Drives the upgrade screen and its exchange dialog by taps and frames, then compares the saved
 * stars, coins and diamonds with what the purchase has to leave. The other tests go below the
 * screen: to the split of a price, the upgrade tables of several kitchens, a dish's price in a new
 * run, and an offer button that follows the player's diamonds. Progress and money are set before
 * the screen opens.
 */
#include "config/Enum_CD0_GConfig_k.h"
#include "level/engine/tables/ZQ_FightDataLoader.h"
#include "level/popups/start/LevelPopupTest.h"
#include "level/popups/upgrades/UpgradeFloat.h"
#include "level/popups/upgrades/ZQDialog_popup_upgradeExchange.h"
#include "level/popups/upgrades/ZQ_Popup_Upgrade.h"
#include "player/stores/GUserFightData.h"
#include "popups/currency/CurrencyHooks.h"

namespace
{
// In the crêperie: the pan (30) costs 150 and 660, the plates (40) 100; the strawberries (80) unlock at level 8.
class UpgradesTest : public LevelPopupTest
{
protected:
    static constexpr const char* BuyButton = "Bg/detail/content/btn/btn_cost";
    // An upgrade that has not been bought has 0 stars here, and its first purchase takes it to 2,
    // not 1.
    static int Stars(int upgrade) { return GUserFightData::Instance().GetUpgradeStar(1, 1, upgrade); }
    std::shared_ptr<ZQ_Popup_Upgrade> Open(bool inFight = false)
    {
        return Shown(ZQ_Popup_Upgrade::Show({.inFight = inFight}));
    }
};

TEST_F(UpgradesTest, MissingCoinsCostADiamondForEveryTwenty)
{
    // Missing coins are rounded up to whole diamonds: with 79 coins 21 are missing, one more than
    // a diamond covers, so 2 are due. With 500 coins the coin part stays at the price of 100.
    const std::pair<int, UpgradeCost> cases[] = {{0, {0, 5}},   {79, {79, 2}},   {80, {80, 1}},
                                                 {99, {99, 1}}, {100, {100, 0}}, {500, {100, 0}}};
    for (const auto& [coins, cost] : cases)
    {
        SetMoney(coins, 0);
        EXPECT_EQ(UpgradeCost::Of(100, 1), cost) << coins;
    }
}

TEST_F(UpgradesTest, ASecondTapDoesNotBuyAtAPriceThatIsNotShownYet)
{
    Reach(1, 5);
    SetMoney(810, 0);
    const auto screen = Open();
    // The first tap takes 150 of the 810 coins and leaves exactly the 660 that the next star
    // costs. The second tap could thus be paid for, so only the button's refusal keeps the star at
    // 2.
    for (int tap = 0; tap < 2; tap++)
    {
        screen->Find(BuyButton)->Get<ZQUIButton>()->OnTouchedCallBack();
        Run(0.25);
    }
    EXPECT_EQ(std::pair(Stars(30), Coins()), std::pair(2, 660));
    EXPECT_TRUE(screen->GetUpgradeItemById(40)->Recommend);

    Tap(*screen, BuyButton); // with exactly the price
    EXPECT_EQ(std::pair(Stars(30), Coins()), std::pair(3, 0));
    EXPECT_TRUE(Shows(*screen, "Bg/detail/content/max") && !Shows(*screen, BuyButton));
}

TEST_F(UpgradesTest, OnlyAPriceThatThePlayerHasChosenCanBePaidAtOnce)
{
    Reach(1, 5);
    SetMoney(810, 0);
    const auto screen = Open();
    Run(1);
    const ZQUIButton& buy = *screen->Find(BuyButton)->Get<ZQUIButton>();
    screen->GetUpgradeItemById(80)->LinkedObject()->Get<ZQUIButton>()->SimTouched(); // locked, so the button goes
    Run(0.3);
    screen->GetUpgradeItemById(40)->LinkedObject()->Get<ZQUIButton>()->SimTouched();
    Run(0.1);
    // A tap has chosen this price, so it can be paid 0.1 s later; a price that follows a purchase
    // locks the button instead.
    EXPECT_FALSE(buy.IsLocked());

    screen->Find(BuyButton)->Get<ZQUIButton>()->SimTouched();
    Run(1);
    EXPECT_EQ(Stars(40), 2);
    EXPECT_TRUE(buy.IsLocked()) << "the next star's price has taken its place";
}

TEST_F(UpgradesTest, AnExchangeThatHasEnoughCoinsAfterTheShopTakesOnlyThePrice)
{
    // The pan's 150 coins less 109 leave 41 missing, which takes 3 diamonds where the player has
    // 2. So the first tap on the exchange only opens the shop, and this hook fills the purse. The
    // second tap must work out the cost anew: 1000 - 150 = 850 coins and no diamonds.
    Replace(CurrencyHooks::openShop, [] { SetMoney(1000, 2); });
    Reach(1, 5);
    SetMoney(109, 2);
    const auto screen = Open();
    Tap(*screen, BuyButton);
    const auto exchange = ZQUIDialogManager::GetDialog<ZQDialog_popup_upgradeExchange>();
    EXPECT_EQ(TextOf(*exchange, "Bg/content/text1_3"), "3");
    Tap(*exchange, "Bg/btn_cost");
    EXPECT_EQ(Stars(30), 0);

    Tap(*exchange, "Bg/btn_cost");
    EXPECT_EQ(std::tuple(Stars(30), Coins(), Diamonds()), std::tuple(2, 850, 2));
}

TEST_F(UpgradesTest, TheTutorialUpgradesForTheCoinsThereAreButNothingLocked)
{
    Story closings;
    Replace(ZQ_Popup_Upgrade::onClosedOnMap,
            [&](bool hasUpgraded) { closings.push_back(hasUpgraded ? "bought" : "idle"); });
    Reach(1, 5);
    SetMoney(70, 9);
    // The strawberries are still locked at level 5, so the guide buys nothing and the screen
    // closes as idle. For the plates it takes the 70 coins there are, waives the other 30 and
    // leaves the diamonds alone.
    for (const int upgrade : {80, 40})
    {
        const auto screen = Open();
        screen->GetUpgradeItemById(upgrade)->OnSelect();
        screen->OnUpgradeGuide();
        screen->OnClose();
    }
    // Closing during a fight must not reach the map's hook, so closings keeps its two entries.
    Open(/*inFight*/ true)->OnClose();
    EXPECT_EQ(std::tuple(Stars(80), Stars(40), Coins(), Diamonds()), std::tuple(0, 2, 0, 9));
    EXPECT_EQ(closings, (Story{"idle", "bought"}));
}

TEST_F(UpgradesTest, BetterPlatesRaiseThePriceOfEveryDishOnThem)
{
    constexpr int CrepeWithCream = 4120;
    Reach(1, 5);
    auto loading = ZQ_FightDataLoader::Instance().LoadKitchenData(1, 1, LevelType::Main);
    while (!loading.IsOver()) Run(0);
    const auto tables = loading.await_resume();
    const auto priceInNextLevel = [&] {
        ZQ_FightDataManager run;
        run.Init(tables, 5, 1);
        return run.GetFoodPriceById(CrepeWithCream);
    };
    EXPECT_EQ(priceInNextLevel(), 15);
    KitchenUpgrades(tables).Upgrade(*tables->GetUpgradeConfigById(40));
    EXPECT_EQ(priceInNextLevel(), 16);
}

class WhileRich final : public UpgradeFloat
{
    void Bind(Binder&) override {}
    bool OnTimerUpdate() override { return GUserData::Instance().GetConfigValueIntP1(GUserData::Key::S_Diamond) > 0; }
};

TEST_F(UpgradesTest, AnOffersButtonHidesAndComesBack)
{
    Node& floats = Node::New("floats");
    Node& button = Node::New("offer", &floats);
    button.Add<WhileRich>();
    // The manager sits on the parent, which stays active, so the check goes on while the button
    // itself is inactive.
    floats.Add<ZQ_UpdateEntityManager>();
    for (const int diamonds : {0, 1, 0})
    {
        SetMoney(0, diamonds);
        Run(0.6);
        EXPECT_EQ(button.IsActive(), diamonds > 0);
    }
}

TEST_F(UpgradesTest, EveryStarOfEveryKitchenChangesAValueThatIsShown)
{
    for (const auto [world, kitchen] : {std::pair(1, 1), {1, 2}, {1, 3}, {1, 4}, {2, 1}})
    {
        auto loading = ZQ_FightDataLoader::Instance().LoadKitchenData(world, kitchen, LevelType::Main);
        while (!loading.IsOver()) Run(0);
        const auto tables = loading.await_resume();
        // An empty table would let the loop below pass without checking a row.
        ASSERT_FALSE(tables->GetUpgradeConfigList().empty());
        for (const CF6& row : tables->GetUpgradeConfigList())
        {
            const auto shownAt = [&row](std::size_t star) {
                return std::tuple(row.coins[star], row.seconds[star], row.portions[star]);
            };
            EXPECT_TRUE(shownAt(0) != shownAt(1) && shownAt(1) != shownAt(2))
                << world << "-" << kitchen << ": " << row.id;
            // A stack counts as raised if the first star's parameter starts with sc_ and the third
            // star's differs from it; then the portions must grow between those two stars.
            const bool raisesAStack = row.params[0].starts_with("sc_") && row.params[0] != row.params[2];
            EXPECT_TRUE(!raisesAStack || row.portions[0] < row.portions[2]) << "no portions are shown for " << row.id;
        }
    }
}
} // namespace
