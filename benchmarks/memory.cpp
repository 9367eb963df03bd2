// What the game holds in memory, in MB, while every frame is drawn. The marks are 90 on the map and 130 after an hour, with a peak of
// 180. Run it alone, with --benchmark_filter=Hold: other benchmarks leave their traces.

#include "engine/system/Memory.h"
#include "ColdStart.h"
#include "Driver.h"
#include "NoPainter.h"
#include "engine/assets/AtlasPage.h"
#include "engine/base/Format.h"
#include "engine/drawing/Drawing.h"
#include "engine/drawing/SparePixels.h"
#include "engine/sound/Audio.h"
#include "engine/sound/AudioDevice.h"
#include "engine/time/Clock.h"
#include "level/engine/run/ZQ_FightManager.h"

#include <benchmark/benchmark.h>

#include <malloc.h>

#include <fstream>

namespace
{
using Lines = std::vector<std::string>;

// The most that was resident since the last call of Restart.
namespace Peak
{
// Writing 5 to this file makes Linux set the peak back to what is resident now. The temporary
// stream is closed, and so flushed, at the end of the statement.
void Restart() { std::ofstream("/proc/self/clear_refs") << 5; }
// Reads the kernel's peak, or returns 0 if the line isn't there. The 6 skips "VmHWM:"; atof then
// passes over the blanks and stops before the unit, so a line with 184320 kB gives 184320, which
// Report turns into 180 MB.
double Kilobytes()
{
    std::ifstream status("/proc/self/status");
    for (std::string line; std::getline(status, line);)
        if (line.starts_with("VmHWM:")) return std::atof(line.c_str() + 6);
    return 0;
}
} // namespace Peak

// One game from a cold start to its end, with sound and with every frame drawn from the end of the
// constructor on. Report must be called while it lives, because the destructor ends the game and
// closes the audio device.
class Sitting
{
public:
    Sitting()
    {
        // Set before the device is opened, since SDL reads the variable when it chooses its
        // driver.
        setenv("SDL_AUDIODRIVER", "dummy", 1); // sounds are decoded, and nobody hears them
        Audio::OpenDevice();
        ColdStart(m_driver, "/tmp/velkomarun-benchmark-memory");
        // Gives back what earlier work left behind, first the spare pixels and then the heap's
        // free pages. Only then does the peak start anew, or it would include them.
        SparePixels::DropDownTo(0);
        malloc_trim(0);
        Peak::Restart();
        // Holds a pointer to this object, so a Sitting must stay where it was built.
        m_driver->afterFrame = [this] { Drawing::DrawScene(m_painter); };
    }
    ~Sitting()
    {
        m_driver.reset();
        Audio::CloseDevice();
    }

    void Play(const Lines& lines)
    {
        for (const std::string& line : lines) m_driver->Run(line);
    }

    void Report(benchmark::State& state) const
    {
        constexpr double Megabyte = 1 << 20;
        const auto resident = static_cast<double>(Memory::Resident()),
                   textures = static_cast<double>(AtlasPage::LoadedBytes()),
                   spare = static_cast<double>(SparePixels::Bytes()),
                   sounds = static_cast<double>(Audio::DecodedBytes());
        // The counters are sorted by name, and the digits keep them in this order.
        state.counters["1 resident"] = resident / Megabyte;
        state.counters["2 peak"] = Peak::Kilobytes() / 1024;
        state.counters["3 textures"] = textures / Megabyte;
        state.counters["4 spare"] = spare / Megabyte;
        state.counters["5 sounds"] = sounds / Megabyte;
        state.counters["6 freed"] = static_cast<double>(mallinfo2().fordblks) / Megabyte; // but kept by the heap
        // What the three known parts don't explain. The freed memory isn't subtracted, so whatever
        // part of it is resident is included here.
        state.counters["7 all else"] = (resident - textures - spare - sounds) / Megabyte;
    }

private:
    NoPainter m_painter;
    std::optional<Driver> m_driver;
};

const Lines ToTheMap{"reach 1 4 40", "tap btn_play/btn_play", "wait-map 5", "run 12"};

void Hold(benchmark::State& state, const Lines& lines)
{
    // The sitting is built and destroyed inside the iteration, so the time covers the cold start
    // as well.
    for (auto _ : state)
    {
        Sitting sitting;
        sitting.Play(lines);
        sitting.Report(state);
    }
}
BENCHMARK_CAPTURE(Hold, Start, {"run 5"})->Unit(benchmark::kMillisecond)->Iterations(1);
BENCHMARK_CAPTURE(Hold, Map, ToTheMap)->Unit(benchmark::kMillisecond)->Iterations(1);
BENCHMARK_CAPTURE(Hold, Level, {"show GameMapScene", "kitchen 1 4 40", "cook 30 0.5"})
    ->Unit(benchmark::kMillisecond)
    ->Iterations(1);
BENCHMARK_CAPTURE(Hold, EventPage, {"show GameMapScene", "run 12", "show TreasureHuntMainPage here", "run 3"})
    ->Unit(benchmark::kMillisecond)
    ->Iterations(1);

// Level after level, and two pages after each.
void HoldAfterAnHour(benchmark::State& state)
{
    constexpr const char* Levels[] = {"1 1 15", "1 2 25", "1 3 40", "1 4 40", "2 1 40"};
    constexpr const char* Pages[] = {"ZQ_Popup_Upgrade",     "CookingCompetitionPopup", "AlbumCollectionMainPage",
                                     "TreasureHuntMainPage", "TreasureQuestMainPage",   "DrinkMixerMainPage"};
    constexpr double Hour = 3600;
    for (auto _ : state)
    {
        Sitting sitting;
        sitting.Play(ToTheMap);
        std::size_t page = 0;
        // Lasts an hour by the game's clock, not the wall clock. The time is checked only between
        // rounds, so a round that begins at 3,590 seconds is played to its end.
        for (std::size_t level = 0; Clock::Now() < Hour; level++)
        {
            sitting.Play({Format("kitchen {0}", Levels[level % std::size(Levels)]), "cook 90 0.5"});
            ZQ_FightManager::Instance().OnQuitFight(ZQ_FightResultState::Pause);
            sitting.Play({"wait-map 9"});
            for (int i = 0; i < 2; i++)
            {
                // `page` runs on across levels, so three levels show all six pages. With five
                // levels, the pairing of levels and pages repeats after 15 rounds.
                const std::string name = Pages[page++ % std::size(Pages)];
                sitting.Play({"show " + name + " here", "run 10", "close " + name});
            }
        }
        sitting.Report(state);
    }
}
BENCHMARK(HoldAfterAnHour)->Unit(benchmark::kMillisecond)->Iterations(1);
} // namespace
