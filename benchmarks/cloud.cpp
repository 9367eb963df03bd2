// What a currency event costs with the cloud save's slots, which it writes each time.

#include "ColdStart.h"
#include "account/cloud/ZQRemoteStorage.h"
#include "engine/base/Format.h"
#include "framework/events/ZQEventDispatcher.h"
#include "map/progress/GUserMapData.h"
#include "player/stores/GUserActivityData.h"
#include "player/stores/SGameLevelStats.h"
#include "player/stores/UserStore.h"

#include <benchmark/benchmark.h>

namespace
{
void StageSlotsOfLargeSave(benchmark::State& state)
{
    // An optional, because ColdStart must destroy the running game before it removes the folder
    // and builds the next one.
    std::optional<Driver> driver;
    ColdStart(driver, "/tmp/velkomarun-benchmark-cloud");
    driver->Run("run 5"); // until the login has answered
    if (!ZQRemoteStorage::Instance().IsInited()) return state.SkipWithError("the storage isn't ready");

    // No two keys of a store collide, since i * 37 differs for each i: 8 gives value_1_296 with
    // the value 808. A store thus really receives as many values as asked.
    const auto fill = [](ZQKVDataBase& store, int values) {
        for (int i = 0; i < values; i++) store.WriteInt(Format("value_{0}_{1}", i % 7, i * 37), i * 101);
    };
    fill(UserStore(), 300);
    fill(GUserMapData::Instance().GetDataBase(), 2000);
    fill(SGameLevelStats::Instance().GetDataBase(), 1700);
    fill(GUserActivityData::Instance().GetDataBase(), 1000);
    // Called before the loop, so that saving the 5,000 new values isn't timed with the events.
    ZQRemoteStorage::SaveAllData();

    for (auto _ : state) ZQEventDispatcher::DoEventAction(GameEvents::AddDiamond, 1);
}
BENCHMARK(StageSlotsOfLargeSave)->Unit(benchmark::kMicrosecond);
} // namespace
