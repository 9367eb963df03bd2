// The world map at its fullest: all 120 levels of the first world, and twelve icons at the edges.

#include "ColdStart.h"
#include "Driver.h"
#include "SlowestFrame.h"
#include "engine/assets/Assets.h"
#include "engine/base/Format.h"
#include "engine/scene/Scene.h"
#include "engine/system/Files.h"
#include "level/engine/run/ZQ_FightManager.h"
#include "map/floats/FloatItem.h"

#include <benchmark/benchmark.h>

namespace
{
constexpr std::size_t Icons = 12;

// A player on that map, with a schedule of the benchmark's own.
class FullMap
{
public:
    FullMap()
    {
        constexpr int Edges[] = {3001, 3002, 3003, 3005};
        std::string rows;
        for (std::size_t i = 1; i <= Icons; i++)
        {
            rows +=
                (i > 1 ? ",\n{" : "{") +
                Format(R"("id":{0},"resourceName":"Event{0}","priority":{0},"FloatPriority":{0},"FloatPosition":{1},)"
                       R"("PopupType":{2},"count_down":48)",
                       i, Edges[i % 4], i % 2 ? 107 : 109) +
                "}";
            Write(Format("UI_Float/Prefab/items/Event{0}.prefab", i),
                  R"(<use template="Assets/Duviriz/UI_Float/Prefab/icon.prefab" add="FloatItem"/>)");
        }
        Write("CD/Assets/PopupDataConfig.asset", "{\"data\":[\n" + rows + "\n]}");
        Assets::AddOverlay(m_overlay);
        ColdStart(driver, "/tmp/velkomarun-benchmark-map");
        for (const char* line : {"reach 1 4 40", "tap btn_play/btn_play", "wait-map 5", "run 3"}) driver->Run(line);
    }
    ~FullMap()
    {
        driver.reset();
        Assets::RemoveOverlay(m_overlay);
        Files::Remove(m_overlay);
    }

    std::optional<Driver> driver;

private:
    void Write(const std::string& address, const std::string& text) const
    {
        const std::string file = m_overlay + "/Assets/Duviriz/" + address;
        Files::MakeFolder(file.substr(0, file.rfind('/')));
        Files::Write(file, text);
    }

    const std::string m_overlay = "/tmp/velkomarun-benchmark-map-assets";
};

// Without drawing. The mark is 50 µs.
void WorldMapFrame(benchmark::State& state)
{
    FullMap map;
    if (Scene::Current().FindAll<FloatItem>().size() != Icons) return state.SkipWithError("icons are missing");
    for (auto _ : state) map.driver->Frame();
}
BENCHMARK(WorldMapFrame)->Unit(benchmark::kMicrosecond);

// From leaving a level until the map takes taps again.
void FromALevelToTheMap(benchmark::State& state)
{
    FullMap map;
    for (auto _ : state)
    {
        state.PauseTiming();
        map.driver->Run("kitchen 1 4 40");
        map.driver->Run("run 12");
        state.ResumeTiming();
        ZQ_FightManager::Instance().OnQuitFight(ZQ_FightResultState::Pause);
        map.driver->Run("wait-map 5");
    }
}
BENCHMARK(FromALevelToTheMap)->Unit(benchmark::kMillisecond)->Iterations(5);

// The same with the pictures. That level was long enough for the map's to be released, so they are loaded again. The mark is
// 50 ms for the slowest frame.
void FromALevelToThePictureOfTheMap(benchmark::State& state)
{
    NoPainter painter;
    FullMap map;
    SlowestFrame slowest;
    for (auto _ : state)
    {
        state.PauseTiming();
        map.driver->afterFrame = [&painter] { Drawing::DrawScene(painter); };
        map.driver->Run("kitchen 1 4 40");
        map.driver->Run("run 12");
        state.ResumeTiming();
        slowest.WatchFromHere(*map.driver);
        ZQ_FightManager::Instance().OnQuitFight(ZQ_FightResultState::Pause);
        map.driver->Run("wait-map 5");
    }
    state.counters["slowest frame ms"] = slowest.Milliseconds();
}
BENCHMARK(FromALevelToThePictureOfTheMap)->Unit(benchmark::kMillisecond)->Iterations(5);
} // namespace
