// What the processor does while nobody plays, on a computer without a graphics card: frames with only idle animations.

#include "ColdStart.h"
#include "Driver.h"
#include "engine/drawing/Drawing.h"
#include "engine/drawing/PicturePainter.h"

#include <benchmark/benchmark.h>

namespace
{
// Plays the lines in `way`, then measures frames without input. Besides the time it reports how
// much of the picture is repainted per frame: one changed box of 144 by 72 in a picture of 1440 by
// 720 counts as 1 %.
void PaintLeftAlone(benchmark::State& state, std::initializer_list<const char*> way)
{
    constexpr double FrameTime = 1.0 / 30;
    std::optional<Driver> driver;
    ColdStart(driver, "/tmp/velkomarun-benchmark-idle");
    for (const char* line : way) driver->Run(line);
    PicturePainter painter;
    // The first picture is painted before the loop, so that painting the whole scene once doesn't
    // count as a change.
    Drawing::DrawScene(painter);
    double painted = 0;
    for (auto _ : state)
    {
        driver->Frame(FrameTime);
        Drawing::DrawScene(painter);
        for (const PixelBox& part : painter.Changed()) painted += (part.right - part.left) * (part.bottom - part.top);
    }
    state.counters["painted %"] =
        benchmark::Counter(100 * painted / (painter.Width() * painter.Height()), benchmark::Counter::kAvgIterations);
}
BENCHMARK_CAPTURE(PaintLeftAlone, start_screen, {"run 5"})->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(PaintLeftAlone, map, {"reach 1 2 10", "tap btn_play/btn_play", "wait-map 5", "run 5"})
    ->Unit(benchmark::kMicrosecond);
} // namespace
