/*
 * Claims rewards through RewardClaim and checks that mark, price and reward go together: a claim
 * either does all three or leaves the file as it was. Claim() ties the reward to a key in the
 * player's store, and a second claim with that key is refused. The receipt tells what was really
 * granted, which can differ from what was asked for.
 */
#include "PlayerTest.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "player/rewards/RewardClaim.h"

class RewardClaimTest : public PlayerTest
{
protected:
    std::optional<RewardReceipt> Claim(const CommomRewardData& reward, const std::string& key,
                                       RewardClaim::Price price = {})
    {
        return RewardClaim::Claim(reward, RewardClaim::Once(user, key), price);
    }
};

TEST_F(RewardClaimTest, MarksChargesAndGrantsOnceAndTheCloudGetsAllOfIt)
{
    // Coins are kept per world, so the 200 are looked up under world 4 below.
    Replace(PlayerHooks::latestLevel, [] { return LevelPlace{.world = 4}; });
    std::string inCloud;
    // Takes the file as it is when the save is requested. If it equals the final content, nothing
    // was written after the save.
    Replace(PlayerHooks::saveForCloud, [&] { inCloud = Content(); });
    const CommomRewardData reward{.coin = 200, .PropsDictionary = {{Item::Cake, 2}}};

    // The price is the whole balance, 30 of 30, which must be enough.
    const auto receipt = Claim(reward, "chest", {.diamond = 30});
    ASSERT_TRUE(receipt);
    EXPECT_EQ(receipt->Reward(), reward);
    EXPECT_EQ(OwnedDiamonds(), 0);
    EXPECT_EQ(user.GetConfigValueIntP2(Key::S_Coin, 4), 200);
    EXPECT_EQ(user.GetItemCount(Item::Cake), 2);
    EXPECT_EQ(inCloud, Content());

    // The player could pay these 10 coins out of 200, so it is the used key that refuses.
    EXPECT_FALSE(Claim(reward, "chest", {.coin = 10}));
    EXPECT_EQ(inCloud, Content());
}

TEST_F(RewardClaimTest, ARefusedClaimWritesNothing)
{
    EXPECT_FALSE(Claim({.coin = 5}, "dear", {.diamond = 31}));
    // The diamond is affordable but the coin isn't; neither may be taken.
    EXPECT_FALSE(Claim({.coin = 5}, "dear", {.diamond = 1, .coin = 1}));
    EXPECT_FALSE(Claim({.coin = 5}, std::string(80, 'k'), {.diamond = 1})) << "a key too long to be stored";
    // Even the marks are absent, so "dear" could still be claimed.
    EXPECT_EQ(Content(), "");
}

TEST_F(RewardClaimTest, OnlyAnAvatarOwnedBeforeIsExchanged)
{
    EXPECT_TRUE(Claim({.AvatarIds = {8011}}, "first")->ExchangedAvatars().empty());
    EXPECT_EQ(OwnedDiamonds(), 30);
    const auto again = Claim({.diamond = 1, .AvatarIds = {8011, 7777}}, "second");
    EXPECT_EQ(again->ExchangedAvatars(), std::vector{8011});
    EXPECT_EQ(again->Reward().diamond, 1);
    // 30 + 1 from the reward + 50 for the avatar owned already. The receipt's reward keeps its own
    // 1, and 7777 isn't exchanged.
    EXPECT_EQ(OwnedDiamonds(), 81);
}

TEST_F(RewardClaimTest, ScoreAloneIsGrantedAndWhatNoEventTakesIsConverted)
{
    int passScore = 0;
    Replace(PlayerHooks::isPassRunning, [] { return true; });
    Replace(PlayerHooks::addPassScore, [&](int score) { passScore += score; });
    // A reward with nothing but a score must not pass for an empty one.
    EXPECT_TRUE(Claim({.goldenTicketScore = 30}, "score"));
    EXPECT_EQ(passScore, 30);
    // The pack is worth 5 diamonds (p4 of 109902), and the receipt shows the converted reward.
    EXPECT_EQ(Claim({.PropsDictionary = {{Item::CardPack2Star, 1}}}, "pack")->Reward(), CommomRewardData{.diamond = 5});
    EXPECT_EQ(OwnedDiamonds(), 35);
}
