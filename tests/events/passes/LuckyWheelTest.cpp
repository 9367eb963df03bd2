/*
 * Tests what a spin of the wheel costs, when a free one comes back and how often each slot is
 * drawn. The tests work on the shared LuckWheelDataManager, with the clock and purse set by the
 * fixture. Prices depend on earlier spins, so the order of the calls within a test matters.
 */
#include "config/Enum_CD0_GConfig_k.h"
#include "events/passes/lucky_wheel/LuckWheelDataManager.h"
#include "popups/schedule/ScheduleTest.h"

namespace
{
class LuckyWheelTest : public ScheduleFixture
{
protected:
    LuckyWheelTest()
    {
        Replace(PlayerHooks::levelStars, [](int, int, int) { return 1; });
        user.SetConfigValueIntP2(Key::S_Coin, 1, 1000);
    }

    LuckWheelDataManager& wheel = LuckWheelDataManager::Instance();
};

TEST_F(LuckyWheelTest, TheDaysSpinsCostMoreAndMore)
{
    const auto price = [&] { return wheel.GetWheelCost(); };
    EXPECT_EQ(price().type, CurrencyType::NONE);
    EXPECT_TRUE(wheel.BuySpin());
    EXPECT_EQ(price().cost, 1000);
    // One coin short of 1000: the purchase is refused and the price stays where it was.
    user.SetConfigValueIntP2(Key::S_Coin, 1, 999);
    EXPECT_FALSE(wheel.BuySpin());
    EXPECT_TRUE(wheel.SpinForAd());
    EXPECT_EQ(price().cost, 1000) << "an ad's spin changes no price";
    user.SetConfigValueIntP2(Key::S_Coin, 1, 1000);
    EXPECT_TRUE(wheel.BuySpin());
    EXPECT_EQ(price().type, CurrencyType::DIAMOND);
    EXPECT_EQ(price().cost, 50);

    At("2026-01-06 10:00");
    EXPECT_FALSE(wheel.IsFreeChanceAvailable());
    // One second decides: the free spin is still refused at 10:00:00.
    At("2026-01-06 10:00:01");
    EXPECT_TRUE(wheel.IsFreeChanceAvailable());
    // Without network time the paid price is shown instead of the free spin, so the price step
    // itself can be read.
    hasNetworkTime = false;
    EXPECT_EQ(price().cost, 50) << "asking changes nothing";
    hasNetworkTime = true;
    wheel.RestartPrices();
    hasNetworkTime = false;
    EXPECT_EQ(price().cost, 500);
}

TEST_F(LuckyWheelTest, AFreeSpinComesNeitherTwiceByAJourneyNorNeverByAWrongClock)
{
    EXPECT_TRUE(wheel.BuySpin());
    // A clock set back a little brings no second free spin; set back further, it must not block
    // the wheel for months.
    const std::pair<const char*, bool> cases[] = {
        {"2026-01-04 09:00", false}, {"2026-01-04 07:00", true}, {"2025-06-01 10:00", true}};
    for (const auto& [time, isFree] : cases)
    {
        At(time);
        EXPECT_EQ(wheel.IsFreeChanceAvailable(), isFree) << time;
    }
}

TEST_F(LuckyWheelTest, EachSlotComesAsOftenAsItsOddsSay)
{
    const auto& slots = wheel.WheelRewardConfigs(); // the game's own, whose weights add up to 100
    std::vector<int> drawn(slots.size());
    // The counts must match exactly, not roughly, so independent random draws would fail here.
    for (int spin = 0; spin < 100; spin++) drawn[wheel.SpinForAd()->slot]++;
    for (std::size_t slot = 0; slot < slots.size(); slot++)
        EXPECT_EQ(drawn[slot], wheel.PercentOf(slots[slot])) << slot;
}
} // namespace
