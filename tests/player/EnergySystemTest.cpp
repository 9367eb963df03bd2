/*
 * Checks how energy comes back over time, what is raised when it changes, and that the interval
 * and the single instance can't be replaced. The fixture listens to the energy system's two events
 * and writes them as texts into the list that the tests compare. Regeneration is driven by setting
 * a clock's base and calling Tick once, which picks the clock, grants the units due and moves the
 * base.
 */
#include "PlayerTest.h"

#include "engine/system/Device.h"
#include "framework/events/ZQEventDispatcher.h"
#include "framework/time/ClockHooks.h"
#include "player/EnergySystem.h"

namespace
{
// The energy system's events are added to `reported`.
class EnergySystemTest : public PlayerTest, public Object
{
protected:
    EnergySystemTest()
    {
        ZQEventDispatcher::AddEventAction(EnergySystem::OnEnergyValueChanged, this, &EnergySystemTest::OnValue);
        ZQEventDispatcher::AddEventAction(EnergySystem::OnInfiniteStateChanged, this, &EnergySystemTest::OnInfinite);
    }

    void OnValue(int current, int max) { reported.push_back(Format("{0}/{1}", current, max)); }
    void OnInfinite(bool isInfinite) { reported.push_back(isInfinite ? "unlimited" : "limited"); }

    EnergySystem& energy = EnergySystem::Instance();
};
} // namespace

TEST_F(EnergySystemTest, EachClockRegeneratesFromItsBase)
{
    using enum EnergyRecoveryMode;
    // A unit takes 1800 seconds and the player starts with 1 of 5. For 3700 seconds two units are
    // due and 100 seconds are left over, hence "3/5" and a countdown of 1700. On the network's
    // time, units already granted offline are subtracted and their count returns to zero; on the
    // other clocks the count grows with each grant, as from 1 to 3.
    const struct
    {
        const char* what;
        EnergyRecoveryMode mode;
        int sinceBase, grantedOffline;
        Story reported;
        int countdown, offlineCount;
    } cases[] = {
        {"not yet", Network, 100, 0, {}, 1700, 0},
        {"two units", Network, 3700, 0, {"3/5"}, 1700, 0},
        {"one of them was granted offline", Network, 3700, 1, {"2/5"}, 1700, 0},
        {"set back",
         Network,
         -10,
         0,
         {"当前网络时间有效,用户调了时间,当前时间为:2026-01-05 09:00:00,上一次刷新时间为:2026-01-05 09:00:10"},
         1800,
         0},
        {"on uptime", RuntimeFallback, 3600, 1, {"3/5"}, 1800, 3},
        {"after a reboot", RuntimeFallback, -5000, 0, {}, 1800, 0},
        {"on the app's run time", AppRuntime, 1900, 0, {"2/5"}, 1700, 1},
    };
    // Moves the clocks on first, so that a base up to 3700 seconds back lies within their run.
    Clock::Advance(10000);
    Clock::SetLocalTime({2026, 1, 5, 10});
    for (const auto& [what, mode, sinceBase, grantedOffline, events, countdown, offlineCount] : cases)
    {
        SCOPED_TRACE(what);
        user.Clear();
        reported.clear();
        user.SetCurrentThewValue(1);
        Replace(ClockHooks::networkTimeValid, [mode] { return mode == Network; });
        // An uptime far below zero can't be used, which leaves the app's own run time as the
        // clock.
        Device::PretendUptime(mode == AppRuntime ? -1e6 : 0);
        // All three bases are written, so that the mode alone decides which of them counts.
        energy.WriteLastRecoveryNetworkTimestamp(energy.GetNetworkSeconds() - sinceBase);
        energy.WriteLastRecoveryRuntimeTimestamp(energy.GetSystemRuntimeSeconds() - sinceBase);
        energy.WriteLastRecoveryAppRuntimeTimestamp(energy.GetAppRuntimeSeconds() - sinceBase);
        energy.IncreaseSystemRuntimeRecoveryCount(grantedOffline);

        energy.Tick();
        EXPECT_EQ(energy.GetRecoveryMode(), mode);
        EXPECT_EQ(reported, events);
        EXPECT_EQ(energy.GetNextRecoveryCountdown(), countdown);
        EXPECT_EQ(energy.GetSystemRuntimeRecoveryCount() + energy.GetAppRuntimeRecoveryCount(), offlineCount);
    }
}

TEST_F(EnergySystemTest, EveryChangeRaisesAnEvent)
{
    user.IncreaseTempThewCostValue();
    // Events and checks use what is left without the reserved unit: 5 less 2 is 3, reported as
    // "2/5". The refused attempt below raises nothing.
    EXPECT_TRUE(energy.TryConsume(2));
    EXPECT_FALSE(energy.TryConsume(3)) << "one of the three is reserved";
    EXPECT_EQ(energy.GetCurrentEnergy(/*includeTempCost=*/true), 3);
    energy.AddEnergy(1);
    EXPECT_EQ(std::exchange(reported, {}), (Story{"2/5", "3/5"}));

    energy.AddInfiniteDuration(300);
    // While energy is unlimited any cost is accepted and no value event is raised.
    EXPECT_TRUE(energy.TryConsume(999));
    energy.Tick();
    EXPECT_EQ(energy.GetInfiniteEnergyRemaining(), 300);
    EXPECT_EQ(energy.GetNextRecoveryCountdown(), 0);
    EXPECT_EQ(std::exchange(reported, {}), (Story{"unlimited", "unlimited"}));

    // Clearing leaves no energy at all rather than a full supply.
    energy.Debug_ClearAllData();
    EXPECT_EQ(reported, (Story{"limited", "0/5"}));
    EXPECT_FALSE(energy.IsInfiniteEnergy());
}

TEST_F(EnergySystemTest, PlayersCannotSpeedItUp)
{
    energy.SetRecoveryInterval(60);
    EXPECT_EQ(energy.RecoveryIntervalSeconds(), 1800);

    const Ref<Node> second = &Node::New("second");
    second->Add<EnergySystem>();
    EXPECT_FALSE(second) << "a duplicate removes itself";
    Run(0);
    EXPECT_EQ(&EnergySystem::Instance(), &energy);
}
