// What a currency event costs with the cloud save's slots, which it writes each time.

#include "FrameTime.h"
#include "account/cloud/ZQRemoteStorage.h"
#include "boot/Game.h"
#include "engine/base/Format.h"
#include "engine/time/Clock.h"
#include "framework/events/ZQEventDispatcher.h"
#include "map/progress/GUserMapData.h"
#include "player/stores/GUserActivityData.h"
#include "player/stores/SGameLevelStats.h"
#include "player/stores/UserStore.h"

#include <benchmark/benchmark.h>

#include <filesystem>

namespace
{
void StageSlotsOfLargeSave(benchmark::State& state)
{
    const std::string folder = std::filesystem::temp_directory_path() / "velkomarun-benchmark-cloud";
    std::filesystem::remove_all(folder);
    Clock::Start();
    Game game({.dataFolder = folder, .seed = 1});
    game.Start();
    for (int frame = 0; frame < 300; frame++) game.Frame(FrameTime); // until the login has answered
    if (!ZQRemoteStorage::Instance().IsInited()) return state.SkipWithError("the storage isn't ready");

    const auto fill = [](ZQKVDataBase& store, int values) {
        for (int i = 0; i < values; i++) store.WriteInt(Format("value_{0}_{1}", i % 7, i * 37), i * 101);
    };
    fill(UserStore(), 300);
    fill(GUserMapData::Instance().GetDataBase(), 2000);
    fill(SGameLevelStats::Instance().GetDataBase(), 1700);
    fill(GUserActivityData::Instance().GetDataBase(), 1000);
    ZQRemoteStorage::SaveAllData();

    for (auto _ : state) ZQEventDispatcher::DoEventAction(GameEvents::AddDiamond, 1);
}
BENCHMARK(StageSlotsOfLargeSave)->Unit(benchmark::kMicrosecond);
} // namespace
