/*
 * Checks that a season pack whose payment got no answer still holds its own season's avatar after
 * the same pack is tapped in the next season.
 */
#include "events/season/state/SeasonActivityDataManager.h"
#include "shop/purchases/PurchaseTest.h"

TEST_F(PurchaseTest, ASeasonsPackPaidForInSilenceKeepsItsAvatarThroughATapOnTheNextSeasonsPack)
{
    constexpr int FairAvatar = 8099, MarketAvatar = 8093;
    const auto avatars = [] { return ProductFamilies::ContentsOf(Product(SeasonPack), {}).AvatarIds; };
    Phone::SetAnswers(Phone::Service::Purchase, Phone::Answers::Silent);
    TheSeason().SetCurrentSeasonActivityName("Season_VelkoFair");
    Buy(SeasonPack);
    Run(31);
    TheSeason().SetCurrentSeasonActivityName("Season_Shwarma");
    Products().PurchaseItem(&Product(SeasonPack), "Page");
    EXPECT_EQ(avatars(), (std::vector{FairAvatar, MarketAvatar}));

    // Once the restore is in, 8099 goes with its purchase and the new tap holds 8093 alone.
    ReceiveRestore("heap");
    Products().PurchaseItem(&Product(SeasonPack), "Page");
    EXPECT_EQ(avatars(), std::vector{MarketAvatar}) << "a cancelled purchase leaves nothing";
}
