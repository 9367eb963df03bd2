// The fairground's map with all its ten places furnished: rides turn, and visitors stand between them.

#include "ColdStart.h"
#include "Driver.h"
#include "engine/base/Format.h"
#include "engine/scene/Scene.h"
#include "events/season/decoration/DecorationManager.h"
#include "events/season/map/MapRendererSortManager.h"

#include <benchmark/benchmark.h>

namespace
{
// Must equal the activityName of the decoration tasks, as it selects the ones to complete.
constexpr const char* Season = "Season_VelkoFair";

// Plays a new game up to the map, completes the season's decoration tasks and only then opens the
// season's map, so that the map is built with its places furnished. The driver is public because
// the benchmarks run their frames on it.
class FurnishedFair
{
public:
    FurnishedFair()
    {
        ColdStart(driver, "/tmp/velkomarun-benchmark-season");
        for (const char* line :
             {"clock \"2027-02-01 10:00:00\"", "reach 1 3 20", "tap btn_play/btn_play", "wait-map 5"})
            driver->Run(line);
        for (const DecorationConfig& task : DecorationManager::Instance().DecorationConfigs())
            if (task.activityName == Season) DecorationManager::Instance().Complete(task);
        for (const char* line : {"show SeasonActivityMapScene here", "run 3"}) driver->Run(line);
    }

    std::optional<Driver> driver;
};

// Without drawing. The mark is 150 µs.
void SeasonMapFrame(benchmark::State& state)
{
    FurnishedFair fair;
    // A bare place would make the frame cheaper and the result look better than it is, so the
    // benchmark reports an error instead.
    if (!DecorationManager::Instance().IsAllItemDecorated(Season)) return state.SkipWithError("a place is bare");
    state.counters["things"] = static_cast<double>(Scene::Current().FindAll<MapRendererEntity>().size());
    for (auto _ : state) fair.driver->Frame();
}
BENCHMARK(SeasonMapFrame)->Unit(benchmark::kMicrosecond);

// The part of that frame that sorts by depth, while something moves.
void SortSeasonMap(benchmark::State& state)
{
    FurnishedFair fair;
    // Collected once, outside the timed loop: only the sorting is measured, not the search through
    // the scene. The list holds as long as the loop adds or removes nothing.
    const auto things = MapRendererSortManager::UpdateAll_2DSortEntity(Scene::Current().Root());
    if (things.empty()) return state.SkipWithError("there is no map");
    for (auto _ : state)
    {
        Node& walker = things.front()->GetNode();
        // A tiny step to the right in each pass, so that the sort never sees quite the same
        // positions twice in a row; 1,000 passes move it by one unit.
        walker.SetPosition(walker.Position().xy() + Vec2{0.001f, 0});
        MapRendererSortManager::OnSortEntity(things);
    }
}
BENCHMARK(SortSeasonMap)->Unit(benchmark::kMicrosecond);
} // namespace
