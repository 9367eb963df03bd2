/*
 * Checks how gift codes turn into goods, progress and messages. The first test adds single lines
 * to a CodeGift and compares what it gathered with the errors logged. The others write codes.json,
 * send a code through ZQCDKeyManager with Redeem, and judge the toast, mostly together with what
 * the player then owns.
 */
#include "shop/purchases/PurchaseTest.h"

#include "config/Enum_CD0_GConfig_data.h"
#include "engine/system/Device.h"
#include "map/MapTables.h"
#include "popups/rewards/CommonRewardDialog.h"
#include "shop/purchases/CodeGift.h"

namespace
{
class RedeemCodesTest : public PurchaseTest
{
protected:
    RedeemCodesTest() { LoadMapTables(); }

    // The answer needs time, so a second passes before the loading overlay must be gone. Taking
    // the toast leaves none behind for the next check.
    std::string Redeem(const std::string& code)
    {
        ZQCDKeyManager::Instance().VerifyCDKey(code);
        Run(1);
        EXPECT_FALSE(OperationLoading::IsShown());
        return TakeToast();
    }
};
} // namespace

TEST_F(RedeemCodesTest, EachTypeOfLineHasItsForm)
{
    const struct
    {
        ZQCDKeyManager::CDItem line;
        CommomRewardData goods;
        // A bad part is counted without losing the good ones: in "109101_2,109102,109101_1" the
        // counts 2 and 1 add up to 3, and the middle part, which has no count, is the one error.
        std::size_t errors = 0;
        std::optional<LevelPlace> progress;
    } cases[] = {
        {{1, "starter"}, {.diamond = 200, .coin = 1500, .PropsDictionary = Product("starter").PropsDictionary()}},
        {{1, "unknown"}, {}, 1},
        {{2, "109101_2,109102,109101_1"}, {.PropsDictionary = {{Item::UltraCooker, 3}}}, 1},
        {{2, ""}, {}, 1},
        {{3, "20"}, {.diamond = 20}},
        {{3, "-20"}, {}, 1},
        {{3, "99999999999"}, {}, 1},
        {{4, "3_500"}, {.coin = 500}},
        {{4, "500"}, {}, 1},
        {{5, "2_1_10"}, {}, 0, LevelPlace{2, 1, 10, 0}},
        {{5, "1_2_3_2"}, {}, 0, LevelPlace{1, 2, 3, 2}},
        {{5, "2_3"}, {}, 1},
        {{5, "1_2_99"}, {}, 1},
        {{5, "9_1_1"}, {}, 1},
        {{6, "8011,cat,9012"}, {.AvatarIds = {8011, 9012}}, 1},
        {{7, "new"}, {}},
    };
    for (const auto& [line, goods, errors, progress] : cases)
    {
        CodeGift gift;
        gift.Add(line);
        EXPECT_EQ(gift.goods, goods) << line.data;
        EXPECT_EQ(gift.progress, progress) << line.data;
        EXPECT_EQ(TakeErrors().size(), errors) << line.data;
    }
}

TEST_F(RedeemCodesTest, ACodeIsGrantedWithItsAnswerAndOnlyOnce)
{
    Write("Assets/GameCfg/Resources/codes.json",
          R"({"GIFT": "[{\"type\":1,\"data\":\"gift\"},{\"data\":\"\"},{\"type\":3,\"data\":\"20\"}]"})");
    int redeemed = 0;
    Replace(ProductFamilies::all, ProductFamily{.idText = "gift", .afterRedeemed = [&](auto&) { redeemed++; }});
    Phone::SetAnswers(Phone::Service::Code, Phone::Answers::Twice);

    EXPECT_EQ(Redeem("GIFT"), "Your gift is here!");
    EXPECT_TRUE(ZQUIDialogManager::GetDialog<CommonRewardDialog>());
    // The answer arrives twice but may count once: 30 owned before, 7 from the product and 20 from
    // the line of type 3. A second grant would make 84.
    EXPECT_EQ(OwnedDiamonds(), 30 + 7 + 20) << "before the dialog is tapped";
    EXPECT_TRUE(Product("gift").IsPurchased());
    EXPECT_EQ(redeemed, 1);
    EXPECT_EQ(TakeToast(), "");
    EXPECT_EQ(Redeem("GIFT"), "This code has already been used");
}

TEST_F(RedeemCodesTest, ARefusalSaysWhy)
{
    // Both codes are in the file, so length alone refuses the one of 39 characters.
    const std::string longest(38, 'X');
    Write("Assets/GameCfg/Resources/codes.json", Format(R"({{"{0}":[], "{0}X":[]}})", longest));
    EXPECT_EQ(Redeem(longest + "X"), "Please check what you typed");
    EXPECT_EQ(Redeem(longest), "Your gift is here!");
    EXPECT_EQ(Redeem("GUESS"), "We don’t know this code");
    Receive("HandleCDKeyFailed", R"({"data":{"cdkey":"GUESS","errorCode":"42"}})");
    EXPECT_EQ(TakeToast(), "42");
    Device::PretendNetwork(false);
    EXPECT_EQ(Redeem("GUESS"), "You’re offline right now");
    Device::PretendNetwork(true);
}

TEST_F(RedeemCodesTest, ALevelThatDoesntExistCostsOnlyItself)
{
    const auto redeem = [&](const char* lines) {
        Write("Assets/GameCfg/Resources/codes.json", Format(R"({{"LOST":[{0}]}})", lines));
        return Redeem("LOST");
    };
    // A code whose single line is bad gives nothing and is not used up, so it still works below
    // once a good line stands beside the bad one.
    EXPECT_EQ(redeem(R"({"type":5,"data":"1_2_99"})"), "Code unavailable. Try again later.");
    EXPECT_EQ(redeem(R"({"type":5,"data":"1_2_99"},{"type":3,"data":"20"})"), "Your gift is here!") << "it stayed good";
    EXPECT_EQ(OwnedDiamonds(), 30 + 20);
}
