// What the screens cost: the atlas pages in memory, and the time to open one.

#include "ui/registry/Screens.h"
#include "ColdStart.h"
#include "Driver.h"
#include "NoPainter.h"
#include "engine/assets/AtlasPage.h"
#include "engine/drawing/Drawing.h"
#include "engine/drawing/Painter.h"
#include "engine/system/Files.h"

#include <benchmark/benchmark.h>

#include <chrono>

namespace
{
// Each is drawn once.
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

// All frames of these lines, played on the map at the start of a run. The mark is 50 ms for the slowest of them.
void OpenOnTheMap(benchmark::State& state, const std::vector<std::string>& lines)
{
    const std::string player = "/tmp/velkomarun-benchmark-open";
    NoPainter painter;
    std::optional<Driver> driver;
    using Clock = std::chrono::steady_clock; // several cores decode the pictures
    Clock::time_point frameStart;
    Clock::duration slowest{};
    for (auto _ : state)
    {
        state.PauseTiming();
        ColdStart(driver, player);
        driver->Run("show GameMapScene");
        Drawing::DrawScene(painter);
        driver->afterFrame = [&] {
            Drawing::DrawScene(painter);
            slowest = std::max(slowest, Clock::now() - frameStart);
            frameStart = Clock::now();
        };
        state.ResumeTiming();
        frameStart = Clock::now();

        for (const std::string& line : lines) driver->Run(line);
    }
    state.counters["slowest frame ms"] = std::chrono::duration<double, std::milli>(slowest).count();
}

void OpenTheRewardDialog(benchmark::State& state)
{
    OpenOnTheMap(state, {"reward dialog first 25 1200 109103_2,109111_1800,109140_60",
                         "wait 2 CommonRewardDialog/Bg/btn_get", "run 0.5"});
}
BENCHMARK(OpenTheRewardDialog)->Unit(benchmark::kMillisecond)->Iterations(5);

void OpenTheStartPopup(benchmark::State& state) { OpenOnTheMap(state, {"show ZQ_Popup_Level here"}); }
BENCHMARK(OpenTheStartPopup)->Unit(benchmark::kMillisecond)->Iterations(5);

void OpenTheUpgradeScreen(benchmark::State& state) { OpenOnTheMap(state, {"show ZQ_Popup_Upgrade here"}); }
BENCHMARK(OpenTheUpgradeScreen)->Unit(benchmark::kMillisecond)->Iterations(5);

void OpenARaceOf50(benchmark::State& state) { OpenOnTheMap(state, {"show CookingCompetitionPopup here"}); }
BENCHMARK(OpenARaceOf50)->Unit(benchmark::kMillisecond)->Iterations(5);

void OpenTheAlbum(benchmark::State& state) { OpenOnTheMap(state, {"show AlbumCollectionMainPage here"}); }
BENCHMARK(OpenTheAlbum)->Unit(benchmark::kMillisecond)->Iterations(5);

void OpenACardSet(benchmark::State& state) { OpenOnTheMap(state, {"show AlbumSetDetailView here"}); }
BENCHMARK(OpenACardSet)->Unit(benchmark::kMillisecond)->Iterations(5);

void OpenTheShop(benchmark::State& state)
{
    OpenOnTheMap(state, {"tap root/currency_diamond", "run 1", "tap Shop/Bg/btn_more", "run 1"});
}
BENCHMARK(OpenTheShop)->Unit(benchmark::kMillisecond)->Iterations(5);
} // namespace
