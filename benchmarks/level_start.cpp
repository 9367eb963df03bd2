// What the start of a level costs, with the pictures that it loads.

#include "ColdStart.h"
#include "Driver.h"
#include "NoPainter.h"
#include "engine/assets/AtlasPage.h"
#include "engine/base/Format.h"
#include "engine/drawing/Drawing.h"

#include <benchmark/benchmark.h>

namespace
{
// Times all frames from the line `start` to the first one that shows a kitchen. No picture is in memory before `setUp`.
void TimeTheWayToAKitchen(benchmark::State& state, const std::string& setUp, const std::string& start)
{
    const std::string player = "/tmp/velkomarun-benchmark-play";
    NoPainter painter;
    std::optional<Driver> driver;
    for (auto _ : state)
    {
        state.PauseTiming();
        ColdStart(driver, player);
        driver->Run(setUp);
        Drawing::DrawScene(painter);
        driver->afterFrame = [&painter] { Drawing::DrawScene(painter); };
        state.ResumeTiming();

        driver->Run(start);
        driver->Run("wait 5 GameLv/Scene/foreground");
    }
    state.counters["texture MB"] = static_cast<double>(AtlasPage::LoadedBytes()) / (1 << 20);
}

// A new player's tap on Play. The mark is 250 ms, here and below.
void FromPlayToTheKitchen(benchmark::State& state)
{
    TimeTheWayToAKitchen(state, "set ud.ndb _PlayedStartVideo bool true", "tap btn_play/btn_play");
}
BENCHMARK(FromPlayToTheKitchen)->Unit(benchmark::kMillisecond)->Iterations(5);

// By world, kitchen and level: the last one, which has all devices.
void FromTheMapToAKitchen(benchmark::State& state)
{
    TimeTheWayToAKitchen(state, "show GameMapScene",
                         Format("kitchen {0} {1} {2}", state.range(0), state.range(1), state.range(2)));
}
BENCHMARK(FromTheMapToAKitchen)
    ->Args({1, 1, 15})
    ->Args({1, 2, 25})
    ->Args({1, 3, 40})
    ->Args({1, 4, 40})
    ->Args({2, 1, 40})
    ->Args({902, 1, 30})
    ->Args({902, 6, 30})
    ->Unit(benchmark::kMillisecond)
    ->Iterations(5);
} // namespace
