/*
 * Checks the two ways to refill energy: paying diamonds for all that is missing, and a cheap pack
 * limited by the calendar day. The tests move the clock with Wait and switch isOnline to say
 * whether the time comes from the network.
 */
#include "offers/energy/EnergyRefill.h"

#include "config/Enum_CD0_GConfig_k.h"
#include "framework/time/ClockHooks.h"
#include "player/EnergySystem.h"
#include "player/PlayerTest.h"

namespace
{
class EnergyRefillTest : public PlayerTest
{
protected:
    EnergyRefillTest()
    {
        Replace(ClockHooks::currentTime, [] { return std::optional<DateTime>(); });
        // The flag is read at each call, so a test can go online halfway through.
        Replace(ClockHooks::networkTimeValid, [this] { return std::optional(isOnline); });
    }
    bool isOnline = false;
};
} // namespace

TEST_F(EnergyRefillTest, DiamondsPayForAllThatIsMissingOrForNothing)
{
    user.SetCurrentThewValue(3);
    user.IncreaseTempThewCostValue(); // the level that was just lost
    // Of the 3 energy one is already owed for the lost level, which leaves 2 of 5. The 3 missing
    // cost 10 diamonds each.
    EXPECT_EQ(EnergyRefill::Price(), 30);
    user.SetConfigValueIntP1(Key::S_Diamond, 29);
    EXPECT_FALSE(EnergyRefill::Buy());
    EXPECT_EQ(EnergySystem::GetCurrentEnergy(), 2);

    user.SetConfigValueIntP1(Key::S_Diamond, 31);
    EXPECT_TRUE(EnergyRefill::Buy());
    EXPECT_FALSE(EnergyRefill::Buy()) << "a second tap";
    EXPECT_EQ(OwnedDiamonds(), 1);
    EXPECT_EQ(EnergySystem::GetCurrentEnergy(), 5);
    EXPECT_EQ(user.GetTempThewCostValue(), 0) << "the map would charge it again";
}

TEST_F(EnergyRefillTest, TheCheapPackIsSoldOnceADay)
{
    EXPECT_TRUE(EnergyRefill::IsCheapPackOnOffer());
    EnergyRefill::CountCheapPack();
    // The limit follows the date and not a span of 24 hours: after 13 hours it is still the same
    // day, after 14 the next one.
    Wait(13 * 3600);
    EXPECT_FALSE(EnergyRefill::IsCheapPackOnOffer());
    Wait(3600);
    EXPECT_TRUE(EnergyRefill::IsCheapPackOnOffer()) << "it is midnight";

    EnergyRefill::CountCheapPack();
    Wait(-30 * 86400);
    EXPECT_FALSE(EnergyRefill::IsCheapPackOnOffer()) << "the clock was set back";
    isOnline = true;
    EXPECT_TRUE(EnergyRefill::IsCheapPackOnOffer()) << "the clock had been ahead";
}
