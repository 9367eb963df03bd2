// What saving costs on a real disk: a claim, and the frame in which a purchase is granted, synced and confirmed.

#include "ColdStart.h"
#include "Driver.h"
#include "SlowestFrame.h"
#include "config/Enum_CD0_GConfig_data.h"
#include "player/rewards/RewardClaim.h"
#include "player/stores/GUserActivityData.h"

#include <benchmark/benchmark.h>

namespace
{
// Both benchmarks save to this one folder, so the two runs must not overlap.
constexpr const char* SavingFolder = "/tmp/velkomarun-benchmark-saving";

void Play(Driver& driver, std::initializer_list<const char*> lines)
{
    for (const char* line : lines) driver.Run(line);
}

// Each claim grants 1 diamond, 10 coins and a cake under a key made from the pass number. The keys
// come round: pass 0 uses benchmark_0, pass 99 benchmark_99, and pass 100 benchmark_0 again, so
// the store doesn't grow with the number of passes.
void ClaimWithoutSync(benchmark::State& state)
{
    std::optional<Driver> driver;
    ColdStart(driver, SavingFolder);
    Play(*driver, {"reach 1 4 20", "tap btn_play/btn_play", "wait-map 5"});
    int number = 0;
    for (auto _ : state)
    {
        const std::string key = "benchmark_" + std::to_string(number++ % 100);
        // A key that comes round again was already used by a claim 100 passes earlier, so its flag
        // goes back to false first. This write is part of the time measured.
        GUserActivityData::Instance().GetDataBase().WriteBool(key, false);
        benchmark::DoNotOptimize(
            RewardClaim::Claim({.diamond = 1, .coin = 10, .PropsDictionary = {{Props::Item::Cake, 1}}},
                               RewardClaim::Once(GUserActivityData::Instance(), key)));
    }
}
BENCHMARK(ClaimWithoutSync)->Unit(benchmark::kMicrosecond);

void SlowestFrameOfAPurchase(benchmark::State& state)
{
    std::optional<Driver> driver;
    ColdStart(driver, SavingFolder);
    Play(*driver, {"reach 1 4 20", "tap btn_play/btn_play", "wait-map 5"});
    for (auto _ : state)
    {
        Play(*driver, {"store buy com.velkomarun.diamonds1.199", "wait 2 StoreSheet/sheet/btn_confirm", "run 0.5",
                       "tap StoreSheet/sheet/btn_confirm"});
        // Begun only after the tap, so the frames of opening and confirming the store's sheet
        // don't count.
        SlowestFrame slowest;
        slowest.WatchFromHere(*driver);
        driver->Run("run 2");
        // The driver lives on into the next pass, but `slowest` ends with this one, so the hook
        // must not stay behind.
        driver->afterFrame = nullptr;
        // Manual time is given in seconds: a slowest frame of 25 ms is reported as 0.025.
        state.SetIterationTime(slowest.Milliseconds() / 1000);
    }
}
BENCHMARK(SlowestFrameOfAPurchase)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(10);
} // namespace
