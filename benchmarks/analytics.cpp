// What an analytics event costs, from the empty record to its line in the phone's log. The mark is 20 µs.

#include "config/AddressableAssetManager.h"
#include "config/CD0_GConfig_Helper.h"
#include "config/Enum_CD0_GConfig_data.h"
#include "engine/base/Folders.h"
#include "engine/scene/Scene.h"
#include "engine/system/Files.h"
#include "engine/system/Settings.h"
#include "framework/core/Singletons.h"
#include "platform/ZQBaseSDKManager.h"
#include "platform/analytics/QTRPro_SGameEvent.h"
#include "platform/analytics/StatisticsManager.h"
#include "player/rewards/CommomRewardData.h"

#include <benchmark/benchmark.h>

namespace
{
struct ReportingPlayer
{
    ReportingPlayer()
    {
        Files::MakeFolder(folder);
        Folders::SetPlayer(folder);
        Settings::Open(folder);
        AddressableAssetManager& tables = AddressableAssetManager::Instance();
        for (const Task<> loading = tables.LoadConfigs(); !loading.IsOver();) scene.Frame(0);
        CD0_GConfig_Helper::Instance().CacheGConfig(tables.GetAssets<CD0_GConfig>());
        ZQBaseSDKManager::Instance();
    }
    ~ReportingPlayer() { Files::Remove(folder); }

    const std::string folder = "/tmp/velkomarun-analytics-benchmark";
    Singletons singletons;
    Scene scene;
};

// One of the largest: a reward, with the position and all that the player owns.
void AnalyticsEvent(benchmark::State& state)
{
    const ReportingPlayer player;
    const CommomRewardData reward{.diamond = 5, .coin = 200, .PropsDictionary = {{QTRParam::Item::Candy, 1}}};
    for (auto _ : state) QTRPro_SGameEvent::SendEvent_ResourceGet(QTRParam::Get::Wheel, reward);
}
BENCHMARK(AnalyticsEvent)->Unit(benchmark::kMicrosecond);

void AnalyticsNumberedEvent(benchmark::State& state)
{
    const ReportingPlayer player;
    for (auto _ : state)
        StatisticsManager::SendEvent(StatisticsManager::Event::LevelComplete, {{"level_complete", "7"}});
}
BENCHMARK(AnalyticsNumberedEvent)->Unit(benchmark::kMicrosecond);
} // namespace
