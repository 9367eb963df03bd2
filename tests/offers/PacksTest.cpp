/*
 * Checks which packs and offers the player gets, at what point and with what contents, on tables
 * loaded from the game's assets. The fixture begins with an emptied save folder; Reach then moves
 * the player and Pay records money. Both change state behind singletons that the offer managers
 * read, so the order of calls within a test decides which pack, ladder or popup comes back. Two
 * tests walk through the whole product table instead, comparing contents with unlock levels and
 * with the other products.
 */
#include "config/KeyTable.h"
#include "config/ZQGameConfigManager.h"
#include "engine/base/Folders.h"
#include "framework/time/ClockHooks.h"
#include "map/MapTables.h"
#include "offers/endless_party/EndlessPartyDataManager.h"
#include "offers/limited_time/LimitedTimePopup.h"
#include "offers/new_restaurant/NewRestaurantDataManager.h"
#include "offers/skip_ads/SkipAdsPackManager.h"
#include "offers/skip_ads/SkipAdsTipsPopup.h"
#include "player/PlayerTest.h"
#include "player/UserGameCountManager.h"
#include "player/stores/UserItems.h"
#include "popups/schedule/PopupManager.h"
#include "popups/schedule/ScheduleHooks.h"
#include "services/InAppBillingManager.h"
#include "services/Phone.h"
#include "shop/products/ShopDataManager.h"
#include "shop/strategy/ZQGiftManagerSDK.h"

namespace
{
// The packs' rules, on the game's own products, ladders and maps.
class PacksTest : public AssetsTest
{
protected:
    PacksTest()
    {
        Replace(ClockHooks::currentTime, [] { return std::optional<DateTime>(); });
        Replace(ClockHooks::networkTimeValid, [] { return std::optional(true); });
        Folders::SetPlayer(testing::TempDir() + "packs");
        // The tests share this one folder, so it is cleared before each of them. Otherwise
        // payments, ladder progress and remembered packs of one test would decide the offers of
        // the next.
        Files::Remove(testing::TempDir() + "packs");
        LoadMapTables();
        for (const char* table : {"ShopDataConfig", "EndlessPartyRewardConfig", "PopupDataConfig"})
            AddressableAssetManager::Instance().LoadAssetConfig(AddressableAssetManager::AddressOf(table));
    }

    // This helper is no coroutine, so it takes the result of the jump directly instead of awaiting
    // it.
    static void Reach(LevelPlace place) { MapDataManager::Instance().JumpToLevle(place, {}).await_resume(); }
    // The amount is in whole cents, while price_us in the product table is in dollars: 499 here
    // against 4.99 there.
    static void Pay(int cents)
    {
        ZQGiftManagerSDK::Instance().PaySuccess({}, cents, 0, ZQTimeSystem::GetCurrentDateTime());
    }
    static ShopDataConfig& Product(const std::string& name)
    {
        return *ShopDataManager::Instance().GetProductByProductID("com.velkomarun." + name);
    }
    // The row is held by reference across the co_await, so it has to outlive the opening of the
    // dialog. The popup gets its row only after ShowDialog has returned it.
    static Task<> ShowLimitedOffer(PopupDataConfig& row)
    {
        const auto popup = co_await ZQUIDialogManager::ShowDialog<LimitedTimePopup>(LimitedTimePopup::Sample());
        popup->SetConfig(&row);
    }
};
} // namespace

TEST_F(PacksTest, TheOpeningPackFollowsTheKitchenAndWhatWasPaid)
{
    // The rows build on each other because payments add up: the last three are checked at totals
    // of 1, 498 and 499 cents. The fifth row therefore sits one cent below the total of the sixth.
    // Reordering rows or running one alone changes what it tests.
    const struct
    {
        LevelPlace latest;
        int pays;
        float price;
        int diamonds, coins;
    } cases[] = {
        {{1, 1, 2, 0}, 0, 2.99f, 60, 3000},     {{1, 2, 1, 0}, 0, 2.99f, 60, 3000},
        {{1, 2, 1, 1}, 0, 2.99f, 60, 5000},     {{1, 3, 1, 0}, 1, 9.99f, 300, 10000},
        {{1, 3, 2, 0}, 497, 9.99f, 300, 12000}, {{1, 4, 2, 0}, 1, 19.99f, 600, 20000},
    };
    const NewRestaurantDataManager& packs = NewRestaurantDataManager::Instance();
    for (const auto& [latest, pays, price, diamonds, coins] : cases)
    {
        SCOPED_TRACE(testing::Message() << latest.kitchen << "-" << latest.level << " after " << pays);
        Reach(latest);
        if (pays > 0) Pay(pays);
        const ShopDataConfig* pack = packs.GetCurrentNewRestaurantPackConfig();
        EXPECT_EQ(std::tuple(pack->price_us, pack->diamond, pack->coin), std::tuple(price, diamonds, coins));
        // The row now on sale is remembered before the player moves on. Looking it up by product
        // id afterwards has to give the very same row, compared by pointer, and not the one that
        // the new place would choose.
        packs.RememberVariantInSale();
        Reach({1, 2, 2, 0}); // the answer comes elsewhere
        EXPECT_EQ(packs.GetCurrentNewRestaurantPackConfigByProductId(pack->product_id_internal), pack);
    }
}

// Most packs come with the schedule row of their popup. The shop, the energy page and the offers to play on sell from the first level on.
TEST_F(PacksTest, NoPackHoldsWhatItsFirstBuyersCannotUse)
{
    LoadKeyTable();
    constexpr std::pair<const char*, const char*> families[] = {{"starterpack", "StarterPack"},
                                                                {"limitedtime", "LimitedTime"},
                                                                {"holidayoffer", "Season_VelkoFair"},
                                                                {"permanentpack", "PermanentPack"}};
    for (const ShopDataConfig* product : ShopDataManager::Instance().GetAllConfig())
    {
        // A product may name its popup row itself. A match in the families table replaces that
        // row, and with neither the default LevelPlace stands for the start of the game.
        const PopupDataConfig* row = product->RefPopupDataConfig();
        for (const auto& [family, name] : families)
            if (product->IsOf(family)) row = PopupManager::Instance().GetPopupDataConfigByResourceName(name);
        const LevelPlace first = row ? row->GetAvailableLevel() : LevelPlace();
        for (const auto& [item, count] : product->PropsDictionary())
            EXPECT_TRUE(UserItems::GetItemUnlockLevel(item) <= first)
                << product->product_id_internal << " holds item " << static_cast<int>(item);
    }
}

// The rescue packs also bring the item that the offer beside them asks for, and No Ads more than goods.
TEST_F(PacksTest, NoDiscountedPackHasLessOfEverythingThanAnotherForTheSameMoney)
{
    // True if the first product has at least as much of everything as the second. Equal amounts
    // count as enough, so two products with the same contents at the same price fail the test. An
    // item that the second lacks is not compared, so extras in the first don't matter.
    const auto hasAllOf = [](const ShopDataConfig& pack, const ShopDataConfig& other) {
        const Props items = pack.PropsDictionary();
        return pack.diamond >= other.diamond && pack.coin >= other.coin &&
               pack.season_placement_score >= other.season_placement_score &&
               std::ranges::all_of(other.PropsDictionary(),
                                   [&](const auto& good) { return items.Count(good.first) >= good.second; });
    };
    // Each ordered pair is tried. The pack must be a discounted one with items, while the other
    // may be any product without No Ads that costs the same or less. For example, a pack of 60
    // diamonds, 3000 coins and one item fails if another product at its price has 60 diamonds,
    // 5000 coins and two of that item.
    for (const ShopDataConfig* pack : ShopDataManager::Instance().GetAllConfig())
        for (const ShopDataConfig* other : ShopDataManager::Instance().GetAllConfig())
            if (pack != other && pack->IsDiscountProduct() && !pack->PropsDictionary().empty() &&
                !pack->IsOf("revivepack") && !pack->remove_ads && !other->remove_ads &&
                other->price_us <= pack->price_us)
                EXPECT_FALSE(hasAllOf(*other, *pack))
                    << other->product_id_internal << " makes " << pack->product_id_internal << " a bad buy";
}

TEST_F(PacksTest, AnOpeningPackPaidForInSilenceKeepsItsCoinsThroughATapOnTheNextOne)
{
    const NewRestaurantDataManager& packs = NewRestaurantDataManager::Instance();
    Phone::SetAnswers(Phone::Service::Purchase, Phone::Answers::Silent);
    Reach({1, 4, 2, 0});
    const ShopDataConfig* paid = packs.GetCurrentNewRestaurantPackConfig();
    // The test doesn't call RememberVariantInSale for this pack, so the purchase itself has to
    // keep the variant that was paid for.
    ShopDataManager::Instance().PurchaseItem(paid, "Page");
    libmediation::InAppBillingManager::Instance().ConfirmPayment();
    Run(31);
    Reach({1, 2, 2, 0});
    // This is the tap on the next pack. It remembers another variant while the first purchase is
    // still unanswered, and must not replace the one that was paid for.
    packs.RememberVariantInSale();
    EXPECT_EQ(packs.GetCurrentNewRestaurantPackConfigByProductId(paid->product_id_internal), paid);
}

TEST_F(PacksTest, TheOpeningOfferEndsInTheNextKitchen)
{
    NewRestaurantDataManager& packs = NewRestaurantDataManager::Instance();
    Reach({1, 2, 2, 0});
    packs.UpdateCountDownStartTime();
    packs.SetNewRestaurantPackDisplayed(true);
    Reach({1, 3, 1, 0});
    // Comparing with the present timestamp works because the test lets no time pass after the
    // countdown was started.
    EXPECT_EQ(packs.GetCountDownStartTime(), ZQTimeSystem::GetTimeStamp()) << "the new kitchen hasn't begun";
    // Only the last number differs from the place before, and that is enough to end the offer. The
    // start time already reads 0 before Settle is called; the displayed flag is checked after it.
    Reach({1, 3, 1, 1});
    EXPECT_EQ(packs.GetCountDownStartTime(), 0);
    packs.Settle();
    EXPECT_FALSE(packs.IsNewRestaurantPackDisplayed());
}

TEST_F(PacksTest, OnlyTheNextStepLeadsUpTheLadder)
{
    const EndlessPartyDataManager& party = EndlessPartyDataManager::Instance();
    // The steps are read before the payment, which fixes the ladder. With the two lines swapped,
    // the comparison below would prove nothing about a later payment.
    const auto steps = party.GetRewardCfgs();
    Pay(499);
    EXPECT_EQ(party.GetRewardCfgs(), steps) << "the ladder is chosen once";

    ZQKVDataBase& save = GUserData::Instance().GetDataBase();
    save.Delete("KEY_ENDLESS_PARTY_CONFIG_VERSION"); // as in a save that was erased in this run
    EXPECT_FALSE(party.Claim(*steps[1]));
    EXPECT_TRUE(party.Claim(*steps[0]));
    EXPECT_EQ(save.ReadInt("KEY_ENDLESS_PARTY_CONFIG_VERSION"), 2) << "or the next launch gives all gifts again";
    EXPECT_FALSE(party.Claim(*steps[0]));
    EXPECT_TRUE(party.Claim(*steps[1]));
    EXPECT_FALSE(party.Claim(*steps[2])) << "it is for sale";

    const ShopDataConfig &next = Product("endlessparty1.099"), &later = Product("endlessparty2.199");
    // The later product is bought first, while the player stands at level 2 after two claims. It
    // must neither move the ladder nor stay purchased. The next one then moves it by a single
    // step, to level 3.
    for (const ShopDataConfig* bought : {&later, &next})
    {
        bought->Purchase(false);
        party.ProcessRestore(*bought);
    }
    EXPECT_EQ(party.GetCurrentUserLevel(), 3);
    EXPECT_EQ(std::pair(next.IsPurchased(), later.IsPurchased()), std::pair(true, false));

    // Climbs the rest of the ladder: a step that can't be claimed is taken as one for sale, and
    // its product is restored instead. The loop ends when NextStep returns null, so each pass has
    // to move up one step.
    while (const auto* step = party.NextStep())
        if (!party.Claim(*step)) party.ProcessRestore(*step->GetRefShopDataConfig());
    EXPECT_EQ(party.GetCurrentUserLevel(), std::ssize(steps));
    EXPECT_TRUE(EndlessPartyDataManager::Row()->IsActivityFinished());

    // A reset also forgets the purchases and lets the ladder be chosen anew, this time with the
    // 499 cents from above on record.
    party.ResetData();
    EXPECT_FALSE(next.IsPurchased());
    EXPECT_NE(party.NextStep(), steps[0]) << "who has paid gets another ladder";
}

TEST_F(PacksTest, TheLimitedOfferConsolesAfterTheFirstLossAndThenEveryThird)
{
    // The offer is shown as a real dialog below, so the UI root is set up first.
    Assets::LoadTemplate("Assets/Duviriz/UI_Pub/Prefab/ui_root.prefab")->Instantiate();
    Replace(ScheduleHooks::hasLimitedOffer, [] { return true; });
    Reach({1, 3, 12, 0});
    PopupDataConfig& row = *PopupManager::Instance().GetPopupDataConfigByResourceName("LimitedTime");
    std::vector<int> shownAfter;
    for (int lost = 1; lost <= 8; lost++)
    {
        UserGameCountManager::Instance().UpdateUserFightFailedCount();
        if (!ZQLimitedTimeOfferPopupPolicy().CanShowPopup(row)) continue;
        // The task isn't awaited; the half second that follows gives it time to open the popup and
        // hand it the row. The loop records no display itself, so the refusals after losses 2 and
        // 3 have to come from the popup having been shown after loss 1.
        ShowLimitedOffer(row);
        Run(0.5);
        ZQUIDialogManager::OnCloseAllDialog();
        shownAfter.push_back(lost);
    }
    EXPECT_EQ(shownAfter, (std::vector{1, 4, 7}));
}

TEST_F(PacksTest, SkipsAreOfferedEveryOtherDayToWhoNeverPaid)
{
    ZQGameConfigManager::Instance().SetChannel(CHANNEL::ZQ_Android_CN);
    GUserData::Instance().GetDataBase().WriteString(SkipAdsTipsPopup::KEY_SKIP_ADS_TIPS_LAST_SHOW_TIME, "00570105");
    // The answers mirror each other around the 5th: two days away on either side is due, one day
    // or none is not. A clock that was set back therefore doesn't silence the tips until the old
    // date comes round again.
    const std::pair<int, bool> days[] = {{3, true}, {4, false}, {5, false}, {6, false}, {7, true}};
    for (const auto& [day, isDue] : days)
    {
        Clock::SetLocalTime({2026, 1, day, 10});
        EXPECT_EQ(SkipAdsTipsPopup::NeedShowTips(), isDue) << day;
    }
    // The clock still stands on the 7th, which was due a moment ago, so it is the remaining
    // chances that hold the tip back.
    SkipAdsPackManager::Instance().AddSkipRewardAdsChanceCount(2);
    EXPECT_FALSE(SkipAdsTipsPopup::NeedShowTips());
    // Taking 5 from 2 stops at 0 instead of leaving a debt of 3.
    SkipAdsPackManager::Instance().ReduceSkipRewardAdsChanceCount(5);
    EXPECT_EQ(SkipAdsPackManager::Instance().GetSkipRewardAdsChanceCount(), 0);
}
