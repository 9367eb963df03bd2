// What the screens cost: the atlas pages in memory on a tour through all of them, each drawn once.

#include "ui/registry/Screens.h"
#include "Driver.h"
#include "engine/assets/AtlasPage.h"
#include "engine/drawing/Drawing.h"
#include "engine/drawing/Painter.h"
#include "engine/system/Files.h"

#include <benchmark/benchmark.h>

namespace
{
void TourOfAllScreens(benchmark::State& state)
{
    const std::string player = "/tmp/velkomarun-benchmark-tour";
    const auto megabytes = [] { return static_cast<double>(AtlasPage::LoadedBytes()) / (1 << 20); };
    PicturePainter painter;
    double peak = 0;
    for (auto _ : state)
        for (const ScreenClass& screen : Screens::all.Members())
        {
            Files::Remove(player);
            Driver driver({}, player); // pages outlive a game
            driver.Run("show " + std::string(screen.name));
            Drawing::DrawScene(painter);
            peak = std::max(peak, megabytes());
        }
    state.counters["peak MB"] = peak;
    for (std::uint64_t frame = 0; frame < AtlasPage::FramesUntilRelease; frame++) AtlasPage::EndFrame();
    state.counters["MB left"] = megabytes();
}
BENCHMARK(TourOfAllScreens)->Iterations(1)->Unit(benchmark::kMillisecond);
} // namespace
