#include "ReplacesHooks.h"
#include "boot/Game.h"
#include "engine/system/Device.h"
#include "engine/system/Files.h"
#include "engine/time/Clock.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/time/ClockHooks.h"
#include "framework/time/ZQTimeSystem.h"
#include "player/EnergySystem.h"
#include "player/PlayerHooks.h"
#include "player/rewards/ZQRewardHelper.h"
#include "player/stores/GUserData.h"

#include <gtest/gtest.h>

namespace
{
using Key = GUserData::Key;

constexpr double Minute = 60, Hour = 60 * Minute;

// The real game on a phone that the test holds: whether it is online, how its clock is set, in which time zone it is, when
// it was switched on. Only the server always knows the time.
class ThreeDaysTest : public testing::Test, protected ReplacesHooks
{
protected:
    ThreeDaysTest()
    {
        Files::Remove(Folder);
        Files::MakeFolder(Folder);
        Start();
    }

    ~ThreeDaysTest() override { Device::PretendUptime(std::nullopt); }

    void Start()
    {
        Device::PretendUptime(time - switchedOnAt);
        Clock::Start();
        Clock::SetSecondsAheadOfUtc(static_cast<int>(timeZone));
        game.emplace(Game::Options{.dataFolder = Folder, .seed = 1});
        game->Start();
        Replace(ClockHooks::networkTimeValid, [this] { return isOnline; });
        Replace(ClockHooks::currentTime, [this] {
            const double now = isOnline ? time : time + clockIsWrongBy;
            return Year1970 + std::chrono::seconds(static_cast<std::int64_t>(now + timeZone));
        });
        Replace(PlayerHooks::isPassBought, [this] { return hasPass; });
        for (int frame = 0; frame < 10; frame++) Wait(0.01);
    }
    void Quit()
    {
        game->Quit();
        game.reset();
    }
    void Kill() { game.reset(); }
    void Reboot()
    {
        Kill();
        switchedOnAt = time - 30;
        Start();
    }
    void TravelTo(double zone)
    {
        timeZone = zone;
        Clock::SetSecondsAheadOfUtc(static_cast<int>(zone));
    }
    // One long frame between two as they usually are.
    void Wait(double seconds)
    {
        for (const double frame : {0.02, seconds, 0.02})
        {
            time += frame;
            if (game) game->Frame(frame);
        }
    }

    // A level reserves a unit. The map takes what a lost one has left reserved.
    static void BeginLevel()
    {
        ASSERT_TRUE(User().HaveEnoughIthewToPlay());
        User().IncreaseTempThewCostValue();
    }
    static void Win() { User().SubtractTempThewCostValue(); }
    static void BackToMap()
    {
        const int reserved = User().GetTempThewCostValue();
        if (reserved > 0) ZQEventDispatcher::DoEventAction(GameEvents::AddEnergy, -reserved);
        User().ClearTempThewCostValue();
    }
    static void LoseLevels(int count)
    {
        for (; count > 0; count--)
        {
            BeginLevel();
            BackToMap();
        }
    }

    static GUserData& User() { return GUserData::Instance(); }
    static int Energy() { return EnergySystem::GetCurrentEnergy(); }
    static int Diamonds() { return User().GetConfigValueIntP1(Key::S_Diamond); }

    const std::string Folder = testing::TempDir() + "three-days";
    double time = 1'767'600'000; // Monday, the 5th of January 2026, 8:00 in UTC
    double timeZone = 0, clockIsWrongBy = 0, switchedOnAt = time - 90000;
    bool isOnline = true, hasPass = false;
    std::optional<Game> game;
};
} // namespace

TEST_F(ThreeDaysTest, NothingIsLostAndNothingPaidTwice)
{
    // Monday. Lost levels cost energy, won ones don't, and it comes back every half hour.
    EXPECT_EQ(Energy(), 5);
    LoseLevels(3);
    EXPECT_EQ(Energy(), 2);
    Wait(29 * Minute);
    EXPECT_EQ(Energy(), 2);
    EXPECT_NEAR(static_cast<double>(EnergySystem::Instance().GetNextRecoveryCountdown()), Minute, 2);
    Wait(Minute);
    EXPECT_EQ(Energy(), 3);
    BeginLevel();
    EXPECT_EQ(Energy(), 2);
    Win();
    BackToMap();
    EXPECT_EQ(Energy(), 3);

    // A reward is there to stay, and so is what a level has reserved, however the game ends.
    ZQRewardHelper::GrantRewards({.diamond = 50, .propsDictionary = {{GUserData::Item::Cake, 1}}});
    const int diamonds = Diamonds(), cakes = User().GetItemCount(GUserData::Item::Cake);
    BeginLevel();
    Kill();
    Start();
    BackToMap();
    EXPECT_EQ(Energy(), 2);
    Quit();
    Start();
    EXPECT_EQ(std::pair(Diamonds(), User().GetItemCount(GUserData::Item::Cake)), std::pair(diamonds, cakes));

    // The night is long enough for all of it.
    Quit();
    Wait(9 * Hour);
    Start();
    EXPECT_EQ(Energy(), 5);

    // Tuesday, without network and with a clock that the player turns: the phone's own seconds count.
    LoseLevels(5);
    EXPECT_FALSE(User().HaveEnoughIthewToPlay());
    Wait(1);
    isOnline = false;
    for (const double wrong : {-24 * Hour, 24 * Hour, 0.0})
    {
        clockIsWrongBy = wrong;
        Wait(1);
        EXPECT_EQ(Energy(), 0);
    }
    Wait(31 * Minute);
    EXPECT_EQ(Energy(), 1);
    Reboot();
    EXPECT_EQ(Energy(), 1);
    Wait(30 * Minute);
    EXPECT_EQ(Energy(), 2) << "the new half hour began with the phone";
    isOnline = true;
    Wait(1);
    EXPECT_EQ(Energy(), 2) << "the server doesn't give again what the phone has given";
    Wait(30 * Minute);
    EXPECT_EQ(Energy(), 3);

    // A flight to the other side of the world gives nothing, takes nothing, and doesn't stop time.
    for (const double zone : {9 * Hour, -8 * Hour, 0.0})
    {
        TravelTo(zone);
        Wait(1);
        EXPECT_EQ(Energy(), 3);
    }
    Wait(30 * Minute);
    EXPECT_EQ(Energy(), 4);

    // Energy that was full for hours, off the network, doesn't come back at once when it is spent.
    isOnline = false;
    Wait(6 * Hour);
    EXPECT_EQ(Energy(), 5);
    LoseLevels(4);
    Wait(1);
    isOnline = true;
    Wait(1);
    Wait(1);
    EXPECT_EQ(Energy(), 1);
    Wait(30 * Minute);
    EXPECT_EQ(Energy(), 2) << "and the first half hour gives one";

    // Wednesday. Two hours without costs, which a wrong clock can't end.
    Quit();
    Wait(9 * Hour);
    Start();
    LoseLevels(1);
    ZQRewardHelper::GrantSingleProp(GUserData::Item::UnlimitedEnergyOneMinute, 120);
    LoseLevels(7);
    EXPECT_EQ(Energy(), 4);
    isOnline = false;
    clockIsWrongBy = 24 * Hour;
    Kill();
    Start();
    EXPECT_FALSE(User().IsIthewInInfinite());
    isOnline = true;
    EXPECT_TRUE(User().IsIthewInInfinite());
    TravelTo(9 * Hour);
    Wait(0);
    Quit();
    timeZone = -8 * Hour;
    Start();
    EXPECT_NEAR(User().GetIthewTimeSeconds(), 2 * Hour, 5);
    Wait(2 * Hour);
    EXPECT_FALSE(User().IsIthewInInfinite());
    Wait(1);
    LoseLevels(1);
    EXPECT_EQ(Energy(), 4);

    // The pass makes room for three more.
    hasPass = true;
    Wait(3 * Hour);
    EXPECT_EQ(Energy(), 8);
    EXPECT_EQ(Diamonds(), diamonds);
}

TEST_F(ThreeDaysTest, WhatArrivesWhileTheGameLoadsIsNotLost)
{
    const int diamonds = Diamonds();
    Quit();
    Files::Remove(Folder);
    game.emplace(Game::Options{.dataFolder = Folder});
    ZQEventDispatcher::DoEventAction(GameEvents::AddDiamond, 50);
    Kill();
    Start();
    EXPECT_EQ(Diamonds(), diamonds + 50);
}
