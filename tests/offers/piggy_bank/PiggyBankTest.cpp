/*
 * Follows the diamonds in the piggy bank from deposits through expiry to payment. The bank is
 * static state that the tests drive by deposits, by Wait and by switching isOnline.
 * KeepForPurchase sets an amount aside before a purchase, so that neither expiry nor a later tap
 * changes what is paid.
 */
#include "offers/piggy_bank/PiggyBankManager.h"

#include "framework/time/ClockHooks.h"
#include "offers/piggy_bank/PiggyBankTips.h"
#include "player/PlayerTest.h"
#include "shop/purchases/PurchaseTest.h"

namespace
{
using Bank = PiggyBankManager;
constexpr double Day = 86400;

class PiggyBankTest : public PlayerTest
{
protected:
    PiggyBankTest()
    {
        Replace(ClockHooks::currentTime, [] { return std::optional<DateTime>(); });
        Replace(ClockHooks::networkTimeValid, [this] { return std::optional(isOnline); });
    }
    bool isOnline = true;
};
} // namespace

TEST_F(PiggyBankTest, LevelsFillItUpToItsCapacity)
{
    int levels = 0;
    // The amount per level depends on what is already stored, so it is asked again before each
    // deposit. Five levels bring 5 * 36 = 180 and seven more reach 264; the eighth would make 276
    // and is cut to 270.
    for (; !Bank::IsPiggyBankFull(); levels++)
        Bank::IncreaseDiamond(Bank::GetDiamondPerLevel(Bank::GetCurrentStorageDiamond()));
    EXPECT_EQ(Bank::GetCurrentStorageDiamond(), 270);
    EXPECT_EQ(levels, 5 + 8) << "36 for each until the target, then 12";
}

TEST_F(PiggyBankTest, ABankEmptiesFourDaysAfterItsFirstDepositOnAClockThatCanBeTrusted)
{
    Bank::IncreaseDiamond(100);
    Bank::CacheTierConfig();
    Wait(3 * Day);
    // A second deposit doesn't restart the four days. One day later exactly four have passed since
    // the first, and the bank still holds its 150.
    Bank::IncreaseDiamond(50);
    Wait(Day);
    EXPECT_EQ(Bank::GetCurrentStorageDiamond(), 150);

    isOnline = false;
    Wait(100 * Day);
    EXPECT_EQ(Bank::GetCurrentStorageDiamond(), 150);
    isOnline = true;
    // Nothing settles the bank between going online and this read, so asking for the amount is
    // enough to notice that it has expired.
    EXPECT_EQ(Bank::GetCurrentStorageDiamond(), 0);
    EXPECT_EQ(Bank::GetUnexpiredLockedPhase(), 0);
}

TEST_F(PiggyBankTest, ABankBegunUnderAClockThatWasAheadHasFourDaysFromNow)
{
    isOnline = false;
    Wait(300 * Day);
    Bank::IncreaseDiamond(50);
    Wait(-300 * Day);
    isOnline = true;
    // The arrival of the server's time is reported by hand. If the start stayed 300 days ahead,
    // the bank would still be full five days later.
    ClockHooks::onServerTime();
    EXPECT_EQ(Bank::GetCurrentStorageDiamond(), 50);
    Wait(5 * Day);
    EXPECT_EQ(Bank::GetCurrentStorageDiamond(), 0);
}

TEST_F(PiggyBankTest, WhatItHeldAtTheTapIsPaid)
{
    ShopDataConfig product;
    product.diamond = 180;
    Bank::IncreaseDiamond(250);
    Bank::KeepForPurchase();
    Wait(5 * Day);
    EXPECT_EQ(Bank::GetCurrentStorageDiamond(), 0) << "it ran out while the player paid";
    EXPECT_EQ(Bank::DiamondsToPay(product), 250);
    Bank::Instance().EndPurchase();
    EXPECT_EQ(Bank::DiamondsToPay(product), 180) << "an answer that comes again pays the least";
}

TEST_F(PurchaseTest, ABankPaidForInSilenceKeepsItsDiamondsThroughATapOnTheNextOne)
{
    Phone::SetAnswers(Phone::Service::Purchase, Phone::Answers::Silent);
    Bank::IncreaseDiamond(250);
    Bank::KeepForPurchase();
    Buy("heap");
    Run(31);
    // The first bank runs out here. If it were still running, the next deposit would be added to
    // 250 and cut to 270, not counted as a new bank of 190.
    Wait(5 * Day);
    Bank::IncreaseDiamond(190);
    // A purchase is still unanswered, so this tap must not replace the 250 kept for it.
    Bank::KeepForPurchase();
    EXPECT_EQ(Bank::DiamondsToPay(Product("heap")), 250);

    ReceiveRestore("heap");
    Bank::KeepForPurchase();
    EXPECT_EQ(Bank::DiamondsToPay(Product("heap")), 190) << "a cancelled purchase leaves nothing";
}
