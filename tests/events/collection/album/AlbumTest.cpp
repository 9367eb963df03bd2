/*
 * Takes an album through its whole life on small tables: opening, filling sets, claiming prizes,
 * the second phase, its end and the gift bag sold beside it. At moves the clock and hasNetworkTime
 * says whether the server's time is known, which decides if anything may be settled. Restart reads
 * the album's saved data again, so what is checked after it must have been saved. Most tests
 * follow the diamonds, which start at 30; the sums in the expectations depend on the amounts in
 * the constructor's tables.
 */
#include "events/collection/album/AlbumCollectionKeys.h"
#include "events/collection/album/AlbumCollectionManager.h"
#include "events/collection/album/AlbumSettlement.h"
#include "events/collection/album/giftbag/AlbumGiftBag.h"
#include "framework/events/ZQEventDispatcher.h"
#include "popups/rewards/LateRewards.h"
#include "popups/schedule/ScheduleTest.h"
#include "shop/products/ShopDataManager.h"
#include "shop/purchases/ProductFamily.h"

namespace
{
using Pack = AlbumCollectionManager::Pack;

// Two sets of two cards, and an album that runs through January 2026.
class AlbumTest : public ScheduleFixture
{
protected:
    AlbumTest()
    {
        Load("PopupDataConfig", R"(
            {"id":1,"resourceName":"AlbumCollection_Trailer","expireLevel":"1-1-1-1"},
            {"id":2,"resourceName":"AlbumCollection_Spring","availableDate":"20260101","expireDate":"20260131"},
            {"id":3,"resourceName":"AlbumCollection_Summer","availableDate":"20260201","expireDate":"20260228"},
            {"id":4,"resourceName":"AlbumCollectionPack","count_down":48,"autoTime":true,"DisplayRefreshType":1017,
             "adt":"3,4,6,7"})");
        Load("AlbumCardConfig", R"({"id":1001,"setId":1,"cardLevel":1}, {"id":1002,"setId":1,"cardLevel":3},
            {"id":2001,"setId":2,"cardLevel":4}, {"id":2002,"setId":2,"cardLevel":5,"isGolden":true})");
        // The prop of set 1 is a two-star pack, which the pack counts below rely on.
        Load("AlbumSetConfig", R"({"id":2,"diamond":20}, {"id":1,"diamond":10,"props":"109902_1"})");
        Load("AlbumChestConfig", R"({"id":1,"chestLevel":1,"requiredStars":25,"diamond":5})");
        // Rows 1 and 2 share a product, so the small bag owes 7 + 8 = 15 diamonds in two extras,
        // and the middle one owes 100 in a single extra.
        Load("AlbumGiftBagConfig", R"(
            {"id":1,"ref_product_id":"com.velkomarun.albumcollection.399","diamond":7},
            {"id":2,"ref_product_id":"com.velkomarun.albumcollection.399","diamond":8},
            {"id":3,"ref_product_id":"com.velkomarun.albumcollection.799","diamond":100})");
        Load("AvatarConfig",
             R"({"id":9200,"Type":1002,"UnlockType":20004}, {"id":9201,"Type":1002,"UnlockType":20004})");
    }

    // Adds one copy for each entry, so an id that is listed three times leaves two spare copies.
    void Own(std::initializer_list<int> cards)
    {
        for (const int card : cards) album.AddCard(card, 1);
    }
    void FillAlbum() { Own({1001, 1002, 2001, 2002}); }
    // What the game finds when it starts again after a sudden end.
    void Restart() { album.LoadPlayerData(); }
    bool ClaimSet(int id) { return album.ClaimSet(id).has_value(); }
    // Runs just the step that follows a product's contents, so buying alone adds no diamonds here;
    // they come from the extras. The product has to exist, as the lookup is dereferenced.
    void Buy(const char* product, PayOrigin origin = {})
    {
        const ShopDataConfig& bought = *ShopDataManager::Instance().GetProductByProductID(product);
        ProductFamilies::Run(&ProductFamily::afterContents, bought, origin);
    }

    static constexpr const char *SmallBag = "com.velkomarun.albumcollection.399",
                                *MiddleBag = "com.velkomarun.albumcollection.799";
    AlbumCollectionManager& album = TheAlbum();
};

TEST_F(AlbumTest, ComesBackEmptyAYearLater)
{
    Row(AlbumCollectionManager::Spring).PopupType = Enum_PopupDataConfig_PopupType::Activity;
    album.OpenAlbum(AlbumCollectionManager::Spring);
    Own({1001});
    // The row's last day still belongs to the album, so time is left even on the 31st.
    At("2026-01-31");
    Buy(SmallBag);
    EXPECT_GT(album.ScheduleRow()->GetLeftCountDownTime(), 0);
    EXPECT_TRUE(album.IsAlbumActivityAvailable());

    At("2027-01-01");
    // The row is open again a year later, but that must not bring last year's album back to life.
    EXPECT_TRUE(Row(AlbumCollectionManager::Spring).IsAvailable());
    EXPECT_FALSE(album.IsAlbumOpened());
    const auto paid = LateRewards::Take();
    // Neither extra of the small bag was claimed, hence 7 + 8.
    EXPECT_TRUE(paid && paid->Reward().diamond == 15) << "what the bag still owed is shown";
    album.OpenAlbum(AlbumCollectionManager::Spring);
    // The card owned in 2026 is gone, although the album has the same name and so the same keys.
    EXPECT_EQ(album.GetCardCount(1001), 0);
}

TEST_F(AlbumTest, EachStepOfTheChainIsPaidOnceAndSurvivesASuddenEnd)
{
    EXPECT_TRUE(album.OpenAlbum("AlbumCollection_Spring"));
    EXPECT_FALSE(album.OpenAlbum("AlbumCollection_Summer"));
    EXPECT_EQ(album.GetUserPackIds(), (std::vector{Pack::CardPack2Star}));

    Own({1001, 1002});
    // The restart falls between filling the set and claiming it, so the full set has to be found
    // from the saved cards.
    Restart();
    EXPECT_EQ(album.GetCompletedUnclaimedSetIds(), std::vector{1});
    EXPECT_TRUE(ClaimSet(1));
    EXPECT_FALSE(ClaimSet(1));
    EXPECT_FALSE(ClaimSet(2)) << "it isn't full";
    EXPECT_FALSE(album.ClaimAlbum().has_value());
    // The 30 at the start and 10 for set 1; the refused claims have paid nothing.
    EXPECT_EQ(OwnedDiamonds(), 40);
    // One pack came with the opening, the other with set 1.
    EXPECT_EQ(album.GetPackCount(Pack::CardPack2Star), 2);

    Own({2001, 2002});
    EXPECT_FALSE(album.BeginSecondPhase()) << "its prize comes first";
    // It is enough that the sets are full: set 2 hasn't been claimed by itself. The diamonds go
    // from 40 to 240.
    EXPECT_TRUE(album.ClaimAlbum().has_value());
    // This time the restart follows the claim, so the mark that the prize was paid must have been
    // saved, or it would be paid twice.
    Restart();
    EXPECT_FALSE(album.ClaimAlbum().has_value());
    EXPECT_EQ(OwnedDiamonds(), 240);

    album.AddStars(9);
    struct : Object
    {
        // Reads the phase while the event is being sent. Seeing 2 there shows that the manager
        // switches phases before it tells its listeners; the other order would leave a page
        // drawing the old phase.
        void Draw() { phase = TheAlbum().GetCurrentAlbumId(); }
        int phase = 1;
    } page; // that shows what a card pack brings
    ZQEventDispatcher::AddEventAction(AlbumCollectionManager::AlbumCollectionCompleteDelegate, &page,
                                      &decltype(page)::Draw);
    EXPECT_TRUE(album.BeginSecondPhase());
    EXPECT_EQ(page.phase, 2);
    EXPECT_FALSE(album.BeginSecondPhase());
    EXPECT_EQ(album.GetCurrentAlbumId(), 2);
    // The new phase takes the cards away but leaves the stars and the packs.
    EXPECT_EQ(album.GetAlbumProgress().owned, 0);
    EXPECT_EQ(album.GetStarCount(), 9);
    EXPECT_EQ(album.GetPackCount(Pack::CardPack2Star), 3) << "unopened packs stay";

    FillAlbum();
    EXPECT_TRUE(ClaimSet(1)) << "the second phase pays its sets again";
    EXPECT_TRUE(album.ClaimAlbum().has_value());
    EXPECT_FALSE(album.ClaimAlbum().has_value());
    // To the 240 of the first phase come 10 for set 1 and 300 for the second prize.
    EXPECT_EQ(OwnedDiamonds(), 550);
    EXPECT_TRUE(album.IsAlbumCollectionComplete(2));
}

TEST_F(AlbumTest, DuplicatesBecomeStarsAndStarsBuyChests)
{
    album.OpenAlbum("AlbumCollection_Spring");
    Own({1002, 2002, 2002, 2002, 1001});
    // The result names the cards that had spares: 1001 is owned once and is left out. The two
    // spares of 2002 bring 2 * 5 stars, doubled for gold, which makes 20.
    EXPECT_EQ(album.ExchangeDuplicates({1001, 2002}), std::vector{2002});
    EXPECT_EQ(album.GetStarCount(), 20) << "a golden card counts twice";
    // The last copy can't be exchanged, even when it is asked for directly.
    EXPECT_EQ(album.ExchangeCardForStars(2002, 1), 0);

    const AlbumChestConfig& chest = *album.GetChestConfigByLevel(1);
    // The chest costs 25 stars. With 20 it is refused, and exactly 25 will do and leave none.
    EXPECT_FALSE(album.BuyChest(chest).has_value());
    album.AddStars(5);
    EXPECT_TRUE(album.BuyChest(chest).has_value());
    EXPECT_EQ(album.GetStarCount(), 0);
    EXPECT_EQ(OwnedDiamonds(), 35);
}

TEST_F(AlbumTest, CardsAreNewUntilTheirSetIsSeen)
{
    album.OpenAlbum("AlbumCollection_Spring");
    // An entry holds the card, its count and whether it is new. The one that can't be read is
    // skipped without losing those around it, and is gone once the cards are saved again.
    album.ActivityDataBase().WriteString("AlbumCollection_Spring_KEY_ALBUM_CARDS", "1001|1|1;bad;1002|2|0;2001|1|1");
    // The string was written behind the manager's back, so it has to load it first.
    Restart();
    EXPECT_TRUE(album.HasNewCardInSet(1));
    album.SetSetCardsNotNew(1);
    // Just the flag of 1001 changes in the saved string; 2001 belongs to set 2 and stays new.
    EXPECT_FALSE(album.HasNewCardInSet(1));
    EXPECT_TRUE(album.HasNewCardInSet(2));
    EXPECT_EQ(album.ActivityDataBase().ReadString("AlbumCollection_Spring_KEY_ALBUM_CARDS"),
              "1001|1|0;1002|2|0;2001|1|1");
}

TEST_F(AlbumTest, RemindsThreeTimesOfItsEnd)
{
    album.OpenAlbum("AlbumCollection_Spring");
    // The rows run on one album without a reset, so their order matters. On the 24th the last
    // seven days haven't begun. On the 26th six are left and the seven-day mark is still unset, so
    // a reminder is due. By the fourth row all three marks have been set, and nothing is due any
    // more.
    const struct
    {
        const char* now;
        const char* shown;
        bool isDue;
    } cases[] = {{"2026-01-24", AlbumCollectionKeys::Tips1Day, false},
                 {"2026-01-26", AlbumCollectionKeys::Tips3Day, true},
                 {"2026-01-26", AlbumCollectionKeys::Tips7Day, false},
                 {"2026-01-30 12:00", AlbumCollectionKeys::Tips7Day, false},
                 {"2026-01-31 12:00", AlbumCollectionKeys::Tips3Day, false}};
    for (const auto& [now, shown, isDue] : cases)
    {
        At(now);
        album.SetActivityEndTipsShowed(shown);
        EXPECT_EQ(album.NeedPopActivityEndTips(), isDue) << now << " " << shown;
    }
}

// ---- its end

TEST_F(AlbumTest, AnEndedAlbumKeepsEverythingUntilTheServerHasToldTheTime)
{
    album.OpenAlbum("AlbumCollection_Spring");
    Own({1001});
    Buy(SmallBag);
    At("2026-03-15");
    int completed = 0;
    const auto count = [&] { completed++; };
    // Without the server's time both checks must still call back, or whoever waits for them would
    // be stuck, but they may not settle anything.
    hasNetworkTime = false;
    AlbumSettlement::CheckAlbumCollectionGiftBagStatus(count);
    AlbumSettlement::CheckAlbumCollectionStatus(count);
    EXPECT_EQ(album.GetPackCount(Pack::CardPack2Star), 1);
    EXPECT_EQ(album.GetCardCount(1001), 1);
    EXPECT_TRUE(TheGiftBag().IsGiftBagPurchased());

    hasNetworkTime = true;
    AlbumSettlement::CheckAlbumCollectionStatus(count);
    // Two calls without the server's time and one with it, each of which called back once.
    EXPECT_EQ(completed, 3);
    // The start's 30 and both extras of the bag, 7 + 8.
    EXPECT_EQ(OwnedDiamonds(), 45) << "what the bag still owed";
    EXPECT_FALSE(album.IsAlbumOpened()) << "it ended more than thirty days ago";
    EXPECT_EQ(album.GetPackCount(Pack::CardPack2Star), 0);
    album.OpenAlbum("AlbumCollection_Spring");
    EXPECT_EQ(album.GetCardCount(1001), 0);
}

// ---- the gift bag

TEST_F(AlbumTest, TheGiftBagPaysEachExtraOnceAndTheRestAtItsEnd)
{
    album.OpenAlbum("AlbumCollection_Spring");
    At("2026-01-07 10:00"); // a Wednesday
    const auto rows = TheGiftBag().GetGiftBagExtraRewardConfigs(SmallBag);
    EXPECT_EQ(TheGiftBag().GetCurrentPackConfig()->product_id_internal, SmallBag);
    // A refused claim must not mark the extra as taken, since the same row is claimed after the
    // purchase.
    EXPECT_FALSE(TheGiftBag().ClaimExtraReward(*rows[0]).has_value()) << "not bought";
    EXPECT_TRUE(Row(AlbumCollectionManager::GiftBagRow).IsAvailable());
    Buy(SmallBag);
    EXPECT_TRUE(TheGiftBag().ClaimExtraReward(*rows[0]).has_value());
    EXPECT_FALSE(TheGiftBag().ClaimExtraReward(*rows[0]).has_value());
    EXPECT_EQ(OwnedDiamonds(), 37);
    // Wednesday's bag is over by Friday, but no other has followed it yet. The cycle changes on
    // Saturday, when the next one is on offer.
    At("2026-01-09");
    EXPECT_FALSE(TheGiftBag().PurchaseActionCrossesCycles());
    At("2026-01-10");
    EXPECT_TRUE(TheGiftBag().PurchaseActionCrossesCycles());
    EXPECT_TRUE(Row(AlbumCollectionManager::GiftBagRow).IsAvailable()) << "the next bag";
    // Settling pays the extra that wasn't claimed, 8, on top of the 37, and forgets the purchase,
    // so a second call finds nothing.
    EXPECT_TRUE(TheGiftBag().SettleGiftBag().has_value());
    EXPECT_EQ(OwnedDiamonds(), 45);
    EXPECT_FALSE(TheGiftBag().IsGiftBagPurchased());
    EXPECT_FALSE(TheGiftBag().SettleGiftBag().has_value());
}

TEST_F(AlbumTest, TheLastGiftBagEndsWithItsAlbum)
{
    album.OpenAlbum("AlbumCollection_Spring");
    At("2026-01-31 23:20"); // a Saturday
    EXPECT_TRUE(Row(AlbumCollectionManager::GiftBagRow).IsAvailable());
    // The bag would run for 48 hours, but the album ends at midnight, 40 minutes from now.
    EXPECT_EQ(Row(AlbumCollectionManager::GiftBagRow).GetLeftCountDownTime(), 40 * 60);
}

TEST_F(AlbumTest, AGiftBagThatArrivesLateOrAgainLosesNothing)
{
    album.OpenAlbum("AlbumCollection_Spring");
    Buy(SmallBag);
    // A new bag takes the place of the old one, so the old one's two extras are paid at that
    // moment: 30 + 15.
    Buy(MiddleBag);
    EXPECT_EQ(OwnedDiamonds(), 45) << "what the first one still owed";
    EXPECT_EQ(TheGiftBag().GetNotObtainedGiftBagReward().size(), 1u);

    Buy(SmallBag, {.isRestore = true}); // it isn't on offer
    // The restored bag pays its 15 at once instead of becoming the current bag, so the middle one
    // and its open extra stay as they were.
    EXPECT_EQ(OwnedDiamonds(), 60);
    EXPECT_EQ(TheGiftBag().GetPurchasedGiftPackId(), MiddleBag);
}
} // namespace
