#include "ReplacesHooks.h"
#include "account/privacy/UIPopup_Privacy.h"
#include "boot/Game.h"
#include "boot/PlayButton.h"
#include "config/Enum_CD0_GConfig_data.h"
#include "config/Enum_CD0_GConfig_k.h"
#include "engine/system/Device.h"
#include "engine/system/Files.h"
#include "engine/time/Clock.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/time/ClockHooks.h"
#include "framework/time/ZQTimeSystem.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "level/popups/widgets/EnergyCheck.h"
#include "map/progress/GUserMapData.h"
#include "map/scene/GameMapScene.h"
#include "player/EnergySystem.h"
#include "player/PlayerHooks.h"
#include "player/rewards/ZQRewardHelper.h"
#include "player/stores/GUserData.h"
#include "presentation/input/GlobalEventInterrupter.h"
#include "ui/loading/SceneLoading.h"

#include <gtest/gtest.h>

namespace
{
using Key = GUserData::Key;

constexpr double Minute = 60, Hour = 60 * Minute;

// The whole game, with its real map and levels, on a simulated phone. The test decides whether that is online, how wrong its
// clock is, its time zone and when it booted. The server's time is always right.
class ThreeDaysTest : public testing::Test, protected ReplacesHooks
{
protected:
    ThreeDaysTest()
    {
        Files::Remove(Folder);
        Files::MakeFolder(Folder);
        Start();
    }

    // Starts the app and presses Play, which leads to the map.
    void Start()
    {
        Device::PretendUptime(time - bootTime);
        Clock::Start();
        Clock::SetSecondsAheadOfUtc(static_cast<int>(timeZone));
        game.emplace(Game::Options{.dataFolder = Folder, .seed = 1});
        UIPopup_Privacy::StoreAcceptance();
        game->Start();
        Replace(ClockHooks::networkTimeValid, [this] { return isOnline; });
        Replace(ClockHooks::currentTime, [this] {
            const double now = isOnline ? time : time + clockIsWrongBy;
            return Year1970 + std::chrono::seconds(static_cast<std::int64_t>(now + timeZone));
        });
        Replace(PlayerHooks::isPassBought, [this] { return hasPass; });
        GUserMapData::Instance().SetLatestLevel({1, 1, Level.level, 1});
        User().SetPlayedStartVideo(true);
        RunUntil(FindPlayButton);
        FindPlayButton()->SimTouched();
        RunUntil(IsOnMap);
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
        bootTime = time - 30;
        Start();
    }
    void TravelTo(double zone)
    {
        timeZone = zone;
        Clock::SetSecondsAheadOfUtc(static_cast<int>(zone));
    }
    // One long frame between two normal ones.
    void Wait(double seconds)
    {
        for (const double frame : {0.02, seconds, 0.02})
        {
            time += frame;
            if (game) game->Frame(frame);
        }
    }

    void RunUntil(auto condition)
    {
        for (int frame = 0; frame < 100 && !condition(); frame++) Wait(0.06);
        ASSERT_TRUE(condition());
    }
    static bool IsOnMap()
    {
        return Scene::Current().Find<GameMapScene>() && !Scene::Current().Find<SceneLoading>() &&
               !GlobalEventInterrupter::IsEventInterrupted();
    }

    void BeginLevel()
    {
        ASSERT_TRUE(EnergyCheck::CanPlay());
        const Task<bool> start = ZQ_FightManager::Instance().StartFight(Level);
        RunUntil([&] { return start.IsOver(); });
    }
    static void Win() { ZQ_FightManager::Instance().OnGMTriggerWin(); }
    void BackToMap(ZQ_FightResultState result)
    {
        const Task<> quit = ZQ_FightManager::Instance().OnQuitFight(result);
        RunUntil([&] { return quit.IsOver(); });
    }
    void LoseLevels(int count)
    {
        for (; count > 0; count--)
        {
            BeginLevel();
            BackToMap(ZQ_FightResultState::Fail);
        }
    }

    static GUserData& User() { return GUserData::Instance(); }
    // On the map nothing is reserved, so the stored value is what the player has.
    static int Energy()
    {
        EXPECT_EQ(User().GetTempThewCostValue(), 0);
        return User().GetConfigValueIntP1(Key::S_Energy);
    }
    static int Diamonds() { return User().GetConfigValueIntP1(Key::S_Diamond); }

    static constexpr ZQ_FightManager::Level Level{.level = 7};
    const std::string Folder = testing::TempDir() + "three-days";
    double time = 1'767'600'000; // Monday, the 5th of January 2026, 8:00 in UTC
    double timeZone = 0, clockIsWrongBy = 0, bootTime = time - 90000;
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
    const auto countdown = static_cast<double>(EnergySystem::Instance().GetNextRecoveryCountdown());
    EXPECT_NEAR(countdown, 30 * Minute, 20) << "it began with the first of those levels";
    Wait(countdown - 2);
    EXPECT_EQ(Energy(), 2);
    Wait(2);
    EXPECT_EQ(Energy(), 3);
    BeginLevel();
    EXPECT_EQ(EnergySystem::GetCurrentEnergy(), 2);
    Win();
    BackToMap(ZQ_FightResultState::Win);
    EXPECT_EQ(Energy(), 3);

    // A reward survives a crash, and so does a level's reservation: the map charges it on the next start.
    ZQRewardHelper::GrantRewards({.diamond = 50, .PropsDictionary = {{GUserData::Item::Cake, 1}}});
    const int diamonds = Diamonds(), cakes = User().GetItemCount(GUserData::Item::Cake);
    BeginLevel();
    Kill();
    Start();
    EXPECT_EQ(Energy(), 2);
    Quit();
    Start();
    EXPECT_EQ(std::pair(Diamonds(), User().GetItemCount(GUserData::Item::Cake)), std::pair(diamonds, cakes));

    // The night refills it.
    Quit();
    Wait(9 * Hour);
    Start();
    EXPECT_EQ(Energy(), 5);

    // Tuesday, offline, and the player changes the clock: only uptime counts.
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
    EXPECT_EQ(Energy(), 2) << "a new interval began with the reboot";
    isOnline = true;
    Wait(1);
    EXPECT_EQ(Energy(), 2) << "units granted offline aren't granted again";
    Wait(30 * Minute);
    EXPECT_EQ(Energy(), 3);

    // A change of time zone grants nothing, takes nothing, and doesn't stop regeneration.
    for (const double zone : {9 * Hour, -8 * Hour, 0.0})
    {
        TravelTo(zone);
        Wait(1);
        EXPECT_EQ(Energy(), 3);
    }
    Wait(30 * Minute);
    EXPECT_EQ(Energy(), 4);

    // Energy that was full for hours while offline doesn't come back at once when it is spent.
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

    // Wednesday. Two hours of unlimited energy, which a wrong clock can't end.
    Quit();
    Wait(9 * Hour);
    Start();
    LoseLevels(1);
    ZQRewardHelper::GrantSingleProp(GUserData::Item::UnlimitedEnergyOneMinute, 120);
    const double unlimitedUntil = time + 2 * Hour;
    LoseLevels(2);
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
    EXPECT_NEAR(User().GetIthewTimeSeconds(), unlimitedUntil - time, 2);
    Wait(2 * Hour);
    EXPECT_FALSE(User().IsIthewInInfinite());
    Wait(1);
    LoseLevels(1);
    EXPECT_EQ(Energy(), 4);

    // The pass raises the maximum to 8.
    hasPass = true;
    Wait(3 * Hour);
    EXPECT_EQ(Energy(), 8);
    EXPECT_EQ(Diamonds(), diamonds);
}

TEST_F(ThreeDaysTest, APurchaseDeliveredDuringTheBootIsKept)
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
