// What the start of a level costs, with the pictures that it loads.

#include "Driver.h"
#include "NoPainter.h"
#include "engine/assets/AtlasPage.h"
#include "engine/drawing/Drawing.h"
#include "engine/system/Files.h"

#include <benchmark/benchmark.h>

namespace
{
// All frames from a new player's tap on Play to the first one that shows the kitchen. The mark is 250 ms.
void FromPlayToTheKitchen(benchmark::State& state)
{
    const std::string player = "/tmp/velkomarun-benchmark-play";
    NoPainter painter;
    std::optional<Driver> driver;
    for (auto _ : state)
    {
        state.PauseTiming();
        driver.reset();
        Files::Remove(player);
        for (std::uint64_t frame = 0; frame <= AtlasPage::FramesUntilRelease; frame++) AtlasPage::EndFrame();
        driver.emplace(World{}, player);
        driver->Run("set ud.ndb _PlayedStartVideo bool true");
        Drawing::DrawScene(painter);
        driver->afterFrame = [&painter] { Drawing::DrawScene(painter); };
        state.ResumeTiming();

        driver->Run("tap btn_play/btn_play");
        driver->Run("wait 5 GameLv/Scene/foreground");
    }
    state.counters["texture MB"] = static_cast<double>(AtlasPage::LoadedBytes()) / (1 << 20);
}
BENCHMARK(FromPlayToTheKitchen)->Unit(benchmark::kMillisecond)->Iterations(5);
} // namespace
