// What the screens cost: the atlas pages in memory, the time to open one, and a frame of one that stays open.

#include "ui/registry/Screens.h"
#include "ColdStart.h"
#include "Driver.h"
#include "SlowestFrame.h"
#include "engine/assets/AtlasPage.h"
#include "engine/base/Format.h"
#include "engine/drawing/Fonts.h"
#include "engine/drawing/PicturePainter.h"
#include "engine/drawing/SparePixels.h"
#include "engine/system/Files.h"

#include <benchmark/benchmark.h>

namespace
{
// Each is drawn once.
void TourOfAllScreens(benchmark::State& state)
{
    // Removed before each screen, so that each one is shown to a new player and none depends on
    // what an earlier one saved.
    const std::string player = "/tmp/velkomarun-benchmark-tour";
    const auto megabytes = [] {
        // Bytes divided by 2^20, as a double to keep the fraction: 1,572,864 bytes give 1.5.
        return static_cast<double>(AtlasPage::LoadedBytes() + SparePixels::Bytes()) / (1 << 20);
    };
    PicturePainter painter;
    double peak = 0;
    for (auto _ : state)
        for (const ScreenClass& screen : Screens::all.Members())
        {
            Files::Remove(player);
            Driver driver({}, player); // pages outlive a game
            driver.Run("show " + std::string(screen.name));
            Drawing::DrawScene(painter);
            // Taken while the screen's game is still running. Pages kept from earlier screens
            // count too, so the peak depends on the order of the tour.
            peak = std::max(peak, megabytes());
        }
    state.counters["peak MB"] = peak;
    // No driver is left to end frames, so they are ended by hand, as many as a page may go unused
    // before its release. What is counted next has outlasted that wait.
    for (std::uint64_t frame = 0; frame < AtlasPage::FramesUntilRelease; frame++) AtlasPage::EndFrame();
    state.counters["MB left"] = megabytes();
}
// One pass is already the whole tour. A second would start with pages that the first had left in
// memory.
BENCHMARK(TourOfAllScreens)->Iterations(1)->Unit(benchmark::kMillisecond);

using Lines = std::vector<std::string>;

// All frames of `lines`, played at the start of a run after those of `setUp`. The mark is 50 ms for the slowest of them.
void TimeFramesOf(benchmark::State& state, const Lines& lines, const Lines& setUp = {"show GameMapScene"})
{
    // Starts the game anew in each pass, plays `setUp` with the timer stopped, then times `lines`.
    // Two results come of it: the benchmark's own time is that of all the lines together, and the
    // counter holds the slowest single frame.
    const std::string player = "/tmp/velkomarun-benchmark-open";
    NoPainter painter;
    std::optional<Driver> driver;
    SlowestFrame slowest;
    for (auto _ : state)
    {
        state.PauseTiming();
        ColdStart(driver, player);
        for (const std::string& line : setUp) driver->Run(line);
        // The screen from the setup is drawn once before the timer goes on, so the cost of its
        // first drawing isn't charged to `lines`.
        Drawing::DrawScene(painter);
        state.ResumeTiming();

        // Set again in each pass, after the cold start and the setup, so that their frames can't
        // become the slowest.
        slowest.WatchFromHere(*driver);
        for (const std::string& line : lines) driver->Run(line);
    }
    state.counters["slowest frame ms"] = slowest.Milliseconds();
}

// By the screen's name.
void Open(benchmark::State& state, const std::string& screen) { TimeFramesOf(state, {"show " + screen + " here"}); }
// The second argument only labels the result; the third is the name that goes into the command,
// here "show ZQ_Popup_Level here". The passes are fixed at five, since each one also needs a cold
// start that the timer doesn't see.
BENCHMARK_CAPTURE(Open, StartPopup, "ZQ_Popup_Level")->Unit(benchmark::kMillisecond)->Iterations(5);
BENCHMARK_CAPTURE(Open, Upgrades, "ZQ_Popup_Upgrade")->Unit(benchmark::kMillisecond)->Iterations(5);
BENCHMARK_CAPTURE(Open, RaceOf50, "CookingCompetitionPopup")->Unit(benchmark::kMillisecond)->Iterations(5);
BENCHMARK_CAPTURE(Open, Album, "AlbumCollectionMainPage")->Unit(benchmark::kMillisecond)->Iterations(5);
BENCHMARK_CAPTURE(Open, CardSet, "AlbumSetDetailView")->Unit(benchmark::kMillisecond)->Iterations(5);
BENCHMARK_CAPTURE(Open, TreasureHunt, "TreasureHuntMainPage")->Unit(benchmark::kMillisecond)->Iterations(5);
BENCHMARK_CAPTURE(Open, TreasureQuest, "TreasureQuestMainPage")->Unit(benchmark::kMillisecond)->Iterations(5);
BENCHMARK_CAPTURE(Open, DrinkMixer, "DrinkMixerMainPage")->Unit(benchmark::kMillisecond)->Iterations(5);
BENCHMARK_CAPTURE(Open, Season, "SeasonActivityMapScene")->Unit(benchmark::kMillisecond)->Iterations(5);

// Passes its own setup in place of the default map, because these popups are to open over a
// running level.
void OpenInALevel(benchmark::State& state, const std::string& screen)
{
    TimeFramesOf(state, {"show " + screen + " here"}, {"kitchen 1 1 6", "run 1"});
}
BENCHMARK_CAPTURE(OpenInALevel, Win, "ZQ_Popup_Win")->Unit(benchmark::kMillisecond)->Iterations(5);
BENCHMARK_CAPTURE(OpenInALevel, Loss, "ZQ_Popup_Lose")->Unit(benchmark::kMillisecond)->Iterations(5);

// The half second after the button has appeared is watched as well, so a late slow frame still
// counts.
void OpenTheRewardDialog(benchmark::State& state)
{
    TimeFramesOf(state, {"reward dialog first 25 1200 109103_2,109111_1800,109140_60",
                         "wait 2 CommonRewardDialog/Bg/btn_get", "run 0.5"});
}
BENCHMARK(OpenTheRewardDialog)->Unit(benchmark::kMillisecond)->Iterations(5);

// Reached by taps from the default map. The second tap needs the shop that the first one opens,
// hence the second of play between them.
void OpenTheShop(benchmark::State& state)
{
    TimeFramesOf(state, {"tap root/currency_diamond", "run 1", "tap Shop/Bg/btn_more", "run 1"});
}
BENCHMARK(OpenTheShop)->Unit(benchmark::kMillisecond)->Iterations(5);

// The setup fixes the date and goes as far as the open yacht popup, then lets a second pass. Only
// the tap on its play button and the three seconds after it are timed.
void OpenTheYacht(benchmark::State& state)
{
    TimeFramesOf(state, {"tap YachtActivity/Bg/btn_play", "run 3"},
                 {R"(clock "2026-01-08 09:00:00")", "reach 1 4 3", "tap btn_play/btn_play", "wait-map 9",
                  "tap Content/YachtActivity", "wait 3 YachtActivity/Bg/btn_play", "run 1"});
}
BENCHMARK(OpenTheYacht)->Unit(benchmark::kMillisecond)->Iterations(5);

// One frame of a page with much text. It should cost the same on all screens, and draw no letter anew.
void StayOpen(benchmark::State& state, const std::string& screen)
{
    std::optional<Driver> driver;
    ColdStart(driver, "/tmp/velkomarun-benchmark-stay");
    driver->SetWindow(Format("{0}x{1}", state.range(0), state.range(1)));
    NoPainter painter;
    // Drawing hangs on the end of each frame, so the timed Frame() below covers both the game's
    // work and the drawing. It is set before the page opens: the five seconds of warm-up draw too,
    // and make the letters the page needs.
    driver->afterFrame = [&] { Drawing::DrawScene(painter); };
    driver->Run("show " + screen);
    driver->Run("run 5");
    // Read after the warm-up, so the counter shows only what changed during the timed frames: 4
    // here and 4 at the end gives 0, the result to expect of a page that stays as it is.
    const unsigned generation = Fonts::Generation();
    for (auto _ : state) driver->Frame();
    state.counters["letters cleared"] = Fonts::Generation() - generation;
}
// Registers three runs for each page. The first number of a pair arrives as range(0), the width,
// and the second as range(1), the height.
void OnAllScreens(benchmark::internal::Benchmark* benchmark)
{
    benchmark->Args({1440, 720})->Args({2560, 1440})->Args({3840, 2160})->Unit(benchmark::kMicrosecond);
}
BENCHMARK_CAPTURE(StayOpen, GoldenTicket, "GoldenTicketPage")->Apply(OnAllScreens);
BENCHMARK_CAPTURE(StayOpen, Album, "AlbumCollectionMainPage")->Apply(OnAllScreens);
BENCHMARK_CAPTURE(StayOpen, Shop, "Shop.All")->Apply(OnAllScreens);
BENCHMARK_CAPTURE(StayOpen, TennisMatch, "TennisMatchMainPage")->Apply(OnAllScreens);
} // namespace
